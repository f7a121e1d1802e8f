#pragma once

#include <map>

#include "data/Accessor.h"
#include "data/enums/Firing.h"

struct ProjectileInfo;

// This table says what leaves a weapon at each shot. The rows with one `FireID` are a sequence: a shot takes all rows
// with the same `Num`, the next shot takes the next `Num`, and after the last the sequence starts again at 1.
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
  COLUMNS(To<"MonsterInfo">, MonsterID);  // This monster is summoned in place of a shot.
  COLUMNS(float, MobSearchRadius);
  COLUMNS(bool, MobReward);
};

class FireInfoTable final : public DataParser<FireInfo> {};

class FIRE_INFO : public Accessor<FireInfoTable> {
 public:
  using List = std::vector<const FireInfo*>;

  static void InitCache() { Table(); }  // Loading the table gathers the sequences.

  static const List& Get(std::string_view id);
  static std::map<int, List> GetDic(std::string_view id);  // The rows are grouped by `Num`.
  static const ProjectileInfo* GetProjectile(const FireInfo* data);

  // `GetAngle` gives the degrees by which a shot misses the aim; more control makes them fewer.
  static float GetAngle(const FireInfo* data, float control, float aimPenalty);
  static Vec3 GetLocation(const FireInfo& data, Vec3 dir);  // The location is an offset from where the shot is fired.
};
