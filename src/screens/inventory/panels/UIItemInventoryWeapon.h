#pragma once

#include <array>
#include <functional>
#include <vector>

#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Label;
class TeamChar;
class Toggle;
class UIItemWeapon;
class UiImage;
class UiRect;
class UserItemData;
struct WeaponInfo;

// The two weapons of the chosen member, each on a tab. Choosing a tab with a weapon puts that into his hand.
class UIItemInventoryWeapon : public Component {
 public:
  std::vector<Ref<Toggle>> Tabs;
  Ref<UIItemWeapon> Weapon;
  Ref<Label> Name;
  Ref<UiImage> Lv;
  Ref<Label> ExpRate, Desc;
  Ref<UiRect> DescRect;
  std::vector<Ref<Label>> DescArray;
  Ref<Label> Durability;
  FIELDS(Tabs, Weapon, Name, Lv, ExpRate, Desc, DescRect, DescArray, Durability)

  LifeRef<TeamChar> MyChar;
  std::array<Saved<UserItemData>, 2> Items;  // The index is the weapon slot, and so the tab.
  const WeaponInfo* CurWeaponData = nullptr;
  std::function<void()> UpdateCallback;  // It is told whenever a tab was shown.

  int CurTab() const;
  Saved<UserItemData> CurItem() const { return Items[static_cast<size_t>(CurTab())]; }

  void Set(TeamChar& member, const std::vector<Saved<UserItemData>>& weapons, std::function<void()> callback);
  void UpdateInfo(const UserItemData& weapon);
  void UpdateWeapon(const Saved<UserItemData>& weapon);
  void UpdateDurability();
  void Refresh();
  void Clear();

  void OnTab(int index);
  void OnTab(Toggle& toggle);
  void OnTabMainWeapon();
  void OnWeaponClick();
  OPERATIONS(OnTab, OnWeaponClick)
};
