/*
 * Plays the ending as one chain of routines: PlaySteps_ awaits the panels in order, and each
 * leaves the screen faded out for the next one to open. OnShow starts Play_ in the story, while
 * ShowSinglePlay starts PlaySingle_, which adds the music, the last fade in and the callback
 * around the same steps. The tracers and debris run beside a panel as routines of their own, which
 * the panel has to stop.
 */
#include "flow/story/scenes/UIWindowEndingOlympus.h"

#include "core/object/SceneObjects.h"
#include "core/view/Tweens.h"
#include "engine/ui/Button.h"
#include "flow/story/Staging.h"
#include "presentation/sound/SoundManager.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowEndingOlympus);

using enum eFadeType;
using Staging::WaitFade_;

namespace {

void DriftCloser(const UiImage& picture) {
  Tween::Scale(&picture.Host(), {1, 1, 1}, {1.04f, 1.04f, 1.04f}, 20).Ease(eEase::OutQuad).RealTime();
}

}  // namespace

void UIWindowEndingOlympus::OnShow() {
  ResetUI();
  UIWindowScene::OnShow();
  // A narrow screen shows as much of their width as it needs anyway.
  for (UiGroup* const panel : {Step_1, Step_3, Step_4}) panel->Host().LocalScale(std::max(PictureScale(), 1.f));
  if (!IsSinglePlay) StartRoutine(Play_());
}

void UIWindowEndingOlympus::ShowSinglePlay(std::function<void()> endCallback) {
  // The flag has to be set before Show: OnShow starts Play_ when it is clear, and two runs would
  // then drive the same panels.
  IsSinglePlay = true;
  Show();
  StartRoutine(PlaySingle_(std::move(endCallback)));
}

// Each thing is hidden by the means that later shows it: SetActive for the plain pictures, Alpha
// for the groups, and the tint's alpha for the pictures that FadeIn brings up.
void UIWindowEndingOlympus::ResetUI() {
  for (UiImage* const picture :
       {WhiteFade, Step_1_BG, Step_1_Pan, Step_1_Beo, Step_1_Cong, Step_1_Dail, Step_1_Rico, Step_3_BG, Step_3_Front})
    Util::SetActive(picture, false);
  Util::SetActive(Step_1_Effects, false);
  Util::SetActive(Step_3_Effects, false);
  Util::SetActive(Next, false);
  TouchBtn->Interactable(false);
  IsTouch = false;
  for (UiGroup* const group : {Step_1, Step_2, Step_3, Step_4, Step_4_Desc, Step_4_Credits, Step_4_Harrowmere})
    group->Alpha = 0;
  for (UiImage* const picture :
       {Step_2_Pan, Step_2_Click, Step_2_Destroy1, Step_2_Destroy2, Step_2_Destroy3, Step_2_Destroy4})
    picture->Tint.a = 0;
}

Routine UIWindowEndingOlympus::Play_() {
  co_await PlaySteps_();
  Close();
}

Routine UIWindowEndingOlympus::PlaySingle_(std::function<void()> callback) {
  SoundManager::Inst().PlayBGM("S_BGM_Citadel");
  co_await PlaySteps_();
  UIFade::Set(In, 0.5f);
  BgManager::Inst().ReloadBGM();
  IsSinglePlay = false;
  // The callback runs before Close, while this window still exists, because a scene window is
  // destroyed as it closes.
  if (callback) callback();
  Close();
}

Routine UIWindowEndingOlympus::PlaySteps_() {
  co_await PlayStep1_();
  co_await PlayStep2_();
  co_await PlayStep3_();
  co_await PlayStep4_();
}

// Okoro, Lind, Sano and Corby come back for Voss.
Routine UIWindowEndingOlympus::PlayStep1_() {
  UIFade::Set(0);
  Extension::DOFade(Step_1, Step_1->Alpha, 1, 1, true);
  Util::SetActive(Step_1_BG, true);
  Util::SetActive(Step_1_Pan, true);
  // The tracer routine loops without end, so its handle is kept and stopped once the screen is
  // dark.
  const RoutineHandle tracers = StartRoutine(OnStep1_Tracer_());
  co_await PlayWhiteFade_(2);

  const std::pair<UiImage*, const char*> entrances[] = {
      {Step_1_Beo, DialogueID}, {Step_1_Cong, "SP3031-03"}, {Step_1_Dail, "SP3031-04"}, {Step_1_Rico, "SP3031-05"}};
  for (const auto& [picture, dialogueID] : entrances) {
    // The entrance is not awaited, so the dialogue begins while the figure is still sliding in
    // from 500 units to the left.
    OnStep1_SpawnChar(picture, -500, 0.3f, 0.5f);
    co_await Staging::WaitDialogue_(dialogueID);
  }

  co_await WaitFade_(Out, 1.5f);
  tracers.Stop();
  Util::SetActive(Step_1_Effects, false);
  Step_1->Alpha = 0;
}

// Both keys turn, and the Lantern breaks up.
Routine UIWindowEndingOlympus::PlayStep2_() {
  SoundManager& sound = SoundManager::Inst();
  co_await RealSeconds(0.5);
  Step_2->Alpha = 1;
  co_await WaitFade_(In, 0.5f);
  FadeIn(Step_2_Pan);
  co_await RealSeconds(1);

  Object& click = Step_2_Click->Host();
  FadeIn(Step_2_Click, 0.12f);
  // The final scale is read before the tween begins, so the picture grows back to the size it was
  // laid out with.
  Tween::Scale(&click, {0.1f, 0.1f, 1}, click.LocalScale(), 0.1f).Ease(eEase::InQuad).RealTime();
  sound.PlaySound("S_Attack_HG");
  co_await RealSeconds(1);

  // The first three shakes start at 0, 0.1 and 0.2 seconds and last 2.2, 2.1 and 2, so all three
  // end at 2.2 seconds, just when the fourth explosion starts.
  Explode(Step_2_Destroy1, 5, 2.2f);
  co_await RealSeconds(0.1);
  Explode(Step_2_Destroy2, 5, 2.1f);
  co_await RealSeconds(0.1);
  Explode(Step_2_Destroy3, 5, 2);
  co_await RealSeconds(2);
  Explode(Step_2_Destroy4, 7, 3);
  for (const float delay : {0.15f, 0.5f, 0.7f, 0.85f, 1.f}) sound.PlayDelaySound("S_WP_ALL_EXPLO", delay, true);
  co_await RealSeconds(3);

  co_await WaitTouch_();
  co_await WaitFade_(Out, 1.5f);
  Step_2->Alpha = 0;
  co_await RealSeconds(1.5);
}

// People watch their star come down.
Routine UIWindowEndingOlympus::PlayStep3_() {
  co_await RealSeconds(0.5);
  Step_3->Alpha = 1;
  Util::SetActive(Step_3_BG, true);
  Util::SetActive(Step_3_Front, true);
  const RoutineHandle large = StartRoutine(OnStep3_Debris_()), small = StartRoutine(OnStep3_Debris_Mini_());
  DriftCloser(*Step_3_Front);
  co_await WaitFade_(In, 0.5f);

  co_await WaitTouch_();
  co_await WaitFade_(Out, 3);
  large.Stop();
  small.Stop();
  Util::SetActive(Step_3_Effects, false);
  Step_3->Alpha = 0;
}

// The post office opens.
Routine UIWindowEndingOlympus::PlayStep4_() {
  co_await RealSeconds(0.5);
  Step_4->Alpha = 1;
  DriftCloser(*Step_4_BG);
  co_await WaitFade_(In, 5);
  // Each group takes 1.5 of its 3 seconds to appear and then stays, so a touch counts only after 9
  // seconds.
  for (UiGroup* const words : {Step_4_Desc.Get(), Step_4_Credits.Get(), Step_4_Harrowmere.Get()}) {
    Extension::DOFade(words, 0, 1, 1.5f, true);
    co_await RealSeconds(3);
  }

  co_await WaitTouch_();
  co_await WaitFade_(Out, 1.5f);
  Step_4->Alpha = 0;
}

// A waitTime under the 0.5 seconds of the fade would cut the flash off, because the image is
// switched off right after the wait.
Routine UIWindowEndingOlympus::PlayWhiteFade_(float waitTime) {
  Util::SetActive(WhiteFade, true);
  Util::PlayTweenAlpha(WhiteFade, 1, 0, 0.5f, 0, true);
  co_await RealSeconds(waitTime);
  Util::SetActive(WhiteFade, false);
}

Routine UIWindowEndingOlympus::WaitTouch_() {
  Util::SetActive(Next, true);
  TouchBtn->Interactable(true);
  // The button stays enabled after the first wait, so a touch during a later fade still sets
  // IsTouch. Clearing it here keeps that touch from skipping the next panel.
  IsTouch = false;
  co_await Until([this] { return IsTouch; });
  Util::SetActive(Next, false);
}
