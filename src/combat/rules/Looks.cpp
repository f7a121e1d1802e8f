/*
 * Fetches skeletons by name and hangs them under a parent object, and reads pictures from the
 * folder that suits the device. A missing skeleton or picture comes back as null, which callers
 * have to check.
 */
#include "combat/rules/Looks.h"

#include "core/object/SceneObjects.h"
#include "data/Hooks.h"
#include "engine/base/Resources.h"
#include "engine/draw/Texture.h"
#include "engine/skeleton/Skeleton.h"
#include "presentation/sprites/SkeletonManager.h"

Skeleton* GameUtil::LoadAnim(std::string_view animName, std::string_view scName, Object& parent, Vec3 pos, float scale,
                             Vec3 rot) {
  Skeleton* const anim = animName.empty() ? nullptr : SkeletonManager::Inst().Find(animName, scName, scale);
  if (!anim) return nullptr;
  Object& figure = anim->Host();
  figure.Active(true);
  figure.Parent(&parent);
  figure.LocalPosition(pos);
  // The scale has already gone into the lookup above. Setting it here again would apply it twice.
  figure.LocalScale(1);
  Extension::SetEuler(figure, rot);
  return anim;
}

// Whatever is made from a template wears and shows what that says, so there is nothing more to copy.
Skeleton* GameUtil::LoadUIAnim(const Template* animPrefab, Object& parent, Vec3 pos, float scale, Vec3 rot) {
  Skeleton* const anim = LoadAnim(animPrefab, parent, pos, scale, rot);
  if (!anim) return nullptr;
  anim->ScaleX(-1);
  anim->Host().LayerBelow(Layers::Find("CharUI"));
  return anim;
}

std::string GameUtil::GetTexturePath() { return Hooks::IsLowSpec() ? "Textures/low" : "Textures"; }

// On a weak device "map" is read from Textures/low/map.png, and the full-size folder isn't tried
// if that is missing. A file that can't be decoded as PNG gives null as well.
std::shared_ptr<Texture> GameUtil::LoadTexture(std::string_view name) {
  const auto file = Resources::Read(GetTexturePath() + "/" + std::string(name) + ".png");
  auto image = file ? Image::FromPng(*file) : std::nullopt;
  return image ? Texture::From(std::move(*image), name) : nullptr;
}

// Loads the whole picture to find out, so it costs as much as LoadTexture itself.
bool GameUtil::ExistsTexture(std::string_view name) { return LoadTexture(name) != nullptr; }
