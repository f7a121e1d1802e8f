#pragma once

#include <string_view>

// These are the rules that rows have to keep beyond the form of their cells. The game ignores a row that breaks them.
namespace Pack::Rules {

// A column normally says itself what its texts name; see `Row`. A `Reference` adds a name that is put together: {} is
// the text itself, and {SCName} another column of its row. `Column` is written without its number; if it is empty, the
// rule holds for all columns that name sprites. Where several rules hold for a column, each has to be met.
struct Reference {
  std::string_view Table, Column, Kind, Name = "{}";
};
inline constexpr std::string_view StorySteps =
    "MissionInfo|NPCActionInfo.SaveStoryStepID|NPCUpgradeInfo.SaveStoryStepID|All|Spacecraft_First";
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
    {"SkinInfo", "Head", "skin"},
    {"SkinInfo", "Body", "skin"},
    {"SkinInfo", "Helmet", "sprite", "People/{}"},
    {"SkinInfo", "Armor", "sprite", "People/{}"},
    {"SkinInfo", "Backpack", "sprite", "People/{}"},
    {"SkinInfo", "Gloves", "sprite", "People/{}_l"},
    {"SkinInfo", "Shoes", "sprite", "People/{}_l"},
    {"CharSkinInfo", "CharSkinResource", "skin"},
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
    {"CharInfo", "UnlockValue",
     "ShopItemInfo|MissionInfo|NPCActionInfo.SaveStoryStepID|NPCUpgradeInfo.SaveStoryStepID"},
    {"MissionInfo", "EndStoryStepID", StorySteps},
    {"MonologueInfo", "StoryStepID", StorySteps},
    {"NPCActionInfo", "StoryStepID", StorySteps},
    {"NPCUpgradeInfo", "EndStoryStepID", StorySteps},
    {"TimeLineInfo", "StoryStepID", StorySteps},
};

// What `MissionValue` names for each `MissionType`, written like the kind of a `Reference`; one that begins with |
// can be left out. The game counts nothing else, so any other mission would never end.
struct MissionTarget {
  std::string_view Type, Kind;
};
inline constexpr MissionTarget MissionTargets[] = {
    {"Triger", "trigger"},
    {"NPCInteraction", "NPCInfo"},
    {"Talking", "NPCInfo"},
    {"NPCUpgrade", "NPCInfo"},
    {"NPCUpgradeMulti", "NPCInfo"},
    {"Making", "ProductionInfo.ProductItemID"},
    {"MakingItemType", "eItemType"},
    {"Cooking", "|CookingInfo.CookingItemID"},
    {"Kill", "MonsterInfo.MissionCheckID"},
    {"TypeKill", "eMonsterCamp"},
    {"Exploring", "ZoneInfo"},
    {"BCUpgrade", ""},
    {"Sleeping", ""},
    {"Disassemble", ""},
    {"ActiveSkill", ""},
    {"Survivor", ""},
    {"WorldMission", ""},
};

// The game looks for steps and levels one after the other until a number is missing. Several rows with one number are a
// mistake, except as the projectiles of one shot.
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

// The chances of a pool can't add up to more than 1; what they leave is the chance of nothing.
struct Chance {
  std::string_view Table, Group, Column;
};
inline constexpr Chance Chances[] = {{"RandItemInfo", "RandItemID", "Probability"}};

// No row may leave these columns empty. Without a material, for example, a thing could be made for nothing and without
// end.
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

// The game turns the keys of these tables into capitals before it looks them up.
inline constexpr std::string_view InCapitals[] = {"ShellInfo"};

// These stats change something only if a table has such a row; without a `Value`, any text in that column will do.
// Where there is no such column, no rule reads the stat at all.
struct StatThatNeeds {
  std::string_view Stat, Table, Column, Value = {};
};
inline constexpr StatThatNeeds StatsThatNeed[] = {
    {"StatusEffectResist", "ProjectileInfo", "IsDeBuff", "true"},
    {"ShieldDmgRate", "MonsterInfo", "ShieldIDList"},
    {"EliteDmgRate", "MonsterInfo", "IsSpwanElite", "true"},
    {"FurryDmgRate", "MonsterInfo", "MonsterSubType", "Furry"},
    {"HumanDmgRate", "MonsterInfo", "MonsterSubType", "Human"},
    {"WilderDmgRate", "MonsterInfo", "MonsterSubType", "Wilder"},
    {"VehicleDmgRate", "MonsterInfo", "MonsterSubType", "Vehicle"},
    {"TitanDmgRate", "MonsterInfo", "MonsterSubType", "Titan"},
    {"TargetingRange"},
    {"MagTuning"},
    {"Broken"},
    {"NPenaltydecrease"},
    {"NPenaltydelete"},
    {"GunFireRate"},
};

// Code makes these by a name that isn't that of their class.
inline constexpr std::string_view PooledByCode[] = {
    "ASkill_Bonnie_Buff_01",
    "Attack_DropPod",
    "Char_Breath",
    "FOOT_DUST",
    "HIT_OWN",
    "HIT_OWN_FAR",
    "STRIKER",
    "SECOND_WIND",
    "OPENNIG_SMOKE_RED",
    "Spawn_DropPod",
    "WARNING1",
    "Door_T",
    "Door_L",
    "Door_R",
    "Door_B",
    "cas_ap_a10",
    "cas_ap_c17",
    "cas_ap_c17_cargo",
    "cas_qzr_a10",
    "UIItemNpcMenu_BALab",
    "UIItemFormationChar",
};

// The game asks for these by name, and can't do without them.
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
    {"MapInfo", "1,2,3"},
    {"ZoneInfo", "CD_X03Y09,CD_X06Y03,O_X06Y01"},
    {"DialogueInfo",
     "SP1001-01,SP1002-01,SP1010-01,SP2011-01,SP2081-01,SP3001-01,SP3021-01,SP3031-01,SP3031-03,SP3031-04,SP3031-05"},
    {"TimeLineInfo.DialogueID", "SP1010-01,SP2011-01,SP2081-01,SP3031-01"},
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
