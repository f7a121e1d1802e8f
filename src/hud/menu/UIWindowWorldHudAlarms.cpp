/*
 * Announces products that have become possible to make, in a stack of up to three rows with a
 * queue behind it. UpdateProductNoti compares the new list with the cached one, AddProductAlarm
 * shows or queues each newcomer, and EndProductAlarm closes the gap and draws the next from the
 * queue.
 */
#include "core/object/ObjectPool.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/production/ProductionInfo.h"
#include "hud/menu/UIItemProductAlarm.h"
#include "hud/menu/UIWindowWorldHud.h"

namespace {

constexpr size_t MostAlarms = 3;
constexpr float RowPitch = 36, FadeInTime = 0.1f;
constexpr float Duration = 4, LongerPerRow = 0.6f;  // Lower rows stay longer, so that they leave one by one.

// Rows go downwards from the node: row 0 lies at y = 0 and row 2 at -72.
Vec2 Slot(size_t row) { return {0, -RowPitch * static_cast<float>(row)}; }

}  // namespace

void UIWindowWorldHud::UpdateProductAlarm(std::string_view itemID) {
  if (!inst_) return;
  const eItemType type = ITEM_INFO::GetItemType(itemID);
  if (type == eItemType::Material || type == eItemType::CookingMaterial) inst_->UpdateProductNoti(true);
}

void UIWindowWorldHud::UpdateProductNoti(bool alarm) {
  const PRODUCTION_INFO::List products = PRODUCTION_INFO::GetMakeProductList();
  // The first call has no earlier list to compare with, so it fills the cache silently. Otherwise
  // the whole list would be announced as new.
  if (alarm && cachedMakeList_)
    for (const ProductionInfo* const product : products)
      if (std::ranges::count(*cachedMakeList_, product) == 0) AddProductAlarm(product->ProductID());
  cachedMakeList_ = products;
  ShowBadge(*ProductAlarmNoti, *ProductAlarmNotiText, static_cast<int>(products.size()));
}

void UIWindowWorldHud::AddProductAlarm(std::string_view productionID) {
  const ProductionInfo* const product = PRODUCTION_INFO::Get(productionID);
  const ItemInfo* const item = product ? ITEM_INFO::Get(product->ProductItemID()) : nullptr;
  if (!item) return;
  const size_t shown = ProductAlarms.size();
  if (shown >= MostAlarms) {
    WaitProductAlarms.emplace_back(productionID);
    return;
  }
  UIItemProductAlarm* const row = ObjectPool::Spawn<UIItemProductAlarm>(&ProductAlarmNode->Host());
  if (!row) return;
  row->Set(STRING::GetFormat("TXT_PRODUCT_ALARM", ITEM_INFO::GetName(item, 0, 0, true)),
           Duration + LongerPerRow * static_cast<float>(shown), Bind(this, &UIWindowWorldHud::EndProductAlarm));

  // The new row comes from below its slot, and from below a row that is still on its way up.
  const Vec2 above = shown > 0 ? ProductAlarms.back()->MyRect->AnchoredPosition() : Vec2();
  // For a second row the slot is -36. If the row above is still at -50, the new one starts at -86;
  // if that row has arrived at 0, it starts at Slot(2), which is -72.
  const Vec2 start = above.y < Slot(shown).y ? above - Vec2(0, RowPitch) : Slot(shown + 1);
  row->PlayAlpha(1, FadeInTime);
  row->Move(start, Slot(shown));
  ProductAlarms.emplace_back(row);
}

void UIWindowWorldHud::EndProductAlarm(UIItemProductAlarm& row) {
  std::erase(ProductAlarms, &row);
  for (size_t i = 0; i < ProductAlarms.size(); ++i) ProductAlarms[i]->Move(Slot(i));
  if (WaitProductAlarms.empty()) return;
  // The text is moved out before the pop, because AddProductAlarm takes only a view and the string
  // must outlive the call.
  const std::string next = std::move(WaitProductAlarms.front());
  WaitProductAlarms.pop_front();
  AddProductAlarm(next);
}
