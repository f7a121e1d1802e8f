#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/UIWindow.h"

// This window keeps the player from touching anything until something has been answered.
class UIWindowWaiting : public UIWindow {
 public:
  Ref<Label> Desc;
  Ref<UiImage> Fill;
  FIELDS_AFTER(UIWindow, Desc, Fill)

  // With a `closeTime`, the window closes by itself after that many real seconds.
  static UIWindowWaiting* SHOW(std::string_view description = {}, float closeTime = 0);
  static bool IsWaiting();

  void Show() override;
  void Show(std::string_view description);
  void Show(float closeTime);
  void SetDesc(std::string_view text);
  void SetCloseTime(float seconds);

 protected:
  void OnFrame() override;

 private:
  // These are moments of real time. A routine would be lost if another popup hid the window for a while.
  double begin_ = 0, end_ = Infinity;
};
