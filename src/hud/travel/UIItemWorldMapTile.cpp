/*
 * Draws one zone of the world map and answers clicks on it. Set looks up the zone and calls
 * Refresh, which clears the marks and builds the tile anew from its missions, from whether it was
 * visited and from the extra information chosen. Missions must be filtered before the visited or
 * unvisited look is drawn, since that look depends on them. Refresh leaves at most one of Teleport
 * and TeleportNo set, and OnClick goes by these two: fly, refuse, or list the missions.
 */
#include "hud/travel/UIItemWorldMapTile.h"

#include "combat/rules/Landing.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Story.h"
#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/missions/MissionInfo.h"
#include "data/texts/SpriteInfo.h"
#include "data/zones/MapZonePosInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/world/WorldMain.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "world/fog/FogBits.h"
#include "world/map/BgManager.h"

COMPONENT(UIItemWorldMapTile);

namespace {

constexpr Color Unvisited = Color::Hex(0x191A21), Visited = Color::Hex(0x2F3238), Reachable = Color::Hex(0x44546A);
constexpr Color Paper = Color::Hex(0xF1E8D2), Blank = Color::Hex(0xA9A99E), Ink = Color::Hex(0x17181F);
constexpr float BlinkTime = 0.3f, BlinkScale = 1.1f;
constexpr int Blinks = 10;  // An even number ends where it began.

// The answer is 100 when as much fog has lifted as the zone asks for, and is rounded up so that a first step shows.
int ExploredPercent(const ZoneInfo& zone) {
  // A zone without saved fog has no cells and so counts as unexplored.
  const Saved<UserFog> fog = USER::GetFogData(zone.ZoneDateID());
  const std::vector<bool> cells = fog ? FogBits::Read(*fog) : std::vector<bool>();
  const auto lifted = static_cast<double>(std::ranges::count(cells, true));
  // This also catches an empty grid, for which the division below would be 0 by 0.
  if (lifted == 0) return 0;
  const double needed = static_cast<double>(cells.size()) * zone.MaxProgress;
  constexpr double Slack = 1e-4;  // The table's share is a float, whose error must not count as a further per cent.
  // Take 1000 cells and a share of 0.7, which as a float is slightly less. One lifted cell gives
  // 0.14 and shows as 1. Half of the need, 350 cells, gives a hair more than 50, which the slack
  // keeps from becoming 51. A share of 0 ends in 100 before anything is divided by it.
  return lifted >= needed ? 100 : static_cast<int>(std::ceil(100 * lifted / needed - Slack));
}

}  // namespace

void UIItemWorldMapTile::OnPlace() {
  MyRect = UiRect::Of(Host());
  Btn = Host().Get<Button>();
}

// A tile without data is never the current one, even when the map has no zone either.
bool UIItemWorldMapTile::IsCurrent() const { return Data && BgManager::Inst().ZoneData == Data; }

void UIItemWorldMapTile::Set(float x, float y, std::string_view zoneID, bool teleport, bool emp,
                             eWorldMapMoreInfoType mode, std::function<void()> teleportAction) {
  MyRect->AnchoredPosition({x, y});
  Data = ZONE_INFO::Get(zoneID);
  Refresh(teleport, emp, mode);
  TeleportAction = std::move(teleportAction);
}

void UIItemWorldMapTile::ResetUI() {
  // A tile is used again for other zones and modes, and the code after this mostly turns marks on.
  // A new mark has to be listed here too, or it may linger.
  const std::initializer_list<const Component*> marks{
      Pin, Basecamp, HeliLanding, Mission, MissionIcon, InfoIcon_A, InfoIcon_D, ZoneLv, Progress, Done, Stamp, Shade};
  for (const Component* const mark : marks) Util::SetActive(mark, false);
}

void UIItemWorldMapTile::Refresh(bool teleport, bool emp, eWorldMapMoreInfoType mode) {
  ResetUI();
  Teleport = TeleportNo = false;
  MoreInfoType = mode;
  Emp = emp;
  BG->Tint = Unvisited;
  BG->Area().Size(StopSize);
  Btn->Interactable(false);
  // Without data the tile stays a plain stop in the unvisited colour that can't be clicked. All
  // that follows relies on this test.
  if (!Data) return;

  ZoneName->Text = STRING::Get(Data->ZoneName());
  UpdateMission();
  const bool hasInfoIcon = UpdateInfoIcon();
  const bool isVisited = std::ranges::count(USER::Data().World.ActivatedZone, Data->ZoneDateID()) > 0;
  if (isVisited)
    ShowVisited(teleport, hasInfoIcon);
  else
    ShowUnvisited(hasInfoIcon);
  UpdatePlate(isVisited);
  // A tile takes clicks if it has something to answer: a mission, a flight, or the reason why
  // there is none.
  Btn->Interactable(HasMission() || Teleport || TeleportNo);
}

void UIItemWorldMapTile::ShowUnvisited(bool hasInfoIcon) {
  Util::SetActive(InfoIcon_D, hasInfoIcon);
  // Only the first mission that has an icon is shown, as there is one place for it.
  if (std::string icon; TryGetMissionIcon(icon)) {
    SPRITE_INFO::SetSprite(MissionIcon, icon);
    Util::SetActive(MissionIcon, true);
  }
}

void UIItemWorldMapTile::ShowVisited(bool teleport, bool hasInfoIcon) {
  // While a destination is being chosen, a visited zone with a pad can be flown to and one without
  // is refused. The zone the squad is in is neither, so a click there falls through to its
  // missions.
  const bool hasPad = ZONE_INFO::EnabledHeliLanding(*Data), isChoice = teleport && !IsCurrent();
  Teleport = isChoice && hasPad;
  TeleportNo = isChoice && !hasPad;
  BG->Tint = Teleport ? Reachable : Visited;
  BG->Area().Size(Stamp->Size());
  ZoneLv->Text = Format("Lv. {0}", Data->ZoneLv());
  Util::SetActive(Stamp, true);
  Util::SetActive(Shade, TeleportNo);  // Who is about to fly sees at a glance where he can.
  Util::SetActive(Pin, IsCurrent());
  Util::SetActive(Basecamp, Data->IsBaseCamp);
  Util::SetActive(HeliLanding, hasPad);
  Util::SetActive(ZoneLv, !Data->IsBaseCamp);
  // On a visited tile the mission mark takes precedence over the information icon.
  Util::SetActive(InfoIcon_A, hasInfoIcon && !HasMission());
  // This comes after the tint above, because the area mode replaces it with the colour of the
  // zone.
  UpdateMoreInfo();
}

// All names take part in what the map shows besides the route, so that it changes even where only the camp is known.
void UIItemWorldMapTile::UpdatePlate(bool isVisited) {
  const bool isArea = MoreInfoType == eWorldMapMoreInfoType::AREA;
  const bool isBlank = MoreInfoType == eWorldMapMoreInfoType::PROGRESS && !isVisited;
  Plate->Tint = isArea ? Data->UIMapColor : isBlank ? Blank : Paper;
  ZoneName->Tint = isArea ? Paper : Ink;
}

bool UIItemWorldMapTile::UpdateMission() {
  Missions = GameUtil::GetProgressMissions();
  // Missions without data are dropped along with those of other zones, so the icon search and the
  // notice can read the data unchecked.
  std::erase_if(Missions, [this](const Saved<UserMission>& mission) {
    return !mission->Data() || mission->Data()->MissionZoneID() != Data->ZoneID();
  });
  Util::SetActive(Mission, HasMission());
  // Both are stopped even if no mission is left, or a tile given to another zone would go on with
  // the old blink.
  MissionTweener_Color.Stop();
  MissionTweener_Scale.Stop();
  if (HasMission()) BlinkMission();
  return HasMission();
}

void UIItemWorldMapTile::BlinkMission() {
  const auto tint = [](UiImage& image, Color color) { image.Tint = color; };
  // Colour and size are separate tweens with the same time and number of swings, so both end after
  // 3 seconds.
  MissionTweener_Color = Tween::Play(Mission.Get(), GameColor::Mission, Color().Alpha(0.7f), BlinkTime, tint)
                             .Ease(eEase::Linear)
                             .Loops(Blinks, eTweenLoop::BackAndForth)
                             .RealTime();
  MissionTweener_Scale = Tween::Scale(&Mission->Host(), {1, 1, 1}, {BlinkScale, BlinkScale, BlinkScale}, BlinkTime)
                             .Ease(eEase::OutQuad)
                             .Loops(Blinks, eTweenLoop::BackAndForth)
                             .RealTime();
}

bool UIItemWorldMapTile::UpdateInfoIcon() {
  if (Data->InfoIcon.Empty()) return false;
  // Both icons get the sprite, because it is decided only later which one shows: A on a visited
  // tile, D on an unvisited one.
  SPRITE_INFO::SetSprite(InfoIcon_A, Data->InfoIcon());
  SPRITE_INFO::SetSprite(InfoIcon_D, Data->InfoIcon());
  return true;
}

bool UIItemWorldMapTile::TryGetMissionIcon(std::string& icon) const {
  // The icon is assigned inside the test, so the first one that isn't empty is what the caller
  // receives.
  for (const Saved<UserMission>& mission : Missions)
    if (icon = mission->Data()->MissionZoneIcon(); !icon.empty()) return true;
  return false;
}

void UIItemWorldMapTile::UpdateMoreInfo() {
  if (MoreInfoType == eWorldMapMoreInfoType::AREA) BG->Tint = Data->UIMapColor;
  const bool showsProgress = MoreInfoType == eWorldMapMoreInfoType::PROGRESS && !Data->IsBaseCamp;
  // Outside the progress mode, and for camps, the 0 also keeps Done hidden, and the fog needn't be
  // read.
  const int percent = showsProgress ? ExploredPercent(*Data) : 0;
  Progress->Text = Format("({0}%)", percent);
  Util::SetActive(Progress, showsProgress && percent < 100);
  Util::SetActive(Done, percent >= 100);
}

void UIItemWorldMapTile::Remove() { ObjectPool::Despawn(&Host()); }

void UIItemWorldMapTile::OnClick() {
  if (Teleport) return OnTeleport();
  // With neither flag set, the click can only have been meant for the missions.
  if (!TeleportNo) return OnMission();
  // Zones on the Citadel's map have a text of their own for the refusal.
  const bool inCitadel = MAP_ZONE_POS_INFO::GetMapID(Data->ZoneID()) == GameUtil::CitadelMapID;
  GameUtil::Notice(inCitadel ? "TXT_HELI_MOVE_FAIL_CITADEL" : "TXT_E_TELEPORT_01");
}

void UIItemWorldMapTile::OnTeleport() {
  // The pad is looked up at the click. If none is found, nothing is called and TeleportAction
  // doesn't run.
  const std::optional<Vec3> pad = GameUtil::FindLandingPad(*Data);
  if (!pad) return;
  if (Emp)
    WorldMain::Inst().CallEMP(Data->ZoneDateID(), *pad);
  else
    WorldMain::Inst().CallUH60(Data->ZoneDateID(), *pad);
  if (TeleportAction) TeleportAction();
}

void UIItemWorldMapTile::OnMission() {
  // All missions of the zone share one notice, and without a mission none is shown.
  std::string lines;
  for (const Saved<UserMission>& mission : Missions) {
    Extension::AppendBefore(lines, "\n");
    lines += STRING::GetFormat("TXT_WORLDMAP_MISSION", STRING::Get(mission->Data()->MissionName()));
  }
  if (!lines.empty()) NOTICE::Show(lines);
}
