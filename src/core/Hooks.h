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

// These hooks are what the core asks of later folders, grouped by the folder that answers.
namespace Hooks {

// The folder `data` answers these.
inline Hook<TextDataTable*()> TextTable{"TextTable"};
// `TextOf` gives no value for an unknown key or language.
inline Hook<std::optional<std::string>(const TextDataTable& table, std::string_view key, eLanguage language)> TextOf{
    "TextOf"};
inline Hook<void(SpriteRenderer& renderer, std::string_view name)> SetSprite{"SetSprite"};

// The folder `save` answers this.
inline Hook<eLanguage()> Language{"Language", [] { return eLanguage::ENG; }};

// The folder `presentation` answers these.
inline Hook<Camera*()> MainCamera{"MainCamera", Camera::Main};
// `UseLowSpec` tells whether an effect may be thinned out on weak devices.
inline Hook<bool(const Object& effect)> UseLowSpec{"UseLowSpec", [](const Object&) { return true; }};
inline Hook<void(Object& label)> UpdateFlexibleLabel{"UpdateFlexibleLabel"};  // Only a flexible label is updated.

// The folder `combat` answers these.
inline Hook<int(Vec3 ground)> SortingOrder{"SortingOrder"};
inline Hook<Skeleton*(std::string_view animName, std::string_view scName, Object& parent, Vec3 pos, float scale,
                      Vec3 rot)>
    LoadAnim{"LoadAnim"};

}  // namespace Hooks
