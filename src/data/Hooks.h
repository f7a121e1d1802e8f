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

// These hooks are what the rules of the tables ask of later folders, which put their answers here before the program
// starts. Without answers, the rules act as if there were no save, no squad and no map.
namespace Hooks {

// The folder `save` answers these.
inline Hook<eStoryStepState(std::string_view step)> StoryStepState{"StoryStepState",
                                                                   [](auto) { return eStoryStepState::None; }};
inline bool ConfirmStoryStep(std::string_view step, eStoryStepState state) {
  return step == "All" || StoryStepState(step) == state;
}
inline Hook<double(std::string_view mission)> MissionRatio{"MissionRatio"};
// `NPCGrade` gives no value if the save doesn't know the NPC, unless `create` adds the NPC to it.
inline Hook<std::optional<int>(std::string_view npc, bool create)> NPCGrade{"NPCGrade"};
// `DroneSkin` adds the drone to the save if it isn't there.
inline Hook<std::string(std::string_view npc)> DroneSkin{"DroneSkin"};
inline Hook<int(std::string_view item)> TotalCount{"TotalCount"};  // The count includes all storages.
inline Hook<int64_t()> AdsEndTime{"AdsEndTime"};  // No ad is offered until this time, in ms since 1970.
inline Hook<bool()> IsNight{"IsNight"};
inline Hook<bool()> IsLowSpec{"IsLowSpec"};
inline Hook<float()> SoundScale{"SoundScale", [] { return 1.f; }};  // The player wants effects this loud, from 0 to 1.
inline Hook<float()> MusicScale{"MusicScale", [] { return 1.f; }};
inline Hook<bool()> IsDmgDisplay{"IsDmgDisplay", [] { return true; }};  // The player wants to see damage numbers.

inline Hook<int()> MaxCharLv{"MaxCharLv", [] { return 1; }};

inline Hook<bool(std::string_view goods)> HasBuyedShopItem{"HasBuyedShopItem"};
inline Hook<bool(std::string_view tab, std::string_view goods)> IsShopItemDone{"IsShopItemDone"};

inline Hook<int()> ChallengesDone{"ChallengesDone"};
// Only a monster that once stood in the world counts as dead.
inline Hook<bool(std::string_view monster)> IsMobDead{"IsMobDead"};

// `GatheringBonus` holds the chances that a gathered item is doubled.
struct GatheringBonus {
  float MaterialDrop = 0, FoodDrop = 0, BulletDrop = 0;
};
inline Hook<GatheringBonus()> Gathering{"Gathering"};

// The folder `presentation` answers these.
inline Hook<std::shared_ptr<const Sprite>(std::string_view atlas, std::string_view sprite)> LoadSprite{
    "LoadSprite", [](std::string_view atlas, std::string_view sprite) {
      const auto loaded = Atlas::Load(atlas);
      return loaded ? loaded->Find(sprite) : nullptr;
    }};
// The count is renewed wherever it is shown.
inline Hook<void(std::string_view item)> RefreshItemCount{"RefreshItemCount"};
inline Hook<void(std::string_view text, bool sound)> NoticeFail{"NoticeFail"};

// The folder `world` answers these.
inline Hook<bool()> IsInside{"IsInside"};
inline Hook<std::string()> ZoneID{"ZoneID"};
inline Hook<eWeather()> Weather{"Weather", [] { return eWeather::None; }};
inline Hook<const ChallengeInfo*()> ActiveChallenge{"ActiveChallenge"};

}  // namespace Hooks
