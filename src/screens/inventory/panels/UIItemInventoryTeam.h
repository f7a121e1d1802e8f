#pragma once

#include <string_view>
#include <vector>

#include "screens/widgets/UIItemBuff.h"

class TeamChar;
class UIChar;
class UiRect;

// One member in the rail of the inventory, with health, shield and buffs. The toggle that chooses him lies beside it.
class UIItemInventoryTeam : public Component {
 public:
  Ref<UIChar> Char;
  Ref<UiImage> Shield, HP;
  Ref<Label> HPText;
  Ref<UiRect> RectShield;
  std::vector<Ref<UIItemBuff>> Buffs;
  FIELDS(Char, Shield, HP, HPText, RectShield, Buffs)
  LifeRef<TeamChar> MyChar;

  void Set(TeamChar* member);  // Without a member the entry is hidden.
  void UpdateInfo();
  void UpdateShield();
  void UpdateHP();
  void UpdateBuff();
  bool IsEqual(std::string_view charID) const;
};
