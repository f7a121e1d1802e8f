#pragma once

#include <charconv>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// These helpers handle plain text. Numbers are read and written with ".", whatever the device's language.

std::string_view Trim(std::string_view text);
std::string ToUpper(std::string_view text);  // Only A to Z are affected, which suits ids and names.
std::vector<std::string_view> Split(std::string_view text, char separator);  // An empty text gives one empty part.

// The whole text has to be the number; a leading "+" is fine.
template <class T>
std::optional<T> ParseNumber(std::string_view text) {
  text = Trim(text);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T value{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(value) : std::nullopt;
}

// These functions convert between UTF-8 and the wider encodings. A broken sequence becomes U+FFFD.
std::u16string ToUtf16(std::string_view text);
std::u32string ToUtf32(std::string_view text);
std::string ToUtf8(std::u16string_view text);
std::string ToUtf8(std::u32string_view text);
