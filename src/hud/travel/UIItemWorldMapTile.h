#pragma once

#include <functional>

#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "save/Records.h"
#include "save/records/UserOption.h"

class Button;
class Label;
class UiImage;
class UiRect;
struct UserMission;
struct ZoneInfo;

// One zone on the world map: a small dark stop on the route until the squad has been there, and from then on a stamp.
class UIItemWorldMapTile : public Component {
 public:
  Ref<UiRect> MyRect;
  Ref<UiImage> BG;
  Ref<Button> Btn;
  Ref<UiRect> Pin, Basecamp, HeliLanding;
  Ref<UiImage> Mission, MissionIcon;
  Ref<UiImage> InfoIcon_A, InfoIcon_D;  // The first is shown once the zone has been visited, the second before.
  Ref<Label> ZoneName, ZoneLv, Progress;
  Ref<UiImage> Plate;  // below the name
  Ref<UiImage> Shade;  // lies over the stamp of a place that can't be flown to
  Ref<UiImage> Done;
  Ref<UiRect> Stamp;  // The tile's colour fills this rim once the zone has been visited.
  Vec2 StopSize;      // Until then it is this large.
  FIELDS(MyRect, BG, Btn, Pin, Basecamp, HeliLanding, Mission, MissionIcon, InfoIcon_A, InfoIcon_D, ZoneName, ZoneLv,
         Progress, Plate, Shade, Done, Stamp, StopSize)
  OPERATIONS(OnClick)

  const ZoneInfo* Data = nullptr;
  bool Teleport = false;    // A tap calls the ride to this zone.
  bool TeleportNo = false;  // A tap tells why no ride goes here.
  bool Emp = false;         // The ride is the transport, not the helicopter.
  eWorldMapMoreInfoType MoreInfoType = eWorldMapMoreInfoType::NOTHING;
  std::vector<Saved<UserMission>> Missions;  // These are under way and take place here.
  Tween MissionTweener_Color, MissionTweener_Scale;
  std::function<void()> TeleportAction;

  bool HasMission() const { return !Missions.empty(); }
  bool IsCurrent() const;

  void Set(float x, float y, std::string_view zoneID, bool teleport, bool emp, eWorldMapMoreInfoType mode,
           std::function<void()> teleportAction);
  void Refresh(bool teleport, bool emp, eWorldMapMoreInfoType mode);
  void ResetUI();
  // These two answer whether there is anything to show.
  bool UpdateMission();
  bool UpdateInfoIcon();
  void UpdateMoreInfo();
  bool TryGetMissionIcon(std::string& icon) const;
  void Remove();

  void OnClick();
  void OnTeleport();
  void OnMission();

 protected:
  void OnPlace() override;

 private:
  void ShowUnvisited(bool hasInfoIcon);
  void ShowVisited(bool teleport, bool hasInfoIcon);
  void BlinkMission();
  void UpdatePlate(bool isVisited);
};
