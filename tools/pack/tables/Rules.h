#pragma once

#include <string_view>

// What rows have to keep to beyond the form of their cells. The game takes no notice of a row that doesn't.
namespace Pack::Rules {

// What a text names is said by its column, see `Row`. These names are put together: {} is the text itself, {SCName}
// another column of its row. The number of a column is left out; without a column it holds for all that name sprites.
// Where several rules hold for a column, each has to be met.
struct Reference {
  std::string_view Table, Column, Kind, Name = "{}";
};
inline constexpr std::string_view StorySteps =
    "MissionInfo|NPCActionInfo.SaveStoryStepID|NPCUpgradeInfo.SaveStoryStepID|All";
inline constexpr Reference References[] = {
    {"CharInfo", "CharID", "CharSubInfo"},
    {"ZoneInfo", "ZoneID", "MapZonePosInfo.ZoneID"},
    {"MapInfo", "MapImage", "SpriteInfo", "{}-sheet"},
    {"MapInfo", "MapImage", "SpriteInfo"},
    {"SpriteInfo", "Id", "sprite", "{Atlas}/{}"},
    {"WeaponInfo", "", "sprite", "Weapons/{}"},
    {"MuzzleInfo", "", "sprite", "Weapons/{}"},
    {"LaserPointInfo", "", "sprite", "Weapons/{}"},
    {"GrenadeLauncherInfo", "", "sprite", "Weapons/{}"},
    {"ShellInfo", "Resource", "sprite", "Game/{}"},
    {"MapTileInfo", "", "sprite", "{SC}/{}"},
    {"MapFrameInfo", "", "sprite", "{SCName}/{}"},
    {"MapInsideInfo", "", "sprite", "InsideWall/{}|InsideBG/{}"},
    {"AnimInfo", "Value", "clip", "{Path}/{}"},
    {"MapItemInfo", "ItemId", "sprite|skin|pooled object", "{SCName}/{}|{SCName}|{}"},
    {"CharSubInfo", "Gloves", "sprite", "People/{}_l"},
    {"CharSubInfo", "Shoes", "sprite", "People/{}_l"},
    {"ItemInfo", "Resource", "sprite|skin|SkinInfo", "Weapons/{}|People/{}|People/{}_l|{}"},
    {"BuffInfo", "BuffTarget", "slot|ALL"},
    {"ActiveSkillInfo", "ActiveAni", "eAnimClipType"},
    {"TacticalInfo", "ActiveAni", "eAnimClipType"},
    {"TacticalInfo", "ActiveFx", "pooled object"},
    {"GatheringObjInfo", "Resource", "sprite|skin", "{SCName}/{}_a|{}"},
    {"GatheringObjInfo", "Resource", "sprite|skin", "{SCName}/{}_b|{}"},
    {"NPCInfo", "NPCResource", "template|skin", "NPC/{}|{}"},
    {"MonsterInfo", "MonterAI", "pooled object", "Monster_{}"},
    {"SkeletonInfo", "BoneAim", "bone", "{Asset}/{}"},
    {"SkeletonInfo", "BoneGun", "bone", "{Asset}/{}"},
    {"SkeletonInfo", "BoneShield", "bone", "{Asset}/{}"},
    {"MissionInfo", "MissionValue",
     "NPCInfo|ItemInfo|ZoneInfo|MonsterInfo.MissionCheckID|eItemType|eMonsterCamp|trigger"},
    {"CharInfo", "UnlockValue",
     "ShopItemInfo|MissionInfo|NPCActionInfo.SaveStoryStepID|NPCUpgradeInfo.SaveStoryStepID"},
    {"MissionInfo", "EndStoryStepID", StorySteps},
    {"MonologueInfo", "StoryStepID", StorySteps},
    {"NPCActionInfo", "StoryStepID", StorySteps},
    {"NPCUpgradeInfo", "EndStoryStepID", StorySteps},
    {"TimeLineInfo", "StoryStepID", StorySteps},
};

// Steps and levels are looked for one after the other until one is missing. Several rows of one number are several
// projectiles of a shot, elsewhere a slip.
struct Numbering {
  std::string_view Table, Group, Number;
  bool Once = true;
  int First = 1;
};
inline constexpr Numbering Numberings[] = {
    {"CharLvInfo", "", "CharLv"},
    {"WeaponLvInfo", "", "WeaponLv", true, 0},
    {"BedInfo", "", "Grade"},
    {"FireInfo", "FireID", "Num", false},
    {"ItemUpgradeInfo", "ItemUpgradeID", "UpgradeNum"},
    {"BAUpgradeInfo", "BAUpgradeID", "UpgradeNum"},
    {"SkillTreeInfo", "SkillTreeID,TreeNum", "StepNum"},
    {"NightSpawnInfo", "NightSpawnID", "SpawnOrder"},
    {"DroneStatInfo", "DroneID", "Upgrade"},
    {"StatObjectInfo", "NPCID", "Grade"},
};

// What is missing to 1 is the chance of nothing, so a pool can't have more.
struct Chance {
  std::string_view Table, Group, Column;
};
inline constexpr Chance Chances[] = {{"RandItemInfo", "RandItemID", "Probability"}};

// Columns that no row may leave empty: without a material, for one, a thing can be made for nothing and without end.
struct Filled {
  std::string_view Table, Column;
};
inline constexpr Filled FilledColumns[] = {
    {"ProductionInfo", "Material1ItemID"},
    {"CookingInfo", "Material1ItemID"},
    {"CharInfo", "ItemSet"},
    {"CharInfo", "SkillID"},
    {"MonsterInfo", "SkeletonID"},
    {"MonsterInfo", "MonterAI"},
    {"MapZonePosInfo", "ZoneID"},
    {"WorldMissionAInfo", "Mission1ID"},
    {"FishInfo", "FishItemID"},
};

// Tables whose keys the game turns into capitals before it looks.
inline constexpr std::string_view InCapitals[] = {"ShellInfo"};

// What the game asks for by name, and can't do without.
struct Required {
  std::string_view Kind, Names;
};
inline constexpr Required Needed[] = {
    {"SpriteInfo", "NoImage"},
    {"CharInfo", "10001"},
    {"FireTypeInfo", "FT1003"},
    {"FormationInfo", "2001,2002"},
    {"CharLvInfo", "50"},
    {"WeaponLvInfo", "10"},
    {"ItemInfo", "38001,38002,38003,38004,40001,41001"},
    {"MapInfo", "1"},
    {"QualityRandInfo", "1001"},
    {"MonologueInfo", "G2001,G3001,G3002,G3003"},
    {"RandomStringInfo.RandomStringID",
     "RTXT_FIRE_FAIL,RTXT_RELOAD,RTXT_GRENADE,RTXT_CALL_ARTILLERY,RTXT_CALL_ATKHELI,RTXT_MOB_FIRE_FAIL,"
     "RTXT_MOB_FRELOAD_FAIL"},
    {"CommonInfo",
     "RepairValue,InvenSlotMax,GrenadeMax,GrenadeCoolTime1,GrenadeCoolTime2,GrenadeCoolTime3,GrenadeCoolTime4,"
     "GLCoolTime1,GLCoolTime2,GLCoolTime3,GLCoolTime4,WilderNightSpeed,WilderNightHP,WilderNightDmg,"
     "SquadTargetingMax,SquadTargetingBonus,NightRangeMax,NightControlPenalty,Last KnockBack Power,LAST_HITFX_SCALE,"
     "HunterSpawnTime"},
};

}  // namespace Pack::Rules
