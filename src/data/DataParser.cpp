/*
 * Fetches a table's stored text, has its hash confirmed, decrypts it and passes it line by line to
 * the caller's `parse` through a single `CellReader`.
 */
#include "data/DataParser.h"

#include "core/text/DataSecurity.h"
#include "core/text/StoredText.h"
#include "data/DataParserChecker.h"
#include "engine/base/Log.h"
#include "engine/base/Resources.h"

bool IDataParser::LoadFile(std::string_view rowClass, const std::function<void(CellReader&)>& parse) {
  const std::string path = "Data/" + std::string(rowClass);
  const auto stored = Resources::Text(path);
  if (!stored || stored->empty()) {
    // A table without rows has no file.
    if (DataParserChecker::IsPacked(rowClass)) Log::Error(path + " is missing, so it stays empty");
    return false;
  }
  // The hash covers the text as stored, so it is checked before anything is decrypted.
  const bool known = DataParserChecker::Confirm(rowClass, DataParserChecker::HashOf(*stored));
  const auto text =
      known ? Util::DecryptString(*stored, DataSecurity::Tables.Key, DataSecurity::Tables.IV) : std::nullopt;
  if (!text) {
    DataParserError::Value = true;
    Log::Error(path + " isn't the table that was packed, so it stays empty");
    return false;
  }

  // The reader only views `path` and `text`, so both must outlive it.
  CellReader reader(path);
  int line = 0;
  for (std::string_view rest = *text; !rest.empty(); ++line) {
    const size_t end = std::min(rest.find_first_of("\r\n"), rest.size());
    reader.Start(rest.substr(0, end), line);
    parse(reader);
    // `\r\n` counts as one break: from `a\r\nb` this removes three characters, then one.
    rest.remove_prefix(end + (rest.substr(end, 2) == "\r\n" ? 2 : end < rest.size()));
  }
  return true;
}
