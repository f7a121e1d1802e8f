/*
 * Follows the challenge of a zone, which is won when no living character outside the camp `PC` is
 * left. `Init` looks up the data and the saved record, and `UpdateMobCount` passes each changed
 * count to `UpdateState`, which announces and records the success. The count is renewed once a
 * second, but only while the last one was above zero; in other cases somebody has to call
 * `UpdateMobCount`.
 */
#include "world/missions/ChallengeManager.h"

#include "combat/character/BaseChar.h"
#include "combat/registry/CharManager.h"
#include "core/text/STRING.h"
#include "data/Hooks.h"
#include "data/missions/ChallengeInfo.h"
#include "engine/scene/Time.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"

COMPONENT(ChallengeManager);

namespace {

constexpr float CountInterval = 1;

// This runs during static initialization and lets other code ask for the current challenge through
// `Hooks`. The answer is null without a manager or an active challenge.
[[maybe_unused]] const auto activeChallenge = Hooks::ActiveChallenge = [] {
  return ChallengeManager::IsValid() && ChallengeManager::Inst().IsActivated() ? ChallengeManager::Inst().Data
                                                                               : nullptr;
};

}  // namespace

void ChallengeManager::Init(std::string_view zoneID) {
  // A challenge that is already active stays, whatever zone is asked for.
  if (IsActivated()) return;
  Data = CHALLENGE_INFO::GetByZoneID(zoneID);
  if (Data) UserData = USER::GetChallenge(Data->ChallengeID(), true);
  MobCount = NotCounted;
  updateTime_ = Time::Now() + CountInterval;
}

bool ChallengeManager::IsDone() const { return UserData && UserData->IsDone; }

void ChallengeManager::OnFrame() {
  if (MobCount <= 0 || Time::Now() < updateTime_) return;
  UpdateMobCount();
  updateTime_ = Time::Now() + CountInterval;
}

void ChallengeManager::UpdateMobCount() {
  if (!IsActivated()) return;
  const int count = static_cast<int>(std::ranges::count_if(CharManager::Inst().CharList, [](const BaseChar* c) {
    return c && c->IsLive() && c->Camp() != eMonsterCamp::PC;
  }));
  // `exchange` stores the new count and returns the old one, so going from 3 to 2 updates the
  // state, and a second 2 doesn't.
  if (std::exchange(MobCount, count) != count) UpdateState(count);
}

void ChallengeManager::UpdateState(int count) {
  if (!IsActivated()) return;
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->UpdateWorldMode();
  // A challenge that is already done stops here, so its notice and goal aren't repeated.
  if (count > 0 || IsDone()) return;
  NOTICE::Show(STRING::Get("TXT_CHALLENGE_SUCCESS"));
  UserData->Clear();
  USER::RecordGoalCount(eGoalType::Challenge_Clear, 1, false);
}
