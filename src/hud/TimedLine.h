#pragma once

#include <functional>

#include "engine/motion/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"

// A line of text that fades, slides and goes by itself when its time is up, all on real time.
class TimedLine : public Component {
 public:
  Ref<UiRect> MyRect;
  Ref<UiGroup> Group;
  Ref<Label> Note;
  FIELDS(MyRect, Group, Note)
  float EndTime = 0;  // It goes at this time, or never while this is 0.

  bool IsUpdate() const { return EndTime > 0; }
  void ResetNotice();
  void PlayAlpha(float to, float duration, std::function<void()> callback = {});
  void Move(Vec2 to) { Move(MyRect->AnchoredPosition(), to); }
  void Move(Vec2 from, Vec2 to);
  void PlayClose(float duration);
  virtual void Remove() = 0;

 protected:
  explicit TimedLine(float speed) : speed_(speed) {}
  void Begin(const std::string& text, float duration);
  void OnPlace() override;

 private:
  void OnLateFrame() override;

  const float speed_;  // It slides this many units a second.
  Tween tweenerAlpha_, tweenerMove_;
};
