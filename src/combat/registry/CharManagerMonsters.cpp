/*
 * Applies map-wide changes to the enemies in `CharList`: the turn of day and night, the choice of
 * elites and the icons of the scouting drone. Each operation first collects the enemies that fit
 * and then acts on that collection.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Surroundings.h"
#include "core/math/Chance.h"
#include "data/monsters/MonsterInfo.h"
#include "data/zones/ZoneInfo.h"
#include "save/facade/USER.h"
#include "units/briars/EnemyChar_WD.h"
#include "units/support/TeamDrone.h"
#include "world/map/BgManager.h"

namespace {

template <class Kind>
std::vector<Kind*> EnemiesOf(const CharManager& manager, const std::predicate<const Kind&> auto& fits) {
  // The result is a separate list, so a caller may do things to the enemies that change `CharList`
  // without upsetting its own loop.
  std::vector<Kind*> found;
  for (BaseChar* const c : manager.CharList)
    if (auto* const enemy = dynamic_cast<Kind*>(c); enemy && enemy->IsEnemy() && fits(*enemy)) found.push_back(enemy);
  return found;
}

std::vector<EnemyChar_WD*> NightWalkers(const CharManager& manager) {
  return EnemiesOf<EnemyChar_WD>(manager,
                                 [](const EnemyChar& c) { return c.IsLive() && c.Camp() == eMonsterCamp::Wilder; });
}

}  // namespace

// ---- Day and night

void CharManager::UpdateDayNight_WD(bool playAction) {
  for (EnemyChar_WD* const walker : NightWalkers(*this)) {
    walker->UpdateDayNight();
    // Without `playAction` the walkers only take on the new state. With it they are halted first,
    // and then play the change.
    if (!playAction) continue;
    walker->StopMove();
    walker->PlayDayNight();
  }
}

void CharManager::UpdateNightSpawned_WD() {
  // Only walkers that have no valid target and are marked `IsNight` in their saved data are sent
  // off, each against the squad member nearest to it.
  for (EnemyChar_WD* const walker : NightWalkers(*this))
    if (!walker->IsValidTarget() && walker->UserData && walker->UserData->IsNight)
      walker->StartBattle(GetNearTeamChar(walker->Trans().Position()));
}

// ---- Elites

void CharManager::UpdateEliteMonster(bool isFirstEnter) {
  // Elites are drawn on the first entry alone, so coming back to a map does not add more. Indoor
  // maps have none unless they belong to the Olympus category.
  if (!isFirstEnter || !BgManager::IsValid()) return;
  const BgManager& map = BgManager::Inst();
  if (!map.ZoneData || (map.IsInside() && !GameUtil::ConfirmMapCategory(eMapCategory::Olympus))) return;

  std::vector<EnemyChar*> candidates = EnemiesOf<EnemyChar>(*this, [](const EnemyChar& c) {
    return !c.IsPC() && c.MonsterType() == eMonsterType::Normal && c.MonsterData->IsSpwanElite;
  });
  // Two draws decide. `EliteSpawnNum` limits how many candidates are picked, and each of these
  // then has to pass its own chance. With 3 picks and a percentage of 0.5, anything from none to
  // three may turn elite.
  for (EnemyChar* const enemy : Util::Rand(candidates, map.ZoneData->EliteSpawnNum())) {
    if (!Util::Rand(map.ZoneData->EliteSpawnPercentage, 1.f)) continue;
    if (enemy->UserData) USER::Data().World.AddEliteMob(*enemy->UserData);
    enemy->OnChangeElite();
  }
}

// ---- What the scouting drone shows on the map

std::vector<EnemyChar*> CharManager::FindMapIconMonsters() const {
  return EnemiesOf<EnemyChar>(*this, [this](const EnemyChar& c) { return ConfirmFind(&c) && CheckMapIconMonster(&c); });
}

// This is also asked of a monster that is still rising from the ground, which no search would find yet.
bool CharManager::CheckMapIconMonster(const EnemyChar* enemy) const {
  // The upper bound rises by one with each level of the scout: at level 2 the range runs from 1 to
  // 3. A precondition of 0 lies below it, so such a monster gets no icon at any level.
  const TeamDrone* const scout = GetDroneEB();
  return scout && enemy && enemy->IsEnemy() &&
         Util::Compare(enemy->MonsterData->MapIconPrecondition(), 1, scout->Level() + 1);
}
