/*
 * Shows a picture of the current zone with icons on it, and lets the player add and remove pins.
 * Show requests the screenshot and hides the body; OnPicture receives the result, sizes the body
 * and starts a routine that places the icons. Both pin handlers end in OnPinsChanged, which brings
 * the icons, the status window and the notice up to date.
 */
#include "hud/travel/UIWindowMap.h"

#include "combat/rules/Notices.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/zones/ZoneInfo.h"
#include "engine/device/Touch.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/RawImage.h"
#include "hud/minimap/UIItemMinimapIcon.h"
#include "hud/minimap/UIMinimapIconNode.h"
#include "hud/status/UIWindowWorldMain.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

COMPONENT(UIWindowMap);

namespace {

constexpr Vec2 LargestBody{1100, 630};

// The finger that clicks is the one that lifts. Another may have landed earlier and still rest on the screen.
std::optional<Vec2> ClickOn(const UiRect& rect) {
  // A touch counts only if it ended inside the rectangle; without one the result is empty and no
  // pin is set.
  for (const Touch& touch : Touch::All())
    if (touch.Phase == TouchPhase::Ended && rect.Contains(touch.At)) return rect.Host().ToLocal(touch.At);
  return {};
}

}  // namespace

void UIWindowMap::Show() {
  UIWindow::Show();
  BgManager& map = BgManager::Inst();
  if (map.ZoneData) WindowTitle->Text = STRING::Get(map.ZoneData->ZoneName());
  IconNode->Minimap = Tex;
  IconNode->SetClickCallback(Bind(this, &UIWindowMap::OnIconClick));
  Util::SetActive(Body, false);
  map.MakeScreenShot(true, Bind(this, &UIWindowMap::OnPicture));

  Util::SetActive(PinDescRect, !map.IsInside());
  AddPinBtn->Interactable(!map.IsInside());
  PinDescRect->RebuildLayout();
}

void UIWindowMap::OnPicture(std::shared_ptr<Texture> picture) {
  // The picture comes through a callback, and the window may have been closed by then.
  if (!IsShow()) return;
  Tex->Picture = std::move(picture);
  Util::SetActive(Body, true);
  UpdateSize();
  StartRoutine(UpdateIcon_());
}

void UIWindowMap::UpdateSize() {
  const Vec2 picture = Tex->NativeSize();
  // The smaller ratio keeps the proportions and fits both sides. A picture of 2200 by 630 gives
  // 0.5 and 1, so the body becomes 1100 by 315; a small picture is enlarged.
  Body->Size(picture * std::min(LargestBody.x / picture.x, LargestBody.y / picture.y));
}

Routine UIWindowMap::UpdateIcon_() {
  co_await EndOfFrame();
  UpdateIcon();
}

void UIWindowMap::UpdateIcon() {
  IconNode->UpdateMaterial();
  IconNode->Refresh();
  IconNode->UpdataIconPos(*BgManager::Inst().ScreenShotCam);
}

void UIWindowMap::OnAddPin() {
  const std::optional<Vec2> click = ClickOn(*Body);
  if (!click) return;
  const Rect shown = BgManager::RECT_CAM();
  // The click is measured from the body's middle. If 55 map units are shown on a body 1100 wide,
  // the factor is 0.05, and a click at (200, -100) lies (10, -5) from the centre. One factor
  // serves both axes because UpdateSize keeps the proportions.
  const Vec2 place = shown.Center() + *click * (shown.width / Body->Size().x);
  if (USER::Data().World.AddPin(BgManager::Inst().CurMapID, place)) OnPinsChanged("TXT_UI_MSG_MAPTARGET_ADD");
}

void UIWindowMap::OnIconClick(UIItemMinimapIcon& icon) {
  const auto* const pinIcon = dynamic_cast<UIItemPinMinimapIcon*>(&icon);
  // For an icon of another kind the cast gives null, and the tap changes nothing.
  const Saved<UserPin> pin = pinIcon ? pinIcon->Data : nullptr;
  if (pin && USER::Data().World.DelPin(pin->MapID, pin->Index)) OnPinsChanged("TXT_UI_MSG_MAPTARGET_DELETE");
}

void UIWindowMap::OnPinsChanged(std::string_view noticeKey) {
  IconNode->UpdatePins();
  IconNode->UpdataIconPos(*BgManager::Inst().ScreenShotCam);
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->UpdatePin();
  GameUtil::Notice(noticeKey);
}
