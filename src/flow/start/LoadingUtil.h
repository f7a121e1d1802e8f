#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// The way from one scene to the next.
class LoadingUtil : public Component {
 public:
  static void NowLoading(std::string_view sceneName);
  static void ResetScene();  // what a scene leaves behind outside of itself

  // Shows the way to a scene, for `minTime` seconds at least, and calls back when it can begin. `End` begins it.
  void LoadSceneAsync(std::string_view sceneName, float minTime, std::function<void(float fill)> fillFunc,
                      std::function<void()> callback);
  void End();
  bool IsDone() const { return isDone_; }

 private:
  Routine Load(std::string sceneName, float minTime, std::function<void(float)> fillFunc,
               std::function<void()> callback);

  std::string async_;  // the scene that waits for `End`
  bool isDone_ = false;
};
