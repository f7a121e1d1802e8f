#pragma once

#include <string_view>

#include "screens/facilities/lists/LayoutItemProduction.h"
#include "screens/facilities/lists/UIWindowRecipeList.h"

struct ProductionTypeInfo;

// The workbench, with a tab for each kind of thing that it makes. Opened from the HUD it only shows what could be made.
class UIWindowProduction : public UIWindowRecipeList<ProductionInfo, LayoutItemProduction> {
 public:
  Ref<UiRect> MenuNode;
  Ref<Label> ProductTitle, ProductSubTitle;
  Ref<UIItemNpcInfo> ProductionInfo;
  FIELDS_AFTER(UIWindowRecipeList, MenuNode, ProductTitle, ProductSubTitle, ProductionInfo)

  std::vector<Ref<UIItemNpcMenu>> MenuItems;  // These are the tabs of the kinds, and last that of the upgrade.
  bool IsShowHud = false;

  using UIWindow::Show;
  void Show(const Saved<UserNPC>& npc, std::string_view title);
  void ShowHud();
  void Close() override;

  void InitMenu();
  void ResetMenu();
  void UpdateMenu() override;
  void UpdateMenuUpgrade() override;
  void UpdateMenuUnlock();
  void OnMenu(const std::any& type);
  void OnMenuUpgrade() override;

  void SetInfo(const ::ProductionInfo* const& recipe) override;
  int GetProductQuality() const;  // Each call draws anew.
  void OnProduct();

 protected:
  void OnDestroy() override;

 private:
  UIItemNpcInfo& Panel() const override { return *ProductionInfo; }
  Label& Heading() const override { return *ProductSubTitle; }
  UIItemNpcMenu& FirstMenu() const override { return *MenuItems.front(); }
  bool& LackOption() const override;
  Batch BatchOf(const ::ProductionInfo& recipe, int times) const override { return Batch::Of(recipe, times); }
  std::string TitleOf(const Batch& counted) const override;
  bool IsAvailable(const ::ProductionInfo& recipe) const override;
  bool IsRepeatable(const ::ProductionInfo& recipe) const override;

  UIItemNpcMenu& AddMenu();
};
