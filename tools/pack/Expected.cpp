#include "tools/pack/Expected.h"

#include "tools/pack/Toml.h"

namespace Pack {
namespace {

Path FileOf(const Packer& packer) { return packer.Content() / "expected.toml"; }

}  // namespace

void ReadExpected(Packer& packer) {
  const Path file = FileOf(packer);
  std::vector<Names::Expected> names;
  const toml::table steps = ReadToml(packer, file);
  for (const auto& [step, kinds] : steps) {
    if (!kinds.is_table()) packer.Refuse(file, LineOf(kinds), "is no step with its names");
    for (const auto& [kind, list] : kinds.is_table() ? *kinds.as_table() : toml::table()) {
      if (!list.is_array()) packer.Refuse(file, LineOf(list), "is no list of names");
      for (const auto& name : list.is_array() ? *list.as_array() : toml::array())
        names.push_back({std::string(kind.str()), name.value_or(std::string()), LineOf(name)});
    }
  }
  packer.Count("names still to come", static_cast<int>(names.size()));
  packer.Known.Expect(std::move(names));
}

void CheckExpected(Packer& packer) {
  for (const Names::Expected& name : packer.Known.Exist())
    packer.Refuse(FileOf(packer), name.Line, "the " + name.Kind + " " + name.Name + " exists by now");
}

}  // namespace Pack
