#pragma once

#include <array>
#include <string>
#include <string_view>
#include <vector>

#include "engine/text/WorldText.h"
#include "engine/ui/Label.h"

// These helpers measure and fit the texts of labels.

namespace Extension {

int GetTextWidth(const Label& text, std::string_view data);  // `data` is measured in the label's font.
inline std::vector<std::string> GetLineStrings(const Label& text) { return text.LineTexts(); }
void SetFont(WorldText* tm, std::string_view font);

}  // namespace Extension

namespace Util {

int GetLabelLine(const Label* label);  // The result is the number of lines, or 1 for a null label.
void ResizeFreely(Label* label);       // The label becomes as large as its text.
// The label becomes as large as its text, but no wider than `width`. With `flexibleHeight`, it then grows as high as
// the wrapped text.
void UpdateResizeFreelyLabel(Label* label, float width, bool flexibleHeight);
void SetResizeFreelyLabel(Label* label, std::string_view text, int width, bool flexibleHeight);
void UpdateFlexibleLabel(const Label* label);
// This overload updates all active flexible labels on the object and below.
void UpdateFlexibleLabel(const Component* co);

// `WrapText` returns the first `maxLine` lines of a text, with their line breaks, and the rest. Languages without
// spaces break between letters, where tags in brackets take no room; the others break between words.
std::array<std::string, 2> WrapText(const Label& label, std::string_view text, float maxLineWidth, int maxLine,
                                    bool ignoreColorTag = false);

}  // namespace Util
