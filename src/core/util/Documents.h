#pragma once

#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// These functions handle the game's own text files, in the folder for the player's data.
namespace Util {

std::string PathCombine(std::initializer_list<std::string_view> pathArray);  // Empty parts are skipped.
std::string pathForDocumentsFile(std::string_view filename);
std::string GetPathCamera(std::string_view filename);

void RemoveFile(std::string_view filename);
void WriteTxtFile(std::string_view filename, std::string_view contents, bool writeDate = false, bool append = false);
void WriteStringToFile(std::string_view filename, std::string_view str);
std::string LoadText(std::string_view filename);  // A missing file gives an empty text.

// `GetFileNames` lists, without extension, the files whose name contains `filter`. It gives no value if the folder
// doesn't exist.
std::optional<std::vector<std::string>> GetFileNames(const std::string& path, std::string_view filter,
                                                     std::string_view filterExt);

}  // namespace Util
