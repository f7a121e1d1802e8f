#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Resources.h"

// These functions convert texts that are stored outside the game, where they may get damaged. A text that can't be read
// gives no value, which must never be taken for an empty text.

namespace Util {

// An encrypted text is the Base64 of the AES-256-CBC ciphertext of its UTF-16LE bytes. An empty text stays empty both
// ways.
std::string EncryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                          const std::array<uint8_t, 16>& rgbIV);
std::optional<std::string> DecryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                                         const std::array<uint8_t, 16>& rgbIV);

}  // namespace Util

namespace Extension {

// A compressed text is the Base64 of its UTF-8 length (four bytes, lowest first) and a GZip member with the text.
std::string CompressString(std::string_view value);
std::optional<std::string> DecompressString(std::string_view value);

}  // namespace Extension

namespace Util {

// `LoadJson` fills a new record from a JSON resource. It gives null if the resource is missing or broken, and logs a
// broken one.
template <class T>
std::unique_ptr<T> LoadJson(std::string_view filename, bool decompress = false) {
  std::optional<std::string> text = Resources::Text(filename);
  if (!text || text->empty()) return nullptr;
  if (decompress) text = Extension::DecompressString(*text);
  auto record = std::make_unique<T>();
  std::string error = "broken compressed text";
  if (text && Json::Read(*text, *record, error)) return record;
  Log::Error(std::string(filename) + ": " + error);
  return nullptr;
}

}  // namespace Util
