#pragma once

#include "hud/missions/LayoutItemSelectable.h"
#include "save/Records.h"

class UIWindowChallenge;
struct ChallengeInfo;
struct UserChallenge;

// One challenge in the list. While it is locked it shows what unlocks it in place of its name.
class LayoutItemChallenge : public LayoutItemSelectable {
 public:
  Ref<UiImage> DoneImg;
  FIELDS_AFTER(LayoutItemSelectable, DoneImg)

  Ref<UIWindowChallenge> ChallengeWin;
  const ChallengeInfo* Data = nullptr;
  Saved<UserChallenge> UserData;  // There is none until the challenge has been looked at.
  std::string UnlockStr;          // It is empty once the challenge is open.
  bool IsDone = false;

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const ChallengeInfo* data);
  void UpdateInfo();
  void OnItemClick() override;

 protected:
  bool HasReward() const override;
};
