#pragma once

#include "combat/character/CharGear.h"
#include "core/text/SecureConverter.h"

struct BuffData;
struct BustTypeInfo;
struct FireTypeInfo;

// `CharStats` answers the numbers that a character fights with. Each is added up anew whenever it is asked for.
class CharStats : public CharGear {
 public:
  virtual int Level() const { return level_(); }
  virtual void Level(int level) { level_ = SecureInt(level); }

  // ---- Their sources

  std::vector<std::shared_ptr<BuffData>> Buffs;
  float AimPenaltyValue = 0;                     // Shots stray by up to this many degrees to either side.
  float MobilityReverseValue = 0, SlowRate = 0;  // Turning and slow ground take these shares off the speed.
  void SetSlowRate(float rate) { SlowRate = rate; }

  const FireTypeInfo* FireTypeData = nullptr;
  const BustTypeInfo* BustTypeData = nullptr;  // Shots come in bursts of this kind, unless `IsAutoBust` is set.
  bool IsAutoBust = false;
  int CurBustCount = 0;

  virtual std::string FireTypeID() const { return {}; }
  virtual std::string CombatRangeID() const { return {}; }
  virtual std::string CombatTypeID() const { return {}; }
  virtual void UpdateFireType();

  // `GetValue` tells what all sources add to a stat. A subclass that counts differently overrides `Sum`.
  template <class T = float>
  T GetValue(eOptionType optionType, IgnoreValues ignoreValues = {}) const {
    return optionType == eOptionType::None ? T() : Rounded<T>(Sum(optionType, ignoreValues));
  }
  virtual bool HasValue(eOptionType optionType) const { return GetValue(optionType) > 0; }
  float GetBulletValue(eOptionType optionType) const;
  OptionList GetBulletOptions() const;
  virtual float GetBuffValue(eOptionType optionType) const;
  virtual OptionList GetBuffOptions() const;
  virtual float GetEtcValue(eOptionType /*optionType*/, IgnoreValues /*ignoreValues*/) const { return 0; }
  virtual OptionList GetEtcOptions() const { return {}; }

  // ---- The numbers

  virtual int GetHP() const;
  virtual float GetHPRatio() const { return 0; }
  virtual int GetDamage() const;
  virtual float GetDamageBonus() const;
  virtual float GetControl() const;
  virtual float GetAimPenalty() const { return AimPenaltyValue; }
  virtual float GetMobility() const;  // The speed is in map units a second.
  virtual float GetMobilityRate() const;
  virtual float MobilityRate() const;
  virtual float GetFireMoveSpeed() const;
  virtual float GetDefense() const;
  virtual float GetDamageReduction() const;  // This is stored negative: at -0.2, 80 % of a hit gets through.
  virtual float GetHeadShotDamage() const;
  virtual float GetHeadShotDefense() const;
  virtual float GetFireRate() const;  // The answer is the time between two shots, in seconds.
  virtual float GetFireRateRatio() const;
  virtual float GetRange() const;  // The range is in hundredths of a map unit.
  virtual float GetAddRange() const;
  virtual float GetProjectileSpeed() const;
  virtual float GetResistKnockBack() const;
  virtual float GetResistStrongHit() const;
  virtual float GetStatusEffectResist() const;
  virtual float GetBlockPointDP() const;
  virtual int GetBlockPointMax() const;
  virtual float GetBlockPointRecovery() const;
  virtual float GetReloadTime() const;
  int GetMagazine() const override;

 protected:
  virtual float Sum(eOptionType optionType, IgnoreValues ignoreValues) const;

 private:
  SecureInt level_{1};
};
