#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "core/Hooks.h"
#include "data/enums/Maps.h"
#include "data/enums/Story.h"
#include "engine/draw/Atlas.h"

struct ChallengeInfo;
struct FormationInfo;

// What the rules of the tables ask of folders that are built on them. Each of those puts its answer here before the
// program starts; without one the rules get by as if there were no save, no squad and no map.
namespace Hooks {

// save
inline eStoryStepState (*StoryStepState)(std::string_view step) = [](auto) { return eStoryStepState::None; };
inline bool ConfirmStoryStep(std::string_view step, eStoryStepState state) {
  return step == "All" || StoryStepState(step) == state;
}
inline double (*MissionRatio)(std::string_view mission) = [](auto) { return 0.; };
// Nothing if the save doesn't know the NPC, which `create` then adds to it.
inline std::optional<int> (*NPCGrade)(std::string_view npc, bool create) = [](auto, bool) {
  return std::optional<int>();
};
// Adds the drone to the save if it isn't there.
inline std::string (*DroneSkin)(std::string_view npc) = [](auto) { return std::string(); };
inline int (*TotalCount)(std::string_view item) = [](auto) { return 0; };  // in all storages
inline int64_t (*AdsEndTime)() = [] { return int64_t{0}; };  // until when no ad is offered, in ms since 1970
inline bool (*IsNight)() = [] { return false; };
inline bool (*IsLowSpec)() = [] { return false; };
inline float (*SoundScale)() = [] { return 1.f; };  // how loud the player wants effects, 0 to 1
inline float (*MusicScale)() = [] { return 1.f; };
inline bool (*IsDmgDisplay)() = [] { return true; };  // the player wants to see the numbers of fights

inline int (*MaxCharLv)() = [] { return 1; };
inline int (*CharMinLevel)() = [] { return 1; };  // of the unlocked ones
inline bool (*HasMembers)() = [] { return false; };
inline void (*SaveFormation)(std::string_view formation) = [](auto) {};

inline bool (*HasBuyedShopItem)(std::string_view goods) = [](auto) { return false; };
inline bool (*IsShopItemDone)(std::string_view tab, std::string_view goods) = [](auto, auto) { return false; };
inline void (*OnBuy)(std::string_view tab, std::string_view goods, int64_t key) = [](auto, auto, int64_t) {};

inline int (*ChallengesDone)() = [] { return 0; };
inline bool (*IsMobDead)(std::string_view monster) = [](auto) { return false; };  // it once stood in the world

// The chances that a gathered item is doubled.
struct GatheringBonus {
  float MaterialDrop = 0, FoodDrop = 0, BulletDrop = 0;
};
inline GatheringBonus (*Gathering)() = [] { return GatheringBonus(); };

// presentation
inline std::shared_ptr<const Sprite> (*LoadSprite)(std::string_view atlas, std::string_view sprite) =
    [](std::string_view atlas, std::string_view sprite) {
      const auto loaded = Atlas::Load(atlas);
      return loaded ? loaded->Find(sprite) : nullptr;
    };
inline void (*PlaySound)(std::string_view clip) = [](auto) {};
inline void (*RefreshItemCount)(std::string_view item) = [](auto) {};  // wherever it is shown
inline void (*Notice)(std::string_view text) = [](auto) {};
inline void (*NoticeFail)(std::string_view text, bool sound) = [](auto, bool) {};

// combat
inline void (*AddItem)(std::string_view item, int count, int quality, int upgrade) = [](auto, int, int, int) {};
// Gives the character the level; nothing if the save has no such character.
inline void (*UnlockChar)(std::string_view character, int level) = [](auto, int) {};
inline bool (*ConfirmSturn)() = [] { return false; };  // tells the player if the leader is stunned
inline const FormationInfo* (*PlayingFormation)() = []() -> const FormationInfo* { return nullptr; };
inline void (*UpdateTeam)() = [] {};  // its stats and where it follows

// world
inline bool (*IsInside)() = [] { return false; };
inline std::string (*ZoneID)() = [] { return std::string(); };
inline eWeather (*Weather)() = [] { return eWeather::None; };
inline const ChallengeInfo* (*ActiveChallenge)() = []() -> const ChallengeInfo* { return nullptr; };

}  // namespace Hooks
