/*
 * Takes a character through death, injury, revival and healing. PlayInjury and PlayDying set the
 * injury type and the clip, and OnRevive undoes this and restores HP. Healing by an item runs as a
 * routine under RecoveryKey that calls OnHeal tick by tick, until its ticks are done, the
 * character dies or EndRecovery breaks it off.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/InjuryObj.h"
#include "combat/projectiles/BulletCollider.h"
#include "core/math/Chance.h"
#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "presentation/effects/EffectCtrl.h"
#include "presentation/sound/SoundManager.h"

namespace {

constexpr std::string_view RecoveryKey = "PlayRecovery";
// Each severity pairs with the weight at the same place, so slight injuries come about 60 times in
// 100.
constexpr std::array Severities{eInjuryType::Slightly, eInjuryType::Seriously, eInjuryType::Fatally};
constexpr std::array SeverityWeights{60.f, 30.f, 10.f};

}  // namespace

// ---- Death

void BaseChar::PlayDie(BaseObject* attacker, eHitType hitType, bool grenade) {
  // Whatever still runs would play its clip over the body, or heal it back to life.
  EndActions();
  if (HasSturnFlag(eSturnFlag::StatusEffect)) EndSturn();

  const eAnimClipType clip = GetClip_Die();
  // The tracks are emptied before the dying clip starts, since doing it afterwards would take that
  // clip away too.
  if (Anim) StopAll();
  StopMove();
  SetTarget(nullptr);
  Play(clip, AnimTrackBase());
  OnDie(attacker, hitType, grenade, GetClipLength(clip));
}

void BaseChar::OnDie(BaseObject* attacker, eHitType, bool, float) {
  // The cast gives null for no attacker as well as for one that is no BaseChar.
  auto* const killer = dynamic_cast<BaseChar*>(attacker);
  if (killer && Extension::CompareTag(killer, {"char", "main"})) killer->OnKilled(this);
}

// ---- Going down and getting up

void BaseChar::PlayInjury() {
  Collapse();
  UpdateInjury(true);
  Play(eAnimClipType::Injury, AnimTrackBase(), true, 0.1f);
}

void BaseChar::PlayFakeInjury() {
  // Unlike PlayInjury, this sets no severity and creates no marker.
  EndActions();
  if (Anim) StopAll();  // Whoever is reloading would go on with it, upright.
  Collapse();
  Play(eAnimClipType::Injury, AnimTrackBase(), true, 0.1f);
}

void BaseChar::Collapse() {
  ResetCharColor();
  StopMove();
  EndRecovery();
  // OnRevive turns them on again.
  EnableHitBoxes(false);
}

void BaseChar::EnableHitBoxes(bool enabled) { Util::SetActive(Trans().GetAllBelow<BulletCollider>(), enabled); }

void BaseChar::UpdateInjury(bool active) {
  // The type is set before the new marker is created for this character, and the old marker goes
  // first, so that two never stand side by side.
  SetInjuryType(active ? Util::RandRate(Severities, SeverityWeights) : eInjuryType::None);
  RemoveInjuryObj();
  if (active) Injury = InjuryObj::Create(this);
}

void BaseChar::RemoveInjuryObj() {
  // The pointer is cleared before Remove runs, so a second call finds nothing to remove.
  if (InjuryObj* const marker = std::exchange(Injury, nullptr)) marker->Remove();
}

void BaseChar::PlayDying() {
  SetInjuryType(eInjuryType::Dying);
  if (Injury) Injury->UpdateColor();
  Play(eAnimClipType::Dying, AnimTrackBase(), true, 0.5f);
}

bool BaseChar::OnRevive(float hpRate, float invincibleTime, float mixDuration) {
  if (Removed) return false;
  EnableHitBoxes(true);
  UpdateInjury(false);
  RecoveryHP(hpRate);
  RecoveryBlockPoint(hpRate);
  Play(GetClip_Idle(), AnimTrackBase(), true, mixDuration);
  Play(eAnimClipType::Aim, AnimTrackAim(), true, mixDuration);  // Death has emptied this track too.
  ReloadAI();
  ResetCharColor();
  SetInvincible(invincibleTime);
  return true;
}

// ---- Healing

void BaseChar::RecoveryHP(float hpRate) {
  // Sets HP rather than adding to it. Rounding up lets a small positive rate still give 1: 0.001
  // of 100 is 0.1 and becomes 1.
  ChangeHP(std::min(static_cast<int>(std::ceil(static_cast<float>(MaxHP) * hpRate)), MaxHP), true);
}

void BaseChar::RecoveryHP(int value) { HP = std::min(MaxHP, HP + value); }

void BaseChar::OnHeal(int value) {
  if (value <= 0 || !IsLive()) return;
  RecoveryHP(value);
  OnChangedHP();
  EffectCtrl::Heal(*this, value);
}

void BaseChar::OnHeal(const ItemInfo& data, int quality) {
  const int amount = CalRecoveryHP(data, quality);
  if (amount <= 0 || !IsLive()) return;
  // The ratio is the length of a tick in seconds: at 0.5 the healing comes twice as fast, and clip
  // and sound run at speed 2.
  const float ratio = GetRecoveryRatio(data), haste = ratio > 0 ? 1 / ratio : 1;
  if (HasAnimClip(data.UseAnimation)) {
    PlayOnce(data.UseAnimation, AnimTrackPlay2());
    SetSpeed(haste, AnimTrackPlay2());
  }
  if (AudioSource* const sound = SoundManager::Inst().PlaySound(data.UseSound(), Trans())) sound->Pitch = haste;
  PlayRecovery(amount, data.RecoveryTime(), ratio);
  // The routine may already have ended, for instance with no ticks to do, so the flag follows what
  // is really running.
  IsRecovery = Has_Coroutine(RecoveryKey);
}

int BaseChar::CalRecoveryHP(const ItemInfo& data, int quality) const { return ITEM_INFO::GetRecoveryHP(data, quality); }

void BaseChar::PlayRecovery(int value, int loop, float ratio) {
  Play_Coroutine(RecoveryKey, PlayRecovery_(value, loop, ratio));
}

Routine BaseChar::PlayRecovery_(int value, int loop, float tick) {
  // Ten points over 5 ticks start at 50 and fall by 10 with each tick.
  RemainRecovery = loop * value;
  const AtEnd end([this] {
    RemainRecovery = 0;
    IsRecovery = false;
  });
  double due = Time::Now();
  for (int i = 0; i < loop && IsLive(); ++i) {
    due += tick;
    co_await Seconds(due - Time::Now());
    OnHeal(value);
    RemainRecovery -= value;
  }
}

bool BaseChar::IsHealing() const { return IsRecovery || Has_Coroutine(RecoveryKey); }

void BaseChar::EndRecovery() { Stop_Coroutine(RecoveryKey); }
