/*
 * Lays the effects of night over a common enemy and gives it a simple way to fight at close
 * quarters. The clips and bonuses ask for the time of day at each call, whereas the heads, the
 * stats and the tint change only when `UpdateDayNight` runs. In a fight, `RunAndStrike` chooses by
 * distance and leaves the close range to `StrikeOrRest`, which alternates through `ATK_Count`.
 */
#include "units/briars/EnemyChar_WD.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Surroundings.h"
#include "data/texts/CommonInfo.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sound/SoundManager.h"
#include "units/Odds.h"

COMPONENT(EnemyChar_WD);

namespace {

float NightBonus(std::string_view id) { return GameUtil::IsNight() ? COMMON_INFO::GetValue<float>(id) : 0; }

}  // namespace

void EnemyChar_WD::SetByData(const MonsterInfo& data, int level, Vec3 pos) {
  ATK_Count = 0;
  EnemyChar::SetByData(data, level, pos);
  UpdateDayNight();
}

void EnemyChar_WD::UpdateDayNight() {
  const bool night = GameUtil::IsNight();
  // Only the heads depend on this; a kind without night clips still gets the stats and the tint.
  if (UseNightAnim()) {
    EnableSlot(night ? eSlotType::Head_Day : eSlotType::Head_Night, false);
    EnableSlot(night ? eSlotType::Head_Night : eSlotType::Head_Day, true);
  }
  // Daybreak takes no health away: what the night has added stays until the stats are next worked out.
  if (!night) return;
  // The getters below carry the night bonuses, so the stats are worked out anew to take them in.
  UpdateStat(false, true);
  SetBaseColor(Color::Hex(CharManager::Inst().IsInTargetRange(this) ? 0xFFFFFF : 0x000000), true);
}

void EnemyChar_WD::PlayDayNight() {
  if (!GameUtil::IsNight() || !HasAnimClip(eAnimClipType::NightStart)) return;
  PlayOnce(eAnimClipType::NightStart, AnimTrackPlay3());
  SoundManager::Inst().PlaySound(Util::RandParams("S_Roar_Wilder_1", "S_Roar_Wilder_2"), Center());
  PlayDelay(GetClipLength(eAnimClipType::NightStart), false);
}

eAnimClipType EnemyChar_WD::GetClip_Idle() const {
  return UseNightAnim() && GameUtil::IsNight() ? eAnimClipType::Idle_Night : eAnimClipType::Idle;
}

eAnimClipType EnemyChar_WD::GetClip_Run() const {
  return UseNightAnim() && GameUtil::IsNight() ? eAnimClipType::Run_Night : eAnimClipType::Run;
}

float EnemyChar_WD::GetHPRatio() const { return EnemyChar::GetHPRatio() + NightBonus("WilderNightHP"); }

float EnemyChar_WD::GetDamageBonus() const { return EnemyChar::GetDamageBonus() + NightBonus("WilderNightDmg"); }

float EnemyChar_WD::GetMobilityRate() const { return EnemyChar::GetMobilityRate() + NightBonus("WilderNightSpeed"); }

void EnemyChar_WD::StrikeOrRest(float hitTime) {
  if (ATK_Count == 0)
    PlayFire(eAnimClipType::Shoot, MainFireData, false, {hitTime});
  else
    PlayDelay(1);
  // The count flips between 0 and 1, so calls in a row give a blow, a pause, and a blow again.
  ATK_Count = 1 - ATK_Count;
}

void EnemyChar_WD::RunAndStrike(float len, float hitTime) {
  if (!Ready()) return;
  // The distances are tested from both ends: 12 and 7 give the two zigzags, 3 falls through to the
  // straight run, and 1.2 strikes.
  if (len <= 1.5f) return StrikeOrRest(hitTime);
  if (len > 10) return Approach(30, 7);
  if (len > 5) return Approach(25, 3);
  ATK_Count = 0;
  Approach(0, 0.6f);
}

void EnemyChar_WD::PlayTaunt() { PlayClip(Chance(60) ? eAnimClipType::Provoke_02 : eAnimClipType::Provoke_01); }
