#pragma once

#include "presentation/windows/UIWindowScrollView.h"

// A list of records beside the details of the chosen one.
template <class Record, class Item>
class UIWindowSelectList : public UIWindowScrollView<Record, Item> {
 public:
  int SelectedIndex = -1;

  void SelectItem(int index) {
    SelectItem(SelectedIndex, false);
    SelectItem(index, true);
  }

  void SelectItem(int index, bool selected) {
    Item* const row = this->GetLayoutItem(index);
    if (!row) return;
    row->SetSelect(selected);
    if (!selected) return;
    SelectedIndex = index;
    SetInfo(*row);
  }

  virtual void SetInfo(const Item& row) = 0;

 protected:
  // The choice is kept from one opening to the next.
  void ShowList(std::vector<Record> records) {
    this->DataList = std::move(records);
    this->InitList(0, true, false);
    SelectItem(std::max(SelectedIndex, 0));
  }
};
