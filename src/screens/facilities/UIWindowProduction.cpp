/*
 * Runs the crafting screen: its tabs, the panel of the chosen recipe and the making itself. Show
 * stores the facility first, because its grade decides which tabs appear and goes into the quality
 * of the products; then it builds the tabs once, refreshes them and opens one. A tab leads through
 * OnMenu to a list of recipes, a chosen recipe through SetInfo to the panel, and the panel's key
 * to OnProduct. IsShowHud must be set before Show, as ShowHud does, and lasts until Close.
 */
#include "screens/facilities/UIWindowProduction.h"

#include "combat/rules/Story.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/items/QualityRandInfo.h"
#include "data/npcs/NPCUpgradeInfo.h"
#include "data/production/ProductionInfo.h"
#include "data/production/ProductionTypeInfo.h"
#include "hud/UIItemNotice.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowProduction);

namespace {

constexpr int SoundQuality = 1, FineQuality = 2;
constexpr int UpgradeTabPlace = 1;

// A tab whose data holds anything else, or nothing, gives null instead of an exception, and the
// callers pass over it.
const ProductionTypeInfo* TypeIn(const std::any& tabData) {
  const auto* const type = std::any_cast<const ProductionTypeInfo*>(&tabData);
  return type ? *type : nullptr;
}

// Luck at the bench is worth a fuss.
void Celebrate(UIItemNotice& notice, int quality) {
  if (quality == FineQuality) {
    notice.SetEffectBG(Color::Hex(0xFFF26B, 128 / 255.f), 1);
    notice.SetEffectParticle();
    USER::Option().Vibrate(eVibrationType::Normal);
  } else if (quality == SoundQuality) {
    notice.SetEffectBG(Color::Hex(0xBFC7D6, 128 / 255.f), 0.8f);
    USER::Option().Vibrate(eVibrationType::SmallPop3);
  }
}

}  // namespace

bool& UIWindowProduction::LackOption() const { return USER::Option().ShowLackMaterial_Production; }

bool UIWindowProduction::IsAvailable(const ::ProductionInfo& recipe) const {
  return recipe.ProductCondition <= GameUtil::GetProductCondition();
}

bool UIWindowProduction::IsRepeatable(const ::ProductionInfo& recipe) const {
  return PRODUCTION_INFO::IsConsumables(&recipe);
}

// The copy leaves the quality at 0, because the real one isn't drawn until OnProduct.
std::string UIWindowProduction::TitleOf(const Batch& counted) const {
  return Batch{.ItemID = counted.ItemID, .Count = counted.Count}.Title();
}

void UIWindowProduction::ShowHud() {
  IsShowHud = true;
  Show(USER::GetNPC(GameType::NPC_PRODUCT, true), STRING::Get("TXT_PRODUCT_TITLE_HUD"));
}

void UIWindowProduction::Show(const Saved<UserNPC>& npc, std::string_view title) {
  UserNPCData = npc;
  ProductTitle->Text = title.empty() ? STRING::Get("TXT_PRODUCT_TITLE") : std::string(title);
  Show();
  InitMenu();
  UpdateMenu();
  UpdateMenuUpgrade();
  // A tab that is still on opens again with fresh contents; if none is on, the first kind opens.
  const auto last = std::ranges::find_if(MenuItems, [](const UIItemNpcMenu* tab) { return tab->IsOn(); });
  (last == MenuItems.end() ? FirstMenu() : **last).Open();
  GameUtil::CheckTutorial(eTutorialType::Show_Production);
}

void UIWindowProduction::Close() {
  IsShowHud = false;
  UIWindow::Close();
}

void UIWindowProduction::OnDestroy() {
  ResetMenu();
  UIWindow::OnDestroy();
}

UIItemNpcMenu& UIWindowProduction::AddMenu() {
  return *MenuItems.emplace_back(ObjectPool::SpawnOriginal<UIItemNpcMenu>(&MenuNode->Host()));
}

void UIWindowProduction::InitMenu() {
  // The first call finds false and leaves true behind, so later calls return here and the tabs
  // outlive a closed window.
  if (std::exchange(IsInit, true)) return;
  ResetMenu();
  for (const ProductionTypeInfo* const type : PRODUCTION_TYPE_INFO::GetList())
    AddMenu().Set(type, type->Icon(), STRING::Get(type->Name()), true, Bind(this, &UIWindowProduction::OnMenu));
  MenuUpgrade = &AddMenu();
  // It moves to index 1 among its siblings but stays last in MenuItems, where the front must
  // remain a kind for FirstMenu.
  MenuUpgrade->Host().Index(UpgradeTabPlace);
}

void UIWindowProduction::ResetMenu() {
  for (UIItemNpcMenu* const tab : std::exchange(MenuItems, {}))
    if (tab) tab->Remove();
  MenuUpgrade = nullptr;
}

void UIWindowProduction::UpdateMenu() {
  const auto canBeMade = [this](const ::ProductionInfo* recipe) { return IsAvailable(*recipe) && CanPay(recipe); };
  for (UIItemNpcMenu* const tab : MenuItems) {
    const ProductionTypeInfo* const type = TypeIn(tab->Data);
    if (!type) continue;
    // The number on a tab counts recipes and not items: of 8 recipes with 5 available and 3 of
    // those payable, it says 3.
    const auto count = std::ranges::count_if(PRODUCTION_INFO::GetByType(type->ProductTypeID()), canBeMade);
    tab->SetItemCount(static_cast<int>(count)).UpdateInfo();
  }
  UpdateMenuUnlock();
}

void UIWindowProduction::UpdateMenuUnlock() {
  // A kind that unlocks at grade 3 is hidden at 2 and appears at 3. Tabs without a kind are left
  // alone.
  for (const UIItemNpcMenu* const tab : MenuItems)
    if (const ProductionTypeInfo* const type = TypeIn(tab->Data))
      Util::SetActive(tab, UserNPCData->Grade >= type->UnlockUpgrade());
}

void UIWindowProduction::UpdateMenuUpgrade() {
  UpgradeData = Facility::NextStep(*UserNPCData);
  const bool ready = Facility::CanPay(UpgradeData) && NPC_UPGRADE_INFO::ConfirmStory(*UpgradeData);
  // From the HUD the tab gets no step, though UpgradeData is still set.
  Facility::SetUpgradeTab(*MenuUpgrade, IsShowHud ? nullptr : UpgradeData, ready,
                          Bind(this, &UIWindowProduction::OnMenuUpgrade));
}

void UIWindowProduction::OnMenu(const std::any& type) {
  if (const ProductionTypeInfo* const row = TypeIn(type))
    ShowRecipes(STRING::Get(row->Name()), PRODUCTION_INFO::GetByType(row->ProductTypeID()));
}

void UIWindowProduction::OnMenuUpgrade() {
  UIWindowRecipeList::OnMenuUpgrade();
  // When the story hasn't come far enough, the panel's action gives way to the reason. This
  // follows the base call, so that nothing done there can undo it.
  if (NPC_UPGRADE_INFO::ConfirmStory(*UpgradeData)) return;
  Util::SetActive(ProductionInfo->Action, false);
  ProductionInfo->SetCondition(STRING::Get(UpgradeData->StoryFailMSG()));
}

void UIWindowProduction::SetInfo(const ::ProductionInfo* const& recipe) {
  Batch::Of(*recipe).Show(*ProductionInfo);
  ProductionInfo->SetUseOnlyBasecamp(IsShowHud);
  ProductionInfo->SetPaidAction(Bind(this, &UIWindowProduction::OnProduct), Offer::WorkIcon, "TXT_PRODUCT");
  SelectedData = recipe;
  UpdateCountSlider();
  if (!IsRepeatable(*recipe) && USER::Option().Language == eLanguage::KOR)
    ProductionInfo->SetDesc(QUALITY_RAND_INFO::GetProductQualityStr(recipe->QuailtyRandID(), UserNPCData->Grade));
}

int UIWindowProduction::GetProductQuality() const {
  if (!ITEM_INFO::UseQuality(SelectedData->ProductItemID())) return 0;
  return QUALITY_RAND_INFO::GetProductQuality(SelectedData->QuailtyRandID(), UserNPCData->Grade);
}

void UIWindowProduction::OnProduct() {
  if (!SelectedData) return;
  const int times = Times();
  Batch batch = Batch::Of(*SelectedData, times);
  // One draw serves the whole batch, and it comes before Make because the bag check, the items and
  // the notice must agree on the quality.
  batch.Quality = GetProductQuality();
  if (!batch.Make()) return;

  MissionManager& missions = MissionManager::Inst();
  // Missions and goals count makings, not items: 3 times a recipe of 5 gives 15 items but adds 3.
  missions.RecordMissionCount(eMissionType::Making, batch.ItemID, times);
  missions.RecordMissionCount(eMissionType::MakingItemType, NameOf(ITEM_INFO::GetItemType(batch.ItemID)), times);
  NOTICE::Show(STRING::GetFormat("TXT_PRODUCT_SUCCESS", batch.Name()), 0, MadeNoticeLayer, NOTICE::Duration,
               [quality = batch.Quality](UIItemNotice& notice) { Celebrate(notice, quality); });
  SoundManager::Inst().PlaySound(Offer::WorkSound);
  USER::RecordGoalCount(eGoalType::Production, times, true);
  UpdateAfterMaking();
  // The save is last, so that it holds the items, the payment and the records together.
  USER::SAVE(true);
}
