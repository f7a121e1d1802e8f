#pragma once

#include <string>
#include <string_view>
#include <vector>

class Face;

// A font is a list of faces that are asked in turn, so that every language shows in every font. There are
//   "Sans"      Noto Sans, for running text
//   "SansBold"  the same, bold, for values
//   "Stencil"   the game's display face, for titles, labels and damage
// A language behind the name ("Sans ja") fixes the form of letters that languages draw differently; without one they
// follow the player's.
//
// The display face is the resource "Fonts/Stencil.ttf". Its capitals are 714 units high on an em of 1000, as in Noto
// Sans, so that both stand in for each other at one size; its small letters show the capitals. A text that needs a
// letter it lacks is set in "SansBold" as a whole: no word mixes the two.
class Font {
 public:
  // Fonts stay loaded. An unknown name is an error, and gives "Sans".
  static const Font& Find(std::string_view name);

  // The player's language is given as "en", "ja", "ko", "zh-Hant" or "th".
  static void Language(std::string_view code);
  static int Revision();  // The revision changes with the language, which makes earlier layouts out of date.

  const std::string& Language() const;
  float LineHeight() const { return Ascent + Descent; }
  float Advance(char32_t letter) const;  // A letter that no face has gives 0.

  // `FaceOf` picks the face that shows a letter. Spaces and marks stay in `last`, the face of the letter before.
  const Face& FaceOf(char32_t letter, const Face* last = nullptr) const;
  const Font& For(std::string_view text) const;  // `For` gives this font, or its stand-in if the text needs that.

  // Ascent and descent are shares of the font size. They are the same for all fonts and scripts, so that lines are
  // spaced alike in every language.
  static constexpr float Ascent = 1.069f, Descent = 0.293f;

 private:
  std::vector<const Face*> faces_;
  std::string language_;
  const Font* standIn_ = nullptr;
};
