#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

struct MonsterInfo;
struct UserGoliathNPC;

// A walker, to be ridden or repaired. A wreck takes a fixed price to get going; after that the price goes by the
// damage.
class UIWindowNPC_Goliath : public UIWindowBaseNPC {
 public:
  Ref<UIItemNpcMenu> ItemRepair;
  FIELDS_AFTER(UIWindowBaseNPC, ItemRepair)

  Saved<UserGoliathNPC> UserData;
  const MonsterInfo* Data = nullptr;
  int EBLevel = 0;  // This is the grade of the scout drone, without whose help no wreck can be repaired.
  int HPRatio = 0;  // It is in percent, and 0 only without any health.

  int MaxHP() const;

  std::string ItemName() const override;
  std::string SubTitle() const override;
  bool UseUpgrade() const override { return false; }
  std::string_view ActionIcon() const override { return "UI_Icon_W_BA"; }
  std::string_view ActionNameKey() const override { return "TXT_RIDE"; }
  std::string ActionCondition() const override;

  using UIWindow::Show;
  void Show(const Saved<UserNPC>& npc) override;
  void UpdateData() override;
  void UpdateMenuNPC() override;
  void OnMenuNPC() override;
  std::string GetNPCContents() const override;
  void OnActionNPC() override;

  void UpdateMenuRepair();
  void OnMenuRepair();
  void OnRepair();

 private:
  bool DroneCanHelp() const;
  ItemCounts DamageCost() const;
  void RepairWreck();
  void RepairDamage();
};
