#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Ref.h"
#include "save/combat/FireData.h"

class BaseChar;

// `PlayFireData` is one step of what a character does in a fight on its own: a clip, the shots that go with it, a move,
// a reload. Its maker fills the step in, and the character updates it until it is over.
struct PlayFireData {
  using Callback = std::function<void()>;

  LifeRef<BaseChar> Owner;
  bool UpdateAim = false;  // The owner keeps aiming until the last shot.
  bool CheckLive = true;   // A dead or stunned owner doesn't shoot.
  eAnimClipType ClipType = eAnimClipType::None;
  bool IsPlayOnce = true;
  float AnimTime = 0;
  bool UseAnimSpeed = false;  // The clip is stretched to last as long as the step.
  std::shared_ptr<::FireData> FireData;
  // The shots leave at these times. Even an empty list makes the clip play.
  std::optional<std::vector<float>> EventTimes;
  std::string EffectName;
  float EffectTime = 0;
  Vec2 EffectDir;
  std::optional<Curve> MoveCurve;
  Vec3 MoveDir;
  Callback AfterMove;
  std::string Sound;
  float ReloadTime = 0;
  int EmptyAmmo = 0;      // A reload puts in this many rounds.
  bool Tracking = false;  // The owner keeps aiming until the step ends.
  float LineRange = 0, LineDuration = 0;
  Layers::Mask LineLayerMask = 0;  // The line ends at obstacles on these layers.
  float CastingTime = 0;
  std::string SpawnAirObjName;
  Vec3 SpawnAirObjDir;
  float SpawnAirObjDelay = 0;
  bool UseUpdateAtkDir = false;  // Shots take their direction from the weapon's own bone.

  bool Update();  // The result is true while the step lasts.

  PlayFireData& SetMove(const Curve& curve, Vec3 dir, Callback afterMove = {});
  PlayFireData& SetTracking(bool tracking) { return Tracking = tracking, *this; }
  PlayFireData& SetLine(float range, float duration, std::string_view layerName);
  PlayFireData& SetPlayOnce(bool isPlayOnce) { return IsPlayOnce = isPlayOnce, *this; }
  PlayFireData& SetEffect(std::string_view effect, float playTime, Vec2 dir);
  PlayFireData& SetSound(std::string_view sound) { return Sound = sound, *this; }
  PlayFireData& SetCasting(float duration) { return CastingTime = duration, *this; }
  PlayFireData& SetSpawnAirObj(std::string_view obj, Vec3 dir, float delay);
  PlayFireData& SetStart(Callback callback) { return callbackStart_ = std::move(callback), *this; }
  PlayFireData& SetEnd(Callback callback) { return callbackEnd_ = std::move(callback), *this; }
  PlayFireData& SetEventTime(float eventTime, int count, bool firstZero);
  PlayFireData& SetUseUpdateAtkDir(bool useUpdateAtkDir) { return UseUpdateAtkDir = useUpdateAtkDir, *this; }

 private:
  eFireBone Bone() const { return FireData ? FireData->GetFireBone() : eFireBone::BoneGun1; }
  void SetTimes();
  void Start(BaseChar& owner);

  bool isStart_ = false;
  double endTime_ = 0, updateAimTime_ = 0;
  Callback callbackStart_, callbackEnd_;
};

using PlayFireList = std::vector<std::shared_ptr<PlayFireData>>;

namespace PlayFireDataExtension {
const PlayFireList& SetTracking(const PlayFireList& datas, bool tracking);
}  // namespace PlayFireDataExtension
