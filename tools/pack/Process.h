#pragma once

#include <optional>
#include <string>
#include <vector>

namespace Pack {

// `Run` runs a program and returns what it prints, or no value if it fails. The program's errors go to our standard
// error.
std::optional<std::string> Run(const std::vector<std::string>& command);

bool Installed(const std::string& program);

// Debian's own Python will do, since the scripts need only its standard library.
inline const std::string Python = "/usr/bin/python3";

}  // namespace Pack
