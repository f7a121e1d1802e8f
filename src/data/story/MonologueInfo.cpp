/*
 * Turns a monologue's text ids into texts in the order of their columns. Empty ids are skipped, so
 * the list can be shorter than three or empty.
 */
#include "data/story/MonologueInfo.h"

#include "core/text/STRING.h"

TABLE(MonologueInfo);

std::vector<std::string> MONOLOGUE_INFO::GetStrings(const MonologueInfo& data) {
  std::vector<std::string> texts;
  for (const auto& id : data.StringID)
    if (!id.Empty()) texts.push_back(STRING::Get(id()));
  return texts;
}
