/*
 * Runs the drone's scan and its cool-down, of which the scan is the first stretch. OnRadar starts
 * both, OnFrame counts the saved rest down to zero, and UpdateRadar works out from that rest where
 * to pick up again. PlayRadar and EndRadar are the two ends of a scan, and both go through
 * SetRadar to switch what the map shows.
 */
#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjMinimapIcon.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Stats.h"
#include "core/object/SceneObjects.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/scene/Time.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "units/support/TeamDrone.h"
#include "world/map/BgManager.h"

namespace {

float ScanTime() {
  return GameUtil::GetDroneSkillValue<float>(eDroneSkill::Scan) + PlayData::SquadInst().DroneScanTime;
}

}  // namespace

// The rest of the cool-down is in the save, so that a scan goes on after the game was left.
void UIWindowWorldMain::OnFrame() {
  double& remain = USER::Data().RadarRemainTime;
  remain = std::max(0., remain - Time::Delta());
}

void UIWindowWorldMain::UpdateRadar() {
  Util::SetActive(BtnRadar, GameUtil::HasDroneSkill(eDroneSkill::Scan));
  const auto remain = static_cast<float>(USER::Data().RadarRemainTime);
  if (remain <= 0) return;
  // With 170 of 180 seconds left, 10 have passed: a scan of 15 seconds is taken up again at 10.
  // With 100 left, 80 have passed, and only the button goes on filling.
  const float elapsed = RadarCoolTime - remain;
  if (elapsed < ScanTime())
    PlayRadar(ScanTime(), elapsed, RadarCoolTime);
  else
    BtnRadar->StartFill(elapsed, RadarCoolTime);
}

void UIWindowWorldMain::OnRadar() {
  // A click during the cool-down only tells how long it still lasts, and leaves the saved rest
  // alone.
  if (BtnRadar->IsFilling()) return GameUtil::NoticeCoolTime(BtnRadar->RemainTime());
  PlayRadar(ScanTime(), 0, RadarCoolTime);
  USER::Data().RadarRemainTime = RadarCoolTime;
}

void UIWindowWorldMain::PlayRadar(float playTime, float cur, float max) {
  TweenRader->Show();
  SetRadar(true);
  if (TeamDrone* const scout = CharManager::Inst().GetDroneEB()) scout->PlayAction(false);
  SoundManager::Inst().PlaySound("S_UI_SCAN_START");
  BtnRadar->StartFill(cur, max);
  // The button can't be seen during the scan. EndRadar brings it back, so the action set below
  // mustn't get lost.
  BtnRadar->SetAlpha(0);
  BtnRadar->SetAction(playTime, Bind(this, &UIWindowWorldMain::EndRadar));
}

void UIWindowWorldMain::EndRadar() {
  TweenRader->Hide();
  BtnRadar->SetAlpha(1);
  SetRadar(false);
  SoundManager::Inst().PlaySound("S_UI_SCAN_END");
}

void UIWindowWorldMain::SetRadar(bool on) {
  // The flag changes before the calls below, so that whatever reads it there finds the new state.
  IsRadar = on;
  MinimapCamera::UpdateMinMax();
  BgManager::Inst().ForceUpdate();
  ObjMinimapIcon::ShowAll(on);
}
