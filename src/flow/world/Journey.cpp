/*
 * Lends the squad to one journey at a time through the shared `current_`. Begin takes it over or
 * refuses, and Begin and End both have the HUD brought up to date.
 */
#include "flow/world/Journey.h"

#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "world/gates/GateManager.h"
#include "world/interaction/InteractionManager.h"

bool Journey::Begin(eJourney kind) {
  if (current_ != this && KeepsSquad()) return false;
  // While an aircraft comes the player goes on playing, and may have begun something since the call.
  if (!KeepsSquad()) EndWhatNeedsTheSquadToStay(kind);
  // StopAircraft asks Now() whether a call is under way, so it must run before `current_` changes.
  if (current_ != this) WorldMain::Inst().StopAircraft();
  current_ = this;
  kind_ = kind;
  WorldMain::Inst().UpdateUI();
  return true;
}

void Journey::End() {
  // A journey that has been replaced must not end its successor.
  if (current_ != this) return;
  current_ = nullptr;
  if (WorldMain::IsValid()) WorldMain::Inst().UpdateUI();
}

void Journey::Arrive() {
  if (Now() == eJourney::Move) current_->End();
}

void Journey::EndWhatNeedsTheSquadToStay(eJourney kind) {
  if (kind == eJourney::Call || kind == eJourney::CallEMP) return;
  GateManager::Inst().Stop();
  InteractionManager::Inst().StopAll(false);
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->BreakOffFishing();
}
