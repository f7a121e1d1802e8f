/*
 * Keeps a character's health and plays out what hits do to it. A projectile enters by the first
 * OnDamage, which hands on to the second; that one takes the HP, tells the attacker and starts
 * either death or a flinch, and only afterwards may a debuff follow. Damage over time takes a
 * shorter way through OnDotDamage. Invincibility is kept as an end time, stuns as a set of bits.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
#include "data/GameColor.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "presentation/effects/EffectCtrl.h"
#include "presentation/effects/EffectUtil.h"
#include "presentation/effects/PlayEffect.h"

namespace {

constexpr Color HitTint{1, 0.5f, 0.45f};  // A pure red would leave nothing of a boss, who is hit all the time.
constexpr int HitTintLayer = 0;
constexpr float HitTintTime = 0.1f, FlinchMix = 0.3f;
constexpr float BlinkShownTime = 0.15f, BlinkHiddenTime = 0.1f;
constexpr float DotTextSize = 4;

eAnimClipType FlinchFor(eHitType hitType) {
  if (hitType == eHitType::Head) return eAnimClipType::Dmg_01;
  return hitType == eHitType::BodyB ? eAnimClipType::Dmg_03 : eAnimClipType::Dmg_02;
}

uint8_t Bits(eSturnFlag flag) { return static_cast<uint8_t>(flag); }

}  // namespace

// ---- Health

void BaseChar::SetHP(int max, bool full, bool update) {
  // MaxHP changes even for the injured, whose HP stays as it is. With HP at 60 of 100, a new
  // maximum of 120 gives 80, while a maximum of 80 leaves 60.
  const int gain = max - std::exchange(MaxHP, max);
  if (IsInjury()) return;
  if (full)
    HP = max;
  else if (IsLive())  // A level that is gained in the moment of death must not bring anybody back.
    HP = std::min(HP + std::max(gain, 0), max);
  if (update) OnChangedHP();
}

int BaseChar::HealthOfGear() const {
  using enum eIgnoreValue;
  // Health with everything counted, less health without the two named sources.
  return GetValue<int>(eOptionType::Health) - GetValue<int>(eOptionType::Health, {Equiped, Goliath});
}

// A higher ceiling heals by as much as it rises, but not where gear has raised it: a vest can be taken off and put on
// again and again.
void BaseChar::UpdateHP(bool full, bool update) {
  const int ofGear = HealthOfGear();
  // MaxHP takes the gear's share before SetHP compares, so that share is no gain. At 100 of 100, a
  // vest of 20 moves the maximum to 120 and HP stays at 100 unless full is set.
  MaxHP += ofGear - std::exchange(healthOfGear_, ofGear);
  SetHP(GetHP(), full, update);
}

void BaseChar::AddHP(int add) { ChangeHP(std::max(0, std::min(HP + add, MaxHP)), true); }

void BaseChar::ChangeHP(int hp, bool update) {
  // No limit is checked here; the callers work it out first.
  HP = hp;
  if (update) OnChangedHP();
}

void BaseChar::LoseHP(int damage) {
  ChangeHP(std::max(0, HP - damage), true);
  SetColor(HitTint, HitTintLayer, HitTintTime);
}

// ---- Hits

float BaseChar::CalAdjustDamage(const Projectile& p) const {
  if (!CharCommonData || !p.WeaponData) return 1;
  const WeaponInfo& weapon = *p.WeaponData;
  switch (CharCommonData->MonsterSubType) {
    case eMonsterSubType::Furry:
      return weapon.FurryDmgRate + p.GetValue(eOptionType::FurryDmgRate);
    case eMonsterSubType::Human:
      return weapon.HumanDmgRate + p.GetValue(eOptionType::HumanDmgRate);
    case eMonsterSubType::Wilder:
      return weapon.WilderDmgRate + p.GetValue(eOptionType::WilderDmgRate);
    case eMonsterSubType::Vehicle:
      return weapon.VehicleDmgRate + p.GetValue(eOptionType::VehicleDmgRate);
    case eMonsterSubType::Titan:
      return (weapon.TitanDmgRate + p.GetValue(eOptionType::TitanDmgRate)) +
             ((1 - weapon.VehicleDmgRate) + p.GetValue(eOptionType::VehicleDmgRate));
    default:
      return 1;
  }
}

void BaseChar::OnDamage(Projectile* p, int damage, eHitType hitType) {
  // A death can set off anything, even the clearing of all shots from the map.
  const LifeRef<Projectile> shot = p;
  // A target that was already dead, or a shot that vanished meanwhile, ends the matter before p is
  // touched again.
  if (!OnDamage(p->Owner.Get(), p, damage, hitType, p->IsGrenade()) || !shot) return;
  if (IsLive() && p->ProjectileData && p->ProjectileData->IsDeBuff) OnAddBuff(*p->ProjectileData, p->DotDmg);
  p->Hit(this);
}

bool BaseChar::OnDamage(BaseObject* attacker, Projectile* p, int damage, eHitType hitType, bool grenade) {
  if (!IsLive()) return false;
  // Only a shot that strikes one point shows its number there; other damage shows it at the
  // centre.
  const bool hitsOneSpot = p && !p->IsMelee() && !p->IsGround() && !p->IsExplosion();
  const Vec3 textPos = hitsOneSpot ? p->GetPos() : Center(), textDir = p ? p->Dir : Vec3(0, 1);

  // HP has to fall first, because IsLive then chooses between death and flinch.
  LoseHP(damage);
  if (attacker) attacker->OnHited(this);
  if (!IsLive())
    PlayDie(attacker, hitType, grenade);
  else if (!IsAtkAnim())
    PlayDmgAnim(hitType, AnimTrackPlay2());

  EffectCtrl::Damage(*this, textPos, textDir, damage, MaxHP, hitType);
  if (hitType == eHitType::Head) EffectCtrl::Headshot(*this);
  return true;
}

void BaseChar::PlayDmgAnim(eHitType hitType, int layer) {
  const eAnimClipType flinch = FlinchFor(hitType);
  PlayOnce(HasAnimClip(flinch) ? flinch : eAnimClipType::Dmg_02, layer, FlinchMix);
}

void BaseChar::OnDotDamage(int damage) {
  if (!IsLive() || damage <= 0) return;
  LoseHP(damage);
  // Nobody is named as attacker, so OnDie finds no killer to notify.
  if (!IsLive()) PlayDie(nullptr, eHitType::BodyT);
  EffectCtrl::MoveUp(*this, LocalCenter, std::to_string(damage), DotTextSize, GameColor::Dmg);
}

// ---- Invincibility

bool BaseChar::IsInvincible() const { return InvincibleTime >= Time::Now(); }

void BaseChar::SetInvincible(float duration) {
  InvincibleTime = Time::Now() + duration;
  blink_.Stop();
  // The routine starts even for a duration of 0, where its loop is skipped and its guard just
  // restores the alpha.
  blink_ = StartRoutine(SetInvincible_());
  if (duration <= 0) return;
  // The effect is stretched to the duration: one of 3 seconds plays at speed 0.5 over 6.
  if (PlayEffect* const guard = PlayEffect::Create("SECOND_WIND", ObjectManager::Node(), false))
    guard->Play(duration)->SetSpeed(guard->Util ? guard->Util->PlayTime / duration : 1)->SetFollow(this, true, false);
}

Routine BaseChar::SetInvincible_() {
  const AtEnd end([this] {
    if (Anim) Anim->Tint.a = 1;
  });
  // The blink begins hidden. Time is checked only between waits, so the last phase may run
  // slightly past the end.
  for (bool shown = false; InvincibleTime > Time::Now(); shown = !shown) {
    if (Anim) Anim->Tint.a = shown ? 1 : 0;
    co_await Seconds(shown ? BlinkShownTime : BlinkHiddenTime);
  }
}

// ---- Stuns

bool BaseChar::HasSturnFlag(eSturnFlag flag) const { return Bits(CurSturnType) & Bits(flag); }
void BaseChar::AddSturnFlag(eSturnFlag flag) { CurSturnType = eSturnFlag(Bits(CurSturnType) | Bits(flag)); }
void BaseChar::DelSturnFlag(eSturnFlag flag) { CurSturnType = eSturnFlag(Bits(CurSturnType) & ~Bits(flag)); }

void BaseChar::OnSturn(eSturnFlag flag) {
  StopMove();
  PlayFireDatas.clear();
  AddSturnFlag(flag);
}

void BaseChar::EndSturn() {
  // Only the StatusEffect bit goes; other stuns last on.
  StopTrack(AnimTrackPlay3());
  DelSturnFlag(eSturnFlag::StatusEffect);
}
