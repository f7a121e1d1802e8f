#pragma once

#include <string_view>

#include "screens/inventory/UIWindowBackpack.h"

class TeamChar;
class UIItemInventoryBuff;
class UIItemInventoryChar;
class UIItemInventoryTeam;
class UIItemInventoryWeapon;

// The squad's backpack, beside what one member wears and holds. A tap on any item opens its card, whose commands act
// on that member.
class UIWindowInventory : public UIWindowBackpack {
 public:
  inline static bool ForceUpdate = false;  // The list is made anew when the window is next shown.

  std::vector<Ref<UIItemInventoryTeam>> Teams;
  Ref<UIItemInventoryChar> Char;
  Ref<UIItemInventoryBuff> Buff;
  Ref<UIItemInventoryWeapon> Weapon;
  Ref<Label> AllRepairValue;
  FIELDS_AFTER(UIWindowBackpack, Teams, Char, Buff, Weapon, AllRepairValue)

  bool IsInit = false;
  LifeRef<TeamChar> SelectedChar;

  using UIWindow::Show;
  void Show() override;
  void Close() override;

  void SetChar(int teamSlot);
  void SetWeapon();

  void UpdateAll();
  void UpdateItemList(bool reload = true) { RefillInPlace(reload); }
  // These two redraw single cells after something was used up, so that the other items stay in order.
  void UpdateItemOnly(std::string_view itemID);
  void UpdateItemOnly(int64_t key);
  int UpdateTeams();  // The answer is the index of the member who is chosen.
  void UpdateTeam(std::string_view charID);
  void UpdateChar();
  void UpdateCharAvatar();
  void UpdateCharSlot(const Saved<UserItemData>& item);
  void UpdateWeapon();
  void UpdateRepair();

  void OnItemAction(int index) override;
  void OnBulletInfo(const std::string& itemID) override { ShowBullets(itemID, true); }
  void OnTeam(int index);
  void OnTeam(Toggle& toggle);
  void OnRepair();
  void OnTrash() {}
  OPERATIONS_AFTER(UIWindowBackpack, OnTeam, OnRepair, OnTrash)

 private:
  void CatchUp();
  void FreeCell(LayoutItemInventory& cell);
  void RepairWithTools();
  void RepairForAd();
  void RepairAll();
};
