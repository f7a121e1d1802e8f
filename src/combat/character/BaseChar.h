#pragma once

#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "combat/character/CharTypes.h"
#include "combat/character/IChar.h"
#include "core/object/AnimObject.h"
#include "core/text/SecureConverter.h"
#include "core/util/EnumMap.h"
#include "data/ItemData.h"
#include "data/enums/Firing.h"
#include "data/enums/Slots.h"
#include "engine/physics/Collider.h"
#include "save/combat/CharCommonData.h"
#include "save/combat/PointData.h"

class BulletCollider;
class CharChecker;
class CharPathfinder;
class InjuryObj;
class LaserPoint;
class LightPoint;
class Shadow;
class Shield;
struct AnimInfo;
struct BuffData;
struct BustTypeInfo;
struct CharSlotInfo;
struct Curve;
struct FireData;
struct FireTypeInfo;
struct FlipSlotInfo;
struct PlayFireData;
struct ProjectileInfo;
struct SkeletonInfo;
struct WeaponInfo;

using SharedItem = std::shared_ptr<ItemData>;

// `BaseChar` is whoever stands on a map and can fight: squad members, monsters, drones, vehicles. A character comes
// from the pool through `CharManager`; its subclass takes its rows and calls `SetByData`, and it lives until `Remove`.
//
// Each section below is implemented in the file that its heading names. A subclass that overrides one of several
// operations with the same name brings the others along with `using`.
class BaseChar : public AnimObject, public IChar {
 public:
  using SharedFire = std::shared_ptr<FireData>;
  using Callback = std::function<void()>;

  BaseChar();
  ~BaseChar() override;

  // ---- Who it is, and its life from set-up to removal: BaseChar.cpp

  inline static bool Locked = false;  // While this is set, no character decides or does anything by itself.

  int64_t Id = 0;
  std::optional<::CharCommonData> CharCommonData;  // The subclass fills this in `InitChar`.
  bool IsUpdate = false;                           // Without this a character neither thinks nor is found by searches.
  bool IsSpawning = false;
  Vec3 GunPos;  // Its height is added to that of every shot.
  Ref<Collider> CharCollider;
  LifeRef<BulletCollider> Comp_BulletCollider_Head, Comp_BulletCollider_BodyT, Comp_BulletCollider_BodyB;
  Ref<Shadow> MyShadow;
  Ref<CharChecker> Checker;
  FIELDS_AFTER(AnimObject, GunPos, CharCollider)

  virtual eMonsterCamp Camp() const { return eMonsterCamp::None; }
  virtual int Level() const { return level_(); }
  virtual void Level(int level) { level_ = SecureInt(level); }
  virtual std::string CharID() const { return CharCommonData ? CharCommonData->ID : ""; }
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

  // `SetByData` runs the next five steps in this order.
  void SetByData();
  void Init() override;
  virtual void InitChar();
  virtual void LoadData();
  virtual void UpdateData();
  virtual void ResetChar();
  virtual void OnReady() {}
  virtual void LoadCollider();
  virtual void LoadDialog() {}
  virtual void LoadShadow();

  virtual void OnUpdate();  // This runs each frame; an override calls it first.
  virtual void OnCameraIn() {}
  virtual void PlayCasting(float /*duration*/) {}
  // Hiding ends whatever the character was doing. The answer tells whether anything changed.
  virtual bool SetEnableChar(bool enabled);

  void Remove() override;
  void RemoveAll();
  virtual void DestoryAttached();
  virtual void DestoryComp();

  // A routine that must not run twice is started under a key, which is taken for as long as the routine runs.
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
  Vec3 Facing() const { return {IsFlip() ? 1.f : -1.f, 0}; }

  // ---- Pulling the trigger and reloading: BaseCharFire.cpp

  const SharedFire MainFireData;  // This is the weapon in hand; the record stays the same when the weapon changes.
  double NextAtkTime = 0, AtkAnimTime = 0;
  int CurBustCount = 0;
  bool IsReloadAI = false, IsAtkLoop = false;

  const WeaponInfo* MainWeaponData() const;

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

  virtual int MaxAmmo() const;
  virtual int CurAmmo() const;
  virtual void CurAmmo(int ammo);
  bool IsNeedReload() const { return CurAmmo() == 0; }
  bool IsFullMag() const { return CurAmmo() >= MaxAmmo(); }
  // Both forms of `Reload` only show the reload. Whoever times it adds the rounds with `EndReload`.
  void Reload(float reloadTime);
  virtual void Reload(eAnimClipType clipType, std::string_view sound, float reloadTime, int emptyAmmo);
  virtual void StopReload();
  virtual void EndReload(bool success);
  virtual void ReloadAI(bool force = false);  // This shows a reload and times it.
  void CancelReloadAI();

  // ---- Aim and spread: BaseCharAim.cpp

  Ref<Object> Aim, AimAxis;   // Arms and gun point from `AimAxis` to wherever the code puts `Aim`.
  float AimPenaltyValue = 0;  // Shots stray by up to this many degrees to either side.
  bool IsPlayRotateAim = false;

  virtual void UpdateAtkAim(bool /*force*/) { UpdateAim(); }
  virtual void UpdateAim();
  void SetAim(Vec3 dir);
  void RotateAim(Object* target, Vec3 offset, bool checkFlip, float delay, bool force);
  void ResetAim(float delay = 0);
  void FireAimPenalty();
  void UpdateAimPenalty();

  // ---- The skeleton and the points on it: BaseCharRig.cpp

  Ref<Object> Node_Head, Node_BodyT, Node_BodyB;  // The hit boxes hang under these.
  EnumMap<eCharPointType::Float, Ref<Object>> PointDic;
  float MuzzleOffset = 0;
  std::shared_ptr<SkeletonSkin> MySkin;

  using AnimObject::LoadAnim;
  virtual void InitAnim();
  virtual void LoadAnim();
  virtual bool LoadAnim(const SkeletonInfo& data);
  virtual void SetupAnim(Object* root, const SkeletonInfo& data);
  virtual Object* SpawnBone(Skeleton* anim, std::string_view bonePath, Object* root);
  virtual void LoadAimAxis(float height);
  virtual std::string_view AnimLayer() const { return {}; }
  virtual bool HasAnimLayer() const { return !AnimLayer().empty(); }
  void SetFlip(bool flip) override;  // With true it faces right.

  // Where the rig lacks a point, the character's own object stands in, unless `useBody` is off.
  Object* GetPoint(eCharPointType type, bool useBody = true) const;
  Vec3 GetPointPos(eCharPointType type) const { return GetPoint(type)->Position(); }
  PointData GetPoint(eFireBone bone) const;  // The effects of a shot appear here.
  Vec3 GetShootPoint(eFireBone bone) const;  // The projectile starts here.
  Object* GetShellPoint(eFireBone bone) const;
  Object* GetLaserPoint() const;
  Object* GetLightPoint() const;

  // These show a bare skeleton that belongs to no row, for tools that look at content.
  void SetByTool(std::shared_ptr<const SkeletonData> data);
  void LoadToolAnim(std::shared_ptr<const SkeletonData> data);
  void LoadTool() {}

  // ---- Clips and their events: BaseCharClips.cpp

  eAnimCategory AnimCategory = eAnimCategory::None;
  EnumMap<eAnimClipType::Action_10, const SkeletonClip*> AnimClipDic;
  std::map<std::string, Callback, std::less<>> EventDic;
  std::vector<std::string> IgnoreEvents;  // An event whose name contains one of these is passed over.

  // A clip on a higher track covers those on lower ones.
  virtual int AnimTrackBase() const { return 0; }  // Idle, run and death play here.
  virtual int AnimTrackAim() const { return 1; }
  virtual int AnimTrackPlay1() const { return 2; }  // Attacks, reloads and blocks play here.
  virtual int AnimTrackPlay2() const { return 3; }  // Flinching, rolls and the use of items play here.
  virtual int AnimTrackPlay3() const { return 4; }  // Stuns and a broken shield play here.
  virtual int AnimTrackPlay4() const { return 5; }

  // A clip type that the character has no clip for plays nothing and has the length 0.
  using AnimObject::GetClipLength, AnimObject::Play, AnimObject::PlayForce, AnimObject::PlayOnce;
  void Play(eAnimClipType clipType, int track = 0, bool loop = false, float mixDuration = 0.2f);
  void PlayForce(eAnimClipType clipType, int track = 0, bool loop = false, float mixDuration = 0.2f);
  void PlayOnce(eAnimClipType clipType, int track = 0, float mixDuration = 0.1f, float delay = 0);
  std::string_view GetAnimClip(eAnimClipType clipType) const;
  bool HasAnimClip(eAnimClipType clipType) const { return Anim && AnimClipDic[clipType]; }
  float GetClipLength(eAnimClipType clipType) const;
  virtual eAnimClipType GetClip_Idle() const { return eAnimClipType::Idle; }
  virtual eAnimClipType GetClip_Run() const { return eAnimClipType::Run; }
  virtual eAnimClipType GetClip_Die() const { return eAnimClipType::Die_01; }

  void UpdateAnimClip();
  virtual void UpdateAnimBase();
  virtual void CheckAnimClip(const SharedItem& preItem, const SharedItem& newItem);
  virtual std::vector<const AnimInfo*> GetAnimDatas() const;
  // These three set the category, and answer whether it has changed.
  virtual bool lsChangedAnimCategory() { return UpdateAnimCategory(); }
  virtual bool UpdateAnimCategory();
  virtual bool SetAnimCategory(eAnimCategory category);

  virtual void LoadEvent();
  void OnEvent(const TrackEntry& entry, std::string_view event) override;
  virtual bool OnEvent(std::string_view name);  // The answer is true when nobody has handled the event yet.

  // ---- Slots and the pictures in them: BaseCharSlots.cpp

  EnumMap<eSlotType::GL_Finger, const CharSlotInfo*> AnimSlotDic;
  std::vector<const FlipSlotInfo*> FlipSlotDatas;

  // A slot type that the character has no row for is ignored by all of these.
  void LoadAnimSlot();
  void UpdateAnimSlot();
  void UpdateFlipSlot();
  const CharSlotInfo* GetSlotData(eSlotType type) const { return AnimSlotDic[type]; }
  std::string GetSlotName(eSlotType type) const;
  std::string GetSlotAttachment(eSlotType type) const;
  virtual void EnableSlot(eSlotType type, bool enabled);
  virtual void SetSlot(eSlotType type, std::string_view attachment);
  // Without a collection the sprite is one of the skeleton's own; without a sprite the slot is hidden.
  virtual void SetAnimSprite(eSlotType type, std::string_view sprite, std::string_view collection = {});
  void SetAnimSprite(const ItemData& item, bool isMain);
  void SetAnimSprite(const ItemData& part, const ItemData& weapon);
  void ResetAnimSprite(eSlotType type) { SetAnimSprite(type, {}); }
  void ResetAnimSprite(const ItemData& item, bool isMain, eWeaponHandType handType = eWeaponHandType::None);
  bool IsShowMainWeapon() const;

  // ---- Tints and fading: BaseCharColor.cpp

  // A `CharColor` is a tint that lasts for a while, with the routine that will end it.
  struct CharColor {
    Color c;
    RoutineHandle Routine;

    static CharColor Create(Color c, RoutineHandle routine) { return {c, routine}; }
    void Stop() const { Routine.Stop(); }
  };

  Color BaseColor;
  std::map<int, CharColor> ColorDic;  // The tints of all layers are multiplied with the base colour.
  std::map<std::string, CharColor, std::less<>> ColorSlotDic;

  using AnimObject::Alpha, AnimObject::SetSlotColor;
  void Alpha(float alpha) override;
  void Fade(float from, float to, float duration, Callback callback = {});
  virtual void SetColor(Color c);
  void SetColor(Color c, int layer, float duration);
  virtual void SetSlotColor(std::string_view slotName, Color c);
  void SetSlotColor(Color c, std::string_view slotName, float duration);
  void SetBaseColor(Color c, bool force = false);
  void UpdateCharColor();
  void ResetCharColor();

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

  std::vector<std::shared_ptr<BuffData>> Buffs;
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

  // ---- What it carries: BaseCharItems.cpp

  ItemDataList EquipedItems;                 // Weapons and shields know their weapon slot; all others have slot 0.
  std::map<int, ItemDataList> EquipedParts;  // The parts are listed by the slot of their weapon.

  virtual int CurWeaponSlot() const { return curWeaponSlot_; }
  virtual void CurWeaponSlot(int slot) { curWeaponSlot_ = slot; }
  int GetCurWeaponSlot() const { return CurWeaponSlot(); }
  virtual void SwapWeapon(float /*coolTime*/) {}

  virtual void InitItemData();
  virtual void LoadItemData() {}
  virtual void UpdateItemData();
  virtual void UpdateItem(const SharedItem& item);

  // Equipping also changes looks and stats, whereas adding and deleting only change the lists.
  virtual void EquipItem(SharedItem item, int slot);
  virtual void UnequipItem(SharedItem item, bool update);
  virtual void EquipPart(SharedItem item, int weaponSlot);
  virtual void UnequipPart(SharedItem item, int weaponSlot, bool update);
  void ResetItemAnim(const SharedItem& item, bool update);
  void AddItem(const SharedItem& item);
  void DelItem(const SharedItem& item);
  void AddPart(const SharedItem& item, int weaponSlot);
  void DelPart(const SharedItem& item, int weaponSlot);
  void AddParts(const ItemDataList& items, int weaponSlot);
  void DelParts(int weaponSlot) { EquipedParts.erase(weaponSlot); }

  SharedItem GetItem(eItemType type, int slot = 0) const;
  SharedItem GetItem(int64_t key) const;
  bool TryGetItem(eItemType type, int slot, SharedItem& item) const { return (item = GetItem(type, slot)) != nullptr; }
  bool TryGetItemResource(eItemType type, int slot, std::string& resource) const;
  bool IsEquiped(eItemType type, int slot = 0) const { return GetItem(type, slot) != nullptr; }
  bool IsEquiped(int64_t key) const { return GetItem(key) != nullptr; }
  const ItemDataList& GetParts(int weaponSlot) const;
  SharedItem GetPart(eTuningPartSlot partSlot, int weaponSlot) const;
  SharedItem GetPart(eItemSubType partType, int weaponSlot) const;
  bool IsEquipedPart(eItemSubType partType, int weaponSlot) const { return GetPart(partType, weaponSlot) != nullptr; }
  bool IsEquipedPart(int64_t key, int weaponSlot) const;
  bool IsDurabilityPenalty(eItemType type) const;

  // Of weapons, parts and shields, these three count only what is in hand.
  ItemDataList GetEquipedItems() const;
  float GetEquipedValue(eOptionType optionType) const;
  OptionList GetEquipedOptionDatas() const;

  // ---- How clothes and armour show: BaseCharClothes.cpp

  std::string LastSkinHeadResource;

  std::string DefaultSkin() const override { return CharCommonData ? CharCommonData->Skin : ""; }
  std::string DefaultSkinHead() const override { return CharCommonData ? CharCommonData->SkinHead : ""; }
  virtual eGenderType Gender() const { return CharCommonData ? CharCommonData->Gender : eGenderType::Male; }
  std::string GetGenderResource(bool upper) const;

  void UpdateSkin();
  virtual void ResetSkinSlot() {}
  virtual void ResetSkinHead(std::string_view /*skinName*/) {}
  virtual void UpdateSkinSlot() {}
  virtual std::string GetHeadResource() const;
  virtual void UpdateHead();
  virtual void UpdateHeadScope();
  virtual void SetHeadScope(bool on);
  virtual void SetHeadStyle(bool isHelmet);
  virtual void UpdateArmor();
  virtual void UpdateBackpack();
  virtual void UpdateGloves();
  virtual void UpdateShoes();

  // ---- How the weapon, its parts and the shield show: BaseCharWeapon.cpp

  LifeRef<LaserPoint> MyLaser;
  LifeRef<LightPoint> MyLight;

  virtual void SetWeapon(const SharedItem& item);
  virtual void SetShield(const SharedItem& item);
  virtual void SetPart(const SharedItem& item);
  virtual void UpdateWeaponParts(const SharedItem& weapon);
  void SetBaseWeaponPart(const ItemData& weapon, eItemSubType subType);
  void ResetBodyWeapon();
  void UpdateHand();
  bool UseMuzzle() const;
  void UpdateMuzzlePos();
  void UpdateWeaponAccPos();
  static void SetAccPos(Object* point, Vec3 pos);

  void UpdateLaserPoint();
  void ResetLaserPoint();
  virtual void UpdateLightPoint();
  void ResetLightPoint();
  void UpdateShowPoint();

  // ---- Walking, rolling and being pushed: BaseCharMove.cpp

  inline static ::Rect MoveRect, SpawnRect;  // Characters stay in the first, and appear in the slightly smaller second.
  static void SetMoveRect(const ::Rect& bgMoveRect);

  Ref<CharPathfinder> Pathfinder;
  bool UsePathfinder = false;
  Vec2 MoveDir;
  bool IsMoving = false;
  bool IsAIMoving = false;                       // It is on its way along a path or a curve.
  bool IsRun = false;                            // It is forced to run.
  bool IsDash = false;                           // It is rolling.
  float MoveDelay = 0;                           // The next walk waits this long before it starts.
  float MobilityReverseValue = 0, SlowRate = 0;  // Turning and slow ground take these shares off the speed.

  virtual float MobilityRate() const;
  virtual bool IsFixedFrame() const { return false; }
  void SetSlowRate(float rate) { SlowRate = rate; }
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

  // ---- The numbers it fights with: BaseCharStats.cpp

  const FireTypeInfo* FireTypeData = nullptr;
  const BustTypeInfo* BustTypeData = nullptr;
  bool IsAutoBust = false;

  virtual std::string FireTypeID() const { return {}; }
  virtual std::string CombatRangeID() const { return {}; }
  virtual std::string CombatTypeID() const { return {}; }
  virtual void UpdateFireType();
  virtual void UpdateStat(bool init = false, bool equip = true);  // Call this whenever a stat may have changed.
  virtual void UpdateRange() {}
  void UpdateHP(bool full, bool update) { SetHP(GetHP(), full, update); }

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

  virtual int GetHP() const;
  virtual float GetHPRatio() const { return 0; }
  virtual int GetDamage() const;
  virtual float GetDamageBonus() const;
  virtual float GetControl() const;
  virtual float GetAimPenalty() const { return AimPenaltyValue; }
  virtual float GetMobility() const;  // The speed is in map units a second.
  virtual float GetMobilityRate() const;
  virtual float GetFireMoveSpeed() const;
  virtual float GetDefense() const;
  virtual float GetDamageReduction() const;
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
  virtual int GetMagazine() const;

 protected:
  virtual float Sum(eOptionType optionType, IgnoreValues ignoreValues) const;
  virtual Routine MoveAI_(Curve curve, Vec3 dir, Callback afterMove);
  virtual Routine Dash_(Vec3 dir);

 private:
  void OnFrame() final { OnUpdate(); }
  void Show();
  void Hide();
  void AddGunPoints(Object* root, const SkeletonInfo& data);
  void AddPartPoints();
  void MixSkins(const std::string& head, const std::string& body);
  void StartBuff(const std::shared_ptr<BuffData>& data);
  PlayFireData& QueueStep();
  int RoundsToLoad() const;
  void LoseHP(int damage);
  void Collapse();
  void EnableHitBoxes(bool enabled);
  void StopTrack(int track, float mixDuration = 0.1f);
  void MoveBy(Vec3 dir, float distance);
  void LeavePath(Vec3 dir);
  void ReturnToPath();

  Routine AtkLoop_(float duration, bool force, std::function<Vec3()> look);
  Routine PlayReloadAnim_(eAnimClipType clipType, std::string sound, float reloadTime, int emptyAmmo);
  Routine EndReload_(float reloadTime);
  Routine RotateAim_(LifeRef<Object> target, Vec3 offset, bool checkFlip, float delay);
  Routine SetColor_(int layer, float duration);
  Routine SetSlotColor_(std::string slotName, float duration);
  Routine SetInvincible_();
  Routine PlayRecovery_(int value, int loop, float tick);
  Routine PlayBuff_(std::shared_ptr<BuffData> data);
  Routine BreakShield_();
  Routine MoveAI_(Vec3 pos);
  Routine MoveRun_(Vec3 dir, float duration);
  Routine Knockback_(Vec3 dir, float power, float playTime);

  static constexpr std::string_view WeaponCollection = "Weapons";

  SecureInt level_{1};
  int curWeaponSlot_ = 0;
  std::map<std::string, RoutineHandle, std::less<>> CoroutineDic;  // A key whose routine has ended counts as free.
  RoutineHandle blink_;
};
