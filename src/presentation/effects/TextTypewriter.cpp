/*
 * Types a text into a label, at most one letter a frame. `Play` rewrites the text so that each
 * coloured letter carries its own tags, then resets the progress. `OnFrame` waits for the delay
 * and appends letters until `Index` reaches the end of `Data`, where `ForceDone` writes the full
 * text and calls back.
 */
#include "presentation/effects/TextTypewriter.h"

#include "engine/base/Text.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(TextTypewriter);

namespace {

constexpr std::string_view Open = "<color=", Close = "</color>";

// How many bytes the letter there has.
size_t LetterAt(std::string_view text, size_t at) {
  // UTF-8 continuation bytes have the top bits 10, so "é" counts as 2 bytes and is never cut in
  // half.
  size_t end = at + 1;
  while (end < text.size() && (text[end] & 0xC0) == 0x80) ++end;
  return end - at;
}

}  // namespace

void TextTypewriter::OnWake() {
  if (!Txt) Txt = Get<Label>();
}

void TextTypewriter::Play(std::string_view data, float delay) {
  Data = data;
  ColorConvert();
  ResetText();
  Index = 0;
  typingAmount_ = 0;
  NextTyping = Time::RealNow();
  DelayTyping = NextTyping + delay;
  // An empty text ends at once, so `OnFrame` never divides by a size of 0.
  if (Data.empty()) ForceDone();
}

void TextTypewriter::ColorConvert() {
  std::string split;
  std::string_view rest = Data;
  // `<color=red>ab</color>` becomes `<color=red>a</color><color=red>b</color>`. At a tag that
  // isn't closed, or that holds another tag, the loop stops and the rest stays as it is.
  for (size_t at; (at = rest.find(Open)) != rest.npos;) {
    const size_t begin = rest.find('>', at), end = begin == rest.npos ? begin : rest.find('<', begin);
    if (end == rest.npos || !rest.substr(end).starts_with(Close)) break;
    const std::string_view tag = rest.substr(at, begin + 1 - at), letters = rest.substr(begin + 1, end - begin - 1);
    split += rest.substr(0, at);
    for (size_t i = 0; i < letters.size(); i += LetterAt(letters, i))
      split.append(tag).append(letters.substr(i, LetterAt(letters, i))).append(Close);
    rest.remove_prefix(end + Close.size());
  }
  Data = split + std::string(rest);
}

void TextTypewriter::OnFrame() {
  const double now = Time::RealNow();
  if (!IsTyping() || now < DelayTyping) return;
  if (now >= NextTyping) {
    NextTyping = now + 1 / Speed;
    TypeNext();
  }
  typingAmount_ = static_cast<float>(Index) / static_cast<float>(Data.size());
  if (!IsTyping()) ForceDone();
}

void TextTypewriter::TypeNext() {
  const std::string_view rest = std::string_view(Data).substr(Index);
  if (rest.empty()) return;
  size_t length = LetterAt(rest, 0);
  // A coloured letter is added with both its tags, so the label never shows half a tag.
  if (const size_t end = rest.find(Close); rest.starts_with(Open) && end != rest.npos) length = end + Close.size();
  Txt->Text += rest.substr(0, length);
  Index += length;
}

void TextTypewriter::ForceDone() {
  typingAmount_ = 1;
  Txt->Text = Data;
  if (CallEndTyping) CallEndTyping();
}

void TextTypewriter::ResetText() { Txt->Text.clear(); }
