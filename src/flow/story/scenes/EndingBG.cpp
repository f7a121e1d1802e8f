/*
 * Gives the picture a camera that draws this object alone, and moves the skeleton by hand while
 * time stands still.
 */
#include "flow/story/scenes/EndingBG.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "flow/story/scenes/UIWindowScene.h"

COMPONENT(EndingBG);

void EndingBG::Play() {
  Cam->Only = &Host();
  Anim->Host().LocalScale(UIWindowScene::PictureScale());
}

void EndingBG::OnFrame() {
  if (Time::Scale() == 0) Anim->Advance(Time::RealDelta());
}
