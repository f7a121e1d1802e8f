#include "core/text/SecureConverter.h"

#include <algorithm>
#include <bit>
#include <random>

#include "engine/base/Text.h"

namespace {

// No unit may turn into half of a pair: the text would no longer be one.
char16_t Scramble(char16_t unit, int32_t code) {
  const auto scrambled = static_cast<char16_t>(unit ^ code);
  return scrambled >= 0xD800 && scrambled < 0xE000 ? unit : scrambled;
}

bool IsAscii(char c) { return static_cast<signed char>(c) >= 0; }

}  // namespace

// The code is drawn only once in a process. Taken from the game's own chance, it would make the first game from a seed
// go differently from the next.
int32_t SecureConverter::XorCode() {
  static const int32_t code = [] {
    std::random_device device;
    std::uniform_int_distribution part(0, 9999);
    return part(device) + part(device) + part(device);
  }();
  return code;
}

std::u16string SecureConverter::SecureString(std::u16string data, int32_t xorCode) {
  for (char16_t& unit : data) unit = Scramble(unit, xorCode);
  return data;
}

double SecureConverter::SecureDouble(double data, int32_t xorCode) {
  return std::bit_cast<double>(SecureLong(std::bit_cast<int64_t>(data), xorCode));
}

SecureText::SecureText(std::string_view value) : value_(SecureConverter::Secure(ToUtf16(value))) {}

std::string SecureText::operator()() const {
  const int32_t code = SecureConverter::XorCode();
  std::string text(value_.size(), '\0');
  for (size_t i = 0; i < text.size(); ++i) {
    const char16_t unit = Scramble(value_[i], code);
    if (unit >= 0x80) return ToUtf8(SecureConverter::Secure(value_));
    text[i] = static_cast<char>(unit);
  }
  return text;
}

bool SecureText::operator==(std::string_view text) const {
  if (!std::ranges::all_of(text, IsAscii)) return value_ == SecureConverter::Secure(ToUtf16(text));
  const int32_t code = SecureConverter::XorCode();
  return std::ranges::equal(value_, text, {}, [&](char16_t unit) { return Scramble(unit, code); });
}
