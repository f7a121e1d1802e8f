#pragma once

#include <memory>
#include <string_view>

#include "engine/draw/Line.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

class Texture;

// These helpers set the colours and looks of what is drawn. They do nothing for a null target.

namespace Extension {

constexpr Color ChangeAlpha(Color c, float a) { return c.Alpha(a); }
void SetAlpha(Line& line, float a);
void SetWidth(Line& line, float w);
void SetChildMaterial(const Component& comp, const DrawEffect& mat);

}  // namespace Extension

namespace Util {

using Extension::ChangeAlpha;
constexpr Color ConvertColor(float r, float g, float b, float a) { return {r / 255, g / 255, b / 255, a / 255}; }

void SetColor(Drawable* sprite, Color c);
void SetColor(Line* line, Color c);
void SetColor(Graphic* graphic, Color c, bool child);  // With `child`, all active graphics below are coloured too.

void SetAlpha(Drawable* sprite, float a);
// For a plain `Graphic` the alpha of its `Filter` is set; for images and labels, the alpha of the tint itself.
void SetAlpha(Graphic* graphic, float a);
void SetAlpha(UiImage* image, float a);
void SetAlpha(Label* text, float a);
void SetObjAlpha(const Object* obj, float a);  // The alpha is set on all active drawables on the object and below.

// A block of shared properties is only a colour here, which the drawable takes over.
void SetProperty(Drawable* object, const Color* block);

// Looks are chosen by name: "UI/Grayscale" takes the colour away, "UI/OnlyColor" paints the shape in one colour.
void SetShader(const Object* go, std::string_view shaderName);
void SetGrayScale(std::string_view shaderName, UiImage* image, float value);
void SetGrayScale(UiImage* image, float value);
void SetOnlyColor(UiImage* image, Color c);

}  // namespace Util

// `MaterialUtil` reaches the properties of a look by name. Unknown names are ignored, and a look has no textures.
namespace MaterialUtil {

void SetFloat(DrawEffect* material, std::string_view name, float value);
void SetColor(DrawEffect* material, std::string_view name, Color value);
inline void SetTexture(DrawEffect*, std::string_view, const std::shared_ptr<Texture>&) {}
inline std::shared_ptr<Texture> GetTexture2D(const DrawEffect*, std::string_view) { return nullptr; }

}  // namespace MaterialUtil
