#include "hud/dialogs/DropItemDialog.h"

#include <array>

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/text/Texts.h"
#include "core/view/Cameras.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiImage.h"
#include "world/pickups/DropItemBox.h"

COMPONENT(DropItemDialog);

DropItemDialog* DropItemDialog::Create(DropItemBox& box) {
  DropItemDialog* const label = Spawn<DropItemDialog>();
  if (!label) return nullptr;
  label->Host().Index(0);  // It lies behind plates and bubbles.
  label->Set(box);
  label->SetActive(false);
  return label;
}

void DropItemDialog::Set(DropItemBox& box) {
  Item = &box;
  side_ = 0;
  UpdateName();
  UpdateIcon();
  SetDialog(&box.Trans(), {0, box.ItemType() == eItemType::Weapon ? 0.35f : 0.5f});
}

void DropItemDialog::UpdateName() {
  const ItemInfo* const data = Item ? Item->Data().ItemData() : nullptr;
  if (!data) return;
  const DropItemBoxData& content = Item->Data();
  const bool stacks = data->IsStack && data->StackMax() > 1;
  const std::string name = ITEM_INFO::GetName(data, content.Quality, content.Upgrade, !stacks);
  Name->Text = stacks ? Extension::GetColorText(Format("{0} x{1}", name, content.Count),
                                                GameColor::GetGrade(data->ItemGrade(), false))
                      : name;
}

void DropItemDialog::UpdateIcon() {
  if (!Item) return;
  Util::SetActive(Icon_Def, !Item->UserData->IsLost);
  Util::SetActive(Icon_Lost, Item->UserData->IsLost);
}

void DropItemDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  Get<UiGroup>()->Alpha = patience_.Shows(!IsCrowded() && FindRoom()) ? 1 : 0;
}

// Loot falls in heaps, and often amid the squad. A label may stand over its thing or under it, and a line further off.
// It stays on its side while it can, or it would jump about whenever somebody walks by.
bool DropItemDialog::FindRoom() {
  const Rect above = PlaceOnScreen();
  const float line = above.height + 1, under = Util::WorldToScreenPoint(Owner->Position()).y - above.y - line;
  const std::array<float, 4> sides{0, under, line, under - line};
  for (size_t i = 0; i < sides.size(); ++i) {
    const size_t side = (side_ + i) % sides.size();
    Rect place = above;
    place.y += sides[side];
    if (!Overhead::IsFree(place)) continue;
    side_ = side;
    Host().Position(Host().Position() + Vec2(0, sides[side]));
    Overhead::Take(place);
    return true;
  }
  return false;
}
