#include "data/DataParserChecker.h"

#include <unordered_map>

#include "core/text/Cells.h"
#include "core/text/DataSecurity.h"
#include "core/text/SecureConverter.h"
#include "core/text/StoredText.h"
#include "engine/base/Log.h"
#include "engine/base/Resources.h"
#include "engine/base/Text.h"

namespace {

constexpr int32_t Val1 = 0x2C5B1A74;

std::unordered_map<std::string, int32_t> Dic;

std::string Scrambled(std::string_view key) { return ToUtf8(SecureConverter::SecureString(ToUtf16(key), Val1)); }

}  // namespace

// Two lanes over the even and the odd characters, so that swapped neighbours show. A stored text is plain ASCII.
int32_t DataParserChecker::HashOf(std::string_view storedText) {
  uint32_t lanes[] = {2166136261u, 3339675911u};
  storedText = storedText.substr(0, storedText.find('\0'));
  for (size_t i = 0; i < storedText.size(); ++i)
    lanes[i % 2] = (lanes[i % 2] ^ static_cast<uint8_t>(storedText[i])) * 16777619u;
  return static_cast<int32_t>(lanes[0] + lanes[1] * 2654435761u);
}

bool DataParserChecker::Confirm(std::string_view key, int32_t code) {
  const auto entry = Dic.find(Scrambled(key));
  return entry != Dic.end() && entry->second == (code ^ Val1);
}

std::string DataParserChecker::Write(const std::map<std::string, int32_t>& codes) {
  std::string lines;
  for (const auto& [key, code] : codes) lines += Scrambled(key) + "|" + std::to_string(code ^ Val1) + "\n";
  return Util::EncryptString(lines, DataSecurity::Tables.Key, DataSecurity::Tables.IV);
}

void DataParserChecker::Load() {
  Dic.clear();
  const auto stored = Resources::Text(Resource);
  const auto lines = Util::DecryptString(stored.value_or(""), DataSecurity::Tables.Key, DataSecurity::Tables.IV);
  if (!lines) return Log::Error(std::string(Resource) + " is damaged: no table will be accepted");
  for (const std::string_view line : Split(*lines, '\n'))
    if (const size_t bar = line.rfind('|'); bar != line.npos)
      Dic.emplace(line.substr(0, bar), Extension::ToInt32(line.substr(bar + 1)));
}
