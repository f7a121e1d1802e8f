/*
 * Fills a row of the challenge list from the challenge's data and the player's record, and passes
 * a click on to the window. Init must store both before UpdateInfo derives the lock and done
 * states from them. The window later reads the lock, name and unlock text back from the chosen
 * row.
 */
#include "hud/missions/LayoutItemChallenge.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/items/ItemInfo.h"
#include "data/missions/ChallengeInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "hud/missions/UIWindowChallenge.h"
#include "save/facade/USER.h"

COMPONENT(LayoutItemChallenge);

void LayoutItemChallenge::Init(UIWindow* parentWin, Object* parent, int index, const ChallengeInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  ChallengeWin = static_cast<UIWindowChallenge*>(parentWin);
  Data = data;
  UserData = USER::GetChallenge(data->ChallengeID(), false);
  UpdateInfo();
}

void LayoutItemChallenge::UpdateInfo() {
  IsLock = CHALLENGE_INFO::IsLock(*Data);
  IsDone = UserData && UserData->IsDone;
  UnlockStr = IsLock ? CHALLENGE_INFO::GetUnlockStr(Data) : "";
  ShowName(IsLock ? Format("[{0}]", UnlockStr)
                  : Format("[{0}.{1}] {2}", STRING::Get("TXT_LV"), Data->ChallengeLv(), CHALLENGE_INFO::GetName(Data)));
  Util::SetActive(LockImg, IsLock);
  Util::SetActive(DoneImg, !IsLock && IsDone);
}

bool LayoutItemChallenge::HasReward() const {
  RewardItemData reward;
  // IsDone is true only when there is a record, so this condition also keeps UserData from being
  // read when it is null.
  for (int i = 0; IsDone && CHALLENGE_INFO::TryGetReward(*Data, i, reward); ++i)
    if (ITEM_INFO::Valid(reward.ID) && !UserData->IsCompleteReward(i)) return true;
  return false;
}

void LayoutItemChallenge::OnItemClick() {
  if (!Selected()) ChallengeWin->SelectItem(Index);
}
