#pragma once

#include "units/enemy/EnemyChar.h"

// `EnemyChar_WD` is the base of the common briars. At night they look different and are tougher, stronger and faster.
class EnemyChar_WD : public EnemyChar {
 public:
  void SetByData(const MonsterInfo& data, int level, Vec3 pos) override;
  void UpdateDayNight();  // This gives it the form that fits the time of day.
  void PlayDayNight();    // This lets it roar if night has fallen.
  virtual bool UseNightAnim() const { return true; }

  eAnimClipType GetClip_Idle() const override;
  eAnimClipType GetClip_Run() const override;
  float GetHPRatio() const override;
  float GetDamageBonus() const override;
  float GetMobilityRate() const override;

 protected:
  int ATK_Count = 0;  // This is 1 after a blow. A behaviour clears it when it walks on, so the next blow comes at once.

  // This queues a blow that lands `hitTime` into its clip, or the pause that is due after one.
  void StrikeOrRest(float hitTime);
  // This is a runner's whole decision: zigzags from afar, a straight last stretch, and then blows.
  void RunAndStrike(float len, float hitTime);
  void PlayTaunt();
};
