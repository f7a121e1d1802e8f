#pragma once

#include <string_view>

#include "core/object/Singleton.h"
#include "save/Records.h"

struct ChallengeInfo;
struct UserChallenge;

// Watches over the challenge of a zone, which is won when no foe is left. There is one only in such a zone.
class ChallengeManager : public Singleton<ChallengeManager> {
 public:
  static constexpr int NotCounted = -1;

  const ChallengeInfo* Data = nullptr;
  Saved<UserChallenge> UserData;
  int MobCount = NotCounted;  // foes alive at the last count

  void Init(std::string_view zoneID);
  bool IsActivated() const { return Data && UserData; }
  bool IsDone() const;

  void UpdateMobCount();
  void UpdateState(int count);

 private:
  void OnFrame() override;

  double updateTime_ = 0;  // the game time of the next count
};
