/*
 * Turns a gunman's decisions into steps queued on the monster. Reset prepares a battle, the first
 * Ready reads the weapon's figures and uses up that decision, and later ones let Play queue a
 * whole turn. Play draws the extra before it queues anything, because the step aside must know how
 * long the turn will last. CurMagazine and Action_Count carry over from turn to turn and decide
 * which extras are possible.
 */
#include "units/enemy/GunTurn.h"

#include <algorithm>

#include "combat/character/PlayFireData.h"
#include "combat/character/Shout.h"
#include "units/Odds.h"

using enum eAnimClipType;
using eReload = GunHabits::eReload;

namespace {

// These weapons hurt nobody. They carry the noise that goes with each way of dropping a magazine.
std::string_view FumbleWeaponID(eAnimClipType reloadClip) {
  switch (reloadClip) {
    case Reload_01:
    case Reload_06:
      return "MOB101";
    case Reload_02:
      return "MOB102";
    case Reload_03:
      return "MOB103";
    case Reload_04:
      return "MOB104";
    case Reload_05:
      return "MOB105";
    default:
      return {};
  }
}

}  // namespace

void GunTurn::Reset() {
  FireData_FireFail = habits_.IsComposed ? FireData::NONE() : EnemyChar::Weapon("MOB201");
  FireData_ReloadFail = habits_.IsComposed ? FireData::NONE() : nullptr;
  Action_Count = 0;
}

void GunTurn::Decide() {
  // Ready must come first, since it fills in the Combat_Range that CloseIn is given. A turn spent
  // walking fires nothing.
  if (Ready(*gunman_.MainFireData) && !gunman_.CloseIn(Combat_Range)) Play(gunman_.MainFireData);
}

bool GunTurn::Ready(const FireData& weapon) {
  if (!gunman_.Opens()) return gunman_.MoveAble();
  CurMagazine = weapon.Count();
  // A range of 700 in the weapon's data becomes 7 map units.
  Combat_Range = static_cast<float>(weapon.Range()) / 100;
  Reload_Count = weapon.ReloadAni() == Reload_03 ? 3 : 1;
  // Level 2 gives 1, level 4 gives 0.5 and level 6 gives 0. The clamp holds level 1 at 1 and
  // higher levels at 0.
  ExterAction_Rate = habits_.Learns ? Clamp01(1 - 0.25f * static_cast<float>(gunman_.Level() - 2)) : 1;
  return false;
}

void GunTurn::Play(const BaseChar::SharedFire& weapon, bool updateAim) {
  // Rounds are taken before the extra is drawn, so that a magazine emptied by this salvo is
  // reloaded in the same turn.
  const int shots = TakeRounds(weapon->FireCount());
  const eExtra extra = DrawExtra(*weapon);
  // With 5 shots at a rate of 0.2, a reload of 1.75 and a rest of 1, the step waits 3.75 seconds.
  gunman_.Sidestep(1.5f, weapon->FireRate() * static_cast<float>(shots) + Delay_Time(extra) + habits_.RestBeforeStep);

  gunman_.PlayDelay(habits_.PauseBeforeRoll);
  if (extra == eExtra::Roll) PlayRoll();
  if (habits_.PauseAfterRoll > 0) gunman_.PlayDelay(habits_.PauseAfterRoll);

  if (extra == eExtra::Jam)
    PlayJam(weapon);
  else
    gunman_.PlaySalvo(shots, weapon, updateAim);
  ++Action_Count;

  if (extra == eExtra::ShortTaunt) PlayTaunt(Provoke_02);
  if (extra == eExtra::LongTaunt) PlayTaunt(Provoke_01);
  if (extra == eExtra::FailedReload) PlayFailedReload(*weapon);
  // A fumbled reload is followed by a proper one, so the magazine is full afterwards either way.
  if (extra == eExtra::Reload || extra == eExtra::FailedReload || habits_.Reload == eReload::EveryTurn)
    PlayReload(weapon);
}

bool GunTurn::CountsRounds() const { return habits_.Reload == eReload::Weapon || habits_.Reload == eReload::Machine; }

int GunTurn::TakeRounds(int wanted) {
  if (!CountsRounds()) return wanted;
  // With 2 rounds left, a salvo of 5 shrinks to 2 and leaves the magazine empty.
  const int taken = std::min(wanted, CurMagazine);
  CurMagazine -= taken;
  return taken;
}

// The order of the tests is their priority, and a later chance is drawn only if the earlier ones
// failed. With 33 percent each for roll and taunt, a taunt comes in about 22 percent of the turns
// that allow both and need no reload.
GunTurn::eExtra GunTurn::DrawExtra(const FireData& weapon) const {
  const auto slips = [&](float percent) { return ChanceOf(percent * ExterAction_Rate, 100); };
  const bool blunders = habits_.Reload == eReload::Weapon;
  if (CountsRounds() && CurMagazine == 0)
    return blunders && slips(weapon.ReloadFailRate()) ? eExtra::FailedReload : eExtra::Reload;
  // Rolls use the plain chance, so unlike the slips they don't grow rarer with the level.
  if (Action_Count >= 1 && Chance(habits_.RollChance)) return eExtra::Roll;
  if (Action_Count >= habits_.TurnsBeforeTaunt && slips(habits_.TauntChance))
    return Chance(50) ? eExtra::ShortTaunt : eExtra::LongTaunt;
  return blunders && slips(weapon.FireFailRate()) ? eExtra::Jam : eExtra::None;
}

// The step aside is ordered before the turn plays, and has to wait this much longer for each extra.
float GunTurn::Delay_Time(eExtra extra) const {
  switch (extra) {
    case eExtra::Reload:
      return habits_.Reload == eReload::Machine ? gunman_.GetClipLength(Reload_01) : 1.75f;
    case eExtra::FailedReload:
      return 3.75f;
    case eExtra::Roll:
      return 1;
    case eExtra::ShortTaunt:
      return 1.25f;
    case eExtra::LongTaunt:
      return 2;
    case eExtra::Jam:
      return 1.5f;
    case eExtra::None:
      break;
  }
  return 0;
}

void GunTurn::PlayRoll() {
  // A side other than zero gives a slanting roll towards the target, and zero a roll straight away
  // from it.
  if (const float side = DrawDodgeSide(); side != 0)
    gunman_.PlayRoll(Front_Roll, *rollSpeed_, gunman_.TargetDir + Vec3(0, 0.8f * side));
  else
    gunman_.PlayRoll(Back_Roll, *rollSpeed_, -gunman_.TargetDir);
  // Play adds the current turn after this, so the next one starts from 1.
  Action_Count = 0;
}

// A shot or two get out before the gun sticks, but never the whole salvo.
void GunTurn::PlayJam(const BaseChar::SharedFire& weapon) {
  // A weapon that fires single shots jams at once, without a shot before it.
  if (const int salvo = weapon->FireCount(); salvo != 1)
    gunman_.PlaySalvo(salvo == 2 ? 1 : Util::RandRange(1, 2), weapon);
  gunman_.PlayDelay(0.1f);
  PlayFireData& jam = gunman_.PlayFire(Shoot_F, FireData_FireFail, false, {0}).SetTracking(true);
  if (!habits_.IsComposed) jam.SetStart([this] { Shout(gunman_, "RTXT_MOB_FIRE_FAIL"); });
}

void GunTurn::PlayTaunt(eAnimClipType clip) {
  gunman_.PlayDelay(0.25f);
  gunman_.PlayClip(clip).SetTracking(true);
  // This is set after Play has counted the turn, so the next turn starts from exactly this value.
  Action_Count = habits_.TurnsAfterTaunt;
}

void GunTurn::PlayFailedReload(const FireData& weapon) {
  // The noise has to match the clip; a composed gunman keeps the NONE that Reset gave him.
  if (const std::string_view id = FumbleWeaponID(weapon.ReloadAni()); !id.empty() && !habits_.IsComposed)
    FireData_ReloadFail = EnemyChar::Weapon(id);
  gunman_.PlayFire(weapon.ReloadFailAni(), FireData_ReloadFail, true, {0})
      .SetTracking(true)
      .SetPlayOnce(false)
      .SetStart([this] { Shout(gunman_, "RTXT_MOB_FRELOAD_FAIL"); });
}

void GunTurn::PlayReload(const BaseChar::SharedFire& weapon) {
  if (habits_.Reload == eReload::Machine)
    gunman_.PlayClip(Reload_01, true);
  else
    gunman_.PlayReload(weapon, gunman_.GetClipLength(weapon->ReloadAni()) * static_cast<float>(Reload_Count),
                       Reload_Count);
  CurMagazine = weapon->Count();
}
