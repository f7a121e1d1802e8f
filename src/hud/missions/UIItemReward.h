#pragma once

#include "data/RewardItemData.h"
#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Label;
class UiImage;
struct UserChallenge;
struct UserWorldMission;

// One reward of a world mission or a challenge. A tap claims it once it is earned, and otherwise shows what it is.
class UIItemReward : public Component {
 public:
  enum class eState { Unearned, Claimable, Claimed };

  // A template may leave out all but the last, which draws the eye while the reward waits.
  Ref<UiImage> Icon, Grade;
  Ref<Label> Count, Desc;
  Ref<UiImage> Blink;
  FIELDS(Icon, Grade, Count, Desc, Blink)
  OPERATIONS(OnClick)

  int Index = 0;
  RewardItemData RewardData;
  eState State = eState::Unearned;

  bool IsReward() const { return State == eState::Claimable; }
  bool IsComplete() const { return State == eState::Claimed; }
  void Refresh();
  void OnClick();
  void OnReward();  // It only shows the reward as claimed.

 protected:
  void Show(int index, const RewardItemData& reward, bool isEarned, bool isClaimed);  // What is no item is hidden.
  virtual bool RecordClaim() { return false; }  // The answer is false for what has been claimed before.
  virtual std::string UnearnedText() const { return {}; }

 private:
  void Claim();
};

// This reward is earned at a share of a world mission's progress.
class UIItemWorldMissionA_Reward : public UIItemReward {
 public:
  Saved<UserWorldMission> UserData;
  double Ratio = 0;

  void Set(Saved<UserWorldMission> userData, int index, const RewardItemData& reward, double ratio, double curRatio);

 protected:
  bool RecordClaim() override;
  std::string UnearnedText() const override;
};

// This reward is earned by winning a challenge.
class UIItemChallenge_Reward : public UIItemReward {
 public:
  Saved<UserChallenge> UserData;

  void Set(Saved<UserChallenge> userData, int index, const RewardItemData& reward);

 protected:
  bool RecordClaim() override;
};
