/*
 * Carries out the card's commands on the item it shows. Each command takes its own handle to the
 * item first, because closing the card resets it and an answer to a question may come later.
 * Disassembling and destroying wait for such an answer; repairing, eating and the step to the
 * upgrade window happen at once. Afterwards the inventory is redrawn as far as the command changed
 * it.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Salvage.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/texts/CommonInfo.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UITimers.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/inventory/Repairs.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/inventory/UIWindowUpgrade.h"
#include "screens/inventory/card/UIItemItemInfo.h"
#include "screens/inventory/panels/UIItemInventoryChar.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"
#include "units/squad/TeamChar.h"

namespace {

std::string FullName(const UserItemData& item) {
  return ITEM_INFO::GetName(item.Data(), item.Quality(), item.Upgrade(), true);
}

// A card may outlast its item, and what is gone must not yield materials.
bool IsStillHeld(const Saved<UserItemData>& item, int count) {
  // The record under the key must still be this very one, and it must hold at least the number
  // that was chosen.
  return USER::Inventory().GetItem(item->Key()) == item && item->Count() >= count;
}

// The first reason that fits any member is told, in this order. If none fits, nothing is said.
void TellWhyNotAllCanEat() {
  const auto any = [](auto isSo) {
    return std::ranges::any_of(CharManager::Inst().Teams, [&](TeamChar* member) { return std::invoke(isSo, member); });
  };
  if (any(&BaseChar::IsRecovery)) return GameUtil::Notice("TXT_E_SQUAD_USEITEM_03");
  if (any(&BaseChar::IsSturn)) return GameUtil::Notice("TXT_E_SQUAD_USEITEM_01");
  if (any(&BaseChar::IsInjury)) return GameUtil::Notice("TXT_E_SQUAD_USEITEM_02");
}

}  // namespace

void UIWindowItemInfo::OnRepair() {
  const Saved<UserItemData> item = UserData();
  const int needed = item ? GameUtil::CalRepairTools(*item) : 0;
  if (needed <= 0) return;
  // Too few tools repair in part. With 5 needed and 3 held, 3 are spent and the durability rises
  // by 3 times RepairValue.
  const int used = std::min(needed, Repairs::ToolsHeld());
  if (used <= 0 || !Repairs::Spend(used)) return GameUtil::Notice("TXT_E_REPAIR_02");
  // When the full number is spent, the item is made whole instead of being raised step by step.
  if (used == needed)
    Repairs::MakeWhole(*item);
  else
    item->Durability(item->Durability() + static_cast<float>(used) * COMMON_INFO::GetValue<float>("RepairValue"));
  Repairs::Announce(used == needed ? "TXT_REPAIR_SUCCESS" : "TXT_REPAIR_SOME");

  MainItemInfo->UpdateTitle();
  UpdateBtn();
  InventoryWin->UpdateCharSlot(item);
  InventoryWin->Weapon->UpdateDurability();
  InventoryWin->UpdateRepair();
}

void UIWindowItemInfo::OnUpgrade() {
  const Saved<UserItemData> item = UserData();
  if (!item) return;
  const int highest = ITEM_UPGRADE_INFO::GetMax(item->Data()->ItemUpgradeID());
  // At its highest level the item gets a notice with that level, and the card stays open.
  if (item->Upgrade() >= highest) return NOTICE::Show(STRING::GetFormat("TXT_SYSMSG_ITEMUPGRADE_FAIL_01", highest));
  // The card closes before the upgrade window opens. The local handle still names the item after
  // the card is reset.
  Close();
  if (auto* const window = UIWindowManager::Find<UIWindowUpgrade>()) window->Show(item);
}

void UIWindowItemInfo::OnDisassemble() {
  const Saved<UserItemData> item = UserData();
  // What a member wears or holds has to be taken off first.
  if (!item || item->HasOwner()) return;
  // A weapon with parts still fitted is refused, with a notice.
  if (!USER::Inventory().GetParts(item->Key()).empty()) return GameUtil::Notice("TXT_E_DISASSEMBLE_01");
  // The lambda holds the item by value, so the answer applies to the item that was asked about,
  // whatever the card shows by then.
  const auto onAnswer = [item](UIWindowItemInfo& self, eMessageResultType answer, int count) {
    if (answer != eMessageResultType::OK) return;
    self.Close();
    // The removal goes along as a callback. The later bonus in UIWindowDisassemble::GiveBonus
    // passes none.
    if (IsStillHeld(item, count))
      GameUtil::Disassemble(item->Data(), item->Quality(), item->Upgrade(), count, false, true,
                            [&] { USER::Inventory().DelItem(item->Key(), count); });
  };
  MESSAGE::ShowCounter(eMessageType::OKCancel, STRING::Get("TXT_DISASSEMBLE"), GetDisassembleMsg(), 1, item->Count(),
                       Bind(this, onAnswer));
  if (item->Data()->IsAdPlus)
    MESSAGE::UpdateContent([self = Ref(this)] { return self ? self->GetDisassembleMsg() : ""; });
}

std::string UIWindowItemInfo::GetDisassembleMsg() const {
  const Saved<UserItemData> item = UserData();
  if (!item) return {};
  const std::string question = STRING::GetFormat("TXT_MSG_DISASSEMBLE", FullName(*item));
  if (!GameUtil::HasDisassembleBonus(*item->Data(), item->Upgrade(), 1)) return question;
  const double wait = UIAdsButton::Remain();
  return question + "\n\n" +
         (wait > 0 ? STRING::GetFormat("TXT_COOLTIME_ADS_DISABLE", static_cast<int>(std::ceil(wait)))
                   : STRING::Get("TXT_COOLTIME_ADS_ENABLE"));
}

void UIWindowItemInfo::OnTrash() {
  const Saved<UserItemData> item = UserData();
  if (!item) return;
  // A single item is named alone, and a stack with its number, as in "[name x3]".
  const std::string what = Format(item->Count() < 2 ? "[{0}]" : "[{0} x{1}]", FullName(*item), item->Count());
  MESSAGE::Show(eMessageType::Trash, STRING::GetFormat("TXT_MSG_DESTROY_ITEM", what),
                Bind(this, [item](UIWindowItemInfo& self, eMessageResultType answer) {
                  if (answer != eMessageResultType::OK) return;
                  // The item goes first, so that the list and the repair count are redrawn without
                  // it.
                  GameUtil::DestroyItem(item);
                  if (self.InventoryWin) {
                    self.InventoryWin->UpdateItemList();
                    self.InventoryWin->UpdateRepair();  // It may have been the tools.
                  }
                  self.Close();
                }));
}

void UIWindowItemInfo::OnEat() {
  const Saved<UserItemData> item = UserData();
  if (!item || !CurChar()) return;
  TeamChar* const member = CharManager::Inst().GetTeamChar(CurChar()->TeamSlot);
  // If the item couldn't be used, nothing is redrawn and the card stays open.
  if (!GameUtil::UseCharItem(member, item->ID, item->Quality(), false)) return;
  InventoryWin->UpdateTeam(CurCharID());
  AfterEating(item->ID);
}

void UIWindowItemInfo::OnEatTeam() {
  const Saved<UserItemData> item = UserData();
  if (!item) return;
  const std::vector<TeamChar*> eaters = CharManager::Inst().GetEatTeams();
  // The item is used for the whole group in one call. If that fails, the squad's state is searched
  // for a reason to tell.
  if (!GameUtil::UseCharItem(eaters, item->ID, item->Quality(), false)) return TellWhyNotAllCanEat();
  for (const TeamChar* const member : eaters) InventoryWin->UpdateTeam(member->CharID());
  AfterEating(item->ID);
}

void UIWindowItemInfo::AfterEating(std::string_view itemID) {
  // Redrawing just the cells with this item keeps the others where they are, which a new sorting
  // might not.
  InventoryWin->UpdateItemOnly(itemID);
  Close();
}
