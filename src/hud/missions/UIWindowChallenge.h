#pragma once

#include "hud/missions/LayoutItemChallenge.h"
#include "hud/missions/UIWindowExpedition.h"

class UIChar;
class UIItemChallenge_Reward;

// The challenges, each a fixed fight in an arena of its own. Here the player starts one, and claims its rewards once he
// has won it. Nothing is told of a locked one but what unlocks it and what it pays.
class UIWindowChallenge : public UIWindowExpedition<ChallengeInfo, LayoutItemChallenge> {
  using Base = UIWindowExpedition<ChallengeInfo, LayoutItemChallenge>;

 public:
  Ref<Label> Title;
  Ref<UiRect> Done;
  std::vector<Ref<UIChar>> Avatars;
  Ref<UiRect> QuestionMark, Desc;
  Ref<Label> MonsterType, MaxMember, CanGoliath;
  Ref<Label> Condition;  // It stands in the place of the start button and tells why there is none.
  std::vector<Ref<UIItemChallenge_Reward>> Rewards;
  FIELDS_AFTER(Base, Title, Done, Avatars, QuestionMark, Desc, MonsterType, MaxMember, CanGoliath, Condition, Rewards)
  OPERATIONS_AFTER(Base, OnStart)

  Saved<UserChallenge> UserData;

  using Base::Show;
  void Show() override;
  void Close() override;
  void SetInfo(const LayoutItemChallenge& row) override;
  void ResetAvatars();
  void OnStart();

 private:
  void ShowAvatars();
  void ShowRules(bool isKnown);
  void ShowStart(const LayoutItemChallenge& row);
  void ShowRewards();
  bool ConfirmSquad() const;
};
