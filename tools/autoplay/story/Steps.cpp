/*
 * Holds the plan of the road and tells whether a step of it has been completed. Most steps end
 * with their last mission, while the opening, the ending and free play have conditions of their
 * own. Callers name a step by its number, which is its place in the table.
 */
#include "tools/autoplay/story/Steps.h"

#include "data/zones/ZoneInfo.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/story/Errands.h"
#include "world/map/BgManager.h"

namespace Autoplay {

namespace {

// The constants in `Step` are indices into this table, so a new row in the middle shifts them.
constexpr Step Road[] = {
    {"Opening", "", 1, 0},
    {"Late", "M0003", 2, 0.4},
    {"Second Post", "M0000-1", 3, 0.7},
    {"The others", "M0004", 7, 2},
    {"First round", "M0009", 11, 3.5},
    {"The fee", "M0014", 14, 6},
    {"Plover", "M0019-3", 18, 8.5},
    {"Weeding", "M0023", 22, 11.5},
    {"The claim", "M1003", 25, 13.5},
    {"Goose", "M1004", 26, 14.5},
    {"Third Post", "M2002-1", 34, 20},
    {"Stairfoot", "M2003", 35, 21.5},
    {"Three seals", "M2004-3", 39, 24.5},
    {"Swift", "M2005", 41, 25.5},
    {"The Lantern", "M3002", 44, 27.5},
    {"Signed for", "", 45, 28},
    {"Free play", "", 50, 32},
};

constexpr std::string_view HarbourGreen = "KX01Y02";

}  // namespace

std::span<const Step> Step::All() { return Road; }

bool Step::IsOver(int number) {
  if (!See::CanAct()) return false;
  if (number == Opening) return true;
  if (number == Ending) return See::Map().ZoneID() == HarbourGreen;
  if (number == FreePlay) return Errands::IsAllDone() && See::IsAtHome();
  return See::HasEnded(Road[number].LastMission);
}

// `Ending - 1` is row 14, so the story is told once "M3002" has ended.
bool Step::IsStoryTold() { return See::HasEnded(Road[Ending - 1].LastMission); }

}  // namespace Autoplay
