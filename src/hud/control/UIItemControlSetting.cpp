/*
 * Shows one choice with its icon, title and id, and a switch built on it. A tap on a choice only
 * runs the stored action, and its look changes when Select is called from outside. The switch
 * flips the option and then updates its own look.
 */
#include "hud/control/UIItemControlSetting.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"

COMPONENT(UIItemControlSetting);
COMPONENT(UIItemFireTypeAuto);

void UIItemControlSetting::Set(std::string_view sprite, std::string_view title, std::string_view id,
                               std::function<void()> onClick) {
  SPRITE_INFO::SetSprite(Icon, sprite);
  Title->Text = title;
  Data = id;
  Set(std::move(onClick));
}

void UIItemControlSetting::Remove() { ObjectPool::Despawn(&Host()); }

void UIItemControlSetting::Click() {
  if (!Selected && OnClick) OnClick();
}

void UIItemControlSetting::Select(bool selected) {
  Selected = selected;
  Icon->Tint = Title->Tint = selected ? Color::Hex(0xFFF26B) : Color();
  Util::SetActive(Mark, selected);
}

void UIItemFireTypeAuto::Click() {
  // This refers to the option itself, so the flip below changes the setting and not a copy.
  bool& isAuto = USER::Option().IsAuto;
  isAuto = !isAuto;
  Select(isAuto);
  NOTICE::Show(STRING::Get(isAuto ? "TXT_AUTO_FIRE_ON" : "TXT_AUTO_FIRE_OFF"));
}

// The base still sets the tint and the mark; only the swap of the icons is added here.
void UIItemFireTypeAuto::Select(bool selected) {
  UIItemControlSetting::Select(selected);
  Util::SetActive(Icon, !selected);
  Util::SetActive(SelectedIcon, selected);
}
