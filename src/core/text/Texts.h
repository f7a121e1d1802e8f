#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"

// These helpers build texts piece by piece.

namespace Extension {

std::string GetColorText(std::string_view val, std::string_view color);  // The colour is written like "#FFF26B".
std::string GetColorText(std::string_view val, Color color);

// These two append separators, so they add nothing to an empty text.
void AppendBefore(std::string& sb, std::string_view value);
void AppendBeforeLine(std::string& sb, int line);
// The line breaks are left out at the start of a text, but `value` is always added.
void AppendBeforeLine(std::string& sb, std::string_view value, int line);

std::string SumString(const std::vector<std::string>& list, bool addLine);
std::string Reverse(std::string_view value);
constexpr bool IsSame(std::string_view val, std::string_view compare) { return val == compare; }

}  // namespace Extension

namespace Util {

std::string CreateSplitString(const std::vector<std::string>& values, char sp);
std::string ConvertVector3ToString(Vec3 v);
inline std::string ConvertVector3ToString(float x, float y, float z) { return ConvertVector3ToString({x, y, z}); }
std::string RemoveColorTag(std::string_view str);  // Up to ten tags in square brackets are removed.

}  // namespace Util
