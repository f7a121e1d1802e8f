/*
 * Keeps a shared list of icons and moves each to its owner's position late in every frame. Create
 * adds to the list, and Remove and UpdateInfo look an icon up by its owner. Visibility is one
 * shared flag, so a new icon starts in the state that ShowAll set last.
 */
#include "combat/objects/ObjMinimapIcon.h"

#include "combat/objects/ObjectManager.h"
#include "core/object/BaseObject.h"
#include "data/texts/SpriteInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(ObjMinimapIcon);

namespace {

constexpr float Magnification = 12;  // The minimap looks from far away.

}  // namespace

ObjMinimapIcon* ObjMinimapIcon::Create(BaseObject* owner, Color color, std::string_view icon, int sortingLayer,
                                       float scale) {
  ObjMinimapIcon* const made = ObjectPool::SpawnInstantiate<ObjMinimapIcon>(&ObjectManager::Inst().Host());
  if (!made) return nullptr;
  made->Set(owner, color, icon, sortingLayer, scale);
  List.emplace_back(made);
  return made;
}

void ObjMinimapIcon::Set(BaseObject* owner, Color color, std::string_view icon, int sortingLayer, float scale) {
  Owner = owner;
  SPRITE_INFO::SetSprite(Sprite, icon);
  SetLook(color, scale);
  Sprite->SortingLayer = sortingLayer;
  Show(IsShow);
}

void ObjMinimapIcon::SetLook(Color color, float scale) {
  // Only width and height are magnified: a scale of 0.5 gives 6, 6 and 0.5.
  Host().LocalScale({scale * Magnification, scale * Magnification, scale});
  Sprite->Tint = color;
}

ObjMinimapIcon* ObjMinimapIcon::Find(const BaseObject* owner) {
  // Entries whose icon has been destroyed are null and have to be passed over before the owner is
  // compared.
  const auto icon = std::ranges::find_if(List, [&](const auto& i) { return i && i->Owner == owner; });
  return icon == List.end() ? nullptr : icon->Get();
}

void ObjMinimapIcon::Remove(const BaseObject* owner) {
  if (ObjMinimapIcon* const icon = Find(owner)) icon->Host().DestroyNow();
  // The icon destroyed above now counts as null, so this sweep drops its entry along with those of
  // icons that ended elsewhere.
  std::erase_if(List, [](const auto& icon) { return !icon; });
}

void ObjMinimapIcon::UpdateInfo(const BaseObject* owner, Color color, float scale) {
  if (ObjMinimapIcon* const icon = Find(owner)) icon->SetLook(color, scale);
}

void ObjMinimapIcon::ShowAll(bool show) {
  IsShow = show;
  for (ObjMinimapIcon* const icon : List)
    if (icon) icon->Show(show);
}

void ObjMinimapIcon::Show(bool show) {
  Host().Active(show);
  if (!show) return;
  // A shown icon is placed at once, without waiting for the next OnLateFrame.
  UpdatePos();
  Tween->Restart();
}

void ObjMinimapIcon::UpdatePos() {
  if (Owner) Host().Position(Owner->Trans().Position());
}
