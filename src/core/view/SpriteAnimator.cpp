/*
 * Plays clips of pictures by time on the `SpriteRenderer` of the same object. `Play` only stores a
 * name and sets the clock to 0; `OnFrame` looks the clip up by that name, shows the picture due
 * and then moves the clock on.
 */
#include "core/view/SpriteAnimator.h"

#include <algorithm>

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(SpriteAnimator);

const SpriteClip* SpriteAnimator::Find(std::string_view clip) const {
  const auto found = std::ranges::find(Library, clip, &SpriteClip::Name);
  return clip.empty() || found == Library.end() ? nullptr : &*found;
}

void SpriteAnimator::Play(std::string_view clip) {
  playing_ = clip;
  time_ = 0;
}

void SpriteAnimator::OnFirstFrame() {
  // A clip that was started before the first frame is not replaced by the default one.
  if (PlayAutomatically && !CurrentClip()) Play(DefaultClip);
}

void SpriteAnimator::OnFrame() {
  const SpriteClip* const clip = CurrentClip();
  auto* const sprite = Get<SpriteRenderer>();
  if (!clip || clip->Frames.empty() || !sprite) return;
  // At a rate of 30, half a second gives frame 15. A loop wraps the number, so it never reaches
  // the stop below; otherwise the last picture is held and the clip ends.
  size_t frame = static_cast<size_t>(time_ * clip->Rate);
  if (clip->Loop) frame %= clip->Frames.size();
  sprite->Sprite = clip->Frames[std::min(frame, clip->Frames.size() - 1)];
  time_ += Time::Delta();
  if (frame >= clip->Frames.size()) Stop();
}

float Util::GetSpriteAnimLength(const SpriteAnimator* anim) {
  const SpriteClip* const clip = anim ? anim->CurrentClip() : nullptr;
  return clip && clip->Rate > 0 ? static_cast<float>(clip->Frames.size()) / clip->Rate : 0;
}
