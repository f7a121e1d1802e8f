/*
 * Places the title's layers and lets them slide in. `Init` records once where they rest, and `Fit`
 * derives their places from that whenever the screen changes. `Play` needs both done first, since
 * `SlideIn` takes the place where a layer stands as the end of its way.
 */
#include "flow/start/TitleBG.h"

#include <algorithm>

#include "core/view/Cameras.h"
#include "engine/device/Screen.h"
#include "engine/draw/Particles.h"
#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(TitleBG);

namespace {

void SlideIn(Object& layer, Vec3 way, float duration, const Curve& curve) {
  const Vec3 rest = layer.LocalPosition();
  Tween::Position(&layer, rest + way, rest, duration).Ease(curve);
}

}  // namespace

void TitleBG::Init() {
  if (std::exchange(isInit_, true)) return;
  Cam->Only = &Host();
  Screen::Resized().Add(this, &TitleBG::Fit);
  if (DefPos_P != Vec3() || DefPos_W != Vec3()) return;
  DefPos_P = Pan->LocalPosition();
  DefPos_W = Walker->LocalPosition();
}

void TitleBG::Play(bool first) {
  Init();
  Fit();
  for (Particles* const drifting : Host().GetAllBelow<Particles>()) drifting->Advance(12);  // they always have been
  if (first) {
    SlideIn(*Pan, {-2, -0.5f}, 0.5f, Move_Pan);
    SlideIn(*Walker, {2, -1}, 0.65f, Move_Walker);
  } else {
    Pan->LocalScale(1);
    Walker->LocalScale(1);
  }
}

// A wider screen shows the picture larger; a narrower one shows less of it, and what matters moves together.
void TitleBG::Fit() {
  int width = 0, height = 0;
  Util::GetScreenPixel(width, height);
  const float seen = static_cast<float>(width) * 720 / static_cast<float>(height);
  // At 960x720, `seen` is 960 and `missing` is 320 * 0.5 * 0.01 = 1.6, so both layers move 1.6
  // inwards at scale 1. At 1600x720 nothing is missing and the scale is 1.25.
  const Vec3 missing{std::max(1280 - seen, 0.f) * 0.5f * 0.01f, 0};
  Anim->Host().LocalScale(std::max(seen / 1280, 1.f));
  Pan->LocalPosition(DefPos_P + missing);
  Walker->LocalPosition(DefPos_W - missing);
}

void TitleBG::Hide() {
  Anim->TimeScale = 0;
  // The places of rest themselves move away, so that a later `Fit` doesn't bring the layers back.
  DefPos_P = DefPos_W = {0, 1000};
  Fit();
}

void TitleBG::OnFrame() {
  // Real time is added only while the game's time stands still.
  if (Time::Scale() > 0) return;
  for (Skeleton* const moving : Host().GetAllBelow<Skeleton>(false)) moving->Advance(Time::RealDelta());
}
