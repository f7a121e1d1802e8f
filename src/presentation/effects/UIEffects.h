#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/effects/BaseEffect.h"

// A `UITextEffect` is a short-lived text of the interface. Its owner has to play it.
class UITextEffect : public BaseEffect {
 protected:
  void Write(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor);
  ::Label& Label() const { return *Get<::Label>(); }

 private:
  float outline_ = 0;  // This is the outline's width as the template has it.
};

// This text pops in, stays and fades.
class UITextStampEffect : public UITextEffect {
 public:
  float ScaleFrom = 1.5f, ScaleTo = 1;

  void SetInfo(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor, float scaleFrom,
               float scaleTo);
  Routine UpdateEffect_() override;
};

// This text fades in, stays and fades out.
class UITextAlphaEffect : public UITextEffect {
 public:
  void SetInfo(std::string_view text, int fontSize, Color color, bool outline, Color outlineColor, float playTime);
  Routine UpdateEffect_() override;
};

// `UITouchEffect` is the ripple under a finger: an image that grows while it fades.
class UITouchEffect : public BaseEffect {
 public:
  void Init() override;
  Routine UpdateEffect_() override;
};
