#pragma once

#include <optional>
#include <string>
#include <vector>

namespace Pack {

// Runs a program and returns what it prints; nothing if it fails. Its complaints go where ours go.
std::optional<std::string> Run(const std::vector<std::string>& command);

bool Installed(const std::string& program);

// Debian's own, which needs nothing beyond its standard library here.
inline const std::string Python = "/usr/bin/python3";

}  // namespace Pack
