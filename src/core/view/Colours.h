#pragma once

#include <memory>
#include <string_view>

#include "engine/draw/Line.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

class Texture;

// Colours and looks of what is drawn. What is missing stays as it is.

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
void SetColor(Graphic* graphic, Color c, bool child);  // with all active ones below

void SetAlpha(Drawable* sprite, float a);
// Of any graphic only what lies on top of its colour; of images and texts the colour itself.
void SetAlpha(Graphic* graphic, float a);
void SetAlpha(UiImage* image, float a);
void SetAlpha(Label* text, float a);
void SetObjAlpha(const Object* obj, float a);  // of all active drawables there and below

// What a drawable takes over from a block of properties that several share is its colour.
void SetProperty(Drawable* object, const Color* block);

// Looks by name: "UI/Grayscale" takes the colour away, "UI/OnlyColor" paints the shape in one colour.
void SetShader(const Object* go, std::string_view shaderName);
void SetGrayScale(std::string_view shaderName, UiImage* image, float value);
void SetGrayScale(UiImage* image, float value);
void SetOnlyColor(UiImage* image, Color c);

}  // namespace Util

// Properties of a look by name. One that it hasn't is left alone; pictures are none of them.
namespace MaterialUtil {

void SetFloat(DrawEffect* material, std::string_view name, float value);
void SetColor(DrawEffect* material, std::string_view name, Color value);
inline void SetTexture(DrawEffect*, std::string_view, const std::shared_ptr<Texture>&) {}
inline std::shared_ptr<Texture> GetTexture2D(const DrawEffect*, std::string_view) { return nullptr; }

}  // namespace MaterialUtil
