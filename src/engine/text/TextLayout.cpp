/*
 * Sets a text in lines: colour tags are taken out, each paragraph is shaped into one row of
 * glyphs, and the row is cut where lines must end. `RunsOf` parts a paragraph by face and script,
 * `Shape` turns each run into glyphs, and if the row is too wide, `Paragraph` walks the places
 * from `BreaksOf`. Places are bytes of the plain text until `AddLine` turns a line's start into a
 * byte of the source. The shaping buffer and the break iterators are shared, so calls must not
 * overlap.
 */
#include "engine/text/TextLayout.h"

#include <hb.h>
#include <unicode/brkiter.h>
#include <unicode/utf8.h>

#include <algorithm>
#include <map>
#include <memory>

#include "engine/text/Face.h"
#include "engine/text/Font.h"
#include "engine/text/RichText.h"

namespace {

// Measures are already scaled to the font size. Along a paragraph `Letter` never falls, which the
// search in `GlyphAt` needs.
struct Shaped {
  const Face* From;
  uint32_t Index;
  size_t Letter;  // the byte in the plain text where its cluster begins
  float Advance;
  Vec2 Offset;
  bool Blank;
  bool SoftHyphen;
};

// A stretch of text in one face and script.
struct Run {
  size_t Start, End;
  const Face* From;
  hb_script_t Script;
};

// Letters without a script of their own, such as commas and spaces, join the run before them. A
// run that begins with such letters takes the script of the first letter that has one, so "(a" is
// one Latin run.
std::vector<Run> RunsOf(std::string_view text, size_t start, size_t end, const Font& font) {
  std::vector<Run> runs;
  hb_unicode_funcs_t* const unicode = hb_unicode_funcs_get_default();
  for (size_t next = start; start < end; start = next) {
    UChar32 letter = 0;
    // This moves `next` behind the letter, and broken UTF-8 is read as U+FFFD, so the loop gets
    // ahead on any input.
    U8_NEXT_OR_FFFD(text.data(), next, end, letter);
    const Face* const face = &font.FaceOf(letter, runs.empty() ? nullptr : runs.back().From);
    const hb_script_t script = hb_unicode_script(unicode, letter);
    const bool anyScript = script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED;
    const bool begins = runs.empty() || runs.back().From != face;
    if (begins || (!anyScript && runs.back().Script != script && runs.back().Script != HB_SCRIPT_COMMON))
      runs.push_back({start, start, face, anyScript ? HB_SCRIPT_COMMON : script});
    else if (!anyScript)
      runs.back().Script = script;
    runs.back().End = next;
  }
  return runs;
}

void Shape(std::string_view text, const Run& run, const Font& font, float size, std::vector<Shaped>& to) {
  static hb_buffer_t* const buffer = hb_buffer_create();
  hb_buffer_clear_contents(buffer);
  // The shaper gets the whole text with the run marked in it. It can thus take the neighbours into
  // account, and its clusters count from the start of the text, as `Letter` requires.
  hb_buffer_add_utf8(buffer, text.data(), static_cast<int>(text.size()), static_cast<unsigned>(run.Start),
                     static_cast<int>(run.End - run.Start));
  hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
  hb_buffer_set_script(buffer, run.Script);
  // The language chooses between the forms that one letter has in different languages.
  hb_buffer_set_language(buffer, hb_language_from_string(font.Language().c_str(), -1));
  hb_shape(run.From->Shaper(), buffer, nullptr, 0);

  unsigned count = 0;
  const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(buffer, &count);
  const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, nullptr);
  int em = 0;
  hb_font_get_scale(run.From->Shaper(), &em, nullptr);
  // With an em of 65536 and size 17, an advance of 32768 becomes 8.5.
  const float unit = size / static_cast<float>(em);
  for (unsigned i = 0; i < count; ++i)
    to.push_back({run.From, glyphs[i].codepoint, glyphs[i].cluster, places[i].x_advance * unit,
                  Vec2(places[i].x_offset, places[i].y_offset) * unit, text[glyphs[i].cluster] == ' ',
                  text.substr(glyphs[i].cluster).starts_with("\u00AD")});
}

bool IsHangul(UChar32 letter) { return letter >= 0xAC00 && letter <= 0xD7A3; }

// An abbreviation stays with its number, as in "Lv. 4". `at` is where the number would begin.
bool IsNumbered(std::string_view text, size_t at) {
  constexpr size_t longest = 5;  // with its full stop and the space
  // In "Lv. 4" the number is at 4 and the word begins at 0, so 4 is within 5 and they stay
  // together; in "Level. 4" it is 7, and the line may end there. If no space or bracket is found,
  // the search result plus one wraps round to 0.
  if (at < 3 || at == text.size() || text[at] < '0' || text[at] > '9' || text.substr(at - 2, 2) != ". ") return false;
  return at - (text.find_last_of(" [(", at - 3) + 1) <= longest;
}

// Where a line may end, as places in the text, the end of the stretch included.
std::vector<size_t> BreaksOf(std::string_view text, size_t start, size_t end, const std::string& language) {
  static std::map<std::string, std::unique_ptr<icu::BreakIterator>> iterators;
  UErrorCode status = U_ZERO_ERROR;
  auto& iterator = iterators[language];
  // Japanese is set by phrases, though the rules would part nearly any two letters.
  const char* const locale = language == "ja" ? "ja@lw=phrase" : language.c_str();
  if (!iterator) iterator.reset(icu::BreakIterator::createLineInstance(icu::Locale(locale), status));
  const std::string_view part = text.substr(start, end - start);
  UText source = UTEXT_INITIALIZER;
  utext_openUTF8(&source, part.data(), static_cast<int64_t>(part.size()), &status);
  // If breaking fails, the end is the sole break, and `Paragraph` then cuts the text between
  // letters.
  if (!iterator || U_FAILURE(status)) return {end};

  std::vector<size_t> breaks;
  iterator->setText(&source, status);
  for (int32_t at = iterator->next(); at != icu::BreakIterator::DONE; at = iterator->next()) {
    // Korean is set by words, though the rules would part every two syllables.
    UChar32 before = 0, after = 0;
    // The macros move the index they are given, so they work on copies of `at`.
    int32_t back = at, ahead = at;
    const auto size = static_cast<int32_t>(part.size());
    U8_PREV_OR_FFFD(part.data(), 0, back, before);
    if (at < size) U8_NEXT_OR_FFFD(part.data(), ahead, size, after);
    // At the end `after` is still 0 and no number follows, so the end itself is always kept.
    if ((!IsHangul(before) || !IsHangul(after)) && !IsNumbered(part, at)) breaks.push_back(start + at);
  }
  utext_close(&source);
  return breaks;
}

class Setter {
 public:
  // The added hundredth absorbs rounding, so that a text given exactly its natural width does not
  // wrap.
  Setter(const RichText& text, const Font& font, const TextStyle& style, float width)
      : text_(text),
        font_(font),
        size_(style.Size),
        step_(font.LineHeight() * style.LineSpacing),
        width_(width + .01f) {}

  TextLayout Set() {
    size_t start = 0;
    // With `<=` an empty text still gets a line, and so does the empty paragraph after a final
    // line break.
    for (size_t end; start <= text_.Plain.size(); start = end + 1) {
      end = std::min(text_.Plain.find('\n', start), text_.Plain.size());
      Paragraph(start, end);
    }
    made_.Paints = text_.Paints;
    // The first line counts in full and each further one adds a step: three lines of size 10 at
    // spacing 1 are 40.86 high.
    made_.Height = (font_.LineHeight() + step_ * static_cast<float>(made_.Lines.size() - 1)) * size_;
    return std::move(made_);
  }

 private:
  void Paragraph(size_t start, size_t end) {
    shaped_.clear();
    for (const Run& run : RunsOf(text_.Plain, start, end, font_)) Shape(text_.Plain, run, font_, size_, shaped_);
    const float natural = WidthOf(0, shaped_.size());
    made_.NaturalWidth = std::max(made_.NaturalWidth, natural);
    size_t from = 0;
    if (natural > width_) {
      size_t fits = 0;
      for (const size_t place : BreaksOf(text_.Plain, start, end, font_.Language())) {
        const size_t next = GlyphAt(place);
        if (WidthOf(from, next) > width_) {
          // The line ends at the last break that still fitted. If breaks lie at widths 6, 9 and 14
          // and the room is 10, it ends at 9, and the next line begins with the 5 that are left.
          if (fits > from) AddLine(from, fits, start), from = fits;
          // What is left may be a single word that is still too wide. It is cut until the rest
          // fits, and that rest stays open for the words that follow. If `CutAt` reaches `next`,
          // there is nothing left to part.
          for (size_t cut; WidthOf(from, next) > width_ && (cut = CutAt(from, next)) < next; from = cut) {
            AddLine(from, cut, start);
            made_.CutsWord = true;
          }
        }
        fits = next;
      }
    }
    AddLine(from, shaped_.size(), start);
  }

  size_t GlyphAt(size_t letter) const {
    // A place inside a cluster, such as a ligature, gives the first glyph after it.
    return std::ranges::lower_bound(shaped_, letter, {}, &Shaped::Letter) - shaped_.begin();
  }

  bool EndsInDash(size_t from, size_t to) const {
    // A soft hyphen at the very end of a paragraph gets no dash, because no part of a word
    // follows.
    return to > from && to < shaped_.size() && shaped_[to - 1].SoftHyphen;
  }

  Shaped Dash() const {
    std::vector<Shaped> dash;
    Shape("-", RunsOf("-", 0, 1, font_).front(), font_, size_, dash);
    return dash.front();
  }

  // Trailing blanks are left out, so a space may hang over the edge without forcing a new line.
  float WidthOf(size_t from, size_t to) const {
    float width = EndsInDash(from, to) ? Dash().Advance : 0;
    while (to > from && shaped_[to - 1].Blank) --to;
    for (; from < to; ++from) width += shaped_[from].Advance;
    return width;
  }

  // As much of a too long word as fits, at least one letter.
  size_t CutAt(size_t from, size_t to) const {
    size_t cut = from;
    for (size_t i = from + 1; i <= to; ++i) {
      // Glyphs with the same `Letter` belong to one cluster, such as a letter and its mark, and
      // must not be parted.
      if (i < to && shaped_[i].Letter == shaped_[i - 1].Letter) continue;
      // Without the first condition a letter wider than the line would give an empty cut, and no
      // progress.
      if (cut > from && WidthOf(from, i) > width_) break;
      cut = i;
    }
    return cut;
  }

  void AddLine(size_t from, size_t to, size_t paragraph) {
    // An empty paragraph has no glyph to ask, so its line starts where the paragraph does.
    const size_t start = from < shaped_.size() ? shaped_[from].Letter : paragraph;
    // Baselines are negative, as y runs up from the top edge: at size 10 and spacing 1 they lie at
    // -10.69 and -24.31.
    const float baseline = -(font_.Ascent + step_ * static_cast<float>(made_.Lines.size())) * size_;
    const float width = WidthOf(from, to);
    // The first line begins at 0 in the source, whatever tags stand there.
    made_.Lines.push_back({made_.Lines.empty() ? 0 : text_.LineStart(start), made_.Glyphs.size(), width, baseline});
    made_.Width = std::max(made_.Width, width);
    const bool dashed = EndsInDash(from, to);
    for (float x = 0; from < to; x += shaped_[from++].Advance) {
      const Shaped glyph = dashed && from + 1 == to ? Dash() : shaped_[from];
      // The colour is looked up by the replaced glyph, since the dash was shaped from a text of
      // its own and its `Letter` is 0 there.
      const int paint = text_.SpanAt(shaped_[from].Letter).Paint;
      if (!glyph.Blank && !glyph.SoftHyphen)
        made_.Glyphs.push_back({glyph.From, glyph.Index, Vec2(x, baseline) + glyph.Offset, paint});
    }
  }

  const RichText& text_;
  const Font& font_;
  const float size_, step_, width_;
  std::vector<Shaped> shaped_;
  TextLayout made_;
};

}  // namespace

TextLayout TextLayout::Of(std::string_view text, const TextStyle& style, float width) {
  const RichText rich(text);
  return Setter(rich, Font::Find(style.Font).For(rich.Plain), style, width).Set();
}
