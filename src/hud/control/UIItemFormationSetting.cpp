/*
 * Lets the player change the formation from a list or with a single key. Both go through one
 * helper, which announces the change and then runs a callback. The list uses it to move its mark
 * and close the panel, and the key runs the callback it was given in `Set`.
 */
#include "hud/control/UIItemFormationSetting.h"

#include "core/text/STRING.h"
#include "data/squad/FormationInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/UiImage.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"

COMPONENT(UIItemFormationSetting);
COMPONENT(UIItemFormationHotKey);

namespace {

// `changed` runs unless the squad can't take up the formation now.
void ChangeFormation(const FormationInfo& data, const std::function<void()>& changed) {
  // The notice, the leader's words and the callback all wait in here, so a refused change shows
  // none of them. Both arguments are held by reference, so this must run before the helper
  // returns.
  FORMATION_INFO::OnChangeFormation(data, [&] {
    NOTICE::Show(STRING::Get(data.FormationDECS()));
    UIWindowControl::LeaderSays(STRING::GetFormat("TXT_CHAR_FORMATIONTYPE_01", STRING::Get(data.FormationName())));
    if (changed) changed();
  });
}

}  // namespace

void UIItemFormationSetting::Init() {
  if (std::exchange(isInit_, true)) return;
  const auto changed = [this] {
    UpdateSelected();
    UIWindowControl::This()->CloseFormation();
  };
  // Each button keeps its own copy of `changed`, which is a local of this method and is gone by
  // the time of a tap.
  for (const FormationInfo* const data : FORMATION_INFO::GetList(eFormationType::Normal))
    AddItem(data->Icon(), data->FormationName(), data->FormationID(), [=] { ChangeFormation(*data, changed); });
  UpdateSelected();
}

void UIItemFormationSetting::UpdateSelected() { Mark(USER::Data().FormationID); }

void UIItemFormationHotKey::Set(std::string_view formationID, std::function<void()> callback) {
  Data = FORMATION_INFO::Get(formationID);
  ClickCallback = std::move(callback);
  Host().Active(Data != nullptr);
  if (Data) SPRITE_INFO::SetSprite(Icon, Data->Icon());
}

void UIItemFormationHotKey::OnClick() {
  if (Data) ChangeFormation(*Data, ClickCallback);
}
