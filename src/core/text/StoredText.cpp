/*
 * Turns texts into Base64 for storage and back, either encrypted or compressed. Encrypting goes
 * from UTF-8 over UTF-16 and AES to Base64 in pieces, while decrypting takes the whole text at
 * once; both need the same key and IV. Compressing puts the length in front of the GZip member,
 * and decompressing sizes its result by it. Both ways of reading give no value for damage they
 * notice.
 */
#include "core/text/StoredText.h"

#include <openssl/evp.h>
#include <zlib.h>

#include <algorithm>
#include <bit>
#include <cstring>
#include <memory>
#include <vector>

#include "core/text/Base64.h"
#include "engine/base/Text.h"

static_assert(std::endian::native == std::endian::little, "lengths and UTF-16 units are stored lowest byte first");

namespace {

using Base64::Bytes;
using Cipher = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

// No stored text comes near this; only a damaged length asks for more.
constexpr uint32_t LongestText = 64 << 20;
// 15 is the largest window, and adding 16 picks the GZip wrapper, for writing as well as for
// reading.
constexpr int GZipMember = 15 + 16;  // how zlib is told to expect one

}  // namespace

// Piece by piece: for a save of some megabytes, fresh memory would cost more than all of the work.
std::string Util::EncryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                                const std::array<uint8_t, 16>& rgbIV) {
  // 24 units are 48 bytes, which is three AES blocks and 64 Base64 characters. Pieces made of such
  // groups get no "=" at the end, so their Base64 can simply be strung together.
  constexpr size_t PieceSize = 4096, Group = 24;  // UTF-16 units that make whole blocks as well as whole Base64
  const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
  EVP_EncryptInit_ex(cipher.get(), EVP_aes_256_cbc(), nullptr, rgbKey.data(), rgbIV.data());
  std::string result;
  result.reserve(inputText.size() * 8 / 3 + 32);
  std::u16string units;
  Bytes encrypted;
  while (!inputText.empty()) {
    size_t end = std::min(PieceSize, inputText.size());
    while (end < inputText.size() && (inputText[end] & 0xC0) == 0x80) ++end;  // that character isn't over
    units += ToUtf16(inputText.substr(0, end));
    inputText.remove_prefix(end);

    // 4096 ASCII characters give 4096 units, of which 4080 are encrypted now and 16 wait for the
    // next piece. Only the last piece may break the grouping, as the padding completes its block.
    const size_t ready = inputText.empty() ? units.size() : units.size() / Group * Group;
    encrypted.resize(ready * 2 + 16);
    int size = 0, last = 0;
    EVP_EncryptUpdate(cipher.get(), encrypted.data(), &size, reinterpret_cast<const uint8_t*>(units.data()),
                      static_cast<int>(ready * 2));
    if (inputText.empty()) EVP_EncryptFinal_ex(cipher.get(), encrypted.data() + size, &last);
    encrypted.resize(static_cast<size_t>(size + last));
    result += Base64::Write(encrypted);
    units.erase(0, ready);
  }
  return result;
}

std::optional<std::string> Util::DecryptString(std::string_view inputText, const std::array<uint8_t, 32>& rgbKey,
                                               const std::array<uint8_t, 16>& rgbIV) {
  if (inputText.empty()) return std::string();
  const auto bytes = Base64::Read(inputText);
  if (!bytes || bytes->size() % 16) return std::nullopt;
  // OpenSSL may write up to a block beyond the input's length, so there are eight spare units,
  // which are 16 bytes.
  std::u16string text(bytes->size() / 2 + 8, u'\0');
  auto* const out = reinterpret_cast<uint8_t*>(text.data());
  int body = 0, end = 0;
  const Cipher cipher(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
  // The last block is held back until `EVP_DecryptFinal_ex`, which checks the padding and takes it
  // off. An odd number of bytes can't be UTF-16.
  if (!EVP_DecryptInit_ex(cipher.get(), EVP_aes_256_cbc(), nullptr, rgbKey.data(), rgbIV.data()) ||
      !EVP_DecryptUpdate(cipher.get(), out, &body, bytes->data(), static_cast<int>(bytes->size())) ||
      !EVP_DecryptFinal_ex(cipher.get(), out + body, &end) || (body + end) % 2)
    return std::nullopt;
  text.resize(static_cast<size_t>(body + end) / 2);
  return ToUtf8(text);
}

std::string Extension::CompressString(std::string_view value) {
  const uint32_t length = static_cast<uint32_t>(value.size());
  z_stream stream{};
  deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, GZipMember, 8, Z_DEFAULT_STRATEGY);
  // `deflateBound` is the most that the stream can need, so a single `deflate` with `Z_FINISH`
  // gets to the end. It must come after `deflateInit2`, whose settings it reckons with.
  Bytes bytes(sizeof length + deflateBound(&stream, value.size()));
  std::memcpy(bytes.data(), &length, sizeof length);
  stream.next_in = reinterpret_cast<uint8_t*>(const_cast<char*>(value.data()));
  stream.avail_in = static_cast<uInt>(value.size());
  stream.next_out = bytes.data() + sizeof length;
  stream.avail_out = static_cast<uInt>(bytes.size() - sizeof length);
  deflate(&stream, Z_FINISH);
  bytes.resize(sizeof length + stream.total_out);
  deflateEnd(&stream);
  return Base64::Write(bytes);
}

std::optional<std::string> Extension::DecompressString(std::string_view value) {
  const auto bytes = Base64::Read(value);
  uint32_t length = 0;
  if (!bytes || bytes->size() < sizeof length) return std::nullopt;
  std::memcpy(&length, bytes->data(), sizeof length);
  if (length > LongestText) return std::nullopt;

  std::string text(static_cast<size_t>(length), '\0');
  z_stream stream{};
  inflateInit2(&stream, GZipMember);
  stream.next_in = const_cast<uint8_t*>(bytes->data()) + sizeof length;
  stream.avail_in = static_cast<uInt>(bytes->size() - sizeof length);
  stream.next_out = reinterpret_cast<uint8_t*>(text.data());
  stream.avail_out = static_cast<uInt>(text.size());
  const int result = inflate(&stream, Z_FINISH);
  // A length below the content cuts the text and leaves the rest of the member unread.
  const bool cut = result == Z_BUF_ERROR && stream.avail_out == 0 && stream.avail_in > 0;
  inflateEnd(&stream);
  // A member that breaks off early also ends with `Z_BUF_ERROR`, but its input is used up, so it
  // gives no value.
  return result == Z_STREAM_END || cut ? std::optional(std::move(text)) : std::nullopt;
}
