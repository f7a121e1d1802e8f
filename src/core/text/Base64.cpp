/*
 * Encodes and decodes through OpenSSL's block functions. `Read` strips white space and checks
 * length and padding before decoding, and corrects the size afterwards, since the decoder counts
 * padding as data.
 */
#include "core/text/Base64.h"

#include <openssl/evp.h>

#include <algorithm>

namespace Base64 {

constexpr size_t LongestText = 64 << 20;  // No stored text comes near this.

std::string Write(const Bytes& bytes) {
  // Each started group of 3 bytes takes 4 characters, and OpenSSL adds a zero byte: 4 bytes need 8
  // + 1.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(EVP_EncodeBlock(reinterpret_cast<uint8_t*>(text.data()), bytes.data(), static_cast<int>(bytes.size())));
  return text;
}

std::optional<Bytes> Read(std::string_view stored) {
  std::string text(stored);
  std::erase_if(text, [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); });
  const size_t padding = text.size() - std::min(text.size(), text.find_last_not_of('=') + 1);
  // OpenSSL would read a "=" inside the text as a zero.
  if (text.empty() || text.size() > LongestText || text.size() % 4 || padding > 2 ||
      text.find('=') < text.size() - padding)
    return std::nullopt;
  Bytes bytes(text.size() / 4 * 3);
  const int size =
      EVP_DecodeBlock(bytes.data(), reinterpret_cast<const uint8_t*>(text.data()), static_cast<int>(text.size()));
  if (size < 0) return std::nullopt;
  // The decoder returns 3 bytes for "QQ=="; less the 2 padding characters, 1 is left.
  bytes.resize(static_cast<size_t>(size) - padding);
  return bytes;
}

}  // namespace Base64
