/*
 * Shows a tinted arrow from the leader towards a fixed target, with the distance. Create spawns it
 * from the pool and sets it up, SetIcon may add a picture, and each late frame turns it through
 * its Bearing.
 */
#include "hud/minimap/UIItemPinArrow.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(UIItemPinArrow);

UIItemPinArrow* UIItemPinArrow::Create(Vec3 target, Color color, Object& parent) {
  UIItemPinArrow* const arrow = ObjectPool::Spawn<UIItemPinArrow>(&parent);
  // When nothing could be spawned the result is null, so callers must test it before they chain
  // SetIcon.
  if (arrow) arrow->Set(target, color);
  return arrow;
}

void UIItemPinArrow::Set(Vec3 target, Color color) {
  // A reused arrow may still carry an earlier icon, so it stays hidden until SetIcon finds a
  // sprite.
  Util::SetActive(IconNode, false);
  Target = target;
  Arrow->Tint = color;
}

UIItemPinArrow& UIItemPinArrow::SetIcon(std::string_view sprite) {
  Util::SetActive(IconNode, SPRITE_INFO::SetSprite(Icon, sprite));
  return *this;
}

void UIItemPinArrow::OnLateFrame() { bearing_.Show(Target, Arrow->Host(), *Distance); }

void UIItemPinArrow::Remove() {
  Target = {};
  ObjectPool::Despawn(&Host());
}
