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
inline Hook<eStoryStepState(std::string_view step)> StoryStepState{"StoryStepState",
                                                                   [](auto) { return eStoryStepState::None; }};
inline bool ConfirmStoryStep(std::string_view step, eStoryStepState state) {
  return step == "All" || StoryStepState(step) == state;
}
inline Hook<double(std::string_view mission)> MissionRatio{"MissionRatio"};
// Nothing if the save doesn't know the NPC, which `create` then adds to it.
inline Hook<std::optional<int>(std::string_view npc, bool create)> NPCGrade{"NPCGrade"};
// Adds the drone to the save if it isn't there.
inline Hook<std::string(std::string_view npc)> DroneSkin{"DroneSkin"};
inline Hook<int(std::string_view item)> TotalCount{"TotalCount"};  // in all storages
inline Hook<int64_t()> AdsEndTime{"AdsEndTime"};                   // until when no ad is offered, in ms since 1970
inline Hook<bool()> IsNight{"IsNight"};
inline Hook<bool()> IsLowSpec{"IsLowSpec"};
inline Hook<float()> SoundScale{"SoundScale", [] { return 1.f; }};  // how loud the player wants effects, 0 to 1
inline Hook<float()> MusicScale{"MusicScale", [] { return 1.f; }};
inline Hook<bool()> IsDmgDisplay{"IsDmgDisplay", [] { return true; }};  // the player wants to see the numbers of fights

inline Hook<int()> MaxCharLv{"MaxCharLv", [] { return 1; }};
inline Hook<int()> CharMinLevel{"CharMinLevel", [] { return 1; }};  // of the unlocked ones
inline Hook<bool()> HasMembers{"HasMembers"};
inline Hook<void(std::string_view formation)> SaveFormation{"SaveFormation"};

inline Hook<bool(std::string_view goods)> HasBuyedShopItem{"HasBuyedShopItem"};
inline Hook<bool(std::string_view tab, std::string_view goods)> IsShopItemDone{"IsShopItemDone"};
inline Hook<void(std::string_view tab, std::string_view goods, int64_t key)> OnBuy{"OnBuy"};

inline Hook<int()> ChallengesDone{"ChallengesDone"};
inline Hook<bool(std::string_view monster)> IsMobDead{"IsMobDead"};  // it once stood in the world

// The chances that a gathered item is doubled.
struct GatheringBonus {
  float MaterialDrop = 0, FoodDrop = 0, BulletDrop = 0;
};
inline Hook<GatheringBonus()> Gathering{"Gathering"};

// presentation
inline Hook<std::shared_ptr<const Sprite>(std::string_view atlas, std::string_view sprite)> LoadSprite{
    "LoadSprite", [](std::string_view atlas, std::string_view sprite) {
      const auto loaded = Atlas::Load(atlas);
      return loaded ? loaded->Find(sprite) : nullptr;
    }};
inline Hook<void(std::string_view clip)> PlaySound{"PlaySound"};
inline Hook<void(std::string_view item)> RefreshItemCount{"RefreshItemCount"};  // wherever it is shown
inline Hook<void(std::string_view text)> Notice{"Notice"};
inline Hook<void(std::string_view text, bool sound)> NoticeFail{"NoticeFail"};

// combat
inline Hook<void(std::string_view item, int count, int quality, int upgrade)> AddItem{"AddItem"};
// Gives the character the level; nothing if the save has no such character.
inline Hook<void(std::string_view character, int level)> UnlockChar{"UnlockChar"};
inline Hook<bool()> ConfirmSturn{"ConfirmSturn"};  // tells the player if the leader is stunned
inline Hook<const FormationInfo*()> PlayingFormation{"PlayingFormation"};
inline Hook<void()> UpdateTeam{"UpdateTeam"};  // its stats and where it follows

// world
inline Hook<bool()> IsInside{"IsInside"};
inline Hook<std::string()> ZoneID{"ZoneID"};
inline Hook<eWeather()> Weather{"Weather", [] { return eWeather::None; }};
inline Hook<const ChallengeInfo*()> ActiveChallenge{"ActiveChallenge"};

}  // namespace Hooks
