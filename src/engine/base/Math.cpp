/*
 * Turns colours into hexadecimal text and back, with two digits to a channel.
 */
#include "engine/base/Math.h"

#include <cstdio>

bool Color::FromText(std::string_view text, Color& to) {
  if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return false;
  float parts[4] = {0, 0, 0, 1};
  for (size_t i = 1; i < text.size(); ++i) {
    const char c = text[i];
    const int digit = c >= '0' && c <= '9' ? c - '0' : (c | 32) >= 'a' && (c | 32) <= 'f' ? (c | 32) - 'a' + 10 : -1;
    if (digit < 0) return false;
    float& part = parts[(i - 1) / 2];
    // The first digit of a pair stands at an odd index and counts sixteenfold: "80" gives 8 / 255
    // * 16 + 0 / 255, about 0.502.
    part = i % 2 ? digit / 255.f * 16 : part + digit / 255.f;
  }
  to = {parts[0], parts[1], parts[2], parts[3]};
  return true;
}

std::string Color::ToText() const {
  char text[10];
  const auto byte = [](float v) { return static_cast<unsigned>(RoundToInt(Clamp01(v) * 255)); };
  std::snprintf(text, sizeof text, "#%02X%02X%02X%02X", byte(r), byte(g), byte(b), byte(a));
  // Only an alpha of exactly 1 is left out; 0.999 is still written, as "FF".
  return a == 1 ? std::string(text, 7) : text;
}
