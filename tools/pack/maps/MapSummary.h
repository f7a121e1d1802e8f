#pragma once

#include <string>
#include <vector>

#include "engine/base/FieldList.h"

namespace Pack {

// What the packer has to know of a map without laying it out again. `tools/maps/packing.py` writes it.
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
    bool IsShut = false;  // nobody passes, because the map beyond isn't made yet
    Source Where;
    FIELDS(To, IsShut, Where)
  };
  struct Record {
    std::string Table, Text;
    FIELDS(Table, Text)
  };

  std::string Id;  // empty for what all maps share
  Source Where;
  std::vector<Name> Provides, Needs;
  std::vector<Link> Links;  // its gates and house doors
  std::vector<Record> Records;
  bool IsZone = false;   // it needs a row of its own among the zones, which a room with a way out doesn't
  float Explorable = 1;  // the share of its fog that can be lifted
  FIELDS(Id, Where, Provides, Needs, Links, Records, IsZone, Explorable)
};

}  // namespace Pack
