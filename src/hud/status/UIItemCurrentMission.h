#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"
#include "hud/minimap/Bearing.h"
#include "hud/status/MissionBlink.h"
#include "save/Records.h"

class UiImage;
class UiRect;
struct MissionInfo;
struct UserMission;

// One row of the missions in progress. It points the way while the mission's place is in this zone.
class UIItemCurrentMission : public Component {
 public:
  Ref<UiImage> Icon;
  Ref<UiRect> Arrow;
  Ref<Label> Name, Distance;
  FIELDS(Icon, Arrow, Name, Distance)
  const MissionInfo* Data = nullptr;
  bool ValidTarget = false;
  Vec3 TargetPos;

  const Saved<UserMission>& UserData() const { return userData_; }

  void Set(Saved<UserMission> mission, bool blink);
  void UpdateInfo();
  void UpdateZone(std::string_view zoneID);
  void Blink();
  void Remove();

 private:
  void OnEnable() override;
  void OnLateFrame() override;

  Saved<UserMission> userData_;
  Bearing bearing_;
  MissionBlink blink_;
};
