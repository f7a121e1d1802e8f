#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

class Label;
class TeamChar;
class Toggle;
class UIItemItemInfo;
class UIItemItemInfoTeam;
class UIWindowInventory;
class UserItemData;
struct ItemInfo;
struct ShopItemInfo;
struct UserChar;

// One item in detail, beside what a member has in its place. Over the inventory it offers all that can be done with
// the item; anywhere else it only shows and compares. A card that is opened from a card leads back to that one.
class UIWindowItemInfo : public UIWindow {
 public:
  // What it takes to show a card again.
  struct PrevData {
    Saved<UserItemData> UserData;
    std::string ItemID;
    int Count = 0, Quality = 0, Upgrade = 0;
    bool ShowBtn = true, ShowCompare = true;

    bool IsUser() const { return UserData != nullptr; }
  };

  Ref<UIItemItemInfo> MainItemInfo, CompareItemInfo;
  Ref<UiRect> BtnNode, BtnDisableNode;  // The keys that aren't offered wait below the second, which is hidden.
  std::vector<Ref<UiRect>> Lines;
  Ref<UiRect> Equip, Unequip, Repair, Disassemble, Trash, Eat, EatTeam, Upgrade;
  Ref<Label> RepairValue, EatTeamValue;
  std::vector<Ref<UIItemItemInfoTeam>> Teams;
  FIELDS_AFTER(UIWindow, MainItemInfo, CompareItemInfo, BtnNode, BtnDisableNode, Lines, Equip, Unequip, Repair,
               Disassemble, Trash, Eat, EatTeam, Upgrade, RepairValue, EatTeamValue, Teams)

  Ref<UIWindowInventory> InventoryWin;
  bool ShowBtn = true, ShowCompare = true;
  std::string LastSelectedTeamID;
  std::vector<PrevData> PrevDatas;  // The last one comes back first.

  // ---- Showing and comparing: UIWindowItemInfo.cpp

  const ItemInfo* ItemData() const;
  Saved<UserItemData> UserData() const;
  int Quality() const;
  Saved<UserChar> CurChar() const;  // The commands act on this member, and his gear is compared.
  std::string CurCharID() const;
  Saved<UserItemData> CurWeapon() const;
  bool IsEquiped() const;

  // With `checkPrev` the card that is shown now comes back when the new one is closed.
  using UIWindow::Show;
  void Show(const Saved<UserItemData>& item, bool checkPrev = true);
  void Show(std::string_view itemID, int count, int quality, int upgrade, bool showBtn = true, bool showCompare = true,
            bool checkPrev = true);
  void Show(const ShopItemInfo& data);
  void Close() override;

  void Compare(const ItemInfo* data, const Saved<UserItemData>& item = nullptr);
  void ResetUI();
  void ResetTeams();
  void UpdateTeams(const ItemInfo* data);
  void OnPushPrevData(bool check);
  void OnTeam(int index);
  void OnTeam(Toggle& toggle);

  // ---- The row of keys: UIWindowItemInfoKeys.cpp

  void UpdateBtn();
  void ResetBtn();

  // ---- Putting on and taking off: UIWindowItemInfoGear.cpp

  void OnEquip();
  void OnUnequip();

  // ---- The other commands: UIWindowItemInfoCommands.cpp

  void OnRepair();
  void OnUpgrade();
  void OnDisassemble();
  void OnTrash();
  void OnEat();
  void OnEatTeam();
  std::string GetDisassembleMsg() const;

  OPERATIONS_AFTER(UIWindow, OnTeam, OnEquip, OnUnequip, OnRepair, OnUpgrade, OnDisassemble, OnTrash, OnEat, OnEatTeam)

 private:
  bool IsOverInventory() const;
  Saved<UserItemData> Rival(const ItemInfo& data) const;

  std::vector<UiRect*> OfferedKeys() const;
  bool CanEquip() const;
  bool CanUnequip() const;

  TeamChar* Wearer() const;
  void ShowChangedGear(TeamChar& member, std::string_view sound);

  void AfterEating(std::string_view itemID);
};
