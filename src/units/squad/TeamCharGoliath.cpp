#include "data/items/ItemInfo.h"
#include "data/monsters/MonsterInfo.h"
#include "data/stats/AbilityInfo.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"

void TeamChar::SetByData(Saved<UserGoliathNPC> data) {
  UserGoliathData = std::move(data);
  Level(MONSTER_INFO::GetLv(UserGoliathData->MonsterData()));
  BaseChar::SetByData();
}

void TeamChar::RideGoliath(Saved<UserGoliathNPC> data) {
  RemoveBody();
  SetByData(std::move(data));
  SetPos(UserGoliathData->Pos);
  SetFlip(UserGoliathData->Flip);
  ChangeHP(UserGoliathData->HP, false);
}

void TeamChar::QuitGoliath() {
  if (!IsRidingGoliath()) return;
  RemoveBody();
  SetByData(UserCharData);
  ApplySavedHP();
}

// The attachments go first, since those from the pool would be destroyed with the bones that carry them.
void TeamChar::RemoveBody() {
  RemoveAll();
  if (Anim) Anim->Host().DestroyNow();
}

void TeamChar::ApplySavedHP() {
  const int saved = UserCharData->HP;
  // A newcomer's record starts with the same health for everybody, which is more than some can have.
  if (saved > 0) ChangeHP(std::min(saved, MaxHP), false);
  if (saved == 0) RecoveryHP(USER::Tutorial().IsAfterFall() ? 1.f : GameType::GameOverRecoveryRatio);
}

void TeamChar::UpdateGoliathOption(bool clear) {
  if (clear) GoliathOptions.clear();
  for (const auto& item : USER::Inventory().GetItems(CharID())) {
    if (ITEM_INFO::UseDurability(*item->Data()) && item->Durability() <= 0) continue;
    for (const OptionData& option : ITEM_INFO::GetOptions(*item->Data(), item->Quality(), item->Upgrade()))
      if (ABILITY_INFO::IsGoliathActive(option.OptionType)) GoliathOptions[option.OptionType] += option.Value;
  }
}
