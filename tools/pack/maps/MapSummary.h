#pragma once

#include <string>
#include <vector>

#include "engine/base/FieldList.h"

namespace Pack {

// A `MapSummary` is what the packer has to know of a map without laying it out again. `tools/maps/packing.py` writes
// it.
struct MapSummary {
  struct Source {
    std::string File;
    int Line = 1;
    FIELDS(File, Line)
  };
  struct Name {
    std::string Kind, Name;
    Source Where;
    FIELDS(Kind, Name, Where)
  };
  struct Link {
    std::string To;
    bool IsShut = false;  // Nobody passes a shut link, because the map beyond isn't made yet.
    Source Where;
    FIELDS(To, IsShut, Where)
  };
  // The map tool has made sure that the squad can walk to each spot. Its kind is the order that made it.
  struct Spot {
    std::string Kind, Name;
    float X = 0, Y = 0;
    FIELDS(Kind, Name, X, Y)
  };
  struct Record {
    std::string Table, Text;
    FIELDS(Table, Text)
  };

  std::string Id;  // The id is empty in the summary of what all maps share.
  Source Where;
  std::vector<Name> Provides, Needs;
  std::vector<Link> Links;  // The links are the map's gates and house doors.
  std::vector<Spot> Spots;
  std::vector<Record> Records;
  bool IsZone = false;   // A zone needs its own row among the zones; a room with a way out doesn't.
  float Explorable = 1;  // This share of the map's fog can be lifted.
  FIELDS(Id, Where, Provides, Needs, Links, Spots, Records, IsZone, Explorable)
};

}  // namespace Pack
