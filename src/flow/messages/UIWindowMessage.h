/*
 * Declares the message box, which asks one question at a time and gives its answer to one of two
 * callbacks. `ShowMsg` takes a callback for the result alone, `ShowCounter` one that also gets the
 * number chosen on the slider.
 */
#pragma once

#include "core/text/TextRef.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UITimers.h"
#include "presentation/windows/UIWindow.h"

// This window is the message box. Code reaches it through `MESSAGE`.
class UIWindowMessage : public UIWindow {
 public:
  using CallbackDelegate = MESSAGE::Callback;
  using CallbackCountDelegate = MESSAGE::CountCallback;

  // The background is `ContentMin` higher than the text, but stays between `BgMin` and `BgMax`.
  float ContentMin = 0, BgMin = 0, BgMax = 0;
  TextRef DefaultTitle;
  Ref<UiRect> Bg, Counter;
  Ref<Label> Title, Content, CounterText;
  Ref<Slider> CounterSlider;
  // `UpdateBtn` switches these for each message by its type, so whether they are active in the
  // scene doesn't matter.
  Ref<UiRect> OKBtn, CancelBtn, RepairBtn, UseItemBtn, TrashBtn, Line;
  Ref<UIAdsButton> FreeAdsBtn;
  Ref<Label> RepairValue, UseItemCount;
  Ref<UiImage> UseItemIcon;
  FIELDS_AFTER(UIWindow, ContentMin, BgMin, BgMax, DefaultTitle, Bg, Counter, Title, Content, CounterText,
               CounterSlider, OKBtn, CancelBtn, RepairBtn, UseItemBtn, TrashBtn, Line, FreeAdsBtn, RepairValue,
               UseItemCount, UseItemIcon)
  OPERATIONS_AFTER(UIWindow, OnOK, OnAds, UpdateCounter)

  void ShowMsg(eMessageType type, std::string_view title, std::string_view content, std::string_view value,
               CallbackDelegate callback);
  void ShowCounter(eMessageType type, std::string_view title, std::string_view content, int cur, int max,
                   CallbackCountDelegate callbackCount);
  // Call this after `ShowMsg` or `ShowCounter`, since both drop the function given here. From then
  // on it runs every frame, so it should be cheap.
  void UpdateContent(std::function<std::string()> getContent);

  void OnOK() { Answer(eMessageResultType::OK); }
  // Closing the window in any way that comes through here counts as the answer `Cancel`.
  void Close() override { Answer(eMessageResultType::Cancel); }
  void OnAds() { Answer(eMessageResultType::Ads); }
  void UpdateCounter();

 protected:
  void OnFrame() override;

 private:
  void ResetUI();
  void SetTitle(std::string_view title);
  void SetCounter(int cur, int max);
  void ShowType(eMessageType type);
  void UpdateBtn(eMessageType type);
  void Answer(eMessageResultType result);

  CallbackDelegate callback_;
  CallbackCountDelegate callbackCount_;
  // Its meaning depends on the type: `AdsRepair` shows it as it stands, and `UseItem` splits it
  // into a sprite and a count.
  std::string value_;
  std::function<std::string()> updateGetContent_;
};
