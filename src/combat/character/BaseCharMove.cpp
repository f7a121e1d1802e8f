#include "combat/character/BaseChar.h"
#include "combat/registry/CharPathfinder.h"
#include "core/math/Geometry.h"
#include "data/texts/CommonInfo.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "engine/scene/AtEnd.h"
#include "engine/scene/Time.h"
#include "save/combat/GameData.h"

namespace {

constexpr std::string_view WalkKey = "MoveAI", CurveMoveKey = "MoveAI_Curve", RunKey = "MoveRun", DashKey = "Dash";
constexpr float SpawnShare = 0.95f;
constexpr float WallProbe = 0.1f;  // A wall counts this far ahead, and at full speed twice as far.
constexpr float DashDistance = 2.33f;
constexpr float Rounding = 1e-3f;

// The answer is the direction that the wall faces. The ray starts at the feet: one that started further ahead could
// begin inside a wall that is being brushed, and would take it for one that is met head-on.
std::optional<Vec2> WallAhead(Vec2 pos, Vec2 heading, float reach) {
  ColliderTree::Hit hit;
  if (heading == Vec2() || Obstacle::All().Cast(pos, heading, reach, PathGrid::Solid, {&hit, 1}).empty()) return {};
  if (hit.Distance > 0) return hit.Normal;
  // Whoever has got into a wall may always walk out of it.
  const Vec2 out = hit.Who->InWorld().ClosestOnOutline(pos).Out;
  return Dot(heading, out) < 0 ? std::optional(out) : std::nullopt;
}

// The flatter a wall is met, the more of the speed is left along it.
Vec2 SlideAlong(Vec2 normal, Vec2 heading) {
  const float angle = Degrees(std::atan2(Cross(normal, heading), -Dot(normal, heading)));
  return Vec2(-normal.y, normal.x) * (angle / 90);
}

// A `Shove` hands out a distance in steps. Its curve, divided by the time, tells how fast it goes at each moment.
class Shove {
 public:
  Shove(const Curve& curve, float distance, float duration) : curve_(curve), distance_(distance), duration_(duration) {}

  float Step(float time, float stepTime) {
    const float share = time / duration_, speed = share > 0 ? curve_.At(share) / share * distance_ / duration_ : 0;
    const float step = std::min(speed * stepTime, left_);
    left_ -= step;
    return step;
  }
  bool Arrived() const { return left_ <= 0; }

 private:
  const Curve& curve_;
  float distance_, duration_, left_ = distance_;
};

}  // namespace

// ---- Where it may stand

void BaseChar::SetMoveRect(const ::Rect& bgMoveRect) {
  MoveRect = bgMoveRect;
  SpawnRect = ::Rect::Around(bgMoveRect.Center(), bgMoveRect.Size() * SpawnShare);
}

void BaseChar::SetPos(Vec3 pos) {
  AnimObject::SetPos(pos);
  if (!Pathfinder) return;
  Pathfinder->SetPos(pos);
  if (Pathfinder->Adjust()) UpdateSorting();
}

void BaseChar::AdjustPos() { Trans().Position(Util::AdjustPos(Trans().Position(), MoveRect, true)); }

Vec3 BaseChar::CalulatorDir(Vec3 dir) const {
  const Vec2 pos = Trans().Position(), heading = Vec2(dir).Normalized();
  const auto wall = WallAhead(pos, heading, WallProbe * (1 + dir.Length()));
  if (!wall) return dir;
  const Vec2 slide = SlideAlong(*wall, heading);
  const auto next = WallAhead(pos, slide.Normalized(), WallProbe);
  if (!next) return slide;
  // In a corner it goes on along the second wall, unless that leads back into the first.
  const Vec2 onwards = SlideAlong(*next, heading);
  return Dot(onwards, *wall) < -Rounding ? Vec2() : onwards;
}

// The answer is false if nothing gives way. In a long frame a step may be longer than the way that was looked along for
// walls, so it is taken in pieces.
bool BaseChar::StepAlongWalls(Vec3 dir, float distance) {
  const float pieces = std::max(1.f, std::ceil(std::abs(distance) / WallProbe));
  bool isFree = false;
  for (float i = 0; i < pieces; ++i) {
    const Vec2 free = CalulatorDir(dir);
    isFree |= free != Vec2();
    Translate(free * (distance / pieces));
  }
  return isFree;
}

void BaseChar::MoveBy(Vec3 dir, float distance) {
  StepAlongWalls(dir, distance);
  AdjustPos();
  UpdateSorting();
}

// ---- Starting and stopping

void BaseChar::LoadPathfinder() {
  if (!Pathfinder) {
    Pathfinder = Get<CharPathfinder>();
    if (!Pathfinder) return;
    Pathfinder->Speed = GetMobility();
    Pathfinder->EndCallback = [this] { IsAIMoving = false; };
    UsePathfinder = Pathfinder->CanMove;
  }
  Pathfinder->Init(UsePathfinder);
}

void BaseChar::StartMove() {
  IsMoving = true;
  PlayMoveSound();
  Pathfinder->Adjust();
}

void BaseChar::ResetMove() {
  Stop_Coroutine(WalkKey);
  if (Pathfinder) {
    Pathfinder->Stop();
    // Otherwise the end of a knockback would resume the walk, with nobody to move the legs.
    Pathfinder->Cached.End();
  }
  IsMoving = IsAIMoving = false;
  MoveDelay = 0;
  MoveDir = {};
  StopMoveSound();
}

void BaseChar::StopMove() {
  ResetMove();
  if (IsLive()) Play(GetClip_Idle(), AnimTrackBase(), true);
}

void BaseChar::PlayRunAni() { Play(GetClip_Run(), AnimTrackBase(), true); }

void BaseChar::UpdateMoveFlip(float dirX, bool lockFlip) {
  if (Aim && Target)
    UpdateAim();
  else if (dirX != 0 && !lockFlip)
    SetFlip(dirX > 0);
}

bool BaseChar::IsNewDir(Vec2 dir) const {
  constexpr float SameDirection = 1e-10f;
  return (dir - MoveDir).LengthSquared() >= SameDirection;
}

// ---- Along a path

void BaseChar::MoveAI(Vec3 pos) {
  Stop_Coroutine(WalkKey);
  Play_Coroutine(WalkKey, MoveAI_(pos));
}

Routine BaseChar::MoveAI_(Vec3 pos) {
  if (MoveDelay > 0) co_await Seconds(MoveDelay);
  MoveDelay = 0;
  StartMove();
  Vec3 last = Trans().Position();
  Pathfinder->Cached.End();  // This order replaces one that a knockback has put aside.
  Pathfinder->Move(pos);
  MoveDir = Pathfinder->GetCurDir();  // A way round a wall may start away from the goal, and the body faces that way.
  IsAIMoving = true;

  while (IsValid() && IsAIMoving && !IsSturn() && !Pathfinder->Reached()) {
    if (Trans().Position() != last) {
      last = Trans().Position();
      PlayRunAni();
      UpdateMoveAniSpeed();
      UpdateSorting();
      if (const Vec2 dir = Pathfinder->GetCurDir(); IsNewDir(dir)) {
        MoveDir = dir;
        ChangeMoveDir(dir);
      }
    }
    Look(MoveDir);
    UpdateMoveFlip(MoveDir.x);
    co_await NextFrame();
  }
  IsAIMoving = false;
  UpdateSorting();
  StopMove();
}

// ---- In a straight line

void BaseChar::MoveAI(const Curve& curve, Vec3 dir, Callback afterMove) {
  StopMove();
  Stop_Coroutines(WalkKey);
  Play_Coroutine(CurveMoveKey, MoveAI_(curve, dir, std::move(afterMove)));
}

Routine BaseChar::MoveAI_(Curve curve, Vec3 dir, Callback afterMove) {
  IsAIMoving = true;
  PlayMoveSound();
  LeavePath(dir);
  {
    const AtEnd end([this] { ReturnToPath(); });
    for (float time = 0; IsValid() && time <= curve.Duration(); time += Time::Delta()) {
      MoveBy(dir, curve.At(time) * Time::Delta());
      co_await NextFrame();
    }
  }
  afterMove ? ResetMove() : StopMove();
  if (afterMove) afterMove();
}

void BaseChar::MoveRun(Vec3 dir, float duration) {
  StopMove();
  Stop_Coroutine(RunKey);
  Play_Coroutine(RunKey, MoveRun_(dir, duration));
}

Routine BaseChar::MoveRun_(Vec3 dir, float duration) {
  IsMoving = IsRun = true;
  LeavePath(dir);
  const AtEnd end([this] {
    ReturnToPath();
    EndRun();
  });
  const float speed = GetMobility();
  for (float time = 0; IsValid() && IsRun && time <= duration; time += Time::Delta()) {
    if (!IsSturn()) {
      MoveBy(dir, speed * Time::Delta());
      Play(GetClip_Run(), AnimTrackBase(), true);
      UpdateMoveFlip(dir.x);
    }
    co_await NextFrame();
  }
}

void BaseChar::EndRun() {
  IsRun = false;
  StopMove();
}

void BaseChar::LeavePath(Vec3 dir) {
  UpdateMoveFlip(dir.x);
  MoveDir = dir;
  Pathfinder->SetLock(true, false);
}

void BaseChar::ReturnToPath() {
  Pathfinder->SetLock(false, UsePathfinder);
  Pathfinder->SetPos(Trans().Position());
}

// ---- Rolling

void BaseChar::MoveDash(Vec3 dir) {
  if (IsLive() && !IsDash && !IsRun && !IsSturn()) Play_Coroutine(DashKey, Dash_(dir));
}

Routine BaseChar::Dash_(Vec3 dir) {
  IsDash = true;
  const AtEnd end([this, dir] { EndDash(dir); });
  const bool forwards = (GetAtkDir().x > 0) == (dir.x > 0);
  const eAnimClipType roll = forwards ? eAnimClipType::Front_Roll : eAnimClipType::Back_Roll;
  PlayOnce(roll, AnimTrackPlay2());

  const float duration = GetClipLength(roll);
  Shove shove(GameData::Inst().CurveDash, DashDistance, duration);
  for (float time = 0; time < duration; time += Time::Delta()) {
    if (const float step = shove.Step(time, Time::Delta()); step > 0) {
      MoveBy(dir, step);
      if (shove.Arrived()) EndDashPos(dir);
    }
    co_await NextFrame();
  }
}

void BaseChar::EndDash(Vec3) {
  IsDash = false;
  StopMove();
}

// ---- Being knocked back

void BaseChar::Knockback(Vec3 dir, float power, float playTime) {
  Stop_Coroutine(KnockbackKey);
  Play_Coroutine(KnockbackKey, Knockback_(dir, power, playTime));
}

Routine BaseChar::Knockback_(Vec3 dir, float power, float playTime) {
  if (!IsLive()) {
    const float lastHit = COMMON_INFO::GetValue<float>("Last KnockBack Power");
    power *= lastHit;
    playTime *= lastHit;
  }
  if (UsePathfinder) Pathfinder->StopSave();
  const AtEnd end([this] { StopKnockback(); });

  const bool inSteps = IsFixedFrame();
  const auto stepTime = [inSteps] { return inSteps ? Time::Step : Time::Delta(); };
  Shove shove(GameData::Inst().CurveKnockback, power, playTime);
  for (float time = 0; time < playTime; time += stepTime()) {
    if (const float step = shove.Step(time, stepTime()); step > 0) UpdateKnockbackMove(dir, step);
    co_await (inSteps ? PhysicsStep() : NextFrame());
  }
}

void BaseChar::UpdateKnockbackMove(Vec3 dir, float power) {
  if (!HasSturnFlag(eSturnFlag::BrokenShield)) MoveBy(dir, power);
}

void BaseChar::StopKnockback() {
  if (UsePathfinder) Pathfinder->MoveSaved(IsLive());
  Remove_Coroutine(KnockbackKey);
}
