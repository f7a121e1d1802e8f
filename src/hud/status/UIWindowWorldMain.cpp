/*
 * Keeps the world window in step with the save and the current map. Show brings clock, radar, map
 * and pins up to date when the window opens, while Refresh also redoes the minimap, the order of
 * missions and the weather for a map just entered. Init has to run before SetEnable can have an
 * effect, because it sets the instance that SetEnable works on. A lost map is looked up in the
 * tutorial state each time, not remembered here.
 */
#include "hud/status/UIWindowWorldMain.h"

#include "combat/objects/ObjMinimapIcon.h"
#include "combat/rules/Basecamp.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/ui/ScrollView.h"
#include "hud/minimap/UIItemMinimap.h"
#include "hud/minimap/UIItemPinArrow.h"
#include "hud/status/UIItemGameTime.h"
#include "hud/status/UIItemRadio.h"
#include "hud/travel/UIWindowMap.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIChar.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIWindowWorldMain);

namespace {

constexpr Color LostMapIcon = Color::Hex(0x999999);

// Indoors only a base camp has a zone map. The button and its action both ask here, so they agree
// on this.
bool HasZoneMap() { return !BgManager::Inst().IsInside() || GameUtil::IsBaseCamp(); }

}  // namespace

void UIWindowWorldMain::SetEnable(bool enabled) {
  // The exchange stores the new state and answers with the old one, so a repeated call leaves the
  // buttons alone. A call made while there is no window is dropped, not kept for later.
  if (inst_ && std::exchange(inst_->isEnabled_, enabled) != enabled) inst_->SetAllBtnEnabled(enabled);
}

void UIWindowWorldMain::Init() {
  UIWindow::Init();
  inst_ = this;
  Minimap->Init();
  ShowCutIn(false);
}

void UIWindowWorldMain::Show() {
  UIWindow::Show();
  GameTime->UpdateDay();
  UpdateRadar();
  UpdateMap();
  UpdatePin();
}

void UIWindowWorldMain::OnEnabled() { worldMapBlink_.Resume(*WorldMapIcon); }

void UIWindowWorldMain::OnDestroy() {
  // The window manager runs the cut-in, so it would outlive this window and reach for members that
  // are gone.
  cutIn_.Stop();
  Char->ResetRT();
  UIWindow::OnDestroy();
}

void UIWindowWorldMain::Refresh() {
  Minimap->Refresh();
  SortMissionList();
  // A scan may still be running when the map changes, so the icons take its state instead of being
  // hidden.
  ObjMinimapIcon::ShowAll(IsRadar);
  UpdateMap();
  UpdatePin();
  UpdateWeatherInfo();
  RebuildLayoutGroups();
}

void UIWindowWorldMain::UpdateUI() {
  Minimap->UpdateMaterial();
  UpdateRadar();
}

void UIWindowWorldMain::UpdateMap() {
  const bool isLost = USER::Tutorial().IsLostMap();
  Util::SetActive(BtnMap, !isLost && HasZoneMap());
  WorldMapIcon->Filter = isLost ? LostMapIcon : Color();  // The tint belongs to the blink.
  Minimap->UpdateDisable();
}

void UIWindowWorldMain::OnMap() {
  if (HasZoneMap()) UIWindowManager::Show<UIWindowMap>();
}

void UIWindowWorldMain::OnWorldMap() {
  if (USER::Tutorial().IsLostMap())
    MissionManager::Inst().ShowMonologue("SP002");
  else if (auto* const map = UIWindowManager::Find<UIWindowWorldMap>())
    map->Show(USER::Data().World.LastMapID, false, false);
}

void UIWindowWorldMain::OnWorldMapIconBlink() { worldMapBlink_.Play(*WorldMapIcon); }

void UIWindowWorldMain::UpdatePin() {
  // Taking the whole list out leaves it empty for the arrows that are added below. An entry can
  // have become null by now.
  for (UIItemPinArrow* const arrow : std::exchange(PinArrowList, {}))
    if (arrow) arrow->Remove();
  // Where no arrow could be made, nothing is listed, and the null that comes back lets the
  // supplies skip their icon.
  const auto add = [this](Vec2 target, Color color) {
    UIItemPinArrow* const arrow = UIItemPinArrow::Create(target, color, PinRect->Host());
    if (arrow) PinArrowList.emplace_back(arrow);
    return arrow;
  };
  UserWorld& world = USER::Data().World;
  const std::string& mapID = BgManager::Inst().CurMapID;
  for (const Saved<UserPin>& pin : world.GetPins(mapID, true)) add(pin->GetPos(), pin->GetColor());
  for (const Saved<UserSpawnSupplies>& crate : world.GetSupplies(mapID))
    if (auto* const arrow = add(crate->GetPos(), UIItemPinArrow::SuppliesColor))
      arrow->SetIcon(UIItemPinArrow::SuppliesIcon);
  Minimap->UpdatePins();
}

void UIWindowWorldMain::UpdateWeatherInfo() {
  const BgManager& map = BgManager::Inst();
  // The order matters: ZoneData is read only once it is known to exist, and isSpecial vouches for
  // it again below.
  const bool isSpecial = !map.IsInside() && map.ZoneData && map.ZoneData->IsSPWeather;
  Util::SetActive(WeatherBtn, isSpecial);
  if (isSpecial) SPRITE_INFO::SetSprite(WeatherIcon, map.ZoneData->SPWeatherIcon());
}

void UIWindowWorldMain::ShowWeatherMsg(float delay) {
  std::string text = ZONE_INFO::GetWeatherDesc(BgManager::Inst().ZoneData);
  if (text.empty()) return;
  // With any setting but VERYHIGH a second line follows the description of the weather.
  if (USER::Option().Spec != eSpec::VERYHIGH) text = Format("{0}\n{1}", text, STRING::Get("TXT_WEATHER_SP_MSG_01"));
  NOTICE::Show(text, delay);
}
