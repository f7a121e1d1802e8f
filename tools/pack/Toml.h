#pragma once

#define TOML_ENABLE_FORMATTERS 0
#include <toml++/toml.h>

#include "tools/pack/Packer.h"

namespace Pack {

// A file that can't be read is refused, and gives an empty table.
inline toml::table ReadToml(Packer& packer, const Path& file) {
  try {
    return toml::parse(ReadFile(file), file.string());
  } catch (const toml::parse_error& error) {
    packer.Refuse(file, static_cast<int>(error.source().begin.line), error.description());
    return {};
  }
}

inline int LineOf(const toml::node& node) { return static_cast<int>(node.source().begin.line); }

}  // namespace Pack
