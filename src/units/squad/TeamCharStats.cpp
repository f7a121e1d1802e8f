/*
 * Works out a member's stats from gear, buffs, skills, formation, weather and the save. Sum adds
 * the sources up, taking those beyond gear, bullets and buffs from GetEtcValue, and IgnoreValues
 * lets a caller leave sources out. While riding, some sources pass through
 * ABILITY_INFO::IsGoliathActive or drop out, and the walker's own values come in. UpdateStat
 * applies everything and notes the values; RenewStat notes them again and repeats the update only
 * if one has changed.
 */
#include "combat/character/BuffManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Stats.h"
#include "combat/rules/Surroundings.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/monsters/MonsterInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/FormationInfo.h"
#include "data/stats/AbilityInfo.h"
#include "data/stats/BuffInfo.h"
#include "data/texts/CommonInfo.h"
#include "data/weapons/WeaponLvInfo.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

std::string TeamChar::FireTypeID() const { return USER::Data().FireTypeID; }

void TeamChar::UpdateStat(bool init, bool equip) {
  // The mastery comes first, since everything else is worked out with it.
  UpdateWeaponLevel();
  BaseChar::UpdateStat(init, equip);
  CharManager::Inst().UpdateTeamOption();
  GameUtil::UpdateTeam(CharID(), false);
  UpdateDurabilityStat();
  // Noted last, so that RenewStat compares with the values as this update leaves them.
  NoteStats();
}

void TeamChar::RenewStat() {
  // The options are sums, so the old ones have to be cleared before the gear is added up again.
  if (IsRidingGoliath()) UpdateGoliathOption(true);
  if (NoteStats()) UpdateStat();
}

// The answer tells whether a stat has another value than at the last call.
bool TeamChar::NoteStats() {
  const auto& stats = NamesOf(eOptionType()).Members();
  // The first call fills up with zeros, so a stat other than zero then counts as changed.
  stats_.resize(stats.size());
  bool changed = false;
  for (size_t i = 0; i < stats.size(); ++i) {
    const float value = GetValue(eOptionType{stats[i].Number});
    // The exchange has to run for each stat, even after a change was found, or the later ones
    // would keep their old values.
    changed |= std::exchange(stats_[i], value) != value;
  }
  return changed;
}

void TeamChar::UpdateRange() {
  BaseChar::UpdateRange();
  CharManager::Inst().UpdateTeamOption();
}

void TeamChar::UpdateWeaponLevel() {
  const WeaponInfo* const weapon = MainWeaponData();
  // Without a weapon in hand this becomes null, so no mastery of an earlier weapon lingers.
  WeaponLvData = weapon ? WEAPON_LV_INFO::Get(UserCharData->GetWMLevel(weapon->MasteryID()), true) : nullptr;
}

// The walker knows no fire type, and only some stats reach it from its rider's buffs.
float TeamChar::Sum(eOptionType optionType, IgnoreValues ignore) const {
  if (!IsRidingGoliath()) return BaseChar::Sum(optionType, ignore);
  float sum = 0;
  if (!ignore.Contains(eIgnoreValue::Equiped)) sum += GetEquipedValue(optionType);
  if (!ignore.Contains(eIgnoreValue::Bullet)) sum += GetBulletValue(optionType);
  if (!ignore.Contains(eIgnoreValue::Buff) && ABILITY_INFO::IsGoliathActive(optionType))
    sum += GetBuffValue(optionType);
  return sum + GetEtcValue(optionType, ignore);
}

float TeamChar::GetBuffValue(eOptionType optionType) const {
  float sum = BaseChar::GetBuffValue(optionType);
  for (const UserBuff& buff : USER::Data().BuffList)
    if (buff.IsSameOwner(UserCharData->CharID)) sum += buff.GetValue(optionType);
  return sum;
}

// This visits each condition under which learned skills count now, and says whether those without one are left out.
template <class Visit>
void TeamChar::ForSkillConditions(Visit visit) const {
  const WeaponInfo* const weapon = MainWeaponData();
  // Only the weapon's visit takes in skills without a condition. If the other two did so as well,
  // a shield at night would count them three times.
  visit(weapon ? WEAPON_INFO::GetActiveCondition(*weapon) : eActiveCondition::None, false);
  if (IsEquiped(eItemType::Shield, CurWeaponSlot())) visit(eActiveCondition::Shield, true);
  if (GameUtil::IsNight()) visit(eActiveCondition::Night, true);
}

float TeamChar::GetEtcValue(eOptionType optionType, IgnoreValues ignore) const {
  using enum eIgnoreValue;
  const bool rides = IsRidingGoliath();
  // Formation, weather and skills don't go through this filter; GetSkillValue is told of the ride
  // by its last argument instead.
  const bool reaches = !rides || ABILITY_INFO::IsGoliathActive(optionType);
  float sum = 0;
  if (!ignore.Contains(Formation))
    sum += FORMATION_INFO::GetValue(CharManager::GetFormationData(true), optionType, IsLeader());
  if (!ignore.Contains(WeaponLv) && !rides) sum += WEAPON_LV_INFO::GetValue(WeaponLvData, optionType);
  if (!ignore.Contains(NPCStat) && reaches) sum += USER::GetNPCStatValue(optionType);
  if (!ignore.Contains(Skill) && !UserCharData->SkillList.empty())
    ForSkillConditions([&](eActiveCondition condition, bool conditionOnly) {
      sum += UserCharData->GetSkillValue(optionType, condition, conditionOnly, rides);
    });
  if (!ignore.Contains(Goal) && reaches) sum += USER::Data().Goal.GetOptionValue(optionType);
  if (!ignore.Contains(Weather) && BgManager::IsValid()) sum += BgManager::Inst().GetWeatherValue(optionType);
  if (!rides) return sum;

  // GoliathOptions holds what the rider's own gear passes on. That share can be ignored, while the
  // walker's own value below is added regardless.
  const auto ofRider = GoliathOptions.find(optionType);
  if (!ignore.Contains(Goliath) && ofRider != GoliathOptions.end()) sum += ofRider->second;
  return sum + UserGoliathData->GetValue(optionType);
}

OptionList TeamChar::GetEtcOptions() const {
  OptionList options;
  for (const EnumNames::Member& stat : NamesOf(eOptionType()).Members()) {
    const auto type = static_cast<eOptionType>(stat.Number);
    if (const float value = GetEtcValue(type, {}); value != 0) OptionDataExtension::AddData(options, type, value);
  }
  return options;
}

// A strong light on the gun makes up for the dark, but never aims better than the day.
float TeamChar::GetControl() const {
  const float control = BaseChar::GetControl() + ASFireControlRatio;
  if (!GameUtil::IsNight()) return control;
  // Wearing such headgear is enough; whether the scope is down isn't asked.
  if (const SharedItem head = GetItem(eItemType::Head); head && head->Data()->ActiveNightVision) return control;
  const SharedItem light = GetPart(eTuningPartSlot::Light, CurWeaponSlot());
  const float darkness = COMMON_INFO::GetValue<float>("NightControlPenalty");
  // With a penalty of -0.3, a light of 0.2 leaves -0.1, and one of 0.5 leaves 0 rather than +0.2.
  return control + std::min(darkness + (light ? light->Data()->NightControl : 0), 0.f);
}

float TeamChar::GetExpRatio() const { return CharData->EXP + GetValue(eOptionType::EXP); }

float TeamChar::Scale() const {
  if (IsRidingGoliath()) return UserGoliathData->MonsterData()->MonsterScale;
  // A Scale option of 0.1 turns a scale of 1 into 1.1. The option has no effect on a walker's
  // size.
  return CharData ? CharData->Scale * (1 + GetValue(eOptionType::Scale)) : BaseChar::Scale();
}

void TeamChar::OnHeal(const ItemInfo& data, int quality) {
  BaseChar::OnHeal(data, quality);
  if (!BUFF_INFO::Valid(data.BuffID())) return;
  const auto value = [&](int index) {
    // FoodBuff strengthens the three values but not the duration: at 0.2 a value of 10 becomes 12.
    return ITEM_INFO::GetBuffValue(data, index, quality) * (1 + PlayData::SquadInst().FoodBuff);
  };
  BuffManager::Inst().AddBuff(CharID(), false, data.BuffID(), data.BuffTypeID(), data.DeBuffDuration, value(1),
                              value(2), value(3));
}

int TeamChar::CalRecoveryHP(int amount) const {
  // Two bonuses of 0.25 make a power of 1.5, so an amount of 40 becomes 60.
  const float power = GetValue(eOptionType::RecuperativePower) + CharData->RecuperativePower + 1;
  return RoundToInt(power * static_cast<float>(amount));
}

int TeamChar::CalRecoveryHP(const ItemInfo& data, int quality) const {
  return CalRecoveryHP(BaseChar::CalRecoveryHP(data, quality));
}

// Dressings and soup do nothing for a machine, so they go to its rider.
void TeamChar::RecoveryHP(int value) {
  if (!IsRidingGoliath()) return BaseChar::RecoveryHP(value);
  // The limit is worked out from the rider's own record, and it is his health in the save that
  // rises, not the walker's.
  const int most = CharData->Health() + GameUtil::GetValue(UserCharData.get(), eOptionType::Health, true);
  UserCharData->HP = std::min(most, UserCharData->HP + value);
}

float TeamChar::GetRecoveryRatio(const ItemInfo& data) const {
  // Only food is cut: a RecoveryRate of 0.25 leaves three quarters of the base ratio.
  return BaseChar::GetRecoveryRatio(data) *
         (GameUtil::IsFood(data.ItemSubType) ? 1 - PlayData::SquadInst().RecoveryRate : 1);
}
