#pragma once

#include <functional>
#include <string>
#include <vector>

#include "tools/pack/Packer.h"

namespace Pack {

// Costly results are kept in the machine's cache, by the hash of all that went into them, so that another checkout or
// build folder copies them instead of making them again. `make` writes the results and returns their places; it is only
// called if the shelf lacks them, or the packer has no shelf.
std::vector<std::string> FromShelf(Packer& packer, const std::string& name, const std::string& hash,
                                   const std::function<std::vector<std::string>()>& make);

Path UsualShelf();  // The path is empty if the user has no home folder.

}  // namespace Pack
