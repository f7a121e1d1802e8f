/*
 * Supplies the orders from which monsters' behaviours are put together. Opens spends the first
 * decision of a fight on a call for help or an opening clip. The walking orders lead to MoveTo,
 * which notes the rest to take and passes the goal to MoveAI, while the helpers for clips, salvos
 * and rolls queue steps through the PlayFire family. DashAtk is different: it moves the body
 * itself, frame by frame, in a coroutine.
 */
#include "combat/character/PlayFireData.h"
#include "combat/registry/CharManager.h"
#include "data/monsters/MonsterInfo.h"
#include "engine/base/Log.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "hud/dialogs/TimedBarDialog.h"
#include "save/combat/GameData.h"
#include "units/Odds.h"
#include "units/enemy/EnemyChar.h"

namespace {

FireData::Shared HelpCallOf(eMonsterCamp camp) {
  if (camp == eMonsterCamp::Scavenger) return EnemyChar::Weapon(Util::RandParams("MOB311", "MOB312", "MOB313"));
  if (camp == eMonsterCamp::Wilder) return EnemyChar::Weapon(Util::RandParams("MOB301", "MOB302"));
  return FireData::NONE();
}

}  // namespace

// An unknown ID is logged and the invalid weapon is still returned, so callers have to test Valid
// where it matters.
BaseChar::SharedFire EnemyChar::Weapon(std::string_view weaponID) {
  SharedFire weapon = FireData::Create(weaponID);
  if (!weapon->Valid()) Log::Error("EnemyChar: there is no weapon " + std::string(weaponID));
  return weapon;
}

BaseChar::SharedFire EnemyChar::Summons(std::string_view weaponID) {
  return Weapon(weaponID)->SetSpawnData(eSpawnEffectType::WARNING);
}

// Multiplying first keeps round shares exact, so that 60 of 100 has reached a threshold of 60.
float EnemyChar::HealthRate() const { return static_cast<float>(100.0 * HP / MaxHP); }

int EnemyChar::Magazine() const { return MainFireData->Valid() ? MainFireData->Count() : 1; }

float EnemyChar::Combat_Range() const { return Util::ConvertWP(static_cast<float>(MainFireData->Range())); }

// The caller keeps the count in played and lists the thresholds from high to low. Each call starts
// one phase at most: with thresholds 70 and 40 and health at 35, two calls in a row return true
// and the third returns false. Testing the count first keeps the index inside the list.
bool EnemyChar::NextPhase(int& played, std::initializer_list<float> thresholds) const {
  if (played >= std::ssize(thresholds) || HealthRate() > thresholds.begin()[played]) return false;
  ++played;
  return true;
}

// True tells the caller that this decision is used up, even if the monster had nothing to play.
bool EnemyChar::Opens() {
  if (std::exchange(First_Action, true)) return false;
  PlayFirstAction(false);
  return true;
}

void EnemyChar::PlayFirstAction(bool wait) {
  // The exchange stands first so that the flag is used up in any case. A monster that was called
  // itself goes on to its opening clip instead.
  if (!std::exchange(ReceivedHelp, false) && MonsterData->UseHelpCall) return CallForHelp(wait);
  if (!MonsterData->UseAttackStart) return;
  PlayClip(eAnimClipType::AttackStart);
  if (const float length = GetClipLength(eAnimClipType::AttackStart); length > 0) PlayDelay(length);
}

void EnemyChar::CallForHelp(bool wait) {
  const SharedFire call = HelpCallOf(Camp());
  if (call->Valid()) PlayFire(eAnimClipType::Help, call, false, {0});

  const float range = Util::ConvertWP(static_cast<float>(MonsterData->HelpCallRange()));
  // Allies are alerted even if the camp has no weapon for the call and no clip was played.
  for (EnemyChar* const ally : CharManager::Inst().FindCamp(this, MonsterData->MonsterCamp, range))
    ally->ReceiveHelp(Target);

  if (const float length = GetClipLength(eAnimClipType::Help); wait && call->Valid() && length > 0) PlayDelay(length);
}

void EnemyChar::MoveTo(Vec3 pos, float delay, bool force) {
  if (!force && !MoveAble()) return;
  // The rest is noted after the check, so a refused order doesn't disturb the one under way.
  MoveDelay = delay;
  MoveAI(pos);
}

// The direction must have length 1, or the walk won't be as long as length says.
void EnemyChar::MoveTo(Vec3 dir, float angleMin, float angleMax, float length, float delay) {
  MoveTo(Trans().Position() + Rotate(dir, Random::Range(angleMin, angleMax)) * length, delay);
}

void EnemyChar::Approach(float spread, float margin, float delay) {
  MoveTo(TargetDir, -spread, spread, TargetLen - margin, delay);
}

// From afar a group fans out widely, so that it doesn't arrive in single file.
bool EnemyChar::CloseIn(float range) {
  if (TargetLen <= range) return false;
  if (TargetLen <= 10)
    Approach(10, range - 0.5f);
  else
    Approach(30, 9);
  return true;
}

void EnemyChar::Sidestep(float length, float delay) {
  // The angle falls between 70 and 80 to either side, so the step goes mostly sideways and
  // slightly forward.
  const float side = Chance(50) ? -75 : 75;
  MoveTo(TargetDir, side - 5, side + 5, length, delay);
}

void EnemyChar::Circle(float delay) {
  // Here the angle lies between 25 and 50, which brings the monster nearer while it swings round.
  const float side = Chance(50) ? -37.5f : 37.5f;
  MoveTo(TargetDir, side - 12.5f, side + 12.5f, Random::Range(3.f, 4.f), delay);
}

void EnemyChar::DashAtk(Vec3 targetPos) {
  if (IsLive() && !IsDash && !IsRun && !IsSturn()) Play_Coroutine("DashAtk", DashAtk_(targetPos));
}

Routine EnemyChar::DashAtk_(Vec3 targetPos) {
  constexpr float Reach = 0.5f, Recovery = 0.5f;
  ConfirmAtkDelay(true);
  IsDash = IsMoving = true;
  // The flag is cleared even if the coroutine is stopped halfway; left set, it would block further
  // dashes.
  const AtEnd end([this] { IsDash = false; });

  const Vec2 from = Trans().Position(), way = Vec2(targetPos) - from, dir = way.Normalized();
  const float distance = way.Length() - Reach, mobility = GetMobility();
  UpdateMoveFlip(dir.x);
  // A target that is within reach already is struck without a run-up.
  const float duration = distance > 0 ? mobility / 4 : 0;
  // The loop runs only with a distance and a duration above zero, so neither division below can
  // meet a zero.
  for (float time = 0; time < duration;) {
    // The place is worked out afresh from the start point, so uneven frames add up no error, and
    // the clamp holds a curve that overshoots.
    Trans().Position(from + dir * (distance * Clamp01(GameData::Inst().CurveDashAtk.At(time / duration))));
    time = std::min(time + Time::Delta(), duration);
    UpdateSorting();
    PlayRunAni();
    SetSpeed(mobility / distance, AnimTrackBase());
    co_await NextFrame();
  }
  SetSpeed(1, AnimTrackBase());

  StopMove();
  Atk(true);
  SetAtkDir(dir);
  // IsDash stays set during this pause, so no new dash can begin in it.
  co_await Seconds(Recovery);
}

void EnemyChar::PlayWindUp(eAnimClipType clip, float time) {
  PlayFire(clip, time, true, FireData::NONE(), true, {0}).SetTracking(true);
}

PlayFireData& EnemyChar::PlayClip(eAnimClipType clip, bool updateAim) {
  return PlayFire(clip, FireData::NONE(), updateAim, {0});
}

void EnemyChar::PlaySalvo(int count, const SharedFire& weapon, bool updateAim, float fireTime) {
  PlayFireCount(count, eAnimClipType::Shoot, weapon->FireRate(), true, weapon, updateAim, {fireTime});
}

void EnemyChar::PlayRoll(eAnimClipType clip, const Curve& speed, Vec3 dir) {
  PlayFire(clip, FireData::NONE(), false, {0.1f}).SetMove(speed, dir);
}

void EnemyChar::PlayLastRun(const SharedFire& weapon, float fireTime, const Curve& speed) {
  PlayFire(eAnimClipType::Shoot, weapon, false, {fireTime}).SetPlayOnce(false).SetMove(speed, TargetDir, [this] {
    // If the monster has died before this callback, SelfDestruct does nothing.
    SelfDestruct();
  });
}

void EnemyChar::PlayCasting(float duration) {
  if (UseCasting() && CastingDialog) CastingDialog->Play(duration);
}
