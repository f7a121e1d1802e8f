/*
 * Finds characters and decides whom a monster attacks. Questions about the squad or the whole map
 * filter the manager's lists, while searches around a point probe the `CharChecker` triggers with
 * a wider circle and then test each hit exactly. `FindTeam` joins both halves: it takes the
 * nearest squad target and lets `CalAggro` turn the monster to another member.
 */
#include "combat/registry/CharChecker.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "core/math/Chance.h"
#include "engine/physics/Shape.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamDrone.h"

namespace {

// A checker is small and lies at the feet, so a probe reaches further than the exact test that follows it.
constexpr float ProbeMargin = 2;
constexpr float AggroChance = 0.5f;  // A monster changes its mind with this chance for each point of aggro.

// Both points are flat, so height plays no part in these distances.
float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }
float FeetDistance(Vec2 pos, const BaseChar* c) { return Distance(pos, c->Trans().Position()); }

// The radius is that of its row, whatever the size at which it is drawn.
bool Reaches(Vec2 center, float radius, const BaseChar* c) {
  // The edge of the body counts, not its centre: a radius of 3 reaches a character of radius 0.5
  // up to 3.5 away.
  return Distance(center, c->Center()) <= radius + (c->CharCommonData ? c->CharCommonData->Radius : c->Radius());
}

// Of several that are equally near, this answers the first.
BaseChar* Nearest(Vec2 pos, const std::vector<BaseChar*>& chars) {
  const auto found = std::ranges::min_element(chars, {}, [pos](const BaseChar* c) { return FeetDistance(pos, c); });
  return found == chars.end() ? nullptr : *found;
}

std::vector<BaseChar*> Probe(Vec2 center, float radius) {
  // The limit of `MostHits` applies to the wider circle, before the exact test, so in a dense
  // crowd somebody within the radius may be left out.
  return CharChecker::Probe(Shape::Circle(center, radius + ProbeMargin));
}

std::vector<BaseChar*> FindableMembers(const CharManager& manager) {
  std::vector<BaseChar*> members;
  for (TeamChar* const member : manager.Teams)
    if (CharManager::ConfirmFind(member)) members.push_back(member);
  return members;
}

std::vector<BaseChar*> FindableMembersAndDrones(const CharManager& manager) {
  std::vector<BaseChar*> squad = FindableMembers(manager);
  for (const auto& [id, drone] : manager.Drones)
    if (CharManager::ConfirmFind(drone)) squad.push_back(drone);
  return squad;
}

float AggroOf(const BaseChar* c) { return c->GetValue(eOptionType::Aggro); }
// The list must not be empty, since `max` needs at least one element.
float TopAggro(const std::vector<BaseChar*>& members) { return AggroOf(std::ranges::max(members, {}, AggroOf)); }

}  // namespace

// ---- Questions about one character

bool CharManager::ConfirmFind(const BaseChar* c) {
  // Null is allowed and fails the test, so callers pass list entries and drones without checking
  // them first.
  return c && c->IsValid() && c->IsLive() && c->IsTargetable() && c->IsUpdate;
}

bool CharManager::IsInTargetRange(const BaseChar* c) const {
  // Without a leader nobody is in range.
  return Leader && FeetDistance(Leader->Trans().Position(), c) <= SearchRadius + c->Radius();
}

bool CharManager::IsInCamera(const BaseChar* c) const { return std::ranges::count(InCameraChars, c) > 0; }

// ---- Searches of the lists

bool CharManager::IsTeamTargeted() const {
  return std::ranges::any_of(CharList, [](const BaseChar* c) {
    // Only a target that is a `TeamChar` counts, so a monster that attacks a drone does not make
    // this true.
    return c->Trans().Active() && c->IsValid() && c->IsValidTarget() && dynamic_cast<TeamChar*>(c->Target.Get());
  });
}

int CharManager::GetEnemyCount(const Rect& rect) const {
  return static_cast<int>(std::ranges::count_if(
      CharList, [&](const BaseChar* c) { return !c->IsPC() && rect.Contains(c->Trans().Position()); }));
}

std::vector<BaseChar*> CharManager::FindEnemy(bool inCamera) const {
  std::vector<BaseChar*> found;
  for (BaseChar* const c : inCamera ? InCameraChars : CharList)
    if (ConfirmFind(c) && c->IsEnemy() && IsInTargetRange(c)) found.push_back(c);
  return found;
}

BaseChar* CharManager::FindTeam(const BaseChar* finder, Vec3 center, float radius) const {
  std::vector<BaseChar*> candidates = FindableMembersAndDrones(*this);
  std::erase_if(candidates, [&](const BaseChar* c) { return !Reaches(center, radius, c); });
  // With no candidate `Nearest` gives null, and `CalAggro` hands that null back unchanged.
  return CalAggro(finder, Nearest(center, candidates), candidates);
}

BaseChar* CharManager::GetNearTeamChar(Vec2 pos) const {
  std::vector<BaseChar*> candidates(Teams.begin(), Teams.end());
  // The walker drone may be null here; the filter below removes it along with the dead and the
  // injured.
  candidates.push_back(GetDroneBF());
  std::erase_if(candidates, [](const BaseChar* c) { return !c || !c->IsValid() || !c->IsLive() || c->IsInjury(); });
  // If nobody is fit, the answer falls back on the leader, which can itself be null.
  return candidates.empty() ? Leader.Get() : Nearest(pos, candidates);
}

// ---- Searches around a point

std::vector<BaseChar*> CharManager::FindList(Vec3 center, float radius, eMonsterCamp finderCamp) const {
  std::vector<BaseChar*> found = Probe(center, radius);
  std::erase_if(found, [&](const BaseChar* c) {
    return GameUtil::ConfirmAlly(finderCamp, c->Camp()) || !Reaches(center, radius, c);
  });
  // `Find` takes the front of this list as the nearest. The stable sort leaves those at equal
  // distance in the order of the probe.
  std::ranges::stable_sort(found, {}, [center](const BaseChar* c) { return FeetDistance(center, c); });
  return found;
}

BaseChar* CharManager::Find(Vec3 center, float radius, eMonsterCamp finderCamp) const {
  const std::vector<BaseChar*> found = FindList(center, radius, finderCamp);
  return found.empty() ? nullptr : found.front();
}

std::vector<BaseChar*> CharManager::FindAround(Vec3 center, float radius) const {
  std::vector<BaseChar*> found = Probe(center, radius);
  // This measures to the feet and uses the character's current `Radius`, whereas `FindList`
  // measures to its centre and prefers the radius of its row.
  std::erase_if(found, [&](const BaseChar* c) { return FeetDistance(center, c) > radius + c->Radius(); });
  return found;
}

std::vector<EnemyChar*> CharManager::FindCamp(const BaseChar* owner, eMonsterCamp camp, float range) const {
  std::vector<EnemyChar*> found = Find<EnemyChar>(owner->Trans().Position(), range);
  std::erase_if(found, [camp](EnemyChar* enemy) { return !enemy->ConfirmHelp(camp); });
  return found;
}

// ---- Whom a monster attacks

BaseObject* CharManager::CalAggro(const BaseChar* finder, BaseObject* target) const {
  auto* const c = dynamic_cast<BaseChar*>(target);
  // Props and monsters are returned as they are; only a target on the squad's side can be
  // exchanged.
  return c && c->IsPC() ? CalAggro(finder, c, FindableMembersAndDrones(*this)) : target;
}

// Only members have aggro, so a drone or a support unit that was found stays the target.
BaseChar* CharManager::CalAggro(const BaseChar*, BaseChar* target, const std::vector<BaseChar*>& candidates) const {
  if (candidates.empty()) return target;
  std::vector<BaseChar*> members = FindableMembers(*this);
  // With fewer than two members there is nobody to turn to.
  if (members.size() < 2 || std::ranges::count(members, target) == 0) return target;

  const float aggro = AggroOf(target);
  // Negative aggro lets a member slip away: -0.5 gives a chance of 0.25. The monster then takes
  // one of the others at random from those with the highest aggro. At least two members were
  // present, so one is left for `TopAggro` after the target is erased.
  if (aggro < 0 && Util::Rand(-aggro * AggroChance, 1.f)) {
    std::erase(members, target);
    // The top value is captured once, before `erase_if` starts to move the entries it was computed
    // from.
    std::erase_if(members, [top = TopAggro(members)](const BaseChar* c) { return AggroOf(c) != top; });
    return Util::Rand(members);
  }
  // A target that already has the highest aggro, even if shared, keeps the monster.
  if (aggro == TopAggro(members)) return target;
  // The members draw one after another and the first success wins, so earlier slots have an edge.
  // With two members at 0.6, the first is chosen with 0.3 and the second with 0.7 * 0.3 = 0.21.
  // The current target takes part in the draw too.
  for (BaseChar* const member : members)
    if (const float draw = AggroOf(member); draw > 0 && Util::Rand(draw * AggroChance, 1.f)) return member;
  return target;
}
