/*
 * Adds script steps that bring objects, aircraft and dialogues into the world, or have the leader
 * use or ride an NPC. `Pod`, `Loot` and `Crate` count their point from the leader's position,
 * while "fly" passes its point on as given, together with the zone.
 */
#include <stdexcept>

#include "combat/registry/CharManager.h"
#include "combat/rules/Interaction.h"
#include "combat/rules/Squad.h"
#include "flow/world/WorldMain.h"
#include "save/facade/USER.h"
#include "tools/play/Script.h"
#include "units/squad/TeamChar.h"
#include "units/support/Droppod.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/NPC.h"
#include "world/pickups/DropItemBox.h"

// What happens in the world without the player's doing.
namespace {

using Step = Script::WorldStep;
using Words = const Script::Words&;

void Loot(Script&, Words w) {
  const Vec3 pos = CharManager::LeaderPos() + w.Point(1);
  DropItemBox* const box = DropItemBox::Create(pos.x, pos.y, w.Text(0), w.Whole(2, 1));
  if (!box) throw std::runtime_error("there is no such item");
  // Start and end are the same place, so the box stays where it was created.
  box->PlayDrop(pos, pos, 0);
}

void Crate(Script&, Words w) {
  BgManager& map = BgManager::Inst();
  const Vec3 pos = CharManager::LeaderPos() + w.Point(1);
  // The supplies are entered in the save first, and that entry is what the map is given to show.
  map.AddSupplies(USER::Data().World.AddSpawnSupplies(map.CurMapID, pos, w.Text(0)), true);
}

void Use(Script&, Words w) {
  NPC* const npc = BgManager::Inst().GetNPC(w.Text(0));
  if (!npc) throw std::runtime_error("that isn't on this map");
  GameUtil::OnInteractionNPC(npc);
}

// The order matters: the walker is put at the leader's position and given its grade before its
// data is looked up and the ride is tried.
void Ride(Script&, Words w) {
  const Vec2 pos = CharManager::LeaderPos();
  BgManager::Inst().SpawnNPC(w.Text(0), pos.x, pos.y, true);
  USER::GetNPC(w.Text(0), true)->Grade = 1;
  const Saved<UserGoliathNPC> walker = USER::GetGoliathNPC(w.Text(0), true);
  // An entry alone isn't enough: without monster data there is nothing to ride.
  if (!walker || !walker->MonsterData()) throw std::runtime_error("that is no walker");
  if (!GameUtil::RideGoliath(walker)) throw std::runtime_error("that can't be ridden now");
}

// Takes the reference by value, so that the routine has its own while it is suspended. The pod
// opens only when the drop has ended.
Routine Land(LifeRef<Droppod> pod) {
  co_await pod->Drop();
  co_await pod->Open();
}

void Pod(Script&, Words w) {
  Droppod* const pod = Droppod::Create(CharManager::LeaderPos() + w.Point(0));
  if (!pod) throw std::runtime_error("there is no pod");
  // The routine runs on the pod itself, so the step is over while the pod still falls.
  pod->StartRoutine(Land(pod));
}

const Step steps[] = {
    {"pod X,Y", "drops the hunter's pod, empty, so far from the leader", Pod},
    {"loot ITEM X,Y [COUNT]", "lays it on the ground, so far from the leader", Loot},
    {"crate FIND X,Y", "drops supplies by parachute, so far from the leader", Crate},
    {"use NPC", "does what the context button does beside it", Use},
    {"ride NPC", "puts the leader on that walker, where he stands", Ride},
    {"talk DIALOGUE", "opens that row", [](Script&, Words w) { MissionManager::Inst().ShowDialogue(w.Text(0), 0); }},
    {"fly UH60|Osprey|EMP ZONE X,Y", "calls an aircraft; the first two come only to an NPC",
     [](Script&, Words w) {
       const std::string kind = w.Text(0);
       // Any kind but the first two is taken as EMP. All three functions take the same arguments,
       // so one pointer serves for the call.
       const auto call = kind == "UH60"     ? &WorldMain::CallUH60
                         : kind == "Osprey" ? &WorldMain::CallOsprey
                                            : &WorldMain::CallEMP;
       (WorldMain::Inst().*call)(w.Text(1), w.Point(2));
     }},
};

}  // namespace
