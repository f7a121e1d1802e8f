#pragma once

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Text files of the game's own, in the folder for the player's data.
namespace Util {

std::string PathCombine(std::initializer_list<std::string_view> pathArray);  // the parts that aren't empty
std::string pathForDocumentsFile(std::string_view filename);
std::string GetPathCamera(std::string_view filename);

void RemoveFile(std::string_view filename);
void WriteTxtFile(std::string_view filename, std::string_view contents, bool writeDate = false, bool append = false);
void WriteStringToFile(std::string_view filename, std::string_view str);
std::string LoadText(std::string_view filename);  // empty if there is no such file

// The names, without extension, of the files whose name contains `filter`; nothing if the folder doesn't exist.
std::optional<std::vector<std::string>> GetFileNames(const std::string& path, std::string_view filter,
                                                     std::string_view filterExt);

}  // namespace Util
