/*
 * Picks the column of a skin that belongs to an item type, and reads the head separately. An
 * unknown skin gives no look, an empty head name and a head that isn't off.
 */
#include "data/rigs/SkinInfo.h"

TABLE(SkinInfo);

static const SecureText* LookOf(const SkinInfo& data, eItemType itemType) {
  switch (itemType) {
    case eItemType::Head:
      return &data.Helmet;
    case eItemType::Body:
      return &data.Body;
    case eItemType::Armor:
      return &data.Armor;
    case eItemType::Gloves:
      return &data.Gloves;
    case eItemType::Shoes:
      return &data.Shoes;
    case eItemType::Backpack:
      return &data.Backpack;
    // Other item types have no column, and null makes `TryGet` return false.
    default:
      return nullptr;
  }
}

bool SKIN_INFO::TryGet(std::string_view resource, eItemType itemType, std::string& value) {
  const SkinInfo* const data = Get(resource);
  const SecureText* const look = data ? LookOf(*data, itemType) : nullptr;
  // The value is overwritten in any case, so the caller loses its old text even when the result is
  // false.
  value = look ? (*look)() : "";
  // The pointer decides here, not the text, so an empty column still gives true.
  return look;
}

std::string SKIN_INFO::GetHead(std::string_view resource) {
  const SkinInfo* const data = Get(resource);
  return data ? data->Head() : "";
}

bool SKIN_INFO::IsHeadOff(std::string_view resource) {
  const SkinInfo* const data = Get(resource);
  return data && data->HeadOff;
}
