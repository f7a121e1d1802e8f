#pragma once

#include "presentation/windows/UIWindowScrollView.h"

// A list of table rows beside the details of the chosen one. The choice is kept from one opening to the next.
template <class Info, class Item>
class UIWindowSelectList : public UIWindowScrollView<const Info*, Item> {
 public:
  int SelectedIndex = -1;
  const Info* Data = nullptr;  // The chosen row shows this record.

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
    Data = row->Data;
    SetInfo(*row);
  }

  virtual void SetInfo(const Item& row) = 0;

 protected:
  void ShowList(std::vector<const Info*> records) {
    this->DataList = std::move(records);
    this->InitList(0, true, false);
    SelectItem(std::max(SelectedIndex, 0));
  }
};
