/*
 * Adds script steps that give the HUD messages, pins, missions, radio calls and worn gear to show.
 * Some call the managers of the running world, others change the save, and where a display or a
 * derived value depends on the save, the step has it updated afterwards, as `Pin` and `Build` do.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Progress.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/facade/USER.h"
#include "tools/play/Script.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

// What gives the HUD something to show.
namespace {

using Step = Script::Step;
using Words = const Script::Words&;

void Say(Script&, Words w) {
  // Only the number of words counts: any second word makes it a warning, whatever it says.
  MissionManager::Inst().ShowMonologue(w.Text(0), MissionManager::MonologueDuration, w.Count() > 1);
}

void Pin(Script&, Words w) {
  // The point is an offset: with the leader at 10,5 the words 2,-1 put the pin at 12,4. It is
  // stored for the current map, and then the window has to be told.
  USER::Data().World.AddPin(BgManager::Inst().CurMapID, CharManager::LeaderPos() + w.Point(0));
  UIWindowWorldMain::Inst()->UpdatePin();
}

void Build(Script&, Words w) {
  const Saved<UserNPC> facility = USER::GetNPC(w.Text(0), true);
  if (!facility) throw std::runtime_error("there is no such facility");
  facility->Grade = w.Whole(1, 1);
  facility->TW_Charge(w.Whole(2, 0));
  // Comes last, after the grade and the charges have been set.
  USER::Data().UpdateDroneSkills();
}

void Wear(Script&, Words w) {
  // Scales what is left now, so the step adds up: 0.5 given twice leaves a quarter.
  for (UserItemDurability& durability : USER::Inventory().Durabilitys) durability.Value *= w.Number(0);
}

const Script::WorldStep worldSteps[] = {
    {"say MONOLOGUE [warning]", "lets the leader say it", Say},
    {"pin X,Y", "puts one on the map, so far from the leader", Pin},
    {"peace", "removes all foes", [](Script&, Words) { CharManager::ClearAllEnemys(); }},
};

const Step steps[] = {
    {"mission ID", "starts it", [](Script&, Words w) { MissionManager::Inst().AcceptMission(w.Text(0)); }},
    {"kills CHECK_ID COUNT", "counts them for the missions that are running",
     [](Script&, Words w) { MissionManager::Inst().RecordMissionCount(eMissionType::Kill, w.Text(0), w.Number(1)); }},
    {"radio ID", "lets that call wait", [](Script&, Words w) { MissionManager::Inst().ShowRadio(w.Text(0)); }},
    {"wear SHARE", "leaves so much of the durability of all gear", Wear},
    {"points N", "adds combat points", [](Script&, Words w) { GameUtil::AddCP(w.Number(0)); }},
    {"hotkey FORMATION", "gives it a key, before the world begins",
     [](Script&, Words w) { USER::AddFormationHotKey(w.Text(0)); }},
    {"facility NPC [GRADE [CHARGES]]", "gives it to the player, before the world begins", Build},
};

}  // namespace
