#pragma once

#include <memory>
#include <string>

#include "engine/draw/Camera.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SpriteRenderer.h"
#include "tests/engine/SceneFixture.h"
#include "tests/engine/draw/Drawn.h"

// A camera over 10 x 10 map units, ten pixels each, its lower left corner at the origin.
class WorldTest : public SceneTest {
 protected:
  void SetUp() override {
    ASSERT_TRUE(Window::Open("test", 100, 100, false));
    Object& eye = Object::Create("eye");
    eye.Position({5, 5});
    Eye = &eye.Add<Camera>();
    Eye->HalfHeight = 5;
  }
  void TearDown() override { Window::Close(); }

  // A block two units wide.
  static SpriteRenderer& Put(uint32_t rgb, Vec2 at, int order = 0, Object* parent = nullptr) {
    Object& object = Object::Create(Hex(Pixel(rgb)), parent);
    object.Position(at);
    SpriteRenderer& block = object.Add<SpriteRenderer>();
    block.Sprite = std::make_shared<const Sprite>(Block(Pixel(rgb), 180));
    block.SortingOrder = order;
    return block;
  }
  static std::string Look(int x, int y) {
    Renderer::Draw();
    return Hex(Window::Read().At(x, 99 - y));
  }

  Camera* Eye = nullptr;
};
