#pragma once

#include "data/Accessor.h"
#include "data/enums/Story.h"

// NPCs are the people and things that stand on maps and in the basecamp. Many have grades, of which 0 means broken.
struct NPCInfo : Row {
  KEY(Text, NPCID);
  COLUMNS(To<"text">, NPCName);
  COLUMNS(Int, Class);
  COLUMNS(bool, IsInteraction, ShowName, IsSurvivor);
  COLUMNS(To<"sprite">, NPCMapIcon);
  COLUMNS(float, MapIconScale);
  COLUMNS(To<"sprite">, NPCIcon);
  COLUMNS(float, MoveRadius);
  COLUMNS(Vec2, MoveCenter);
  COLUMNS(To<"NPCInfo">, UpgradeTarget);  // The NPC shows the grade of this target.
  COLUMNS(float, Scale, Height);
  COLUMNS(eNPCResourceType, NPCResourceType);
  COLUMNS(Int, StartGrade, UpgradeMax);
  NUMBERED(0, 8, Text, NPCResource);  // By `NPCResourceType`, each is a template in "NPC/" or a skin.
  NUMBERED(1, 8, float, NPCEffect);
  COLUMNS(To<"MonsterInfo">, StatID);  // The columns from here on are for walkers.
  COLUMNS(Text, WeaponID);
  COLUMNS(To<"ActiveSkillInfo">, ActiveSkillID);
  NUMBERED(1, 7, To<"BAUpgradeInfo.BAUpgradeID">, BAUpgrade, ID);
};

class NPCInfoTable final : public DataParser<NPCInfo> {};

class NPC_INFO : public Accessor<NPCInfoTable> {
 public:
  static bool UseMapIcon(const NPCInfo& data);
  static std::string GetUpgradeTarget(std::string_view id);
  static std::vector<std::string> GetBAUpgrades(std::string_view id);
  // A drone's look comes from its skin.
  static std::string GetResource(const NPCInfo& data, int grade);
  static float GetScale(const NPCInfo& data);
};
