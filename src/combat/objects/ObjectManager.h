#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/object/Singleton.h"
#include "data/RewardItemData.h"
#include "data/enums/Animation.h"
#include "data/enums/Firing.h"
#include "engine/draw/SpriteRef.h"
#include "save/Records.h"

class BaseChar;
class BaseDropItem;
class Projectile;
struct FireData;
struct FireProjectileData;
struct MonsterInfo;
struct PlayFireData;
struct TacticalInfo;
struct UserNPC;

// The parent of all that comes and goes in the world: shots, effects, dropped boxes. It also does the firing that is
// more than one pull of a character's own trigger. Whatever takes time runs here, so that clearing the map ends it.
class ObjectManager : public Singleton<ObjectManager> {
 public:
  using Weapon = std::shared_ptr<FireData>;

  bool HighSpec = true;
  // These are the looks of lines and trails that code can ask for by name.
  std::vector<SpriteRef> Materials;
  FIELDS(Materials)

  // ObjectManager.cpp has the view and the clearing of the map.
  static void ClearObj();
  void InitCam();
  void OnChangeRange(float range);  // The range is in hundredths of a map unit.
  void UpdateVignette();
  const SpriteRef* GetMaterial(std::string_view name) const;

  // ObjectManagerFire.cpp has the shots. With `checkLive`, the dead and the stunned leave theirs out.
  void PlayFire(const PlayFireData& step);
  void PlayAttackFX(BaseChar* c, const Weapon& fireData);
  void PlayFireCount(BaseChar* c, eAnimClipType clipType, const Weapon& fireData, float eventTime, int count,
                     bool updateAim, bool checkLive);
  void PlayFireAll(BaseChar* c, eAnimClipType clipType, const Weapon& fireData, float eventTime, bool checkLive);
  bool Fire(BaseChar* c, const Weapon& fireData, bool updateAim);
  bool Fire(BaseChar* c, const Weapon& fireData, int damage, bool updateAim);
  void Fire(BaseChar* c, const Weapon& fireData, int damage);  // It never strays, and has neither flash nor sound.
  void FireAll(BaseChar* c, const Weapon& fireData, int damage, float delay);
  void FireThrow(BaseChar* c, const Weapon& fireData, int damage);
  bool FireProjectile(const Projectile& p, std::optional<FireProjectileData>& data);
  // Shows and sounds one pull of the trigger at the gun on that bone: the flash, the bang and the casing.
  void PlayShotFX(BaseChar& c, const FireData& fireData, eFireBone bone);

  // ObjectManagerDrops.cpp scatters boxes around a point. They can be picked up after the delay.
  void Drop(Vec3 pos, float delay, BaseDropItem* box);
  void Drop(Vec3 pos, const MonsterInfo* monster, bool isNight, int count, float delay);
  void Drop(Vec3 pos, const RewardList& rewards, float delay);

  // ObjectManagerSupport.cpp has what is called in from afar.
  void SpawnTactical(const Saved<UserNPC>& npc, const TacticalInfo* data);
  void SpawnTargetWeapon(BaseChar* owner, const Weapon& fireData, float delay, bool lockOn, float minAngle,
                         float maxAngle, std::string_view sound = {}, float soundDelay = 0);
  // With a position at infinity it crosses the middle of the view.
  void SpawnAirObject(BaseChar* owner, std::string_view name, float delay, Vec3 pos, Vec3 dir, float speed);

 protected:
  void OnAwake() override;

 private:
  using Boxes = std::vector<LifeRef<BaseDropItem>>;

  Routine PlayAttackEff(LifeRef<BaseChar> c, std::string name, float delay);
  Routine PlayAttackSound(LifeRef<BaseChar> c, std::string sound, float delay);
  Routine FireEvent(LifeRef<BaseChar> c, Weapon fireData, float time, bool updateAim, bool checkLive);
  Routine PlayFireCount_(LifeRef<BaseChar> c, eAnimClipType clipType, Weapon fireData, float eventTime, int count,
                         bool updateAim, bool checkLive);
  Routine FireAll_(LifeRef<BaseChar> c, Weapon fireData, int damage, float delay);
  Routine Scatter(Vec3 pos, Boxes boxes, float delay);
  Routine Summon(Saved<UserNPC> npc, const TacticalInfo* data);
  void Strike(const UserNPC& npc, const TacticalInfo& data);
  Routine SpawnTargetWeapon_(LifeRef<BaseChar> owner, Weapon fireData, float delay, bool lockOn, float minAngle,
                             float maxAngle);
  Routine SpawnAirObject_(LifeRef<BaseChar> owner, std::string name, float delay, Vec3 from, Vec3 to, float speed);
};
