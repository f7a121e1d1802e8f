#pragma once

#include "data/Accessor.h"
#include "data/enums/Animation.h"
#include "data/enums/Items.h"
#include "data/enums/Squad.h"

struct ItemInfo;

// This table lists whatever attacks: guns and launchers that are also items, and the attacks of monsters. Ranges are
// hundredths of a map unit, and positions on the picture are pixels.
struct WeaponInfo : Row {
  KEY(Text, WeaponID);
  COLUMNS(eWeaponType, WeaponType);
  COLUMNS(eWeaponHandType, WeaponHandType);
  COLUMNS(Text, MasteryID);  // Weapons with the same id share a character's mastery.
  COLUMNS(To<"ShellInfo">, ShellID, ReloadShellID);
  COLUMNS(eAnimClipType, ReloadAni, ReloadEndAni);
  COLUMNS(To<"sound">, ReloadSound, ReloadEndSound);
  COLUMNS(To<"template">, AttackFX);
  COLUMNS(To<"sound">, AttackSound);
  COLUMNS(To<"template">, AttackFX2);
  COLUMNS(float, AttackFX2Timing);
  COLUMNS(To<"sound">, AttackSound2);
  COLUMNS(float, AttackSound2Timing);
  COLUMNS(To<"template">, MuzzleFX, MuzzleLowFX, SuppressorFX);
  COLUMNS(To<"sound">, FireSound, SuppressorSound);
  COLUMNS(float, CamShakePower, CamShakeDuration);
  COLUMNS(bool, IsChamber);
  COLUMNS(Int, SpendAmmo, TargetingRange);
  COLUMNS(float, FireFailRate, ReloadFailRate);
  COLUMNS(bool, ImmuneStrongHit);
  COLUMNS(To<"BustTypeInfo.BustSubTypeID">, BustSubTypeID);
  NUMBERED(0, 2, Int, DamageQ);
  COLUMNS(float, StrongHitRate, ShieldDmgRate, VehicleDmgRate, FurryDmgRate, HumanDmgRate, WilderDmgRate, TitanDmgRate);
  COLUMNS(Int, FireCount);
  COLUMNS(float, FireRate, ReloadTime, Control);
  COLUMNS(Int, Range);
  COLUMNS(float, HeadDmgRate, UpperBodyDmgRate, LowerBodyDmgRate, Mobility);
  COLUMNS(To<"FireInfo.FireID">, FireID);
  COLUMNS(float, FireKB_Power, FireKB_Time, FireMoveSpeed);
  COLUMNS(Int, Piercing, Magazine);
  NUMBERED(1, 5, Int, MagazineT);
  COLUMNS(float, AimPenaltyFire, AimPenaltyMove, AimPenaltyMin, AimPenaltyMax, DurationPenaltyMax, AimPenaltyDecrease);
  COLUMNS(To<"sprite">, BaseMag, BaseStock, BaseFlashHider);
  COLUMNS(bool, TuningMag, TuningGrip, TuningGL, TuningStock, TuningLaser, TuningLight, TuningSight, TuningSuppressor,
          TuningFlashHider, TuningBullet);
  COLUMNS(ListTo<"sprite">, MagTuning, GripTuning, GLTuning, LaserTuning, LightTuning, SightTuning, StockTuning,
          SuppressorTuning, FlashHiderTuning);
  COLUMNS(Vec2, UIPos, ShootPos, ShellPos, TuningMagPos, TuningGripPos, TuningGLPos, TuningStockPos, TuningLaserPos,
          TuningLightPos, TuningSightPos, TuningMuzzlePos);
};

class WeaponInfoTable final : public DataParser<WeaponInfo> {};

class WEAPON_INFO : public Accessor<WeaponInfoTable> {
 public:
  // These are the best values among the weapons that have a mastery; other weapons are measured against them.
  inline static int HigherDamage = 0;
  inline static float HigherFireRate = 2, HigherControl = 0, HigherRange = 0;
  static void Init();

  static const ItemInfo* GetItemInfo(const WeaponInfo& data);
  static eWeaponHandType GetHandType(std::string_view id);
  static std::string GetMasteryID(std::string_view id);
  // Skills with this condition count for the weapon.
  static eActiveCondition GetActiveCondition(const WeaponInfo& data);

  static int GetDamage(const WeaponInfo& data, int quality) { return data.DamageQ(quality); }
  // Pass a grade of -1 for a weapon without a magazine part.
  static int GetMagazine(const WeaponInfo& data, int tuningPartsGrade);
  static float GetDurationPenalty(const WeaponInfo& data, float aimPenalty);
  static bool IsBoltAction(const WeaponInfo& data);
  static bool IsMelee(const WeaponInfo&) { return false; }

  static bool UseMuzzleFX(const WeaponInfo* data) { return data && !data->MuzzleFX.Empty(); }
  static bool UseFireSound(const WeaponInfo* data) { return data && !data->FireSound.Empty(); }
  static std::string GetMuzzleFX(const WeaponInfo& data, bool isSuppressor);
  // A `num` from 1 on picks a variant of the sound.
  static std::string GetFireSound(const WeaponInfo& data, int num, bool isSuppressor);

  static bool IsPossibleTuning(const WeaponInfo& data, eItemSubType subType);
  static bool IsPossibleTuning(const WeaponInfo& data, eTuningPartSlot slot);
  // The base part is what the slot shows while nothing is fitted.
  static std::string GetBasePart(std::string_view id, eTuningPartSlot partSlot);
  static std::string GetTuningPart(const WeaponInfo& data, const ItemInfo& tuningData);
};
