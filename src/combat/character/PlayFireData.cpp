/*
 * Runs one timed step of a fight. The first Update fixes the end times and starts what the step
 * asks for; later calls keep the aim up to date and compare the clock, until one answers false.
 * The setters fill in fields and return the step for chaining, and what they say about times,
 * effects and lines has to be in place before the first Update, which alone reads it.
 */
#include "combat/character/PlayFireData.h"

#include <algorithm>

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/PlayLine.h"
#include "engine/scene/Time.h"
#include "presentation/effects/PlayEffect.h"

bool PlayFireData::Update() {
  // The callback is taken out of its field before it runs, so it can't run twice, even if it calls
  // Update itself.
  const auto once = [](Callback& callback) {
    if (const Callback call = std::exchange(callback, {})) call();
  };
  if (!std::exchange(isStart_, true)) {
    SetTimes();
    if (Owner) Start(*Owner);
    once(callbackStart_);
  }
  if (Owner && (Tracking || (UpdateAim && updateAimTime_ >= Time::Now()))) {
    Owner->UpdateAtkAim(true);
    Owner->UpdateAtkDir(Bone());
  }
  if (endTime_ > Time::Now()) return true;
  once(callbackEnd_);
  return false;
}

void PlayFireData::SetTimes() {
  float end = AnimTime, aim = AnimTime;
  if (EventTimes)
    for (const float time : *EventTimes) {
      aim = std::min(end, time);
      end = std::max(end, time);
    }
  if (MoveCurve) end = std::max(end, MoveCurve->Duration());
  // A reload overrules the clip, the shots and the move: with a ReloadTime of 2 and an AnimTime of
  // 3 the step lasts 2 seconds.
  if (ReloadTime > 0) {
    end = ReloadTime;
    aim = 0;
  }
  endTime_ = Time::Now() + end;
  updateAimTime_ = Time::Now() + aim;
}

void PlayFireData::Start(BaseChar& owner) {
  ObjectManager& objects = ObjectManager::Inst();
  if (FireData && EventTimes) objects.PlayFire(*this);
  if (!EffectName.empty())
    if (PlayEffect* const effect = PlayEffect::Create(EffectName, EffectTime, &owner.Trans()))
      effect->SetDir(EffectDir, false);
  if (LineRange > 0 && LineDuration > 0) PlayLine::Create(owner, LineRange, LineDuration, UpdateAim, LineLayerMask);
  if (ReloadTime > 0 && EmptyAmmo >= 1) owner.Reload(ClipType, Sound, ReloadTime, EmptyAmmo);
  if (CastingTime > 0) owner.PlayCasting(CastingTime);
  if (SpawnAirObjName.empty()) return;
  const Vec3 pos =
      FireData ? owner.GetShootPoint(Bone()) + FireData->GetCenter(owner.AtkDir) : Vec3(Infinity, Infinity, Infinity);
  objects.SpawnAirObject(&owner, SpawnAirObjName, SpawnAirObjDelay, pos, SpawnAirObjDir, 1);
}

PlayFireData& PlayFireData::SetMove(const Curve& curve, Vec3 dir, Callback afterMove) {
  MoveCurve = curve;
  MoveDir = dir;
  AfterMove = std::move(afterMove);
  return *this;
}

PlayFireData& PlayFireData::SetLine(float range, float duration, std::string_view layerName) {
  LineRange = range;
  LineDuration = duration;
  // The mask keeps the shift between 0 and 31, so that even an index of -1 gives a defined result,
  // bit 31.
  LineLayerMask = Layers::Mask{1} << (Layers::Find(layerName) & 31);
  return *this;
}

PlayFireData& PlayFireData::SetEffect(std::string_view effect, float playTime, Vec2 dir) {
  EffectName = effect;
  EffectTime = playTime;
  EffectDir = dir;
  return *this;
}

PlayFireData& PlayFireData::SetSpawnAirObj(std::string_view obj, Vec3 dir, float delay) {
  SpawnAirObjName = obj;
  SpawnAirObjDir = dir;
  SpawnAirObjDelay = delay;
  return *this;
}

PlayFireData& PlayFireData::SetEventTime(float eventTime, int count, bool firstZero) {
  // Earlier times are thrown away. With an eventTime of 0.2 and a count of 3 the list is 0, 0.2,
  // 0.4 if firstZero is set, and 0.2, 0.4, 0.6 otherwise.
  EventTimes.emplace();
  for (int i = 0; i < count; ++i) EventTimes->push_back(eventTime * static_cast<float>(firstZero ? i : i + 1));
  return *this;
}

const PlayFireList& PlayFireDataExtension::SetTracking(const PlayFireList& datas, bool tracking) {
  for (const auto& data : datas) data->SetTracking(tracking);
  return datas;
}
