/*
 * Decides when a trouble strikes and finds a word for what the game is doing. `HasCome` joins the
 * running mission and that word into a situation, and each change of it may set a time for a
 * strike within the next seconds. Apart from that, any frame can bring one by chance.
 */
#include "tools/autoplay/trouble/Trouble.h"

#include "combat/registry/CharManager.h"
#include "data/missions/MissionInfo.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/scenes/UIWindowScene.h"
#include "flow/world/WorldMain.h"
#include "tools/autoplay/Player.h"
#include "units/enemy/EnemyChar.h"

namespace Autoplay {

namespace {

constexpr double FirstSeconds = 5;

bool IsFallingBoss(const BaseChar* someone) {
  const auto* const foe = dynamic_cast<const EnemyChar*>(someone);
  return foe && foe->MonsterType() == eMonsterType::Boss && !foe->IsLive();
}

std::string RunningMission() {
  const MissionInfo* const mission = WorldMain::IsValid() ? Errands::Current() : nullptr;
  return mission ? mission->MissionID() : "";
}

}  // namespace

void Trouble::Stage::Note(const std::string& what) {
  ++Tally[what];
  Victim.Log.Note("trouble: " + what);
}

std::string Trouble::MissionID() { return RunningMission(); }

std::string Moments::WhatGoesOn() {
  // The order matters: the first answer that fits wins, and the world is touched only after the
  // check that it exists.
  if (UIWindowScene::BlocksEsc()) return "scene";
  if (!WorldMain::IsValid()) return "title";
  const WorldMain& world = WorldMain::Inst();
  if (WorldMain::IsEvent()) return "scene";
  if (world.CoroutineCallAircraft.Running()) return "flight";
  if (world.IsLoading) return "move";
  if (world.GameOverState == eGameOverState::Start || Journey::Now() == eJourney::WayHome) return "defeat";
  if (See::OnTop<UIWindowDialogue>()) return "talk";
  if (UIWindow::TopWindow()) return "window";
  if (std::ranges::any_of(CharManager::Inst().CharList, IsFallingBoss)) return "boss's fall";
  return "field";
}

bool Moments::HasCome() {
  const double now = See::Clock(), passed = now - std::exchange(lastFrame_, now);
  const std::string situation = RunningMission() + " " + WhatGoesOn();
  // While a strike is due, a new situation is stored but can't set another.
  if (std::exchange(situation_, situation) != situation && !due_) {
    size_t& times = struck_[situation];
    // Each strike makes the next one in the same situation eight times rarer: with a rarity of 2
    // it is one in 2, then 16, then 128.
    if (chance_.OneIn(rarity_ << 3 * times)) {
      ++times;
      // Squaring favours early moments: 0.5 gives 1.25 seconds rather than 2.5.
      due_ = now + FirstSeconds * std::pow(chance_.Unit(), 2);
    }
  }
  const bool isDue = due_ && now >= *due_;
  if (isDue) due_.reset();
  // The chance follows the length of the frame: with a mean pause of 60 and 0.05 seconds passed it
  // is one in 1201. If no time has passed, nothing is divided.
  return isDue || (passed > 0 && chance_.OneIn(static_cast<size_t>(meanPause_ / passed) + 1));
}

}  // namespace Autoplay
