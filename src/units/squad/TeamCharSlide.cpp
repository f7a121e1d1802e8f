/*
 * Lets a member glide on after a stop or a dash while EnableSlide is set. StopMove and EndDashPos
 * add to SlidingDir, UpdateSlide moves him by it and lets it fade, and MobilityReverseValue holds
 * a speed penalty that fades too.
 */
#include "core/math/Geometry.h"
#include "engine/scene/Time.h"
#include "units/squad/TeamChar.h"

namespace {

// These are shares of the speed: what starting and turning right round cost, and how much comes back in a second.
constexpr float StartPenalty = 0.5f, ReversalPenalty = 0.7f, PenaltyRecovery = 0.5f;
constexpr float DashMomentum = 3;

}  // namespace

void TeamChar::ResetSlide() {
  EnableSlide = false;
  SlidingDir = {};
  SlidingPower = 1;
  // A stop without a recorded start thus has an endless run-up, which StopMove cuts to 1.
  MoveStartPos = {-Infinity, -Infinity, -Infinity};
}

void TeamChar::StartMove() {
  BaseChar::StartMove();
  if (!EnableSlide) return;
  MoveStartPos = Trans().Position();
  MobilityReverseValue = StartPenalty;
}

void TeamChar::StopMove() {
  if (EnableSlide && IsMoving) {
    // After 0.4 units the slide gets 0.4 of MoveDir, and from one unit on the whole.
    const float runUp = std::min(1.f, (Trans().Position() - MoveStartPos).Length());
    SlidingDir += MoveDir * runUp;
    SlidingPower = 1;
  }
  BaseChar::StopMove();
}

void TeamChar::ChangeMoveDir(Vec2 newDir) {
  BaseChar::ChangeMoveDir(newDir);
  if (!EnableSlide || !IsMoving) return;
  const float turn = std::abs(Util::GetAngle(MoveDir, newDir)) / 180;
  MobilityReverseValue = std::max(MobilityReverseValue, turn * ReversalPenalty);
}

void TeamChar::EndDashPos(Vec3 dir) {
  BaseChar::EndDashPos(dir);
  if (!EnableSlide) return;
  SlidingDir += dir * DashMomentum;
  SlidingPower = DashMomentum;
}

void TeamChar::UpdateSlide() {
  if (!EnableSlide) return;
  if (SlidingDir.LengthSquared() > 0.01f) {
    Translate(SlidingDir * Time::Delta());
    AdjustPos();
    // The clamp keeps a long frame from reversing the slide: half a second at power 3 would take
    // off 1.5 times its speed.
    SlidingDir -= Vec2(SlidingDir) * Clamp01(Time::Delta() * SlidingPower);
  } else {
    SlidingDir = {};
    SlidingPower = 1;
  }
  MobilityReverseValue = std::max(0.f, MobilityReverseValue - PenaltyRecovery * Time::Delta());
}
