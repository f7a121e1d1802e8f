#include "core/view/Colours.h"

namespace {

constexpr std::string_view GreyScale = "UI/Grayscale", OnlyColor = "UI/OnlyColor";

eDrawEffect EffectNamed(std::string_view shader) {
  return shader == GreyScale ? eDrawEffect::Grey : shader == OnlyColor ? eDrawEffect::Solid : eDrawEffect::None;
}

}  // namespace

namespace Extension {

void SetAlpha(Line& line, float a) { line.StartColor.a = line.EndColor.a = a; }
void SetWidth(Line& line, float w) { line.StartWidth = line.EndWidth = w; }

void SetChildMaterial(const Component& comp, const DrawEffect& mat) {
  for (Drawable* drawable : comp.Host().GetAllBelow<Drawable>()) drawable->Effect = mat;
}

}  // namespace Extension

namespace Util {

void SetColor(Drawable* sprite, Color c) {
  if (sprite) sprite->Tint = c;
}
void SetColor(Line* line, Color c) {
  if (line) line->StartColor = line->EndColor = c;
}
void SetColor(Graphic* graphic, Color c, bool child) {
  if (!graphic) return;
  graphic->Tint = c;
  if (!child) return;
  for (Graphic* below : graphic->Host().GetAllBelow<Graphic>(false)) below->Tint = c;
}

void SetAlpha(Drawable* sprite, float a) {
  if (sprite) sprite->Tint.a = a;
}
void SetAlpha(Graphic* graphic, float a) {
  if (graphic) graphic->Filter.a = a;
}
void SetAlpha(UiImage* image, float a) {
  if (image) image->Tint.a = a;
}
void SetAlpha(Label* text, float a) {
  if (text) text->Tint.a = a;
}
void SetObjAlpha(const Object* obj, float a) {
  if (!obj) return;
  for (Drawable* drawable : obj->GetAllBelow<Drawable>(false)) drawable->Tint.a = a;
}

void SetProperty(Drawable* object, const Color* block) {
  if (object && block) object->Tint = *block;
}

void SetShader(const Object* go, std::string_view shaderName) {
  if (!go) return;
  for (Drawable* drawable : go->GetAllBelow<Drawable>()) drawable->Effect.Kind = EffectNamed(shaderName);
}

void SetGrayScale(std::string_view shaderName, UiImage* image, float value) {
  if (!image) return;
  image->Effect.Kind = EffectNamed(shaderName);
  MaterialUtil::SetFloat(&image->Effect, "_GrayscaleAmount", value);
}
void SetGrayScale(UiImage* image, float value) { SetGrayScale(GreyScale, image, value); }

void SetOnlyColor(UiImage* image, Color c) {
  if (!image) return;
  image->Effect.Kind = eDrawEffect::Solid;
  MaterialUtil::SetColor(&image->Effect, "_Color", c);
}

}  // namespace Util

namespace MaterialUtil {

void SetFloat(DrawEffect* material, std::string_view name, float value) {
  if (material && material->Kind == eDrawEffect::Grey && name == "_GrayscaleAmount") material->Amount = value;
}
void SetColor(DrawEffect* material, std::string_view name, Color value) {
  if (material && material->Kind == eDrawEffect::Solid && name == "_Color") material->Paint = value;
}

}  // namespace MaterialUtil
