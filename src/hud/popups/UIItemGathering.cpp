/*
 * Draws one reward as an icon with a name and passes a click on with the row's index. The list
 * that owns the row redraws it when part of the reward is taken, and renumbers it when an earlier
 * row goes.
 */
#include "hud/popups/UIItemGathering.h"

#include "core/object/ObjectPool.h"
#include "core/text/Format.h"
#include "data/RewardItemData.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "screens/widgets/UIItemIcon.h"

COMPONENT(UIItemGathering);

void UIItemGathering::Set(const RewardItemData& reward, int index, std::function<void(int)> onRemove) {
  Index = index;
  OnRemove = std::move(onRemove);
  Show(reward);
}

void UIItemGathering::Show(const RewardItemData& reward) {
  const ItemInfo* const data = ITEM_INFO::Get(reward.ID);
  // A row from the pool may still show an older reward, so an unknown item clears both icon and
  // title.
  if (!data) {
    ItemIcon->SetEmpty();
    Title->Text.clear();
    return;
  }
  ItemIcon->Set(*data, 0);
  const std::string name = ITEM_INFO::GetName(data, reward.Quality, reward.Upgrade, true);
  Title->Text = data->IsStack && data->StackMax() > 1 ? Format("{0} x{1}", name, reward.Count) : name;
}

void UIItemGathering::Click() {
  // The callback is copied before the call, because it may remove this very row, and Remove clears
  // the member.
  if (const auto onRemove = OnRemove) onRemove(Index);
}

void UIItemGathering::Remove() {
  OnRemove = nullptr;
  ObjectPool::Despawn(&Host());
}
