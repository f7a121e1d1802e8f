/*
 * Picks a row by chance among those that share an id and gives its text in the player's language,
 * or an empty text if there is nothing to pick.
 */
#include "data/story/RandomStringInfo.h"

#include "core/math/Chance.h"
#include "core/text/STRING.h"

TABLE(RandomStringInfo);

static const RowIndex groups(&RandomStringInfo::RandomStringID);

std::string RANDOM_STRING_INFO::Get(std::string_view randomStringID) {
  const RandomStringInfo* const data = Util::Rand(groups[randomStringID]);
  return data ? STRING::Get(data->StringID()) : "";
}
