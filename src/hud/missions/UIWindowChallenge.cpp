/*
 * Runs the challenge window from the list to the flight into the arena. Choosing a row leads to
 * SetInfo, which stores the challenge, its record and its zone for the later steps and then fills
 * each panel; a locked challenge keeps its facts hidden. OnStart relies on that stored choice,
 * checks the squad and the landing pad, resets the arena and calls the transport.
 */
#include "hud/missions/UIWindowChallenge.h"

#include "combat/registry/CharManager.h"
#include "combat/rules/Landing.h"
#include "combat/rules/Notices.h"
#include "combat/rules/Squad.h"
#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "data/GameType.h"
#include "data/missions/ChallengeInfo.h"
#include "engine/ui/Label.h"
#include "flow/world/WorldMain.h"
#include "hud/missions/UIItemReward.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIChar.h"

COMPONENT(UIWindowChallenge);

namespace {

constexpr float AvatarSize = 300;
constexpr float NearPad = 2, ParkingDistance = 1.95f;
const std::string Unknown = "???";

// The fight begins anew each time, and a walker that was left behind in it waits where the squad lands.
void ResetArena(std::string_view zoneDataID, Vec3 pad) {
  USER::Data().World.CleanUpMob(zoneDataID, true);
  // A walker 5 away from the pad is moved, while one 1.5 away stays. The parking distance is a
  // little below the limit, so a walker that has been parked counts as near the next time.
  for (UserGoliathNPC& walker : USER::Data().GoliathNPCList)
    if (walker.ZoneID == zoneDataID && Vec2(walker.Pos - pad).Length() > NearPad)
      walker.Pos = pad + Util::RandCirclePos(ParkingDistance);
  USER::SAVE(true);
}

}  // namespace

void UIWindowChallenge::Show() {
  Base::Show();
  ShowList(CHALLENGE_INFO::GetList());
  USER::SaveConfirmStoryStep("ChallengeModeStart", eStoryStepState::End);
}

void UIWindowChallenge::Close() {
  ResetAvatars();
  Base::Close();
}

void UIWindowChallenge::SetInfo(const LayoutItemChallenge& row) {
  Data = row.Data;
  // The row asks for the record with false and may get none. Here true is passed, and the code
  // below reads the record without a null check.
  UserData = USER::GetChallenge(Data->ChallengeID(), true);
  ZoneData = ZONE_INFO::Get(Data->ZoneID());
  const bool isOpen = !row.IsLock;
  Title->Text = isOpen ? row.Name->Text : Unknown;
  Util::SetActive(Done, isOpen && UserData->IsDone);
  Util::SetActive(QuestionMark, !isOpen);
  Util::SetActive(Desc, isOpen);
  // The old avatars are cleared for a locked challenge too, or those of the row chosen before
  // would stay in view.
  ResetAvatars();
  if (isOpen) ShowAvatars();
  ShowWeather(isOpen);
  ShowRules(isOpen);
  ShowStart(row);
  ShowRewards();
}

void UIWindowChallenge::ResetAvatars() {
  for (UIChar* const avatar : Avatars) {
    avatar->ResetRT();
    Util::SetActive(avatar, false);
  }
}

void UIWindowChallenge::ShowAvatars() {
  const auto mobs = CHALLENGE_INFO::GetMobDatas(Data, true);
  // Monsters beyond the number of avatars are left out. With fewer monsters, the other avatars
  // stay hidden as ResetAvatars left them.
  for (size_t i = 0; i < std::min(mobs.size(), Avatars.size()); ++i) {
    const CHALLENGE_INFO::MobData& mob = mobs[i];
    Object& avatar = Avatars[i]->Host();
    avatar.Active(true);
    Avatars[i]->SetPublic(mob.ID, true);
    UiRect::Of(avatar)->AnchoredPosition(mob.Pos);
    UiRect::Of(avatar)->Size(Vec2(AvatarSize, AvatarSize) * mob.Scale);
    avatar.LocalScale({mob.Reverse ? -1.f : 1.f, 1, 1});
  }
}

void UIWindowChallenge::ShowRules(bool isKnown) {
  // Only the fact is replaced by the question marks, so the label around it can still be read.
  const auto told = [&](std::string fact) { return isKnown ? fact : Unknown; };
  const std::string walker = STRING::Get(Data->CanGoliath ? "TXT_POSSIBLE" : "TXT_IMPOSSIBLE");
  MonsterType->Text = Format("{0}: {1}", STRING::Get("TXT_MONSTERTYPE"), told(CHALLENGE_INFO::GetMonsterTypeStr(Data)));
  MaxMember->Text = STRING::GetFormat("TXT_CHALLENGE_CONDITION_MEMBER", told(std::to_string(Data->MaxMember())));
  CanGoliath->Text = STRING::GetFormat("TXT_CHALLENGE_CONDITION_GOLIATH", told(walker));
}

void UIWindowChallenge::ShowStart(const LayoutItemChallenge& row) {
  const bool canStart = !row.IsLock && USER::GetNPCGrade(GameType::NPCID_Osprey) > 0;
  Util::SetActive(StartBtn, canStart);
  Util::SetActive(Condition, !canStart);
  // The lock is named first, and the text about the NPC appears only for an open challenge.
  Condition->Text = row.IsLock ? row.UnlockStr : STRING::Get("TXT_NPCUP_3007_0");
}

void UIWindowChallenge::ShowRewards() {
  RewardItemData reward;
  for (int index = 0; UIItemChallenge_Reward* const entry : Rewards) {
    if (CHALLENGE_INFO::TryGetReward(*Data, index, reward)) entry->Set(UserData, index, reward);
    // The index moves on even when there is no reward, so each entry keeps to the reward of its
    // own place.
    ++index;
  }
}

bool UIWindowChallenge::ConfirmSquad() const {
  // A squad of exactly the largest size may go: with a limit of 4, four members pass and five are
  // refused.
  if (std::ssize(CharManager::Inst().Teams) > Data->MaxMember()) {
    NOTICE::Show(STRING::GetFormat("TXT_SYSMSG_CHALLENGE_FAIL_01", Data->MaxMember()));
    return false;
  }
  return Data->CanGoliath || !GameUtil::IsRidingGoliath() || GameUtil::Refuse("TXT_SYSMSG_CHALLENGE_FAIL_02");
}

void UIWindowChallenge::OnStart() {
  if (!Data || !ConfirmSquad() || !ZoneData) return;
  const std::optional<Vec3> pad = GameUtil::FindLandingPad(*ZoneData);
  // Everything that can stop the start is checked before Close, so the window stays open after a
  // refusal.
  if (!pad) return;
  Close();
  // The arena is cleaned and saved before the transport is called, and both use the same pad, so
  // parked walkers wait where the squad is sent.
  ResetArena(ZoneData->ZoneDateID(), *pad);
  WorldMain::Inst().CallOsprey(ZoneData->ZoneDateID(), *pad);
}
