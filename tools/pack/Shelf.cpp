/*
 * Keeps costly results in a folder for each name, with one subfolder for each hash of what went
 * into them. A hit is copied through `packer.Write`, so its places count as made in this run, and
 * a miss is made in the target first and then copied to the shelf.
 */
#include "tools/pack/Shelf.h"

#include <algorithm>
#include <cstdlib>

#include "engine/device/Files.h"

namespace Pack {
namespace {

namespace fs = std::filesystem;

constexpr size_t VersionsKept = 8;

// Sorted from newest to oldest, so of ten versions those at 8 and 9 go.
void DropOldest(const Path& folder) {
  std::vector<Path> versions;
  for (const auto& entry : fs::directory_iterator(folder))
    if (entry.is_directory()) versions.push_back(entry.path());
  std::ranges::sort(versions, std::greater(), [](const Path& version) { return fs::last_write_time(version); });
  for (size_t i = VersionsKept; i < versions.size(); ++i) fs::remove_all(versions[i]);
}

}  // namespace

std::vector<std::string> FromShelf(Packer& packer, const std::string& name, const std::string& hash,
                                   const std::function<std::vector<std::string>()>& make) {
  const Path folder = packer.Shelf / name, version = folder / hash, unfinished = folder / "unfinished";
  std::error_code unusable;
  if (!packer.Shelf.empty()) fs::create_directories(folder, unusable);
  if (packer.Shelf.empty() || unusable) return make();

  // The lock is taken before looking, so that a second checkout that wants the same version waits
  // and then copies it.
  const Files::Lock lock(folder.string(), Files::Lock::IfTaken::Wait);
  std::vector<std::string> places;
  if (fs::exists(version)) {
    for (const auto& entry : fs::recursive_directory_iterator(version))
      if (entry.is_regular_file())
        packer.Write(places.emplace_back(entry.path().lexically_relative(version)), ReadFile(entry.path()));
    return places;
  }
  places = make();
  // An earlier run may have broken off and left files here, which would otherwise end up in this
  // version.
  fs::remove_all(unfinished);
  for (const std::string& place : places) WriteFile(unfinished / place, packer.Written(place));
  // The version gets its name only when all its files are there, so a folder named by a hash is
  // complete.
  fs::rename(unfinished, version);
  DropOldest(folder);
  return places;
}

Path UsualShelf() {
  // Only an absolute path counts. If `XDG_CACHE_HOME` has none, a `HOME` of "/home/me" leads to a
  // folder in "/home/me/.cache".
  for (const auto& [variable, below] : {std::pair{"XDG_CACHE_HOME", ""}, {"HOME", ".cache"}})
    if (const char* const home = std::getenv(variable); home && *home == '/')
      return Path(home) / below / GAME_NAME "-pack";
  return {};
}

}  // namespace Pack
