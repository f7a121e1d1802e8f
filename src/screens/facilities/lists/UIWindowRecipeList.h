/*
 * Adds recipes, a count slider and an upgrade view to the offer list. A tab hands its recipes to
 * `ShowRecipes`, which keeps them and sorts, and from then on `Offers` filters the kept ones
 * whenever the list is built anew. For the chosen recipe the slider's value, read through `Times`,
 * decides what title, count and materials the panel shows. `OnMenuUpgrade` empties the list and
 * fills the panel with the next step, until `ShowRecipes` brings the list back.
 */
#pragma once

#include "core/text/STRING.h"
#include "data/production/MakeCount.h"
#include "presentation/windows/UIGauges.h"
#include "screens/facilities/lists/Batch.h"
#include "screens/facilities/lists/UIWindowOfferList.h"
#include "screens/facilities/parts/Facility.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/facilities/parts/UIItemNpcMenu.h"

// What workbench and kitchen have in common: recipes, a slider for how often to follow one, and a tab on which the
// facility's upgrade takes the place of the list.
template <class Recipe, class Item>
class UIWindowRecipeList : public UIWindowOfferList<const Recipe*, Item> {
  using List = UIWindowOfferList<const Recipe*, Item>;

 public:
  Ref<UICountSlider> CountSlider;
  Ref<Item> ItemUpgrade;  // This row stands alone while the upgrade is shown.
  Ref<UIItemNpcMenu> MenuUpgrade;
  FIELDS_AFTER(List, CountSlider, ItemUpgrade, MenuUpgrade)

  static constexpr int MostAtOnce = 999, MadeNoticeLayer = 1;

  // These are the open tab's recipes before any filter. `Sort` overwrites `DataList`, so recipes
  // that were dropped because they couldn't be paid can only come back from here.
  std::vector<const Recipe*> CachedDataList;
  // `Times` and `UpdateCountSlider` read through this pointer without a check, so it must be set
  // before either is called.
  const Recipe* SelectedData = nullptr;
  Saved<UserNPC> UserNPCData;
  // `OnMenuUpgrade` reads through this pointer, so the upgrade view may only be opened while it is
  // set.
  const NPCUpgradeInfo* UpgradeData = nullptr;
  bool IsInit = false;  // The tabs have been set up.

  std::string NPCName() const { return Facility::Name(*UserNPCData); }

  virtual void UpdateMenu() = 0;
  virtual void UpdateMenuUpgrade() = 0;
  virtual void OnMenuUpgrade();
  void OnUpgrade();

  void UpdateCountSlider();
  void OnCountSliderValueChanged();
  void OnItemInfo() {
    if (SelectedData) BatchOf(*SelectedData, 1).ShowItemInfo();
  }
  OPERATIONS_AFTER(List, OnCountSliderValueChanged, OnItemInfo)

 protected:
  virtual Label& Heading() const = 0;
  virtual UIItemNpcMenu& FirstMenu() const = 0;
  virtual Batch BatchOf(const Recipe& recipe, int times) const = 0;
  virtual std::string TitleOf(const Batch& counted) const { return counted.Title(); }
  virtual bool IsAvailable(const Recipe& recipe) const = 0;
  virtual bool IsRepeatable(const Recipe& /*recipe*/) const { return true; }

  std::vector<const Recipe*> Offers() const override;
  bool CanPay(const Recipe* const& recipe) const override { return MakeCount(*recipe) > 0; }

  void ShowRecipes(std::string heading, std::vector<const Recipe*> recipes);
  // A recipe that isn't repeatable counts once, whatever value the hidden slider still has from
  // another recipe.
  int Times() const { return IsRepeatable(*SelectedData) ? CountSlider->Value() : 1; }
  void UpdateAfterMaking();

 private:
  // The materials of a single batch are measured, so the result says how often the recipe can be
  // followed, not how many items come out.
  int MakeCount(const Recipe& recipe) const { return MakeCountOf(BatchOf(recipe, 1).Materials); }
};

template <class Recipe, class Item>
std::vector<const Recipe*> UIWindowRecipeList<Recipe, Item>::Offers() const {
  std::vector<const Recipe*> recipes = CachedDataList;
  std::erase_if(recipes, [this](const Recipe* recipe) { return !IsAvailable(*recipe); });
  return recipes;
}

template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::ShowRecipes(std::string heading, std::vector<const Recipe*> recipes) {
  Heading().Text = std::move(heading);
  Util::SetActive(ItemUpgrade, false);
  Util::SetActive(this->RectShowLackMaterial, true);
  // The recipes must be in place before `Sort`, which reads them through `Offers`.
  CachedDataList = std::move(recipes);
  this->Sort();
}

template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::UpdateCountSlider() {
  const bool repeatable = IsRepeatable(*SelectedData);
  Util::SetActive(CountSlider, repeatable);
  // Materials for 7 batches end the slider at 7, and those for 1200 end it at 999.
  if (repeatable) CountSlider->Set(1, std::min(MakeCount(*SelectedData), MostAtOnce), 1);
}

template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::OnCountSliderValueChanged() {
  CountSlider->OnValueChanged();
  // Without a positive number of times there is no batch to show, and the panel keeps what it had.
  if (!SelectedData || !Util::IsActive(CountSlider) || Times() <= 0) return;
  const Batch batch = BatchOf(*SelectedData, Times());
  // Only these three parts change. `SetMaterial` redraws the materials but doesn't decide anew
  // whether the action is possible.
  this->Panel().SetTitle(TitleOf(batch));
  this->Panel().SetCount(batch.Count);
  this->Panel().SetMaterial(batch.Materials);
}

// The list keeps its rows and its place. The panel goes back to one helping together with the slider, so that it always
// shows what the next tap would cost.
template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::UpdateAfterMaking() {
  UpdateMenu();
  UpdateMenuUpgrade();
  this->UpdateItemAll();
  this->SelectItem(this->SelectedIndex);
}

template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::OnMenuUpgrade() {
  Heading().Text = STRING::Get("TXT_UPGRADE");
  Util::SetActive(this->RectShowLackMaterial, false);
  Util::SetActive(CountSlider, false);
  this->DataList.clear();
  this->InitList(0, true, false);
  // This comes after `InitList`, because the list was emptied on purpose here and shouldn't be
  // reported as having nothing to offer.
  Util::SetActive(this->NoList, false);

  UIItemNpcInfo& panel = this->Panel();
  // `SelectItem` hides the panel when the list has no rows, so it may be hidden when the upgrade
  // is opened.
  Util::SetActive(&panel, true);
  Facility::ShowUpgrade(panel, *UpgradeData, NPCName(), Bind(this, &UIWindowRecipeList::OnUpgrade));

  const bool ready = Facility::CanPay(UpgradeData);
  Util::SetActive(ItemUpgrade, true);
  // The row borrows its title from the panel, so `ShowUpgrade` must have filled that first.
  ItemUpgrade->SetContents(panel.Title->Text,
                           Offer::Colored(STRING::Get(ready ? "TXT_CAN_UPGRADE" : "TXT_CANT_UPGRADE"), ready));
}

template <class Recipe, class Item>
void UIWindowRecipeList<Recipe, Item>::OnUpgrade() {
  if (!Facility::Upgrade(UserNPCData, UpgradeData, NPCName())) return;
  UpdateMenu();
  UpdateMenuUpgrade();
  // `UpgradeData` is read again after the two updates, so a window must have moved it on to the
  // next step by then. While there is one, the upgrade view is filled anew; with null the first
  // tab opens instead.
  UpgradeData ? OnMenuUpgrade() : FirstMenu().Open();
}
