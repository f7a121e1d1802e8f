#pragma once

#include <map>

#include "data/Accessor.h"
#include "data/enums/Firing.h"

struct ProjectileInfo;

// What leaves a weapon at each shot. The rows with one `FireID` are a sequence: a shot takes all of those with the same
// `Num`, the next one those that follow, and after the last it starts again at 1.
struct FireInfo : Row {
  KEY(int, Index);
  COLUMNS(Text, FireID);
  COLUMNS(Int, Num);
  COLUMNS(bool, IsFixLocation);
  COLUMNS(eFireBone, FireBone);
  COLUMNS(Vec3, Location);
  COLUMNS(bool, IsFixAngle);
  COLUMNS(float, Angle, AngleRand);
  COLUMNS(To<"ProjectileInfo">, ProjectileID);
  COLUMNS(To<"MonsterInfo">, MonsterID);  // summoned in place of a shot
  COLUMNS(float, MobSearchRadius);
  COLUMNS(bool, MobReward);
};

class FireInfoTable final : public DataParser<FireInfo> {};

class FIRE_INFO : public Accessor<FireInfoTable> {
 public:
  using List = std::vector<const FireInfo*>;

  static void InitCache() { Table(); }  // the sequences are gathered as the table is loaded

  static const List& Get(std::string_view id);
  static std::map<int, List> GetDic(std::string_view id);  // by `Num`
  static const ProjectileInfo* GetProjectile(const FireInfo* data);

  // By how many degrees a shot misses the aim: less with more control.
  static float GetAngle(const FireInfo* data, float control, float aimPenalty);
  static Vec3 GetLocation(const FireInfo& data, Vec3 dir);  // from the point that it is fired at
};
