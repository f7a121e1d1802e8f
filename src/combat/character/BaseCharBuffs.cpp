/*
 * Starts, renews and ends the timed buffs and debuffs of a character. Each entry in Buffs has a
 * routine that shows its effect, deals its damage tick by tick and ends it when its time is up.
 * AddBuff renews a matching entry in place or creates one, then applies stun or flight. Endings go
 * through EndBuff, which stops the routine and its effects before the entry is dropped, and stats
 * are recalculated once the list has changed, except in ClearBuffs.
 */
#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/stats/BuffInfo.h"
#include "data/weapons/ProjectileInfo.h"
#include "engine/base/Log.h"
#include "flow/world/GameTimeManager.h"
#include "presentation/camera/CameraUtil.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/BuffData.h"

namespace {

constexpr std::string_view FleeBuffID = "AS10002", WholeBody = "ALL";
constexpr int BuffTintLayer = 1;
constexpr float TickTime = 1;

bool Stuns(const BuffData& buff) { return buff.Data() && buff.Data()->IsStun; }

}  // namespace

// ---- Starting

BuffData* BaseChar::AddBuff(std::string_view buffID, std::string_view buffTypeID, float duration, float val1,
                            float val2, float val3) {
  if (!CharCommonData || !BUFF_INFO::Confirm(buffID, CharCommonData->MonsterType, CharCommonData->MonsterSubType))
    return nullptr;
  // A resistance of 0.25 cuts 8 seconds to 6; at 1 or more nothing is left and no buff is added,
  // so callers must expect null.
  duration *= 1 - GetStatusEffectResist();
  if (duration <= 0) return nullptr;

  // When a type is given, the ID is left out of the search, so a buff with another ID but the same
  // type is taken over instead of stacking.
  BuffData* buff = GetBuff(buffTypeID.empty() ? buffID : "", buffTypeID);
  if (buff) {
    // The routine already running goes on with the new values, so no second one is started.
    buff->SetChange(buffID, buffTypeID);
    buff->SetValue(duration, val1, val2, val3);
  } else {
    Buffs.push_back(std::make_shared<BuffData>(BuffData::Create(buffID, buffTypeID, duration, val1, val2, val3)));
    buff = Buffs.back().get();
    StartBuff(Buffs.back());
  }
  PlayBuffAction(*buff);
  UpdateStat(false, true);
  return buff;
}

void BaseChar::OnAddBuff(const ProjectileInfo& data, int dotDmg) {
  const std::string id = data.BuffID();
  if (BuffData* const buff =
          AddBuff(id, id, data.DeBuffDuration, data.DeBuffValue[1], data.DeBuffValue[2], data.DeBuffValue[3]))
    buff->SetDot(dotDmg);
}

BuffData* BaseChar::GetBuff(std::string_view buffID, std::string_view buffTypeID) const {
  // An empty ID or type matches nothing, and the first match wins.
  for (const auto& buff : Buffs)
    if ((!buffID.empty() && buff->ID == buffID) || (!buffTypeID.empty() && buff->IsSameTypeID(buffTypeID)))
      return buff.get();
  return nullptr;
}

void BaseChar::StartBuff(const std::shared_ptr<BuffData>& data) { data->Play = StartRoutine(PlayBuff_(data)); }

// The pointer is taken by value so that the buff outlives its removal from Buffs while the routine
// still uses it.
Routine BaseChar::PlayBuff_(std::shared_ptr<BuffData> data) {
  data->UpdateTime();
  PlayBuffEffect(*data);
  Util::Destroy(data->Sound.Get());  // On another map the buff starts again, and would be heard twice.
  if (const BuffInfo* const row = data->Data(); row && !row->BuffSound.Empty())
    data->Sound = SoundManager::Inst().PlayLoopSound(row->BuffSound(), Trans(), data->RemainTime);

  while (data->Valid()) {
    // With 2.5 seconds left the waits are 1, 1 and 0.5, so the last tick falls on the end of the
    // buff and not after it.
    co_await Seconds(std::min(data->RemainTime, TickTime));
    data->Update();
    OnDotDamage(data->DotDmg);
    if (!data->Play.Running()) co_return;  // The tick has killed the character, which has ended the buff already.
  }
  EndBuff(*data, true, true);
}

void BaseChar::PlayBuffEffect(BuffData& data) {
  const BuffInfo* const row = data.Data();
  if (!row) return;
  if (PlayEffect* const effect = PlayEffect::Create(row->BuffEffect(), ObjectManager::Node(), true))
    data.Effects.emplace_back(effect->SetPos({})->SetScale(Scale())->SetFollow(this, true, row->UseRotation));

  if (row->BuffColor == Color{0, 0, 0, 0} || row->BuffTarget.Empty()) return;
  if (row->BuffTarget == WholeBody)
    SetColor(row->BuffColor, BuffTintLayer, data.RemainTime);
  else
    SetSlotColor(row->BuffColor, row->BuffTarget(), data.RemainTime);
}

void BaseChar::PlayBuffAction(BuffData& data) {
  if (Stuns(data)) {
    const float now = GameTimeManager::time;
    // The stun starts only if no earlier one is still running; an overlapping one can just move
    // the end. At time 10 with the end at 12, a stun of 1 second changes nothing and one of 5
    // moves the end to 15.
    if (EndStunTime <= now) {
      OnSturn(eSturnFlag::StatusEffect);
      Play(eAnimClipType::Stun, AnimTrackPlay3(), true);
      Log::Info(Format("Play Stun: {0}", now));
    }
    if (EndStunTime < now + data.RemainTime) {
      EndStunTime = now + data.RemainTime;
      Log::Info(Format("EndStunTime: {0}", EndStunTime));
    }
  }
  if (data.ID == FleeBuffID) {
    // Queued steps are dropped first, so that the character does not go on attacking while it runs
    // away from the camera's position.
    PlayFireDatas.clear();
    MoveRun(Vec2(Trans().Position() - CameraUtil::MainWorldPos()).Normalized(), data.RemainTime);
  }
}

// ---- Ending

void BaseChar::StopBuff(BuffData& data) {
  // Play is emptied before the routine is stopped. A routine whose own tick led here then finds
  // Play not running and leaves.
  std::exchange(data.Play, {}).Stop();
  for (PlayEffect* const effect : std::exchange(data.Effects, {}))
    if (effect) effect->Remove();
}

void BaseChar::EndBuff(BuffData& data, bool remove, bool update) {
  StopBuff(data);
  EndBuffAction(data);
  // This may free the buff if nobody else holds it, so data must not be used from here on.
  if (remove) std::erase_if(Buffs, [&](const auto& buff) { return buff.get() == &data; });
  if (update) UpdateStat(false, true);
}

void BaseChar::EndBuffAction(BuffData& data) {
  if (!Stuns(data)) return;
  EndSturn();
  Log::Info("End Stun!");
}

void BaseChar::ClearBuffs() {
  // Buffs is emptied before the loop, so EndBuff need not remove anything. Stats are left for the
  // caller to update.
  for (const auto& buff : std::exchange(Buffs, {})) EndBuff(*buff, false, false);
}

void BaseChar::RecoveryStatusEffect() {
  // The loop runs over a copy because EndBuff erases from Buffs. Entries without a data row stay.
  const auto before = Buffs;
  for (const auto& buff : before)
    if (buff->Data() && !buff->Data()->IsBuff) EndBuff(*buff, true, false);
  // Buffs can only have shrunk, so a difference in size is enough to tell that something ended,
  // and stats are updated once for all.
  if (Buffs.size() != before.size()) UpdateStat(false, true);
}

void BaseChar::RefreshBuffs() {
  for (const auto& buff : std::vector(Buffs)) {
    if (!buff->Valid()) {
      EndBuff(*buff, true, false);
      continue;
    }
    // The old routine and effects must go first, or two routines would tick the same buff. The new
    // one carries on with the time that remains.
    StopBuff(*buff);
    StartBuff(buff);
    PlayBuffAction(*buff);
  }
  UpdateStat(false, true);
}
