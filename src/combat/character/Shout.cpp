/*
 * Wraps a line drawn from the random text table in chat data and plays it on the speaker.
 */
#include "combat/character/Shout.h"

#include "data/story/RandomStringInfo.h"
#include "hud/dialogs/ChatDialog.h"

void Shout(BaseChar& speaker, std::string_view group) {
  if (const std::string line = RANDOM_STRING_INFO::Get(group); !line.empty())
    ChatDialog::Play(speaker, ChatDialogData::CreateText(line));
}
