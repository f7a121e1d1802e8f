/*
 * Answers questions about the current state of the game straight from its managers and keeps
 * nothing between calls. `CanAct` is the question to ask first, since it also makes sure of a
 * world and a living leader, which several of the others take for granted. Pointers and references
 * that come back belong to the game.
 */
#include "tools/autoplay/body/See.h"

#include "combat/registry/CharManager.h"
#include "core/text/Format.h"
#include "data/zones/ZoneInfo.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "save/facade/USER.h"
#include "tools/autoplay/field/Chart.h"
#include "tools/autoplay/field/Flights.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace Autoplay {

// An open window is enough for false, whatever it shows. The world is checked before its instance
// is used, because this is also asked outside the world.
bool See::CanAct() {
  if (!WorldMain::IsValid() || UIWindow::TopWindow()) return false;
  const WorldMain& world = WorldMain::Inst();
  const UIWindowControl* const controls = UIWindowControl::This();
  const TeamChar* const leader = CharManager::LeaderInst();
  return !world.IsLoading && !world.CoroutineCallAircraft.Running() && controls && controls->Host().Live() &&
         controls->Enabled() && leader && leader->IsLive();
}

double See::Clock() { return Time::RealNow(); }

// There must be a leader, or this dereferences null.
TeamChar& See::Leader() { return *CharManager::LeaderInst(); }

// The list is a copy, so a caller can go on through it while the game changes its own.
std::vector<TeamChar*> See::Squad() { return {CharManager::Inst().Teams.begin(), CharManager::Inst().Teams.end()}; }

Vec2 See::Here() { return CharManager::LeaderPos(); }

Vec2 See::PlaceOf(const BaseObject& thing) { return thing.Trans().Position(); }

float See::DistanceTo(const BaseObject& thing) { return (PlaceOf(thing) - Here()).Length(); }

BgManager& See::Map() { return BgManager::Inst(); }

const std::string& See::MapID() { return Map().CurMapID; }

std::string See::Place() {
  if (!WorldMain::IsValid() || !CharManager::LeaderInst()) return std::string(Scene::Name());
  return Format("{0} {1:F1},{2:F1}", MapID(), Here().x, Here().y);
}

bool See::IsAtHome() { return Map().ZoneData->IsBaseCamp; }

bool See::IsAway() { return Chart::NextOnFoot(MapID(), Flights::Home()).empty(); }

// The cast is unchecked and relies on `IsEnemy` having been asked before it.
std::vector<EnemyChar*> See::Foes() {
  std::vector<EnemyChar*> foes;
  for (BaseChar* const each : CharManager::Inst().CharList)
    if (each && each->IsEnemy() && each->IsValid() && each->IsLive()) foes.push_back(static_cast<EnemyChar*>(each));
  return foes;
}

bool See::HasEnded(std::string_view step) { return USER::GetStoryStepState(step) == eStoryStepState::End; }

}  // namespace Autoplay
