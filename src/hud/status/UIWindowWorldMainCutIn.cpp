/*
 * Announces a skill with a band that carries portrait, name and colour. PlayActiveSkill clears
 * what an earlier cut-in left, fills the band and starts PlayCutIn, which fades the name and hides
 * the band when the duration is over. Slide and fade are separate tweens, one on the name's area
 * and one on its label, so a restart must stop both.
 */
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/view/Tweens.h"
#include "data/squad/ActiveSkillInfo.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "screens/widgets/UIChar.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr Vec2 NameComesFrom{1719, 67}, NameRestsAt{1100, 67}, NameEndsAt{-36, 67};
constexpr float SlideTime = 0.2f, RestTime = 0.5f;
constexpr float FadeInTime = 0.4f, FadeOutTime = 0.2f;
constexpr float ShortestCutIn = 1;  // The name can be read even if the portrait has no clip.

}  // namespace

void UIWindowWorldMain::PlayActiveSkill(TeamChar& member, const ActiveSkillInfo& skill) {
  if (member.IsRidingGoliath()) return;
  cutIn_.Stop();
  Tween::StopAll(ActiveSkillName);
  Tween::StopAll(&ActiveSkillName->Area());
  // A routine that was stopped midway never gets to its own reset at the end.
  Char->ResetRT();

  ShowCutIn(true);
  ActiveSkillName->Text = STRING::Get(skill.ActiveSkillName());
  SlideSkillName();
  ActiveSkillBack->Tint = skill.ActiveColor;
  Char->Set(CharRTManager::Inst().Create(member.UserCharData, true));
  SkillEff_01->Restart();
  // A clip of 2.4 seconds sets the duration itself, while one of 0.6 is stretched to 1.
  const float duration = std::max(Char->PlayOnce("common/ASkill_S_Pan"), ShortestCutIn);
  // The window manager runs it, so that it also ends while this window is hidden.
  cutIn_ = UIWindowManager::Inst().StartRoutine(PlayCutIn(duration));
}

void UIWindowWorldMain::SlideSkillName() {
  UiRect* const name = &ActiveSkillName->Area();
  // Way in, rest and way out take 0.2 + 0.5 + 0.2 = 0.9 seconds, which fits into the shortest
  // cut-in.
  Util::PlayUITweenPosition(name, NameComesFrom, NameRestsAt, SlideTime, false, eEase::InQuad, [name] {
    Util::PlayUITweenPosition(name, NameRestsAt, NameEndsAt, SlideTime, false, eEase::InQuad).Delay(RestTime);
  });
}

Routine UIWindowWorldMain::PlayCutIn(float duration) {
  Label* const name = ActiveSkillName;
  const auto setAlpha = [](Label& label, float alpha) { label.Tint.a = alpha; };
  // The parts add up to the duration: 0.4 in, 0.4 of delay and 0.2 out for one second. A duration
  // below 0.6 would make the delay negative.
  Tween::Play(name, 0.f, 1.f, FadeInTime, setAlpha).OnEnd([=] {
    Tween::Play(name, 1.f, 0.f, FadeOutTime, setAlpha).Delay(duration - FadeInTime - FadeOutTime);
  });
  co_await Seconds(duration);
  ShowCutIn(false);
  Char->ResetRT();  // A portrait that is kept alive is drawn each frame, seen or not.
}

void UIWindowWorldMain::ShowCutIn(bool show) { Util::SetActive(SkillEff_01, show); }
