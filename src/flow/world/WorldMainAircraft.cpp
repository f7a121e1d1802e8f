/*
 * Flies the squad to another map by helicopter or plane. The public calls pick a kind of aircraft
 * and start CallAircraft_, which fetches the squad if there is a pick-up point, moves it to the
 * new map and sets it down beside a heliport. One Journey runs through the whole flight, first as
 * a call that can be broken off, then as a move that can't. Only one flight routine is kept, in
 * CoroutineCallAircraft, so each new call stops the one before it.
 */
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "core/object/SceneObjects.h"
#include "flow/world/WorldMain.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIFillButton.h"
#include "units/transports/Monster_PC_Osprey.h"
#include "units/transports/Monster_PC_UH60.h"
#include "units/transports/Rope.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"

namespace {

// Every aircraft comes in from the left and leaves to the right.
constexpr Vec3 Approach{20, 0};
constexpr float ApproachTime = 5;

NPC* NearNPC() {
  const InteractionObj* const near = InteractionManager::Inst().NearObj;
  // The nearest object may belong to something other than an NPC, in which case the cast gives
  // null, just as if nothing were near.
  return near ? dynamic_cast<NPC*>(near->Owner.Get()) : nullptr;
}

NPC* FindPad() {
  const auto& npcs = BgManager::Inst().Npcs;
  const auto pad =
      std::ranges::find_if(npcs, [](const NPC* npc) { return npc && (npc->IsHeliport() || npc->IsAircraftNPC()); });
  return pad == npcs.end() ? nullptr : pad->Get();
}

void MarkWithSmoke(Vec3 pos) {
  if (PlayEffect* const smoke = PlayEffect::Create("OPENNIG_SMOKE_RED", ObjectManager::Node(), false))
    smoke->SetPos(pos)->SetSortingOrder(GameUtil::CalSortingOrder(pos));
  SoundManager::Inst().PlaySound("S_Smoke", pos);
}

// The routines below end early where the aircraft can't be made, or has been cleared away with its map.

Routine Fly(LifeRef<Monster_PC_Aircraft> aircraft, Vec3 to) {
  if (aircraft) aircraft->Move(to, ApproachTime);
  while (aircraft && aircraft->IsFoceMove) co_await NextFrame();
}

Routine FlyAway(LifeRef<Monster_PC_Aircraft> aircraft, Vec3 from) {
  co_await Fly(aircraft, from + Approach);
  if (aircraft) CharManager::DeleteChar(aircraft);
}

Routine FetchByRope(LifeRef<Monster_PC_UH60> heli, Vec3 pos) {
  if (!heli) co_return;
  // Approach is 20 wide, so a helicopter that fetches at x = 100 starts at x = 80. One that leaves
  // from x = 100 heads for x = 120.
  heli->SetPos(pos - Approach);
  heli->PlayOpen(false, true);
  co_await Fly(heli, pos);
  if (heli) heli->PlayOpen(true, false);
  co_await Seconds(1);
  if (heli) heli->PlayRope(false);
  // The helicopter is still there when this ends. CallAircraft_ then either goes on to the move or
  // sends it away.
  co_await Seconds(3);
}

Routine SetDownByRope(LifeRef<Monster_PC_UH60> heli, Vec3 pos) {
  if (!heli) co_return;
  heli->SetPos(pos);
  heli->PlayOpen(true, true);
  // The rope has a reference of its own because it can disappear independently of the helicopter
  // during the waits.
  const LifeRef<Rope> rope = heli->MakeRope();
  co_await Seconds(1);
  if (rope) rope->Play(true);
  co_await Seconds(1);
  if (rope) rope->Remove();
  if (heli) heli->PlayOpen(false, false);
  co_await Seconds(1);
  co_await FlyAway(heli, pos);
}

Routine FetchByLanding(LifeRef<Monster_PC_Osprey> plane, Vec3 pos) {
  if (!plane) co_return;
  plane->SetPos(pos - Approach);
  plane->PlayLanding(false, true);
  co_await Fly(plane, pos);
  co_await Seconds(1);
  if (plane) plane->PlayLanding(true, false);
  co_await Seconds(4);
}

Routine SetDownByLanding(LifeRef<Monster_PC_Osprey> plane, Vec3 pos) {
  if (!plane) co_return;
  plane->PlayLanding(true, true);
  plane->SetPos(pos);
  co_await Seconds(2);
  if (plane) plane->PlayLanding(false, false);
  co_await Seconds(2);
  co_await FlyAway(plane, pos);
}

}  // namespace

// How one kind of aircraft takes the squad on board, and how it sets it down.
struct WorldMain::Aircraft {
  eJourney Call;
  // Both functions create an aircraft when they are called. The one that sets the squad down is
  // therefore a new one, made after the map has changed.
  Routine (*Fetch)(Vec3 pos);
  Routine (*SetDown)(Vec3 pos);
};

void WorldMain::CallUH60(std::string_view zoneDataID, Vec3 pos) {
  CallToNPC({eJourney::Call, [](Vec3 at) { return FetchByRope(Monster_PC_UH60::Create(), at); },
             [](Vec3 at) { return SetDownByRope(Monster_PC_UH60::Create(), at); }},
            zoneDataID, pos);
}

void WorldMain::CallOsprey(std::string_view zoneDataID, Vec3 pos) {
  CallToNPC({eJourney::Call, [](Vec3 at) { return FetchByLanding(Monster_PC_Osprey::Create(), at); },
             [](Vec3 at) { return SetDownByLanding(Monster_PC_Osprey::Create(), at); }},
            zoneDataID, pos);
}

void WorldMain::CallEMP(std::string_view zoneDataID, Vec3 pos) {
  // An earlier call ends even if the new one is then refused indoors.
  StopAircraft();
  if (BgManager::Inst().IsInside()) return;
  const Aircraft transport{eJourney::CallEMP,
                           [](Vec3 at) { return FetchByLanding(Monster_PC_Osprey::CreateEMP(), at); },
                           [](Vec3 at) { return SetDownByLanding(Monster_PC_Osprey::CreateEMP(), at); }};
  CoroutineCallAircraft =
      StartRoutine(CallAircraft_(transport, CharManager::LeaderPos(), std::string(zoneDataID), pos));
}

void WorldMain::CallToNPC(Aircraft aircraft, std::string_view zoneDataID, Vec3 pos) {
  StopAircraft();
  const NPC* const npc = NearNPC();
  if (!npc) return;
  // Only a heliport has the squad fetched, from where the heliport stands. With any other NPC
  // there is no pick-up, and the flight begins with the move.
  const auto pickUp = npc->IsHeliport() ? std::optional(npc->Trans().Position()) : std::nullopt;
  // The routine outlives this call, so it gets a string of its own instead of the view.
  CoroutineCallAircraft = StartRoutine(CallAircraft_(aircraft, pickUp, std::string(zoneDataID), pos));
}

Routine WorldMain::CallAircraft_(Aircraft aircraft, std::optional<Vec3> pickUp, std::string zoneDataID, Vec3 pos) {
  Journey flight;
  if (pickUp) {
    if (!flight.Begin(aircraft.Call)) co_return;
    RemoveAircraftInteraction();
    MarkWithSmoke(*pickUp);
    co_await aircraft.Fetch(*pickUp);
    // The aircraft waits for a leader who has fallen meanwhile, and takes him along only if he stands up on the spot.
    if (GameOverState == eGameOverState::Start) {
      while (GameOverState == eGameOverState::Start) co_await NextFrame();
      if (GameOverState != eGameOverState::Revive) {
        // The journey ends first, so the pad and the EMP button are refreshed when no call is
        // under way any more.
        flight.End();
        co_return SendAircraftAway();
      }
    }
  }

  // The same journey goes on as a move. From here StopAircraft does nothing, since Now() is no
  // longer a call.
  if (!flight.Begin(eJourney::Move)) co_return;
  co_await MoveMap_(std::move(zoneDataID), BgManager::Inst().CurMapID, false, [pos] { return pos; });
  co_await PhysicsStep();  // which tells whom the leader stands beside now
  if (const NPC* const npc = NearNPC(); npc && npc->IsHeliport()) co_await aircraft.SetDown(pos);
}

// An aircraft that has the squad on board can't be called off any more.
void WorldMain::StopAircraft() {
  if (Journey::Now() != eJourney::Call && Journey::Now() != eJourney::CallEMP) return;
  // Stopping the routine destroys its `flight`, which gives the squad back before the aircraft
  // leaves.
  CoroutineCallAircraft.Stop();
  SendAircraftAway();
}

void WorldMain::SendAircraftAway() {
  for (Monster_PC_Aircraft* const aircraft : CharManager::Node()->GetAllBelow<Monster_PC_Aircraft>(false)) {
    aircraft->TakeOff();
    // Each departure is a routine of its own, since the one that called the aircraft may just have
    // been stopped.
    StartRoutine(FlyAway(aircraft, aircraft->Trans().Position()));
  }
  CompleteMoveAircraft();
}

void WorldMain::CompleteMoveAircraft() {
  if (NPC* const pad = FindPad()) pad->UpdateInteraction();
  if (UIWindowWorldHud* const menu = UIWindowWorldHud::Inst()) menu->UpdateEmpService();
}

void WorldMain::RemoveAircraftInteraction() {
  // With the pad's interaction and the EMP button gone, no second call can be made from them
  // during a pick-up. CompleteMoveAircraft refreshes both when a call is broken off.
  if (const NPC* const pad = FindPad()) pad->Interaction->Remove();
  if (UIWindowWorldHud* const menu = UIWindowWorldHud::Inst()) Util::SetActive(menu->EmpServiceBtn, false);
}
