#pragma once

#include <array>
#include <limits>

#include "combat/character/BaseChar.h"
#include "data/enums/Maps.h"
#include "save/Records.h"

class AimDialog;
class PlayEffect;
class TeamDialog;
struct ActiveSkillInfo;
struct CharInfo;
struct UserActiveSkill;
struct UserChar;
struct UserGoliathNPC;
struct WeaponLvInfo;

// `TeamChar` is one member of the player's squad. Its saved team slot decides its role from frame to frame: the player
// steers the leader, who also picks the target, and the other members follow him and fire when he does. Whatever
// happens to a member is written into its saved character at once.
//
// Each section below is implemented in the file that its heading names.
class TeamChar : public BaseChar {
 public:
  // ---- Roles, targets, going down and getting up: TeamChar.cpp

  Saved<UserChar> UserCharData;
  const CharInfo* CharData = nullptr;
  LifeRef<::TeamDialog> TeamDialog;
  LifeRef<::AimDialog> AimDialog;
  bool IsFishing = false;             // A leader who is fishing looks for no targets.
  std::function<bool()> UnderAttack;  // Only the leader has this test, which tells whether the player holds fire.

  void SetByData(Saved<UserChar> data);

  int TeamSlot() const;
  void TeamSlot(int slot);
  bool IsLeader() const override { return TeamSlot() == 1; }
  bool IsMember() const override { return TeamSlot() > 1; }
  bool IsEnemy() const override { return false; }
  eMonsterCamp Camp() const override { return eMonsterCamp::PC; }
  eObjectType ObjectType() const override { return TeamSlot() == 1 ? eObjectType::Leader : eObjectType::Member; }
  std::string CharID() const override;

  void Init() override;
  void InitChar() override;
  void LoadDialog() override;
  void ResetChar() override;
  void SetScale(float scale) override;
  void DestoryAttached() override;
  void Remove() override;
  virtual void RemoveMinimap();

  using BaseChar::UpdateBattle;
  void OnUpdate() override;
  void UpdateState() override;
  void UpdateBattle() override;
  void SetTarget(BaseObject* target) override;

  using BaseChar::OnDamage;
  bool OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade = false) override;
  void OnChangedHP() override;
  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) override;
  void SetInjuryType(eInjuryType type) override;
  void PlayInjury() override;
  void UpdateAnimBase() override;
  bool OnRevive(float hpRate, float invincibleTime, float mixDuration) override;

  // ---- Walking and keeping a place in the formation: TeamCharMove.cpp

  bool IsPressShoot = false;  // The controls set this on the leader, who walks more slowly while he fires.

  bool IsMoveAble() const override;
  void PlayMoveAni(float speed) override;
  void Look(Vec3 dir) override;
  Vec3 GetLookDir(Vec3 dir) const;
  void AdjustPos() override;
  float MobilityRate() const override;
  float GetMobility() const override;
  float GetMobilityRate() const override;

  using BaseChar::OnEvent;
  bool OnEvent(std::string_view name) override;

  // ---- Momentum on slippery ground: TeamCharSlide.cpp

  bool EnableSlide = false;
  Vec3 SlidingDir;
  float SlidingPower = 1;  // The higher this is, the sooner a slide ends.
  Vec3 MoveStartPos{-Infinity, -Infinity, -Infinity};

  void SetSlide(bool enable) { EnableSlide = enable; }
  void ResetSlide();
  void StartMove() override;
  void StopMove() override;
  void ChangeMoveDir(Vec2 newDir) override;
  void EndDashPos(Vec3 dir) override;

  // ---- Shots, ammunition and grenades: TeamCharFire.cpp

  void LoadEvent() override;
  void UpdateAtkAim(bool force) override;
  bool Atk(bool force = false) override;
  bool CheckAtkFail() override;
  void AtkFail() override;
  bool FireBullet() override;
  void SpendBullet(std::string_view bulletID) override;
  std::string ConfirmBulletID(std::string_view bulletID) override;
  eTracerType GetTracerType(std::string_view bulletID) const override;

  using BaseChar::Reload;
  int CurAmmo() const override;
  void CurAmmo(int ammo) override;
  void SetAmmo(int ammo);  // This also starts the leader's reload when nothing is left.
  void Reload(eAnimClipType clipType, std::string_view sound, float reloadTime, int emptyAmmo) override;
  void EndReload(bool success) override;

  // A new throw replaces one that is still waiting for its delay.
  void FireThrow(SharedFire throwData, int damage, float delay, Callback callback = {});
  void FireGrenade();
  void FireGL();

  // ---- The active skill: TeamCharSkill.cpp

  // Some skills make the weapon in hand fire other shots for a while. These three describe that fire.
  std::string ASFireID;
  float ASFireControlRatio = 0;
  double ASFireEndTime = std::numeric_limits<float>::lowest();
  double ActiveSkillFireEndTime = 0;  // A rider can't leave the walker before this time.

  UserActiveSkill& ActiveSkill() const;
  std::string ActiveSkillID() const;
  // The argument is the share of the cool-down that is spared. The answer tells whether the skill was used.
  bool PlayActiveSkill(float skillCoolTime);
  bool ConfirmActiveSkill(const ActiveSkillInfo* data) const;  // This tells the player what is missing.

  void SetASFire(std::string_view fireID, float controlRatio, float duration);
  bool IsValidASFire() const;
  void UpdateASFire();
  void ResetASFire();
  float GetFireRateRatio() const override;
  OptionDic GetAddBuffValue() const override;

  // ---- Gates, doors and members who are down: TeamCharEventArea.cpp

  void OnEventArea();  // The leader has stopped, and starts whatever there is to do where he stands.

  // ---- What it carries, and how that wears out: TeamCharItems.cpp

  double ChangeWeaponEndTime = 0;
  double DurabilityUpdateTime = -1;                // Nothing wears out while this is negative.
  float DurabilityRateA = 0, DurabilityRateW = 0;  // Armour and weapons wear out faster by these shares.

  int CurWeaponSlot() const override;
  void CurWeaponSlot(int slot) override;
  void LoadItemData() override;
  void UpdateItemData() override;
  void ReloadItemSprite();
  void SetWeapon(const SharedItem& item) override;
  virtual void FindWeaponParts(const SharedItem& weapon);
  void UpdateShotVolume();
  void SwapWeapon(float coolTime) override;
  void EquipItem(SharedItem item, int slot) override;
  void UnequipItem(SharedItem item, bool update) override;
  void EquipPart(SharedItem item, int weaponSlot) override;
  void UnequipPart(SharedItem item, int weaponSlot, bool update) override;

  float BreakShieldTime() const override { return 1.5f; }
  void UpdateShield() override;
  float GetBlockPoint() const override;
  void SetBlockPoint(float value) override;
  void StartBreakShield() override;
  void DropBrokenShield(const SharedItem& shieldItem) override;

  void UpdateDurabilityStat();
  virtual void UpdateItemDurability();

  // ---- Its head, its skins and its breath: TeamCharLooks.cpp

  static constexpr std::array<std::string_view, 4> HeadSlotNames{"face", "head_normal", "head_helmet", "hair_back"};
  bool IsOnHeadScope = false;  // The leader's night vision is on.
  std::vector<eSlotType> CharSkinUsedSlots;
  LifeRef<PlayEffect> WeatherEffect;

  using BaseChar::SetAnimSprite;
  std::string_view AnimLayer() const override { return "MainChar"; }
  void SetupAnim(Object* root, const SkeletonInfo& data) override;
  bool lsChangedAnimCategory() override;
  void SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection = {}) override;
  void Stop4() { Stop(AnimTrackPlay4()); }

  std::string GetHeadResource() const override;
  void SetHeadStyle(bool isHelmet) override;
  void SetHeadScope(bool on) override;
  void ResetSkinSlot() override;
  void ResetSkinHead(std::string_view skinName) override;
  void UpdateSkinSlot() override;

  void UpdateWeatherEffect(eWeather weather, bool isField);
  void RemoveWeatherEffect();

  // ---- Its numbers and its healing: TeamCharStats.cpp

  const WeaponLvInfo* WeaponLvData = nullptr;  // This row holds what its mastery of the weapon in hand is worth.

  std::string FireTypeID() const override;
  void UpdateStat(bool init = false, bool equip = true) override;
  void RenewStat();  // This updates the stats if any source of them has changed.
  void UpdateRange() override;
  void UpdateWeaponLevel();
  float GetBuffValue(eOptionType optionType) const override;
  float GetEtcValue(eOptionType optionType, IgnoreValues ignoreValues) const override;
  OptionList GetEtcOptions() const override;
  float GetControl() const override;
  float GetExpRatio() const;

  float Scale() const override;
  float Radius() const override { return BaseChar::Radius() * Scale(); }
  float Height() const override { return BaseChar::Height() * Scale(); }
  float ShadowScale() const override { return IsRidingGoliath() ? 1 : 1.5f; }

  using BaseChar::OnHeal, BaseChar::RecoveryHP;
  void OnHeal(const ItemInfo& data, int quality) override;
  int CalRecoveryHP(int amount) const;
  int CalRecoveryHP(const ItemInfo& data, int quality) const override;
  void RecoveryHP(int value) override;
  float GetRecoveryRatio(const ItemInfo& data) const override;

  // ---- Riding the walker: TeamCharGoliath.cpp

  // While the leader rides, this character is the walker: it has the walker's body, weapon, health and skill.
  Saved<UserGoliathNPC> UserGoliathData;
  bool IsInitGoliathWeapon = false;
  OptionDic GoliathOptions;  // These are the stats of the rider's own gear that also work in the walker.

  bool IsRidingGoliath() const { return UserGoliathData != nullptr; }
  void SetByData(Saved<UserGoliathNPC> data);
  void RideGoliath(Saved<UserGoliathNPC> data);
  void QuitGoliath();
  void UpdateGoliathOption(bool clear);
  void ApplySavedHP();  // A set-up ends with full health, so whoever puts a member on the map calls this after it.

 protected:
  float Sum(eOptionType optionType, IgnoreValues ignoreValues) const override;

 private:
  void ShowHit(const BaseObject* attacker, const Projectile* p);
  void UpdateFindTarget();
  bool Find();
  void UpdateAtk();
  void OnDieRiding();

  void UpdateMove();
  bool IsFree(Vec2 place) const;
  bool IsWalkingAwayFrom(Vec2 place) const;
  void Trail(Vec2 leader);
  void UpdateSlide();

  Routine FireThrow_(SharedFire throwData, int damage, float delay, Callback callback);
  void AddSkillBuffs(const ActiveSkillInfo& data);
  void PlaySkillEffect(const ActiveSkillInfo& data);
  void FireSkillWeapon(const ActiveSkillInfo& data, eAnimClipType clip);
  float SkillFireRateBonus() const;

  void ShowBareHandsAndFeet();
  Routine PlayBreath_();
  template <class Visit>
  void ForSkillConditions(Visit visit) const;
  bool NoteStats();
  void RemoveBody();

  std::vector<float> stats_;  // These are the sums of all its sources, as they were when the stats were last updated.
  bool IsLook = false;        // It fires without a target, and so points its weapon where the leader faces.
  double FindTargetTime = 0;
  bool hasPlace_ = true;          // It keeps its place in the formation, and isn't walking in file.
  bool isSeekingLeader_ = false;  // It is on a path to the leader, which ends as soon as he comes into sight.
  RoutineHandle breathing_;
};
