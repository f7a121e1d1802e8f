#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/rules/Looks.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Stats.h"
#include "presentation/Hooks.h"
#include "save/Hooks.h"
#include "save/records/UserChar.h"

// What earlier folders ask of the game's rules and of the objects of a fight.

namespace {

const auto sortingOrder = Hooks::SortingOrder = GameUtil::CalSortingOrder;
const auto loadAnim = Hooks::LoadAnim = GameUtil::LoadAnim;
const auto worldNode = Hooks::WorldNode = ObjectManager::Node;

const auto bonusHealth =
    Hooks::BonusHealth = [](const UserChar& c) { return GameUtil::GetValue(&c, eOptionType::Health, true); };

}  // namespace
