/*
 * Shows the loading window, either driven from outside or for a change of scene. `Play`,
 * `SetProgress` and `Stop` work on the shared `Inst`, which `Play` looks up when it is empty;
 * without a window they do nothing. `LoadSceneAsync` leaves the timing to `LoadingUtil`, which
 * reports back through `SetFill`.
 */
#include "flow/start/UIWindowLoadingMain.h"

#include "core/text/Format.h"
#include "core/text/STRING.h"
#include "engine/Engine.h"
#include "engine/base/Random.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(UIWindowLoadingMain);

namespace {

// The player waits for the next map then, and not for the next picture.
[[maybe_unused]] const auto inHurry = Engine::InHurry = &UIWindowLoadingMain::IsLoading;

}  // namespace

void UIWindowLoadingMain::Play() {
  if (!Inst) Inst = UIWindowManager::Find<UIWindowLoadingMain>();
  if (Inst) Inst->Setup();
}

void UIWindowLoadingMain::Stop() {
  if (Inst) Inst->Close();
}

void UIWindowLoadingMain::SetProgress(float value) {
  if (Inst) Inst->SetFill(value);
}

void UIWindowLoadingMain::Setup() {
  constexpr int tips = 31;
  // The number is padded to two digits: 7 gives "TXT_LOADINGHELP_07".
  LoadingText->Text = STRING::Get(Format("TXT_LOADINGHELP_{0:00}", Random::Range(1, tips + 1)));
  Show();
}

void UIWindowLoadingMain::Show() {
  UIFade::Set(0);
  // The bar is emptied before the window appears, so the last fill doesn't show.
  SetFill(0);
  UIWindowLoading::Show();
}

void UIWindowLoadingMain::LoadSceneAsync(std::string_view sceneName, std::function<void()> callback) {
  LoadingUtil->LoadSceneAsync(sceneName, 1, Bind(this, &UIWindowLoadingMain::SetFill),
                              Bind(LoadingUtil.Get(), [callback = std::move(callback)](::LoadingUtil& loader) {
                                // The callback may be empty, as it is by default. It runs before
                                // `End`, which clears the windows and loads the scene.
                                if (callback) callback();
                                loader.End();
                              }));
}
