#pragma once

#include "units/enemy/EnemyChar.h"

// The base of the aircraft that carry the squad. Nobody can aim at one, and it only flies where the world's flow sends
// it.
class Monster_PC_Aircraft : public EnemyChar {
 public:
  bool IsFoceMove = false;  // It is on a flight.

  eObjectType ObjectType() const override { return eObjectType::AirObject; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  bool IsEnemy() const override { return false; }
  bool IsTargetable() const override { return false; }
  virtual float MixDuration() const { return 0.1f; }  // Its clips blend for this long.

  void SetByData(const MonsterInfo& data, int level, Vec3 pos) override;
  void LoadAimAxis(float height) override;
  void LoadShadow() override;
  void LoadDialog() override {}
  void UpdateMapIcon() override {}

  void SetPos(Vec3 pos) override;
  void SetSortingOrder(int order) override;
  void Move(Vec3 to, float playTime);  // This flies there in a straight line, and returns at once.
  virtual void TakeOff() {}            // Whatever it has let down for the squad comes in again.

 protected:
  // These answer null if the monster can't be made. The first takes its level from the grade of the NPC, which has to
  // be repaired.
  static BaseChar* CreateOwned(std::string_view npcID, std::string_view mobID);
  static BaseChar* CreateMob(std::string_view mobID, int level);

 private:
  Routine Move_(Vec3 to, float playTime);

  RoutineHandle flight_;
};
