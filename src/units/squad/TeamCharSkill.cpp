/*
 * Carries an active skill from the check to its effects. PlayActiveSkill is the way in: it stops
 * at a running cool time or a refusal, then starts the cool time and hands the data to the helpers
 * for buffs, effects, shots and healing. ActiveSkill and ActiveSkillID pick the walker's skill
 * while riding and the character's otherwise. A skill of fire type Main sets ASFireID and a
 * control bonus for a time, which UpdateASFire or a weapon swap ends.
 */
#include "combat/character/BuffManager.h"
#include "combat/character/PlayFireData.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/registry/CharManager.h"
#include "core/math/Geometry.h"
#include "core/text/STRING.h"
#include "data/npcs/NPCInfo.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharInfo.h"
#include "data/stats/BuffInfo.h"
#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "flow/world/GameTimeManager.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIWindowInventory.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace {

// This lies below the clock's times, so it reads as run out and also tells UpdateASFire that there
// is nothing to reset.
constexpr double NoASFire = std::numeric_limits<float>::lowest();
constexpr float LockOnTime = 3;

int SquadSize() { return static_cast<int>(CharManager::Inst().Teams.size()); }

// The answer is the key of the text that tells why the member can't use the skill now, or empty if it can.
std::string_view RefusalOf(const TeamChar& member, const ActiveSkillInfo& data) {
  // The price is one item for each entry in Teams, the dead included: four members need four.
  // HealSquad takes the same number.
  const auto lacksItems = [&] {
    return USER::Inventory().GetTotalCount(data.RecoveryItemID(), 0, eStorageType::Inventory) < SquadSize();
  };
  switch (ACTIVE_SKILL_INFO::GetActiveSkillType(data)) {
    case eActiveSkillType::AS10007:
      return lacksItems() ? "TXT_E_AS10007_CAUSE_01" : "";
    case eActiveSkillType::AS20005:
      return lacksItems() ? "TXT_E_AS20005_CAUSE_01" : "";
    case eActiveSkillType::AS20002:
    case eActiveSkillType::AS20008:
      return member.IsEquiped(eItemType::Shield, member.CurWeaponSlot()) ? "" : "TXT_SYSMSG_SKILLFAIL_01";
    case eActiveSkillType::AS20004: {
      const WeaponInfo* const weapon = member.MainWeaponData();
      return weapon && weapon->WeaponType == eWeaponType::SG ? "" : "TXT_SYSMSG_NEW01";
    }
    case eActiveSkillType::AS20007: {
      if (BgManager::IsValid() && BgManager::Inst().IsInside()) return "TXT_E_TACTICAL_03";
      // The leader's target counts, not that of the member who uses the skill.
      const TeamChar* const leader = CharManager::LeaderInst();
      return leader && leader->IsValidTarget() ? "" : "TXT_E_TACTICAL_05";
    }
    default:
      return {};
  }
}

void HealSquad(const ActiveSkillInfo& data) {
  for (TeamChar* const member : CharManager::Inst().Teams) {
    if (!member->IsInjury() && member->IsLive())
      member->PlayRecovery(member->CalRecoveryHP(data.RecoveryHP()), data.RecoveryTime());
    // The injured and the dead get no health above, but this reaches them too.
    if (data.RecoveryStatusEffect) member->RecoveryStatusEffect();
  }
  USER::UseStack(data.RecoveryItemID(), SquadSize(), 0, eStorageType::Inventory);
  UIWindowInventory::ForceUpdate = true;
}

}  // namespace

// The answer is a reference into the record, so the cool time set through it is kept there.
UserActiveSkill& TeamChar::ActiveSkill() const {
  return IsRidingGoliath() ? UserGoliathData->ActiveSkill : UserCharData->ActiveSkill;
}

std::string TeamChar::ActiveSkillID() const {
  return IsRidingGoliath() ? UserGoliathData->Data()->ActiveSkillID() : CharData->ActiveSkillID();
}

bool TeamChar::ConfirmActiveSkill(const ActiveSkillInfo* data) const {
  // Without data nothing is refused, so PlayActiveSkill tests for null itself.
  const std::string_view refusal = data ? RefusalOf(*this, *data) : "";
  if (!refusal.empty()) NOTICE::Show(STRING::GetFormat(refusal, STRING::Get(data->ActiveSkillName())));
  return refusal.empty();
}

bool TeamChar::PlayActiveSkill(float skillCoolTime) {
  if (ActiveSkill().EndTime > GameTimeManager::totalTime()) return false;
  const ActiveSkillInfo* const data = ACTIVE_SKILL_INFO::Get(ActiveSkillID());
  if (!data || !ConfirmActiveSkill(data)) return false;
  // Every refusal lies before this line, so a skill that isn't played starts no cool time.
  ActiveSkill().Set(*data, skillCoolTime);

  // A name that is no eAnimClipType becomes None, and the skill goes on without an attack
  // animation.
  const eAnimClipType clip = ValueOf<eAnimClipType>(data->ActiveAni()).value_or(eAnimClipType::None);
  AddSkillBuffs(*data);
  if (clip != eAnimClipType::None) PlayAtkAnim(clip);
  PlaySkillEffect(*data);
  if (data->IsExtraWeapon) FireSkillWeapon(*data, clip);
  if (data->IsRecovery) HealSquad(*data);
  if (data->IsRecoveryBP) SetBlockPoint(BlockPointMax);
  return true;
}

void TeamChar::AddSkillBuffs(const ActiveSkillInfo& data) {
  if (data.IsBuff && BUFF_INFO::Valid(data.BuffID()))
    BuffManager::Inst().AddBuff(CharID(), data.IsSquadBuff, data.BuffID(), {}, data.BuffDuration, data.BuffValue[1],
                                data.BuffValue[2], data.BuffValue[3]);
  if (!data.IsDeBuff) return;
  // The cast leaves out whatever the search finds that isn't an EnemyChar.
  for (BaseChar* const foe : CharManager::Inst().FindList(Center(), Util::ConvertWP(data.DeBuffRange), Camp()))
    if (dynamic_cast<EnemyChar*>(foe))
      foe->AddBuff(data.DebuffID(), data.DebuffID(), data.DeBuffDuration, data.DeBuffValue[1], data.DeBuffValue[2],
                   data.DeBuffValue[3]);
}

void TeamChar::PlaySkillEffect(const ActiveSkillInfo& data) {
  if (!data.ActiveSound.Empty()) SoundManager::Inst().PlaySound(data.ActiveSound());
  if (PlayEffect* const effect = PlayEffect::Create(data.ActiveFx(), ObjectManager::Node(), false))
    effect->SetFollow(this, false, true)->SetScale(Scale())->SetSorter(&Trans());
}

void TeamChar::FireSkillWeapon(const ActiveSkillInfo& data, eAnimClipType clip) {
  // The weapon is created on demand, as Main needs just its ID and None needs nothing.
  const auto weapon = [&] { return FireData::Create(data.SkillWeaponID()); };
  switch (data.FireType) {
    case eASFireType::Normal:
      ObjectManager::Inst().PlayFireCount(this, clip, weapon()->SetUseControl(false), data.FireTime, data.FireCount(),
                                          true, true);
      break;
    case eASFireType::Main:
      SetASFire(data.SkillWeaponID(), 2, data.FireTime);
      break;
    case eASFireType::Throw: {
      const SharedFire thrown = weapon();
      FireThrow(thrown, thrown->GetDamage(), data.FireTime);
      break;
    }
    case eASFireType::Loop:
      PlayFire(clip, data.FireDuration, false, weapon()->SetUseControl(false), true, {})
          .SetEventTime(data.FireTime, data.FireCount(), true)
          .SetUseUpdateAtkDir(true);
      break;
    case eASFireType::SpawnAirObj: {
      // These bombs take their damage from the character's record, even while he rides.
      const SharedFire bombs = weapon()->SetFixedDamage(UserCharData->GetBombingDmg())->SetUseRange(false);
      PlayFire(eAnimClipType::None, bombs, false, {data.FireTime})
          .SetSpawnAirObj("cas_qzr_a10", EnemyChar::DIR_BOTTOM_LEFT, 0);
      if (Target) TargetManager::Inst().AutoLockOn(Target, LockOnTime);
      break;
    }
    // This returns instead of breaking, so ActiveSkillFireEndTime keeps its old value.
    case eASFireType::None:
      return;
  }
  ActiveSkillFireEndTime = Time::Now() + data.FireDuration;
}

void TeamChar::SetASFire(std::string_view fireID, float controlRatio, float duration) {
  ASFireID = fireID;
  // The ratio includes the normal 1, so the 2 passed for Main leaves a bonus of 1, which
  // GetControl adds. A ratio of 1 or less gives no bonus.
  ASFireControlRatio = std::max(0.f, controlRatio - 1);
  ASFireEndTime = Time::Now() + duration;
}

bool TeamChar::IsValidASFire() const { return ASFireEndTime > Time::Now(); }

void TeamChar::UpdateASFire() {
  // Without the first test the reset, with its log entry, would run again on each update.
  if (ASFireEndTime > NoASFire && !IsValidASFire()) ResetASFire();
}

void TeamChar::ResetASFire() {
  ASFireID.clear();
  ASFireControlRatio = 0;
  ASFireEndTime = NoASFire;
  Log::Info("ResetASFire");
}

// During a roll call the captain fires the faster the more she is hurt.
float TeamChar::SkillFireRateBonus() const {
  // At full health this gives 0.15, at half health 0.5 * 0.2 + 0.15 = 0.25, and close to death
  // nearly 0.35.
  return ActiveSkill().ConfirmBuff(eActiveSkillType::AS10001) ? (1 - HPRate()) * 0.2f + 0.15f : 0;
}

float TeamChar::GetFireRateRatio() const { return BaseChar::GetFireRateRatio() + SkillFireRateBonus(); }

OptionDic TeamChar::GetAddBuffValue() const {
  OptionDic values = BaseChar::GetAddBuffValue();
  // The list gets the same bonus that GetFireRateRatio adds, and stays as it is when there is
  // none.
  if (const float bonus = SkillFireRateBonus(); bonus > 0) values[eOptionType::FireRate] += bonus;
  return values;
}
