/*
 * Trims, splits and converts text. The conversions share two helpers: `NextOf` decodes one UTF-8
 * character and replaces broken input, and `Write` encodes one. Most of them write through a bare
 * pointer into a string sized for the worst case, then cut it to what was used. Trimmed and split
 * results point into the caller's text and must not outlive it.
 */
#include "engine/base/Text.h"

namespace {

constexpr char32_t Broken = 0xFFFD;

// `at` must be inside the text. It moves on by at least one byte, so the callers' loops end. A
// byte that doesn't continue the sequence is left for the next call: E2 41 gives U+FFFD and then
// "A".
char32_t NextOf(std::string_view text, size_t& at) {
  const auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
  const unsigned first = byte(at++);
  if (first < 0x80) return first;
  const int more = first >= 0xF0 && first < 0xF5 ? 3 : first >= 0xE0 ? 2 : first >= 0xC2 ? 1 : 0;
  if (more == 0 || first >= 0xF5) return Broken;
  // The mask keeps the payload of the first byte: five bits with one byte to follow, four with
  // two, three with three.
  char32_t c = first & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    if (at >= text.size() || (byte(at) & 0xC0) != 0x80) return Broken;
    c = (c << 6) | (byte(at++) & 0x3F);
  }
  // A character spelled with more bytes than it needs is broken too: E0 80 80 would decode to 0,
  // which is below 0x800.
  const char32_t least = more == 3 ? 0x10000 : more == 2 ? 0x800 : 0x80;
  return c < least || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000) ? Broken : c;
}

char* Write(char* to, char32_t c) {
  if (c < 0x80) {
    *to = static_cast<char>(c);
    return to + 1;
  }
  // U+20AC needs two more bytes: 0xE0 | 2 gives E2, and the lower twelve bits give 82 and AC.
  const int more = c < 0x800 ? 1 : c < 0x10000 ? 2 : 3;
  constexpr unsigned char marks[] = {0, 0xC0, 0xE0, 0xF0};
  *to++ = static_cast<char>(marks[more] | (c >> (6 * more)));
  for (int i = more - 1; i >= 0; --i) *to++ = static_cast<char>(0x80 | ((c >> (6 * i)) & 0x3F));
  return to;
}

}  // namespace

std::string_view Trim(std::string_view text) {
  constexpr std::string_view blank = " \t\r\n";
  const size_t from = text.find_first_not_of(blank);
  return from == text.npos ? std::string_view() : text.substr(from, text.find_last_not_of(blank) + 1 - from);
}

std::string ToUpper(std::string_view text) {
  std::string upper(text);
  for (char& c : upper) c = c >= 'a' && c <= 'z' ? static_cast<char>(c - 32) : c;
  return upper;
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
  std::vector<std::string_view> parts;
  for (size_t from = 0;;) {
    const size_t to = text.find(separator, from);
    // Without a further separator `to` is `npos`, and `substr` cuts the huge length down to the
    // rest.
    parts.push_back(text.substr(from, to - from));
    if (to == text.npos) return parts;
    from = to + 1;
  }
}

std::u32string ToUtf32(std::string_view text) {
  std::u32string out;
  out.reserve(text.size());
  for (size_t at = 0; at < text.size();) out += NextOf(text, at);
  return out;
}

std::u16string ToUtf16(std::string_view text) {
  // One unit per byte is enough, since only a four-byte sequence gives two units.
  std::u16string out(text.size(), u'\0');
  char16_t* to = out.data();
  for (size_t at = 0; at < text.size();) {
    while (at < text.size() && static_cast<unsigned char>(text[at]) < 0x80) *to++ = text[at++];  // most of a save
    // The run above may have reached the end, where `NextOf` must not be called.
    if (at == text.size()) break;
    const char32_t c = NextOf(text, at);
    if (c < 0x10000) {
      *to++ = static_cast<char16_t>(c);
    } else {
      *to++ = static_cast<char16_t>(0xD800 + ((c - 0x10000) >> 10));
      *to++ = static_cast<char16_t>(0xDC00 + ((c - 0x10000) & 0x3FF));
    }
  }
  out.resize(static_cast<size_t>(to - out.data()));
  return out;
}

std::string ToUtf8(std::u32string_view text) {
  std::string out(4 * text.size(), '\0');
  char* to = out.data();
  for (const char32_t c : text) to = Write(to, c);
  out.resize(static_cast<size_t>(to - out.data()));
  return out;
}

std::string ToUtf8(std::u16string_view text) {
  // A single unit takes three bytes at most, and a pair takes four for its two units.
  std::string out(3 * text.size(), '\0');
  char* to = out.data();
  for (size_t i = 0; i < text.size(); ++i) {
    const char32_t c = text[i];
    const bool high = c >= 0xD800 && c < 0xDC00, pair = high && i + 1 < text.size() && (text[i + 1] & 0xFC00) == 0xDC00;
    // A pair uses up a second unit, hence the `++i`; half a pair on its own becomes U+FFFD.
    if (pair)
      to = Write(to, 0x10000 + ((c - 0xD800) << 10) + (text[++i] - 0xDC00));
    else
      to = Write(to, c >= 0xD800 && c < 0xE000 ? Broken : c);
  }
  out.resize(static_cast<size_t>(to - out.data()));
  return out;
}
