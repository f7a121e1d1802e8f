/*
 * Looks up a clip's volume by its file name, so only clips with a volume other than 1 need a row.
 */
#include "data/texts/SoundInfo.h"

TABLE(SoundInfo);

float SOUND_INFO::GetVolume(std::string_view fileName) {
  const SoundInfo* const data = Get(fileName);
  return data ? data->Volume : 1;
}
