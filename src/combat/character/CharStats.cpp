/*
 * Works out the numbers a character fights with from its own row, fire type, gear, loaded bullet,
 * buffs and whatever a subclass supplies. `Sum` gathers the sources, `GetValue` rounds them to the
 * type asked for, and `Total` adds the character's own value. The getters then cap the result or
 * combine it with the weapon's numbers. `UpdateFireType` has to run after the fire type changes,
 * since `Sum` reads the pointer stored there.
 */
#include "combat/character/CharStats.h"

#include "data/items/ItemInfo.h"
#include "data/weapons/BustTypeInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "save/combat/BuffData.h"
#include "save/combat/FireData.h"

namespace {

using Own = CharCommonData;
using enum eOptionType;

// However many bonuses add up, these shares are as far as they count.
constexpr float MostMobility = 0.75f, MostDefense = 0.86f, MostFireRate = 0.5f, MostReloadSpeed = 0.6f;
constexpr float BrokenWeaponShare = 0.3f;
constexpr float DefaultMobility = 3;

// A stat is what the character has by itself, plus what all its sources add.
template <class T>
T Total(const CharStats& c, T Own::* own, eOptionType option) {
  // The sources are summed as floats and rounded once, and only then is the own value added: 100
  // health and 12.4 from the sources make 112.
  return (c.CharCommonData ? (*c.CharCommonData).*own : T()) + c.GetValue<T>(option);
}

const ItemInfo* LoadedBullet(const FireData& fire) {
  return fire.Item ? ITEM_INFO::Get(fire.Item->BulletID()) : nullptr;
}

}  // namespace

// ---- Sources

void CharStats::UpdateFireType() {
  FireTypeData = FIRE_TYPE_INFO::Get(FireTypeID());
  BustTypeData = FireTypeData ? BUST_TYPE_INFO::Get(FireTypeData->BustTypeID()) : nullptr;
  // A fire type without a burst row counts as automatic, while having no fire type at all leaves
  // the flag false.
  IsAutoBust = FireTypeData && !BustTypeData;
  CurBustCount = 0;
}

float CharStats::Sum(eOptionType optionType, IgnoreValues ignoreValues) const {
  float sum = 0;
  if (FireTypeData && !ignoreValues.Contains(eIgnoreValue::FireType))
    sum += FIRE_TYPE_INFO::GetValue(FireTypeData, optionType, Level(), CharCommonData.value().ID);
  if (!ignoreValues.Contains(eIgnoreValue::Equiped)) sum += GetEquipedValue(optionType);
  if (!ignoreValues.Contains(eIgnoreValue::Bullet)) sum += GetBulletValue(optionType);
  if (!ignoreValues.Contains(eIgnoreValue::Buff)) sum += GetBuffValue(optionType);
  // Only the four sources above are filtered here. An override of `GetEtcValue` has to check the
  // list for the others itself.
  return sum + GetEtcValue(optionType, ignoreValues);
}

float CharStats::GetBulletValue(eOptionType optionType) const {
  return ITEM_INFO::GetValue(LoadedBullet(*MainFireData), optionType, 0);
}

OptionList CharStats::GetBulletOptions() const {
  const ItemInfo* const bullet = LoadedBullet(*MainFireData);
  return bullet ? ITEM_INFO::GetOptions(*bullet, 0, 0) : OptionList();
}

float CharStats::GetBuffValue(eOptionType optionType) const {
  float sum = 0;
  for (const auto& buff : Buffs) sum += buff->GetValue(optionType);
  return sum;
}

OptionList CharStats::GetBuffOptions() const {
  OptionList options;
  for (const auto& buff : Buffs) std::ranges::copy(buff->GetOptions(), std::back_inserter(options));
  return options;
}

// ---- Staying alive

int CharStats::GetHP() const {
  return RoundToInt((1 + GetHPRatio()) * static_cast<float>(Total(*this, &Own::Health, Health)));
}

float CharStats::GetDefense() const { return std::min(Total(*this, &Own::Defense, Defense), MostDefense); }

float CharStats::GetDamageReduction() const {
  // Reductions are negative, so the cap is a lower bound: -1.2 becomes -0.86, and 14 % of the hit
  // still gets through.
  return std::max(Total(*this, &Own::DamageReduction, DamageReduction), -MostDefense);
}

float CharStats::GetHeadShotDefense() const { return Total(*this, &Own::HeadShotDefense, HeadShotDefense); }
float CharStats::GetResistKnockBack() const { return Total(*this, &Own::ResistKnockBack, ResistKnockBack); }
// No bonus counts towards this one, only the character's own row.
float CharStats::GetResistStrongHit() const { return CharCommonData ? CharCommonData->ResistStrongHit : 0; }

float CharStats::GetStatusEffectResist() const {
  return std::min(Total(*this, &Own::StatusEffectResist, StatusEffectResist), 1.f);
}

float CharStats::GetBlockPointDP() const { return std::min(Total(*this, &Own::BlockPointDP, BlockPointDP), 1.f); }
int CharStats::GetBlockPointMax() const { return Total(*this, &Own::BlockPointMax, eOptionType::BlockPointMax); }

float CharStats::GetBlockPointRecovery() const {
  return Total(*this, &Own::BlockPointRecovery, eOptionType::BlockPointRecovery);
}

// ---- Moving

float CharStats::GetMobility() const {
  // A sharp turn on slow ground with a heavy gun takes off more than there is, which must not mean walking backwards.
  return (CharCommonData ? CharCommonData->Mobility : DefaultMobility) * std::max(0.f, 1 + GetMobilityRate());
}

float CharStats::MobilityRate() const { return MainWeaponData() ? MainWeaponData()->Mobility : 0; }

// `MobilityRate` is called past its override, which adds the stat that has been added here.
float CharStats::GetMobilityRate() const {
  // The cap applies to the bonuses alone, before turning and slow ground are taken off. Bonuses of
  // 0.9 count as 0.75, and a slow rate of 0.2 leaves 0.55, so a base speed of 3 becomes 4.65.
  return std::min(GetValue(Mobility) + CharStats::MobilityRate(), MostMobility) - MobilityReverseValue - SlowRate;
}

float CharStats::GetFireMoveSpeed() const {
  // The sum can only be zero or a loss: a weapon's -0.4 with a bonus of 0.5 gives 0, not a gain.
  return std::min((MainWeaponData() ? MainWeaponData()->FireMoveSpeed : 0) + GetValue(FireMoveSpeed), 0.f);
}

// ---- Shooting

int CharStats::GetDamage() const {
  const auto damage = static_cast<float>(Total(*this, &Own::Damage, Damage) + MainFireData->GetDamage());
  const bool broken = MainFireData->Item && MainFireData->Item->IsBroken();
  // Damage of 50 with a bonus of 0.25 is 62.5, which is floored to 62. A broken weapon makes that
  // 18.75, and so 18.
  return static_cast<int>(std::floor((1 + GetDamageBonus()) * damage * (broken ? BrokenWeaponShare : 1)));
}

float CharStats::GetDamageBonus() const { return Total(*this, &Own::DamageBonus, DamageBonus); }
float CharStats::GetHeadShotDamage() const { return Total(*this, &Own::HeadShotDamage, HeadShotDamage); }
float CharStats::GetControl() const { return Total(*this, &Own::Control, Control); }
float CharStats::GetProjectileSpeed() const { return Total(*this, &Own::ProjectileSpeed, ProjectileSpeed); }
float CharStats::GetFireRateRatio() const { return std::min(Total(*this, &Own::FireRate, FireRate), MostFireRate); }

float CharStats::GetFireRate() const {
  // The weapon's `FireRate` is a time, so a higher ratio shortens it. At the cap of 0.5, a weapon
  // with 0.2 seconds shoots every 0.1 seconds.
  return (MainWeaponData() ? MainWeaponData()->FireRate : 1) * (1 - GetFireRateRatio());
}

float CharStats::GetAddRange() const { return GetValue(Range); }

float CharStats::GetRange() const {
  return (CharCommonData ? CharCommonData->Range : 0) + static_cast<float>(MainFireData->Range()) + GetAddRange();
}

int CharStats::GetMagazine() const {
  const SharedItem part = GetPart(eTuningPartSlot::Mag, CurWeaponSlot());
  // A grade of -1 says that no magazine part is fitted.
  const int grade = part ? part->Data()->TuningPartsGrade() : -1;
  return (MainWeaponData() ? WEAPON_INFO::GetMagazine(*MainWeaponData(), grade) : 0) + GetValue<int>(Magazine);
}

float CharStats::GetReloadTime() const {
  const WeaponInfo* const weapon = MainWeaponData();
  const float speed = std::min(Total(*this, &Own::ReloadSpeed, ReloadSpeed), MostReloadSpeed);
  const float whole = (weapon ? weapon->ReloadTime : 1) * (1 - speed);
  if (!weapon || !WEAPON_INFO::IsBoltAction(*weapon)) return whole;
  // A bolt-action gun takes time only for the rounds it loads: if 5 rounds take 3 seconds, 2 take
  // 1.2. An ammo limit of 0 answers 0, which also avoids dividing by it.
  return MaxAmmo() > 0 ? whole / static_cast<float>(MaxAmmo()) * static_cast<float>(RoundsToLoad()) : 0;
}
