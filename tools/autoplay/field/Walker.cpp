/*
 * Walks the leader to places, things and people, and waits there for what his arrival sets off.
 * The other walks are built on `Approach`, which steers until a condition holds or no new ground
 * is gained. `Watch` runs throughout the walks and waits and breaks them off with `Interrupted`.
 */
#include "tools/autoplay/field/Walker.h"

#include "core/text/Format.h"
#include "engine/physics/Trigger.h"
#include "hud/control/UIWindowControl.h"
#include "tools/autoplay/Stops.h"
#include "tools/autoplay/body/See.h"
#include "tools/autoplay/field/Way.h"
#include "world/gates/GateManager.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"

namespace Autoplay {

namespace {

constexpr double Patience = 8;  // A walk is given up after so many seconds without new ground.
constexpr float OnTheSpot = 0.3f, LeadersReach = 1;
constexpr int Attempts = 3;
constexpr double KeySettles = 0.6;

bool IsForFiring() { return UIWindowControl::This()->CurControlType == eControlType::Shoot; }

// Much of a gate or door may lie in a wall or off the map. This is the free point that is nearest to its middle.
Vec2 StandingPlace(const Trigger& area) {
  const Rect bounds = area.Bounds();
  Vec2 best = bounds.Center();
  float nearest = Infinity;
  for (const float x : {-0.4f, -0.2f, 0.f, 0.2f, 0.4f})
    for (const float y : {-0.4f, -0.2f, 0.f, 0.2f, 0.4f}) {
      const Vec2 offset = bounds.Size() * Vec2(x, y), point = bounds.Center() + offset;
      // In an area of 4 by 2 whose middle is blocked, a free point 0.2 up or down lies 0.4 away
      // and beats one 0.2 to the side, which lies 0.8 away. If no point is free, the middle
      // remains.
      if (offset.Length() >= nearest || !area.Contains(point) || !Way::IsFree(point, point)) continue;
      nearest = offset.Length();
      best = point;
    }
  return best;
}

}  // namespace

void Walker::Watch() {
  if (!See::CanAct() || mustStop_()) throw Interrupted();
}

// The goal is asked for anew at each turn, so it may move. False means that `Patience` ran out.
// Arriving doesn't let go of the controls, which is left to the caller.
bool Walker::Approach(const std::function<Vec2()>& goal, const Condition& isThere) {
  hands_.Fire(false);
  Way way;
  Trail trail;
  // `Watch` comes first, so a walk that has to stop is broken off even if he has just arrived.
  for (double lastHeadway = See::Clock(); Watch(), !isThere();) {
    if (trail.IsNew(See::Here())) lastHeadway = See::Clock();
    if (See::Clock() > lastHeadway + Patience) return false;
    hands_.Steer(way.Heading(goal()));
  }
  return true;
}

bool Walker::Approach(Vec2 goal, const Condition& isThere) {
  return Approach([goal] { return goal; }, isThere);
}

bool Walker::WalkInto(const Trigger& area, const Condition& isDone) {
  const Rect bounds = area.Bounds(), felt = Rect::Around(bounds.Center(), bounds.Size() + Vec2(2, 2) * LeadersReach);
  const Vec2 place = StandingPlace(area);
  const auto isThere = [&] { return isDone() || (See::Here() - place).Length() < OnTheSpot; };
  for (int attempt = 0; attempt < Attempts; ++attempt) {
    Approach(place, isThere);
    hands_.Steer({});
    if (isDone()) return true;
    // The diagonal is the longest distance within `felt`, so this point lies outside it from
    // wherever he stood. Each attempt leaves in another direction, 120 degrees further round, and
    // the next one enters the area afresh.
    const Vec2 outside = place + Rotate({0, -felt.Size().Length()}, 120.f * static_cast<float>(attempt));
    Approach(outside, [&] { return isDone() || !felt.Contains(See::Here()); });
  }
  return isDone();
}

bool Walker::Use(const InteractionObj& thing) {
  const Ref<const InteractionObj> still(&thing);
  const auto isNearest = [&] {
    // `Approach` asks this before it asks for the goal, so the position of a thing that is gone is
    // never read.
    if (!still || !thing.IsValid()) throw Interrupted();
    return InteractionManager::Inst().NearObj.Get() == &thing;
  };
  if (!Approach([&] { return Vec2(thing.Host().Position()); }, isNearest)) return false;
  hands_.LetGo();
  hands_.Wait(0.1);
  // The key only begins a talk when it has rested, and uses nothing while there is still a target.
  const bool isPerson = thing.Type == eInteractionType::NPC;
  // A person gets the whole pause. For other things it ends as soon as the key is no longer for
  // firing.
  for (const double end = See::Clock() + KeySettles; See::Clock() < end && (isPerson || IsForFiring());) {
    Watch();
    hands_.Wait(0.1);
  }
  Watch();
  if (!isNearest()) throw Interrupted();
  if (IsForFiring()) return false;
  hands_.Press(Key::Act);
  return true;
}

void Walker::Visit(std::string_view npcID) {
  const NPC* const npc = See::Map().GetNPC(npcID);
  if (!npc) throw Stuck(Format("NPC {0} isn't here", npcID));
  if (!Use(*npc->Interaction)) throw Stuck(Format("NPC {0} can't be reached", npcID));
}

// False means that the place can't be reached or that no attempt has started the bar. True means
// that the bar has ended, not what came of it.
bool Walker::StandOn(const Trigger& area) {
  const Vec2 place = StandingPlace(area);
  const auto isInside = [&] { return area.Contains(See::Here()) && (See::Here() - place).Length() < 0.5f; };
  for (int attempt = 0; attempt < Attempts; ++attempt) {
    if (!Approach(place, isInside)) return false;
    // It is stopping that starts the bar, so who stands there already takes a small step.
    hands_.Steer(place == See::Here() ? Vec2(0, 0.3f) : (place - See::Here()).Normalized() * 0.3f);
    hands_.LetGo();
    if (!GateManager::Inst().IsLoading()) continue;
    WaitWhile([] { return GateManager::Inst().IsLoading(); });
    hands_.Wait(0.1);
    return true;
  }
  return false;
}

// He lets go first, so he stands still while he waits.
void Walker::WaitWhile(const Condition& holds) {
  hands_.LetGo();
  hands_.Until("the wait is over", [&] { return Watch(), !holds(); });
}

}  // namespace Autoplay
