/*
 * Draws one member's entry: portrait, shield, health and buffs. Set stores the member, shows or
 * hides the entry, and hands over to UpdateInfo, which stops when there is no member. The single
 * update methods read the member without that test, so they need one to be set.
 */
#include "screens/inventory/panels/UIItemInventoryTeam.h"

#include "combat/rules/Stats.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/squad/CharInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/records/UserChar.h"
#include "screens/inventory/panels/UIItemInventoryBuff.h"
#include "screens/widgets/Shares.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemInventoryTeam);

void UIItemInventoryTeam::Set(TeamChar* member) {
  MyChar = member;
  Host().Active(member != nullptr);
  UpdateInfo();
}

void UIItemInventoryTeam::UpdateInfo() {
  if (!MyChar) return;
  Char->SetPublic(MyChar->CharID());
  Util::SetActive(RectShield, MyChar->IsEquiped(eItemType::Shield, 0));
  UpdateShield();
  UpdateHP();
  UpdateBuff();
}

void UIItemInventoryTeam::UpdateShield() { Shield->FillAmount = MyChar->ShieldRate(); }

// The saved values are shown, since those of a leader who rides would be the walker's.
void UIItemInventoryTeam::UpdateHP() {
  const UserChar& saved = *MyChar->UserCharData;
  // The maximum is the health in the character's own data plus the Health options. With 100 and
  // 20, and 60 left, the text reads 60/120.
  const int max = saved.Data()->Health() + GameUtil::GetValue(&saved, eOptionType::Health, true);
  HP->FillAmount = Shares::Of(saved.HP, max);
  HPText->Text = Format("{0}/{1}", saved.HP, max);
}

void UIItemInventoryTeam::UpdateBuff() { UIItemInventoryBuff::ShowNewest(Buffs, MyChar); }

// An entry without a member matches no ID, not even an empty one.
bool UIItemInventoryTeam::IsEqual(std::string_view charID) const { return MyChar && MyChar->CharID() == charID; }
