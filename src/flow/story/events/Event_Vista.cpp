/*
 * Gives the vista scenes their common course: music, window, dialogue, moving picture, a touch,
 * and dark again. Derived events call PlayWindow_ from their Play_ and lift the dark themselves.
 */
#include "flow/story/events/Event_Vista.h"

#include "flow/story/Staging.h"
#include "flow/story/scenes/UIWindowVista.h"
#include "presentation/sound/SoundManager.h"
#include "world/map/BgManager.h"

Routine Event_Vista::Begin_() {
  // A replay doesn't wait for the world or take it.
  if (!IsSinglePlay) co_await Staging::AwaitWorld_(scene_);
  co_await Play_();
}

Routine Event_Vista::PlayWindow_(UIWindowVista* window, std::string dialogueID) {
  SoundManager::Inst().PlayBGM("S_BGM_Citadel");
  window->Show();
  UIFade::Set(1);
  UIFade::Set(eFadeType::In, 0.5f);
  co_await RealSeconds(1);
  co_await Staging::WaitDialogue_(std::move(dialogueID));

  window->PlayBG();
  co_await RealSeconds(3);
  co_await window->WaitTouch_();

  UIFade::Set(eFadeType::Out, 0.5f);
  co_await RealSeconds(1);
  window->Close();
  // Virtual, so a derived event adds its own ending here, while the screen is still dark.
  OnEnd();
  BgManager::Inst().ReloadBGM();
}

void Event_Vista::OnEnd() { scene_.End(); }
