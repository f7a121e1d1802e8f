#pragma once

#include <string_view>

#include "hud/dialogs/BaseDialog.h"

class BaseChar;
class Label;
class TweenAnimation;
class UiGroup;

// A line that rises from a member who has become better with a weapon. It removes itself.
class MasteryUpDialog : public BaseDialog {
 public:
  Ref<Label> Msg;
  Ref<UiGroup> Group;
  Ref<TweenAnimation> MoveTween;
  FIELDS(Msg, Group, MoveTween)

  static MasteryUpDialog* Create(BaseChar& owner, std::string_view weaponID);

  void Set(BaseChar& owner, std::string_view weaponID);
};
