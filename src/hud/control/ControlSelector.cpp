/*
 * Fills a row with choices from the pool, marks the one whose id matches, and gives them back at
 * the end.
 */
#include "hud/control/ControlSelector.h"

#include "core/object/ObjectPool.h"
#include "core/text/STRING.h"
#include "hud/control/UIItemControlSetting.h"

void ControlSelector::AddItem(std::string_view sprite, std::string_view titleKey, std::string_view id,
                              std::function<void()> onClick) {
  UIItemControlSetting* const item = ObjectPool::Spawn<UIItemControlSetting>(&Host());
  if (!item) return;
  item->Set(sprite, STRING::Get(titleKey), id, std::move(onClick));
  Items.emplace_back(item);
}

void ControlSelector::Mark(std::string_view chosenID) {
  for (const auto& item : Items) item->Select(item->Data == chosenID);
}

void ControlSelector::OnDestroy() {
  // The list is emptied before the loop, so nothing that Remove sets off can still find an item in
  // it.
  for (UIItemControlSetting* const item : std::exchange(Items, {}))
    if (item) item->Remove();
}
