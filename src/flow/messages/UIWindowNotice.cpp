/*
 * Shows short notices behind the `Hooks` functions. Each notice runs through `Show_`, which waits
 * for the delay, sends off the layer's previous notice and puts the new one in its place. A notice
 * reports its end to `RemoveItems`, which closes the window once nothing is shown and nothing
 * waits.
 */
#include "flow/messages/UIWindowNotice.h"

#include <algorithm>

#include "core/object/LoadResource.h"
#include "core/object/ObjectPool.h"
#include "hud/UIItemNotice.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIWindowNotice);

namespace {

// As constants with initialisers, these fill in the hooks when the program starts.
[[maybe_unused]] const auto isShown = Hooks::IsNoticeShown = &UIWindowManager::IsShow<UIWindowNotice>;
[[maybe_unused]] const auto show =
    Hooks::ShowNotice = [](auto text, float delay, int layer, float duration, NOTICE::Callback callback) {
      if (auto* const window = UIWindowManager::Find<UIWindowNotice>())
        window->Show(text, delay, layer, duration, std::move(callback));
    };
[[maybe_unused]] const auto clear = Hooks::ClearNotices = [](int layer) {
  if (auto* const window = UIWindowManager::Find<UIWindowNotice>()) window->AllClear(layer);
};

}  // namespace

void UIWindowNotice::Show(std::string_view text, float delay, int layer, float duration, NOTICE::Callback callback) {
  Show();
  // The routine outlives this call, so it gets its own copy of the text instead of a view.
  StartRoutine(Show_(std::string(text), delay, layer, duration, std::move(callback)));
}

Routine UIWindowNotice::Show_(std::string text, float delay, int layer, float duration, NOTICE::Callback callback) {
  if (delay > 0) {
    // While this count is above zero, `RemoveItems` leaves the window open.
    ++waiting_;
    co_await RealSeconds(delay);
    --waiting_;
  }
  // The layer is looked up only after the delay, so it is the notice on show by then that gives
  // way.
  Items& items = GetItems(layer);
  if (!items.empty()) {
    // The reference keeps hold of the notice after its entry is erased. As one leaves before one
    // is added, a layer lists no more than one.
    const Ref<UIItemNotice> oldest = items.front();
    items.erase(items.begin());
    if (oldest) oldest->PlayClose(0.5f);
  }
  UIItemNotice* const item = MakeItem();
  if (!item) co_return;
  item->Set(text, duration, Bind(this, &UIWindowNotice::RemoveItems));
  // The place must be set before `Play`, which reads it as the start of the move: on layer 0 a
  // notice rises from (0, 150) to (0, 180).
  item->MyRect->AnchoredPosition(StartOf(layer));
  items.push_back(item);
  Play(*item);
  if (callback) callback(*item);
}

UIItemNotice* UIWindowNotice::MakeItem() {
  UIItemNotice* const pooled = ObjectPool::Spawn<UIItemNotice>(&Host());
  // The template is loaded only if the pool has nothing to give.
  return pooled ? pooled : Util::LoadResource<UIItemNotice>(ItemPrefab, &Host());
}

void UIWindowNotice::Play(UIItemNotice& item) {
  const Vec2 start = item.MyRect->AnchoredPosition();
  item.PlayAlpha(1, 0.1f);
  item.Move(start, start + Vec2(0, 30));
}

Vec2 UIWindowNotice::StartOf(int layer) {
  // Layers beyond the table, such as -1 or 3, use the first place but still keep a list of their
  // own.
  const bool known = layer >= 0 && layer < static_cast<int>(std::size(StartPos));
  return StartPos[known ? layer : 0];
}

// A notice that still waits would go with the window.
void UIWindowNotice::RemoveItems(UIItemNotice& item) {
  // The notice doesn't say which layer it was on, so all of them are searched. One that was
  // already replaced is simply not found.
  for (auto& [layer, items] : ItemDic) std::erase(items, &item);
  if (waiting_ == 0 && std::ranges::all_of(ItemDic, [](const auto& layer) { return layer.second.empty(); })) Close();
}

void UIWindowNotice::AllClear(int layer) {
  // The layer is emptied first, so the loop walks a list that `RemoveItems` can't change.
  for (UIItemNotice* item : std::exchange(GetItems(layer), {}))
    if (item) item->PlayClose(0.3f);
}
