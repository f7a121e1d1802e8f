/*
 * Moves the figures, tracers and debris through the panels of the Olympus ending. Tracers and
 * debris each reuse a fixed ring of images: TakeInTurn frees the next one, and FlyOff sends it
 * across and switches it off on arrival. The large and the small debris draw from the same ring
 * and index.
 */
#include "core/math/Chance.h"
#include "core/object/SceneObjects.h"
#include "core/view/Tweens.h"
#include "engine/ui/UiImage.h"
#include "flow/story/scenes/UIWindowEndingOlympus.h"
#include "presentation/sound/SoundManager.h"

namespace {

// The image may still be on its way from its last turn.
UiImage& TakeInTurn(const std::vector<Ref<UiImage>>& ring, size_t& index) {
  // The ring must hold at least one image, both for this access and for the remainder below.
  UiImage& image = *ring[index];
  index = (index + 1) % ring.size();
  // Both the image and its object carry tweens. An old flight left running would pull the image
  // back and, at its end, switch it off in the middle of the new one.
  Tween::StopAll(&image);
  Tween::StopAll(&image.Host());
  image.Host().Active(true);
  return image;
}

Tween FlyOff(Object& thing, Vec3 from, Vec3 to, float duration) {
  return Tween::Position(&thing, from, to, duration).RealTime().OnEnd([&thing] { thing.Active(false); });
}

}  // namespace

void UIWindowEndingOlympus::OnStep1_SpawnChar(UiImage* picture, float startX, float fadeTime, float moveTime) {
  Object& host = picture->Host();
  host.Active(true);
  FadeIn(picture, fadeTime);
  // The figure ends where it was laid out; startX is only the offset it comes from.
  Tween::Position(&host, host.LocalPosition() + Vec3(startX, 0), host.LocalPosition(), moveTime).RealTime();
  StartRoutine(OnStep1_SpawnCharFootSound_(moveTime));
}

Routine UIWindowEndingOlympus::OnStep1_SpawnCharFootSound_(float duration) {
  const int steps = Util::RandRange(3, 4);
  for (int step = 0; step < steps; ++step) {
    SoundManager::Inst().PlaySound(Util::RandParams("S_CHAR_FOOT_C_01", "S_CHAR_FOOT_C_02"));
    // The steps share the duration evenly: four steps in 0.5 seconds would come 0.125 seconds
    // apart.
    co_await RealSeconds(duration / static_cast<float>(steps));
  }
}

Routine UIWindowEndingOlympus::OnStep1_Tracer_() {
  for (;;) {
    for (int shots = Util::RandRange(1, 3); shots > 0; --shots) {
      OnStep1_SpawnTracer();
      co_await RealSeconds(Random::Range(0.01f, 0.1f));
    }
    co_await RealSeconds(Random::Range(0.3f, 1.f));
  }
}

void UIWindowEndingOlympus::OnStep1_SpawnTracer() {
  const float y = Random::Range(-258.f, 180.f);
  FlyOff(TakeInTurn(Step_1_Effects, CurTracerIndex).Host(), {1000, y}, {-1000, y}, 0.2f);
  const char* const shot = Util::RandParams("S_WP_FIRE_AR", "S_WP_FIRE_AR2");
  SoundManager::Inst().PlaySound(shot, Random::Range(0.4f, 0.6f));
}

Routine UIWindowEndingOlympus::OnStep3_Debris_() {
  for (;;) {
    OnStep1_SpawnDebris(false);
    co_await RealSeconds(Random::Range(0.5f, 1.f));
  }
}

Routine UIWindowEndingOlympus::OnStep3_Debris_Mini_() {
  for (;;) {
    co_await RealSeconds(1);
    // When the draw fails, pieces is 0 and the loop goes straight on to its next second of
    // waiting.
    for (int pieces = Util::Rand(35, 100) ? Util::RandRange(2, 4) : 0; pieces > 0; --pieces) {
      OnStep1_SpawnDebris(true);
      co_await RealSeconds(0.15);
    }
  }
}

// The further right a piece begins, the flatter it falls and the more it turns.
void UIWindowEndingOlympus::OnStep1_SpawnDebris(bool small) {
  constexpr float left = -200, right = 1000, lane = 30, top = 700, way = 800;
  // Small pieces fall ten times as fast, in 0.6 to 0.8 seconds instead of 6 to 8.
  const float duration = Random::Range(6.f, 8.f) * (small ? 0.1f : 1);
  UiImage& image = TakeInTurn(Step_3_Effects, CurDebrisIndex);
  Object& piece = image.Host();
  piece.LocalScale(Random::Range(0.7f, 1.f) * (small ? 0.3f : 1));

  // The start is cut to a multiple of 30: a draw of 610 gives 600. Its share is then 800 / 1200,
  // or 2/3, which makes the angle -40 and the spin about 16.7, so the path is turned by about
  // -23.3, the angle that the piece also ends with.
  const Vec3 from{std::trunc(Random::Range(left, right) / lane) * lane, top};
  const float share = (from.x - left) / (right - left), angle = Lerp(-20.f, -50.f, share),
              spin = Lerp(10.f, 20.f, share);
  FlyOff(piece, from, from + Rotate(Vec2(0, -way), angle + spin), duration).Ease(eEase::Linear);
  Util::PlayTweenAlpha(&image, 1, 0, 0.4f * duration, 0.6f * duration, true);
  Tween::Angle(&piece, angle, angle + spin, duration).RealTime();
}
