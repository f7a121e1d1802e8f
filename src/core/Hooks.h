#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/Hook.h"
#include "core/text/Language.h"
#include "engine/draw/Camera.h"

class Object;
class Skeleton;
class SpriteRenderer;
class TextDataTable;

// What the core asks of folders that are built on it, by the folder that answers.
namespace Hooks {

// data
inline Hook<TextDataTable*()> TextTable{"TextTable"};
// Nothing for an unknown key or language.
inline Hook<std::optional<std::string>(const TextDataTable& table, std::string_view key, eLanguage language)> TextOf{
    "TextOf"};
inline Hook<void(SpriteRenderer& renderer, std::string_view name)> SetSprite{"SetSprite"};

// save
inline Hook<eLanguage()> Language{"Language", [] { return eLanguage::ENG; }};

// presentation
inline Hook<Camera*()> MainCamera{"MainCamera", Camera::Main};
// Whether an effect may be thinned out on weak devices.
inline Hook<bool(const Object& effect)> UseLowSpec{"UseLowSpec", [](const Object&) { return true; }};
inline Hook<void(Object& label)> UpdateFlexibleLabel{"UpdateFlexibleLabel"};  // if it is one

// combat
inline Hook<int(Vec3 ground)> SortingOrder{"SortingOrder"};
inline Hook<Skeleton*(std::string_view animName, std::string_view scName, Object& parent, Vec3 pos, float scale,
                      Vec3 rot)>
    LoadAnim{"LoadAnim"};

}  // namespace Hooks
