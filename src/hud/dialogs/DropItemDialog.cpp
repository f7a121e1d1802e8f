/*
 * `Create` spawns a label, `Set` binds it to a box and fills it in, and the label is then left
 * inactive. `UpdateName` and `UpdateIcon` read the box afresh through `Item`, so each can be
 * called by itself when the contents change. Without a box both leave the label as it is.
 */
#include "hud/dialogs/DropItemDialog.h"

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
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
  UpdateName();
  UpdateIcon();
  SetDialog(&box.Trans(), {0, box.ItemType() == eItemType::Weapon ? 0.35f : 0.5f});
}

void DropItemDialog::UpdateName() {
  const ItemInfo* const data = Item ? Item->Data().ItemData() : nullptr;
  if (!data) return;
  const DropItemBoxData& content = Item->Data();
  // A stack of 30 reads as the name and `x30`, coloured as a whole by grade. An item whose
  // `StackMax` is 1 shows no count, even with `IsStack` set.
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
