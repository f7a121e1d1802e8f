#pragma once

#include "data/enums/Story.h"
#include "presentation/windows/UIWindow.h"
#include "save/Records.h"
#include "screens/facilities/parts/UIItemFacility.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"

struct NPCUpgradeInfo;
struct UserNPC;

// This opens in place of the window of a facility that is broken, and brings it to its first grade.
class UIWindowRepair : public UIWindow {
 public:
  Ref<UIItemNpcInfo> Info;
  Ref<UIItemNpcMenu> ItemRepair;
  Ref<UIItemFacility> Yard;
  FIELDS_AFTER(UIWindow, Info, ItemRepair, Yard)

  Saved<UserNPC> UserNPCData;
  const NPCUpgradeInfo* UpgradeData = nullptr;
  eFunction Function{};  // This is what the player had wanted of the facility.

  using UIWindow::Show;
  void Show(const Saved<UserNPC>& npc, eFunction function);
  void UpdateMenuRepair();
  void OnMenuRepair();
  void OnRepair();
  std::string GetSubTitle() const;
  bool IsComingSoon() const { return false; }

 private:
  bool IsHacking() const { return Function == eFunction::Heli_CD_Repair; }  // That aircraft is locked, not broken.
  std::string_view WorkKey() const { return IsHacking() ? "TXT_HACKING" : "TXT_REPAIR"; }
};
