#pragma once

#include <map>
#include <vector>

#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindow.h"

// This window shows the notices, one on each layer. Code reaches it through `NOTICE`.
class UIWindowNotice : public UIWindow {
 public:
  std::string ItemPrefab;  // Scenes without a pool make notices from this template.
  FIELDS_AFTER(UIWindow, ItemPrefab)

  using Items = std::vector<Ref<UIItemNotice>>;
  std::map<int, Items> ItemDic;  // Each layer lists its oldest notice first.
  static constexpr Vec2 StartPos[] = {{0, 150}, {0, 0}, {0, -150}};

  using UIWindow::Show;
  void Show(std::string_view text, float delay, int layer, float duration, NOTICE::Callback callback);
  void AllClear(int layer = 0);
  Items& GetItems(int layer) { return ItemDic[layer]; }
  void RemoveItems(UIItemNotice& item);

  void OnDisabled() override { waiting_ = 0; }

 private:
  Routine Show_(std::string text, float delay, int layer, float duration, NOTICE::Callback callback);
  UIItemNotice* MakeItem();
  static void Play(UIItemNotice& item);
  static Vec2 StartOf(int layer);

  int waiting_ = 0;  // This many notices still wait for their delay.
};
