#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// `LoadingUtil` leads from one scene to the next.
class LoadingUtil : public Component {
 public:
  static void NowLoading(std::string_view sceneName);
  // `ResetScene` clears what a scene leaves behind outside itself, such as windows and the pause.
  static void ResetScene();

  // `LoadSceneAsync` reports progress for at least `minTime` seconds, and calls back when the scene can begin. `End`
  // then begins the scene.
  void LoadSceneAsync(std::string_view sceneName, float minTime, std::function<void(float fill)> fillFunc,
                      std::function<void()> callback);
  void End();
  bool IsDone() const { return isDone_; }

 private:
  Routine Load(std::string sceneName, float minTime, std::function<void(float)> fillFunc,
               std::function<void()> callback);

  std::string async_;  // This scene waits for `End`.
  bool isDone_ = false;
};
