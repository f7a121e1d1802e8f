/*
 * Shows a walker's values, lets the squad ride it and repairs it, either as a wreck or by its
 * damage. UpdateData fetches the saved walker, its monster row and the scout drone's grade;
 * UpdateMenuRepair then sets the price row and the health in percent, on which the repair view and
 * DamageCost rest. After a repair UpdateMenuRepair therefore has to run before a view is opened
 * again. Whether the walker is broken decides the way at each step.
 */
#include "screens/facilities/UIWindowNPC_Goliath.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Story.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameType.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/BAUpgradeInfo.h"
#include "data/stats/AbilityInfo.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/facilities/parts/Offer.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowNPC_Goliath);

namespace {

constexpr int HelpfulDroneGrade = 3;

// Rounds up for amounts from 0 and a divisor above 0: 300 by 100 gives 399 / 100 = 3, and 301
// gives 400 / 100 = 4.
int DivideUp(int64_t amount, int64_t by) { return static_cast<int>((amount + by - 1) / by); }

// Each kind comes once, in the order in which it is first met.
OptionList DevelopedOptions(const UserGoliathNPC& walker) {
  OptionList sums;
  for (const UserGoliathNPCUpgrade& line : walker.Upgrades)
    for (const OptionData& option : BA_UPGRADE_INFO::GetOptions(line.Data())) {
      // Options of one kind are added up over all lines, so 5 from one line and 3 from another
      // show as a single 8.
      const auto known = std::ranges::find(sums, option.OptionType, &OptionData::OptionType);
      if (known == sums.end())
        sums.push_back(option);
      else
        known->Value += option.Value;
    }
  return sums;
}

}  // namespace

// This is the row's health plus what the upgrades add, and a repair fills the walker up to it.
int UIWindowNPC_Goliath::MaxHP() const { return Data->Health() + UserData->GetValue<int>(eOptionType::Health); }

bool UIWindowNPC_Goliath::DroneCanHelp() const { return EBLevel >= HelpfulDroneGrade; }

std::string UIWindowNPC_Goliath::ItemName() const { return STRING::GetFormat("TXT_TITLE_PERFORMANCE", NPCName()); }

std::string UIWindowNPC_Goliath::SubTitle() const { return STRING::GetFormat("TXT_GOLIATH_LV", UserData->Lv()); }

std::string UIWindowNPC_Goliath::ActionCondition() const { return STRING::Get("TXT_GOLIATH_FAIL_MSG_04"); }

void UIWindowNPC_Goliath::Show(const Saved<UserNPC>& npc) {
  UIWindowBaseNPC::Show(npc);
  UpdateMenuRepair();
  // OnMenuRepair draws the view at once only for a tab that is on, so a tab left open gets the
  // values of this walker here.
  if (ItemRepair->IsOn()) OnMenuRepair();
  GameUtil::CheckHelp("HELP007");
}

void UIWindowNPC_Goliath::UpdateData() {
  UserData = USER::GetGoliathNPC(UserNPCData->ID, true);
  Data = MONSTER_INFO::Get(UserNPCData->Data()->StatID());
  EBLevel = USER::GetNPCGrade(GameType::NPCID_ScoutDrone);
}

void UIWindowNPC_Goliath::UpdateMenuNPC() {
  ItemNPC->Set(UserNPCData->Data()->NPCIcon(), NPCName(), false, Bind(this, &UIWindowNPC_Goliath::OnMenuNPC));
}

void UIWindowNPC_Goliath::OnMenuNPC() {
  UIWindowBaseNPC::OnMenuNPC();
  // The check holds the records themselves and reads them whenever it is asked, so it follows
  // later changes in health.
  Info->SetConfirmAction([npc = UserNPCData, walker = UserData] { return !npc->IsBroken() && walker->HP > 0; });
  Info->UpdateAction();
}

std::string UIWindowNPC_Goliath::GetNPCContents() const {
  std::string text;
  const auto add = [&](eOptionType type, auto value, bool sign = false) {
    Extension::AppendBeforeLine(text, ABILITY_INFO::ToString(type, static_cast<float>(value), true, sign), 1);
  };
  add(eOptionType::Damage, Data->Damage());
  add(eOptionType::Health, Data->Health());
  add(eOptionType::Defense, Data->Defense);
  add(eOptionType::DamageReduction, Data->DamageReduction, true);
  add(eOptionType::CharMobility, Data->Mobility);
  // Upgrades get signed lines of their own below the basic values. The health line above is thus
  // the row's value and not MaxHP.
  for (const auto& [type, value] : DevelopedOptions(*UserData))
    Extension::AppendBeforeLine(text, Offer::Colored(ABILITY_INFO::ToString(type, value, true, true), true), 1);
  return text;
}

void UIWindowNPC_Goliath::OnActionNPC() {
  if (GameUtil::RideGoliath(UserData)) Close();
}

void UIWindowNPC_Goliath::UpdateMenuRepair() {
  const bool wreck = UserNPCData->IsBroken();
  // A wreck is priced by the row of grade 0, a walker that runs by the service row.
  UpgradeData = NPC_UPGRADE_INFO::Get(UserNPCData->ID, wreck ? 0 : Facility::ServiceGrade);
  Facility::SetStepTab(*ItemRepair, "TXT_REPAIR", DroneCanHelp() && Facility::CanPay(UpgradeData),
                       Bind(this, &UIWindowNPC_Goliath::OnMenuRepair));
  if (wreck) return;
  // The product is made in 64 bits so that it can't overflow. Rounding up keeps a walker with 1 of
  // 1000 health at 1 percent instead of 0, and a maximum of 0 is kept out of the division.
  HPRatio = MaxHP() > 0 ? std::clamp(DivideUp(int64_t{100} * UserData->HP, MaxHP()), 0, 100) : 0;
  ItemRepair->SetItemCount(HPRatio, "{0}%").UpdateInfo();
}

// Whole numbers keep it exact: in floats, 10 x (1 - 0.7) would be rounded up to 4.
ItemCounts UIWindowNPC_Goliath::DamageCost() const {
  ItemCounts cost = NPC_UPGRADE_INFO::GetMaterials(*UpgradeData);
  // The price follows the missing share: at 70 percent a count of 10 becomes (300 + 99) / 100 = 3.
  // At 99 percent a count of 1 still costs (1 + 99) / 100 = 1.
  for (auto& [itemID, count] : cost) count = DivideUp(int64_t{count} * (100 - HPRatio), 100);
  return cost;
}

void UIWindowNPC_Goliath::OnMenuRepair() {
  if (!ItemRepair->IsOn()) return ItemRepair->Open();  // The view was asked for from outside, and the rail follows.
  const auto repair = Bind(this, &UIWindowNPC_Goliath::OnRepair);
  if (UserNPCData->IsBroken()) {
    Facility::ShowRepair(*Info, *UpgradeData, STRING::Get("TXT_NPC_BROKEN"), repair);
    Info->SetConfirmAction([helps = DroneCanHelp()] { return helps; });
    if (!DroneCanHelp()) Info->SetCondition(STRING::Get("TXT_GOLIATH_FAIL_MSG_05"));
  } else {
    Facility::ShowRepair(*Info, *UpgradeData, STRING::GetFormat("TXT_GOLIATH_HP", UserData->HP, MaxHP()), repair);
    // This comes after ShowRepair so that the panel ends up with the price for the damage and not
    // the row's full one.
    Info->SetMaterial(DamageCost());
  }
  Info->UpdateAction();
}

void UIWindowNPC_Goliath::OnRepair() {
  // Neither kind of repair is begun while the team is targeted.
  if (CharManager::Inst().IsTeamTargeted()) return GameUtil::Notice("TXT_GOLIATH_FAIL_MSG_06");
  UserNPCData->IsBroken() ? RepairWreck() : RepairDamage();
}

void UIWindowNPC_Goliath::RepairWreck() {
  if (!Facility::Repair(UserNPCData, UpgradeData)) return;
  Yard->Show(*UserNPCData);
  // The walker is no longer a wreck, so this swaps the wreck's price row for the service row and
  // works out the percentage before its own tab opens.
  UpdateMenuRepair();
  ItemNPC->Open();
}

void UIWindowNPC_Goliath::RepairDamage() {
  // The cost is worked out from the same HPRatio as the one on the panel, and the health is filled
  // up only once it is paid.
  if (Info->ConfirmAllZeroMaterial() || !Offer::Pay(DamageCost())) return;
  UserData->HP = MaxHP();
  USER::SAVE(true);
  BgManager::Inst().UpdateNPC(UserNPCData->ID);
  Yard->Show(*UserNPCData);
  SoundManager::Inst().PlaySound(Offer::WorkSound);
  // The percentage has to be renewed first, because the view drawn next takes its price from it.
  UpdateMenuRepair();
  OnMenuRepair();
}
