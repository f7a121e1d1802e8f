/*
 * Turns a list of names into troubles and hooks them into the player. The constructor keeps the
 * hooks that were there, each of which still runs first, and the destructor puts them back, so the
 * game and the player have to outlive this object. Before a turn, missing crew is fetched first,
 * and then each trouble gets its chance; after a frame, the troubles are asked in the order of
 * their names in the list.
 */
#include "tools/autoplay/trouble/Troubles.h"

#include "core/text/Format.h"
#include "data/squad/CharInfo.h"
#include "engine/base/Text.h"
#include "save/facade/USER.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/story/Steps.h"

namespace Autoplay {

namespace {

constexpr size_t FullSquad = 4;

struct Kind {
  std::string_view Name, Help;
  std::unique_ptr<Trouble> (*Make)(Trouble::Stage&);
};

constexpr Kind Kinds[] = {
    {"crashes", "the program ends at any moment, with a last save or without", Trouble::Crashes},
    {"defeats", "the leader falls at any moment", Trouble::Defeats},
    {"waste", "all that can be thrown away is lost, also just before a mission needs it", Trouble::Waste},
    {"clutter", "the backpack is full whenever a mission begins or somebody has something to give", Trouble::Clutter},
    {"haste", "he goes everywhere and does everything as early as the game lets him", Trouble::Haste},
    {"fingers", "random taps, drags and keys come between his own", Trouble::Fingers},
};

}  // namespace

std::string Troubles::Help() {
  std::string help;
  for (const Kind& kind : Kinds) help += Format("      {0}: {1}\n", kind.Name, kind.Help);
  return help;
}

Troubles::Troubles(Play& game, Player& player, std::string_view names, uint64_t seed)
    : stage_{game, player, Dice(seed), {}}, othersBeforeTurn_(player.BeforeTurn), othersAfterFrame_(player.AfterFrame) {
  for (const std::string_view name : Split(names, ',')) {
    // An empty name is passed over, so "waste," is the same as "waste". If no trouble is left at
    // all, the hooks stay as they were.
    if (name.empty()) continue;
    const Kind* const kind = std::ranges::find(Kinds, name, &Kind::Name);
    // This is thrown before any hook is replaced, so the player is left unchanged.
    if (kind == std::end(Kinds)) throw std::runtime_error(Format("there is no trouble called {0}", name));
    // Each trouble keeps a reference to `stage_`, and the hooks below keep `this`, so the object
    // must stay where it is.
    troubles_.push_back(kind->Make(stage_));
  }
  if (troubles_.empty()) return;
  player.BeforeTurn = [this] { BeforeTurn(); };
  player.AfterFrame = [this] { AfterFrame(); };
}

Troubles::~Troubles() {
  stage_.Victim.BeforeTurn = othersBeforeTurn_;
  stage_.Victim.AfterFrame = othersAfterFrame_;
}

std::map<std::string, int> Troubles::TakeTally() { return std::exchange(stage_.Tally, {}); }

void Troubles::BeforeTurn() {
  if (othersBeforeTurn_) othersBeforeTurn_();
  // In a fight neither the crew nor a trouble gets a turn.
  if (stage_.Victim.Fight.IsNeeded()) return;
  FetchCrew();
  for (const auto& trouble : troubles_) trouble->BeforeTurn();
}

// A trouble may take frames itself, and no other strikes during those.
void Troubles::AfterFrame() {
  if (othersAfterFrame_) othersAfterFrame_();
  // In a frame that a trouble takes itself the flag is already set, so the call ends here and
  // leaves the flag to the outer one.
  if (std::exchange(isStriking_, true)) return;
  // This resets the flag even when a trouble throws `Interrupted`. Otherwise the first such strike
  // would be the last of all.
  const std::unique_ptr<bool, void (*)(bool*)> untilItIsOver(&isStriking_, [](bool* flag) { *flag = false; });
  for (const auto& trouble : troubles_) trouble->AfterFrame();
}

// Whoever was down when the program ended, or whose first talk was broken off, waits in the basecamp. After the ending
// some are sent there on purpose, since a challenge says how many may come.
void Troubles::FetchCrew() {
  if (Step::IsStoryTold() || See::Squad().size() >= FullSquad || See::IsAway()) return;
  for (const CharInfo& row : CHAR_INFO::Rows()) {
    const std::string id = row.CharID();
    // Those already in the squad are passed over, and so are those who are neither unlocked nor
    // found.
    if (USER::IsTeam(id) || !(USER::GetChar(id)->IsUnlock() || See::HasEnded("Found_" + id))) continue;
    stage_.Victim.Travel.BeWith(id);
    stage_.Victim.Walk.Visit(id);
    // At most one is fetched in a turn. The next turn counts the squad again and looks for
    // another.
    throw Interrupted();
  }
}

}  // namespace Autoplay
