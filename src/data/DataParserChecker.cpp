/*
 * Keeps a list of table hashes under scrambled names, and compares stored tables with it. `Pack`
 * writes that list along with the encrypted tables, and `Load` reads it into `Dic`, which
 * `Confirm` and `IsPacked` then search. Until `Load` has run, `Confirm` refuses everything.
 */
#include "data/DataParserChecker.h"

#include <unordered_map>

#include "core/text/DataSecurity.h"
#include "core/text/SecureConverter.h"
#include "core/text/StoredText.h"
#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"

namespace {

constexpr std::string_view Entries = "Data/DataParserChecker";
constexpr int32_t Val1 = 0x2C5B1A74;

std::unordered_map<std::string, int32_t> Dic;

std::string Scrambled(std::string_view key) { return ToUtf8(SecureConverter::SecureString(ToUtf16(key), Val1)); }

}  // namespace

// Two lanes over the even and the odd characters, so that swapped neighbours show. A stored text is plain ASCII.
int32_t DataParserChecker::HashOf(std::string_view storedText) {
  storedText = storedText.substr(0, storedText.find('\0'));
  uint32_t even = 2166136261, odd = 3339675911;
  // The lanes are unsigned, so the products wrap around at 32 bits. For `abc`, `even` takes `a`
  // and, after the loop, `c`, while `odd` takes `b`.
  const auto mix = [&](uint32_t lane, size_t i) { return (lane ^ static_cast<uint8_t>(storedText[i])) * 16777619; };
  size_t i = 0;
  for (; i + 1 < storedText.size(); i += 2) {
    even = mix(even, i);
    odd = mix(odd, i + 1);
  }
  if (i < storedText.size()) even = mix(even, i);
  return static_cast<int32_t>(even + odd * 2654435761u);
}

bool DataParserChecker::Confirm(std::string_view key, int32_t code) {
  const auto entry = Dic.find(Scrambled(key));
  // The list holds each hash combined with `Val1` by exclusive or, so `code` gets the same
  // treatment before the comparison.
  return entry != Dic.end() && entry->second == (code ^ Val1);
}

bool DataParserChecker::IsPacked(std::string_view key) { return Dic.contains(Scrambled(key)); }

std::map<std::string, std::string> DataParserChecker::Pack(const std::map<std::string, std::string>& tables) {
  const auto& [key, iv] = DataSecurity::Tables;
  std::map<std::string, std::string> stored;
  std::string entries;
  for (const auto& [rowClass, lines] : tables) {
    // The hash below is taken from this encrypted text, just as `LoadFile` takes it.
    const std::string& text = stored["Data/" + rowClass] = Util::EncryptString(lines, key, iv);
    entries += Scrambled(rowClass) + "|" + std::to_string(HashOf(text) ^ Val1) + "\n";
  }
  stored[std::string(Entries)] = Util::EncryptString(entries, key, iv);
  return stored;
}

void DataParserChecker::Load() {
  // Clearing first means that a list that can't be decrypted leaves no old hashes behind.
  Dic.clear();
  const auto stored = Resources::Text(Entries);
  const auto lines = Util::DecryptString(stored.value_or(""), DataSecurity::Tables.Key, DataSecurity::Tables.IV);
  if (!lines) return Log::Error(std::string(Entries) + " is damaged: no table will be accepted");
  for (const std::string_view line : Split(*lines, '\n'))
    if (const size_t bar = line.rfind('|'); bar != line.npos)
      Dic.emplace(line.substr(0, bar), ParseNumber<int32_t>(line.substr(bar + 1)).value_or(0));
}
