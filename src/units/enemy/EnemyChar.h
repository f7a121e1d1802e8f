#pragma once

#include "combat/character/BaseChar.h"
#include "save/Records.h"

class AudioSource;
class CastingDialog;
class EnemyDialog;
class PlayEffect;
struct MonsterInfo;
struct UserSpawnMob;

// The kinds of boss that have shown themselves on the map. They are bits, and both may be set.
enum class eSpawnedBossFlag : uint8_t { None = 0, Boss = 1, Elite = 2 };

// `EnemyChar` is the base of everybody on a map who isn't a squad member: monsters, but also soldiers, survivors,
// drones and aircraft. It wanders and looks for a target while idle, and asks its subclass what to do while it fights.
//
// Each kind of monster is a subclass, its behaviour, with a template of the same name. A behaviour prepares itself in
// `InitAIBattle` and decides in `UpdateBattle`, with the orders at the end of this class. It is asked only when all
// steps that it has queued are over: each frame while it stands free, and once a second while it is on the move.
//
// Each section below is implemented in the file that its heading names.
class EnemyChar : public BaseChar {
 public:
  // ---- Set-up, looks and sound: EnemyChar.cpp

  const MonsterInfo* MonsterData = nullptr;
  Saved<UserSpawnMob> UserData;  // A character without this record is forgotten with its map and gives no rewards.
  Vec3 SpawnPos;
  float BlockPoint = 0;
  LifeRef<::EnemyDialog> EnemyDialog;
  LifeRef<::CastingDialog> CastingDialog;
  Ref<AudioSource> MoveSound;

  virtual void SetByData(const MonsterInfo& data, int level, Vec3 pos);
  // Binding writes the present health into the record, so read the saved health first.
  virtual void SetUserData(Saved<UserSpawnMob> record);
  void SetMobReward(bool reward);
  void OnChangeElite();

  eObjectType ObjectType() const override { return eObjectType::Enemy; }
  eMonsterType MonsterType() const { return CharCommonData ? CharCommonData->MonsterType : eMonsterType::Normal; }
  bool IsBossKind() const { return MonsterType() == eMonsterType::Elite || MonsterType() == eMonsterType::Boss; }
  eMonsterCamp Camp() const override;
  std::string CharID() const override;
  std::string FireTypeID() const override;
  bool IsFixedFrame() const override;
  bool IsTargetable() const override { return BaseChar::IsTargetable() && !IsSpawning; }
  float Scale() const override;
  float Radius() const override { return BaseChar::Radius() * Scale(); }
  float Height() const override { return BaseChar::Height() * Scale(); }

  void Init() override;
  void InitChar() override;
  void LoadItemData() override;
  void LoadDialog() override;
  void ResetChar() override;
  void DestoryAttached() override;
  bool SetEnableChar(bool enabled) override;
  void SetActiveDialog(bool active);
  void SetScale(float scale) override;
  void SetFlip(bool flip) override;
  virtual void UpdateMapIcon();
  void OnTarget() override;
  void OffTarget() override;

  void OnChangedHP() override;
  void InitBlockPoint() override;
  float GetBlockPoint() const override { return BlockPoint; }
  void SetBlockPoint(float value) override { BlockPoint = value; }

  void AdjustPos() override;
  void ResetMove() override;
  void StopMove() override;
  void UpdateMoveAniSpeed() override;
  void PlayMoveSound() override;
  void StopMoveSound() override;

  // ---- Looking for a fight, and being in one: EnemyCharBattle.cpp

  inline static eSpawnedBossFlag SpawnedBossFlag = eSpawnedBossFlag::None;
  static bool HasSpawnedBossFlag(eSpawnedBossFlag flag) {
    return static_cast<int>(SpawnedBossFlag) & static_cast<int>(flag);
  }

  double FindTargetTime = 0;
  float CustomSearchRadius = 0;  // Above 0, this replaces `SearchRadius`. Whoever summons a monster may set it.
  int TargetAtkCount = 0;
  int DamagedByPC = 0;
  bool ReceivedHelp = false;  // It came because another called, and so won't call in turn.
  bool IsCameraIn = false;

  virtual float SearchRadius() const { return 5; }
  virtual bool UseIdleMove() const;
  virtual bool UseBattle() const { return true; }
  virtual bool UseReceiveHelp() const { return true; }
  virtual bool UseCasting() const { return false; }
  float GetSearchRadius() const { return CustomSearchRadius > 0 ? CustomSearchRadius : SearchRadius(); }
  void SetCustomSearchRadius(float radius) { CustomSearchRadius = radius; }

  void OnUpdate() override;
  void OnCameraIn() override;
  void SetState(eState state) override;
  void UpdateIdle() override;
  virtual bool FindTarget();  // This looks at most twice a second, and answers false in between.
  void StartBattle(BaseObject* target) override;
  void EndBattle() override;
  bool ConfirmHelp(eMonsterCamp camp) const;
  void ReceiveHelp(BaseObject* target);

  using BaseChar::OnDamage, BaseChar::OnEvent;
  bool Atk(bool force = false) override;
  void AtkFail() override;
  void UpdateAtkAim(bool force) override;
  void OnEvent(const TrackEntry& entry, std::string_view event) override;
  bool OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade = false) override;
  float CalAdjustDamage(const Projectile& p) const override;
  float GetCombatPoint() const;
  void OnHited(BaseObject* hited) override;

  // ---- Death and what it is worth: EnemyCharDeath.cpp

  SharedFire DieFireData;

  virtual std::string_view DieWeaponID() const { return {}; }  // This weapon goes off when it dies.
  virtual Vec3 DropPos() const { return Trans().Position(); }

  void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay) override;
  void PlayDieEffect();
  void DieMission();
  void DieFire();
  void DieReward();
  int GetExp() const;
  int GetRewardNum() const;
  void Remove() override;

  // ---- What a behaviour can ask and order: EnemyCharOrders.cpp

  // These name the aircraft that a behaviour can call over the map, and the ways they fly.
  static constexpr std::string_view CAS_AP_A10 = "cas_ap_a10", CAS_AP_C17 = "cas_ap_c17";
  static constexpr Vec3 DIR_TOP_RIGHT{0.70710677f, 0.70710677f}, DIR_BOTTOM_LEFT{-0.70710677f, -0.70710677f};

  bool First_Action = false;  // The first decision of this life has been taken.

  // This makes a weapon that a behaviour names. One without a row would fire nothing, so that is logged as an error.
  static SharedFire Weapon(std::string_view weaponID);
  static SharedFire Summons(std::string_view weaponID);  // The monsters of this weapon appear after a warning.

  float HealthRate() const;  // The answer runs from 0 to 100.
  int Magazine() const;
  float Combat_Range() const;  // This is the range of its main weapon, in map units.
  // Bosses count the phases that they have played. When the health is down to the next threshold, this counts that
  // phase and answers true; several thresholds passed at once thus give one phase for each decision.
  bool NextPhase(int& played, std::initializer_list<float> thresholds) const;
  bool IsTargetPC() const { return IsValidTarget() && Target->IsPC(); }
  bool IsTargetNPC() const { return !IsTargetPC(); }

  // The first action is a call for help or a threat, as the monster's row says.
  virtual void PlayFirstAction(bool wait);
  // Most decisions begin with `if (!Ready()) return;`. The first of a life plays the first action and nothing else, and
  // the later ones wait until the character is free to move.
  bool Ready() { return !Opens() && MoveAble(); }
  bool Opens();  // At the first decision of a life, this plays the first action and answers true.

  // Walks are refused while the character is busy. Their delay runs while queued steps play, so a behaviour orders the
  // walk that follows an attack before it queues that attack.
  void MoveTo(Vec3 pos, float delay = 0, bool force = false);
  void MoveTo(Vec3 dir, float angleMin, float angleMax, float length, float delay = 0);
  // This walks towards the target, up to `spread` degrees off, and stops `margin` short of it.
  void Approach(float spread, float margin, float delay = 0);
  // This walks into `range` of the target, and answers false if the character is there already.
  bool CloseIn(float range);
  void Sidestep(float length, float delay);  // This steps to either side, nearly at right angles to the target.
  void Circle(float delay);                  // This walks a few units slantwise past the target.
  void DashAtk(Vec3 targetPos);

  // The following queue steps. A clip without a weapon fires nothing.
  void PlayWindUp(eAnimClipType clip, float time);  // This is a pause in which it aims and shows what comes next.
  PlayFireData& PlayClip(eAnimClipType clip, bool updateAim = false);
  void PlaySalvo(int count, const SharedFire& weapon, bool updateAim = false, float fireTime = 0.05f);
  void PlayRoll(eAnimClipType clip, const Curve& speed, Vec3 dir);
  // It runs at its target as fast as the curve says, fires on the way, and dies where the curve ends.
  void PlayLastRun(const SharedFire& weapon, float fireTime, const Curve& speed);
  void PlayCasting(float duration) override;

 protected:
  virtual BaseChar* Search() const;  // This is whom `FindTarget` sees within the search radius, if anybody.
  // It dies without a killer, and is gone when the call returns. One that is dead already stays as it is.
  void SelfDestruct();
  // These are parts of dying and of leaving the map, for those who die in a way of their own.
  void SettleDeath(BaseObject* attacker, eHitType hitType, bool grenade);  // This counts the kill and pays for it.
  void EndBossMusic();
  void RemoveMapIcon();

 private:
  static constexpr float BossLineTime = 7;  // What the leader says about a boss is shown for this many seconds.

  void PlayBossIntro(eSpawnedBossFlag kind);
  void CallForHelp(bool wait);
  Routine DashAtk_(Vec3 targetPos);

  LifeRef<PlayEffect> strikerMark_;
};
