/*
 * Checks the map summaries against each other, against the names in `packer.Known`, and against
 * the tables. `CheckMaps` looks at the names and links of each summary, at the zone row of each
 * zone, and last at the addressees of letters across all maps. It relies on `packer.Maps` and
 * `packer.Known` being filled before. A fault is reported with its place, and the checks go on.
 */
#include "tools/pack/maps/MapChecks.h"

#include "core/text/Format.h"
#include "tools/pack/tables/Rules.h"
#include "tools/pack/tables/TableView.h"

namespace Pack {
namespace {

void Refuse(Packer& packer, const MapSummary::Source& where, std::string_view why) {
  packer.Refuse(where.File, where.Line, why);
}

void CheckNames(Packer& packer, const MapSummary& map) {
  for (const MapSummary::Name& needed : map.Needs) {
    // A story step may come from several kinds, which the rule joins with |, and one that knows
    // the name is enough.
    const std::string_view kinds = needed.Kind == "story step" ? Rules::StorySteps : needed.Kind;
    const auto isKnown = [&](std::string_view kind) { return packer.Known.Has(kind, needed.Name); };
    if (std::ranges::none_of(Split(kinds, '|'), isKnown))
      Refuse(packer, needed.Where, Format("no {0} \"{1}\"", needed.Kind, needed.Name));
  }
}

// Without a gate that leads back the squad would arrive in the middle of the other map, wherever that is.
void CheckLinks(Packer& packer, const MapSummary& map) {
  for (const MapSummary::Link& link : map.Links) {
    // A map can be known and still have no summary under its id, if it couldn't be laid out. Then
    // `beyond` is the end, and the way back isn't judged. An unknown map is fine behind a shut
    // gate only.
    const auto beyond = std::ranges::find(packer.Maps, link.To, &MapSummary::Id);
    if (!packer.Known.Has("map", link.To)) {
      if (!link.IsShut) Refuse(packer, link.Where, "there is no map " + link.To + ", so its gate has to be shut");
    } else if (link.IsShut) {
      Refuse(packer, link.Where, link.To + " exists by now, so its gate can open");
    } else if (beyond != packer.Maps.end() && !std::ranges::count(beyond->Links, map.Id, &MapSummary::Link::To)) {
      Refuse(packer, link.Where, link.To + " has no gate that leads back");
    }
  }
}

// The first row with the map's id counts. Without one there is nothing further to compare.
void CheckZone(Packer& packer, const MapSummary& map, const TableView& zones) {
  const auto isOwn = [&](const TableRow& zone) { return zones.Text(zone, "ZoneDateID") == map.Id; };
  const auto zone = std::ranges::find_if(zones.Rows(), isOwn);
  if (zone == zones.Rows().end())
    return Refuse(packer, map.Where, map.Id + " has no row of ZoneInfo, and no way out to one");
  // An empty or unreadable `MaxProgress` counts as 0 and passes. With 0.8 of the map explorable,
  // 0.9 is refused, and the blame falls on the table.
  if (ParseNumber<float>(zones.Text(*zone, "MaxProgress")).value_or(0) > map.Explorable)
    zones.Refuse(*zone, "MaxProgress", Format("only {0} of {1} can be explored", map.Explorable, map.Id));

  // Without its pad a flight to the zone would not begin, and nobody would be told why.
  const std::string& pad = zones.Text(*zone, "HeliPortNPCID");
  // An npc that stands on the map is among the names it needs. A zone with an empty pad is let
  // through.
  const auto isPad = [&](const MapSummary::Name& name) { return name.Kind == "NPCInfo" && name.Name == pad; };
  if (!pad.empty() && std::ranges::none_of(map.Needs, isPad))
    zones.Refuse(*zone, "HeliPortNPCID", Format("there is no npc {0} on {1}", pad, map.Id));
}

// A letter can be delivered only if its addressee stands somewhere, and two of them would be one person in two places.
void CheckAddressees(Packer& packer, const TableView& actions) {
  for (const TableRow& action : actions.Rows()) {
    if (!actions.Text(action, "SaveStoryStepID").starts_with("Letter_")) continue;
    const std::string& npc = actions.Text(action, "NPCID");
    // Places are counted over all maps, and twice on one map counts as two. The first is accepted
    // and each further one refused where it stands, so three places give two refusals. With none,
    // the table row is to blame.
    int places = 0;
    for (const MapSummary& map : packer.Maps)
      for (const MapSummary::Name& name : map.Needs)
        if (name.Kind == "NPCInfo" && name.Name == npc && ++places > 1)
          Refuse(packer, name.Where, "the addressee " + npc + " stands somewhere else already");
    if (places == 0) actions.Refuse(action, "NPCID", "the addressee " + npc + " is on no map");
  }
}

}  // namespace

void CheckMaps(Packer& packer, const Tables& tables) {
  const auto zones = tables.find("ZoneInfo");
  for (const MapSummary& map : packer.Maps) {
    CheckNames(packer, map);
    CheckLinks(packer, map);
    // Without a `ZoneInfo` table the zones go unchecked, while names and links are still compared.
    if (map.IsZone && zones != tables.end())
      CheckZone(packer, map, TableView(packer, *packer.Classes.FindTable("ZoneInfo"), zones->second));
  }
  if (tables.contains("NPCActionInfo")) CheckAddressees(packer, TableView::Of(packer, tables, "NPCActionInfo"));
}

}  // namespace Pack
