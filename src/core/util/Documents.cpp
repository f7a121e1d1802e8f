#include "core/util/Documents.h"

#include <fnmatch.h>

#include <algorithm>
#include <ctime>
#include <filesystem>

#include "engine/base/Log.h"
#include "engine/device/Files.h"

namespace Util {
namespace {

std::string Now() {
  const std::time_t now = std::time(nullptr);
  char text[64];
  return {text, std::strftime(text, sizeof text, "%x %X", std::localtime(&now))};
}

}  // namespace

std::string PathCombine(std::initializer_list<std::string_view> pathArray) {
  std::string path;
  for (const std::string_view part : pathArray) {
    if (part.empty()) continue;
    if (!path.empty()) path += '/';
    path += part;
  }
  return path;
}

std::string pathForDocumentsFile(std::string_view filename) {
  return std::filesystem::path(Files::Folder()) / filename;
}

std::string GetPathCamera(std::string_view filename) { return pathForDocumentsFile(filename); }

void RemoveFile(std::string_view filename) { Files::Remove(filename); }

void WriteTxtFile(std::string_view filename, std::string_view contents, bool writeDate, bool append) {
  std::string text = append ? LoadText(filename) : "";
  if (writeDate) text += Now() + "\n";
  text += contents;
  if (Files::Write(filename, text)) Log::Info("[WriteTxtFile] " + pathForDocumentsFile(filename));
}

void WriteStringToFile(std::string_view filename, std::string_view str) {
  Files::Write(filename, std::string(str) + "\n");
}

std::string LoadText(std::string_view filename) { return Files::Read(filename).value_or(""); }

std::optional<std::vector<std::string>> GetFileNames(const std::string& path, std::string_view filter,
                                                     std::string_view filterExt) {
  std::error_code error;
  if (!std::filesystem::is_directory(path, error)) return std::nullopt;
  const std::string pattern = (filter.empty() ? "*" : "*" + std::string(filter) + "*") + "." + std::string(filterExt);
  std::vector<std::string> names;
  for (const auto& entry : std::filesystem::directory_iterator(path, error))
    if (entry.is_regular_file(error) && fnmatch(pattern.c_str(), entry.path().filename().c_str(), 0) == 0)
      names.push_back(entry.path().stem());
  std::ranges::sort(names);
  return names;
}

}  // namespace Util
