/*
 * Turns a font's name into a list of faces and tells which of them shows a letter. `Font::Find`
 * builds a font at its first request from the table of looks, and `FindFace` lets fonts share
 * their faces. The player's language is kept here once for all; a font without a language of its
 * own reads it at each call, so a change needs no new fonts. The maps are filled without a lock,
 * so calls must not overlap.
 */
#include "engine/text/Font.h"

#include <algorithm>
#include <map>
#include <memory>

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/text/Face.h"

namespace {

struct Look {
  std::string_view Name;
  std::vector<std::string_view> Files;
  std::string_view StandIn;
};

const Look looks[] = {
    {"Sans", {"NotoSans-Regular.ttf", "NotoSansThai-Regular.ttf", "NotoSansCJK-Regular.ttc"}, ""},
    {"SansBold", {"NotoSans-Bold.ttf", "NotoSansThai-Bold.ttf", "NotoSansCJK-Bold.ttc"}, ""},
    {"Stencil", {"Stencil.ttf"}, "SansBold"},
};

std::string playersLanguage = "en";
int revision = 0;

// The map's keys are views, so the names must last as long as the program, as the literals in
// `looks` do. A file that failed stays as null: it is reported once and not tried again.
const Face* FindFace(std::string_view file) {
  static std::map<std::string_view, std::unique_ptr<Face>> faces;
  const auto [at, isNew] = faces.try_emplace(file);
  if (isNew && !(at->second = Face::Open(file))) Log::Warning("no font file " + std::string(file));
  return at->second.get();
}

// Marks, joiners and spaces look the same everywhere, or belong to the letter before them.
bool GoesAlong(char32_t letter) {
  return letter == ' ' || letter == 0xA0 || (letter >= 0x300 && letter < 0x370) ||
         (letter >= 0x200B && letter < 0x2010);
}

}  // namespace

const Font& Font::Find(std::string_view name) {
  static std::map<std::string, Font, std::less<>> fonts;
  if (const auto at = fonts.find(name); at != fonts.end()) return at->second;

  // "Sans ja" parts at 4 into the look "Sans" and the language "ja"; without a space the whole
  // name is the look.
  const size_t space = std::min(name.find(' '), name.size());
  const auto look = std::ranges::find(looks, name.substr(0, space), &Look::Name);
  if (look == std::end(looks)) {
    Log::Error("no font " + std::string(name));
    return Find("Sans");
  }
  Font& font = fonts[std::string(name)];
  font.language_ = Trim(name.substr(space));
  for (const std::string_view file : look->Files)
    if (const Face* const face = FindFace(file)) font.faces_.push_back(face);
  if (!look->StandIn.empty()) font.standIn_ = &Find(std::string(look->StandIn) + std::string(name.substr(space)));
  return font;
}

void Font::Language(std::string_view code) {
  // Setting the same language again must not raise the revision, or every layout would be made
  // anew.
  if (code == playersLanguage) return;
  playersLanguage = code;
  ++revision;
}

int Font::Revision() { return revision; }

const std::string& Font::Language() const { return language_.empty() ? playersLanguage : language_; }

float Font::Advance(char32_t letter) const {
  for (const Face* face : faces_)
    if (const uint32_t glyph = face->GlyphOf(letter)) return face->Advance(glyph);
  return standIn_ ? standIn_->Advance(letter) : 0;
}

const Face& Font::FaceOf(char32_t letter, const Face* last) const {
  if (last && GoesAlong(letter) && last->GlyphOf(letter)) return *last;
  for (const Face* face : faces_)
    if (face->GlyphOf(letter)) return *face;
  // If no face has the letter, the first one takes it and shows its glyph 0.
  return *faces_.front();
}

const Font& Font::For(std::string_view text) const {
  if (!standIn_) return *this;
  constexpr char32_t softHyphen = 0xAD;  // Where it shows at all, a dash is drawn for it.
  const auto has = [this](char32_t letter) {
    return letter <= ' ' || letter == softHyphen ||
           std::ranges::any_of(faces_, [letter](const Face* f) { return f->GlyphOf(letter) != 0; });
  };
  return std::ranges::all_of(ToUtf32(text), has) ? *this : *standIn_;
}
