/*
 * Hides a whole row of buff entries, then fills as many as it can from the end of the character's
 * saved buffs.
 */
#include "screens/inventory/panels/UIItemInventoryBuff.h"

#include "combat/character/BaseChar.h"
#include "core/object/SceneObjects.h"
#include "data/stats/BuffInfo.h"
#include "save/facade/USER.h"

COMPONENT(UIItemInventoryBuff);

void UIItemInventoryBuff::ShowNewest(const Entries& entries, const BaseChar* c) {
  Util::SetActive(entries, false);
  if (!c) return;
  const std::vector<Saved<UserBuff>> buffs = USER::GetBuffs(c->CharID());
  const size_t shown = std::min(buffs.size(), entries.size());
  for (size_t i = 0; i < shown; ++i) {
    // With 5 buffs and 3 entries the indices run 2, 3, 4, so the saved order is kept.
    const UserBuff& buff = *buffs[buffs.size() - shown + i];
    entries[i]->Set(BUFF_INFO::Get(buff.ID)).SetDesc(buff.ToOptionString(c->GetAddBuffValue(), "\n"));
  }
}
