/*
 * Begins the first sight of Stairfoot, as a replay or when the save lets the story scene through,
 * and leaves the course of it to Event_Vista.
 */
#include "flow/story/events/Event_JoinCitadel.h"

#include "core/object/LoadResource.h"
#include "flow/story/scenes/UIWindowVista.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"

COMPONENT(Event_JoinCitadel);

void Event_JoinCitadel::Create(bool isSinglePlay) {
  if (isSinglePlay || USER::Event().Check(eEventType::Citadel_Join, DialogueID))
    Util::LoadResource<Event_JoinCitadel>("Event/Event_JoinCitadel")->IsSinglePlay = isSinglePlay;
}

Routine Event_JoinCitadel::Play_() {
  co_await PlayWindow_(UIWindowManager::Find<UIWindowJoinCitadel>(), DialogueID);
  // PlayWindow_ ends in the dark, so the world is faded in again here.
  UIFade::Set(eFadeType::In, 0.5f);
  co_await RealSeconds(1);
  Host().Destroy();
}
