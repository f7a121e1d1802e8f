/*
 * Applies drawing effects to images: gray scale and single colour go to the image on the same
 * object, while shared effects are kept in a map that `OnAwake` fills.
 */
#include "presentation/windows/UILooks.h"

#include "core/view/Colours.h"
#include "data/GameColor.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(UIGrayScale);
COMPONENT(UIOnlyColor);
COMPONENT(UIMaterialUtil);

void UIGrayScale::UpdateGrayScale() { Util::SetGrayScale(Get<UiImage>(), Value); }

void UIGrayScale::UpdateGrayScale(float value) {
  Value = value;
  UpdateGrayScale();
}

void UIOnlyColor::UpdateOnlyColor() { Util::SetOnlyColor(Get<UiImage>(), Value); }

void UIMaterialUtil::OnAwake() {
  Materials[UIMaterialType::DisableColor] = {.Kind = eDrawEffect::Solid, .Paint = GameColor::DisableItem};
}

const DrawEffect* UIMaterialUtil::Get(UIMaterialType type) {
  const auto& materials = Inst().Materials;
  const auto found = materials.find(type);
  // The pointer leads into the map, and holds until that entry is removed.
  return found == materials.end() ? nullptr : &found->second;
}
