#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/PlayLine.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Inventory.h"
#include "combat/rules/Looks.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Squad.h"
#include "combat/rules/Stats.h"
#include "presentation/Hooks.h"
#include "presentation/effects/PlayEffect.h"
#include "save/Hooks.h"
#include "save/combat/Hooks.h"
#include "save/records/UserChar.h"

// What earlier folders ask of the game's rules and of the objects of a fight.

namespace {

const auto sortingOrder = Hooks::SortingOrder = GameUtil::CalSortingOrder;
const auto loadAnim = Hooks::LoadAnim = GameUtil::LoadAnim;
const auto worldNode = Hooks::WorldNode = ObjectManager::Node;

const auto addItem = Hooks::AddItem = [](std::string_view item, int count, int quality, int upgrade) {
  GameUtil::AddItem(item, count, quality, upgrade);
};
const auto unlockChar = Hooks::UnlockChar = [](std::string_view character, int level) {
  if (const Saved<UserChar> unlocked = GameUtil::UnlockChar(character)) unlocked->SetLevel(level);
};
const auto confirmSturn = Hooks::ConfirmSturn = [] { return GameUtil::ConfirmSturn(CharManager::LeaderInst()); };
const auto bonusHealth =
    Hooks::BonusHealth = [](const UserChar& c) { return GameUtil::GetValue(&c, eOptionType::Health, false); };

const auto playFire = Hooks::PlayFire = [](PlayFireData& step) { ObjectManager::Inst().PlayFire(step); };
const auto playEffect = Hooks::PlayEffect = [](BaseChar& owner, std::string_view name, float time, Vec3 dir) {
  if (PlayEffect* const effect = PlayEffect::Create(name, time, &owner.Trans())) effect->SetDir(dir, false);
};
const auto playLine =
    Hooks::PlayLine = [](BaseChar& owner, float range, float duration, bool updateAim, Layers::Mask stoppedBy) {
      PlayLine::Create(owner, range, duration, updateAim, stoppedBy);
    };
const auto spawnAirObject =
    Hooks::SpawnAirObject = [](BaseChar& owner, std::string_view name, float delay, Vec3 pos, Vec3 dir) {
      ObjectManager::Inst().SpawnAirObject(&owner, name, delay, pos, dir, 1);
    };

}  // namespace
