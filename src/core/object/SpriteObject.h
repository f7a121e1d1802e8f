/*
 * Sends the sorting, flip, colour and size calls of a world object to one sprite renderer, which
 * is looked up on first use and then kept.
 */
#pragma once

#include <string_view>

#include "core/object/BaseObject.h"
#include "engine/draw/SpriteRenderer.h"

// A `SpriteObject` is a world object drawn by one sprite.
class SpriteObject : public BaseObject {
 public:
  // While the reference is empty, each call looks again, so a renderer added later is still found.
  SpriteRenderer* Sprite() const { return sprite_ ? sprite_ : (sprite_ = Get<SpriteRenderer>()); }

  void SetFlip(bool flip) override;
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;
  virtual void SetSprite(std::string_view spriteName);
  virtual void SetAlpha(float a);
  virtual void SetColor(Color c);

  float GetWidth() const { return Size().x; }
  float GetHeight() const { return Size().y; }
  void Fade(float fadeTime, float from, float to);

 protected:
  void OnAwake() override;
  virtual void CheckError() {}
  void SetSize(Vec2 size);

 private:
  Vec2 Size() const;
  Routine FadeStep(float fadeTime, float from, float to);

  // Mutable because the const `Sprite()` fills it.
  mutable Ref<SpriteRenderer> sprite_;
};
