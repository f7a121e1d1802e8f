#pragma once

#include <gtest/gtest.h>

#include <string>

#include "engine/Engine.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Time.h"

// An empty scene on a clock that the test moves.
class SceneTest : public testing::Test {
 protected:
  SceneTest() { Time::Reset(); }
  ~SceneTest() override { Scene::Clear(); }

  static void Frames(int count, double seconds = 0.1) {
    for (int i = 0; i < count; ++i) Engine::Frame(seconds);
  }
};
