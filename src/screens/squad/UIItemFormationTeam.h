#pragma once

#include "presentation/windows/BaseUI.h"
#include "save/Records.h"

class Label;
class UIChar;
struct UserChar;

// One of the squad in the formation window: his card with its keys, or his figure on the floor.
class UIItemFormationTeam : public BaseUI {
 public:
  Ref<UIChar> Char;
  Ref<Label> Name;
  Ref<UiRect> Leader, Team;  // One of these shows, by whether he leads or follows.
  FIELDS(Char, Name, Leader, Team)
  OPERATIONS(OnChangeLeader, OnChangePos, OnBaseCamp)

  Saved<UserChar> Data;

  void Set(const Saved<UserChar>& member);
  void OnChangeLeader();
  void OnChangePos();
  void OnBaseCamp();
};
