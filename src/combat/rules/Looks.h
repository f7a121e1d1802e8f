#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "core/object/LoadAnim.h"

class Texture;

// Skeletons and large pictures, loaded by name. Each function answers null for one that doesn't exist.
namespace GameUtil {

Skeleton* LoadAnim(std::string_view animName, std::string_view scName, Object& parent, Vec3 pos, float scale, Vec3 rot);
// Makes a copy for the interface, which faces right and is seen only by the cameras of portraits.
Skeleton* LoadUIAnim(const Template* animPrefab, Object& parent, Vec3 pos, float scale, Vec3 rot);

std::string GetTexturePath();
std::shared_ptr<Texture> LoadTexture(std::string_view name);
bool ExistsTexture(std::string_view name);

}  // namespace GameUtil
