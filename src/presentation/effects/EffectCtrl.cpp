/*
 * Turns events of a fight into floating texts and spawned effects, and keeps no state of its own.
 * Most calls work out a start, a text, a size and a colour and give them to `TM_TextEffect` with
 * the style that decides the movement; `DamageUp` uses `TextEffect` instead. The owner's position
 * goes along with the start, because a falling text lands beside it. `Play` takes its effect from
 * the pool and books its return at once.
 */
#include "presentation/effects/EffectCtrl.h"

#include "core/math/Chance.h"
#include "core/text/Format.h"
#include "data/GameColor.h"
#include "data/Hooks.h"
#include "presentation/effects/EffectUtil.h"
#include "presentation/effects/TM_TextEffect.h"
#include "presentation/effects/TextEffect.h"

void EffectCtrl::Damage(const BaseObject& owner, Vec3 pos, Vec3 dir, int damage, int /*maxHP*/, eHitType hitType) {
  if (!Hooks::IsDmgDisplay()) return;
  const bool head = hitType == eHitType::Head;
  // A hit to the head gives the largest text, `BodyT` a middle one and other hits the smallest.
  const float size = head ? 6 : hitType == eHitType::BodyT ? 4.5f : 3.5f;
  TM_TextEffect::Create(pos, owner.Trans().Position(), dir, std::to_string(damage), size,
                        head ? GameColor::DmgHead : GameColor::Dmg, TM_TextEffect::eStyle::MoveDir);
}

void EffectCtrl::Block(const BaseObject& owner, Vec3 shieldPos) {
  // `Stamp` adds the owner's position again, so the text appears exactly at `shieldPos`. The
  // setting is asked here because `Stamp` shows its text without asking.
  if (Hooks::IsDmgDisplay()) Stamp(owner, shieldPos - owner.Trans().Position(), "Block!", 3, GameColor::Block);
}

void EffectCtrl::Headshot(const BaseObject& owner) {
  // `LocalTop` is relative to the owner, as `Stamp` expects, and the text starts half a unit above
  // it.
  if (Hooks::IsDmgDisplay())
    Stamp(owner, owner.LocalTop + Vec3(0, 0.5f), "HEADSHOT!", Util::RandParams(1.5f, 2.f, 2.5f), GameColor::DmgHead);
}

void EffectCtrl::Heal(const BaseObject& owner, int heal) {
  if (!Hooks::IsDmgDisplay()) return;
  // A `heal` of 25 shows "25".
  TM_TextEffect::Create(owner.Center(), owner.Trans().Position(), heal == -1 ? "MAX" : std::to_string(heal), 4,
                        GameColor::Heal, TM_TextEffect::eStyle::Up);
}

void EffectCtrl::AddExp(const BaseObject* c, int exp) {
  // Unlike the calls that take a reference, this one accepts null and then shows nothing.
  if (!c || !Hooks::IsDmgDisplay()) return;
  TM_TextEffect::Create(c->Top(), c->Trans().Position(), Format("EXP +{0}", exp), 2, Color(),
                        TM_TextEffect::eStyle::Up);
}

void EffectCtrl::Stamp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color) {
  // The owner's position is read once and serves both as the base of the start and as the place of
  // the owner.
  const Vec3 at = owner.Trans().Position();
  TM_TextEffect::Create(at + offset, at, text, size, color, TM_TextEffect::eStyle::Stamp);
}

void EffectCtrl::MoveUp(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color) {
  if (!Hooks::IsDmgDisplay()) return;
  const Vec3 at = owner.Trans().Position();
  TM_TextEffect::Create(at + offset, at, text, size, color, TM_TextEffect::eStyle::Up);
}

void EffectCtrl::FallingDown(const BaseObject& owner, Vec3 offset, std::string_view text, float size, Color color) {
  const Vec3 at = owner.Trans().Position();
  TM_TextEffect::Create(at + offset, at, text, size, color, TM_TextEffect::eStyle::FallingDown);
}

void EffectCtrl::DamageUp(const BaseObject& owner, int damage, int maxHP, Color color) {
  // Without the casts this would be a division of whole numbers, which gives 0 for any damage
  // below `maxHP`. Damage of 10 out of 100 gives a size of 30; 5 would give 15 and is raised to
  // 24, and 20 would give 60 and is cut to 34.
  const float share = static_cast<float>(damage) / static_cast<float>(maxHP);
  TextEffect::Create(owner.Center(), owner.Trans().Position(), std::to_string(damage),
                     RoundToInt(std::clamp(share * 300, 24.f, 34.f)), color, TextEffect::eStyle::Up);
}

void EffectCtrl::Play(std::string_view effectName, Vec3 pos, Object* parent) {
  // An empty name, or one for which the pool gives nothing, is passed over silently.
  Object* const effect = effectName.empty() ? nullptr : ObjectPool::Spawn(effectName, parent);
  if (!effect) return;
  effect->Position(pos);
  const EffectUtil* const util = effect->Get<EffectUtil>();
  // The return to the pool is delayed by the template's play time, or by 10 seconds if it has no
  // `EffectUtil`.
  ObjectPool::Despawn(effect, util ? util->PlayTime : 10);
}
