/*
 * Fits box colliders to the drawn area of a sprite, and writes a collider's shape as one line of
 * tab-separated text. `Convert` gets the sprite and a collider through the component's getters,
 * then searches that collider's own object for the shape to write.
 */
#include "core/physics/SpriteColliders.h"

#include "core/object/SceneObjects.h"
#include "core/text/Cells.h"
#include "core/text/Format.h"
#include "core/util/Machine.h"
#include "core/view/Sprites.h"

COMPONENT(ConvertSpriteColliderData);
COMPONENT(PolygonColliderHelper);

namespace {

Vec2 CenterOf(const SpriteRenderer& sprite) {
  // A flip mirrors the image about the object's origin, so the centre changes sign but the size
  // doesn't: (0.5, 1) with `FlipX` becomes (-0.5, 1).
  const Vec2 center = sprite.Area().Center();
  return {sprite.FlipX ? -center.x : center.x, sprite.FlipY ? -center.y : center.y};
}

Obstacle* Find(const std::vector<Obstacle*>& among, eCollider kind) {
  const auto found = std::ranges::find(among, kind, &Obstacle::Kind);
  return found == among.end() ? nullptr : *found;
}

// Remembers the first one here or below.
Obstacle* Find(const Component& from, eCollider kind, Ref<Obstacle>& found) {
  // A failed search leaves `found` empty, so the next call searches again.
  if (!found) found = Find(from.Host().GetAllBelow<Obstacle>(), kind);
  return found;
}

}  // namespace

void Util::UpdateSpriteBoxCollider(const SpriteRenderer* sprite, Trigger* boxCollider) {
  if (sprite && boxCollider) boxCollider->Box(CenterOf(*sprite), sprite->Area().Size());
}

Vec3 Util::GetSpriteSize(const SpriteRenderer* sprite) { return sprite ? sprite->Area().Size() : Vec2(); }

void Extension::UpdateBoxCollider2D(const SpriteRenderer& sprite) {
  auto* const collider = sprite.Get<Obstacle>();
  if (collider && collider->Kind() == eCollider::Box) collider->Box(CenterOf(sprite), sprite.Area().Size());
}

SpriteRenderer* ConvertSpriteColliderData::Sprite() { return Util::FindComponent(this, sprite_); }
Obstacle* ConvertSpriteColliderData::PolygonCollider() { return Find(*this, eCollider::Polygon, polygonCollider_); }
Obstacle* ConvertSpriteColliderData::BoxCollider() { return Find(*this, eCollider::Box, boxCollider_); }
Obstacle* ConvertSpriteColliderData::Collider() { return Util::FindComponentBelow(this, collider_); }

void ConvertSpriteColliderData::Convert() {
  if (!Sprite()) return Log::Info("Sprite == null");
  if (!Collider()) return Log::Info("Collider == null");
  std::string text = Extension::GetDefName(Sprite()) + "\t" + Extension::GetCollectionName(Sprite());
  std::vector<Obstacle*> shapes;
  for (Component* const c : Collider()->Host().Components())
    if (auto* const shape = dynamic_cast<Obstacle*>(c)) shapes.push_back(shape);
  // A polygon wins over a box. With neither, the text holds just the two names.
  if (const Obstacle* const polygon = Find(shapes, eCollider::Polygon)) {
    const char* before = "\t";
    // `std::exchange` hands out the tab for the first point and "&" for the later ones, so the
    // points share one column.
    for (const Vec2 p : polygon->Points()) text += Format("{0}({1:F2}, {2:F2})", std::exchange(before, "&"), p.x, p.y);
  } else if (const Obstacle* const box = Find(shapes, eCollider::Box)) {
    text += "\t" + Extension::ToData(box->Offset(), 2) + "&" + Extension::ToData(box->Size(), 2);
  }
  Util::Clipboard(text);
}
