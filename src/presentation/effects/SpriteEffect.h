#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "presentation/effects/BaseEffect.h"

ENUMERATION(eSpriteEffectType, None)

// A `SpriteEffect` is an effect drawn by one sprite. The classes below are its kinds.
class SpriteEffect : public BaseEffect {
 public:
  Ref<SpriteRenderer> Sprite;  // The renderer is the object's own, unless the template names another.
  FIELDS_AFTER(BaseEffect, Sprite)

  void Init() override;
  void Remove() override;
  void SetSprite(std::string_view spriteName);
  virtual void SetAlpha(float a);
  virtual void SetColor(Color c);
  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;
};

// This sprite pops in and fades.
class StampSpriteEffect : public SpriteEffect {
 public:
  float ScaleFrom = 0, ScaleTo = 0;

  void SetInfo(eSpriteEffectType effectType, Color color, float scaleFrom, float scaleTo, int sortingOrder);
  Routine UpdateEffect_() override;
};

// This sprite is thrown in an arc, turning over.
class CurveSpriteEffect : public SpriteEffect {
 public:
  Vec3 FromPos, ToPos, CurvePos;

  void SetInfo(eSpriteEffectType effectType, Vec3 from, Vec3 to, float playTime, bool flip, int sortingOrder);
  void UpdateEffect() override;
};

class MoveSpriteEffect : public SpriteEffect {};
