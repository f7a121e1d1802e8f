#pragma once

#include <gmock/gmock.h>

#include "combat/registry/CharManager.h"
#include "flow/world/WorldMain.h"
#include "save/facade/USER.h"
#include "tools/play/Script.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

class Gate;
class InteractionObj;

// `WorldFixture` is the real game on its real maps, with what a player does there.
class WorldFixture : public testing::Test {
 protected:
  static constexpr std::string_view HullField = "Zone_X10Y15", Camp = "Zone_X11Y15", Weir = "Zone_X12Y15",
                                    Mill = "Zone_X12Y15_Mill";

  void Run(std::string_view steps) { Script(Game).Run(steps); }
  // This takes a player who has learned the basics to a map, beside its first gate. Nobody there attacks.
  void Begin(std::string_view map, std::string_view steps = {});

  static Vec2 Threshold(const Gate& gate);  // Who stops there passes the gate.
  // The leader is put there and takes a small step, since it is stopping that starts the bar of a gate or door.
  void StopAt(Vec2 place);
  void PassGateTo(std::string_view map);
  void WaitForMap();
  void Use(InteractionObj& thing);  // This goes there and presses the context button.
  void Use(std::string_view npcID);
  void Restart();
  void KillLeader();  // This returns when the choices are on the screen.

  static WorldMain& World() { return WorldMain::Inst(); }
  static BgManager& Map() { return BgManager::Inst(); }
  static TeamChar& Leader() { return *CharManager::Inst().Leader; }
  static float DistanceTo(Vec2 place) { return (Vec2(CharManager::LeaderPos()) - place).Length(); }
  static int Held(std::string_view item) { return USER::Inventory().GetTotalCount(item, eStorageType::Inventory); }

  Play Game;
};
