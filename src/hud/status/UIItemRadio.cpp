/*
 * Each click shows the dialogue of the first waiting call, completes that call and looks again, so
 * the key stays while further calls wait.
 */
#include "hud/status/UIItemRadio.h"

#include "data/story/RadioInfo.h"
#include "save/facade/USER.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIItemRadio);

void UIItemRadio::UpdateRadio() { Host().Active(!USER::Story().WaitRadios().empty()); }

void UIItemRadio::OnClick() {
  const auto calls = USER::Story().WaitRadios();
  if (calls.empty()) return;
  MissionManager::Inst().ShowDialogue(RADIO_INFO::GetDialogueID(calls.front()->ID), 0);
  calls.front()->Complete();
  UpdateRadio();
}
