/*
 * Hands the names that are still to be built to `packer.Known`, each with its kind and line, and
 * later refuses those that `Known` reports as existing. The line travels with the name, so that a
 * refusal points at the entry itself.
 */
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
  for (const auto& [step, content] : steps) {
    const toml::table* const kinds = content.as_table();
    if (!kinds) {
      // A bad step is refused and passed over, so that the steps after it are still read and their
      // faults reported in the same run.
      packer.Refuse(file, LineOf(content), "is no step with its names");
      continue;
    }
    for (const auto& [kind, list] : *kinds)
      if (const toml::array* const items = list.as_array())
        for (const toml::node& name : *items)
          names.push_back({std::string(kind.str()), name.value_or(std::string()), LineOf(name)});
      else
        packer.Refuse(file, LineOf(list), "is no list of names");
  }
  packer.Count("names still to come", static_cast<int>(names.size()));
  packer.Known.Expect(std::move(names));
}

void CheckExpected(Packer& packer) {
  for (const Names::Expected& name : packer.Known.Exist())
    packer.Refuse(FileOf(packer), name.Line, "the " + name.Kind + " " + name.Name + " exists by now");
}

}  // namespace Pack
