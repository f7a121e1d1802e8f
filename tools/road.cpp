/*
 * Has an automatic player go through a range of story steps, prints figures for each, and keeps
 * the progress from which a later run can go on. `main` reads the options into an `Order`, and
 * `PlayRoad` sets up the game and the player and plays step by step. Failures travel as
 * exceptions: while steps are played they end in `ReportStuck`, elsewhere in `main`. `firstError`
 * ties the log to this, as `Note` fills it and the player's frame hook throws once it is set. The
 * exit code is 0 for success, 1 for a failure and 2 for a wrong command line.
 */
#include <filesystem>
#include <fstream>

#include "core/text/Format.h"
#include "data/items/ItemInfo.h"
#include "data/missions/MissionInfo.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "save/facade/USER.h"
#include "tools/autoplay/Player.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/camp/Gear.h"
#include "tools/autoplay/story/Shortcut.h"
#include "tools/autoplay/story/Sights.h"
#include "tools/autoplay/story/Steps.h"
#include "tools/autoplay/trouble/Troubles.h"
#include "units/squad/TeamChar.h"

using namespace Autoplay;

// Plays the road without a window, and prints the figures by which it is balanced.
namespace {

constexpr char Usage[] =
    "road [options] [FROM] TO\n"
    "Plays these steps, 0 to 16. Step 0 begins a new game, any other goes on from where an earlier run ended the\n"
    "step before. When the player is stuck or an error is logged, it tells where and leaves a picture.\n"
    "  --seed N     of all chance, 1 if left out; each seed keeps progress of its own\n"
    "  --folder F   for progress and pictures, build/road if left out\n"
    "  --at NAME    begins FROM where an earlier run was \"stuck\", or where it was given that mission\n"
    "  --diary      tells all that the player decides\n"
    "  --made-up N  begins FROM with a made-up progress and a squad of that level\n"
    "  --standing   doesn't dodge bosses, and keeps no progress\n"
    "  --duel       ends with the first boss fight, whoever wins, and keeps no progress\n"
    "  --stolid     doesn't dodge anybody else, and keeps no progress\n"
    "  --trouble T  besets the player with these, parted by commas, and keeps no progress\n";

struct Order {
  int From = 0, To = 0, MadeUpLevel = 0;
  uint64_t Seed = 1;
  std::filesystem::path Folder = "build/road";
  std::string At;
  bool Diary = false, Duel = false;
  Habits Habit;
  std::string Troubles;

  // The seed is part of each name, so runs with different seeds don't overwrite each other: step 3
  // of seed 1 gives build/road/seed1-step3.json.
  std::filesystem::path File(std::string_view name) const { return Folder / Format("seed{0}-{1}", Seed, name); }
  std::filesystem::path File(int step, std::string_view kind) const { return File(Format("step{0}.{1}", step, kind)); }
};

// Empty as long as no error was logged. Later errors don't replace it, and it isn't cleared again.
std::string firstError;

void Print(const std::string& line) {
  std::printf("%s\n", line.c_str());
  // Flushed line by line, so that a long run can be followed through a pipe and nothing is lost if
  // it breaks off.
  std::fflush(stdout);
}

// An error is only remembered here, and the throwing is left to the hook that runs after the
// frame.
void Note(Log::Level level, std::string_view text) {
  if (level == Log::Level::Error && firstError.empty()) firstError = text;
  if (level == Log::Level::Warning) Print(Format("  warning: {0}", text));
}

// What is no known option counts as a step, and as -1 if it is no number. So a misspelt option, or
// one that lacks its value, fails the checks at the end: "--dairy 5" gives -1 and 5, and -1 is out
// of range.
bool Read(const std::vector<std::string>& words, Order& order) {
  std::vector<int> steps;
  for (size_t i = 0; i < words.size(); ++i) {
    const bool hasValue = i + 1 < words.size();
    if (words[i] == "--diary")
      order.Diary = true;
    else if (words[i] == "--at" && hasValue)
      order.At = words[++i];
    else if (words[i] == "--standing")
      order.Habit.DodgesBosses = false;
    else if (words[i] == "--duel")
      order.Duel = true;
    else if (words[i] == "--stolid")
      order.Habit.Dodges = false;
    else if (words[i] == "--made-up" && hasValue)
      order.MadeUpLevel = ParseNumber<int>(words[++i]).value_or(1);
    else if (words[i] == "--trouble" && hasValue)
      order.Troubles = words[++i];
    else if (words[i] == "--folder" && hasValue)
      order.Folder = words[++i];
    else if (words[i] == "--seed" && hasValue && ParseNumber<uint64_t>(words[i + 1]))
      order.Seed = *ParseNumber<uint64_t>(words[++i]);
    else
      steps.push_back(ParseNumber<int>(words[i]).value_or(-1));
  }
  if (steps.empty() || steps.size() > 2) return false;
  // A single number is the last step: "5" plays 0 to 5, "3 5" plays 3 to 5.
  order.From = steps.size() == 2 ? steps.front() : 0;
  order.To = steps.back();
  return order.From >= 0 && order.From <= order.To && order.To < std::ssize(Step::All());
}

std::string Load(const std::filesystem::path& path) {
  std::ifstream file(path);
  if (!file) throw std::runtime_error("no run has left " + path.string());
  return {std::istreambuf_iterator<char>(file), {}};
}

void Keep(const std::filesystem::path& path, std::string_view bytes) {
  std::filesystem::create_directories(path.parent_path());
  // Flushed before the check, since a full disk may show only when the buffer is written out.
  if (!(std::ofstream(path, std::ios::binary) << bytes).flush())
    throw std::runtime_error("can't write " + path.string());
}

void Report(const Logbook::BossFight& fight) {
  Print(Format("  boss {0} at level {1}: {2:F0} seconds, {3:F0} % of health lost{4}", fight.MonsterID, fight.Level,
               fight.Seconds, fight.Lost * 100,
               fight.BossLeft > 0 ? Format(", left with {0:F0} % of his", fight.BossLeft * 100) : ""));
}

// `hours` is the total since the beginning of the game, earlier runs included, while `figures`
// covers this step alone.
void Report(int number, const Logbook::Figures& figures, double hours, bool tellsGear) {
  const Step& step = Step::All()[number];
  Print(
      Format("step {0} {1}: {2:F2} hours (planned {3:0.#}), level {4} (planned {5}), {6} kills, {7} game overs, "
             "{8} kits, {9:F0} % of health lost, {10:F0} of {11:F0} minutes repeating",
             number, step.Name, hours, step.Hours, USER::GetMaxCharLv(), step.Level, figures.Kills, figures.GameOvers,
             figures.Kits, figures.Lost * 100, figures.Repeating / 60, figures.Seconds / 60));
  if (tellsGear)
    for (const TeamChar* const member : See::Squad())
      Print(Format("    {0} has {1} health and {2}", member->GetName(), member->MaxHP,
                   ITEM_INFO::GetName(Gear::WeaponOf(*member)->ID, 0, Gear::WeaponOf(*member)->Upgrade())));
  for (const Logbook::BossFight& fight : figures.Bosses) Report(fight);
  for (const std::string& complaint : figures.Complaints) Print("  " + complaint);
}

void ReportStuck(const Order& order, Play& game, std::string_view why) {
  // Emptied first, so that it can't step in while the game is still used below.
  game.Supervise = {};
  const MissionInfo* const mission = Errands::Current();
  Print(Format("stuck in {0}, mission {1}: {2}", See::Place(), mission ? mission->MissionID() : "none", why));
  // Written even by runs that keep no other progress. "--at stuck" reads this file.
  Keep(order.File("stuck.json"), Json::Write(USER::Data()));
  Keep(order.File("stuck.png"), game.Picture().ToPng());
  Print("  see " + order.File("stuck.png").string());
}

void PlayDuel(Player& player) {
  // A reference to the living log, so the condition below sees a fight as soon as it is entered.
  // Being at home with a fight in the log also ends the wait, as after a defeat.
  const auto& fights = player.Log.Now.Bosses;
  player.PlayUntil([&] { return !fights.empty() && (fights.front().BossLeft == 0 || See::IsAtHome()); });
  Report(fights.front());
}

bool PlayRoad(const Order& order) {
  Play::Start start{.Seed = order.Seed, .NewPlayer = order.From == 0, .FrameTime = 1 / 30.0, .Sounds = false};
  double hours = 0;
  if (order.From > 0 && order.MadeUpLevel == 0) {
    // Beginning with step 4 loads what step 3 left, or the file named by `At`. The hours come from
    // step 3 in both cases, and a missing file throws.
    start.Progress = Load(order.At.empty() ? order.File(order.From - 1, "json") : order.File(order.At + ".json"));
    hours = ParseNumber<double>(Load(order.File(order.From - 1, "hours"))).value_or(0);
  }
  Play game(start);
  // A made-up progress needs the running game, so it is built here and not loaded above.
  if (order.MadeUpLevel > 0) TakeShortcut(game, order.From, order.MadeUpLevel);
  Player player(game, order.Habit);
  if (order.Diary) player.Log.Diary = [](const std::string& line) { Print("    " + line); };
  Sights sights;
  player.AfterFrame = [&] {
    sights.Watch();
    if (!firstError.empty()) throw Stuck("an error was logged: " + firstError);
  };

  // File names don't tell the options, so a run under special conditions would overwrite the
  // progress of a plain one with the same seed.
  const bool keeps = order.Habit.Dodges && order.Habit.DodgesBosses && !order.Duel && order.Troubles.empty();
  // `last` begins with the mission at hand, so only a change is kept. The exchange stands first in
  // the condition, so that `last` moves on even if nothing is written. The file is named after the
  // mission, which is how `--at` finds it.
  player.BeforeTurn = [&, last = Errands::Current()]() mutable {
    if (const MissionInfo* const mission = Errands::Current();
        std::exchange(last, mission) != mission && mission && keeps)
      Keep(order.File(mission->MissionID() + ".json"), Json::Write(USER::Data()));
  };
  Troubles troubles(game, player, order.Troubles, order.Seed);

  try {
    if (order.Duel) return PlayDuel(player), true;
    for (int step = order.From; step <= order.To; ++step) {
      const Logbook::Figures figures = player.PlayStep(step);
      hours += figures.Seconds / 3600;
      Report(step, figures, hours, order.Diary);
      for (const auto& [what, times] : troubles.TakeTally()) Print(Format("  {0}: {1}", what, times));
      if (!keeps) continue;
      Keep(order.File(step, "json"), Json::Write(USER::Data()));
      Keep(order.File(step, "hours"), Format("{0:F4}", hours));
    }
    // Only a run over the whole road can tell that something was never seen.
    if (order.From == Step::Opening && order.To == Step::FreePlay)
      for (const std::string& sight : sights.Missed()) Print("never seen: " + sight);
    return true;
  } catch (const std::runtime_error& fault) {
    // The step that broke off never got to `Report`, so its complaints are printed here.
    for (const std::string& complaint : player.Log.Now.Complaints) Print("  " + complaint);
    ReportStuck(order, game, fault.what());
    return false;
  }
}

}  // namespace

int main(int count, char** words) try {
  Order order;
  if (!Read({words + 1, words + count}, order)) {
    std::fputs((Usage + Troubles::Help()).c_str(), stderr);
    return 2;
  }
  // Set before the game exists, so an error logged during its start is remembered too and stops
  // the player after the first frame.
  Log::SetSink(Note);
  return PlayRoad(order) ? 0 : 1;
} catch (const std::exception& fault) {
  std::fprintf(stderr, "%s\n", fault.what());
  return 1;
}
