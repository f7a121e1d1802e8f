/*
 * Fits the shared recipe list to cooking. The private overrides hand the base this window's panel,
 * heading, first tab and filter option, while BatchOf and IsAvailable both go by Condition, so a
 * higher grade changes the batches as well as the choice.
 */
#pragma once

#include "screens/facilities/lists/LayoutItemCooking.h"
#include "screens/facilities/lists/UIWindowRecipeList.h"

// The kitchen. Its grade decides which dishes it knows and how well they turn out.
class UIWindowNPC_Cooking : public UIWindowRecipeList<CookingInfo, LayoutItemCooking> {
 public:
  Ref<UIItemNpcInfo> InfoCooking;
  Ref<UIItemNpcMenu> MenuNPC;
  Ref<Label> SubTitle;
  FIELDS_AFTER(UIWindowRecipeList, InfoCooking, MenuNPC, SubTitle)

  int Condition() const;  // This is the kitchen's grade.

  using UIWindow::Show;
  // Open the window through this overload, since the tabs and the grade come from the facility it
  // keeps.
  void Show(const Saved<UserNPC>& npc);
  void InitMenu();
  void UpdateMenu() override;
  void UpdateMenuUpgrade() override;
  void OnMenu();
  void SetInfo(const CookingInfo* const& recipe) override;
  void OnCooking();

 private:
  UIItemNpcInfo& Panel() const override { return *InfoCooking; }
  Label& Heading() const override { return *SubTitle; }
  UIItemNpcMenu& FirstMenu() const override { return *MenuNPC; }
  bool& LackOption() const override;
  Batch BatchOf(const CookingInfo& recipe, int times) const override { return Batch::Of(recipe, Condition(), times); }
  bool IsAvailable(const CookingInfo& recipe) const override;
};
