/*
 * Gives the hooks their answers from the save. Each constant exists for its initialiser, which
 * assigns a lambda to a hook while static objects are set up, so no function has to be called to
 * register them. Every lambda goes through `IfLoaded`, which looks for the save anew at each call,
 * so answers change as soon as one is there.
 */
#include "save/Hooks.h"
#include "save/User.h"
#include "save/facade/USER.h"

// What earlier folders ask of the save. Before there is one, the answers are as if there were nothing in it.

namespace {

// `answer` isn't run without a save, so it may use `USER` freely. Unless a caller names a
// fallback, the value-initialised result stands in: false, 0, an empty string or an empty
// optional.
template <class Answer>
auto IfLoaded(Answer answer, decltype(answer()) otherwise = {}) {
  return User::IsValid() ? answer() : otherwise;
}

const auto language = Hooks::Language = [] { return IfLoaded([] { return USER::Option().Language; }, eLanguage::ENG); };
const auto isLowSpec = Hooks::IsLowSpec = [] { return IfLoaded([] { return USER::Option().Spec == eSpec::LOW; }); };
const auto isNight = Hooks::IsNight = [] { return IfLoaded([] { return USER::Data().GameTime.IsNight(); }); };

// Here the plain fallback of false or 0 wouldn't do: without a save, damage is displayed and both
// scales are 1.
const auto isDmgDisplay =
    Hooks::IsDmgDisplay = [] { return IfLoaded([] { return USER::Option().IsDmgDisplay; }, true); };
const auto soundScale = Hooks::SoundScale = [] { return IfLoaded([] { return USER::Option().SoundScale; }, 1.f); };
const auto musicScale = Hooks::MusicScale = [] { return IfLoaded([] { return USER::Option().MusicScale; }, 1.f); };
const auto adsEndTime = Hooks::AdsEndTime = [] { return IfLoaded([] { return USER::Data().AdsEndTime; }); };

// Capturing the arguments by reference is fine, as `IfLoaded` runs the lambda before it returns.
const auto storyStepState = Hooks::StoryStepState = [](std::string_view step) {
  return IfLoaded([&] { return USER::GetStoryStepState(step); });
};
const auto missionRatio = Hooks::MissionRatio = [](std::string_view mission) {
  return IfLoaded([&] { return USER::GetMissionRatio(mission); });
};
const auto challengesDone = Hooks::ChallengesDone = [] {
  return IfLoaded(
      [] { return static_cast<int>(std::ranges::count(USER::Data().ChallengeList, true, &UserChallenge::IsDone)); });
};
// A monster without a record in the save counts as not dead.
const auto isMobDead = Hooks::IsMobDead = [](std::string_view monster) {
  return IfLoaded([&] {
    const auto mob = USER::Data().World.Mobs.Find(&UserSpawnMob::MobID, monster);
    return mob && mob->IsDead();
  });
};

// An empty optional means that there is no save or that `GetNPC` gave no record, even with
// `create` passed on.
const auto npcGrade = Hooks::NPCGrade = [](std::string_view npc, bool create) {
  return IfLoaded([&] {
    const auto known = USER::GetNPC(npc, create);
    return known ? std::optional(known->Grade) : std::nullopt;
  });
};
const auto droneSkin = Hooks::DroneSkin = [](std::string_view npc) {
  return IfLoaded([&] {
    const auto drone = USER::GetDroneNPC(npc, true);
    return drone ? drone->SkinID : std::string();
  });
};

// The function itself is the answer here, and the level is 1 without a save.
const auto maxCharLv = Hooks::MaxCharLv = [] { return IfLoaded(USER::GetMaxCharLv, 1); };

const auto totalCount = Hooks::TotalCount = [](std::string_view item) {
  return IfLoaded([&] { return USER::Inventory().GetTotalCount(item, eStorageType::All); });
};
const auto hasBuyedShopItem = Hooks::HasBuyedShopItem = [](std::string_view goods) {
  return IfLoaded([&] { return USER::Shop().HasBuyedShopItem(goods); });
};
const auto isShopItemDone = Hooks::IsShopItemDone = [](std::string_view tab, std::string_view goods) {
  return IfLoaded([&] { return USER::Shop().IsDone(tab, goods); });
};

}  // namespace
