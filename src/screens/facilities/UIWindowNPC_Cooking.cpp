/*
 * Lists the dishes, shows the chosen one as a single cooking and makes it as often as the count
 * asks. Show keeps the facility, sets up both tabs and opens one; OnMenu brings up the recipes,
 * and SetInfo keeps the picked one in SelectedData, from which OnCooking makes its batch.
 */
#include "screens/facilities/UIWindowNPC_Cooking.h"

#include "data/items/ItemInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/production/CookingInfo.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowNPC_Cooking);

int UIWindowNPC_Cooking::Condition() const { return UserNPCData ? UserNPCData->Grade : 0; }

bool& UIWindowNPC_Cooking::LackOption() const { return USER::Option().ShowLackMaterial_Cooking; }

bool UIWindowNPC_Cooking::IsAvailable(const CookingInfo& recipe) const {
  // At grade 2 a recipe with condition 2 is open and one with 3 is not. Without a facility the
  // grade counts as 0.
  return recipe.CookingCondition() <= Condition();
}

void UIWindowNPC_Cooking::Show(const Saved<UserNPC>& npc) {
  // The facility has to be in place first, because the tabs set up below read it.
  UserNPCData = npc;
  Show();
  InitMenu();
  UpdateMenu();
  // This comes before the choice of tab: an upgrade tab that is still on is opened again,
  // otherwise the dishes come up.
  UpdateMenuUpgrade();
  (MenuUpgrade->IsOn() ? MenuUpgrade : MenuNPC)->Open();
}

void UIWindowNPC_Cooking::InitMenu() {
  // The exchange gives back the old value, so the tab is bound on the first call and left alone on
  // later ones.
  if (std::exchange(IsInit, true)) return;
  MenuNPC->Set(UserNPCData->Data()->NPCIcon(), STRING::Get("TXT_COOK_TITLE"), true,
               Bind(this, &UIWindowNPC_Cooking::OnMenu));
}

void UIWindowNPC_Cooking::UpdateMenu() { MenuNPC->SetItemCount(COOKING_INFO::GetMakeCount(Condition())).UpdateInfo(); }

void UIWindowNPC_Cooking::UpdateMenuUpgrade() {
  UpgradeData = Facility::NextStep(*UserNPCData);
  Facility::SetUpgradeTab(*MenuUpgrade, UpgradeData, Facility::CanPay(UpgradeData),
                          Bind(this, &UIWindowNPC_Cooking::OnMenuUpgrade));
}

void UIWindowNPC_Cooking::OnMenu() {
  ShowRecipes(STRING::GetFormat("TXT_COOK_SUB_TITLE", Condition()), COOKING_INFO::GetList());
}

void UIWindowNPC_Cooking::SetInfo(const CookingInfo* const& recipe) {
  const Batch once = BatchOf(*recipe, 1);
  once.Show(*InfoCooking);
  InfoCooking->SetTitle(once.CountedName());
  if (const ItemInfo* const dish = ITEM_INFO::Get(once.ItemID))
    InfoCooking->SetDesc(ITEM_INFO::GetDesc(*dish, once.Quality, 0));
  InfoCooking->SetPaidAction(Bind(this, &UIWindowNPC_Cooking::OnCooking), "UI_Icon_W_Cooking", "TXT_COOK");
  SelectedData = recipe;
  UpdateCountSlider();
}

void UIWindowNPC_Cooking::OnCooking() {
  if (!SelectedData) return;
  const int times = Times();
  const Batch batch = BatchOf(*SelectedData, times);
  if (!batch.Make()) return;

  // Cookings are counted here and not pieces: 3 times one recipe adds 3, whatever the batch
  // yields. One count goes without an id, the other to this dish.
  MissionManager::Inst().RecordMissionCount(eMissionType::Cooking, {}, times);
  MissionManager::Inst().RecordMissionCount(eMissionType::Cooking, batch.ItemID, times);
  NOTICE::Show(STRING::GetFormat("TXT_PRODUCT_SUCCESS", InfoCooking->Title->Text), 0, MadeNoticeLayer);
  SoundManager::Inst().PlaySound("S_UI_BT_COOKING");
  USER::RecordGoalCount(eGoalType::Cooking, times, true);
  UpdateAfterMaking();
  USER::SAVE(true);
}
