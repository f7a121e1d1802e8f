/*
 * Answers whatever keeps the squad from obeying the stick, one step at a time, until the controls
 * are back. `Settle` repeats `Answer`, which picks its reply by what is on top. An answer of true
 * means to look again at once, and false that a glance of waiting comes first.
 */
#include "tools/autoplay/body/Reader.h"

#include "engine/scene/Scene.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiImage.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/story/UIItemDialogueMenu.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/scenes/UIWindowScene.h"
#include "hud/menu/UIWindowGameOver.h"
#include "hud/status/UIItemRadio.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/facade/USER.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"

namespace Autoplay {

namespace {

constexpr double LongestScene = 600, Glance = 0.25, AfterLine = 1.5, OverHint = 8;

}  // namespace

void Reader::Settle() {
  if (See::CanAct()) return;
  hands_.LetGo();
  // The limit spans the whole wait, not each window, so a long chain of dialogues counts against
  // the same 600 seconds.
  for (const double end = See::Clock() + LongestScene; !See::CanAct();) {
    if (See::Clock() > end) throw Stuck("the controls don't come back");
    if (!Answer()) hands_.Wait(Glance);
  }
}

// The order matters: dialogues and defeats need their own replies and must be caught before the
// Back at the end, which is for any other window.
bool Reader::Answer() {
  if (const auto* const dialogue = See::OnTop<UIWindowDialogue>()) return Listen(*dialogue);
  if (See::OnTop<UIWindowGameOver>()) {
    hands_.Tap(USER::Tutorial().IsAfterFall() ? "TXT_GAME_OVER_AGAIN" : "TXT_GAME_OVER_BASECAMP");
    return true;
  }
  if (Scene::Name() == "Spec" && Play::Find("TXT_UI_HIGH")) return hands_.Tap("TXT_UI_HIGH"), false;
  if (Scene::Name() == "Intro" || Scene::Find<UIWindowScene>()) {
    hands_.Think(AfterLine);
    // The controls may have come back during the wait, and the key would then act in the world.
    if (!See::CanAct()) hands_.Press(Key::Confirm);
    return false;
  }
  // A window that locks Back can only be waited out.
  if (!UIWindow::TopWindow() || UIWindow::TopWindow()->IsLockEsc) return false;
  if (See::OnTop<UIWindowHelp>()) hands_.Think(OverHint);
  hands_.Press(Key::Back);
  return true;
}

bool Reader::Listen(const UIWindowDialogue& dialogue) {
  if (dialogue.MenuRect->Host().Active()) {
    hands_.Think(AfterLine);
    hands_.Tap(*dialogue.MenuItems.front());
    return true;
  }
  // Who reads lets the line be typed. Who doesn't ends the typing with his first tap.
  hands_.Think(Glance);
  while (dialogue.Pages.TypeWritter.Running() && hands_.Think(Glance)) continue;
  hands_.Think(AfterLine);
  hands_.Press(Key::Confirm);
  return false;
}

// True means that a window has come up. Its content is not dealt with here.
bool Reader::AnswerRadio() {
  const UIWindowWorldMain* const status = UIWindowWorldMain::Inst();
  if (!status || !status->Radio->Host().Live()) return false;
  hands_.Tap(*status->Radio);
  hands_.Until("the radio is answered", [] { return UIWindow::TopWindow(); }, 3);
  return true;
}

}  // namespace Autoplay
