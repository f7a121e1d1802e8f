/*
 * Small builders for texts, which wrap, join, reverse or strip them and leave the writing of
 * numbers to `Format`. The `AppendBefore` functions take the string built so far and add no
 * separator while it is empty, which `SumString` relies on.
 */
#include "core/text/Texts.h"

#include <algorithm>

#include "core/text/Cells.h"
#include "core/text/Format.h"
#include "engine/base/Text.h"

namespace Extension {

std::string GetColorText(std::string_view val, std::string_view color) {
  return Format("<color={0}>{1}</color>", color, val);
}
std::string GetColorText(std::string_view val, Color color) { return GetColorText(val, ToData(color)); }

void AppendBefore(std::string& sb, std::string_view value) {
  if (!sb.empty()) sb += value;
}
void AppendBeforeLine(std::string& sb, int line) {
  if (!sb.empty()) sb.append(static_cast<size_t>(std::max(line, 0)), '\n');
}
void AppendBeforeLine(std::string& sb, std::string_view value, int line) {
  AppendBeforeLine(sb, line);
  sb += value;
}

std::string SumString(const std::vector<std::string>& list, bool addLine) {
  std::string sum;
  // Empty items at the start leave no blank lines: "", "a" and "b" give just two lines.
  for (const std::string& item : list) AppendBeforeLine(sum, item, addLine ? 1 : 0);
  return sum;
}

std::string Reverse(std::string_view value) {
  // Reversing code points instead of bytes keeps letters of several bytes whole.
  std::u32string letters = ToUtf32(value);
  std::ranges::reverse(letters);
  return ToUtf8(letters);
}

}  // namespace Extension

namespace Util {

std::string CreateSplitString(const std::vector<std::string>& values, char sp) { return Extension::ToData(values, sp); }

std::string ConvertVector3ToString(Vec3 v) { return Format("({0}, {1}, {2})", v.x, v.y, v.z); }

std::string RemoveColorTag(std::string_view str) {
  std::string text(str);
  for (int removed = 0; removed < 10; ++removed) {
    // Looks for the first of each bracket, so a "]" before the first "[" ends the removal.
    const size_t from = text.find('['), to = text.find(']');
    if (from == text.npos || to == text.npos || to < from) break;
    text.erase(from, to - from + 1);
  }
  return text;
}

}  // namespace Util
