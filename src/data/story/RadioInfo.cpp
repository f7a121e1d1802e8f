/*
 * Finds the dialogue that belongs to a radio call, or an empty id if the call is unknown.
 */
#include "data/story/RadioInfo.h"

TABLE(RadioInfo);

std::string RADIO_INFO::GetDialogueID(std::string_view radioID) {
  const RadioInfo* const data = Get(radioID);
  return data ? data->DialogueID() : "";
}
