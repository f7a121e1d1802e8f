#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Texts as they are kept outside the game. What comes back may have been damaged there: a text that can't be read gives
// nothing, and nobody may take that for an empty text.

namespace Util {

// Base64 of the AES-256-CBC ciphertext of the text's UTF-16LE bytes. An empty text stays empty both ways.
std::string EncryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                          const std::array<uint8_t, 16>& rgbIV);
std::optional<std::string> DecryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                                         const std::array<uint8_t, 16>& rgbIV);

}  // namespace Util

namespace Extension {

// Base64 of the UTF-8 length (four bytes, lowest first) and a GZip member with the text.
std::string CompressString(std::string_view value);
std::optional<std::string> DecompressString(std::string_view value);

}  // namespace Extension
