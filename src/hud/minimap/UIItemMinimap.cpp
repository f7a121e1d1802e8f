/*
 * Ties the corner map to the minimap camera: Init takes that camera's picture, and each late frame
 * places the icons by the same camera, so both agree.
 */
#include "hud/minimap/UIItemMinimap.h"

#include "combat/objects/MinimapCamera.h"
#include "core/object/SceneObjects.h"
#include "engine/draw/Camera.h"
#include "engine/ui/RawImage.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/facade/USER.h"

COMPONENT(UIItemMinimap);

UIItemMinimap* UIItemMinimap::Inst() {
  const UIWindowWorldMain* const window = UIWindowWorldMain::Inst();
  return window ? window->Minimap.Get() : nullptr;
}

void UIItemMinimap::Init() {
  Minimap->Picture = MinimapCamera::Inst().RT;
  UIMinimapIconNode::Init();
}

void UIItemMinimap::UpdateDisable() { Util::SetActive(Disable, USER::Tutorial().IsLostMap()); }

void UIItemMinimap::OnLateFrame() {
  // While there is no minimap camera, the icons are not placed anew.
  if (MinimapCamera::IsValid()) UpdataIconPos(*MinimapCamera::Inst().Cam);
}
