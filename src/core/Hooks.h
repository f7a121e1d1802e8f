#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/text/Language.h"
#include "engine/draw/Camera.h"

class Object;
class Skeleton;
class SpriteRenderer;
class TextDataTable;

// What the core asks of folders that are built on it. Each of those puts its answer here before the program starts:
//
//   static const auto language = Hooks::Language = [] { return USER::Option().Language; };
//
// Without one the core gets by as if there were nothing to find.
namespace Hooks {

// data
inline TextDataTable* (*TextTable)() = [] { return static_cast<TextDataTable*>(nullptr); };
// Nothing for an unknown key or language.
inline std::optional<std::string> (*TextOf)(const TextDataTable& table, std::string_view key, eLanguage language) =
    [](const TextDataTable&, std::string_view, eLanguage) { return std::optional<std::string>(); };
inline void (*SetSprite)(SpriteRenderer& renderer, std::string_view name) = [](SpriteRenderer&, std::string_view) {};

// save
inline eLanguage (*Language)() = [] { return eLanguage::ENG; };

// presentation
inline Camera* (*MainCamera)() = Camera::Main;
// Whether an effect may be thinned out on weak devices.
inline bool (*UseLowSpec)(const Object& effect) = [](const Object&) { return true; };
inline void (*UpdateFlexibleLabel)(Object& label) = [](Object&) {};  // if it is one

// combat
inline int (*SortingOrder)(Vec3 ground) = [](Vec3) { return 0; };
inline Skeleton* (*LoadAnim)(std::string_view animName, std::string_view scName, Object& parent, Vec3 pos, float scale,
                             Vec3 rot) = [](std::string_view, std::string_view, Object&, Vec3, float, Vec3) {
  return static_cast<Skeleton*>(nullptr);
};

}  // namespace Hooks
