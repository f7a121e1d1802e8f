/*
 * Finds content below one shared folder, which has to be set before the first read unless the
 * default is right. `Read`, `Part` and `Text` go through `Open`, and what can't be opened or read
 * in full comes back as no value.
 */
#include "engine/base/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

namespace Resources {
namespace {

namespace fs = std::filesystem;

std::string root = "content";

// A save can name what is read, such as the map that it was left on.
std::ifstream Open(std::string_view name) {
  const fs::path path = name;
  // A ".." is refused wherever it stands, even in "a/../b", which would stay inside.
  const bool leadsOut = path.is_absolute() || std::ranges::count(path, "..") > 0;
  // The stream opens at its end so that `Read` can take the size from `tellg`.
  return leadsOut ? std::ifstream() : std::ifstream(root / path, std::ios::binary | std::ios::ate);
}

}  // namespace

void Folder(std::string_view path) { root = path; }
const std::string& Folder() { return root; }

std::optional<std::string> Read(std::string_view pathWithExtension) {
  std::ifstream file = Open(pathWithExtension);
  if (!file.is_open()) return std::nullopt;
  std::string bytes(static_cast<size_t>(file.tellg()), '\0');
  file.seekg(0).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  return file ? std::optional(std::move(bytes)) : std::nullopt;
}

std::optional<std::string> Part(std::string_view pathWithExtension, size_t from, size_t length) {
  std::ifstream file = Open(pathWithExtension);
  std::string bytes(length, '\0');
  file.seekg(static_cast<std::streamoff>(from)).read(bytes.data(), static_cast<std::streamsize>(length));
  // A part that runs past the end of the file gives no value, not a shorter text.
  return file ? std::optional(std::move(bytes)) : std::nullopt;
}

std::optional<std::string> Text(std::string_view path) { return Read(std::string(path) + ".txt"); }

std::vector<std::string> List(std::string_view folder) {
  std::vector<std::string> names;
  std::error_code missing;
  // A folder that can't be opened sets `missing` instead of throwing, and the loop has nothing to
  // visit.
  for (const auto& entry : fs::directory_iterator(fs::path(root) / folder, missing))
    names.push_back(entry.path().stem().string());
  std::ranges::sort(names);
  return names;
}

}  // namespace Resources
