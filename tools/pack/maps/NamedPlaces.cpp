#include "tools/pack/maps/NamedPlaces.h"

#include <algorithm>

#include "core/text/Format.h"
#include "engine/base/Math.h"

namespace Pack {
namespace {

struct NamedPlace {
  std::string_view Map;
  std::vector<Vec2> Free = {};              // Somebody is set down on these points.
  std::vector<std::string_view> Npcs = {};  // A flight ends a step in front of these aircraft and people.
  std::vector<Vec2> Foes = {};
};

// Whoever moves one of these points has to move it in the code that its remark names, too.
const NamedPlace Places[] = {
    // `WorldMain` wakes a beaten beginner at the crash site.
    {.Map = "Zone_X10Y15", .Free = {{-59.2f, 0.1f}}},
    // `UserWorld` sends the squad home to the first point of each camp, and `WorldMain` walks it from the second to the
    // third. In the far camp the Goose of `Event_M1004` arrives at the fourth, and the ending parks the Ox at the
    // fifth.
    {.Map = "Zone_X11Y15", .Free = {{7.8f, 5.3f}, {11, -2.7f}, {8, -2.7f}}, .Npcs = {"3006", "3007"}},
    {.Map = "Zone_KX01Y01",
     .Free = {{7.8f, 5.3f}, {0, -5}, {0, -4.5f}, {11, -1.8f}, {-4.6f, 5.1f}},
     .Npcs = {"3006", "3007", "4008"}},
    // `Event_M1004` bombs the three Seedbeds.
    {.Map = "Zone_X14Y17", .Foes = {{-8.11f, 7.45f}, {1.94f, 7.45f}, {11.74f, 7.45f}}},
    // `UIWindowWorldSelect` flies to the foot of the ramp.
    {.Map = "Zone_CD_X06Y03", .Free = {{-11.87f, -75.17f}}},
    // `UIWindowNPC_Spacecraft` flies up to the Dock, and `ReturnFromOrbit` back to the Slip.
    {.Map = "Zone_O_X06Y01", .Free = {{0, 0}}},
    {.Map = "Zone_CD_X03Y09", .Free = {{-3.5f, -3.5f}}},
    // `Event_EndingOlympus` stages the last stand, and then begins free play at Harbour Green.
    {.Map = "Zone_O_X01Y02", .Free = {{-4, 7}, {-1, 7}, {0, 8}, {1, 7}, {2, 8}}},
    {.Map = "Zone_KX01Y02", .Free = {{0, 0}}},
};

// The Goose that takes off in `Event_M1004` is the one that stands on the runway.
constexpr std::string_view Runway = "Zone_X14Y17", Goose = "3006";
constexpr float Tolerance = 0.1f;

bool HasSpot(const MapSummary& map, std::string_view kind, Vec2 point) {
  return std::ranges::any_of(map.Spots, [&](const MapSummary::Spot& spot) {
    return spot.Kind == kind && (Vec2(spot.X, spot.Y) - point).Length() < Tolerance;
  });
}

void Check(Packer& packer, const MapSummary& map, const NamedPlace& place) {
  const auto lacks = [&](std::string_view what) {
    packer.Refuse(map.Where.File, map.Where.Line, Format("the game needs {0}", what));
  };
  const auto findNpc = [&](std::string_view id) {
    const auto npc = std::ranges::find_if(map.Spots, [&](auto& spot) { return spot.Kind == "npc" && spot.Name == id; });
    if (npc == map.Spots.end()) lacks(Format("npc {0} on this map", id));
    return npc == map.Spots.end() ? nullptr : &*npc;
  };

  std::vector<Vec2> free = place.Free;
  for (const std::string_view id : place.Npcs)
    if (const MapSummary::Spot* const npc = findNpc(id)) free.emplace_back(npc->X, npc->Y - 1);
  if (map.Id == Runway) findNpc(Goose);

  for (const Vec2 point : free)
    if (!HasSpot(map, "free", point) && !HasSpot(map, "start", point))
      lacks(Format("free ground at {0:0.##},{1:0.##}", point.x, point.y));
  for (const Vec2 point : place.Foes)
    if (!HasSpot(map, "foes", point)) lacks(Format("foes at {0:0.##},{1:0.##}", point.x, point.y));
}

}  // namespace

void CheckNamedPlaces(Packer& packer) {
  for (const NamedPlace& place : Places) {
    // A map that exists but has no summary couldn't be laid out, which has been reported already.
    if (const auto map = std::ranges::find(packer.Maps, place.Map, &MapSummary::Id); map != packer.Maps.end())
      Check(packer, *map, place);
    else if (!packer.Known.Has("map", place.Map))
      packer.Refuse(packer.Content() / "maps", 1, Format("the game needs the map {0}", place.Map));
  }
}

}  // namespace Pack
