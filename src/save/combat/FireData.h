#pragma once

#include <limits>
#include <memory>

#include "data/ItemData.h"
#include "data/weapons/FireInfo.h"
#include "data/weapons/WeaponInfo.h"

ENUMERATION(eSpawnEffectType, None, CharAnim, WARNING, Fade)

namespace GameUtil {
eAnimClipType GetReloadFail(eAnimClipType clip);  // A reload that can't fail gives `None`.
}  // namespace GameUtil

// `TakeShot` gives the rows with the number `num`, and moves `num` on, starting again after the last. At a gap in the
// numbers it gives no rows.
FIRE_INFO::List TakeShot(const std::map<int, FIRE_INFO::List>& fireDic, int& num);

// `FireData` is the weapon that somebody fires: its sequence of shots, its magazine and its sound. Everything that
// takes part in the firing shares it.
struct FireData : std::enable_shared_from_this<FireData> {
  using Shared = std::shared_ptr<FireData>;

  std::shared_ptr<ItemData> Item;
  const WeaponInfo* Data = nullptr;
  std::map<int, FIRE_INFO::List> FireDic;
  int FireNum = 1;
  bool IsSuppressor = false;
  int SoundNum = 0, SoundCount = 0;  // If the sound has variants, they take turns.
  float SoundVolume = 1;
  int MaxAmmo = 0;
  Vec3 DropDir;  // Shots that fall from the sky come in this direction.
  eSpawnEffectType SpawnEffectType = eSpawnEffectType::None;
  bool UseControl = true;
  double EndTime = Never;  // game time
  int FixedDamage = 0;     // A value above 0 replaces the weapon's own damage.
  bool UseRange = true;

  static constexpr double Never = std::numeric_limits<double>::infinity();

  static Shared Create(std::string_view weaponID);
  static const Shared& NONE();  // `NONE` is for steps that only play their clip.

  void Set(std::string_view weaponID);
  void Set(std::shared_ptr<ItemData> item, int maxAmmo);  // A `maxAmmo` of 0 takes the weapon's own magazine.
  void Reset();
  bool IsValid();  // `IsValid` also drops a weapon whose time is up.
  FIRE_INFO::List Fire();

  void SetMagazine(int curMaxAmmo, bool update);
  void SetSuppressor(bool isSuppressor) { IsSuppressor = isSuppressor; }
  void SetSoundCount(int soundCount);
  Shared SetDropData(Vec3 dir) { return DropDir = dir, shared_from_this(); }
  Shared SetSpawnData(eSpawnEffectType type) { return SpawnEffectType = type, shared_from_this(); }
  Shared SetDuration(float duration);
  Shared SetUseControl(bool useControl) { return UseControl = useControl, shared_from_this(); }
  Shared SetFixedDamage(int fixedDamage) { return FixedDamage = fixedDamage, shared_from_this(); }
  Shared SetUseRange(bool useRange) { return UseRange = useRange, shared_from_this(); }

  bool Valid() const { return Data; }
  int Count() const { return MaxAmmo; }
  int Range() const { return Data ? Data->Range() : 0; }
  int FireCount() const { return Data ? Data->FireCount() : 0; }
  float FireRate() const { return Data ? Data->FireRate : 0; }
  float FireFailRate() const { return Data ? Data->FireFailRate * 100 : 0; }
  float ReloadFailRate() const { return Data ? Data->ReloadFailRate * 100 : 0; }
  eAnimClipType ReloadAni() const { return Data ? Data->ReloadAni : eAnimClipType::Reload_01; }
  eAnimClipType ReloadFailAni() const { return GameUtil::GetReloadFail(ReloadAni()); }
  std::string ReloadSound() const { return Data ? Data->ReloadSound() : ""; }
  int CurAmmo() const { return Item ? Item->Ammo() : 0; }
  void CurAmmo(int value);
  bool IsDrop() const { return DropDir != Vec3(); }
  int GetDamage() const;
  eFireBone GetFireBone() const;
  Vec3 GetCenter(Vec3 dir) const;  // The centre is the mean of the places from which the shots leave.
  int GetSpawnCount() const;       // The weapon summons this many monsters.
};
