#pragma once

#include "data/OptionData.h"
#include "engine/base/Math.h"
#include "save/records/UserChar.h"

struct BAUpgradeInfo;
struct MonsterInfo;
struct NPCInfo;

// This record holds the level of one line of upgrades from the lab.
struct UserGoliathNPCUpgrade {
  std::string ID;
  int Lv = 0;
  FIELDS(ID, Lv)

  void Init();
  const BAUpgradeInfo* Data() const { return data_; }

 private:
  const BAUpgradeInfo* data_ = nullptr;
};

// A `UserGoliathNPC` is a walker that the squad can ride: parked somewhere, or under way with its rider.
struct UserGoliathNPC {
  static constexpr int NotSet = -1;  // A value is `NotSet` until it has been taken from the tables.

  std::string ID, ZoneID;
  Vec3 Pos;
  int HP = NotSet, Ammo = NotSet;
  bool Flip = false, Ride = false;
  UserActiveSkill ActiveSkill;
  Records<UserGoliathNPCUpgrade> Upgrades;
  FIELDS(ID, ZoneID, Pos, HP, Ammo, Flip, Ride, ActiveSkill, Upgrades)

  static UserGoliathNPC Create(std::string_view id, std::string_view zoneID, Vec2 pos, bool flip);
  void Init();
  const NPCInfo* Data() const { return data_; }
  const MonsterInfo* MonsterData() const { return monsterData_; }

  bool IsBroken() const { return HP == 0; }
  int Lv() const;
  void SetZone(std::string_view zoneID, Vec2 pos);
  bool OnRide();  // A broken walker returns false.
  void OnQuit(std::string_view zoneID, Vec2 pos, bool flip);

  Saved<UserGoliathNPCUpgrade> GetUpgrade(std::string_view id);  // The record is made when it is first asked for.
  int GetUpgradeLv(std::string_view id) { return GetUpgrade(id)->Lv; }
  void AddUpgradeLv(std::string_view id);
  template <class T = float>
  T GetValue(eOptionType optionType) const {
    return Rounded<T>(Sum(optionType));
  }

 private:
  float Sum(eOptionType optionType) const;

  const NPCInfo* data_ = nullptr;
  const MonsterInfo* monsterData_ = nullptr;
};
