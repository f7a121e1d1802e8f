/*
 * Lays out text without drawing it and checks where lines break, how much room they take and which
 * colour each letter gets. The layout refers to the text by the start of each line, so tags and
 * the spaces at a break still belong to some line. Real fonts are used, so the widths in the cases
 * hold for them at size 20.
 */
#include <gtest/gtest.h>

#include "engine/text/Font.h"
#include "engine/text/TextLayout.h"
#include "tools/play/GameContent.h"

namespace {

using Texts = std::vector<std::string>;

// Line by line, as a label is read back: from each start to the next.
Texts LinesOf(const std::string& text, float width, const std::string& font = "Sans") {
  const TextLayout layout = TextLayout::Of(text, {font, 20, 1}, width);
  Texts lines;
  for (size_t i = 0; i < layout.Lines.size(); ++i) {
    // The last line has no next start and runs to the end of the text. A final line break leaves
    // an empty line there.
    const size_t end = i + 1 < layout.Lines.size() ? layout.Lines[i + 1].Start : text.size();
    lines.push_back(text.substr(layout.Lines[i].Start, end - layout.Lines[i].Start));
    // A space at the end of a line belongs to its text but may hang over the width.
    EXPECT_LE(layout.Lines[i].Width, width + 0.1f) << lines.back();
  }
  return lines;
}

TEST(TextLayout, WrapsAsTheLanguageDoes) {
  const struct {
    std::string Text, Font;
    float Width;
    Texts Lines;
  } cases[] = {
      {"The squad walks home", "Sans", 120, {"The squad ", "walks home"}},
      {"one\ntwo\n", "Sans", 500, {"one\n", "two\n", ""}},
      {"", "Sans", 100, {""}},
      {"Unbreakable", "Sans", 60, {"Unbre", "akabl", "e"}},
      {"ของที่อยู่บนพื้น", "Sans th", 70, {"ของที่อยู่", "บนพื้น"}},                   // words without spaces
      {"地面に落ちている。", "Sans ja", 160, {"地面に落ちて", "いる。"}},  // by phrases
      {"地上的東西會留在原地", "Sans zh-Hant", 120, {"地上的東西會", "留在原地"}},
      {"땅에 놓인 것은", "Sans ko", 90, {"땅에 놓인 ", "것은"}},  // by words
      {"Old Ferry [Lv. 4]", "Sans", 135, {"Old Ferry ", "[Lv. 4]"}},
      {"Tiểu đội đi bộ", "Sans", 85, {"Tiểu đội ", "đi bộ"}},
      {"Отряд вернулся", "Sans", 90, {"Отряд ", "вернулся"}},
      {"a <color=#FF0000>bb cc</color> dd", "Sans", 45, {"a <color=#FF0000>bb ", "cc</color> ", "dd"}},
      {"aa <color=#FF0000>bb</color> x < y", "Sans", 42, {"aa ", "<color=#FF0000>bb</color> x ", "< y"}},
  };
  // A word wider than the line is cut between letters, and tags take up no width.
  for (const auto& [text, font, width, lines] : cases) EXPECT_EQ(LinesOf(text, width, font), lines);
}

TEST(TextLayout, MeasuresLettersAndLines) {
  const TextLayout one = TextLayout::Of("Damage", {"Sans", 20, 1}),
                   two = TextLayout::Of("Damage\nx", {"Sans", 20, 1.5f});
  float sum = 0;
  // Advances are given for size 1, hence the 20.
  for (const char32_t letter : std::u32string(U"Damage")) sum += Font::Find("Sans").Advance(letter) * 20;
  EXPECT_NEAR(one.Width, sum, 0.5f);
  EXPECT_NEAR(one.Height, 20 * 1.362f, 0.01f);
  // The spacing counts between lines, not for the first: 1 + 1.5 line heights.
  EXPECT_NEAR(two.Height, 20 * 1.362f * 2.5f, 0.01f);
  EXPECT_EQ(TextLayout::Of("<color=#FF0000FF>Damage</color>", {"Sans", 20, 1}).Width, one.Width);
  EXPECT_EQ(Font::Find("Sans").Advance(U'\U0010FFFF'), 0);

  const TextLayout wrapped = TextLayout::Of("walks home", {"Sans", 20, 1}, 70);
  EXPECT_EQ(wrapped.Lines.size(), 2u);
  // The natural width is the one the text would have without wrapping.
  EXPECT_NEAR(wrapped.NaturalWidth, TextLayout::Of("walks home", {"Sans", 20, 1}).Width, 0.01f);
  // What a text needs is always enough for it.
  EXPECT_EQ(TextLayout::Of("walks home", {"Sans", 20, 1}, wrapped.NaturalWidth).Lines.size(), 1u);
}

TEST(TextLayout, PaintsWhatStandsBetweenTags) {
  const TextLayout layout = TextLayout::Of("a<color=#FF0000>b<color=#00FF0080>c</color>d</color>e", {});
  std::string paints;
  for (const auto& glyph : layout.Glyphs)
    paints += glyph.Paint == TextLayout::OwnColor ? "own " : layout.Paints[glyph.Paint].ToText() + " ";
  EXPECT_EQ(paints, "own #FF0000 #00FF0080 #FF0000 own ");
}

TEST(TextLayout, ASoftHyphenShowsOnlyWhereALineEndsInIt) {
  const TextStyle style{"Sans", 20, 1};
  const TextLayout whole = TextLayout::Of("Werk\u00ADbank", style),
                   broken = TextLayout::Of("Werk\u00ADbank", style, 70);
  EXPECT_EQ(whole.Glyphs.size(), 8u);
  // Eight letters and the hyphen, which stands fifth, after \"Werk\", and counts in the width of
  // its line.
  ASSERT_EQ(broken.Glyphs.size(), 9u);
  EXPECT_EQ(broken.Glyphs[4].Index, TextLayout::Of("-", style).Glyphs[0].Index);
  EXPECT_NEAR(broken.Lines[0].Width, TextLayout::Of("Werk-", style).Width, 1);

  // Set up before the layouts below ask for the font \"Stencil\", and kept until they are done.
  const GameContent content;
  EXPECT_EQ(TextLayout::Of("Werk\u00ADbank", {"Stencil"}).Width, TextLayout::Of("Werkbank", {"Stencil"}).Width)
      << "a font that has none keeps the word";
}

}  // namespace
