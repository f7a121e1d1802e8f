/*
 * Handles a character's shield from taking it up to its breaking. `UpdateShield` sets the maximum,
 * the recovery and the time of the next tick, and `UpdateBlockPoint` pays out the ticks. `IsBlock`
 * only rolls the chance; `OnBlock` then charges the hit to the block points. At zero the break
 * routine takes the shield off and stuns the character for a while. A negative `BlockPointTime`
 * means that nothing recovers.
 */
#include "combat/character/BaseChar.h"
#include "combat/character/Shield.h"
#include "combat/projectiles/Projectile.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "data/items/ItemInfo.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "presentation/effects/EffectCtrl.h"

namespace {

constexpr std::string_view BreakKey = "BreakShield";
constexpr double RecoveryTick = 1, NoRecovery = -1;
constexpr float WornOutBlockShare = 0.3f;
constexpr float BlockTextDistance = 0.2f;
constexpr int BlockEffectLift = 100;  // The effect is drawn this far in front of the character.

}  // namespace

// ---- Holding it

void BaseChar::UpdateShield() {
  if (const SharedItem held = GetItem(eItemType::Shield, CurWeaponSlot())) {
    if (!Shield) Shield = ::Shield::Create(this, GetPoint(eCharPointType::Shield));
    // The wait for a tick starts over only when `SetData` answers true; otherwise the running one
    // goes on.
    if (Shield && Shield->SetData(held->Data())) BlockPointTime = Time::Now() + RecoveryTick;
    return InitBlockPoint();
  }
  // This has to come before the part below, since it switches off the recovery that a stowed
  // shield may switch on again.
  RemoveShield();

  // A shield that is put away counts for no stat, but a skill lets it mend meanwhile.
  const SharedItem stowed = GetItem(eItemType::Shield, 0);
  if (!stowed) return;
  BlockPointMax = stowed->GetValue(eOptionType::BlockPointMax) + static_cast<float>(GetBlockPointMax());
  // The skill's value is a factor: (1 + 3) * 0.5 gives 2 points a tick, and a factor of 0 gives no
  // recovery at all.
  const float recovery = (GetBlockPointRecovery() + stowed->GetValue(eOptionType::BlockPointRecovery)) *
                         GetValue(eOptionType::WP2BPRecovery);
  if (recovery <= 0) return;
  BlockPointTime = Time::Now() + RecoveryTick;
  BlockPointRecovery = recovery;
}

void BaseChar::RemoveShield() {
  // The member is cleared before `Remove` runs, so nothing called from there can still find the
  // shield through it.
  if (::Shield* const shield = std::exchange(Shield, nullptr)) {
    shield->Remove();
    BlockPointTime = NoRecovery;
  }
}

// ---- Block points

void BaseChar::InitBlockPoint() {
  BlockPointMax = static_cast<float>(GetBlockPointMax());
  BlockPointRecovery = GetBlockPointRecovery();
  // Points above the maximum are cut, but missing ones are not filled up: with a maximum of 60, 80
  // becomes 60 and 40 stays 40.
  if (GetBlockPoint() > BlockPointMax) SetBlockPoint(BlockPointMax);
}

// One call pays for one tick at most. If a tick was due at 10 and it is now 13.4, the next is due
// at 14 and a single gain is added.
void BaseChar::UpdateBlockPoint() {
  if (BlockPointTime < 0 || !IsLive() || Time::Now() < BlockPointTime) return;
  // Ticks that passed while it was down or hidden are not made up for.
  BlockPointTime += RecoveryTick * (1 + std::floor((Time::Now() - BlockPointTime) / RecoveryTick));
  // The last gain is cut to what is missing: 97 of 100 with a recovery of 5 gains 3. It is
  // negative if the points exceed the maximum, hence the check.
  const float gain = std::min(BlockPointMax - GetBlockPoint(), BlockPointRecovery);
  if (gain > 0) AddBlockPoint(gain);
}

// ---- Blocking

bool BaseChar::IsBlock() const {
  const SharedItem held = GetItem(eItemType::Shield, CurWeaponSlot());
  if (!held) return false;
  const float chance =
      CharCommonData.value().ShieldBlockRate + ITEM_INFO::GetShieldBlockRate(*held->Data(), held->Quality());
  // A worn-out shield keeps 0.3 of its chance, so 0.5 becomes 0.15.
  return Util::Rand(held->IsBroken() ? chance * WornOutBlockShare : chance, 1.f);
}

void BaseChar::OnBlock(Projectile* p) {
  if (!p || GetBlockPoint() < 0 || !Shield) return;
  EffectCtrl::Block(*this, Vec2(Shield->Host().Position()) + Vec2(AtkDir).Normalized() * BlockTextDistance);

  const float rate = (p->WeaponData ? p->WeaponData->ShieldDmgRate : 0) + p->GetValue(eOptionType::ShieldDmgRate);
  // With 50 points, a `GetBlockPointDP` of 0.2, 30 damage and a rate of 1.5, the hit costs 0.8 *
  // 30 * 1.5 = 36 and leaves 14.
  const float points = GetBlockPoint() - (1 - GetBlockPointDP()) * static_cast<float>(p->GetDamage(Center())) * rate;
  SetBlockPoint(std::max(points, 0.f));
  p->OnHitEffect(nullptr, GameUtil::CalSortingOrder(Trans().Position()) + BlockEffectLift);
  // The projectile goes last, after its damage, rate and hit effect have been used.
  p->Remove();

  if (points <= 0)
    BreakShield();
  else
    PlayOnce(eAnimClipType::Block, AnimTrackPlay1());
}

// ---- Breaking

void BaseChar::BreakShield() { Play_Coroutine(BreakKey, BreakShield_()); }

Routine BaseChar::BreakShield_() {
  StartBreakShield();
  if (Shield) Shield->OnBroken();
  // The time is read while the shield still counts, before `DropBrokenShield` updates the stats.
  const float playTime = BreakShieldTime();
  BlockPointTime = NoRecovery;
  DropBrokenShield(GetItem(eItemType::Shield, CurWeaponSlot()));

  // While this flag is set, `UpdateKnockbackMove` does not push the character.
  OnSturn(eSturnFlag::BrokenShield);
  // The clean-up is tied to the routine's scope, so it also covers a stop through
  // `EndBreakShield`.
  const AtEnd end([this] {
    StopTrack(AnimTrackPlay3());
    DelSturnFlag(eSturnFlag::BrokenShield);
    // The pose may have shown one that is gone, but the player can take up a spare one meanwhile.
    if (!IsEquiped(eItemType::Shield, CurWeaponSlot())) EnableSlot(eSlotType::Shield, false);
    UpdateAnimClip();
  });
  Play(eAnimClipType::ShieldBreak_Start, AnimTrackPlay3());
  const float startTime = GetClipLength(eAnimClipType::ShieldBreak_Start);
  if (startTime > 0) co_await Seconds(startTime);
  Play(eAnimClipType::ShieldBreak_Loop, AnimTrackPlay3(), true, 0);
  // The start clip counts towards the whole time: of 3 seconds with a start of 0.5, the loop gets
  // 2.5.
  co_await Seconds(playTime - startTime);
}

void BaseChar::DropBrokenShield(const SharedItem& shieldItem) {
  UnequipItem(shieldItem, false);
  UpdateStat(false, true);
}

void BaseChar::EndBreakShield() { Stop_Coroutine(BreakKey); }
