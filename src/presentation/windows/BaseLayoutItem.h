#pragma once

#include <functional>

#include "presentation/windows/BaseUI.h"

// A `BaseLayoutItem` is one row of a list. Each row class has an `Init` for its kind of record, which calls the `Init`
// here and then shows the record.
class BaseLayoutItem : public BaseUI {
 public:
  int Index = -1;  // The row shows the record with this index.
  int Number = 0;  // This is the row's place among the rows.
  std::function<void(int)> Action;

  using BaseUI::Init;
  template <class Data>
  void Init(UIWindow* /*parentWin*/, Object* /*parent*/, int index, const Data& /*data*/) {
    Index = index;
  }

  virtual void Finded() {}  // `Finded` is called when the list has searched for this row.
  virtual void OnItemClick() {}
  virtual void UpdateItem() {}

  void SetAction(std::function<void(int)> action) { Action = std::move(action); }
  void ResetIndex(int index) { Index = index; }
  void Click();
  void UpdateParentWin();
  OPERATIONS(Click)
};
