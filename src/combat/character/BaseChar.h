#pragma once

#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "combat/character/CharStats.h"
#include "combat/character/IChar.h"
#include "data/enums/Firing.h"
#include "engine/physics/Collider.h"
#include "save/combat/PointData.h"

class BulletCollider;
class CharChecker;
class CharPathfinder;
class InjuryObj;
class Shield;
struct Curve;
struct PlayFireData;
struct ProjectileInfo;

// `BaseChar` is whoever stands on a map and can fight: squad members, monsters, drones, vehicles. A character comes
// from the pool through `CharManager`; its subclass takes its rows and calls `SetByData`, and it lives until `Remove`.
//
// It is made of layers, which know only those before them: `CharFigure` is how it looks, `CharGear` what it carries,
// `CharStats` its numbers, and this class what it does and suffers. Each section is implemented in the file that its
// heading names. A subclass that overrides one of several operations with the same name brings the others along with
// `using`.
class BaseChar : public CharStats, public IChar {
 public:
  // ---- Who it is, and its life from set-up to removal: BaseChar.cpp

  inline static bool Locked = false;  // While this is set, no character decides or does anything by itself.

  int64_t Id = 0;
  bool IsUpdate = false;  // Without this a character neither thinks nor is found by searches.
  bool IsSpawning = false;
  Vec3 GunPos;  // Its height is added to that of every shot.
  Ref<Collider> CharCollider;
  LifeRef<BulletCollider> Comp_BulletCollider_Head, Comp_BulletCollider_BodyT, Comp_BulletCollider_BodyB;
  Ref<CharChecker> Checker;
  FIELDS_AFTER(CharStats, GunPos, CharCollider)

  virtual eMonsterCamp Camp() const { return eMonsterCamp::None; }
  std::string GetName() const override { return CharCommonData ? CharCommonData->Name : ""; }
  bool IsPC() const override { return Camp() == eMonsterCamp::PC; }
  virtual bool IsEnemy() const { return !CharCommonData || CharCommonData->IsMob; }
  virtual bool IsLeader() const { return false; }
  virtual bool IsMember() const { return false; }
  virtual bool IsBroken() const { return false; }
  virtual bool CheckCamera() const { return true; }
  bool IsTargetable() const override { return true; }
  bool UseBlood() const override;
  float Radius() const override { return CharCommonData ? CharCommonData->Radius : AnimObject::Radius(); }
  float Height() const override { return CharCommonData ? CharCommonData->Height : AnimObject::Height(); }
  virtual Vec3 Offset() const { return CharCommonData ? CharCommonData->Offset : Vec3(); }

  // `SetByData` runs the next six steps in this order, and the third of them the four that follow.
  void SetByData();
  void Init() override;
  virtual void InitChar();
  virtual void LoadData();
  virtual void UpdateData();
  virtual void ResetChar();
  virtual void OnReady() {}
  virtual void LoadEvent();
  virtual void LoadCollider();
  virtual void LoadDialog() {}
  virtual void LoadShadow();

  virtual void OnUpdate();  // This runs each frame; an override calls it first.
  virtual void OnCameraIn() {}
  virtual void PlayCasting(float /*duration*/) {}
  void UpdateStat(bool init = false, bool equip = true) override;  // The squad's members notice changes by themselves.
  virtual void UpdateRange() {}
  void UpdateHP(bool full, bool update);

  // Hiding ends whatever the character was doing. The answer tells whether anything changed.
  virtual bool SetEnableChar(bool enabled);

  void Remove() override;
  void RemoveAll();
  virtual void DestoryAttached();
  virtual void DestoryComp();

  // Whatever takes time is a routine, and an `AtEnd` in it says how that ends, since it may be cut short: by death, by
  // hiding or by the return to the pool. What a character does itself runs under a key and ends with its death. What is
  // done to it, such as a tint or a poison, has none. A key is taken for as long as its routine runs.
  void Play_Coroutine(std::string_view key, Routine routine);
  bool Has_Coroutine(std::string_view key) const;
  bool Stop_Coroutine(std::string_view key);
  void Stop_Coroutines(std::string_view similarKey);  // This stops every routine whose key contains the text.
  void Remove_Coroutine(std::string_view key);        // This frees the key and lets the routine run on.
  void Stop_AllCoroutines();

  // ---- Battle state, target and the queue of scripted attack steps: BaseCharBattle.cpp

  enum class eState { Idle, Battle };

  eState CurState = eState::Idle;
  LifeRef<BaseObject> Target;
  Vec3 TargetPos, TargetDir;  // These and the distance are as they were at the last decision.
  float TargetLen = 0;
  double AIUpdateTime = 0;  // A character on the move takes its next decision at this time.
  Vec3 AtkDir;
  std::deque<std::shared_ptr<PlayFireData>> PlayFireDatas;  // No decision is taken while a step is queued.

  virtual void InitAIBattle() {}
  virtual void UpdateState();
  virtual void SetState(eState state) { CurState = state; }
  virtual void UpdateIdle() {}
  virtual void UpdateBattle();
  // This is the decision of a behaviour, which answers by queueing steps or starting a move.
  virtual void UpdateBattle(float /*targetLen*/, Vec3 /*targetPos*/, Vec3 /*targetDir*/) {}
  virtual void UpdateTargetInfo();
  virtual void StartBattle(BaseObject* target);
  virtual void EndBattle();
  virtual void SetTarget(BaseObject* target);

  bool IsValidTarget() const { return Target && Target->IsValid(); }
  bool IsTargetLive() const;
  bool IsTargetOn() const { return IsValidTarget() && !IsPlayRotateAim; }
  bool MoveAble() const;

  // Each of these queues steps and returns them, so that the caller can add to them before they start.
  PlayFireData& PlayFire(eAnimClipType clipType, float animTime, bool useAnimSpeed, SharedFire fireData, bool updateAim,
                         std::vector<float> eventTimes);
  PlayFireData& PlayFire(eAnimClipType clipType, SharedFire fireData, bool updateAim, std::vector<float> eventTimes);
  std::vector<std::shared_ptr<PlayFireData>> PlayFireCount(int count, eAnimClipType clipType, float animTime,
                                                           bool useAnimSpeed, const SharedFire& fireData,
                                                           bool updateAim, const std::vector<float>& eventTimes);
  std::vector<std::shared_ptr<PlayFireData>> PlayFireCount(int count, eAnimClipType clipType,
                                                           const SharedFire& fireData, bool updateAim,
                                                           const std::vector<float>& eventTimes);
  PlayFireData& PlayDelay(float delay, bool updateAim = true);
  PlayFireData& PlayReload(const SharedFire& fireData, float reloadTime, int emptyAmmo);
  void PlayFireAll(eAnimClipType clipType, const SharedFire& fireData, float eventTime, bool checkLive = true);
  virtual void PlayAutoFire();
  bool UpdatePlayFire();  // This runs the first step, and answers whether there was one.
  bool AtkDie(float delay, bool force);

  virtual void UpdateAtkDir(eFireBone bone);
  void SetAtkDir(Vec3 dir) { AtkDir = dir; }
  Vec3 GetAtkDir();
  Vec3 GetCurDir(eFireBone bone = eFireBone::None) const;
  bool GetCurFlip() const { return IsFlip(); }

  // ---- Pulling the trigger and reloading: BaseCharFire.cpp

  double NextAtkTime = 0, AtkAnimTime = 0;
  bool IsAtkLoop = false;

  // An attack only plays its clip. The shot leaves when that clip raises the event "shoot" or "slash".
  virtual bool Atk(bool force = false);
  virtual void AtkNow();
  virtual bool ConfirmAtkDelay(bool force);
  virtual void SetAtkDelay(float seconds);
  virtual bool CheckAtkFail();
  virtual void AtkFail();
  virtual void PlayAtkAnim(eAnimClipType clipType);
  virtual float PlayAtkAnim(float fireRate, eAnimClipType clipType);  // The answer is how long the clip will last.
  virtual float GetAnimTime(float fireRate, eAnimClipType clipType) const;
  void SetAtkAnimTime(float seconds);
  bool IsAtkAnim() const;
  void StopAtk() { CurBustCount = 0; }
  void AtkLoop(float duration, bool force, std::function<Vec3()> look = {});

  virtual bool FireBullet();
  bool Fire(FireData& fireData, std::string_view addFireID = {});  // A fire id replaces the weapon's own rows.
  virtual void SpendBullet(std::string_view /*bulletID*/) {}
  virtual std::string ConfirmBulletID(std::string_view bulletID) { return std::string(bulletID); }
  virtual eTracerType GetTracerType(std::string_view bulletID) const;

  // A reload belongs to the weapon in hand. It is broken off when that weapon is put away, and when its owner dies or
  // is hidden; whatever else happens to him, he goes on with it.
  bool IsReloadAI = false;
  float ReloadTime = 0;  // This and the next one describe the reload that is running.
  double ReloadEndTime = 0;
  virtual void ReloadAI(bool force = false);  // Without `force`, only an empty weapon is loaded.
  void CancelReloadAI();

  // These are its parts. Both forms of `Reload` only show a reload, and `EndReload` adds the rounds.
  void Reload(float reloadTime);
  virtual void Reload(eAnimClipType clipType, std::string_view sound, float reloadTime, int emptyAmmo);
  virtual void StopReload();
  virtual void EndReload(bool success);

  // ---- Aim, spread and where shots leave: BaseCharAim.cpp

  bool IsPlayRotateAim = false;

  virtual void UpdateAtkAim(bool /*force*/) { UpdateAim(); }
  virtual void UpdateAim();
  void SetAim(Vec3 dir);
  void RotateAim(Object* target, Vec3 offset, bool checkFlip, float delay, bool force);
  void ResetAim(float delay = 0);
  void FireAimPenalty();
  void UpdateAimPenalty();

  using CharStats::GetPoint;
  PointData GetPoint(eFireBone bone) const;  // The effects of a shot appear here.
  Vec3 GetShootPoint(eFireBone bone) const;  // The projectile starts here.
  Object* GetShellPoint(eFireBone bone) const;

  // ---- Health, hits and stuns: BaseCharDamage.cpp

  int HP = 100, MaxHP = 100;
  double InvincibleTime = 0;
  eSturnFlag CurSturnType = eSturnFlag::None;

  bool IsLive() const override { return HP > 0; }
  bool IsMaxHP() const { return HP == MaxHP; }
  float HPRate() const { return MaxHP > 0 ? static_cast<float>(HP) / static_cast<float>(MaxHP) : 0; }
  virtual bool IsMaxVest() const { return false; }
  virtual float VestRate() const { return 0; }
  void SetHP(int max, bool full, bool update);
  void AddHP(int add);
  void ChangeHP(int hp, bool update);
  virtual void OnChangedHP() {}
  virtual void OnBroken() {}

  virtual float CalAdjustDamage(const Projectile& p) const;            // The answer is a factor on the damage.
  virtual void OnDamage(Projectile* p, int damage, eHitType hitType);  // The hit boxes call this form.
  bool OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade = false) override;
  virtual void OnDotDamage(int damage);  // This is one tick of a poison, which invincibility does not stop.
  void PlayDmgAnim(eHitType hitType, int layer);
  virtual void OnAttackExplosion(Projectile* /*p*/, int /*killCount*/) {}

  virtual bool IsInvincible() const;
  void SetInvincible(float duration);

  bool IsSturn() const { return CurSturnType != eSturnFlag::None; }
  bool HasSturnFlag(eSturnFlag flag) const;
  void AddSturnFlag(eSturnFlag flag);
  void DelSturnFlag(eSturnFlag flag);
  void OnSturn(eSturnFlag flag);
  void EndSturn();

  // ---- Death, injury, revival and healing: BaseCharInjury.cpp

  eInjuryType InjuryType = eInjuryType::None;
  LifeRef<InjuryObj> Injury;
  bool IsRecovery = false;  // The heal over time that is running came from an item.
  int RemainRecovery = 0;

  void PlayDie(BaseObject* attacker, eHitType hitType, bool grenade = false);
  virtual void OnDie(BaseObject* attacker, eHitType hitType, bool grenade, float delay);
  virtual void OnKilled(BaseObject* /*dead*/) {}

  bool IsInjury() const { return InjuryType != eInjuryType::None; }
  virtual void SetInjuryType(eInjuryType type) { InjuryType = type; }
  virtual void PlayInjury();
  virtual void PlayFakeInjury();
  virtual void UpdateInjury(bool active);
  void PlayDying();
  void RemoveInjuryObj();
  virtual bool OnRevive(float hpRate, float invincibleTime, float mixDuration);

  void RecoveryHP(float hpRate);       // This sets the health to a share of the most.
  virtual void RecoveryHP(int value);  // This adds to the health.
  void OnHeal(int value);
  virtual void OnHeal(const ItemInfo& data, int quality);
  virtual int CalRecoveryHP(const ItemInfo& data, int quality) const;
  virtual float GetRecoveryRatio(const ItemInfo& /*data*/) const { return 1; }
  // This heals `value` every `ratio` seconds, `loop` times, unless a heal over time is running already.
  virtual void PlayRecovery(int value, int loop, float ratio = 1);
  bool IsHealing() const;  // A heal over time is running, from an item or a skill, so that another would be lost.
  void EndRecovery();

  // ---- Buffs: BaseCharBuffs.cpp

  float EndStunTime = 0;  // This is a time on the world's clock.

  virtual BuffData* AddBuff(std::string_view buffID, std::string_view buffTypeID, float duration, float val1,
                            float val2, float val3);
  virtual void OnAddBuff(const ProjectileInfo& data, int dotDmg);
  virtual OptionDic GetAddBuffValue() const { return {}; }
  BuffData* GetBuff(std::string_view buffID, std::string_view buffTypeID) const;
  void PlayBuffEffect(BuffData& data);   // This shows the buff's effect and tint on the character.
  static void StopBuff(BuffData& data);  // This ends the buff's countdown and removes its effects.
  void PlayBuffAction(BuffData& data);
  void EndBuffAction(BuffData& data);
  void EndBuff(BuffData& data, bool remove, bool update);
  void RefreshBuffs();
  void ClearBuffs();
  void RecoveryStatusEffect();

  // ---- The shield and its block points: BaseCharShield.cpp

  LifeRef<::Shield> Shield;
  double BlockPointTime = -1;  // Block points next come back at this time, or never while it is negative.
  float BlockPointMax = 0, BlockPointRecovery = 0;

  virtual float GetBlockPoint() const { return 0; }
  virtual void SetBlockPoint(float /*value*/) {}
  void AddBlockPoint(float add) { SetBlockPoint(GetBlockPoint() + add); }
  void RecoveryBlockPoint(float rate) { SetBlockPoint(BlockPointMax * Clamp01(rate)); }
  virtual float ShieldRate() const { return BlockPointMax > 0 ? GetBlockPoint() / BlockPointMax : 0; }
  virtual bool IsMaxShield() const { return ShieldRate() == 1; }
  virtual void InitBlockPoint();
  virtual void UpdateBlockPoint();

  virtual void UpdateShield();
  void RemoveShield();
  virtual bool IsBlock() const;  // This rolls the chance of a block.
  virtual void OnBlock(Projectile* p);
  virtual float BreakShieldTime() const { return 3; }
  void BreakShield();
  virtual void StartBreakShield() {}
  virtual void DropBrokenShield(const SharedItem& shieldItem);
  void EndBreakShield();

  // ---- Walking, rolling and being pushed: BaseCharMove.cpp

  inline static ::Rect MoveRect, SpawnRect;  // Characters stay in the first, and appear in the slightly smaller second.
  static void SetMoveRect(const ::Rect& bgMoveRect);

  Ref<CharPathfinder> Pathfinder;
  bool UsePathfinder = false;
  Vec2 MoveDir;
  bool IsMoving = false;
  bool IsAIMoving = false;  // It is on its way along a path or a curve.
  bool IsRun = false;       // It is forced to run.
  bool IsDash = false;      // It is rolling.
  float MoveDelay = 0;      // The next walk waits this long before it starts.

  virtual bool IsFixedFrame() const { return false; }
  virtual void LoadPathfinder();
  virtual void UpdatePathfinder() {}

  void SetPos(Vec3 pos) override;
  virtual void AdjustPos();
  virtual Vec3 CalulatorDir(Vec3 dir) const;  // This bends a direction so that it slides along a wall ahead.

  void MoveAI(Vec3 pos);
  void MoveAI(const Curve& curve, Vec3 dir, Callback afterMove = {});  // The curve gives the speed over time.
  void MoveRun(Vec3 dir, float duration);
  void EndRun();
  void MoveDash(Vec3 dir);
  virtual void EndDashPos(Vec3 /*dir*/) {}
  virtual void EndDash(Vec3 dir);
  void Knockback(Vec3 dir, float power, float playTime);
  void StopKnockback();
  virtual void UpdateKnockbackMove(Vec3 dir, float power);

  virtual void StartMove();
  virtual void ResetMove();
  virtual void StopMove();
  virtual void ChangeMoveDir(Vec2 /*newDir*/) {}
  virtual void Look(Vec3 /*dir*/) {}
  void UpdateMoveFlip(float dirX, bool lockFlip = false);
  virtual void PlayRunAni();
  virtual void UpdateMoveAniSpeed() {}
  virtual void PlayMoveSound() {}
  virtual void StopMoveSound() {}

  // ---- Leading and following a formation: BaseCharFollow.cpp

  std::map<int, Vec2> FollowerPoints;  // A leader has these for its followers, laid out as if it faced right.
  int FollowerCount = 0;
  LifeRef<BaseChar> FollowOwner;
  int FollowIndex = -1;

  virtual void SetFollower(std::map<int, Vec2> points, int followerCount);
  Vec2 GetFollowerPoint(int index) const;
  void SetFollow(BaseChar* owner, int index);
  void UnFollow();
  virtual Vec2 FollowPoint() const;
  virtual Vec3 PrevFollowPoint() const { return FollowPoint(); }
  virtual Vec2 FollowDir() const;
  bool IsFollowAway(float length) const { return IsFollowAway(length, FollowPoint()); }
  bool IsFollowAway(float length, Vec2 followPoint) const;
  static bool IsInFile();  // The formation gives everybody a distance to the leader instead of a place.

  // Each frame a follower works out where it should be, and `Follow` takes it a step there: in a straight line to a
  // goal within `stepRange`, along a path to one further off.
  void Follow(Vec2 goal, float stepRange);
  virtual bool IsMoveAble() const { return true; }  // Some formations are held by standing still.
  // `Move` is one frame of walking. A direction shorter than 1 makes it slower, and a follower with little `movePower`
  // is in its place and keeps the leader's speed, whatever its own.
  virtual void Move(Vec2 dir, float movePower, bool useAni = true, bool lockFlip = false);
  virtual float MovePower(float distance) const { return distance * distance; }
  virtual void PlayMoveAni(float /*speed*/) { PlayRunAni(); }

  static constexpr float UpSpeed = 1.15f;  // A follower who has fallen behind is this much faster.
  bool IsUpSpeed = false;
  float MobilityRatio = 1;

  float GetMobility() const override { return CharStats::GetMobility() * MobilityRatio; }
  void SetUpSpeed(bool on);
  void UpdateUpSpeed(float slack);  // It has fallen behind when it is further than this from its place.

 protected:
  virtual Routine MoveAI_(Curve curve, Vec3 dir, Callback afterMove);
  virtual Routine Dash_(Vec3 dir);

 private:
  void OnFrame() final { OnUpdate(); }
  static constexpr std::string_view KnockbackKey = "Knockback";

  void Show();
  void Hide();
  void EndActions();
  void StartBuff(const std::shared_ptr<BuffData>& data);
  PlayFireData& QueueStep();
  void LoseHP(int damage);
  int HealthOfGear() const;
  void Collapse();
  void EnableHitBoxes(bool enabled);
  void MoveBy(Vec3 dir, float distance);
  bool StepAlongWalls(Vec3 dir, float distance);
  bool IsNewDir(Vec2 dir) const;  // It isn't moving this way yet.
  float StepSpeed(float movePower) const;
  void LeavePath(Vec3 dir);
  void ReturnToPath();

  Routine AtkLoop_(float duration, bool force, std::function<Vec3()> look);
  Routine PlayReloadAnim_(eAnimClipType clipType, std::string sound, float reloadTime, int emptyAmmo);
  Routine EndReload_();
  Routine RotateAim_(LifeRef<Object> target, Vec3 offset, bool checkFlip, float delay);
  Routine SetInvincible_();
  Routine PlayRecovery_(int value, int loop, float tick);
  Routine PlayBuff_(std::shared_ptr<BuffData> data);
  Routine BreakShield_();
  Routine MoveAI_(Vec3 pos);
  Routine MoveRun_(Vec3 dir, float duration);
  Routine Knockback_(Vec3 dir, float power, float playTime);

  int healthOfGear_ = 0;               // This much of `MaxHP` comes from the gear.
  std::optional<Vec3> lastTargetPos_;  // Its last target stood here, who may be gone by now.
  std::map<std::string, RoutineHandle, std::less<>> CoroutineDic;  // A key whose routine has ended counts as free.
  RoutineHandle blink_, reload_;  // Both go on when somebody falls, so his gun is full when he gets up.
};
