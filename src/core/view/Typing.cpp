/*
 * Types a text into a label by tweening the number of letters shown. `LetterStarts` lists the
 * places where the text may be cut, so that neither a letter nor a tag is split.
 */
#include "core/view/Typing.h"

#include "engine/text/RichText.h"
#include "engine/ui/Label.h"

namespace {

// Where each letter begins in the text as given, and then where that ends.
std::vector<size_t> LetterStarts(std::string_view text) {
  const RichText rich(text);
  std::vector<size_t> starts;
  for (size_t byte = 0; byte < rich.Plain.size(); ++byte) {
    // In UTF-8 the later bytes of a letter have the form 10xxxxxx, so a letter of two bytes gives
    // one start.
    const bool continuesLetter = (rich.Plain[byte] & 0xC0) == 0x80;
    if (!continuesLetter) starts.push_back(rich.LineStart(byte));
  }
  starts.push_back(text.size());
  return starts;
}

}  // namespace

Tween Util::PlayTweenText(Label* label, std::string text, float secondsPerLetter) {
  std::vector<size_t> starts = LetterStarts(text);
  // The last entry is the end of the text, not a letter. "abc" gives 0, 1, 2, 3 and so 3 letters;
  // at 1.6 the count rounds to 2 and "ab" is shown. This must be read before `starts` is moved
  // away.
  const auto letters = static_cast<float>(starts.size() - 1);
  const auto show = [text = std::move(text), starts = std::move(starts)](Label& on, float typed) {
    on.Text.assign(text, 0, starts.at(static_cast<size_t>(RoundToInt(typed))));
  };
  return Tween::Play(label, 0.f, letters, letters * secondsPerLetter, show).RealTime();
}
