#pragma once

#include <functional>

#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/windows/UIWindowLoading.h"

// This window shows progress and a hint while a place is being made.
class UIWindowLoadingMain : public UIWindowLoading {
 public:
  Ref<UiImage> LoadingBar;
  Ref<Label> LoadingText;
  Ref<::LoadingUtil> LoadingUtil;
  FIELDS_AFTER(UIWindow, LoadingBar, LoadingText, LoadingUtil)

  inline static Ref<UIWindowLoadingMain> Inst;  // This is the window that is in use.

  static void Play();
  static void Stop();
  static void SetProgress(float value);
  static bool IsLoading() { return Inst && Inst->IsShow(); }
  void LoadSceneAsync(std::string_view sceneName, std::function<void()> callback = {});

  void Show() override;
  void Setup();
  void SetFill(float fill) override { LoadingBar->FillAmount = fill; }
};
