#pragma once

#include <map>
#include <string>
#include <vector>

#include "data/OptionData.h"
#include "data/enums/Items.h"
#include "screens/widgets/UIItemSlot.h"

class UIGun;
struct WeaponInfo;

// The picture of a weapon, with a slot for each of its parts and one for its rounds.
class UIItemWeapon : public Component {
 public:
  Ref<Button> Btn;
  Ref<UIGun> Gun;
  Ref<UIItemSlot> Slot_Mag, Slot_Stock, Slot_Grip, Slot_Sight, Slot_Laser, Slot_Light, Slot_Muzzle, Slot_Bullet;
  FIELDS(Btn, Gun, Slot_Mag, Slot_Stock, Slot_Grip, Slot_Sight, Slot_Laser, Slot_Light, Slot_Muzzle, Slot_Bullet)

  Saved<UserItemData> Item;
  const WeaponInfo* WeaponData = nullptr;
  std::map<eTuningPartSlot, const ItemInfo*> TuningParts;
  std::vector<std::string> TuningPartIDs;              // The picture shows these parts.
  std::map<eTuningPartSlot, Ref<UIItemSlot>> DicSlot;  // The slot for rounds isn't among these.

  int Quality() const;

  void Set(Saved<UserItemData> item);
  void Set(const WeaponInfo* data, const std::vector<std::string>& partIDs);  // The picture stays without parts.
  void Clear();
  bool IsPossible(eTuningPartSlot slot) const;
  void UpdateSlot(std::string_view bulletID, bool isEquipBullet);
  void UpdateTexture();
  Saved<UserItemData> GetUserItem(eTuningPartSlot slot) const;

  // The answer is how many rounds the parts add to the magazine, whichever option is asked for but `None`.
  template <class T>
  T GetValue(eOptionType optionType) const {
    return optionType == eOptionType::None ? T() : Rounded<T>(MagazineBonus());
  }

 private:
  void InitSlots();
  bool Belongs(const ItemInfo* part, eTuningPartSlot slot) const;
  void ShowWhatFits();
  float MagazineBonus() const;
};
