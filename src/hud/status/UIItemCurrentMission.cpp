/*
 * Fills one row of the mission list and turns it into a pointer when its target can be reached
 * from here. Set takes the mission and writes title and sign, UpdateZone decides between icon and
 * arrow, and OnLateFrame keeps the arrow current as long as ValidTarget holds. Set has to come
 * first, since the updates read Data unchecked.
 */
#include "hud/status/UIItemCurrentMission.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/missions/MissionInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

COMPONENT(UIItemCurrentMission);

namespace {

struct Sign {
  std::string_view Sprite;
  Vec2 Size, Scale;
};
constexpr Sign WorldMissionSign{"UI_Icon_W_Globe", {220, 220}, {0.12f, 0.12f}};
constexpr Sign StorySign{"UI_Icon_Interaction_2", {55, 220}, {0.13f, 0.12f}};

std::string TitleOf(const MissionInfo& data) {
  const std::string name = STRING::Get(data.MissionName());
  // A goal of one needs no counter. With a goal of 5 and a count of 2.7 the title ends in (2/5),
  // since the cast drops the fraction.
  if (data.MIssionCount() <= 1) return name;
  const double count =
      USER::Data().MissionCounter.GetCount(data.MissionType, data.MissionValue(), data.WMissionAID(), true);
  return Format("{0} ({1}/{2})", name, static_cast<int64_t>(count), data.MIssionCount());
}

}  // namespace

void UIItemCurrentMission::Set(Saved<UserMission> mission, bool blink) {
  userData_ = std::move(mission);
  Data = userData_->Data();
  UpdateInfo();
  // No zone matches an empty ID, so a reused row starts with its icon and without the arrow of its
  // last mission.
  UpdateZone({});
  if (blink) Blink();
}

void UIItemCurrentMission::UpdateInfo() {
  Name->Text = TitleOf(*Data);
  const Sign& sign = Data->IsWMissionA ? WorldMissionSign : StorySign;
  SPRITE_INFO::SetSprite(Icon, sign.Sprite);
  Icon->Area().Size(sign.Size);
  Icon->Host().LocalScale({sign.Scale.x, sign.Scale.y, 1});
}

void UIItemCurrentMission::UpdateZone(std::string_view zoneID) {
  ValidTarget = !zoneID.empty() && zoneID == Data->MissionZoneID() && MISSION_INFO::UseLocation(*Data) &&
                !BgManager::Inst().IsInside();
  TargetPos = {Data->LocationX, Data->LocationY};
  Util::SetActive(Icon, !ValidTarget);
  Util::SetActive(Arrow, ValidTarget);
  Util::SetActive(Distance, ValidTarget);
}

void UIItemCurrentMission::OnLateFrame() {
  if (ValidTarget) bearing_.Show(TargetPos, Arrow->Host(), *Distance);
}

void UIItemCurrentMission::Blink() { blink_.Play(*Name); }

void UIItemCurrentMission::OnEnable() { blink_.Resume(*Name); }

void UIItemCurrentMission::Remove() {
  // A blink still waiting would otherwise start when the pool enables this row for another
  // mission.
  blink_.Stop();
  ObjectPool::Despawn(&Host());
}
