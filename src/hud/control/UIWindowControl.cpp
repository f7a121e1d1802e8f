/*
 * Ties together the squad cards, the support keys, the item panel and the fishing display. `Init`
 * collects the widgets below the window, and `Show` prepares and refreshes them. Later changes
 * arrive as calls that name a character, an item or a facility, and the window passes them to the
 * widgets concerned. `SetMode` switches between the combat and fishing layouts, so that one gives
 * way to the other.
 */
#include "hud/control/UIWindowControl.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Story.h"
#include "combat/rules/Surroundings.h"
#include "core/object/SceneObjects.h"
#include "data/GameType.h"
#include "data/squad/FormationInfo.h"
#include "data/supports/TacticalInfo.h"
#include "hud/control/MobileJoystick_UI.h"
#include "hud/control/UIItemControlFishing.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIItemFireTypeSetting.h"
#include "hud/control/UIItemFormationSetting.h"
#include "hud/control/UIItemTacticalBtn.h"
#include "hud/dialogs/ChatDialog.h"
#include "presentation/windows/UIFillButton.h"
#include "save/Hooks.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/interaction/InteractionManager.h"
#include "world/interaction/InteractionObj.h"

COMPONENT(UIWindowControl);

namespace {

// The assignments to the hooks are what matters here. The constants only give them a place to run
// while the program starts, which is why nothing reads them.
[[maybe_unused]] const auto updateItem = Hooks::UpdateItem = &UIWindowControl::UpdateItem;
[[maybe_unused]] const auto updateTacticals = Hooks::UpdateTacticals = [] {
  // `UpdateItem` looks for the window itself, but `UpdateTacticals` belongs to an instance, so the
  // check has to be made here.
  if (UIWindowControl* const window = UIWindowControl::This()) window->UpdateTacticals();
};

constexpr std::string_view MassedFireID = "2001", SpeedID = "2002";

template <class T>
std::vector<Ref<T>> Collect(const Object& window) {
  const std::vector<T*> found = window.GetAllBelow<T>();
  return {found.begin(), found.end()};
}

}  // namespace

TeamChar* UIWindowControl::LeaderInst() { return CharManager::LeaderInst(); }

void UIWindowControl::LeaderSays(std::string_view text) {
  if (TeamChar* const leader = LeaderInst()) ChatDialog::Play(*leader, ChatDialogData::CreateText(text));
}

void UIWindowControl::Init() {
  SingletoneWindow::Init();
  ItemTeams = Collect<UIItemControlTeam>(Host());
  UIItemControlTeam::Clear();
  Tacticals = Collect<UIItemTacticalBtn>(Host());
  // The keys stay hidden until `UpdateTacticals` finds a facility for them.
  for (const auto& btn : Tacticals) btn->Deactive();
  FormationHotKeys = Collect<UIItemFormationHotKey>(Host());
}

void UIWindowControl::Show() {
  UIWindow::Show();
  OnCombat();
  // The stick gets a function and not a value, so it can ask for the option as it stands at that
  // moment.
  MoveCtrl->FixedFunc = [] { return USER::Option().IsFixJoystick; };
  FormationSetting->Init();
  FireTypeSetting->Init();
  CloseFormation();
  CloseFireType();
  // The panel is hidden before `UpdateTeams`, which would otherwise try to keep an open one with
  // its member.
  Util::SetActive(TeamInventory, false);
  UpdateTeams();
  massedFireData_ = FORMATION_INFO::Get(MassedFireID);
  speedData_ = FORMATION_INFO::Get(SpeedID);
  UpdateCP();
  UpdateAmmo();
  UpdateGrenade();
  UpdateGL();
  UpdateGoliath();
  RefreshControl();
  UpdateTutorial();
}

void UIWindowControl::OnEnabled() {
  UpdateChangeWeapon();
  UpdateFormationHotKeys();
}

void UIWindowControl::OnDisabled() { MoveCtrl->ResetMoveTouch(); }

// The leader outlives this window when he is carried home, and must not be left fishing.
void UIWindowControl::OnDestroyed() { Fishing->Stop(); }

void UIWindowControl::SetEnable(bool enabled) {
  UIWindowControl* const window = This();
  // A call that changes nothing ends here, so input is released only when it is really switched
  // off.
  if (!window || std::exchange(window->inputOn_, enabled) == enabled) return;
  window->MoveCtrl->Enabled(enabled);
  if (!enabled) window->ReleaseInput();
  window->EnableBtns(enabled);
}

void UIWindowControl::UpdateItem(std::string_view itemID) {
  UIWindowControl* const window = This();
  if (!window) return;
  // A hidden panel can be passed over, because it refreshes its rows when it is enabled.
  if (Util::IsActive(window->TeamInventory)) window->TeamInventory->UpdateSlot(itemID);
  if (itemID == GameType::GrenadeID) window->UpdateGrenade();
}

void UIWindowControl::UpdateTeams() {
  if (ItemTeams.empty()) return;
  const auto& members = CharManager::Inst().Teams;
  const auto onSelect = Bind(this, &UIWindowControl::ShowTeamInventory);
  // The loop goes by cards, not members. With four cards and three members the last card is
  // hidden, and so is the card of an empty place. Members beyond the last card get none.
  for (size_t i = 0; i < ItemTeams.size(); ++i) {
    if (i < members.size() && members[i])
      ItemTeams[i]->Set(*members[i], onSelect);
    else
      ItemTeams[i]->Deactive();
  }
  // This has to follow the dealing, because it passes over cards that are hidden.
  SetTeamHighlight(GameUtil::HasProgressMission(eMissionType::ActiveSkill));
  UpdateFireTypeKey();
  if (!TeamInventory->Host().Active()) return;
  // The cards have been dealt anew. The panel stays with its member, and goes with him.
  const TeamChar* const member = TeamInventory->MyChar;
  UIItemControlTeam* const card = member ? FindCard(member->CharID()) : nullptr;
  card ? UIItemControlTeam::Select(card) : CloseTeamInventory();
}

UIItemControlTeam* UIWindowControl::FindCard(std::string_view charID) const {
  // Cards are matched by the character's id, so callers don't need to hold the member himself.
  const auto card = std::ranges::find_if(ItemTeams, [&](const auto& each) { return each->IsEqual(charID); });
  return card == ItemTeams.end() ? nullptr : card->Get();
}

void UIWindowControl::UpdateTeam(std::string_view charID) {
  if (UIItemControlTeam* const card = FindCard(charID)) card->UpdateInfo();
}

void UIWindowControl::UpdateTeamBuff(std::string_view charID) {
  if (UIItemControlTeam* const card = FindCard(charID)) card->UpdateBuff();
}

void UIWindowControl::UpdateTeamBuff() {
  for (const auto& card : ItemTeams) card->UpdateBuff();
}

void UIWindowControl::UpdateInjury(std::string_view charID) {
  if (UIItemControlTeam* const card = FindCard(charID)) card->UpdateInjury();
}

void UIWindowControl::PlayLevelUp(std::string_view charID) {
  if (UIItemControlTeam* const card = FindCard(charID)) card->PlayLevelUp();
}

void UIWindowControl::PlayWorldCooltime() {
  // A longer wait is left alone, since a new count would shorten it. A card with 1 left goes up to
  // 3, and one with 10 left keeps its 10.
  for (const auto& card : ItemTeams)
    if (card->MyChar && card->ActiveSkillBtn->RemainTime() < UIItemControlTeam::TimeBetweenSkills)
      card->PlayActiveSkillCooltime(0, UIItemControlTeam::TimeBetweenSkills);
}

void UIWindowControl::SetTeamHighlight(bool active) {
  for (const auto& card : ItemTeams)
    if (Util::IsActive(card)) card->SetHighlight(active);
}

void UIWindowControl::UpdateTacticals() {
  if (Tacticals.empty()) return;
  const eMapCategory category = GameUtil::CurMapCategory();
  const auto& supports = TACTICAL_INFO::Get(category);
  // Nothing is offered on an Olympus map, whatever the list holds, so all keys are hidden there.
  const size_t offered = category == eMapCategory::Olympus ? 0 : supports.size();
  for (size_t i = 0; i < Tacticals.size(); ++i) {
    // Each key keeps to the support at its own place, so a missing facility leaves its key hidden
    // and the later ones don't move up. The range is checked first, because there may be more keys
    // than supports.
    if (const Saved<UserNPC> facility = i < offered ? USER::GetNPC(supports[i]->UpgradeNPCID(), false) : nullptr)
      Tacticals[i]->Set(facility, *supports[i], category);
    else
      Tacticals[i]->Deactive();
  }
}

void UIWindowControl::UpdateTacticalDesc() {
  for (const auto& btn : Tacticals) btn->UpdateDesc();
}

void UIWindowControl::UpdateTacticalDesc(const UserNPC& npc) {
  // The search goes on after a match, so all keys that belong to this facility are refreshed.
  for (const auto& btn : Tacticals)
    if (btn->Equals(npc)) btn->UpdateDesc();
}

void UIWindowControl::SetMode(bool combat) {
  Util::SetActive(Combat, combat);
  Util::SetActive(Fishing, !combat);
}

void UIWindowControl::OnFishing(std::string_view npcID) {
  StopLeader();
  isFishing_ = true;
  // The object is remembered because another one may be nearest by the time fishing ends, and this
  // is the one whose dialog must come back.
  fishingObj_ = InteractionManager::Inst().NearObj.Get();
  if (fishingObj_) fishingObj_->ShowDialog(false);
  SetMode(false);
  // If fishing can't start, `EndFishing` undoes the steps above, and the combat keys and the
  // dialog return.
  if (!Fishing->Play(npcID)) EndFishing();
}

void UIWindowControl::EndFishing() {
  // The reference is cleared as it is read, so a second call doesn't bring up the dialog again.
  // Nothing is shown if there was no object or it has gone since.
  if (InteractionObj* const point = std::exchange(fishingObj_, nullptr)) point->ShowDialog(true);
  isFishing_ = false;
  OnCombat();
}

void UIWindowControl::StopFishing() {
  if (Fishing->IsLineOut()) Fishing->OnExit();
}

void UIWindowControl::BreakOffFishing() {
  // The window doesn't reset its own state here, but leaves through the fishing display, as
  // `StopFishing` does.
  if (isFishing_) Fishing->OnExit();
}
