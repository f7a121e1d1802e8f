#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/WorldText.h"
#include "engine/ui/Label.h"

// Texts as they stand in labels.

namespace Extension {

int GetTextWidth(const Label& text, std::string_view data);  // in the label's font
inline std::vector<std::string> GetLineStrings(const Label& text) { return text.LineTexts(); }
void SetFont(WorldText* tm, std::string_view font);

}  // namespace Extension

namespace Util {

int GetLabelLine(const Label* label);  // how many it has; 1 for no label
void ResizeFreely(Label* label);       // as large as its text
// The same, but no wider than that; then with `flexibleHeight` as high as the wrapped text.
void UpdateResizeFreelyLabel(Label* label, float width, bool flexibleHeight);
void SetResizeFreelyLabel(Label* label, std::string_view text, int width, bool flexibleHeight);
void UpdateFlexibleLabel(const Label* label);
void UpdateFlexibleLabel(const Component* co);  // all active ones there and below

// What of a text fits, with its line breaks, and the rest beyond `maxLine` lines. Languages without spaces break
// between letters, the others between words. What stands in brackets takes no room between letters.
std::array<std::string, 2> WrapText(const Label& label, std::string_view text, float maxLineWidth, int maxLine,
                                    bool ignoreColorTag = false);

}  // namespace Util
