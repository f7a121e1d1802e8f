#pragma once

#include <functional>

#include "core/object/Singleton.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"

ENUMERATION(eFadeType, In, Out)

// `UIFade` covers the whole screen and opens it again, on real time. A text and a picture may stand on the cover.
class UIFade : public Singleton<UIFade> {
 public:
  Ref<UiGroup> Group;
  Ref<UiImage> Screen;  // The screen keeps fingers off what it covers.
  Ref<::Label> Label;
  Ref<UiImage> Icon;
  FIELDS(Group, Screen, Label, Icon)

  static UIFade& Set(eFadeType type, float duration, std::function<void()> callback = {});
  static void Set(float alpha);
  static UIFade& SetResource(const std::string& text, std::string_view icon, float delay = 0);
  static bool Playing();

 private:
  void FadeIn(float duration, std::function<void()> callback);
  void FadeOut(float duration, std::function<void()> callback);
  void SetAlpha(float alpha);
  void ShowResource(const std::string& text, std::string_view icon, float delay);
  void ClearResource();

  Tween tweenerGroup_, tweenerLabel_, tweenerIcon_;
};
