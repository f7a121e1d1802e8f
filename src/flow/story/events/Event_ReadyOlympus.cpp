/*
 * Plays the scene of the letters home and then tells whoever asked for it. Create asks the save
 * first unless it is a replay, Begin doesn't ask, and the callback waits in the event until OnEnd.
 */
#include "flow/story/events/Event_ReadyOlympus.h"

#include "core/object/LoadResource.h"
#include "flow/story/scenes/UIWindowVista.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"

COMPONENT(Event_ReadyOlympus);

void Event_ReadyOlympus::Create(bool isSinglePlay, std::function<void()> callback) {
  if (isSinglePlay || USER::Event().Check(eEventType::Olympus_Ready, DialogueID))
    Begin(isSinglePlay, std::move(callback));
}

void Event_ReadyOlympus::Begin(bool isSinglePlay, std::function<void()> callback) {
  Event_ReadyOlympus& event = *Util::LoadResource<Event_ReadyOlympus>("Event/Event_ReadyOlympus");
  event.IsSinglePlay = isSinglePlay;
  event.Callback = std::move(callback);
}

Routine Event_ReadyOlympus::Play_() {
  co_await PlayWindow_(UIWindowManager::Find<UIWindowReadyOlympus>(), DialogueID);
  UIFade::Set(0);
  Host().Destroy();
}

void Event_ReadyOlympus::OnEnd() {
  Event_Vista::OnEnd();
  // The base has ended the journey by now. The callback is emptied before it runs, so it can't run
  // twice.
  if (const auto callback = std::exchange(Callback, nullptr)) callback();
}
