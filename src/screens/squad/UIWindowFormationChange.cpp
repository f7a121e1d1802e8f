/*
 * Lets the player pick one of the squad and carries out what the pick is for: a new lead, a swap
 * of two places, or a newcomer taking over a slot. Each Show method gathers the candidates and
 * binds its own handler into a pick; Introduce then sets the body's height, and Offer fills the
 * entries and opens the window. A tapped entry runs the handler, which changes the slots, answers
 * the caller with true and then brings followers, cameras or other windows in line. Closing
 * without a pick answers false.
 */
#include "screens/squad/UIWindowFormationChange.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Layout.h"
#include "data/items/ItemInfo.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/squad/UIWindowFormation.h"
#include "screens/widgets/UIItemChar.h"
#include "units/squad/TeamChar.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowFormationChange);

namespace {

constexpr float EntryWidth = 132, EntryGap = 20, Margins = 60, LeastWidth = 496, BodyHeight = 324;

// The lead is neither given nor taken by somebody who is down or sits in the walker. The player is told why.
bool CanPassLead(const TeamChar& member) {
  // Injury is asked about first, so somebody who is both injured and riding gets only that
  // message.
  if (member.IsInjury()) return GameUtil::Refuse("TXT_E_FORMATION_CHANGE_02");
  return !member.IsRidingGoliath() || GameUtil::Refuse("TXT_GOLIATH_FAIL_MSG_03");
}

// The handlers call this once CanPassLead has raised no objection and before the lead changes
// hands, so a refused pick leaves the work going.
void StopLeadersWork() {
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->StopFishing();
  InteractionManager::Inst().StopAll(false);
}

// Reads the leader afresh and needs one to be there, so it has to run after the lead has passed
// on.
void WatchLeader() {
  Object* const leader = &CharManager::Inst().Leader->Trans();
  CameraFollow::Inst().SetPlayer(leader, true);
  MinimapCamera::Inst().SetPlayer(leader, true);
  BgManager::Inst().UpdateDayNight();
}

void ShowNewSquad() {
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->UpdateTeams();
  if (auto* const formation = UIWindowManager::Find<UIWindowFormation>()) formation->UpdateAll();
}

}  // namespace

void UIWindowFormationChange::ShowChangeLeader(Answer callback) {
  const auto candidates = USER::GetMembers();
  if (candidates.empty()) return GameUtil::Notice("TXT_E_CHANGE_SQUAD");
  SetTitle(STRING::Get("TXT_FORMATION_CHANGE_LEADER"), STRING::Get("TXT_FORMATION_CHANGE_LEADER_Q"));
  const Pick pick = [this](const std::string& id) { OnChangeLeader(id); };
  // Hides the newcomer's panel and takes back the height that an earlier ShowChangeMember may have
  // added.
  Introduce(nullptr);
  Offer(candidates, pick, std::move(callback));
}

void UIWindowFormationChange::ShowChangePos(std::string_view selectedID, Answer callback) {
  auto candidates = USER::GetMembers();
  // Nobody swaps places with himself. In a squad of one this empties the list, and the notice
  // comes instead of the window.
  std::erase(candidates, USER::GetChar(selectedID));
  if (candidates.empty()) return GameUtil::Notice("TXT_E_CHANGE_SQUAD");
  SetTitle(STRING::GetFormat("TXT_FORMATION_CHANGE_POS", CHAR_INFO::GetName(selectedID)),
           STRING::Get("TXT_FORMATION_CHANGE_POS_Q"));
  // The id is copied into a string because the pick runs long after this call, when the view's
  // text may be gone.
  const Pick pick = [this, selected = std::string(selectedID)](const std::string& id) { OnChangePos(selected, id); };
  Introduce(nullptr);
  Offer(candidates, pick, std::move(callback));
}

void UIWindowFormationChange::ShowChangeMember(std::string_view joiningID, Answer callback) {
  const auto candidates = USER::GetTeams();
  // One person alone can't make room for another, so the window stays shut, without a notice and
  // without calling back.
  if (candidates.size() < 2) return;
  SetTitle(STRING::Get("TXT_FORMATION_CHANGE_MEMBER"), STRING::Get("TXT_FORMATION_CHANGE_MEMBER_Q"));
  const Pick pick = [this, joining = std::string(joiningID)](const std::string& id) { OnChangeMember(joining, id); };
  Introduce(USER::GetChar(joiningID).get());
  Offer(candidates, pick, std::move(callback));
}

// Nobody can choose between people without knowing what the new one does.
void UIWindowFormationChange::Introduce(const UserChar* newcomer) {
  // A newcomer without an active skill is treated like no newcomer: the panel is hidden and the
  // body keeps its plain height. With a skill and a panel 100 high, the body becomes 324 + 100 =
  // 424.
  const ActiveSkillInfo* const skill = newcomer ? ACTIVE_SKILL_INFO::Get(newcomer->Data()->ActiveSkillID()) : nullptr;
  Util::SetActive(Newcomer, skill != nullptr);
  Extension::SetHeight(*Body, BodyHeight + (skill ? Newcomer->Size().y : 0));
  if (!skill) return;
  const UserInventory::Item gun = USER::Inventory().GetWeapon(newcomer->CharID, newcomer->WeaponSlot);
  SPRITE_INFO::SetSprite(NewcomerSkill, skill->ActiveSkillIcon());
  NewcomerName->Text = CHAR_INFO::GetName(newcomer->CharID);
  NewcomerGun->Text = gun ? ITEM_INFO::GetName(gun->ID) : "";
  NewcomerDesc->Text = STRING::Get(skill->ActiveSkillDECS());
}

void UIWindowFormationChange::Offer(const std::vector<Saved<UserChar>>& candidates, const Pick& pick, Answer callback) {
  // This ends a choice that is still open, answering its caller with false. It has to happen
  // before the new callback is stored, or the old caller would never hear and the new one would
  // get that answer.
  EndChoice();
  for (const Saved<UserChar>& c : candidates) AddItem(c->CharID, [pick, id = c->CharID] { pick(id); });
  UpdateSize();
  Callback = std::move(callback);
  Show();
}

void UIWindowFormationChange::SetTitle(std::string title, std::string desc) {
  Title->Text = std::move(title);
  Desc->Text = std::move(desc);
}

void UIWindowFormationChange::AddItem(std::string_view charID, std::function<void()> action) {
  UIItemChar* const item = UIItemChar::Spawn("UIItemFormationChar", &Node->Host());
  // An entry that couldn't be spawned is left out of Items, so UpdateSize counts only those that
  // are there.
  if (!item) return;
  item->Set(charID, std::move(action));
  Items.emplace_back(item);
}

void UIWindowFormationChange::UpdateSize() {
  const auto count = static_cast<float>(Items.size());
  // Gaps lie only between entries. Four take 4 * 132 + 3 * 20 + 60 = 648; three take exactly the
  // least width of 496, which fewer entries get as well.
  Extension::SetWidth(*Body, std::max(EntryWidth * count + EntryGap * (count - 1) + Margins, LeastWidth));
}

void UIWindowFormationChange::OnChangeLeader(std::string_view charID) {
  CharManager& chars = CharManager::Inst();
  // Someone without a TeamChar isn't checked. After a refusal the window stays open for another
  // pick.
  if (const TeamChar* const member = chars.GetTeamChar(charID); member && !CanPassLead(*member)) return;
  StopLeadersWork();
  chars.SetLeader(USER::GetTeamSlot(charID));
  CloseChanged();
  WatchLeader();
  ShowNewSquad();
}

void UIWindowFormationChange::OnChangePos(std::string_view leftID, std::string_view rightID) {
  // The members trade slot numbers: with 2 and 4, the left one ends in 4 and the right one in 2.
  // Both ids must belong to saved characters, as the records are used unchecked.
  std::swap(USER::GetChar(leftID)->TeamSlot, USER::GetChar(rightID)->TeamSlot);
  CloseChanged();
  CharManager::Inst().UpdateMemberFollow();
  ShowNewSquad();
}

void UIWindowFormationChange::OnChangeMember(std::string_view joiningID, std::string_view leavingID) {
  CharManager& chars = CharManager::Inst();
  // Whether the lead changes, and where the leader stands, must be settled now, since the one
  // leaving is deleted further down.
  const bool replacesLeader = chars.Leader && chars.Leader->CharID() == leavingID;
  const Vec3 leaderPos = CharManager::LeaderPos();
  if (replacesLeader) {
    if (!CanPassLead(*chars.Leader)) return;
    StopLeadersWork();
    chars.Leader->SetTarget(nullptr);  // Only as long as he leads does he take his mark off the target.
  }
  // The newcomer inherits the slot and the one leaving gets 0: if he held 3, the joining one now
  // has 3, and slot is 3 too.
  const int slot = USER::GetChar(joiningID)->TeamSlot = std::exchange(USER::GetChar(leavingID)->TeamSlot, 0);
  // Both ids stay readable after the entries are gone, because UIItemChar::OnClick runs a copy of
  // the click, and that copy holds them.
  CloseChanged();

  chars.DeleteTeamChar(leavingID, false);
  // Only the slot is passed on, not an id, so the saved slots must have changed hands before this.
  TeamChar* const newcomer = chars.CreateTeamChar(slot, true, true);
  if (replacesLeader && newcomer) {
    newcomer->SetPos(leaderPos);
    chars.UpdateLeaderFollow();
    WatchLeader();
  }
  chars.UpdateMemberFollow();
  ShowNewSquad();
  // The two also trade places as NPCs: the one who joined vanishes from the map and the one who
  // left appears there.
  BgManager::Inst().RemoveNPC(joiningID);
  BgManager::Inst().SpawnNPC(leavingID);
}

void UIWindowFormationChange::ReturnCallback(bool changed) {
  // Callback is emptied before the call, so a second answer finds nothing to call, and a callback
  // that stores a new one doesn't have it wiped afterwards.
  if (const Answer callback = std::exchange(Callback, nullptr)) callback(changed);
}

void UIWindowFormationChange::CloseChanged() {
  // The true answer has to come before Close, whose EndChoice would otherwise answer false first.
  ReturnCallback(true);
  Close();
}

void UIWindowFormationChange::Close() {
  UIWindow::Close();
  EndChoice();
}

// The entries go first, since whoever is answered may open the next choice.
void UIWindowFormationChange::EndChoice() {
  for (UIItemChar* const item : std::exchange(Items, {})) ObjectPool::Despawn(&item->Host());
  ReturnCallback(false);
}
