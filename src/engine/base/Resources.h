#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The game's packed content, by path without extension: "Data/ItemInfo", "UI/Windows/UIWindowPause". Names are
// case-sensitive. What is missing reads as nothing.
namespace Resources {
void Folder(std::string_view path);  // where `tools/pack` put it
const std::string& Folder();

std::optional<std::string> Text(std::string_view path);
std::optional<std::string> Read(std::string_view pathWithExtension);
std::vector<std::string> List(std::string_view folder);  // the names in a folder, without extension, sorted
}  // namespace Resources
