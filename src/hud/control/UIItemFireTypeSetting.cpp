/*
 * Fills the selector with one button for each fire type and passes the chosen one to the squad.
 * The mark follows the saved fire type, not the button that was tapped. The automatic switch is a
 * separate pooled object that this selector spawns and removes itself.
 */
#include "hud/control/UIItemFireTypeSetting.h"

#include "combat/registry/CharManager.h"
#include "core/text/STRING.h"
#include "data/weapons/FireTypeInfo.h"
#include "hud/control/UIItemControlSetting.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

COMPONENT(UIItemFireTypeSetting);

void UIItemFireTypeSetting::Init() {
  if (std::exchange(isInit_, true)) return;
  for (const FireTypeInfo* const data : FIRE_TYPE_INFO::GetList(true))
    AddItem(data->Icon(), data->FireTypeName(), data->FireTypeID(), [this, data] { Choose(*data); });
  // The bar was there before the buttons, so it has to move behind them. The switch is spawned
  // afterwards and so follows the bar.
  Bar->Host().Index(static_cast<int>(Host().Children().size()) - 1);
  Auto = ObjectPool::Spawn<UIItemFireTypeAuto>(&Host());
}

void UIItemFireTypeSetting::UpdateSelected() { Mark(USER::Data().FireTypeID); }

void UIItemFireTypeSetting::UpdaetAuto() {
  if (Auto) Auto->Select(USER::Option().IsAuto);
}

void UIItemFireTypeSetting::Choose(const FireTypeInfo& data) {
  // The squad has to take up the type first, because `UpdateSelected` below reads the saved id and
  // not `data`.
  CharManager::Inst().SetTeamFireType(data.FireTypeID());
  UIWindowControl::This()->RefreshControl();
  UIWindowControl::This()->CloseFireType();
  UpdateSelected();
  SoundManager::Inst().PlaySound("S_UI_BT_FIRETYPE");
  UIWindowControl::LeaderSays(Format("{0}!", STRING::Get(data.FireTypeName())));
}

void UIItemFireTypeSetting::OnDestroy() {
  ControlSelector::OnDestroy();
  if (Auto) Auto->Remove();
}
