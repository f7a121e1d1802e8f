/*
 * Checks the text formats used for stored data: encryption, compression and JSON records read from
 * the resource folder. Texts go through a pair of functions and must come back unchanged, the
 * openssl program must be able to read the encrypted form, and damaged input must give an empty
 * optional or a null pointer. The record test moves the global resource folder to a temporary one
 * and has to put it back at its end.
 */
#include <gtest/gtest.h>

#include <cstdio>
#include <filesystem>
#include <fstream>

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "tests/Logged.h"

namespace {

constexpr std::string_view Sample = "Ложись! 엎드려 หมอบ";

// Writes the high half of a byte first, so 0xAF becomes "AF", the form openssl takes for -K and
// -iv.
std::string Hex(const auto& bytes) {
  std::string text;
  for (const uint8_t byte : bytes) text += "0123456789abcdef"[byte >> 4], text += "0123456789abcdef"[byte & 15];
  return text;
}

// Runs a shell command and reads its output until fread gives 0. A failing exit status puts
// "failed: " in front, so the comparison fails and still shows what was printed.
std::string Output(const std::string& command) {
  std::string out;
  FILE* const pipe = popen(command.c_str(), "r");
  char buffer[256];
  while (const size_t size = fread(buffer, 1, sizeof buffer, pipe)) out.append(buffer, size);
  return pclose(pipe) == 0 ? out : "failed: " + out;
}

TEST(StoredText, OpensslReadsWhatWeEncrypt) {
  const auto& [key, iv] = DataSecurity::Save;
  const auto file = std::filesystem::path(testing::TempDir()) / "encrypted.txt";
  // The stream is a temporary: it is flushed and closed at the end of this statement, before
  // openssl opens the file.
  std::ofstream(file) << Util::EncryptString(Sample, key, iv);
  // The options tell the format: AES-256 in CBC mode, Base64 on a single line, and UTF-16LE text
  // inside, which iconv turns back to UTF-8.
  EXPECT_EQ(Output("openssl enc -d -aes-256-cbc -a -A -in " + file.string() + " -K " + Hex(key) + " -iv " + Hex(iv) +
                   " | iconv -f UTF-16LE -t UTF-8"),
            Sample);
}

TEST(StoredText, ComesBackAsItWas) {
  const auto& [key, iv] = DataSecurity::Tables;
  const std::string full(8, 'x');  // fills its block, so another follows
  std::string many;                // characters of every length on the seams of the pieces
  for (int i = 0; i < 500; ++i) many += Sample;
  const std::string texts[] = {"a", full, std::string(Sample), std::string(100'000, 'z'), many};
  for (const std::string& text : texts) {
    // The line end added here must not disturb decryption, as a file may end with one.
    EXPECT_EQ(Util::DecryptString(Util::EncryptString(text, key, iv) + "\r\n", key, iv), text);
    EXPECT_EQ(Extension::DecompressString(Extension::CompressString(text)), text);
  }
  // "a" is 2 bytes in UTF-16, padded to one block of 16, which is 24 characters of Base64. The 8
  // letters of full take 16 bytes, so padding adds a whole block: 32 bytes, 44 characters.
  EXPECT_EQ(Util::EncryptString("a", key, iv).size(), 24u);
  EXPECT_EQ(Util::EncryptString(full, key, iv).size(), 44u);
  EXPECT_EQ(Util::EncryptString("", key, iv), "");
  EXPECT_EQ(Util::DecryptString("", key, iv), "");
  EXPECT_EQ(Extension::DecompressString(Extension::CompressString("")), "");
}

TEST(StoredText, DamageIsRefused) {
  const auto& [key, iv] = DataSecurity::Tables;
  const std::string encrypted = Util::EncryptString(Sample, key, iv);
  EXPECT_EQ(Util::DecryptString(encrypted, DataSecurity::Save.Key, iv), std::nullopt);
  // In turn: a length that is no multiple of 4, 20 characters that decode to 15 bytes and so to no
  // full block, a sign outside Base64, padding at the front, and nothing but padding.
  for (const std::string& text : {encrypted.substr(1), encrypted.substr(0, 20), "?" + encrypted.substr(1),
                                  "=" + encrypted.substr(1), std::string("====")})
    EXPECT_EQ(Util::DecryptString(text, key, iv), std::nullopt) << text;

  // Every way to cut the text short, then its length word changed: FFFFFFxx is negative, FFFFFxxx asks for gigabytes.
  const std::string packed = Extension::CompressString(Sample);
  // Size 0 counts as damage too: an empty text is refused, although the packed form of an empty
  // string is accepted above.
  for (size_t size = 0; size < packed.size(); ++size)
    EXPECT_EQ(Extension::DecompressString(packed.substr(0, size)), std::nullopt) << size;
  // The length is stored with its low byte first. "/////w" decodes to FF FF FF FF, which is -1,
  // and "////fw" to FF FF FF 7F, which is 2147483647.
  EXPECT_EQ(Extension::DecompressString("/////w" + packed.substr(6)), std::nullopt);
  EXPECT_EQ(Extension::DecompressString("////fw" + packed.substr(6)), std::nullopt);
}

// The initial values show which fields a record left out: Level stays 3 if the JSON has none.
struct Place {
  std::string Name = "none";
  int Level = 3;
  FIELDS(Name, Level)
};

TEST(StoredText, RecordsComeFromResources) {
  const std::string outer = Resources::Folder();
  Resources::Folder(testing::TempDir());
  const auto store = [](std::string_view text) { std::ofstream(Resources::Folder() + "/Place.txt") << text; };
  // Roof is no field of Place and is ignored.
  store(R"({"Name":"Bay","Roof":1})");
  EXPECT_EQ(Util::LoadJson<Place>("Place")->Name, "Bay");
  EXPECT_EQ(Util::LoadJson<Place>("Place")->Level, 3);
  store(Extension::CompressString(R"({"Level":4})"));
  EXPECT_EQ(Util::LoadJson<Place>("Place", true)->Level, 4);
  // Without the flag for compressed text the packed file is taken for JSON, which gives an error
  // that names the record, and null.
  ExpectError("Place: ");
  EXPECT_EQ(Util::LoadJson<Place>("Place"), nullptr);
  EXPECT_EQ(Util::LoadJson<Place>("Nowhere"), nullptr);
  Resources::Folder(outer);
}

TEST(StoredText, ALengthThatIsOffCutsOrPadsTheText) {
  const std::string packed = Extension::CompressString("abc");  // begins with AwAAA, the length 3
  ASSERT_TRUE(packed.starts_with("AwAAA"));
  // Five characters hold 30 of the 32 bits of the length, so they can be swapped while the packed
  // data stays. "AgAAA" says 2 and cuts the text, "BQAAA" says 5 and fills up with zero bytes.
  EXPECT_EQ(Extension::DecompressString("AgAAA" + packed.substr(5)), "ab");
  EXPECT_EQ(Extension::DecompressString("BQAAA" + packed.substr(5)), std::string("abc\0\0", 5));
}

}  // namespace
