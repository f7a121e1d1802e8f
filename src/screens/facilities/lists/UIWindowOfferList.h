#pragma once

#include "presentation/windows/UIWindowSelectList.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"

// The window of a facility that lists what it offers and shows the chosen row at its side. A switch, which the save
// remembers for each window, also lists what can't be paid.
template <class Data, class Item>
class UIWindowOfferList : public UIWindowSelectList<Data, Item> {
  using List = UIWindowSelectList<Data, Item>;

 public:
  Ref<UiRect> RectShowLackMaterial, CheckLackMaterial;
  FIELDS_AFTER(List, RectShowLackMaterial, CheckLackMaterial)

  bool ShowLackMaterial() const { return LackOption(); }
  void ShowLackMaterial(bool show) {
    LackOption() = show;
    Util::SetActive(CheckLackMaterial, show);
  }
  void OnShowLackMaterial() {
    ShowLackMaterial(!ShowLackMaterial());
    Sort();
  }
  OPERATIONS_AFTER(UIWindow, OnShowLackMaterial)

  // This builds the list anew and chooses its first row.
  void Sort() {
    this->DataList = Offers();
    if (!ShowLackMaterial()) std::erase_if(this->DataList, [this](const Data& data) { return !CanPay(data); });
    this->InitList(0, true, false);
    SelectItem(0);
  }

  void SelectItem(int index) {
    Util::SetActive(&Panel(), !this->DataList.empty());
    List::SelectItem(index);
  }

  void SetInfo(const Item& row) override { SetInfo(row.Data); }
  virtual void SetInfo(const Data& data) = 0;

  void OnShow() override {
    ShowLackMaterial(ShowLackMaterial());
    List::OnShow();
  }

 protected:
  virtual UIItemNpcInfo& Panel() const = 0;
  virtual bool& LackOption() const = 0;
  // These are all that the open tab has, whether they can be paid or not.
  virtual std::vector<Data> Offers() const = 0;
  virtual bool CanPay(const Data& data) const = 0;
};
