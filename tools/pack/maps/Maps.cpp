// The maps of `content/maps`, laid out by the program in `tools/maps`.
#include "engine/base/Json.h"
#include "tools/pack/Process.h"
#include "tools/pack/Steps.h"
#include "tools/pack/maps/MapSummary.h"

namespace Pack {
namespace {

// The map tool answers with this as JSON. `Sources` are the files handed to `packer.Made` along
// with the places written.
struct Made {
  struct Document {
    std::string Place, Text;
    FIELDS(Place, Text)
  };
  struct Fault {
    MapSummary::Source Where;
    std::string Why;
    FIELDS(Where, Why)
  };
  std::vector<Document> Documents;
  MapSummary Summary;
  std::vector<Fault> Faults;
  std::vector<std::string> Sources;
  FIELDS(Documents, Summary, Faults, Sources)
};

// Without a source it makes what all maps share.
MapSummary LayOut(Packer& packer, const Path& source, const std::string& name, const std::string& summaryPlace) {
  // What all maps share has no file of its own, so its failure is blamed on the tool.
  const Path blamed = source.empty() ? Path(MAP_TOOL) : source;
  const std::string homes = packer.Target() / ".made/Maps/Homes.txt";
  const std::optional<std::string> output = source.empty()
                                                ? Run({Python, "-B", MAP_TOOL, "pack"})
                                                : Run({Python, "-B", MAP_TOOL, "pack", source, "--homes", homes});
  Made made;
  if (!output || !Json::Read(*output, made)) {
    packer.Refuse(blamed, 1, "can't be laid out, see above");
    // The empty summary has no id, so later searches by id don't find this map.
    return {};
  }
  for (const Made::Fault& fault : made.Faults) packer.Refuse(fault.Where.File, fault.Where.Line, fault.Why);
  // With faults no document is written and `packer.Made` isn't called, but the summary still goes
  // back for the checks across maps.
  if (!made.Faults.empty()) return made.Summary;

  // The summary is stored as one more document, at the place where `Summary` looks for it in a
  // later run.
  made.Documents.push_back({summaryPlace, Json::Write(made.Summary)});
  std::vector<std::string> places;
  for (const Made::Document& document : made.Documents) {
    packer.Write(document.Place, document.Text);
    places.push_back(document.Place);
  }
  packer.Made(name, {made.Sources.begin(), made.Sources.end()}, places);
  packer.Count("maps laid out", !source.empty());
  return made.Summary;
}

// "Zone_X10Y15.map" has the name "Maps/Zone_X10Y15" and its summary in
// ".made/Maps/Zone_X10Y15.json". A stored summary that can't be read leads to a new layout.
MapSummary Summary(Packer& packer, const Path& source) {
  const std::string name = "Maps/" + (source.empty() ? "Shared" : source.stem().string());
  const std::string place = ".made/" + name + ".json";
  MapSummary summary;
  if (packer.Stands(name) && Json::Read(packer.Written(place), summary)) return summary;
  return LayOut(packer, source, name, place);
}

}  // namespace

void Steps::Maps(Packer& packer) {
  std::vector<Path> sources = packer.Sources("maps", ".map");
  // The others are set pieces and samples.
  std::erase_if(sources, [](const Path& file) { return !file.stem().string().starts_with("Zone_"); });
  if (sources.empty()) return;
  for (const Path& source : sources) {
    const std::string id = source.stem();
    // Files of the same stem in two directories would share one name and one summary file.
    if (std::ranges::count(sources, source.stem(), &Path::stem) > 1)
      return packer.Refuse(source, 1, id + " is there twice");
    // Ids become known before anything is laid out, so a map that fails later still counts as
    // existing.
    packer.Known.Add("map", id);
  }
  packer.Count("maps", static_cast<int>(sources.size()));

  // What all maps share comes first, since it tells them where each thing is drawn.
  packer.Maps.resize(sources.size());
  // The shared summary goes behind the places kept for the maps, so `Maps[i]` belongs to
  // `sources[i]`. The vector has its full size before the parallel work, in which each task sets
  // only its own element.
  packer.Maps.push_back(Summary(packer, {}));
  // A shared summary that couldn't be made has no records, and then no map is laid out.
  if (packer.Maps.back().Records.empty()) return;
  InParallel(sources.size(), [&](size_t i) { packer.Maps[i] = Summary(packer, sources[i]); });
  // Names and records are merged only here, after the parallel part, and not by the tasks
  // themselves.
  for (const MapSummary& map : packer.Maps) {
    for (const MapSummary::Name& name : map.Provides) packer.Known.Add(name.Kind, name.Name);
    for (const MapSummary::Record& record : map.Records) packer.DerivedRecords[record.Table].insert(record.Text);
  }
}

}  // namespace Pack
