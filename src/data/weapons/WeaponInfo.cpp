/*
 * Answers questions about weapon rows: their magazine size, penalties, effects, sounds and tuning
 * parts. Tuning rests on one constant list that ties a kind of part to its slot, its permission
 * flag and its pictures, so the tuning checks and `GetTuningPart` agree with each other. `Init`
 * has to run before the shared `Higher` values are read, since until then they hold only their
 * starting values.
 */
#include "data/weapons/WeaponInfo.h"

#include <algorithm>

#include "core/text/Format.h"
#include "core/util/Collections.h"
#include "data/Hooks.h"
#include "data/items/ItemInfo.h"

TABLE(WeaponInfo);

namespace {

// The members point into `WeaponInfo` rather than hold values, so one list serves every weapon
// row.
struct TuningPart {
  eItemSubType SubType;
  eTuningPartSlot Slot;
  bool WeaponInfo::* IsPossible;
  // This is null for a part that has no pictures, as with `Bullet`, and has to be tested before
  // use.
  decltype(&WeaponInfo::MagTuning) Pictures;
};

// Each sub type stands here once, so a search by sub type has one answer. Slots may repeat: `Grip`
// takes a fore grip or a grenade launcher, and `Muzzle` a suppressor or a muzzle brake.
constexpr TuningPart Parts[] = {
    {eItemSubType::Mag, eTuningPartSlot::Mag, &WeaponInfo::TuningMag, &WeaponInfo::MagTuning},
    {eItemSubType::ForeGrip, eTuningPartSlot::Grip, &WeaponInfo::TuningGrip, &WeaponInfo::GripTuning},
    {eItemSubType::GrenadeLauncher, eTuningPartSlot::Grip, &WeaponInfo::TuningGL, &WeaponInfo::GLTuning},
    {eItemSubType::Stock, eTuningPartSlot::Stock, &WeaponInfo::TuningStock, &WeaponInfo::StockTuning},
    {eItemSubType::LaserPointer, eTuningPartSlot::Laser, &WeaponInfo::TuningLaser, &WeaponInfo::LaserTuning},
    {eItemSubType::Light, eTuningPartSlot::Light, &WeaponInfo::TuningLight, &WeaponInfo::LightTuning},
    {eItemSubType::Sight, eTuningPartSlot::Sight, &WeaponInfo::TuningSight, &WeaponInfo::SightTuning},
    {eItemSubType::Suppressor, eTuningPartSlot::Muzzle, &WeaponInfo::TuningSuppressor, &WeaponInfo::SuppressorTuning},
    {eItemSubType::MuzzleBrake, eTuningPartSlot::Muzzle, &WeaponInfo::TuningFlashHider, &WeaponInfo::FlashHiderTuning},
    {eItemSubType::Bullet, eTuningPartSlot::Bullet, &WeaponInfo::TuningBullet, nullptr},
};

}  // namespace

void WEAPON_INFO::Init() {
  // A damage other than 0 marks the work as done, so later calls return at once and do not see
  // changed rows.
  if (HigherDamage != 0) return;
  // A lower fire rate is better, so this value starts high and is brought down with `min`; a row
  // above 2 leaves it as it is.
  HigherFireRate = 2;
  HigherControl = HigherRange = 0;
  for (const WeaponInfo& data : Rows()) {
    if (data.MasteryID.Empty()) continue;
    // Damage is compared at quality 2, the highest of the `DamageQ` columns.
    HigherDamage = std::max(HigherDamage, GetDamage(data, 2));
    HigherFireRate = std::min(HigherFireRate, data.FireRate);
    HigherControl = std::max(HigherControl, data.Control);
    HigherRange = std::max(HigherRange, static_cast<float>(data.Range()));
  }
}

const ItemInfo* WEAPON_INFO::GetItemInfo(const WeaponInfo& data) { return ITEM_INFO::Get(data.WeaponID()); }

eWeaponHandType WEAPON_INFO::GetHandType(std::string_view id) {
  const WeaponInfo* const data = Get(id);
  return data ? data->WeaponHandType : eWeaponHandType::None;
}

std::string WEAPON_INFO::GetMasteryID(std::string_view id) {
  const WeaponInfo* const data = Get(id);
  return data ? data->MasteryID() : "";
}

eActiveCondition WEAPON_INFO::GetActiveCondition(const WeaponInfo& data) {
  // Both lists have the guns in the same order, one place apart.
  return data.WeaponType <= eWeaponType::HG ? eActiveCondition{static_cast<int>(data.WeaponType) + 1}
                                            : eActiveCondition::None;
}

int WEAPON_INFO::GetMagazine(const WeaponInfo& data, int tuningPartsGrade) {
  // Grades count from 0 but the columns from 1, so grade 2 reads `MagazineT(3)`. A grade outside 0
  // to 4 gives the plain magazine.
  const bool hasPart = tuningPartsGrade >= 0 && tuningPartsGrade <= 4;
  return hasPart ? data.MagazineT(tuningPartsGrade + 1) : data.Magazine();
}

float WEAPON_INFO::GetDurationPenalty(const WeaponInfo& data, float aimPenalty) {
  // The penalty grows in proportion above `AimPenaltyMin`. With limits 2 and 10, a
  // `DurationPenaltyMax` of 0.5 and an aim penalty of 6, it is 4 / 8 * 0.5 = 0.25. Nothing caps it
  // here, so an aim penalty above the upper limit goes past `DurationPenaltyMax`. The test of
  // `span` avoids a division by zero.
  const float d = aimPenalty - data.AimPenaltyMin, span = data.AimPenaltyMax - data.AimPenaltyMin;
  return d > 0 && span > 0 ? d / span * data.DurationPenaltyMax : 0;
}

bool WEAPON_INFO::IsBoltAction(const WeaponInfo& data) {
  return data.ReloadAni == eAnimClipType::Reload_03 || data.ReloadAni == eAnimClipType::Reload_05;
}

std::string WEAPON_INFO::GetMuzzleFX(const WeaponInfo& data, bool isSuppressor) {
  // The suppressor comes first, so its effect is the same on low-spec devices.
  if (isSuppressor) return data.SuppressorFX();
  return Hooks::IsLowSpec() ? data.MuzzleLowFX() : data.MuzzleFX();
}

std::string WEAPON_INFO::GetFireSound(const WeaponInfo& data, int num, bool isSuppressor) {
  const std::string sound = isSuppressor ? data.SuppressorSound() : data.FireSound();
  // A sound named `shot` with `num` 2 becomes `shot_2`.
  return num > 0 ? Format("{0}_{1}", sound, num) : sound;
}

bool WEAPON_INFO::IsPossibleTuning(const WeaponInfo& data, eItemSubType subType) {
  const auto* const part = std::ranges::find(Parts, subType, &TuningPart::SubType);
  return part != std::end(Parts) && data.*part->IsPossible;
}

bool WEAPON_INFO::IsPossibleTuning(const WeaponInfo& data, eTuningPartSlot slot) {
  // One permitted part is enough to open the slot, so this does not tell whether a given part
  // fits; the overload for a sub type does.
  return std::ranges::any_of(Parts, [&](const TuningPart& part) { return part.Slot == slot && data.*part.IsPossible; });
}

std::string WEAPON_INFO::GetBasePart(std::string_view id, eTuningPartSlot partSlot) {
  const WeaponInfo* const data = Get(id);
  if (!data) return {};
  switch (partSlot) {
    case eTuningPartSlot::Mag:
      return data->BaseMag();
    case eTuningPartSlot::Stock:
      return data->BaseStock();
    case eTuningPartSlot::Muzzle:
      return data->BaseFlashHider();
    default:
      return {};
  }
}

std::string WEAPON_INFO::GetTuningPart(const WeaponInfo& data, const ItemInfo& tuningData) {
  const auto* const part = std::ranges::find(Parts, tuningData.ItemSubType, &TuningPart::SubType);
  if (part == std::end(Parts) || !part->Pictures) return {};
  // Item grades count from 1 and the pictures from 0, so grade 3 takes the picture at index 2.
  return Util::GetAt(data.*part->Pictures, tuningData.ItemGrade() - 1);
}
