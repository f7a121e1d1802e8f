#pragma once

#include <string_view>

#include "data/enums/Items.h"
#include "data/enums/Monsters.h"
#include "engine/base/Math.h"

class BaseChar;
class TeamChar;
struct FireParams;

// The small rules of a fight: what a shot turns into, and who is on whose side.
namespace GameUtil {

// Puts a shot into the world: a projectile, or the monster that its fire row summons.
void Fire(const FireParams& p);
// The result is null for a monster without a row or a template.
BaseChar* CreateMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate);

constexpr bool ConfirmAlly(eMonsterCamp owner, eMonsterCamp target) {
  const auto isInLeague = [](eMonsterCamp camp) { return camp == eMonsterCamp::APEX || camp == eMonsterCamp::TL; };
  return owner == target || (isInLeague(owner) && isInLeague(target));
}
constexpr bool UseBlood(eMonsterSubType subType) {
  return subType == eMonsterSubType::Furry || subType == eMonsterSubType::Human || subType == eMonsterSubType::Wilder;
}

float GetMuzzleScale(eItemSubType subType);
// A stunned member can't be commanded. For one, this tells the player so and answers true.
bool ConfirmSturn(const TeamChar* t);

}  // namespace GameUtil
