/*
 * Tints a graphic in ten swings of 0.4 seconds, four seconds of real time in all, or, while its
 * host isn't live, only notes in waits_ that a blink is due, which Resume then starts.
 */
#include "hud/status/MissionBlink.h"

#include "data/GameColor.h"
#include "engine/ui/Graphic.h"

namespace {

constexpr float SwingTime = 0.4f;
constexpr int Swings = 10;  // An even number ends in white again.

}  // namespace

void MissionBlink::Play(Graphic& graphic) {
  tween_.Complete();
  waits_ = !graphic.Host().Live();
  if (waits_) return;
  tween_ = Tween::Play(&graphic, Color(), GameColor::Mission, SwingTime, [](Graphic& g, Color c) { g.Tint = c; })
               .Ease(eEase::InOutQuad)
               .Loops(Swings, eTweenLoop::BackAndForth)
               .RealTime();
}

void MissionBlink::Resume(Graphic& graphic) {
  if (waits_) Play(graphic);
}

void MissionBlink::Stop() {
  tween_.Complete();
  waits_ = false;
}
