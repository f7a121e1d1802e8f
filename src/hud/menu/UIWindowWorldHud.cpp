/*
 * Keeps the menu keys of the world screen in step with the game and opens the window behind each.
 * Init publishes the one instance that the static entry points and the hooks act on. Show
 * refreshes the keys and the goal and product badges and listens for gate loading, while OnFrame
 * repeats the repair and skill point checks about once a second.
 */
#include "hud/menu/UIWindowWorldHud.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Basecamp.h"
#include "combat/rules/Landing.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Surroundings.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "engine/scene/Time.h"
#include "flow/world/WorldMain.h"
#include "hud/menu/UIWindowPause.h"
#include "hud/missions/UIWindowGoal.h"
#include "hud/travel/UIWindowEMPSelect.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowProduction.h"
#include "screens/inventory/UIWindowInventory.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/squad/UIWindowFormation.h"
#include "screens/squad/UIWindowSkill.h"
#include "units/squad/TeamChar.h"
#include "world/gates/GateManager.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowWorldHud);

namespace {

// Each initialiser stores a static method in its hook while the program starts, so code that calls
// the hook needs no include of this window. The constants exist to make that assignment run.
[[maybe_unused]] const auto updateGoal = Hooks::UpdateGoal = &UIWindowWorldHud::UpdateGoal;
[[maybe_unused]] const auto updateAlarm = Hooks::UpdateProductAlarm = &UIWindowWorldHud::UpdateProductAlarm;

// The first two are seconds, and WornBelow is a share of the full durability.
constexpr float CheckInterval = 1;
constexpr float TransportTime = 10;
constexpr float WornBelow = 0.3f;

}  // namespace

void UIWindowWorldHud::SetEnable(bool enabled) {
  // The exchange stores the new state and gives back the old one, so the buttons are touched only
  // on a real change. A second SetEnable(false) in a row does nothing.
  if (inst_ && std::exchange(inst_->isEnabled_, enabled) != enabled) inst_->SetAllBtnEnabled(enabled);
}

void UIWindowWorldHud::UpdateHud() {
  if (inst_) inst_->RebuildLayoutGroups();
}

void UIWindowWorldHud::UpdateGoal() {
  if (inst_) inst_->UpdateGoalNoti();
}

void UIWindowWorldHud::Init() {
  UIWindow::Init();
  // Until this line has run, inst_ is null and the static methods return without effect.
  inst_ = this;
  Util::SetActive(std::array{SkillUpNoti, GoalNoti, ProductAlarmNoti}, false);
}

void UIWindowWorldHud::Show() {
  UIWindow::Show();
  UpdateShop();
  UpdateProduct();
  UpdateEmpService();
  UpdateTutorial();
  UpdateGoalNoti();
  UpdateProductNoti();
  // This follows the updates above, because they switch keys and badges on and off and the layout
  // has to fit the result.
  UpdateHud();
  Event<>& gateLoading = GateManager::Inst().LoadingEvent;
  // Show may run again on the same window, and without the removal each showing would add one more
  // handler.
  gateLoading.RemoveAll(this);
  gateLoading.Add(this, &UIWindowWorldHud::UpdateEmpService);
}

void UIWindowWorldHud::OnFrame() {
  // After a check at 12.0 the next one comes in the first frame later than 13.0. With updateTime_
  // at 0 the first check comes almost at once.
  if (Time::Now() <= updateTime_) return;
  updateTime_ = Time::Now() + CheckInterval;
  UpdateRepair();
  UpdateNoti();
}

void UIWindowWorldHud::UpdateShop() { Util::SetActive(BtnShop, USER::Tutorial().IsDone(eTutorialType::Show_Shop)); }

void UIWindowWorldHud::UpdateProduct() {
  Util::SetActive(BtnProduct, USER::Tutorial().IsDone(eTutorialType::Show_Production));
}

void UIWindowWorldHud::UpdateTutorial() {
  const bool isLocked = USER::Tutorial().IsWeakness();
  Util::SetActive(std::array{BtnGoal, BtnFormation, BtnSkillUp}, !isLocked);
  Util::SetActive(std::array{DisableGoal, DisableFormation, DisableSkillUp}, isLocked);
}

void UIWindowWorldHud::UpdateEmpService() {
  // In the Olympus category the disabled key takes the place of the usual one, whose fill and
  // state are then left as they are.
  const bool isOutOfReach = GameUtil::ConfirmMapCategory(eMapCategory::Olympus);
  Util::SetActive(DisableEmpServiceBtn, isOutOfReach);
  Util::SetActive(EmpServiceBtn, !isOutOfReach);
  if (isOutOfReach) return;
  // A call under way is shown by a fill of ten seconds. This method runs at each showing, gate
  // loading event and Refresh, so a fill that is already running must not be started afresh.
  if (!WorldMain::IsCalledEMP())
    EmpServiceBtn->ResetFill();
  else if (!EmpServiceBtn->IsFilling())
    EmpServiceBtn->StartFill(TransportTime, nullptr);
  EmpServiceBtn->EnableBtn(!GateManager::Inst().IsLoading());
}

void UIWindowWorldHud::UpdateRepair() {
  const auto items = CharManager::Inst().GetTeamNeedRepairItems();
  const bool isBroken = std::ranges::any_of(items, [](const auto& item) { return item->Durability() == 0; });
  // A rate of exactly 0.3 already counts as worn. A broken item wins over a worn one when the
  // picture is chosen below.
  const bool isWorn = std::ranges::any_of(items, [](const auto& item) { return item->DurabilityRate() <= WornBelow; });
  Util::SetActive(Repair, isBroken || isWorn);
  if (isBroken || isWorn)
    SPRITE_INFO::SetSprite(Repair, isBroken ? "UI_Icon_WarningRepair_2" : "UI_Icon_WarningRepair_1");
  // The exchange records the state at each check, so the monologue comes only on the change from
  // unbroken to broken. After a repair, the next break brings it again.
  if (!std::exchange(checkRepairNotice_, isBroken) && isBroken) MissionManager::Inst().ShowMonologue("SP0012");
}

// A count of 0 hides the badge, though its text is still written.
void UIWindowWorldHud::ShowBadge(UiRect& badge, Label& text, int count) {
  badge.Host().Active(count > 0);
  text.Text = std::to_string(count);
}

void UIWindowWorldHud::UpdateNoti() {
  int points = 0;
  // The badge shows the sum over the team: members with 2, 0 and 3 points left give 5.
  for (const Saved<UserChar>& member : USER::GetTeams()) points += member->RemainSkillPoint();
  ShowBadge(*SkillUpNoti, *SkillUpNotiText, points);
}

void UIWindowWorldHud::UpdateGoalNoti() { ShowBadge(*GoalNoti, *GoalNotiText, USER::Data().Goal.LevelUpCount()); }

void UIWindowWorldHud::OnPause() { UIWindowManager::Show<UIWindowPause>(); }
void UIWindowWorldHud::OnBackpack() { UIWindowManager::Show<UIWindowInventory>(); }
void UIWindowWorldHud::OnFormation() { UIWindowManager::Show<UIWindowFormation>(); }
void UIWindowWorldHud::OnGoal() { UIWindowManager::Show<UIWindowGoal>(); }

void UIWindowWorldHud::OnSkillUp() {
  // This key and the next two look the window up and open it by its own method. Nothing happens
  // when it is not found.
  if (auto* const window = UIWindowManager::Find<UIWindowSkill>()) window->ShowHud();
}

void UIWindowWorldHud::OnProduction() {
  if (auto* const window = UIWindowManager::Find<UIWindowProduction>()) window->ShowHud();
}

void UIWindowWorldHud::OnShop() {
  if (auto* const window = UIWindowManager::Find<UIWindowShop>()) window->ShowShop(false);
}

void UIWindowWorldHud::OnTutorial() {
  if (USER::Tutorial().IsWeakness()) MissionManager::Inst().ShowMonologue("SP005");
}

void UIWindowWorldHud::OnDisableEmpService() { NOTICE::Show(STRING::Get("TXT_EMP_SERVICE_MSG_03")); }

void UIWindowWorldHud::OnEmpService() {
  // The first obstacle found gives the notice, so the order decides which one the player reads. A
  // missing leader does not block the call.
  if (EmpServiceBtn->IsFilling()) return GameUtil::NoticeCoolTime(EmpServiceBtn->RemainTime());
  if (BgManager::Inst().IsInside()) return NOTICE::Show(STRING::Get("TXT_EMP_SERVICE_MSG_01"));
  if (const TeamChar* const leader = CharManager::LeaderInst(); leader && leader->IsValidTarget())
    return NOTICE::Show(STRING::Get("TXT_EMP_SERVICE_MSG_02"));
  // Outside the default mode no destination is chosen: the trip goes straight to the basecamp.
  if (!WorldMain::Inst().IsDefaultMode()) return GameUtil::TakePlaneToBasecamp(eBasecampMoveType::CallEmp);

  const std::string& mapID = USER::Data().World.LastMapID;
  // On the citadel map a selection window opens in place of the world map.
  if (mapID == GameUtil::CitadelMapID) {
    if (auto* const choice = UIWindowManager::Find<UIWindowEMPSelect>()) choice->Open();
  } else if (auto* const map = UIWindowManager::Find<UIWindowWorldMap>()) {
    map->Show(mapID, true, true);
  }
}
