#include "screens/portraits/RT_Team.h"

COMPONENT(RT_Team);

void RT_Team::Load(const Saved<UserChar>& data, int) {
  custom_.reset();
  SetByData(data);
  Pose(eAnimClipType::Idle_NC);
}

// A figure that is made anew has nothing left of what it wore before.
void RT_Team::Reload() {
  const bool wasActive = Host().Active();
  Host().Active(true);  // A skeleton loads only when it wakes.
  RemoveAll();
  if (Anim) Anim->Host().DestroyNow();
  SetByData(UserCharData);
  Pose(eAnimClipType::Idle_NC);
  Host().Active(wasActive);
}

void RT_Team::SetCustom(const std::vector<std::string>& equipments) {
  custom_ = equipments;
  Reload();
}

void RT_Team::LoadItemData() {
  if (!custom_) return TeamChar::LoadItemData();
  for (const std::string& id : *custom_) {
    const auto item = std::make_shared<ItemData>(id);
    item->Key(std::ssize(EquipedItems));
    AddItem(item);
  }
}

void RT_Team::FindWeaponParts(const SharedItem& weapon) {
  if (!custom_) TeamChar::FindWeaponParts(weapon);
}
