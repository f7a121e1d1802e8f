#pragma once

#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/ui/UiImage.h"
#include "engine/ui/UiRoot.h"
#include "tests/engine/SceneFixture.h"

// An interface on a window of its natural size, 1280 x 720, and a finger on it.
class UiTest : public SceneTest {
 protected:
  UiTest() : Root(Object::Create("Root")) {
    Screen::Size(1280, 720);
    Root.Add<UiRoot>();
  }
  ~UiTest() override {
    Touch::CancelAll();
    Frames(2);
  }

  // A plain rectangle around a place counted from the middle of the parent.
  static Object& Box(std::string_view name, Object& parent, Vec2 at, Vec2 size) {
    Object& box = Object::Create(name, &parent);
    box.Add<UiImage>().Area().Size(size);
    box.LocalPosition(at);
    return box;
  }

  // In window pixels, a frame each.
  static void Press(Vec2 at, int finger = 1) {
    Touch::Land(finger, at);
    Frames(1);
  }
  static void Move(Vec2 at, int finger = 1) {
    Touch::Move(finger, at);
    Frames(1);
  }
  static void Lift(int finger = 1) {
    Touch::Lift(finger);
    Frames(1);
  }
  static void Tap(Vec2 at) {
    Press(at);
    Lift();
  }

  Object& Root;
};
