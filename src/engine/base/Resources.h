#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// `Resources` reads the game's packed content by path without extension: "Data/ItemInfo", "UI/Windows/UIWindowPause".
// Names are case-sensitive. A missing resource gives no value, and neither does a name that leads out of the content.
namespace Resources {
void Folder(std::string_view path);  // This is the folder that `tools/pack` wrote the content to.
const std::string& Folder();

std::optional<std::string> Text(std::string_view path);
std::optional<std::string> Read(std::string_view pathWithExtension);
std::optional<std::string> Part(std::string_view pathWithExtension, size_t from, size_t length);
std::vector<std::string> List(std::string_view folder);  // The names come sorted and without extension.
}  // namespace Resources
