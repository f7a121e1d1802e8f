/*
 * Leads the player through five panels, which Play_ awaits one after another until Step_5_ closes
 * the window. A panel moves on in one of three ways: a caption read to its end through WaitStep_,
 * a dialogue through WaitDialogue_, or a touch on a bare picture through WaitTouch_. The captions
 * go from PlayDialogue through Pages and back by a callback that sets IsNextStep. ShowOpening is
 * the entry, as it fills in DisableEsc and Callback, which Close relies on.
 */
#include "flow/story/scenes/UIWindowOpening.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Tweens.h"
#include "engine/scene/Time.h"
#include "engine/ui/Button.h"
#include "flow/start/IntroMain.h"
#include "flow/story/Staging.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowOpening);

using enum eFadeType;
using Staging::WaitFade_;

namespace {

constexpr float SecondsPerLetter = 0.05f;

// The four who are awake in the cabin, with the guns that they are about to lose.
constexpr struct {
  const char *CharID, *WeaponID;
} Cabin[] = {{"10001", "10005"}, {"10002", "14008"}, {"10005", "15006"}, {"10006", "11012"}};

// The pictures below the last one would shine through it, so they go at once.
Routine FadeAway(UiGroup* panel, float duration, std::initializer_list<UiImage*> below = {}) {
  for (UiImage* const picture : below) Util::PlayTweenAlpha(picture, 1, 0, 0.2f, 0, true);
  Extension::DOFade(panel, 1, 0, duration, true);
  co_await RealSeconds(duration);
}

}  // namespace

void UIWindowOpening::ShowOpening(bool disableEsc, std::function<void()> callback) {
  // The opening is marked as soon as it is asked for, not when its last panel ends.
  USER::Tutorial().Opening = true;
  UIWindowOpening& window = *UIWindowManager::Find<UIWindowOpening>();
  window.DisableEsc = disableEsc;
  window.Callback = std::move(callback);
  window.Show();
}

void UIWindowOpening::Show() {
  SoundManager::Inst().AMB->StopAll();
  // The panels are emptied and the portraits made before the window shows, so no picture left
  // visible by the layout flashes up first.
  ResetUI();
  CreateRT();
  UIWindow::Show();
  StartRoutine(Play_());
}

void UIWindowOpening::Close() {
  // While the flag is set every call ends here, with the callback not run and the portraits kept.
  // Step_5_ clears it before its own call.
  if (DisableEsc) return;
  UIWindow::Close();
  if (Callback) Callback();
  CharRTManager::Inst().RemoveCustomTeam();
  // The window can be closed in the middle of a fade out, which would otherwise leave the screen
  // dark.
  UIFade::Set(0);
  // The manager may not exist, as the opening also plays before the first world.
  if (BgManager::IsValid()) BgManager::Inst().LoadBGM();
}

void UIWindowOpening::ResetUI() {
  for (UiGroup* const panel : {Step_1, Step_2, Step_3, Step_4, Step_5}) panel->Alpha = 0;
  for (UiImage* const picture :
       {Step_1_1, Step_1_2, Step_1_3, Step_2_1, Step_2_2, Step_2_3, Step_4_1, Step_4_2, Step_4_3})
    picture->Tint.a = 0;
  // The handler of a touch also serves as the reset, since it disables the button and hides the
  // mark.
  OnTouch();
  Util::SetActive(DialougeRect, false);
}

void UIWindowOpening::CreateRT() {
  CharRTManager& portraits = CharRTManager::Inst();
  for (const auto& [charID, weaponID] : Cabin)
    portraits.CreateCustom(USER::GetChar(charID), {"22001", "23001", "24001", weaponID});
  // The portrait manager is shared and keeps this team until Close removes it.
  portraits.UseCustom = true;
}

Routine UIWindowOpening::Play_() {
  co_await Step_1_();
  co_await Step_2_();
  co_await Step_3_();
  co_await Step_4_();
  co_await Step_5_();
}

// The Stair stands, is cut, and falls.
Routine UIWindowOpening::Step_1_() {
  SoundManager::Inst().PlayBGM("S_BGM_BaseCamp");
  co_await RealSeconds(0.5);
  Step_1->Alpha = 1;
  co_await WaitStep_(Step_1_1, "TXT_LINES_SP9001-01");
  co_await WaitStep_(Step_1_2, "TXT_LINES_SP9001-02");
  co_await WaitStep_(Step_1_3, "TXT_LINES_SP9001-03");
  co_await FadeAway(Step_1, 1.5f, {Step_1_1, Step_1_2});
}

// People wait, and the mail is on its way.
Routine UIWindowOpening::Step_2_() {
  co_await RealSeconds(0.5);
  Step_2->Alpha = 1;
  co_await WaitStep_(Step_2_1, "TXT_LINES_SP9002-01");
  co_await WaitStep_(Step_2_2, "TXT_LINES_SP9002-02");
  co_await WaitStep_(Step_2_3, "TXT_LINES_SP9002-03");
  // The screen stays covered from here until Step_3_ fades in, so the panels are swapped out of
  // sight. Step_3_ hands over to Step_4_ in the same way.
  co_await WaitFade_(Out, 1.5f);
  Step_2->Alpha = 0;
}

// The crew wakes.
Routine UIWindowOpening::Step_3_() {
  co_await RealSeconds(0.5);
  Step_3->Alpha = 1;
  SoundManager::Inst().PlayBGM("S_BGM_Forest_2");
  co_await WaitFade_(In, 0.5f);
  co_await WaitDialogue_("SP1001-01");
  co_await WaitFade_(Out, 1.5f);
  Step_3->Alpha = 0;
}

// The Lantern hails, refuses and fires.
Routine UIWindowOpening::Step_4_() {
  co_await RealSeconds(0.5);
  Step_4->Alpha = 1;
  SoundManager::Inst().PlayBGM("S_BGM_Olympos");
  co_await WaitFade_(In, 0.5f);
  FadeIn(Step_4_1);
  co_await RealSeconds(0.5);
  co_await WaitDialogue_("SP1002-01");
  Explode(Step_4_2, 10, 2);
  // The shake lasts 2 seconds, which leaves the picture still for half a second before the next
  // one fades in.
  co_await RealSeconds(2.5);
  FadeIn(Step_4_3);
  co_await WaitTouch_();
  co_await FadeAway(Step_4, 1.5f, {Step_4_1, Step_4_2});
}

// The parachutes open.
Routine UIWindowOpening::Step_5_() {
  co_await RealSeconds(0.5);
  Extension::DOFade(Step_5, 0, 1, 1, true);
  SoundManager::Inst().PlaySound("S_PARACHUTE_ALL");
  co_await WaitTouch_();
  co_await FadeAway(Step_5, 1);
  // The parachute sound may outlast the panel, so it is stopped before the window goes.
  SoundManager::Inst().SFX->Stop();
  DisableEsc = false;
  Close();
}

Routine UIWindowOpening::WaitStep_(UiImage* picture, std::string textKey) {
  // The picture and its caption start together. A player who finishes the caption within the one
  // second of the fade gets the picture completed at once, so the next step never begins over a
  // half-faded one.
  TempTween = FadeIn(picture);
  PlayDialogue(textKey, [this] {
    TempTween.Complete();
    IsNextStep = true;
  });
  co_await Until([this] { return IsNextStep; });
}

// Only a player who has seen the opening before may skip its dialogues.
Routine UIWindowOpening::WaitDialogue_(std::string dialogueID) {
  return Staging::WaitDialogue_(std::move(dialogueID), {.IsPopup = true, .IsLockEsc = IntroMain::IsValid()});
}

Routine UIWindowOpening::WaitTouch_() {
  Touch->Interactable(true);
  Util::SetActive(TouchMark, true);
  // The button's own state is the signal: OnTouch disables it, which ends this wait without a
  // separate flag.
  co_await Until([this] { return !Touch->Interactable(); });
}

void UIWindowOpening::OnTouch() {
  Touch->Interactable(false);
  Util::SetActive(TouchMark, false);
}

void UIWindowOpening::PlayDialogue(std::string_view textKey, std::function<void()> callback) {
  // The flag is still set from the caption before, and WaitStep_ would run straight through if it
  // were not cleared here.
  IsNextStep = false;
  DialogueCallback = std::move(callback);
  Util::SetActive(DialougeRect, true);
  Pages.Set(*Contents, STRING::Get(textKey));
  PlayContents();
}

void UIWindowOpening::PlayContents() {
  Util::SetActive(Next, false);
  if (!Pages.HasPage()) return;
  Pages.Play(*Contents, SecondsPerLetter).Ease(eEase::Linear).OnEnd(Bind(this, &UIWindowOpening::StopTyping));
}

void UIWindowOpening::StopTyping() {
  Util::SetActive(Next, true);
  Pages.LastClickTime = Time::RealNow();
}

void UIWindowOpening::OnDialogueNext() {
  // Tap returns false as long as the caption goes on, and gets PlayContents to type a further
  // page. Only when it returns true is the box hidden and the callback run that releases
  // WaitStep_.
  if (!Pages.Tap([this] { PlayContents(); })) return;
  Util::SetActive(DialougeRect, false);
  DialogueCallback();
}
