/*
 * Runs one squad character from set-up through each frame to its fall and revival. OnUpdate
 * refreshes the target, turns the body towards it and calls UpdateState, which branches on the
 * saved team slot: the leader only gets UpdatePlayFire, while a member runs battle, movement,
 * attack and reload in that order. The leader's Target drives the squad, for Find sets it and
 * UpdateAtk copies it to the members. Changes of health go to whichever saved record is in use,
 * the walker's or the character's. SetByData must come before InitChar, which reads the data that
 * it sets.
 */
#include "units/squad/TeamChar.h"

#include "combat/character/BuffManager.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Placing.h"
#include "combat/rules/Squad.h"
#include "core/text/STRING.h"
#include "data/squad/CharInfo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/AimDialog.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/camera/CameraEffector.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "units/MonsterBody.h"
#include "world/interaction/InteractionManager.h"

COMPONENT(TeamChar);

namespace {

constexpr double SearchInterval = 0.1;
constexpr float MemberHitVolume = 0.4f, MemberHitScale = 0.7f;  // beside those of the leader
constexpr float ArmsLength = 2.5f;                              // A blow from further away was a shot.
constexpr int HitLift = 101;                                    // It is drawn before the sparks of the shot.

void InterruptInteraction() {
  if (!InteractionManager::IsValid()) return;
  InteractionManager& interaction = InteractionManager::Inst();
  if (!interaction.IsInteraction()) return;
  NOTICE::Show(STRING::Get("TXT_CANCEL_GATHERING"));
  interaction.StopAll(false);
}

}  // namespace

void TeamChar::SetByData(Saved<UserChar> data) {
  UserCharData = std::move(data);
  UserGoliathData = nullptr;
  Level(UserCharData->Level);
  CharData = CHAR_INFO::Get(UserCharData->CharID);
  BaseChar::SetByData();
}

// Without saved data the slot is 0, which is neither leader (1) nor member (above 1), so
// UpdateState does nothing for such an object.
int TeamChar::TeamSlot() const { return UserCharData ? UserCharData->TeamSlot : 0; }

void TeamChar::TeamSlot(int slot) { UserCharData->TeamSlot = slot; }

std::string TeamChar::CharID() const { return CharData ? CharData->CharID() : ""; }

void TeamChar::Init() {
  BaseChar::Init();
  ResetSlide();
  IsFishing = IsLook = IsPressShoot = IsInitGoliathWeapon = false;
  WeaponLvData = nullptr;
  CharSkinUsedSlots.clear();
}

void TeamChar::InitChar() {
  if (IsRidingGoliath())
    CharCommonData.emplace(*UserGoliathData->MonsterData());
  else
    CharCommonData.emplace(*CharData);
  BaseChar::InitChar();
}

void TeamChar::LoadDialog() {
  BaseChar::LoadDialog();
  TeamDialog = ::TeamDialog::Create(*this, true);
  AimDialog = ::AimDialog::Create(*this, IsLeader());
}

void TeamChar::ResetChar() {
  BaseChar::ResetChar();
  ResetASFire();
}

void TeamChar::SetScale(float scale) {
  BaseChar::SetScale(scale);
  if (TeamDialog) TeamDialog->SetOffset(LocalTop * (IsRidingGoliath() ? 1 : scale));
}

// This also runs when the leader gets into or out of the walker, which ends none of his buffs.
void TeamChar::DestoryAttached() {
  if (TeamDialog) TeamDialog->RemovePooly();
  if (AimDialog) AimDialog->RemovePooly();
  TeamDialog = nullptr;
  AimDialog = nullptr;
  RemoveWeatherEffect();
}

// Whoever is next made from this object must inherit nothing of this member.
void TeamChar::Remove() {
  // This comes first, while the team slot can still be read, so that a leader's last target gets
  // its OffTarget.
  SetTarget(nullptr);
  BaseChar::DestoryAttached();
  IsOnHeadScope = false;
  UnderAttack = nullptr;
  RemoveMinimap();
  BaseChar::Remove();
}

void TeamChar::RemoveMinimap() {
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->DelIcon(*this);
}

void TeamChar::OnUpdate() {
  BaseChar::OnUpdate();
  if (Locked || !IsLive()) return;
  UpdateFindTarget();
  if (Target) UpdateMoveFlip(GetAtkDir().x);
  UpdateSlide();
  UpdateState();
  UpdateItemDurability();
  ActiveSkill().Update();
}

void TeamChar::UpdateState() {
  if (IsLeader()) {
    UpdatePlayFire();
  } else if (IsMember() && !IsSturn()) {
    UpdateBattle();
    UpdateMove();
    UpdateAtk();
    ReloadAI();
  }
}

// The timer restarts for members too, but only the leader searches. After a search at 12.00, a
// frame at 12.05 is skipped and one at 12.11 searches again.
void TeamChar::UpdateFindTarget() {
  if (Time::Now() - FindTargetTime <= SearchInterval) return;
  FindTargetTime = Time::Now();
  if (IsLeader() && (IsFishing || !Find())) SetTarget(nullptr);
}

// Picks the nearest enemy; of two at the same distance, the first in the list wins. The empty
// check must stay, because min_element gives the end of an empty list, which can't be
// dereferenced.
bool TeamChar::Find() {
  std::vector<BaseChar*> enemies = CharManager::Inst().FindEnemy(true);
  if (enemies.empty()) return false;
  const auto distance = [this](const BaseChar* c) { return (c->Trans().Position() - Trans().Position()).Length(); };
  SetTarget(*std::ranges::min_element(enemies, {}, distance));
  return true;
}

// Only a change made by the leader is told to the enemies. Choosing the same target again at the
// next search sends no second OnTarget, and members who share it send none.
void TeamChar::SetTarget(BaseObject* target) {
  BaseObject* const before = Target;
  BaseChar::SetTarget(target);
  if (!IsLeader() || before == target) return;
  if (before) before->OffTarget();
  if (target) target->OnTarget();
}

void TeamChar::UpdateBattle() {
  if (UpdatePlayFire()) return;
  // While the member can move, his target data may be refreshed every frame; otherwise the timer,
  // set one second ahead each time, limits it to once a second.
  if (MoveAble() || Time::Now() >= AIUpdateTime) {
    AIUpdateTime = Time::Now() + 1;
    if (IsValidTarget()) UpdateTargetInfo();
  }
  // A member keeps a target only as long as both his own and the leader's are valid. Lost() is
  // asked too, so that a target which no longer tests true is still cleared.
  const TeamChar* const leader = CharManager::LeaderInst();
  const bool hasTarget = Target || Target.Lost();
  if (hasTarget && !(IsValidTarget() && leader && leader->IsValidTarget())) SetTarget(nullptr);
}

void TeamChar::UpdateAtk() {
  const TeamChar* const leader = CharManager::LeaderInst();
  if (!leader) return;
  if (Target.Get() != leader->Target.Get()) {
    SetTarget(leader->Target);
    UpdateAtkAim(true);
  }

  const UIWindowControl* const controls = UIWindowControl::This();
  if (controls && controls->ConfirmPressShoot() && !IsReloadAI) {
    // With nothing to aim at, the member faces where the leader faces. IsLook remembers this, and
    // the exchange below resets the aim just once when the firing ends.
    if (!IsValidTarget()) {
      Look(leader->GetCurDir());
      IsLook = true;
    }
    Atk(false);
  } else if (std::exchange(IsLook, false)) {
    ResetAim(0.1f);
  }
}

bool TeamChar::OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade) {
  // While the player has no keys he can't defend his squad, so nobody can hurt it.
  const bool hasKeys = Journey::Now() < eJourney::Watch;
  if (hasKeys && IsLive()) ShowHit(attacker, p);  // After the blow, neither of them need still be there.
  // A blow that the base class turns down ends here, without a shake or an interruption. Gathering
  // stops only when the leader is hit, but fishing stops whoever is hit.
  if (!BaseChar::OnDamage(attacker, p, hasKeys ? damage : 0, hitType, grenade)) return false;
  if (IsLeader()) {
    CameraEffector::Play(eCameraEffectType::Shake, 3, 0.1f);
    InterruptInteraction();
  }
  if (UIWindowControl* const controls = UIWindowControl::This()) {
    controls->StopFishing();
    controls->OnSquadHurt();
  }
  return true;
}

// A hit on the squad looks and sounds like no other, and tells from which side it came.
void TeamChar::ShowHit(const BaseObject* attacker, const Projectile* p) {
  SoundManager::Inst().PlaySound("S_OWN_STRUCK", Center(), IsLeader() ? 1 : MemberHitVolume);
  // The effect points to the attacker, or back along the shot's flight if there is no attacker, or
  // up if there is neither. An attacker 3 across and 4 up is 5 away, more than 2.5, so the name is
  // HIT_OWN_FAR.
  const Vec3 from = attacker ? attacker->Center() - Center() : p ? -p->Dir : Vec3(0, 1);
  const std::string_view name = attacker && from.Length() > ArmsLength ? "HIT_OWN_FAR" : "HIT_OWN";
  if (PlayEffect* const effect = PlayEffect::Create(name, ObjectManager::Node(), false))
    effect->SetPos(Center())
        ->SetScale(IsLeader() ? 1 : MemberHitScale)
        ->SetSortingOrder(GameUtil::CalSortingOrder(Trans().Position()) + HitLift)
        ->SetDir(from, false);
}

void TeamChar::OnChangedHP() {
  BaseChar::OnChangedHP();
  // Damage taken while riding goes to the walker's record, which leaves the rider's own saved
  // health as it was.
  if (IsRidingGoliath())
    UserGoliathData->HP = HP;
  else if (UserCharData)
    UserCharData->HP = HP;
}

// There are three ways to end. A leader in the walker loses it and gets out, with no game over. A
// leader on foot ends the game, after starting the injury clip if he may get up. A member just
// goes down. Only the last two reach the vibration.
void TeamChar::OnDie(BaseObject*, eHitType, bool, float delay) {
  ClearBuffs();
  BuffManager::Inst().RemoveAllBuff(CharID());

  if (IsLeader() && IsRidingGoliath()) return OnDieRiding();
  if (IsLeader()) {
    const bool mayGetUp = USER::Data().IsRevive && !USER::Tutorial().IsAfterFall();
    if (mayGetUp) Play(eAnimClipType::Injury, AnimTrackBase(), true, 0.1f);
    if (WorldMain::IsValid()) WorldMain::Inst().GameOver(delay);
  } else {
    PlayInjury();
  }
  USER::Option().Vibrate(eVibrationType::Error);
}

void TeamChar::OnDieRiding() {
  // The death needs the walker's data, which is set only while riding, so it is played before the
  // rider gets out.
  PlayMonsterDeath(*this, *UserGoliathData->MonsterData());
  GameUtil::QuitGoliath(true);
}

void TeamChar::SetInjuryType(eInjuryType type) {
  BaseChar::SetInjuryType(type);
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->UpdateTeamIcon(*this);
  if (UIWindowControl* const controls = UIWindowControl::This()) controls->UpdateInjury(CharID());
}

// The dialog is hidden rather than removed, so that OnRevive can show the same one again.
void TeamChar::PlayInjury() {
  if (TeamDialog) TeamDialog->SetActive(false);
  BaseChar::PlayInjury();
  SoundManager::Inst().PlaySoundOnce("S_CHAR_HURT");
}

void TeamChar::UpdateAnimBase() {
  if (!IsInjury()) return BaseChar::UpdateAnimBase();
  Play(eAnimClipType::Aim, AnimTrackAim(), true, 0);
  Play(InjuryType == eInjuryType::Dying ? eAnimClipType::Dying : eAnimClipType::Injury, AnimTrackBase(), true, 0);
}

bool TeamChar::OnRevive(float hpRate, float invincibleTime, float mixDuration) {
  if (!BaseChar::OnRevive(hpRate, invincibleTime, mixDuration)) return false;
  if (TeamDialog) TeamDialog->SetActive(true);
  return true;
}
