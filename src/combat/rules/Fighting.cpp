/*
 * Turns shots into projectiles or monsters, creates monsters from their rows and answers small
 * questions of combat. In `Fire` the fire row decides: if its id leads to a monster row, `Summon`
 * takes over, and otherwise a `Bullet` is made and sent off.
 */
#include "combat/rules/Fighting.h"

#include "combat/projectiles/Bullet.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Notices.h"
#include "combat/spawning/SpawnManager.h"
#include "data/monsters/MonsterInfo.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"

namespace {

constexpr float RoomBeyondWall = 0.5f;

void Summon(const FireParams& p, const MonsterInfo& monster) {
  const FireInfo& row = *p.FireData;
  Vec3 pos;
  // The row's offset may point into a wall, so the map is asked for a nearby spot first.
  BgManager::Inst().GetNearest(p.Pos + FIRE_INFO::GetLocation(row, p.Dir), RoomBeyondWall, pos);
  auto* const enemy = dynamic_cast<EnemyChar*>(SpawnManager::Inst().SpawnRealtimeMob(
      monster.MonsterID(), MONSTER_INFO::GetLv(&monster), pos, true, p.SpawnEffectType));
  if (!enemy) return;
  // Reward and search radius come from the fire row, so they can differ from one summoning shot to
  // another for the same monster.
  enemy->SetMobReward(row.MobReward);
  enemy->CustomSearchRadius = row.MobSearchRadius;
}

}  // namespace

void GameUtil::Fire(const FireParams& p) {
  if (!p.FireData) return;
  if (const MonsterInfo* const monster = MONSTER_INFO::Get(p.FireData->MonsterID())) return Summon(p, *monster);
  Bullet* const bullet = Bullet::Create(p);
  if (!bullet) return;
  // A height of 0 or less leaves the bullet at the height it was created with.
  if (p.Height > 0) bullet->SetHeight(p.Height);
  bullet->Play(true);
}

BaseChar* GameUtil::CreateMob(std::string_view mobID, int level, Vec3 pos, bool isUpdate) {
  const MonsterInfo* const data = MONSTER_INFO::Get(mobID);
  EnemyChar* const enemy = data ? CharManager::CreateEnemy(data->MonterAI(), pos) : nullptr;
  if (!enemy) return nullptr;
  enemy->SetByData(*data, level, pos);
  enemy->IsUpdate = isUpdate;
  return enemy;
}

float GameUtil::GetMuzzleScale(eItemSubType subType) {
  switch (subType) {
    case eItemSubType::HG:
      return 0.5f;
    case eItemSubType::SMG:
      return 0.7f;
    case eItemSubType::BR:
    case eItemSubType::MG:
      return 1.2f;
    case eItemSubType::DMR:
    case eItemSubType::SG:
      return 1.3f;
    case eItemSubType::SR:
      return 1.5f;
    default:
      return 1;
  }
}

bool GameUtil::ConfirmSturn(const TeamChar* t) {
  // A null member counts as not stunned, and no notice appears.
  if (!t || !t->IsSturn()) return false;
  Notice("TXT_CHECK_STUN");
  return true;
}
