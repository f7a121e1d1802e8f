#include "core/view/Labels.h"

#include "core/Hooks.h"
#include "core/view/Layout.h"
#include "engine/base/Text.h"
#include "engine/text/Font.h"

namespace Extension {

int GetTextWidth(const Label& text, std::string_view data) {
  const Font& font = Font::Find(text.Style.Font);
  float width = 0;
  for (const char32_t letter : ToUtf32(data)) width += font.Advance(letter) * text.Style.Size;
  return RoundToInt(width);
}

void SetFont(WorldText* tm, std::string_view font) {
  if (tm && !font.empty()) tm->Style.Font = font;
}

}  // namespace Extension

namespace Util {

int GetLabelLine(const Label* label) { return label ? static_cast<int>(label->Lines().Lines.size()) : 1; }

// The width first: the height depends on it.
void ResizeFreely(Label* label) {
  if (!label) return;
  Extension::SetWidth(*label, label->PreferredWidth());
  Extension::SetHeight(*label, label->PreferredHeight());
}

void UpdateResizeFreelyLabel(Label* label, float width, bool flexibleHeight) {
  if (!label) return;
  ResizeFreely(label);
  UiRect& rect = label->Area();
  if (width > rect.Size().x) return;
  Extension::SetWidth(rect, width);
  if (flexibleHeight) Extension::SetHeight(rect, label->PreferredHeight());
}

void SetResizeFreelyLabel(Label* label, std::string_view text, int width, bool flexibleHeight) {
  if (!label) return;
  label->Text = text;
  UpdateResizeFreelyLabel(label, static_cast<float>(width), flexibleHeight);
}

void UpdateFlexibleLabel(const Label* label) {
  if (label) Hooks::UpdateFlexibleLabel(label->Host());
}
void UpdateFlexibleLabel(const Component* co) {
  if (!co) return;
  for (const Label* label : co->Host().GetAllBelow<Label>(false)) UpdateFlexibleLabel(label);
}

namespace {

bool BreaksBetweenLetters(eLanguage language) {
  return language == eLanguage::JPN || language == eLanguage::CHT || language == eLanguage::THA;
}

std::vector<std::string> Letters(std::string_view text) {
  std::vector<std::string> letters;
  const std::u32string all = ToUtf32(text);
  for (size_t i = 0; i < all.size(); ++i) {
    size_t end = i;
    if (all[i] == '[') end = all.find(U']', i);
    if (end == all.npos) break;
    letters.push_back(ToUtf8(std::u32string_view(all).substr(i, end - i + 1)));
    i = end;
  }
  return letters;
}

std::vector<std::string> Words(std::string_view text) {
  std::string spaced;
  for (const char c : text) {
    if (c == '\n')
      spaced += " \n ";
    else
      spaced += c;
  }
  std::vector<std::string> words;
  for (const std::string_view word : Split(spaced, ' ')) words.emplace_back(word);
  return words;
}

}  // namespace

std::array<std::string, 2> WrapText(const Label& label, std::string_view text, float maxLineWidth, int maxLine,
                                    bool /*ignoreColorTag*/) {
  const bool letters = BreaksBetweenLetters(Hooks::Language());
  const std::string space = letters ? "" : " ";
  const auto measure = [&](std::string_view part) { return static_cast<float>(Extension::GetTextWidth(label, part)); };
  const float spaceWidth = measure(space);

  std::string fits, rest;
  float at = 0;
  int lines = 1;
  bool full = false;
  for (const std::string& part : letters ? Letters(text) : Words(text)) {
    if (!full && part.empty()) continue;
    const bool breaks = part == "\n";
    const float width = letters && part[0] == '[' ? 0 : measure(part);
    if (!full && (breaks || at + width >= maxLineWidth)) {
      if (maxLine >= 1 && ++lines > maxLine) {
        full = true;
        if (breaks) continue;
      } else {
        fits += '\n';
        at = 0;
        if (breaks) continue;
      }
    }
    (full ? rest : fits) += part + space;
    at += width + spaceWidth;
  }
  return {fits, rest};
}

}  // namespace Util
