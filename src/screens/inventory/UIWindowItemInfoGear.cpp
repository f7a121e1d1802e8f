#include "combat/rules/Inventory.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Story.h"
#include "core/text/STRING.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/squad/CharInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/inventory/UIWindowItemInfo.h"
#include "screens/inventory/panels/UIItemInventoryWeapon.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace {

constexpr int MainSlot = 0, SecondSlot = 1;

bool Fail(std::string_view text) {
  NOTICE::Fail(text);
  return false;
}

// One member changes one piece of his gear, in the save and on the map. Each change answers whether it was made.
struct Fitting {
  TeamChar& Member;
  int Tab;                     // This is the weapon slot that the inventory shows.
  Saved<UserItemData> Weapon;  // It is the one on that tab, which may be empty.
  const ItemInfo& Data;
  Saved<UserItemData> Item;  // It is null for rounds.

  bool PutOn() const;
  bool TakeOff() const;

 private:
  bool TakeUpWeapon() const;
  bool TakeUpShield() const;
  bool MayWearSkin() const;
  bool Mount() const;
  bool Load() const;
  void MakeRoomOnHandgun() const;
  void Dismount() const;
  void RenewNightSight() const;
};

bool Fitting::PutOn() const {
  if (!Item && !ITEM_INFO::IsBullet(Data)) return false;
  if (Data.ItemType == eItemType::Weapon) return TakeUpWeapon();
  if (Data.ItemType == eItemType::Shield) return TakeUpShield();
  if (Data.ItemType == eItemType::TuningParts) return Mount();
  if (Data.ItemType == eItemType::CharSkin && !MayWearSkin()) return false;
  Member.EquipItem(Item, MainSlot);
  RenewNightSight();
  return true;
}

bool Fitting::TakeUpWeapon() const {
  if (Member.IsValidASFire() && Weapon && Weapon->SubType() != Data.ItemSubType) Member.ResetASFire();
  const auto shield = USER::Inventory().GetPart(Member.CharID(), eItemSubType::Shield);
  if (shield && Tab == MainSlot && Data.ItemSubType != eItemSubType::HG) {
    Member.UnequipItem(shield, true);
    GameUtil::Notice("TXT_E_EQUIP_01");
  }
  Member.EquipItem(Item, Tab);
  if (Tab == SecondSlot && !Weapon) Member.SwapWeapon(0);
  return true;
}

bool Fitting::TakeUpShield() const {
  if (Tab != MainSlot) return Fail(STRING::Get("TXT_E_EQUIP_04"));
  if (!Weapon || Weapon->SubType() != eItemSubType::HG) return Fail(STRING::Get("TXT_E_EQUIP_03"));
  Member.EquipItem(Item, MainSlot);
  if (Member.GetBlockPoint() < 1) GameUtil::Notice("TXT_E_EQUIP_05");
  return true;
}

bool Fitting::MayWearSkin() const {
  const std::string owner = Data.EquipChar();
  return owner == "all" || owner == Member.CharID() ||
         Fail(STRING::GetFormat("TXT_SYSMSG_CHARSKIN_FAIL_01", CHAR_INFO::GetName(owner)));
}

bool Fitting::Mount() const {
  const WeaponInfo* const weapon = Weapon ? WEAPON_INFO::Get(Weapon->ID) : nullptr;
  if (!weapon) return false;
  if (!WEAPON_INFO::IsPossibleTuning(*weapon, Data.ItemSubType)) {
    const std::string name = ITEM_INFO::GetName(&Data, Item ? Item->Quality() : 0, Item ? Item->Upgrade() : 0, true);
    return Fail(STRING::GetFormat("TXT_E_EQUIP_02", name));
  }
  if (ITEM_INFO::IsBullet(Data)) return Load();
  if (weapon->WeaponType == eWeaponType::HG) MakeRoomOnHandgun();
  Member.EquipPart(Item, Tab);
  return true;
}

// Plain rounds are never in stock. A weapon fires them when it is loaded with nothing else.
bool Fitting::Load() const {
  const bool isInStock = USER::Inventory().GetTotalBullet(Data.ItemID(), eStorageType::Inventory) > 0;
  if (!isInStock && Data.ItemID() != GameType::DefaultBulletID) return false;
  USER::Inventory().SetBullet(Weapon->Key(), isInStock ? Data.ItemID() : "");
  return true;
}

// A handgun has one place for a laser or a lamp.
void Fitting::MakeRoomOnHandgun() const {
  const bool isLaser = Data.ItemSubType == eItemSubType::LaserPointer;
  if (!isLaser && Data.ItemSubType != eItemSubType::Light) return;
  const auto other =
      USER::Inventory().GetPart(Weapon->Key(), isLaser ? eItemSubType::Light : eItemSubType::LaserPointer);
  Member.UnequipPart(other, Tab, true);
}

bool Fitting::TakeOff() const {
  if (ITEM_INFO::IsBullet(Data)) {
    USER::Inventory().SetBullet(Weapon ? Weapon->Key() : -1, "");
    return true;
  }
  if (!Item || (ITEM_INFO::IsWeapon(Data) && Item->Slot() != SecondSlot)) return false;
  if (ITEM_INFO::IsTuningParts(Data))
    Dismount();
  else
    Member.UnequipItem(Item, true);
  if (ITEM_INFO::IsWeapon(Data) && Member.UserCharData->WeaponSlot == SecondSlot) Member.SwapWeapon(0);
  if (Data.ItemType == eItemType::Head && Member.IsLeader()) Member.UpdateHeadScope();
  RenewNightSight();
  return true;
}

// The part may sit on a weapon in the backpack, and then the one in the member's hand has to keep its own.
void Fitting::Dismount() const {
  const Saved<UserItemData> weapon = USER::Inventory().GetParent(Item->Key());
  if (weapon && weapon->OwnerChar() == Member.CharID())
    Member.UnequipPart(Item, weapon->Slot(), true);
  else
    USER::Inventory().Unequip(Item);
}

// How dark the night is depends on what the leader has on his head.
void Fitting::RenewNightSight() const {
  if (Data.ItemType == eItemType::Head && Member.IsLeader()) BgManager::Inst().UpdateDayNight();
}

}  // namespace

TeamChar* UIWindowItemInfo::Wearer() const {
  return InventoryWin && ItemData() ? InventoryWin->SelectedChar.Get() : nullptr;
}

void UIWindowItemInfo::OnEquip() {
  TeamChar* const member = Wearer();
  if (!member) return;
  const ItemInfo& data = *ItemData();
  if (!Fitting{*member, InventoryWin->Weapon->CurTab(), CurWeapon(), data, UserData()}.PutOn()) return;
  ShowChangedGear(*member, "S_UI_BT_EQUIP");
  if (data.ItemType == eItemType::Shield) GameUtil::CheckHelp("HELP004");
  if (data.ItemSubType == eItemSubType::GrenadeLauncher) GameUtil::CheckHelp("HELP009");
}

void UIWindowItemInfo::OnUnequip() {
  TeamChar* const member = Wearer();
  if (member && Fitting{*member, InventoryWin->Weapon->CurTab(), CurWeapon(), *ItemData(), UserData()}.TakeOff())
    ShowChangedGear(*member, "S_UI_BT_UNEQUIP");
}

// The card closes last, since the one that may come back in its place is compared with what the inventory shows.
void UIWindowItemInfo::ShowChangedGear(TeamChar& member, std::string_view sound) {
  SoundManager::Inst().PlaySound(sound);
  InventoryWin->UpdateAll();
  CharRTManager::Inst().UpdateRT(member.CharID());
  member.ReloadItemSprite();
  GameUtil::UpdateTeam(member.CharID(), false);
  Close();
}
