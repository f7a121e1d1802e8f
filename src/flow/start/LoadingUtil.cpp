/*
 * Offers two ways into a scene. `NowLoading` cleans up and loads at once. `LoadSceneAsync` lets
 * `Load` fill a bar over several frames and then calls back; the scene's name stays in `async_`
 * until `End` loads it.
 */
#include "flow/start/LoadingUtil.h"

#include <algorithm>

#include "core/object/ObjectPool.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "flow/start/GameCtrl.h"
#include "hud/popups/UIPopupProgress.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(LoadingUtil);

void LoadingUtil::NowLoading(std::string_view sceneName) {
  ResetScene();
  Scene::Load(sceneName);
}

void LoadingUtil::ResetScene() {
  if (CharRTManager::IsValid()) CharRTManager::Inst().RemoveAll();
  // The scale is set before the pause ends, because time returns to the scale set last.
  GameCtrl::SetTimeScale(1);
  GameCtrl::SetPause(false);
  if (UIWindowManager::IsValid()) UIWindowManager::Inst().ClearUI();
  ObjectPool::ClearPool();
  UIPopupProgress::Clear();
}

void LoadingUtil::LoadSceneAsync(std::string_view sceneName, float minTime, std::function<void(float)> fillFunc,
                                 std::function<void()> callback) {
  fillFunc(0);
  StartRoutine(Load(std::string(sceneName), minTime, std::move(fillFunc), std::move(callback)));
}

Routine LoadingUtil::Load(std::string sceneName, float minTime, std::function<void(float)> fillFunc,
                          std::function<void()> callback) {
  isDone_ = false;
  async_ = std::move(sceneName);
  Template::Find("Scenes/" + async_);  // all that can be had before it begins
  // The bar follows real time, so a pause doesn't stop it. With a `minTime` of 1 and frames of
  // 0.25 seconds it shows 0, 0.25, 0.5, 0.75 and 1. The clamp makes a late frame end at exactly 1,
  // which the test for the end needs.
  for (float elapsed = 0; !isDone_; elapsed += Time::RealDelta()) {
    const float fill = std::clamp(elapsed / minTime, 0.f, 1.f);
    fillFunc(fill);
    isDone_ = fill == 1;
    if (!isDone_) co_await NextFrame();
  }
  co_await EndOfFrame();
  callback();
}

void LoadingUtil::End() {
  const std::string scene = async_;  // the windows may take this along
  UIWindowManager::Inst().ClearWindow();
  Scene::Load(scene);
}
