/*
 * Drives effects that consist of one sprite. `SetInfo` first runs `Init`, which finds the
 * renderer, and then stores the values that the update methods read. The stamp plays as a routine,
 * while the curve computes its place anew from `ElapsedRate` at each update.
 */
#include "presentation/effects/SpriteEffect.h"

#include "core/Hooks.h"
#include "core/math/Geometry.h"
#include "core/object/SceneObjects.h"
#include "core/view/Colours.h"
#include "core/view/Sprites.h"
#include "data/SortingLayerUtil.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(StampSpriteEffect);
COMPONENT(CurveSpriteEffect);
COMPONENT(MoveSpriteEffect);

void SpriteEffect::Init() {
  BaseEffect::Init();
  Util::FindComponent(this, Sprite);
}

void SpriteEffect::Remove() {
  BaseEffect::Remove();
  // The picture is dropped so that the renderer doesn't keep it for a later use.
  if (Sprite) Sprite->Sprite = {};
}

void SpriteEffect::SetSprite(std::string_view spriteName) {
  Init();
  if (Sprite) Hooks::SetSprite(*Sprite, spriteName);
}

void SpriteEffect::SetAlpha(float a) { Util::SetAlpha(Sprite, a); }
void SpriteEffect::SetColor(Color c) { Util::SetColor(Sprite, c); }
void SpriteEffect::SetSortingLayer(int layer) { Extension::SetSortingLayer(Sprite, layer); }
void SpriteEffect::SetSortingOrder(int order) { Extension::SetSortingOrder(Sprite, order); }

void StampSpriteEffect::SetInfo(eSpriteEffectType, Color color, float scaleFrom, float scaleTo, int /*sortingOrder*/) {
  Init();
  ScaleFrom = scaleFrom;
  ScaleTo = scaleTo;
  SetColor(color);
}

Routine StampSpriteEffect::UpdateEffect_() {
  co_await PopIn(ScaleFrom, ScaleTo, 0.05f);
  const Step fade = [this](float alpha) { SetAlpha(alpha); };
  co_await FadeOut(0.2f, fade);
}

void CurveSpriteEffect::SetInfo(eSpriteEffectType, Vec3 from, Vec3 to, float playTime, bool /*flip*/,
                                int sortingOrder) {
  Init();
  FromPos = from;
  ToPos = to;
  // The control point lies 4 above the midpoint, and the curve rises half as far: from (0, 0) to
  // (6, 0) it is (3, 4), and the sprite passes (3, 2) halfway.
  CurvePos = (from + to) / 2 + Vec3(0, 4);
  PlayTime(playTime);
  SetSorting(SortingLayerUtil::OBJECT_ID(), sortingOrder);
}

void CurveSpriteEffect::UpdateEffect() {
  BaseEffect::UpdateEffect();
  SetPos(Util::BezierCurve(ElapsedRate(), FromPos, CurvePos, ToPos));
  // The turn follows the time scale: 10 a call at scale 1, 5 at 0.5, none at 0.
  Trans().LocalAngle(Trans().LocalAngle() - 10 * Time::Scale());
}
