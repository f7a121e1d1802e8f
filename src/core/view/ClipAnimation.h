#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Curve.h"
#include "engine/scene/Component.h"

ENUMERATION(eWrapMode, Default, Once, Loop)

// An `AnimationClip` moves one object by curves of its local pose. A curve without keys leaves its part of the pose
// alone.
struct AnimationClip {
  std::string Name;
  float Length = 1;
  eWrapMode WrapMode = eWrapMode::Default;
  Curve X, Y, Angle, Scale;
};

struct AnimationState {
  AnimationClip Clip;
  float Time = 0, Weight = 0;
  float Fading = 0;  // The weight changes by this much a second.
  bool Enabled = false;
};

// A `ClipAnimation` plays clips by name on game time and blends them by their weights.
class ClipAnimation : public Component {
 public:
  std::vector<AnimationState> States;

  AnimationState* Find(std::string_view clip);
  bool IsPlaying(std::string_view clip);
  void Play(std::string_view clip);
  void CrossFade(std::string_view clip, float seconds);
  void Stop(std::string_view clip);
  void Sample();  // `Sample` poses the object as the states are now.

 protected:
  void OnFrame() override;
};

namespace Extension {

bool IsValidClip(ClipAnimation* anim, std::string_view clip);
float GetLength(ClipAnimation* anim, std::string_view clip);
eWrapMode GetWrapMode(ClipAnimation* anim, std::string_view clip);
void PlayingLog(ClipAnimation& anim);
AnimationState* GetCurState(ClipAnimation& animation);  // The current state is the one with the most weight.
std::vector<AnimationState*> GetCurStates(ClipAnimation& animation);
inline void RemoveAllEvent(AnimationClip&) {}  // These clips have no events to remove.

// `WaitTime` waits until a clip that has just been started reaches `time`.
Routine WaitTime(Ref<ClipAnimation> anim, std::string clip, float time);
// With `useTimeScale`, the routine ends at once and never calls back. Without, it drives the clip on real time and
// calls back after the clip's end.
Routine Play(Ref<ClipAnimation> animation, std::string clipName, bool useTimeScale,
             std::function<void()> callback = {});
Routine CrossFade(Ref<ClipAnimation> animation, std::string clipName, bool useTimeScale, float fadeLenght = 0.1f,
                  std::function<void()> callback = {});

}  // namespace Extension
