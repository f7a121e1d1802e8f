/*
 * Opens with the view, the flash and the touch mark hidden, then waits for its driver to call
 * PlayBG and WaitTouch_.
 */
#include "flow/story/scenes/UIWindowVista.h"

#include "core/object/SceneObjects.h"
#include "core/view/Tweens.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIWindowJoinCitadel);
COMPONENT(UIWindowReadyOlympus);

void UIWindowVista::OnShow() {
  Util::SetActive(MyBG, false);
  Util::SetActive(WhiteFade, false);
  Util::SetActive(Next, false);
  TouchBtn->Interactable(false);
  IsTouch = false;
  UIWindowScene::OnShow();
  UpdateBg();
}

void UIWindowVista::UpdateBg() { MyBG->Host().LocalScale(PictureScale()); }

void UIWindowVista::PlayBG() {
  Util::SetActive(MyBG, true);
  Util::SetActive(WhiteFade, true);
  Util::PlayTweenAlpha(WhiteFade, 1, 0, 0.5f, 0, true);
}

Routine UIWindowVista::WaitTouch_() {
  Util::SetActive(Next, true);
  TouchBtn->Interactable(true);
  // IsTouch is cleared only in OnShow, so one showing can wait for one touch; a second wait would
  // end at once.
  co_await Until([this] { return IsTouch; });
}
