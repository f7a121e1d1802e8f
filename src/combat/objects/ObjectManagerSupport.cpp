/*
 * Brings in help from outside the squad after a delay: a summoned unit, a strike on a marked
 * target, or something that flies across the view. SpawnTactical chooses between Summon and Strike
 * by IsSummon. Strike goes through SpawnTargetWeapon, which checks its input and queues the sound,
 * then leaves the waiting and firing to SpawnTargetWeapon_. Whoever is needed after a wait is held
 * by LifeRef or looked up again, since characters can go away in the meantime.
 */
#include "combat/character/Shout.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/registry/CharManager.h"
#include "core/Hooks.h"
#include "core/view/Cameras.h"
#include "data/supports/TacticalInfo.h"
#include "engine/base/Random.h"
#include "flow/world/GameTimeManager.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/FireData.h"
#include "save/records/UserNPC.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamTactical.h"
#include "world/finds/AirObject.h"

namespace {

constexpr float StrikeSlant = 30;     // Shells come down up to this many degrees off the vertical.
constexpr float MarkAfterStrike = 1;  // The mark stays this many seconds after the first shell was fired.
constexpr float FlyOverTime = 4;

// The clip plays above the base track, which it would leave empty, so that the leader stood frozen until his next step.
void Radio(BaseChar& leader, std::string_view lines) {
  leader.PlayOnce(eAnimClipType::Walkie_Talkie, leader.AnimTrackPlay2(), 0.1f);
  Shout(leader, lines);
}

void PlayLater(std::string_view sound, float delay) {
  if (!sound.empty()) SoundManager::Inst().PlayDelaySound(sound, delay);
}

}  // namespace

void ObjectManager::SpawnTactical(const Saved<UserNPC>& npc, const TacticalInfo* data) {
  if (!data) return;
  if (data->IsSummon)
    StartRoutine(Summon(npc, data));
  else
    Strike(*npc, *data);
}

// The NPC is taken by value because the routine outlives the call that started it. The sound is
// queued before the leader is looked for, so it plays even if there is none.
Routine ObjectManager::Summon(Saved<UserNPC> npc, const TacticalInfo* data) {
  PlayLater(data->Sound(), data->SoundDelay);
  if (!CharManager::LeaderInst()) co_return;
  Radio(*CharManager::LeaderInst(), "RTXT_CALL_ATKHELI");
  co_await Seconds(data->StartDelay);
  // The leader is looked up again, as he may be another one after the delay.
  if (TeamTactical* const unit = CharManager::Inst().CreateTactical(npc))
    unit->SetFollow(CharManager::LeaderInst(), -1);
}

void ObjectManager::Strike(const UserNPC& npc, const TacticalInfo& data) {
  TeamChar* const leader = CharManager::LeaderInst();
  if (!leader || !leader->IsValidTarget()) return;
  Radio(*leader, "RTXT_CALL_ARTILLERY");
  // The NPC's grade takes part in choosing the weapon. The sound is handed on instead of being
  // played here, so that it is heard only if the checks in SpawnTargetWeapon pass.
  SpawnTargetWeapon(leader, FireData::Create(TACTICAL_INFO::GetSpawnID(&data, npc.Grade)), data.StartDelay, true,
                    -StrikeSlant, StrikeSlant, data.Sound(), data.SoundDelay);
}

void ObjectManager::SpawnTargetWeapon(BaseChar* owner, const Weapon& fireData, float delay, bool lockOn, float minAngle,
                                      float maxAngle, std::string_view sound, float soundDelay) {
  if (!owner || !owner->IsValidTarget() || !fireData) return;
  PlayLater(sound, soundDelay);
  StartRoutine(SpawnTargetWeapon_(owner, fireData, delay, lockOn, minAngle, maxAngle));
}

Routine ObjectManager::SpawnTargetWeapon_(LifeRef<BaseChar> owner, Weapon fireData, float delay, bool lockOn,
                                          float minAngle, float maxAngle) {
  // The target is read once, so the mark stays on it even if the owner turns to another one during
  // the delay.
  LifeRef<BaseObject> marked = lockOn ? owner->Target : nullptr;
  // `marked` is emptied as it is handed over, so the later tests find nothing and this strike
  // can't take away a second mark, which may belong to another strike on the same target.
  const auto unmark = [&marked] { TargetManager::Inst().DelLockOn(std::exchange(marked, nullptr)); };
  if (marked) TargetManager::Inst().AddLockOn(marked);
  PlayAttackFX(owner, fireData);

  // The time is polled each frame instead of being waited for in one go, so that the mark goes as
  // soon as its target dies. Only the mark depends on that: the shells are fired all the same.
  for (const float end = GameTimeManager::time + delay; GameTimeManager::time < end;) {
    if (marked && !marked->IsLive()) unmark();
    co_await NextFrame();
  }
  // Zero degrees is straight down, and the drawn angle leans from there. It must be set before
  // FireAll, which gets the direction with the weapon.
  fireData->SetDropData(Rotate({0, -1}, Random::Range(minAngle, maxAngle)));
  FireAll(owner, fireData, fireData->GetDamage(), 0);

  co_await Seconds(MarkAfterStrike);
  if (marked) unmark();
}

void ObjectManager::SpawnAirObject(BaseChar* owner, std::string_view name, float delay, Vec3 pos, Vec3 dir,
                                   float speed) {
  const Bounds view = Util::GetCameraBounds(Hooks::MainCamera(), 1, 1);
  // An infinite x asks for the middle of the view. With a view 20 wide around x = 0 and a
  // direction of (1, 0), the flight goes from -40 to 60, so it begins and ends well out of sight.
  const Vec3 over = pos.x == Infinity ? Vec3(Vec2(view.Center)) : pos, oneView = dir * view.Size.x;
  StartRoutine(SpawnAirObject_(owner, std::string(name), delay, over - oneView * 2, over + oneView * 3, speed));
}

Routine ObjectManager::SpawnAirObject_(LifeRef<BaseChar> owner, std::string name, float delay, Vec3 from, Vec3 to,
                                       float speed) {
  if (delay > 0) co_await Seconds(delay);
  // An owner that has gone by the end of the delay calls the flight off.
  if (owner && owner->IsValid()) AirObject::Create(name, {}, FlyOverTime, speed, from, to);
}
