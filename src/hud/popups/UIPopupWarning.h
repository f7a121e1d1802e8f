#pragma once

#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/windows/BaseUI.h"

class TweenAnimation;
class UiGroup;

// The banner that warns of something dangerous, on real time.
class UIPopupWarning : public BaseUI {
 public:
  Ref<UiGroup> Group;
  Ref<TweenAnimation> Tween;
  FIELDS(Group, Tween)

  static UIPopupWarning* Inst() { return inst_; }  // It is null while there is no warning.
  static void Show(float duration);

 private:
  void Play(float duration);
  void OnEnd();
  void OnPlace() override;
  void OnLateFrame() override;

  inline static LifeRef<UIPopupWarning> inst_;
  double endTime_ = 0;
  bool isUpdate_ = false;
  ::Tween fade_;
};
