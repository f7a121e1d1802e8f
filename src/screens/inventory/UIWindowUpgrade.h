#pragma once

#include "presentation/windows/UIWindow.h"
#include "save/Records.h"

class UIItemNpcInfo;
class UserItemData;
struct ItemUpgradeInfo;

// The next step by which an item can be improved: what it changes and what it costs. Closing leads back to the item's
// card.
class UIWindowUpgrade : public UIWindow {
 public:
  Ref<UIItemNpcInfo> Info;
  FIELDS_AFTER(UIWindow, Info)
  Saved<UserItemData> UserData;
  const ItemUpgradeInfo* UpgradeData = nullptr;  // It is the step that is offered, or the last one when all are taken.

  using UIWindow::Show;
  void Show(Saved<UserItemData> item);
  void Close() override;
  void UpdateInfo();
  void OnAction();

 private:
  bool IsHighest() const;
  std::string Abilities() const;
  void ShowElsewhere() const;
};
