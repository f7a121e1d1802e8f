#pragma once

#include <optional>

#include "save/records/UserEvent.h"
#include "units/enemy/EnemyChar.h"

// A `StoryBoss` has words with the squad when they first meet, and there is a scene after his death. Each of these
// events plays only once in a game, however often he is fought.
class StoryBoss : public EnemyChar {
 public:
  void SetTarget(BaseObject* target) override;
  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) override;

 protected:
  struct Events {
    std::optional<eEventType> Meeting, Death;
    void (*AfterDeath)() = nullptr;  // This runs when the scene after his death has played. He is gone by then.
  };

  explicit StoryBoss(Events events) : events_(events) {}

 private:
  const Events events_;
};
