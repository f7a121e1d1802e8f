#pragma once

#include <optional>

#include "engine/ui/UiImage.h"

// Another stick, which no window of the game has: its base goes to where a drag begins, and its knob stays on the base.
// A touch surface names `OnInitDrag` and `OnEndDrag` as its press and release.
class UIMoveCtrl : public Component {
 public:
  Ref<UiImage> Back, Btn, TL, TR, BL, BR;
  Ref<UiRect> TouchRect;
  Vec2 BtnOffset;  // The knob rests here.
  FIELDS(Back, Btn, TL, TR, BL, BR, TouchRect, BtnOffset)
  OPERATIONS(OnInitDrag, OnEndDrag)
  Vec2 Direction;
  float Power = 0;

  bool IsActive() const { return isEnabled_ && savedTouchID_; }
  void SetEnabled(bool enabled);
  void OnInitDrag();
  void OnEndDrag() { End(); }
  void End();
  void ResetCtrl();
  void SetDirUI(bool tl, bool tr, bool bl, bool br);

 private:
  void OnWake() override;
  void OnFrame() override;

  float radius_ = 100;  // The knob travels this far.
  Vec2 startPos_, defaultCenter_;
  std::optional<int> savedTouchID_;
  bool isEnabled_ = true;
};
