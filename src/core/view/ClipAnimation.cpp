#include "core/view/ClipAnimation.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(ClipAnimation);

AnimationState* ClipAnimation::Find(std::string_view clip) {
  const auto at = std::ranges::find_if(States, [&](const AnimationState& s) { return s.Clip.Name == clip; });
  return at == States.end() ? nullptr : &*at;
}

bool ClipAnimation::IsPlaying(std::string_view clip) {
  const AnimationState* const state = Find(clip);
  return state && state->Enabled;
}

void ClipAnimation::Play(std::string_view clip) { CrossFade(clip, 0); }

void ClipAnimation::CrossFade(std::string_view clip, float seconds) {
  AnimationState* const next = Find(clip);
  if (!next) return;
  for (AnimationState& state : States) {
    if (seconds <= 0) state.Enabled = false;
    state.Fading = seconds > 0 ? -1 / seconds : 0;
  }
  next->Time = 0;
  next->Enabled = true;
  next->Fading = -next->Fading;
  next->Weight = seconds > 0 ? 0 : 1;
}

void ClipAnimation::Stop(std::string_view clip) {
  if (AnimationState* const state = Find(clip)) state->Enabled = false;
}

void ClipAnimation::OnFrame() {
  for (AnimationState& state : States) {
    if (!state.Enabled) continue;
    state.Weight = Clamp01(state.Weight + state.Fading * Time::Delta());
    state.Time += Time::Delta();
    const bool over = state.Time >= state.Clip.Length;
    if (over && state.Clip.WrapMode == eWrapMode::Loop) state.Time = std::fmod(state.Time, state.Clip.Length);
    if (state.Weight <= 0 && state.Fading < 0) state.Enabled = false;
  }
  Sample();
  for (AnimationState& state : States)
    if (state.Time >= state.Clip.Length) state.Enabled = false;
}

void ClipAnimation::Sample() {
  const auto blend = [this](Curve AnimationClip::* curve, float rest) {
    float sum = 0, weight = 0;
    for (const AnimationState& state : States)
      if (state.Enabled && !(state.Clip.*curve).Keys.empty()) {
        sum += (state.Clip.*curve).At(state.Time) * state.Weight;
        weight += state.Weight;
      }
    return weight > 0 ? sum / weight : rest;
  };
  Object& object = Host();
  const Vec3 at = object.LocalPosition();
  object.LocalPosition({blend(&AnimationClip::X, at.x), blend(&AnimationClip::Y, at.y)});
  object.LocalAngle(blend(&AnimationClip::Angle, object.LocalAngle()));
  const float scale = blend(&AnimationClip::Scale, -1);
  if (scale >= 0) object.LocalScale(scale);
}

namespace Extension {

bool IsValidClip(ClipAnimation* anim, std::string_view clip) { return anim && !clip.empty() && anim->Find(clip); }
float GetLength(ClipAnimation* anim, std::string_view clip) {
  return IsValidClip(anim, clip) ? anim->Find(clip)->Clip.Length : 0;
}
eWrapMode GetWrapMode(ClipAnimation* anim, std::string_view clip) {
  return IsValidClip(anim, clip) ? anim->Find(clip)->Clip.WrapMode : eWrapMode::Default;
}

void PlayingLog(ClipAnimation& anim) {
  for (const AnimationState& state : anim.States)
    if (state.Enabled) Log::Info("Played: " + state.Clip.Name);
}

AnimationState* GetCurState(ClipAnimation& animation) {
  AnimationState* most = nullptr;
  for (AnimationState& state : animation.States)
    if (state.Enabled && (!most || state.Weight > most->Weight)) most = &state;
  return most;
}

std::vector<AnimationState*> GetCurStates(ClipAnimation& animation) {
  std::vector<AnimationState*> states;
  for (AnimationState& state : animation.States)
    if (state.Enabled && state.Weight > 0) states.push_back(&state);
  return states;
}

Routine WaitTime(Ref<ClipAnimation> anim, std::string clip, float time) {
  if (!anim || !anim->IsPlaying(clip)) co_return;
  for (int frames = 0; anim && anim->Find(clip)->Time == 0; ++frames) {
    if (frames == 100) co_return;
    co_await NextFrame();
  }
  while (anim && anim->IsPlaying(clip) && anim->Find(clip)->Time < time) co_await NextFrame();
}

Routine Play(Ref<ClipAnimation> animation, std::string clipName, bool useTimeScale, std::function<void()> callback) {
  return CrossFade(animation, std::move(clipName), useTimeScale, 0, std::move(callback));
}

Routine CrossFade(Ref<ClipAnimation> animation, std::string clipName, bool useTimeScale, float fadeLenght,
                  std::function<void()> callback) {
  if (!IsValidClip(animation, clipName)) co_return;
  animation->CrossFade(clipName, fadeLenght);
  if (useTimeScale) co_return;

  const float length = GetLength(animation, clipName);
  const bool loops = GetWrapMode(animation, clipName) == eWrapMode::Loop;
  double last = Time::RealNow();
  for (float progress = 0; animation;) {
    progress += static_cast<float>(Time::RealNow() - last);
    last = Time::RealNow();
    AnimationState& state = *animation->Find(clipName);
    state.Enabled = true;
    state.Time = std::min(progress, length);
    if (state.Weight < 1) state.Weight = fadeLenght > 0 ? Clamp01(progress / fadeLenght) : 1;
    animation->Sample();
    co_await EndOfFrame();
    if (progress < length) continue;
    if (!loops) break;
    progress = 0;
  }
  if (animation) animation->Stop(clipName);
  co_await NextFrame();
  if (callback) callback();
}

}  // namespace Extension
