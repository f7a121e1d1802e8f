#pragma once

#include "engine/draw/SortingGroup.h"
#include "engine/text/WorldText.h"
#include "presentation/effects/BaseEffect.h"

// A `WorldTextEffect` is a short-lived text in the world.
class WorldTextEffect : public BaseEffect {
 public:
  Color Block;  // This colour tints the label.

  void SetPropertyColor(Color c);

 protected:
  void Write(std::string_view text, int fontSize, Color color);
  Routine Fade();

 private:
  WorldText& Label() const { return *Get<WorldText>(); }
};

// This text rises a little and fades.
class TextDelayEffect : public WorldTextEffect {
 public:
  Ref<SortingGroup> SG;

  // `Create` gives null if the pool has no such effect.
  static TextDelayEffect* Create(Object* parent, Vec3 pos, std::string_view text, int fontSize, Color color,
                                 int sortingOrder);
  void SetInfo(std::string_view text, int fontSize, Color color);  // `SetInfo` also starts the effect.

  Routine UpdateEffect_() override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 protected:
  void OnAwake() override;
};

// This text pops in, stays and fades. Its owner has to play it.
class TextStampEffect : public WorldTextEffect {
 public:
  float ScaleFrom = 1.5f, ScaleTo = 1;

  void SetInfo(std::string_view text, int fontSize, Color color, float scaleFrom, float scaleTo);
  Routine UpdateEffect_() override;
};
