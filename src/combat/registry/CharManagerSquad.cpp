/*
 * Builds the player's squad from the saved records, places its members round the leader and keeps
 * the rest of the game informed about who leads. `Teams` is the shared list, and each member's
 * slot number decides his part in it. A full refresh has a fixed order: `UpdateLeader` finds the
 * leader from the slots, `UpdateTeamOption` works out the squad's range from him and the others,
 * and `UpdateTeamFollow` hands out the places behind him. The later functions pass light, weather,
 * fire type and a timed formation on to the members.
 */
#include <algorithm>
#include <utility>

#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Surroundings.h"
#include "core/math/Geometry.h"
#include "data/Hooks.h"
#include "data/squad/FormationInfo.h"
#include "data/texts/CommonInfo.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/AimDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/Hooks.h"
#include "presentation/camera/CameraAlphaChecker.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/portraits/CharRTManager.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamDrone.h"
#include "world/fog/FogManager.h"
#include "world/map/BgManager.h"
#include "world/pickups/PickCollider.h"

namespace {

// Slot 1 leads, and slots 2 to 6 get a point in the leader's formation.
constexpr int LeaderSlot = 1, LastSlot = 6;

// While there is no valid manager the hook answers 0. Otherwise it gives the radius that
// `UpdateTeamOption` keeps up to date.
const auto searchRadius =
    Hooks::SearchRadius = [] { return CharManager::IsValid() ? CharManager::Inst().SearchRadius : 0; };

// The squad sees as far as its longest gun reaches, and a little further for each pair of eyes. The answer is in
// hundredths of a map unit.
float SquadRange(const std::vector<Ref<TeamChar>>& members) {
  float range = 0;
  for (const TeamChar* const member : members) range = std::max(range, member->GetRange());
  const float most = COMMON_INFO::GetValue<float>("SquadTargetingMax");
  // The first member brings no bonus. `members` must not be empty, because the unsigned `size() -
  // 1` would wrap round to a huge number; `UpdateTeamOption` checks this before it calls.
  const float bonus = COMMON_INFO::GetValue<float>("SquadTargetingBonus") * static_cast<float>(members.size() - 1);
  // The cap holds back the bonus but never a gun. With a longest gun of 900, a bonus of 50 and a
  // cap of 920 the result is 920, while a gun of 1000 keeps its 1000.
  return most > range ? std::min(range + bonus, most) : range;
}

bool IsDown(const BaseChar& c) { return c.IsInjury() || !c.IsLive(); }

// Whoever arrived beyond a fence could never follow, and so he comes to another side of the leader, where nobody stands
// yet. Only where there is no room at all does he share the leader's spot.
Vec2 FindPlace(int teamSlot, Vec2 leader, const std::vector<Vec2>& taken) {
  constexpr float sameSpot = 0.09f;
  const auto& places = CharManager::Inst().TeamPosDic;
  const auto found = places.find(teamSlot);
  // A slot without an offset in `TeamPosDic` gets the leader's spot at once, with no test for
  // room.
  if (found == places.end()) return leader;
  const auto isFree = [&](Vec2 place) {
    const auto isThere = [place](Vec2 other) { return (other - place).LengthSquared() < sameSpot * sameSpot; };
    return std::ranges::none_of(taken, isThere) && GameUtil::IsInSight(leader, place);
  };
  // The slot's own offset comes first, then the opposite side, the quarter turns and the
  // diagonals. Only when all eight fail is the distance doubled: for an offset of (1, 0) the first
  // two tries are (1, 0) and (-1, 0), and the ninth is (2, 0).
  for (const float far : {1.f, 2.f})
    for (const float turn : {0.f, 180.f, 90.f, 270.f, 45.f, 225.f, 135.f, 315.f})
      if (const Vec2 place = leader + Rotate(found->second * far, turn); isFree(place)) return place;
  return leader;
}

}  // namespace

TeamChar* CharManager::LeaderInst() { return IsValid() ? Inst().Leader.Get() : nullptr; }

// Without a leader the answer is a default `Vec3`, so whoever must tell the two cases apart has to
// ask `LeaderInst` first.
Vec3 CharManager::LeaderPos() {
  const TeamChar* const leader = LeaderInst();
  return leader ? leader->Trans().Position() : Vec3();
}

// Unlike `LeaderPos`, this also gives the default vector while the leader is still spawning.
Vec3 CharManager::LeaderCenter() {
  const TeamChar* const leader = LeaderInst();
  return leader && !leader->IsSpawning ? leader->Center() : Vec3();
}

void CharManager::CreateTeamChar() {
  if (!Pick) Pick = PickCollider::Create();
  // The members are made inactive and without a refresh of their own, so that the three updates
  // below run once, over the complete squad.
  for (const Saved<UserChar>& saved : USER::GetTeams()) CreateTeamChar(saved->TeamSlot, false, false);
  UpdateLeader();
  UpdateTeamOption();
  UpdateTeamFollow();
}

// The result is null if the slot has no saved record or no character could be made. `update`
// refreshes the leader and the range, while the follow places are left to `UpdateTeamFollow`.
TeamChar* CharManager::CreateTeamChar(int teamSlot, bool active, bool update) {
  const Saved<UserChar> saved = USER::GetTeam(teamSlot);
  TeamChar* const member = saved ? CreateChar<TeamChar>({}) : nullptr;
  if (!member) return nullptr;
  member->SetByData(saved);
  member->IsUpdate = true;
  member->ApplySavedHP();
  Teams.emplace_back(member);
  member->SetEnableChar(active);
  // The leader's slot returns to the last saved position, and all others arrive beside the leader.
  // If no leader is known at this point, nobody is moved.
  if (active && Leader)
    member->SetPos(teamSlot == LeaderSlot ? USER::Data().World.LastPos : LeaderPos() + ArrivalOffset(teamSlot));
  if (update) {
    UpdateLeader();
    UpdateTeamOption();
  }
  return member;
}

Vec2 CharManager::ArrivalOffset(int teamSlot) const {
  std::vector<Vec2> taken;
  // `CreateTeamChar` asks after the newcomer has joined `Teams`, so his own slot is skipped, or
  // else he would block a place for himself.
  for (const TeamChar* const member : Teams)
    if (member->TeamSlot() != teamSlot) taken.emplace_back(member->Trans().Position());
  return FindPlace(teamSlot, LeaderPos(), taken) - LeaderPos();
}

void CharManager::DeleteTeamChar(std::string_view charID, bool update) {
  TeamChar* const member = GetTeamChar(charID);
  if (!member) return;
  // He leaves the list before he is deleted, so that the update below counts only those who stay.
  std::erase(Teams, member);
  DeleteChar(member);
  if (update) UpdateTeamOption();
}

void CharManager::DespawnAllTeams() {
  // `Teams` is already empty when the first member goes, so whatever the deletion sets off finds
  // no half-deleted squad, and the loop has a list of its own.
  for (TeamChar* const member : std::exchange(Teams, {})) {
    member->SetTarget(nullptr);  // Only as long as he leads does he take his mark off the target.
    member->TeamSlot(0);
    DeleteChar(member);
  }
  DespawnDrones();
}

void CharManager::MoveTeams(Vec2 pos, bool active) {
  // The loop runs over a copy, so it holds even if `SendBaseCamp` changes `Teams`. The leader is
  // moved along even when he is down.
  for (TeamChar* const member : std::vector(Teams))
    if (!member->IsLeader() && IsDown(*member)) GameUtil::SendBaseCamp(member);
  if (TeamDrone* const walker = GetDroneBF(); walker && IsDown(*walker)) LoseWalkerDrone(*walker);

  // Everyone who has been placed blocks his spot for those after him. The position is read back
  // from the character, as `SetPos` may have put him elsewhere than asked.
  std::vector<Vec2> taken;
  const auto place = [&](BaseChar& c, int teamSlot) {
    c.SetPos(FindPlace(teamSlot, pos, taken));
    taken.emplace_back(c.Trans().Position());
    if (teamSlot == LeaderSlot) pos = taken.back();  // If an obstacle has pushed him aside, the others join him there.
    c.StopMove();
  };
  for (TeamChar* const member : Teams) {
    place(*member, member->TeamSlot());
    if (active) member->SetEnableChar(true);
  }
  // The drones come last and make do with the room that the members have left. `active` has no
  // effect on them.
  for (const auto& [npcID, teamSlot] : DroneSlot)
    if (TeamDrone* const drone = GetDrone(npcID)) place(*drone, teamSlot);
}

void CharManager::SetEnableTeams(bool enabled) {
  for (TeamChar* const member : Teams) member->SetEnableChar(enabled);
  for (const auto& [npcID, drone] : Drones) drone->SetEnableChar(enabled);
}

void CharManager::SetTeamUpdate(bool update) {
  for (TeamChar* const member : Teams) member->IsUpdate = update;
  if (Pick) Pick->Host().Active(update);
}

// The two trade slots: if slot 3 is chosen, that member goes to 1 and the former leader to 3.
// `Leader` still means the former one until `UpdateLeader` looks up slot 1 again, and the lines
// before that call rely on it.
void CharManager::SetLeader(int teamSlot) {
  TeamChar* const chosen = GetTeamChar(teamSlot);
  if (!chosen || !Leader || chosen == Leader) return;
  // The mark on a target is the leader's to set and to take away. The new one finds his own within a moment.
  Leader->SetTarget(nullptr);
  chosen->SetTarget(nullptr);
  Leader->TeamSlot(teamSlot);
  // `UpdateLeader` tied him to the shoot button. Unless that is undone, he would go on answering
  // to it beside the new leader.
  Leader->UnderAttack = nullptr;
  Leader->IsPressShoot = false;
  chosen->TeamSlot(LeaderSlot);
  chosen->StopMove();
  chosen->SetUpSpeed(false);
  for (TeamChar* const member : {Leader.Get(), chosen}) {
    member->UpdateShotVolume();
    if (member->TeamDialog) member->TeamDialog->UpdateNameColor();
  }
  UpdateLeader();
  UpdateTeamFollow();
}

// The slots alone decide who leads, so this must run after they have changed. If nobody holds slot
// 1, `Leader` becomes null and the rest is skipped.
void CharManager::UpdateLeader() {
  Leader = GetTeamChar(LeaderSlot);
  if (!Leader) return;
  // The button is read anew at each call, and without the control window the answer is false.
  Leader->UnderAttack = [] { return UIWindowControl::This() && UIWindowControl::This()->IsPressShoot; };
  if (Pick) Pick->Set(&Leader->Trans());
  if (Leader->AimDialog) Leader->AimDialog->SetActive(true);
  if (Leader->TeamDialog) Leader->TeamDialog->ToFront();
  TargetManager::Inst().SetFollow(&Leader->Trans());
  CameraAlphaChecker::Inst().SetPlayer(&Leader->Trans());
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->UpdateIcons(Teams);
}

void CharManager::UpdateTeamOption() {
  PlayData::Inst().UpdateSquadValue();
  // Without a leader or members the former `SearchRadius` stays as it was, while the fog and the
  // controls are still updated.
  if (Leader && !Teams.empty()) {
    const float range = SquadRange(Teams);
    // Targets are searched for with the converted radius, but `ObjectManager` takes the range
    // unconverted.
    SearchRadius = Util::ConvertWP(range);
    TargetManager::Inst().UpdateRange(&Leader->Trans(), Leader->LocalCenter, SearchRadius);
    ObjectManager::Inst().OnChangeRange(range);
  }
  FogManager::Inst().UpdateDiscovery();
  if (UIWindowControl* const controls = UIWindowControl::This()) {
    controls->UpdateGrenade();
    controls->UpdateGL();
  }
}

void CharManager::UpdateTeamFollow() {
  UpdateLeaderFollow();
  UpdateMemberFollow();
}

void CharManager::UpdateLeaderFollow() {
  if (!Leader) return;
  std::map<int, Vec2> points;
  // `false` asks for the saved formation, so a timed one from `PlayFormation` doesn't shift the
  // places. Without a formation the map stays empty, and one that isn't fixed gives a default
  // point for each slot.
  if (const FormationInfo* const formation = GetFormationData(false)) {
    const bool isFixed = formation->PositionType == ePositionType::Fixed;
    for (int slot = LeaderSlot + 1; slot <= LastSlot; ++slot)
      points[slot] = isFixed ? FORMATION_INFO::GetPos(*formation, slot, Leader->IsRidingGoliath()) : Vec2();
  }
  Leader->SetFollower(std::move(points), static_cast<int>(Teams.size()));
  // After `SetLeader` he may still be following the former leader from his time as a member.
  Leader->UnFollow();
}

void CharManager::UpdateMemberFollow() {
  // `MoveTeams` depends on this order: slot 1 must be placed first, because the others gather
  // round the spot where he ends up.
  std::ranges::stable_sort(Teams, {}, [](const TeamChar* member) { return member->TeamSlot(); });
  for (TeamChar* const member : Teams) {
    if (member->IsLeader()) continue;
    member->SetFollow(Leader, member->TeamSlot());
    // `UpdateLeader` turns the leader's dialog on, and here that of a former leader goes off.
    if (member->AimDialog) member->AimDialog->SetActive(false);
  }
  for (const auto& [npcID, teamSlot] : DroneSlot)
    if (TeamDrone* const drone = GetDrone(npcID)) drone->SetFollow(Leader, teamSlot);
}

void CharManager::UpdateTeamStat() {
  for (TeamChar* const member : Teams) member->RenewStat();
}

void CharManager::UpdateTeamLight() {
  for (TeamChar* const member : Teams) {
    member->UpdateLightPoint();
    member->UpdateHeadScope();
  }
  // Of all the light, portraits only show whether the scopes are down.
  const bool wearsScopes = GameUtil::EnabledNightGear();
  // The new state is stored and compared with the old one in one step, so the portraits are drawn
  // again only when the scopes go on or off, and not at each change of light.
  if (std::exchange(portraitsWearScopes_, wearsScopes) == wearsScopes) return;
  CharRTManager& portraits = CharRTManager::Inst();
  for (ICharRT* const portrait : portraits.List) {
    if (!portrait) continue;
    if (auto* const member = dynamic_cast<TeamChar*>(portrait)) member->UpdateHeadScope();
    portraits.UpdateFrame(*portrait, false);
  }
}

void CharManager::UpdateWeatherEffect() {
  const bool isField = !BgManager::Inst().IsInside();
  for (TeamChar* const member : Teams) member->UpdateWeatherEffect(WeatherEffects::Inst().Cur(), isField);
}

void CharManager::SetTeamFireType(std::string_view fireTypeID) {
  // Neither update below is handed the id, so it has to be in the save data before they run.
  USER::Data().FireTypeID = fireTypeID;
  USER::Data().UpdateFireType();
  for (TeamChar* const member : Teams) member->UpdateFireType();
}

const FormationInfo* CharManager::GetFormationData(bool isPlay) {
  return isPlay && IsValid() && Inst().IsPlayFormation() ? Inst().PlayFormationData : USER::Data().FormationData();
}

// A request is dropped while another formation is in play; it neither waits nor replaces that one.
void CharManager::PlayFormation(const FormationInfo* data) {
  if (data && !IsPlayFormation()) StartRoutine(PlayFormation_(data));
}

Routine CharManager::PlayFormation_(const FormationInfo* data) {
  SetPlayFormation(data);
  // A duration of 5 holds the formation for five seconds. With 0 it is set and taken back without
  // a wait, and the stats are renewed both times.
  if (data->Duration > 0) co_await Seconds(data->Duration);
  SetPlayFormation(nullptr);
}

void CharManager::SetPlayFormation(const FormationInfo* data) {
  PlayFormationData = data;
  UpdateTeamStat();
}
