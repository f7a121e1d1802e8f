#pragma once

#include "engine/scene/ComponentClass.h"

class TeamChar;
class Toggle;
class UIChar;

// One of the members with whose gear an item can be compared.
class UIItemItemInfoTeam : public Component {
 public:
  Ref<UIChar> Char;
  Ref<Toggle> MyToggle;
  FIELDS(Char, MyToggle)
  LifeRef<TeamChar> MyChar;

  void Set(TeamChar* member);  // Without a member it is hidden and switched off.
};
