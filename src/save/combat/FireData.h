#pragma once

#include <limits>
#include <memory>

#include "data/ItemData.h"
#include "data/weapons/FireInfo.h"
#include "data/weapons/WeaponInfo.h"

ENUMERATION(eSpawnEffectType, None, CharAnim, WARNING, Fade)

namespace GameUtil {
eAnimClipType GetReloadFail(eAnimClipType clip);  // `None` for one that can't fail
}  // namespace GameUtil

// Takes the rows of the next shot: those of number `num`, which goes on and starts again after the last. Nothing at a
// gap in the numbers.
FIRE_INFO::List TakeShot(const std::map<int, FIRE_INFO::List>& fireDic, int& num);

// The weapon that somebody fires: its shots in turn, its magazine and how it sounds. Whoever has a part in the firing
// shares it.
struct FireData : std::enable_shared_from_this<FireData> {
  using Shared = std::shared_ptr<FireData>;

  std::shared_ptr<ItemData> Item;
  const WeaponInfo* Data = nullptr;
  std::map<int, FIRE_INFO::List> FireDic;
  int FireNum = 1;
  bool IsSuppressor = false;
  int SoundNum = 0, SoundCount = 0;  // the variants of its sound take turns, if there are any
  float SoundVolume = 1;
  int MaxAmmo = 0;
  Vec3 DropDir;  // in which its shots fall from the sky, if they do
  eSpawnEffectType SpawnEffectType = eSpawnEffectType::None;
  bool UseControl = true;
  double EndTime = Never;  // game time
  int FixedDamage = 0;     // above 0 in place of its own
  bool UseRange = true;

  static constexpr double Never = std::numeric_limits<double>::infinity();

  static Shared Create(std::string_view weaponID);
  static const Shared& NONE();  // for steps that only play their clip

  void Set(std::string_view weaponID);
  void Set(std::shared_ptr<ItemData> item, int maxAmmo);  // 0: the weapon's own magazine
  void Reset();
  bool IsValid();  // also lets go of a weapon whose time is up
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
  Vec3 GetCenter(Vec3 dir) const;  // of the places from which its shots leave
  int GetSpawnCount() const;       // how many monsters it summons
};
