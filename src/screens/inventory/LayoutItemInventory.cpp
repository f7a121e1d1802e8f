/*
 * Shows one saved item, or an empty cell if there is none. `Init` and `SetData` both end in
 * `UpdateInfo`, which has to be called again when the item itself changes while it stays in the
 * cell.
 */
#include "screens/inventory/LayoutItemInventory.h"

#include "core/object/SceneObjects.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "save/items/UserItemData.h"
#include "screens/widgets/UIItemIcon.h"

COMPONENT(LayoutItemInventory);

// This can't wait until the cell wakes, since the list of a hidden window is filled too.
void LayoutItemInventory::OnPlace() {
  Util::FindComponent(this, Btn);
  Util::FindComponent(this, ItemIcon);
}

void LayoutItemInventory::Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserItemData>& data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  SetData(data);
}

void LayoutItemInventory::SetData(Saved<UserItemData> data) {
  Data = std::move(data);
  UpdateInfo();
}

void LayoutItemInventory::UpdateInfo() {
  // An empty cell can't be pressed.
  Util::SetEnable(Btn, !IsEmpty());
  if (Test) Test->Text.clear();
  if (Data)
    ItemIcon->Set(*Data->Data(), Data->Count(), Data->Upgrade());
  else
    ItemIcon->SetEmpty();
}

// An empty cell matches no key, not even 0.
bool LayoutItemInventory::IsEquals(int64_t key) const { return Data && Data->Key() == key; }
