#pragma once

#include "core/object/PersistentSingleton.h"
#include "save/combat/FireData.h"

// What the squad can do as a whole. Everything is 0 until its first members are there.
class PlayData : public PersistentSingleton<PlayData> {
 public:
  struct SquadValue {
    int InvenSlotMax = 0, GrenadeMax = 0;
    // The rest are shares that are added.
    float MaterialDrop = 0, FoodDrop = 0, BulletDrop = 0, RecoveryRate = 0, MinimapDiscovery = 0, DroneScanTime = 0,
          HGCoolTime = 0, GatheringSpeed = 0, FoodBuff = 0, SkillCoolTime = 0, FindSupplies = 0;
    int FishingBonus = 0;
    float AttackHeliDuration = 0, BigfootDamageBonus = 0, BigfootDefense = 0;
    FireData::Shared GrenadeFireData = std::make_shared<FireData>();
    int GLCount = 0;  // members with a grenade launcher
    float GLCoolTime = 0;
    FireData::Shared GL_N_FireData = std::make_shared<FireData>(), GL_H_FireData = std::make_shared<FireData>();

    void Init();
    int InvenSlotRemain() const;
    int GrenadeCur() const;
    int GrenadeRemain() const;
    const FireData::Shared& GetGL(std::string_view itemID) const;  // of the launcher
  };

  SquadValue Squad;
  static SquadValue& SquadInst() { return Inst().Squad; }

  void Init() { Squad.Init(); }  // at each start of the world
  void UpdateSquadValue();       // whenever a stat of the squad may have changed
};
