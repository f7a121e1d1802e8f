/*
 * Builds the two key pairs from hex settings of the build. `FromHex` is `consteval` and the pairs
 * are `constinit`, so they are ready before any dynamic initialisation that might use them.
 */
#include "core/text/DataSecurity.h"

#include <string_view>

namespace {

// A setting of the wrong length or with other characters doesn't compile.
template <size_t Size>
consteval std::array<uint8_t, Size> FromHex(std::string_view hex) {
  if (hex.size() != 2 * Size) throw "a key has 64 hex digits, its start value 32";
  const auto digit = [](char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    throw "not a hex digit";
  };
  std::array<uint8_t, Size> bytes{};
  // The first digit of a pair is the high half: "1F" gives 1 * 16 + 15 = 31.
  for (size_t i = 0; i < Size; ++i) bytes[i] = static_cast<uint8_t>(digit(hex[2 * i]) * 16 + digit(hex[2 * i + 1]));
  return bytes;
}

}  // namespace

constinit const DataSecurity DataSecurity::Tables{FromHex<32>(TABLE_KEY), FromHex<16>(TABLE_IV)};
constinit const DataSecurity DataSecurity::Save{FromHex<32>(SAVE_KEY), FromHex<16>(SAVE_IV)};
