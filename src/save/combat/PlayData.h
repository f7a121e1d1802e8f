#pragma once

#include "core/object/PersistentSingleton.h"
#include "save/combat/FireData.h"

// `PlayData` holds what the squad can do as a whole. Everything is 0 until the first members are there.
class PlayData : public PersistentSingleton<PlayData> {
 public:
  struct SquadValue {
    int InvenSlotMax = 0, GrenadeMax = 0;
    // The following values are bonuses, given as shares.
    float MaterialDrop = 0, FoodDrop = 0, BulletDrop = 0, RecoveryRate = 0, MinimapDiscovery = 0, DroneScanTime = 0,
          HGCoolTime = 0, GatheringSpeed = 0, FoodBuff = 0, SkillCoolTime = 0, FindSupplies = 0;
    int FishingBonus = 0;
    float AttackHeliDuration = 0, BigfootDamageBonus = 0, BigfootDefense = 0;
    FireData::Shared GrenadeFireData = std::make_shared<FireData>();
    int GLCount = 0;  // This many members have a grenade launcher.
    float GLCoolTime = 0;
    FireData::Shared GL_N_FireData = std::make_shared<FireData>(), GL_H_FireData = std::make_shared<FireData>();

    void Init();
    int InvenSlotRemain() const;
    int GrenadeCur() const;
    int GrenadeRemain() const;
    const FireData::Shared& GetGL(std::string_view itemID) const;  // `itemID` names the launcher.
  };

  SquadValue Squad;
  static SquadValue& SquadInst() { return Inst().Squad; }

  void Init() { Squad.Init(); }  // `Init` runs at each start of the world.
  void UpdateSquadValue();       // Call this whenever a stat of the squad may have changed.
};
