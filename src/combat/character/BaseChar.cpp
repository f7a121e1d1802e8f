/*
 * Builds a character up, shows and hides it, takes it down again for the pool, and keeps the
 * routines that it runs under a key. `SetByData` is the way in, and its steps build on each other:
 * parts are loaded before the stats are worked out. `Hide` and `Remove` both stop all routines
 * before they clear up the rest. Entries of `CoroutineDic` stay when their routines end, so
 * finding a key there doesn't mean that it is taken.
 */
#include "combat/character/BaseChar.h"

#include "combat/character/LightPoint.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/Shadow.h"
#include "combat/projectiles/BulletCollider.h"
#include "combat/registry/CharChecker.h"
#include "combat/registry/CharManager.h"
#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Fighting.h"
#include "core/object/SceneObjects.h"
#include "data/SortingLayerUtil.h"
#include "data/rigs/SkeletonInfo.h"
#include "presentation/effects/PlayEffect.h"
#include "save/combat/FireData.h"

bool BaseChar::UseBlood() const { return CharCommonData && GameUtil::UseBlood(CharCommonData->MonsterSubType); }

// ---- Set-up

void BaseChar::SetByData() {
  Init();
  InitChar();
  LoadData();
  UpdateData();
  SetScale(Scale());
  SetFlip(true);
  SetSortingLayer(SortingLayerUtil::OBJECT_ID());
  UpdateSorting();
  ResetChar();
  OnReady();
}

void BaseChar::Init() {
  AnimObject::Init();
  InitAnim();
  InitItemData();
  IsRecovery = false;
  CurSturnType = eSturnFlag::None;
  InjuryType = eInjuryType::None;
  IsUpSpeed = false;
  MobilityRatio = 1;
}

void BaseChar::InitChar() {
  // The offset moves only the centre: height 2 and an offset of (0, 0.5) give a top of (0, 2) and
  // a centre of (0, 1.5).
  LocalTop = {0, Height()};
  LocalCenter = Offset() + Vec3(0, Height() * 0.5f);
}

void BaseChar::LoadData() {
  LoadItemData();
  LoadAnimSlot();
  LoadAnim();
  LoadEvent();
  LoadCollider();
  LoadDialog();
  LoadShadow();
  LoadPathfinder();
}

void BaseChar::LoadCollider() {
  // Without its node a box stays null. A box calls back through `this`, so `DestoryComp` has to
  // remove it before the object starts another life.
  const auto hitBox = [this](Object* node, Vec3 pos, Vec2 size, eHitType hitType) {
    BulletCollider* const box = node ? BulletCollider::Create(node, pos, size) : nullptr;
    if (box) box->Init([this](Projectile* p, int damage, eHitType hit) { OnDamage(p, damage, hit); }, hitType, this);
    return box;
  };
  if (const SkeletonInfo* const data = SKELETON_INFO::Get(CharCommonData.value().SkeletonID)) {
    Comp_BulletCollider_Head = hitBox(Node_Head, data->BoneHeadPos, data->BoneHeadSize, eHitType::Head);
    Comp_BulletCollider_BodyT = hitBox(Node_BodyT, data->BoneBodyTPos, data->BoneBodyTSize, eHitType::BodyT);
    Comp_BulletCollider_BodyB = hitBox(Node_BodyB, data->BoneBodyBPos, data->BoneBodyBSize, eHitType::BodyB);
  }
  Rect = ::Rect::Around({0, Height() * 0.5f}, {Radius(), Height()});
  Checker = CharChecker::Create(this);
}

void BaseChar::LoadShadow() {
  MyShadow = Shadow::CreateFollow(Vec3(1, 1, 1) * (Radius() * ShadowScale()), {}, &Trans());
}

void BaseChar::UpdateData() {
  UpdateAnimSlot();
  UpdateItemData();
  UpdateFireType();
  UpdateAnimClip();
  MaxHP = GetHP();
  healthOfGear_ = HealthOfGear();
  // Somebody injured keeps the health he has. The first `true` below makes `UpdateStat` leave out
  // `UpdateHP`, as health was just set here.
  if (!IsInjury()) HP = MaxHP;
  UpdateStat(true, true);
}

void BaseChar::ResetChar() {
  SetTarget(nullptr);
  StopMove();
  IsDash = IsAIMoving = IsRun = false;
  MoveDelay = 0;
  CurState = eState::Idle;
  CancelReloadAI();
  SetBaseColor({}, true);
}

// ---- Life on the map

void BaseChar::OnUpdate() {
  if (IsValidTarget()) lastTargetPos_ = Target->Trans().Position();
  UpdateAimPenalty();
  UpdateBlockPoint();
  UpdateShowPoint();
}

void BaseChar::UpdateStat(bool init, bool equip) {
  MainFireData->SetMagazine(GetMagazine(), equip);
  MainFireData->SetSuppressor(IsEquipedPart(eItemSubType::Suppressor, CurWeaponSlot()));
  UpdateRange();
  UpdateShield();
  if (Pathfinder) Pathfinder->Speed = GetMobility();
  if (!init) UpdateHP(false, true);
  SetScale(Scale());
}

bool BaseChar::SetEnableChar(bool enabled) {
  if (enabled == Trans().Active()) return false;
  enabled ? Show() : Hide();
  return true;
}

void BaseChar::Show() {
  Trans().Active(IsActive = true);
  Util::SetActive(MyLight, true);
  Util::SetActive(MyShadow, true);
  if (MyShadow) MyShadow->UpdateFollow();
  // The timers of its buffs ended when it was hidden.
  if (!Buffs.empty()) RefreshBuffs();
}

void BaseChar::Hide() {
  // This is read before the routines stop, because a heal that is cut short may reset it as it
  // ends. With 30 left, `AddHP(30)` below gives the rest at once.
  const int healing = RemainRecovery;
  Stop_AllCoroutines();
  Util::SetActive(MyLight, false);
  Util::SetActive(MyShadow, false);
  // With this set, hiding becomes removal, and neither the steps below nor the rest of the healing
  // follow.
  if (IsDelayRemove) return Remove();

  // The buffs stay in `Buffs`, so that `Show` finds them to refresh.
  for (const auto& buff : Buffs) StopBuff(*buff);
  if (HasSturnFlag(eSturnFlag::StatusEffect)) EndSturn();
  StopMove();
  if (healing > 0) AddHP(healing);  // What was left of it isn't lost.
  Trans().Active(IsActive = false);
}

// ---- Removal

void BaseChar::Remove() {
  CharManager::Unregister(*this);
  Stop_AllCoroutines();
  ResetMove();
  RemoveInjuryObj();
  RemoveAll();
  // The pool hands this object out again, and nothing of this life may show in the next.
  PlayFireDatas.clear();
  lastTargetPos_.reset();
  InvincibleTime = 0;
  EndStunTime = 0;
  // This comes last, since the fields above have to be cleared before the object can be handed
  // out.
  AnimObject::Remove();
}

void BaseChar::RemoveAll() {
  if (CharChecker* const checker = std::exchange(Checker, nullptr)) checker->Remove();
  if (Shadow* const shadow = std::exchange(MyShadow, nullptr)) shadow->Remove();
  RemoveShield();
  ResetLaserPoint();
  ResetLightPoint();
  DestoryAttached();
  DestoryComp();
}

void BaseChar::DestoryAttached() {
  ClearBuffs();
  // Effects that are below this object move to the world's node, so that they don't go with the
  // body. Without such a node they stay.
  if (Object* const world = ObjectManager::Node())
    for (PlayEffect* const effect : Trans().GetAllBelow<PlayEffect>()) effect->Host().Parent(world);
}

void BaseChar::DestoryComp() {
  for (auto* const field : {&Comp_BulletCollider_Head, &Comp_BulletCollider_BodyT, &Comp_BulletCollider_BodyB})
    if (BulletCollider* const box = std::exchange(*field, nullptr)) box->Remove();
}

// ---- Routines under a key

void BaseChar::Play_Coroutine(std::string_view key, Routine routine) {
  // The routine that already runs wins, and the new one never gets to `StartRoutine`.
  if (Has_Coroutine(key)) return;
  if (const RoutineHandle started = StartRoutine(std::move(routine)); started.Running())
    CoroutineDic[std::string(key)] = started;
}

bool BaseChar::Has_Coroutine(std::string_view key) const {
  const auto found = CoroutineDic.find(key);
  return found != CoroutineDic.end() && found->second.Running();
}

bool BaseChar::Stop_Coroutine(std::string_view key) {
  if (!Has_Coroutine(key)) return false;
  CoroutineDic.find(key)->second.Stop();
  return true;
}

void BaseChar::Stop_Coroutines(std::string_view similarKey) {
  // The text "back" would stop "Knockback", and an empty one stops them all. No entry is erased
  // here, so a routine that adds a key as it ends doesn't upset the loop.
  for (const auto& [key, routine] : CoroutineDic)
    if (key.find(similarKey) != std::string::npos) routine.Stop();
}

void BaseChar::Remove_Coroutine(std::string_view key) {
  // `Stop_Coroutine` and `EndActions` can't reach the routine after this.
  if (const auto found = CoroutineDic.find(key); found != CoroutineDic.end()) found->second = {};
}

// This goes past the keys, so routines without one, such as tints and poisons, stop too.
void BaseChar::Stop_AllCoroutines() { StopRoutines(); }

// What somebody was doing ends with him, but a blow still throws the body.
void BaseChar::EndActions() {
  PlayFireDatas.clear();
  for (const auto& [key, routine] : CoroutineDic)
    if (key != KnockbackKey) routine.Stop();
}
