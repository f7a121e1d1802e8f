/*
 * Heals members who are low on health and gets those who are down back up. Healing works through
 * the team cards of the control window and is judged by the number of kits left, while treating
 * means walking to the injured member and waiting there.
 */
#include "tools/autoplay/field/Medic.h"

#include "combat/character/InjuryObj.h"
#include "data/items/ItemInfo.h"
#include "engine/physics/Trigger.h"
#include "engine/ui/UiImage.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIItemUseSlot.h"
#include "hud/control/UIWindowControl.h"
#include "save/facade/USER.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Walker.h"
#include "tools/autoplay/story/Logbook.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr size_t RowsInView = 3;  // Nobody scrolls the list of kits while he is being shot at.

}  // namespace

// The recovery is multiplied by its time, so 20 over a time of 5 counts as 100.
int Medic::HealingOf(const ItemInfo& kit, int quality) {
  return ITEM_INFO::GetRecoveryHP(kit, quality) * kit.RecoveryTime();
}

int Medic::KitsHeld() {
  int count = 0;
  for (const auto& item : USER::Inventory().Datas)
    if (item->Type() == eItemType::Recovery && item->IsInInventory()) count += item->Count();
  return count;
}

int Medic::HealingHeld() {
  int health = 0;
  for (const auto& item : USER::Inventory().Datas)
    if (item->IsInInventory()) health += item->Count() * HealingOf(*item->Data(), item->Quality());
  return health;
}

// Only the first member who qualifies is served. If no kit was used up, the answer is false and
// nobody else is tried in this call.
bool Medic::HealBelow(float share) {
  for (const TeamChar* const member : See::Squad()) {
    if (!member->IsLive() || member->HPRate() >= share || member->IsHealing() || member->IsSturn()) continue;
    const int before = KitsHeld();
    if (before > 0) Heal(*member);
    if (KitsHeld() >= before) return false;
    ++logbook_.Now.Kits;
    return true;
  }
  return false;
}

void Medic::Heal(const TeamChar& member) {
  const UIWindowControl& controls = *UIWindowControl::This();
  const auto card = std::ranges::find_if(controls.ItemTeams, [&](auto& each) { return each->MyChar.Get() == &member; });
  if (card == controls.ItemTeams.end()) return;
  // Each flick may end with the card gone or control lost, so both are checked again before the
  // card is used further.
  const Ref<UIItemControlTeam> opener = *card;
  if (!opener->Selected) hands_.Flick(*opener->HP);
  if (!See::CanAct() || !opener || !opener->Selected) return;

  const auto rows = controls.TeamInventory->Items | std::views::take(RowsInView);
  // The kit that comes closest to the missing health wins. If 60 is missing, values of 30, 70 and
  // 120 miss it by 30, 10 and 60, so the second is taken.
  const auto waste = [&](const auto& row) { return std::abs(member.MaxHP - member.HP - row->ItemValue); };
  if (!rows.empty()) hands_.Flick(**std::ranges::min_element(rows, {}, waste));
  if (See::CanAct() && opener && opener->Selected) hands_.Flick(*opener->HP);
}

bool Medic::TreatInjured() {
  for (const TeamChar* const member : See::Squad()) {
    if (!member->Injury) continue;
    // The injury is looked at again after a failed attempt, because it may have ended meanwhile,
    // and then nothing is wrong.
    if (!walker_.StandOn(*member->Injury->Col) && member->Injury)
      throw Stuck(member->GetName() + " lies where nobody can help");
    return true;
  }
  return false;
}

}  // namespace Autoplay
