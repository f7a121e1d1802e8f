/*
 * Fills the rows of two world mission lists through one shared progress display. Each Init settles
 * the lock before it calls UpdateInfo, since ShowProgress colours the texts by it. Clicks go to
 * the window that owns the row, which does the selecting.
 */
#include "hud/missions/LayoutItemWorldMission.h"

#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/missions/WorldMissionAInfo.h"
#include "data/missions/WorldMissionInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "hud/missions/UIWindowWorldMission.h"
#include "hud/missions/UIWindowWorldMissionA.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"

COMPONENT(LayoutItemWorldMissionA);
COMPONENT(LayoutItemWorldMission);

void LayoutItemProgress::ShowProgress(std::string_view nameKey, int level) {
  ShowName(Format("{0} [Lv. {1}]", STRING::Get(nameKey), level));
  Bar->FillAmount = static_cast<float>(CurRatio);
  // CurRatio must be up to date by now. It is rounded down, so 0.996 reads as 99 and not as 100.
  BarText->Text = STRING::GetFormat("TXT_WORLD_MISSION_PER", std::floor(CurRatio * 100));
  BarText->Tint = TextColor();
}

void LayoutItemWorldMissionA::Init(UIWindow* parentWin, Object* parent, int index, const WorldMissionAInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  WorldMissionAWin = static_cast<UIWindowWorldMissionA*>(parentWin);
  Data = data;
  // The window must have its UnlockCount before it builds the rows.
  IsLock = WorldMissionAWin->UnlockCount < data->Unlock();
  UpdateInfo();
}

void LayoutItemWorldMissionA::UpdateInfo() {
  CurRatio = WORLD_MISSION_A_INFO::CaluateCurRatio(*Data);
  ShowProgress(Data->Name(), Data->Lv());
  Util::SetActive(LockImg, IsLock);
}

bool LayoutItemWorldMissionA::HasReward() const {
  const auto record = USER::GetWorldMission(Data->WMissionAID(), false);
  RewardItemData reward;
  double ratio = 0;
  // With CurRatio at 0.6, a reward at 0.5 counts and one at 1 does not. If there is no record yet,
  // nothing has been claimed.
  for (int i = 0; WORLD_MISSION_A_INFO::TryGetReward(*Data, i, reward, ratio); ++i)
    if (ratio <= CurRatio && ITEM_INFO::Valid(reward.ID) && !(record && record->IsCompleteReward(i))) return true;
  return false;
}

void LayoutItemWorldMissionA::OnItemClick() {
  if (Selected()) return;
  WorldMissionAWin->SelectItem(Index);
  // A locked row is selected all the same, and the notice tells what it needs. A further click on
  // it shows nothing.
  if (IsLock) NOTICE::Show(STRING::GetFormat("TXT_UI_WM_04", Data->Unlock()));
}

void LayoutItemWorldMission::Init(UIWindow* parentWin, Object* parent, int index, const WorldMissionInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  WorldMissionWin = static_cast<UIWindowWorldMission*>(parentWin);
  Data = data;
  // CurRatio is not computed for these rows, so their bar stays at 0.
  IsLock = true;
  UpdateInfo();
}

void LayoutItemWorldMission::UpdateInfo() { ShowProgress(Data->WorldMissionName(), Data->Lv()); }

void LayoutItemWorldMission::OnItemClick() {
  if (!Selected()) WorldMissionWin->SelectItem(Index);
}
