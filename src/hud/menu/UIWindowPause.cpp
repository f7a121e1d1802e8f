/*
 * Writes the player's options into the menu, applies changes at once to the shared option record,
 * opens other windows, and runs two timed services. Show refreshes the options, the escape key and
 * the scores, and OnFrame keeps the escape countdown going by EscapeEndTime. Scores are posted
 * when the menu opens, and RankRequest counts the unanswered ones, so that the ranking can wait
 * for them.
 */
#include "hud/menu/UIWindowPause.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/missions/GoalInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/base/Random.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/scene/Time.h"
#include "flow/info/UIWindowAbout.h"
#include "flow/info/UIWindowHelp.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/settings/UIWindowLanguage.h"
#include "flow/settings/UIWindowSpec.h"
#include "flow/story/timeline/UIWindowTimeline.h"
#include "flow/world/WorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/fog/FogManager.h"
#include "world/gates/Gate.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowPause);

namespace {

constexpr double EscapeInterval = 300, RankInterval = 60;
constexpr float RankPatience = 5;

std::string OnOrOff(bool isOn) { return STRING::Get(isOn ? "TXT_ON" : "TXT_OFF"); }

// A gate that the squad has seen is preferred, so that the escape is no short cut into unknown land.
std::optional<Vec3> RandomGatePos() {
  // `all` is the fallback for a map whose gates still lie in fog. With no gates the result is
  // empty, and Escape then does nothing.
  std::vector<Vec3> all, seen;
  for (const Gate* const gate : BgManager::Inst().Gates) {
    if (!gate) continue;
    all.push_back(gate->LinkPos());
    if (!FogManager::Inst().IsFog(all.back())) seen.push_back(all.back());
  }
  const std::vector<Vec3>& choice = seen.empty() ? all : seen;
  if (choice.empty()) return {};
  return choice[static_cast<size_t>(Random::Below(static_cast<int>(choice.size())))];
}

std::optional<Vec3> FindSafePlace() {
  const BgManager& map = BgManager::Inst();
  // The order matters: an inside map uses its gates even while IsAfterFall holds. After that come
  // the map's start position, a gate in the default mode, and otherwise the zone's own escape
  // location.
  if (map.IsInside()) return RandomGatePos();
  if (USER::Tutorial().IsAfterFall()) return Place::Read(MapCommonData::Load()->StartPos);
  if (WorldMain::Inst().IsDefaultMode()) return RandomGatePos();
  return Vec2(map.ZoneData->WMEscapeLocation);
}

}  // namespace

void UIWindowPause::Show() {
  UIWindowCloudSave::Show();
  UpdateOptions();
  UpdateEscape();
  UpdateRanking();
  Util::SetActive(BtnSocialPage, !SocialPageURI.empty());
  // The layout is rebuilt last, since the steps above switch keys on and off and change their
  // texts.
  RebuildLayoutGroups();
}

void UIWindowPause::OnFrame() {
  // EscapeEndTime is 0 when no wait runs. UpdateEscape sets it back to 0 itself once the time is
  // up, so that call is the last one until the next escape.
  if (EscapeEndTime > 0) UpdateEscape();
  UIWindowCloudSave::OnFrame();
}

void UIWindowPause::UpdateOptions() {
  const UserOption& option = USER::Option();
  LabelLanguage->Text = option.CurLanguageString();
  // With no spec chosen the label keeps the text it has.
  if (option.Spec != eSpec::NONE) LabelSpec->Text = STRING::Get(Format("TXT_UI_{0}", NameOf(option.Spec)));
  LabelJoystick->Text = STRING::Get(option.IsFixJoystick ? "TXT_JOYSTICK_FIX" : "TXT_JOYSTICK_MOVE");
  LabelVibration->Text = OnOrOff(option.IsVibration);
  LabelDmgDisplay->Text = OnOrOff(option.IsDmgDisplay);
  LabelHelmetDisplay->Text = OnOrOff(option.IsHelmetDisplay);
  SliderSound->Set(option.SoundScale);
  SliderMusic->Set(option.MusicScale);
}

// The option comes by reference, so this toggles the field in the shared record itself.
void UIWindowPause::Flip(bool& option) {
  option = !option;
  UpdateOptions();
}

void UIWindowPause::OnJoystick() { Flip(USER::Option().IsFixJoystick); }
void UIWindowPause::OnVibration() { Flip(USER::Option().IsVibration); }
void UIWindowPause::OnDmgDisplay() { Flip(USER::Option().IsDmgDisplay); }

void UIWindowPause::OnHelmetDisplay() {
  Flip(USER::Option().IsHelmetDisplay);
  // The members' heads and their portraits are refreshed after the flip, so that both are made
  // with the new value.
  for (TeamChar* const member : CharManager::Inst().Teams)
    if (member) member->UpdateHead();
  CharRTManager::Inst().ReloadTeams();
}

void UIWindowPause::OnSound() {
  // UpdateSoundOption is given no value, so the option has to be stored before the call. The music
  // below follows the same order.
  USER::Option().SoundScale = SliderSound->Value();
  SoundManager::Inst().UpdateSoundOption();
}

void UIWindowPause::OnMusic() {
  USER::Option().MusicScale = SliderMusic->Value();
  SoundManager::Inst().UpdateMusicOption();
}

void UIWindowPause::OnLanguage() { UIWindowManager::Show<UIWindowLanguage>(); }
void UIWindowPause::OnSpec() { UIWindowManager::Show<UIWindowSpec>(); }
void UIWindowPause::OnHelp() { UIWindowManager::Show<UIWindowHelp>(); }
void UIWindowPause::OnTimeline() { UIWindowManager::Show<UIWindowTimeline>(); }
void UIWindowPause::OnSocialPage() { Device::OpenLink(SocialPageURI); }
void UIWindowPause::OnAchievements() { SocialServiceManager::Inst().ShowAchievementsUI(); }

// The credits bring a picture of their own, which lies under the plates and marks that follow things in the world.
void UIWindowPause::OnAbout() {
  // Nothing is switched off when the window did not open, because then its callback would not
  // switch the dialogs on again.
  if (UIWindowManager::Show<UIWindowAbout>([] { UIWindowManager::Inst().EnabledDialog(true); }))
    UIWindowManager::Inst().EnabledDialog(false);
}

void UIWindowPause::UpdateRanking() {
  // A new batch waits until the last one is fully answered and its minute has passed.
  // RankRequestTime starts at 0, so the first opening does not have to wait.
  if (RankRequest > 0 || Time::RealNow() <= RankRequestTime) return;
  RankRequestTime = Time::RealNow() + RankInterval;
  for (const GoalInfo& goal : GOAL_INFO::Rows()) {
    const auto counted = USER::Data().Goal.GetCount(goal.GoalType);
    // Written as !(x > 0), the test also refuses a count that is not a number, which x <= 0 would
    // let through.
    if (goal.LinkRankID.Empty() || !counted || !(counted->Count > 0)) continue;
    // It is counted before the call, so that an answer arriving within ReportScore still has its
    // own count to take off.
    ++RankRequest;
    // The limit lies below the largest int64_t, about 9.22e18, beyond which the cast would be
    // undefined. A count of 5e20 is posted as 1e18.
    const auto score = static_cast<int64_t>(std::min(counted->Count, 1e18));  // A damaged save may hold any number.
    SocialServiceManager::Inst().ReportScore(goal.LinkRankID(), score,
                                             Bind(this, [](UIWindowPause& window, bool) { --window.RankRequest; }));
  }
}

// The routine yields each frame until RankRequest falls to 0, so the board opens after the answers
// are in. A failed post counts as answered too, since the handler ignores its result.
Routine UIWindowPause::ShowRanking_() {
  if (RankRequest > 0) {
    UIWindowWaiting::SHOW(STRING::Get("TXT_SOCIAL_UPDATE_RANK"), RankPatience);
    while (RankRequest > 0) co_await NextFrame();
    UIWindowManager::Close<UIWindowWaiting>();
  }
  SocialServiceManager::Inst().ShowLeaderboardUI();
}

void UIWindowPause::OnEscape() { GameUtil::Ask({}, "TXT_MSG_ESCAPE", Bind(this, &UIWindowPause::Escape)); }

void UIWindowPause::Escape() {
  const std::optional<Vec3> place = FindSafePlace();
  Journey escape;
  // Without a place, or when the journey does not begin, nobody is moved and no wait starts.
  // `escape` lives to the end of the function, so it spans the move and the updates after it.
  if (!place || !escape.Begin(eJourney::Move)) return;
  CharManager::Inst().MoveTeams(*place, false);
  // These updates come after the move, so that they work from the squad's new place.
  CameraFollow::ForceUpdate();
  MinimapCamera::ForceUpdate();
  BgManager::Inst().ForceUpdate();
  // For an escape at real time 1000 this gives 1300, and at 1120 the label is given 180 seconds.
  EscapeEndTime = Time::RealNow() + EscapeInterval;
  UpdateEscape();
}

void UIWindowPause::UpdateEscape(bool update) {
  const double remaining = EscapeEndTime - Time::RealNow();
  const bool isWaiting = remaining > 0;
  if (!isWaiting) EscapeEndTime = 0;
  Util::SetActive(BtnEscape, !isWaiting);
  Util::SetActive(EscapeCooltime, isWaiting);
  if (update && isWaiting) LabelEscapeCooltime->Text = STRING::GetFormat("TXT_COOL_TIME_ESCAPE", remaining);
}

// A save that fails says so itself.
void UIWindowPause::OnSave() {
  if (USER::SAVE(true)) GameUtil::Notice("TXT_SAVE_COMPLETE");
}

void UIWindowPause::OnExit() {
  GameUtil::Ask({}, "TXT_EXIT_GAME", [] {
    // When the save fails, a second question comes before the game is left, so progress is not
    // dropped without the player's word.
    if (USER::SAVE(true)) return App::Quit();
    GameUtil::Ask({}, "TXT_EXIT_UNSAVED", App::Quit);
  });
}
