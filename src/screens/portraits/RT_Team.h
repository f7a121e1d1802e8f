/*
 * Builds a squad member's portrait from his save record or from a list of item IDs. Load drops any
 * list, while SetCustom stores one and rebuilds the figure, and the item methods choose their
 * source by whether a list is held.
 */
#pragma once

#include <optional>

#include "presentation/portraits/ICharRT.h"
#include "screens/portraits/CharPortrait.h"
#include "units/squad/TeamChar.h"

// The portrait of one of the player's characters, dressed as the save has him or from a list.
class RT_Team : public CharPortrait<TeamChar, ITeamRT> {
 public:
  void Load(const Saved<UserChar>& data, int index) override;
  void Reload() override;
  void SetCustom(const std::vector<std::string>& equipments) override;
  bool IsCustom() const override { return custom_.has_value(); }
  bool ConfirmNPC() const override { return false; }

  bool IsLeader() const override { return false; }
  using TeamChar::CurWeaponSlot;
  // A figure dressed from a list always uses slot 0, whatever the save says.
  int CurWeaponSlot() const override { return IsCustom() ? 0 : TeamChar::CurWeaponSlot(); }
  void LoadItemData() override;
  void FindWeaponParts(const SharedItem& weapon) override;
  bool lsChangedAnimCategory() override { return BaseChar::lsChangedAnimCategory(); }
  void Move(Vec2, float, bool, bool) override {}
  void RemoveMinimap() override {}
  void UpdateItemDurability() override {}

 private:
  // An empty list still counts as custom, and gives a figure without items.
  std::optional<std::vector<std::string>> custom_;
};
