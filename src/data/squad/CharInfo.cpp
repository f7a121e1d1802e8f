/*
 * Reads facts about a character by ID, with 0 or an empty string for an unknown one, and lists the
 * characters whose unlock condition isn't met yet. Purchases and story progress are asked for
 * through hooks.
 */
#include "data/squad/CharInfo.h"

#include "core/text/STRING.h"
#include "data/Hooks.h"
#include "data/squad/CharSubInfo.h"

TABLE(CharInfo);

// Both tables use the character's ID as their key.
const CharSubInfo* CHAR_INFO::GetSub(const CharInfo& data) { return CHAR_SUB_INFO::Get(data.CharID()); }

int CHAR_INFO::GetHP(std::string_view id) {
  const CharInfo* const data = Get(id);
  return data ? data->Health() : 0;
}

std::string CHAR_INFO::GetName(std::string_view id) {
  const CharInfo* const data = Get(id);
  return data ? STRING::Get(data->Name()) : "";
}

std::vector<std::string> CHAR_INFO::GetAllCharIDs() {
  const CharInfoTable* const table = Table();
  return table ? table->Keys() : std::vector<std::string>();
}

std::vector<const CharInfo*> CHAR_INFO::GetLocked() {
  std::vector<const CharInfo*> locked;
  // Only these two unlock types can lock a character; one with another type is never listed.
  for (const CharInfo& row : Rows())
    if ((row.UnlockType == eUnlockType::ShopItem && !Hooks::HasBuyedShopItem(row.UnlockValue())) ||
        (row.UnlockType == eUnlockType::StoryStepEnd &&
         !Hooks::ConfirmStoryStep(row.UnlockValue(), eStoryStepState::End)))
      locked.push_back(&row);
  return locked;
}
