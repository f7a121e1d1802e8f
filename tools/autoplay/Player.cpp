/*
 * Plays the game turn by turn until a condition holds. Before each turn the player settles what is
 * on screen and checks that he is getting on; the turn itself then does the first useful thing in
 * a fixed order, from fighting down to waiting. Only a few marks outlast a turn, such as the wish
 * to go home, a recent defeat or a wanted level. An interruption gives up the current turn, while
 * being stuck ends the play with an exception.
 */
#include "tools/autoplay/Player.h"

#include "core/text/Format.h"
#include "data/missions/MissionInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/CharLvInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/facade/USER.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/story/Steps.h"
#include "world/map/BgManager.h"

namespace Autoplay {

namespace {

constexpr float HealsBelow = 0.7f;
constexpr double LongestMission = 3 * 3600, LongestPause = 60;
constexpr int MostIdleTurns = 200, MostDefeats = 8;
constexpr size_t WholeSquad = 4;

// While this holds, the player neither sees to gear and camp nor asks for a higher level after
// defeats.
bool IsLimping() { return USER::Tutorial().IsAfterFall(); }
bool HasCamp() { return See::HasEnded(Step::All()[Step::SecondPost].LastMission); }

}  // namespace

Player::Player(Play& game, Habits habits) : Habit(habits), Hand(game, Habit), game_(game) {
  // The callback holds this object's address, so the destructor has to take it back before the
  // game runs on without the player.
  game_.Supervise = [this] {
    Log.Watch(game_.FrameTime());
    if (AfterFrame) AfterFrame();
  };
}

Player::~Player() { game_.Supervise = {}; }

Logbook::Figures Player::PlayStep(int number) {
  Log.Now = {};
  // The count goes back to zero together with the log's figures. A stale one would differ from the
  // new log and be taken for a defeat.
  gameOvers_ = 0;
  PlayUntil([number] { return Step::IsOver(number); });
  return Log.Now;
}

void Player::PlayUntil(const std::function<bool()>& holds) {
  for (;;) {
    try {
      // An interruption during settling, checking or the turn lands in the catch below, and the
      // loop starts again from here. Stuck is not caught and reaches the caller.
      Read.Settle();
      if (holds()) return Hand.LetGo();
      CheckHeadway();
      if (BeforeTurn) BeforeTurn();
      Turn();
    } catch (const Interrupted&) {
    }
  }
}

void Player::CheckHeadway() {
  const double now = See::Clock();
  // A turn is idle if the game's clock has not moved since the last one. Any progress of the clock
  // sets the count back to 0.
  idleTurns_ = std::exchange(lastTurn_, now) == now ? idleTurns_ + 1 : 0;
  if (idleTurns_ > MostIdleTurns) throw Stuck("the player finds nothing that he can do");

  const MissionInfo* const mission = Errands::Current();
  // Having no mission counts as an empty ID, so losing one and getting one both start the times
  // and defeats afresh.
  if (const std::string id = mission ? mission->MissionID() : ""; id != mission_) {
    mission_ = id;
    missionBegan_ = lastErrand_ = now;
    defeats_ = 0;
    Log.Note("mission " + id);
  }
  if (mission && now > missionBegan_ + LongestMission) throw Stuck("the mission takes hours");

  // One defeat is bad luck. After another the squad comes back a level stronger.
  if (std::exchange(gameOvers_, Log.Now.GameOvers) == Log.Now.GameOvers) return;
  isBeaten_ = true;
  if (++defeats_ == MostDefeats) throw Stuck("the squad is beaten again and again");
  // If the highest level is 6 at the second defeat, the player trains until it is 7, but never
  // beyond the maximum.
  if (defeats_ > 1 && Habit.Thorough && !IsLimping())
    levelWanted_ = std::min(USER::GetMaxCharLv() + 1, CHAR_LV_INFO::MAX_LEVEL());
}

void Player::Turn() {
  if (Fight.IsNeeded()) return Log.NoteFight([this] { Fight.Fight(); });
  if (Heal.TreatInjured() || Heal.HealBelow(HealsBelow) || Read.AnswerRadio() || Explore.Glean()) return;
  Log.IsRepeating = false;
  if (Habit.Thorough && !IsLimping() && (KeepUp() || KeepHouse())) return;
  if (USER::GetMaxCharLv() < levelWanted_ && !See::IsAway()) return Forage.Train();

  // The time is set before the errand, so one that is broken off by an exception still counts as
  // headway. If there was nothing to do, the old time is put back and the pause goes on growing.
  const double idleSince = std::exchange(lastErrand_, See::Clock());
  if (Follow.Pursue()) return;
  if (Step::IsStoryTold()) return Follow.Pass();
  lastErrand_ = idleSince;
  if (See::Clock() > idleSince + LongestPause) throw Stuck("the story doesn't go on");
  Hand.LetGo();
  Hand.Wait(0.5);
}

bool Player::KeepUp() {
  const bool isFull = Outfitter::FreePlaces() <= 0;
  // The chain stops at the first thing that succeeds, so one turn does one chore. Taking apart
  // waits for home or full bags, and discarding is left for full bags when camp is out of reach.
  const bool didSomething = Outfit.Equip() || Outfit.Repair() || Study.Learn() || Study.ClaimGoals() ||
                            ((isFull || See::IsAtHome()) && Outfit.TakeApart()) ||
                            (isFull && (See::IsAway() || !HasCamp()) && Outfit.Discard());
  Hand.CloseWindows();
  return didSomething;
}

bool Player::KeepHouse() {
  if (!HasCamp()) return false;
  if (See::IsAtHome()) {
    goesHome_ = false;
    return AskBack() || Supply.DoChore() || Travel.ClaimRewards();
  }
  // Once set, the wish lasts until the player is at home, even if the reason for it is gone on the
  // way.
  goesHome_ |= !See::IsAway() && Supply.WantsHome();
  if (!goesHome_) return false;
  Log.Note("goes home");
  Travel.BeOn(Flights::Home());
  return true;
}

// Whoever was down when the squad was beaten has stayed in camp. At other times the player has sent him there.
bool Player::AskBack() {
  // The mark of a defeat is dropped as soon as the squad has its 4 members again.
  isBeaten_ &= See::Squad().size() < WholeSquad;
  if (!isBeaten_) return false;
  const UserChar* best = nullptr;
  for (const UserChar& each : USER::Data().CharList)
    if (each.TeamSlot == 0 && See::Map().GetNPC(each.CharID) && (!best || each.Level > best->Level)) best = &each;
  if (!best) return false;
  Log.Note("asks " + CHAR_INFO::GetName(best->CharID) + " back");
  Walk.Visit(best->CharID);
  return true;
}

// The player searches a zone before he leaves it, unless he is in a hurry or out of his depth.
bool Player::LookAround() {
  const MissionInfo* const mission = Errands::Current();
  const ZoneInfo* const goal = mission ? ZONE_INFO::Get(mission->MissionZoneID()) : nullptr;
  // With a safe level of 4 and a goal in a zone of level 7, zones up to 7 are searched. Without a
  // goal the limit is 5.
  const int level = std::max(Forager::SafeLevel() + 1, goal ? goal->ZoneLv() : 0);
  if (!Habit.Thorough || goesHome_ || See::Map().ZoneData->ZoneLv() > level) return false;
  // Searching is new ground, so the mark is cleared for it and restored if there was nothing to
  // search.
  const bool wasRepeating = std::exchange(Log.IsRepeating, false);
  if (Explore.SearchHere()) return true;
  Log.IsRepeating = wasRepeating;
  return false;
}

}  // namespace Autoplay
