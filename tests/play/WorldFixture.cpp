/*
 * Carries out a player's doings on the real maps by moving the squad, working the stick and
 * buttons, and running frames until the game has reacted. Each wait comes before the step that
 * depends on it, so a test can go on as soon as a helper returns.
 */
#include "tests/play/WorldFixture.h"

#include "core/math/Geometry.h"
#include "engine/physics/Trigger.h"
#include "hud/menu/UIWindowGameOver.h"
#include "presentation/windows/UIWindowManager.h"
#include "world/gates/Gate.h"
#include "world/interaction/InteractionManager.h"
#include "world/npcs/NPC.h"

void WorldFixture::Begin(std::string_view map, std::string_view steps) {
  Run("taught");
  Run(steps);
  Game.Enter(map, MapData::Load(map)->Gates.front().GetPos());
  BaseChar::Locked = true;
}

Vec2 WorldFixture::Threshold(const Gate& gate) {
  const Rect area = gate.Host().GetBelow<Trigger>()->Bounds();
  return Util::AdjustPos(gate.LinkPos(), Rect::Around(area.Center(), area.Size() / 2), true);
}

void WorldFixture::StopAt(Vec2 place) {
  CharManager::Inst().MoveTeams(place, false);
  Game.Frames(2);
  Game.Stick({0, -1});
  Game.Frames(2);
  Game.Stick({});
}

// A failed ASSERT_TRUE leaves this method but not the test that called it. The map's ID changes
// before loading has ended, hence the second wait.
void WorldFixture::PassGateTo(std::string_view map) {
  const Gate* const gate = Map().FindGate(map);
  ASSERT_TRUE(gate) << map;
  StopAt(Threshold(*gate));
  Game.Until("the gate has led on", [&] { return Map().CurMapID == map; }, 5);
  WaitForMap();
}

void WorldFixture::WaitForMap() {
  Game.Until("the map has been entered", [] { return !World().IsLoading; });
}

// The squad stands 0.6 below the thing, and the button is tapped only once the thing is NearObj,
// because the tap itself names no thing.
void WorldFixture::Use(InteractionObj& thing) {
  CharManager::Inst().MoveTeams(thing.Host().Position() + Vec3(0, -0.6f), false);
  Game.Until("it is the nearest thing", [&] { return InteractionManager::Inst().NearObj == &thing; }, 2);
  Leader().SetTarget(nullptr);
  Game.Frames(2);
  Game.Tap("controlBtn");
}

void WorldFixture::Use(std::string_view npcID) {
  const NPC* const npc = Map().GetNPC(npcID);
  ASSERT_TRUE(npc) << npcID;
  Use(*npc->Interaction);
}

void WorldFixture::Restart() {
  Game.Quit();
  // Locked is set again after entering, as in Begin.
  Game.Enter();
  BaseChar::Locked = true;
}

void WorldFixture::KillLeader() {
  Leader().OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  Game.Until("the choices are shown", [] { return UIWindowManager::IsShow<UIWindowGameOver>(); });
}
