#pragma once

#include <functional>

#include "presentation/windows/BaseUI.h"

// One row of a list. A row class has an `Init` of its own with its kind of record, which calls this one and then shows
// the record.
class BaseLayoutItem : public BaseUI {
 public:
  int Index = -1;  // of the record
  int Number = 0;  // among the rows
  std::function<void(int)> Action;

  using BaseUI::Init;
  template <class Data>
  void Init(UIWindow* /*parentWin*/, Object* /*parent*/, int index, const Data& /*data*/) {
    Index = index;
  }

  virtual void Finded() {}  // it was searched for
  virtual void OnItemClick() {}
  virtual void UpdateItem() {}

  void SetAction(std::function<void(int)> action) { Action = std::move(action); }
  void ResetIndex(int index) { Index = index; }
  void Click();
  void UpdateParentWin();
  OPERATIONS(Click)
};
