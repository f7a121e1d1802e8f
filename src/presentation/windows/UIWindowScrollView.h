/*
 * Fills a scroll area with rows taken from a pool and keeps track of which record each row shows.
 * `InitList` does the main work: it sizes the pool, replaces the rows, binds each to a record,
 * lays them out, and only then picks the pivot and scrolls to the beginning. A subclass has to
 * fill `DataList` before that call, since the rows are counted from it. A row's `Number` is its
 * place among the rows, while its `Index` is the record it shows, and the two differ once
 * `DataStartIndex` is above 0.
 */
#pragma once

#include <algorithm>
#include <cmath>
#include <map>

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/util/Collections.h"
#include "core/view/Layout.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/LinearLayout.h"
#include "presentation/windows/UIWindowView.h"

// A `UIWindowScrollView` is a window that shows a list of records, each in a row made from the pool's template named
// after the row's class. The window fills `DataList`, then builds the list; each build makes all rows anew.
template <class Data, class Item>
class UIWindowScrollView : public UIWindowView {
 public:
  Ref<Object> NoList;  // This is shown in place of rows when there are no records.
  // This applies only when a build is asked for without `autoSortPos`.
  eSortPos SortPos = eSortPos::First;
  Ref<::ScrollView> ScrollView;
  FIELDS_AFTER(UIWindow, NoList, SortPos, ScrollView)

  static constexpr int ExtraBuffer = 10;
  // This is how many rows the last build asked for; `LayoutItemList` is shorter if the pool failed
  // to give one.
  int PoolSize = 0;
  int DataStartIndex = 0;          // The first row shows this record.
  std::map<int, int> DataTracker;  // This maps the indices of records to those of rows.
  std::vector<Data> DataList;
  std::vector<Ref<Item>> LayoutItemList;
  std::string NoListImg;

  // `InitList` makes a row for every record with `forceMax`, and otherwise a few more rows than fill the view.
  // `autoSortPos` centres a list that is shorter than the view.
  void InitList(int startIndex, bool forceMax, bool autoSortPos);
  void UpdateList(bool forceMax, bool autoSortPos) { InitList(0, forceMax, autoSortPos); }
  void Find(int index);
  void MoveIndex(int index);
  Data GetData(int index) const { return Extension::GetAt(DataList, index); }
  Item* GetLayoutItem(int index) const;
  const std::vector<Ref<Item>>& GetLayoutItemList() const { return LayoutItemList; }
  void UpdateItemAll();
  void UpdateAllItemIndex();
  void SetDragAmount(float rate);  // A rate of 0 is the beginning, and 1 the end.
  float GetDragAmount();
  // Where there are more records than rows, this function moves a row to the place of another record.
  void PrepareListItemWithIndex(Item& item, int newIndex, int oldIndex);

  virtual LayoutGroup* layoutGroup() { return Util::FindComponentBelow(scrollRect(), layoutGroup_); }
  virtual void OnUpdate() {}
  virtual void OnDragStarted() {}
  virtual void OnDragFinished() {}
  virtual void OnMomentumMove() {}
  virtual void OnStoppedMoving() {}
  virtual void StopDrag() { scrollRect()->StopMovement(); }
  virtual void UpdateNoList();
  virtual void OnItemAction(int /*index*/) {}

  ::ScrollView* scrollRect() override { return Util::FindComponentBelow(this, ScrollView); }
  Object* ItemNode() override { return &scrollRect()->Content->Host(); }
  float CellSize() override;
  void InitSortPos(eSortPos sortPos) override;
  void Reposition() override {}
  void ResetPosition() override { SetDragAmount(0); }

  bool IsVertical() { return scrollRect()->Vertical; }
  bool IsHorizontal() { return scrollRect()->Horizontal; }
  float viewSize() { return Along(scrollRect()->View().Size()); }
  float itemTotalSize() { return Along(scrollRect()->Content->Size()); }
  float moveSize() { return std::max(0.f, itemTotalSize() - viewSize()); }
  float Spacing();
  int ViewItemCount();
  bool ShouldMove() { return moveSize() > 0; }

 protected:
  void OnFrame() override { OnUpdate(); }

 private:
  // The vertical direction wins when both are on, and with neither on every length measured here
  // is 0.
  float Along(Vec2 size) { return IsVertical() ? size.y : IsHorizontal() ? size.x : 0; }
  void MakeItems();

  Ref<LayoutGroup> layoutGroup_;
  float cellSize_ = -1;
};

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::InitList(int startIndex, bool forceMax, bool autoSortPos) {
  const int count = static_cast<int>(DataList.size());
  DataTracker.clear();
  // With 100 records and 7 that fit the view, the pool gets 7 + 10 + 3 = 20 rows. It never exceeds
  // the number of records, so the upper bound of the clamp below can't fall under 0.
  PoolSize = forceMax ? count : std::min(count, ViewItemCount() + ExtraBuffer + 3);
  MakeItems();
  // The start is pulled back so that the last row still has a record: with 100 records and 20
  // rows, a start of 95 becomes 80, and the rows show 80 to 99. With `forceMax` it is always 0.
  DataStartIndex = std::clamp(startIndex, 0, count - PoolSize);
  for (const Ref<Item>& item : LayoutItemList) {
    const int index = item->Number + DataStartIndex;
    item->SetActive(true);
    item->Init(this, ItemNode(), index, DataList[static_cast<size_t>(index)]);
    item->SetAction(Bind(this, &UIWindowScrollView::OnItemAction));
    DataTracker[item->Index] = item->Number;
  }
  // The sizes compared below depend on the new rows, so the layout has to be rebuilt first.
  Extension::RebuildLayoutGroups(*scrollRect()->Content);
  Reposition();
  ResetPosition();
  const eSortPos automatic = itemTotalSize() >= viewSize() ? eSortPos::First : eSortPos::Center;
  InitSortPos(autoSortPos ? automatic : SortPos);
  SetDragAmount(0);
  UpdateNoList();
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::MakeItems() {
  for (const Ref<Item>& old : LayoutItemList)
    if (old) old->Host().DestroyNow();
  LayoutItemList.clear();
  for (int i = 0; i < PoolSize; ++i) {
    Item* const item = ObjectPool::SpawnInstantiate<Item>(ItemNode());
    // The list ends at the first row that can't be made, and `InitList` binds only those that
    // were.
    if (!item) return;
    item->SetActive(false);
    item->Number = i;
    LayoutItemList.push_back(item);
  }
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::Find(int index) {
  // This builds the list anew from the record, whereas `MoveIndex` only scrolls the rows that are
  // there.
  InitList(index, false, false);
  if (Item* const item = GetLayoutItem(index)) item->Finded();
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::MoveIndex(int index) {
  // `steps` is how many rows the content can scroll by. With 1000 to move, cells of 90 and a
  // spacing of 10 it is 10, so index 5 gives a rate of 0.5, and index 20 is held at 1. A list that
  // fits the view has 0 steps and stays at the beginning.
  const float steps = moveSize() / (CellSize() + Spacing());
  SetDragAmount(steps > 0 ? std::min(static_cast<float>(index) / steps, 1.f) : 0);
  if (Item* const item = GetLayoutItem(index)) item->Finded();
}

template <class Data, class Item>
Item* UIWindowScrollView<Data, Item>::GetLayoutItem(int index) const {
  // A record has a row only while it is within the pool's range, so callers must expect null.
  const auto found = std::ranges::find_if(LayoutItemList, [&](Item* item) { return item && item->Index == index; });
  return found == LayoutItemList.end() ? nullptr : found->Get();
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::UpdateItemAll() {
  // The loop runs over a copy because a row's `UpdateItem` may lead to a new build, which clears
  // `LayoutItemList`.
  for (Item* item : std::vector<Ref<Item>>(LayoutItemList))
    if (item) item->UpdateItem();
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::UpdateAllItemIndex() {
  // The rows are numbered from 0 by their place, which matches the records only while
  // `DataStartIndex` is 0.
  for (size_t i = 0; i < LayoutItemList.size(); ++i) LayoutItemList[i]->ResetIndex(static_cast<int>(i));
  UpdateItemAll();
  UpdateWin();
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::SetDragAmount(float rate) {
  // The vertical position runs the other way: its 1 is the top, so a rate of 0 becomes 1.
  if (IsVertical()) scrollRect()->VerticalPosition(1 - rate);
  if (IsHorizontal()) scrollRect()->HorizontalPosition(rate);
}

template <class Data, class Item>
float UIWindowScrollView<Data, Item>::GetDragAmount() {
  return IsVertical() ? 1 - scrollRect()->VerticalPosition() : IsHorizontal() ? scrollRect()->HorizontalPosition() : 0;
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::PrepareListItemWithIndex(Item& item, int newIndex, int oldIndex) {
  // A row jumps by the length of the whole pool. With 20 rows of 100, the row of record 0 goes
  // down by 2000 to show record 20, and comes up by as much on the way back.
  const float distance = static_cast<float>(PoolSize) * CellSize();
  Util::AddYPos(&item.Host(), newIndex < oldIndex ? distance : -distance, true);
  item.Init(this, ItemNode(), newIndex, GetData(newIndex));
  // `oldIndex` must be tracked, since a missing key would read as row 0, and must differ from
  // `newIndex`, or the erasure would drop the entry just written.
  DataTracker[newIndex] = DataTracker[oldIndex];
  DataTracker.erase(oldIndex);
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::UpdateNoList() {
  if (!NoList) return;
  UiImage* const image = NoListImg.empty() ? nullptr : NoList->GetBelow<UiImage>();
  if (image) SPRITE_INFO::SetSprite(image, NoListImg);
  Util::SetActive(NoList, DataList.empty());
}

template <class Data, class Item>
float UIWindowScrollView<Data, Item>::CellSize() {
  // The value -1 means not measured yet. It stays so when the view scrolls in no direction or the
  // pool gives no row, and the next call tries again.
  if (cellSize_ != -1) return cellSize_;
  if (!IsVertical() && !IsHorizontal()) return cellSize_;
  if (const auto* const grid = dynamic_cast<GridLayout*>(layoutGroup())) return cellSize_ = Along(grid->CellSize);
  // Without a grid, the size comes from a row borrowed from the pool just to be measured.
  Item* const item = ObjectPool::Spawn<Item>();
  if (!item) return cellSize_;
  cellSize_ = Along(item->MyRect()->Size());
  item->RemovePooly();
  return cellSize_;
}

template <class Data, class Item>
void UIWindowScrollView<Data, Item>::InitSortPos(eSortPos sortPos) {
  // Content shorter than the view lies where its pivot is: at the top or left edge for `First`, in
  // the middle for `Center`.
  const Vec2 first = IsVertical() ? Vec2(0.5f, 1) : Vec2(0, 0.5f);
  scrollRect()->Content->Pivot(sortPos == eSortPos::Center ? Vec2(0.5f, 0.5f) : first);
  Reposition();
}

template <class Data, class Item>
float UIWindowScrollView<Data, Item>::Spacing() {
  const auto* const line = dynamic_cast<LinearLayout*>(layoutGroup());
  return line ? line->Spacing : 0;
}

template <class Data, class Item>
int UIWindowScrollView<Data, Item>::ViewItemCount() {
  const float cell = CellSize();
  // Only whole cells count, so a view of 750 with cells of 100 gives 7. An unmeasured cell gives
  // 0, which leaves the pool with its fixed extra rows.
  return cell > 0 ? static_cast<int>(std::floor(viewSize() / cell)) : 0;
}
