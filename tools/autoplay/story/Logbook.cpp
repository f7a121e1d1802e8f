/*
 * Each frame is compared with what was kept of the one before, and the differences are added to
 * `Now`. `Watch` drives this: the lost health is worked out first because the boss fights need it,
 * and `WatchFoes` opens new duels before `WatchBosses` updates them. `Note` turns decisions into
 * lines for `Diary`, if one is set.
 */
#include "tools/autoplay/story/Logbook.h"

#include "combat/registry/CharManager.h"
#include "core/text/Format.h"
#include "flow/world/WorldMain.h"
#include "save/facade/USER.h"
#include "tools/autoplay/body/See.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

namespace Autoplay {

namespace {

constexpr float Nearby = 14;

}  // namespace

void Logbook::Watch(double seconds) {
  Now.Seconds += seconds;
  if (IsRepeating) Now.Repeating += seconds;
  // Time runs on while a map loads, but the rest needs a leader.
  if (!WorldMain::IsValid() || WorldMain::Inst().IsLoading || !CharManager::LeaderInst()) return;

  const bool isBeaten = WorldMain::Inst().GameOverState == eGameOverState::Start;
  // Only the change into the state counts, so a game over that lasts many frames is one.
  if (!std::exchange(isBeaten_, isBeaten) && isBeaten) {
    ++Now.GameOvers;
    Note("game over");
  }
  const float lost = HealthLost();
  Now.Lost += lost;
  WatchFoes();
  WatchBosses(See::CanAct() ? seconds : 0, lost);
}

// Losing 50 where the squad's `MaxHP` adds up to 200 gives 0.25. Healing isn't set off against it,
// and a member who has just joined has no earlier value to lose from.
float Logbook::HealthLost() {
  int lost = 0, most = 0;
  std::vector<std::pair<std::string, int>> health;
  for (const TeamChar* const member : See::Squad()) {
    const auto& [id, now] = health.emplace_back(member->CharID(), std::max(member->HP, 0));
    const auto before = std::ranges::find(health_, id, &std::pair<std::string, int>::first);
    if (before != health_.end()) lost += std::max(0, before->second - now);
    most += member->MaxHP;
  }
  health_ = std::move(health);
  return most > 0 ? static_cast<float>(lost) / static_cast<float>(most) : 0;
}

void Logbook::WatchFoes() {
  // This must run before `alive_` is refilled, since it asks which foes of the last frame have
  // died.
  Now.Kills += static_cast<int>(std::ranges::count_if(alive_, [](const auto& foe) { return foe && !foe->IsLive(); }));
  alive_.clear();
  for (EnemyChar* const foe : See::Foes()) {
    alive_.emplace_back(foe);
    const auto isHis = [foe](const Duel& duel) { return duel.Boss.Get() == foe; };
    // A duel starts when the boss is first seen wounded. `Entry` is an index because `Bosses` may
    // move its elements as it grows.
    if (foe->MonsterType() == eMonsterType::Boss && foe->HP < foe->MaxHP && std::ranges::none_of(duels_, isHis)) {
      duels_.push_back({foe, Now.Bosses.size()});
      Now.Bosses.push_back({.MonsterID = foe->CharID(), .Level = USER::GetMaxCharLv()});
    }
  }
}

void Logbook::WatchBosses(double seconds, float lost) {
  std::erase_if(duels_, [&](const Duel& duel) { return !duel.Boss || duel.Entry >= Now.Bosses.size(); });
  for (const Duel& duel : duels_) {
    BossFight& fight = Now.Bosses[duel.Entry];
    // A 0 marks a finished fight, whose figures stay as they are.
    if (fight.BossLeft == 0) continue;
    fight.Seconds += seconds;
    fight.Lost += lost;
    fight.BossLeft = duel.Boss->IsLive() ? duel.Boss->HPRate() : 0;
  }
}

// Only a repeat directly after the same text is dropped. After 125 seconds a line starts with
// "2:05".
void Logbook::Note(const std::string& text) {
  if (!Diary || std::exchange(lastNote_, text) == text) return;
  const int seconds = static_cast<int>(Now.Seconds);
  Diary(Format("{0}:{1:D2} level {2}, {3}: {4}", seconds / 60, seconds % 60, USER::GetMaxCharLv(), See::Place(), text));
}

void Logbook::NoteFight(const std::function<void()>& fight) {
  const Figures before = Now;
  // The kinds are collected before the fight, as the fallen may be gone afterwards.
  std::string kinds;
  for (const EnemyChar* const foe : See::Foes())
    if (Diary && See::DistanceTo(*foe) < Nearby && kinds.find(foe->CharID()) == kinds.npos)
      kinds += " " + foe->CharID();
  fight();
  if (Now.Kills == before.Kills && Now.Lost == before.Lost) return;
  Note(Format("fights for {0:F0} seconds, kills {1}, loses {2:F0} %, near{3}", Now.Seconds - before.Seconds,
              Now.Kills - before.Kills, (Now.Lost - before.Lost) * 100, kinds));
}

void Logbook::Complain(const std::string& text) {
  Note(text);
  Now.Complaints.push_back(See::MapID() + ": " + text);
}

}  // namespace Autoplay
