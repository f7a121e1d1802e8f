#pragma once

#include <string>

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"
#include "screens/facilities/parts/UIItemFacility.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"

struct NPCUpgradeInfo;
struct UserNPC;

// The window of a facility without a list. One tab shows what it does and another its next upgrade, both in the same
// panel. It opens on the tab that was last used.
class UIWindowBaseNPC : public UIWindow {
 public:
  Ref<UIItemNpcInfo> Info;
  Ref<UIItemNpcMenu> ItemNPC, ItemUpgrade;
  Ref<Label> WindowTitle;
  Ref<UIItemFacility> Yard;
  FIELDS_AFTER(UIWindow, Info, ItemNPC, ItemUpgrade, WindowTitle, Yard)

  virtual std::string ItemName() const { return {}; }  // This names the facility's tab and heads its view.
  virtual bool UseAction() const { return true; }
  virtual bool UseUpgrade() const { return true; }
  virtual std::string_view ActionIcon() const { return "UI_Icon_W_Checkmark"; }
  virtual std::string_view ActionNameKey() const { return "TXT_OK"; }
  virtual std::string ActionCondition() const { return {}; }
  virtual std::string NPCName() const;
  virtual std::string SubTitle() const;

  using UIWindow::Show;
  virtual void Show(const Saved<UserNPC>& npc);
  virtual bool ShowMenu();     // This shows the view of the tab that is on, and answers whether it is one of these two.
  virtual void ResetInfo() {}  // A window hides here what its own tabs have shown.

  virtual void UpdateMenuNPC();
  virtual void OnMenuNPC();
  virtual std::string GetNPCContents() const { return {}; }
  virtual void OnActionNPC() {}

  virtual void UpdateData() {}  // A window looks up its rows for the present grade here.
  virtual void UpdateMenuUpgrade();
  virtual void OnMenuUpgrade();
  void OnUpgrade();

 protected:
  Saved<UserNPC> UserNPCData;
  const NPCUpgradeInfo* UpgradeData = nullptr;
};
