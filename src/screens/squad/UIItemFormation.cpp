/*
 * Shows one formation and reports a click on it to the callback given in `Set`.
 */
#include "screens/squad/UIItemFormation.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/squad/FormationInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"

COMPONENT(UIItemFormation);

void UIItemFormation::Set(const FormationInfo* data, std::function<void(const FormationInfo&)> clickCallback) {
  Data = data;
  ClickCallback = std::move(clickCallback);
  // Null data leaves the old picture and name in place, but `Equals` is then false and a click
  // does nothing.
  if (!data) return;
  SPRITE_INFO::SetSprite(Icon, data->Icon());
  Name->Text = STRING::Get(data->FormationName());
  SetHotKey(USER::IsFormationHotKey(data->FormationID()));
}

void UIItemFormation::SetHotKey(bool isHotKey) { Util::SetActive(HotKey, isHotKey); }

void UIItemFormation::SetFocus(bool focused) {
  // The focused entry can't be pressed, so the formation in use isn't chosen again.
  Btn->Interactable(!focused);
  Util::SetActive(Focus, focused);
}

bool UIItemFormation::Equals(std::string_view formationID) const { return Data && Data->FormationID() == formationID; }

void UIItemFormation::OnClick() {
  if (Data && ClickCallback) ClickCallback(*Data);
}
