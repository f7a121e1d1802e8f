/*
 * Puts a rail of walkers in front of the shared offer list and holds what is chosen there.
 * UserData is the walker of the open tab, UserUpgradeData the line shown in the panel and
 * BAUpgradeData that line's next level; InitMenu clears the three together. The private overrides
 * give the base list its contents, prices and panel.
 */
#pragma once

#include "screens/facilities/lists/LayoutItemBALab.h"
#include "screens/facilities/lists/UIWindowOfferList.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"

struct UserGoliathNPC;

// The lab, with a tab for each walker that works. It develops that walker's lines of upgrades, level by level.
class UIWindowNPC_BALab : public UIWindowOfferList<Saved<UserGoliathNPCUpgrade>, LayoutItemBALab> {
 public:
  using Line = Saved<UserGoliathNPCUpgrade>;

  Ref<UiRect> MenuNode;
  Ref<Label> Title;
  Ref<UIItemNpcInfo> DevelopInfo;
  Ref<UiRect> Complete;
  FIELDS_AFTER(UIWindowOfferList, MenuNode, Title, DevelopInfo, Complete)

  std::vector<Ref<UIItemNpcMenu>> MenuItems;
  Saved<UserGoliathNPC> UserData;
  Line UserUpgradeData;
  // It is null until SetInfo has shown a line, and OnDevelop does nothing while it is.
  const BAUpgradeInfo* BAUpgradeData = nullptr;

  using UIWindow::Show;
  void Show() override;
  void InitMenu();
  void ResetMenu();
  void UpdateMenuAll();
  void OnMenu(const std::any& walker);
  void UpdateTitle();
  void SetInfo(const Line& line) override;
  void OnDevelop();

 protected:
  void OnDestroy() override;

 private:
  UIItemNpcInfo& Panel() const override { return *DevelopInfo; }
  bool& LackOption() const override;
  std::vector<Line> Offers() const override;
  bool CanPay(const Line& line) const override;
};
