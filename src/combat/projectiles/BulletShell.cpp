/*
 * Throws a casing or magazine out of a gun and lets it come to rest on the ground. CreateShell
 * places and sorts it, then starts one of two routines: Drop_ for the two drop types, Bounce_ for
 * the others. Both wait in Appear, fly along a curve and end in Land, which plays the sound, lets
 * it settle and arranges its removal. They share the start and ground points that Init stores and
 * Appear refreshes.
 */
#include "combat/projectiles/BulletShell.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/MapSpeed.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "data/SortingLayerUtil.h"
#include "data/weapons/ShellInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(BulletShell);

namespace {

constexpr float FlyingSpin = 10, SlidingSpin = 5;  // These are degrees in a frame.
constexpr float ArcHeight = 2;
constexpr float TimeOnGround = 1;

float RandSign() { return Util::RandParams(-1.f, 1.f); }

}  // namespace

BulletShell* BulletShell::CreateShell(BaseChar* owner, const ShellInfo* data, Object* node, Vec3 offset,
                                      int sortingOrder) {
  if (!data || data->ShellType == eShellType::None) return nullptr;
  // Its parent is the object manager and not the gun, so it doesn't move along with the gun once
  // it is out.
  BulletShell* const shell = ObjectPool::Spawn<BulletShell>(node->Position() + offset, &ObjectManager::Inst().Host());
  if (!shell) return nullptr;
  shell->Init(owner, data, node, offset);
  shell->SetSorting(SortingLayerUtil::OBJECT_ID(), sortingOrder + data->Sorting());
  const bool drops = data->ShellType == eShellType::ShootDrop || data->ShellType == eShellType::ReloadDrop;
  drops ? shell->Drop() : shell->Bounce();
  return shell;
}

void BulletShell::OnAwake() { Sprite = Get<SpriteRenderer>(); }

void BulletShell::Init(BaseChar* owner, const ShellInfo* data, Object* node, Vec3 offset) {
  Owner = owner;
  Data = data;
  Node = node;
  Offset = offset;
  from_ = node->Position() + offset;
  ground_ = owner->Trans().Position();
  if (!data) return;
  // It stays hidden until Appear shows it, since the row may ask for a delay.
  Sprite->Enabled(false);
  SpriteCollectionExtension::SetSprite(Sprite, "Game", data->Resource());
  Trans().LocalScale(data->Scale);
}

// This stretches times and distances, so it is the inverse of a speed: a map speed of 0.5 gives 2,
// and a flight of 0.8 seconds takes 1.6.
float BulletShell::SpeedRatio() { return 1 / MapSpeed(&GameData::OlympusShellSpeed); }

void BulletShell::SetSortingLayer(int layer) { Sprite->SortingLayer = layer; }
void BulletShell::SetSortingOrder(int order) { Sprite->SortingOrder = order; }
// The step follows the time scale: at a scale of 0.5, a spin of 10 turns it by 5 degrees in a
// frame.
void BulletShell::Spin(float degrees) { Trans().LocalAngle(Trans().LocalAngle() + degrees * Time::Scale()); }

void BulletShell::PlaySound() const {
  if (const std::string clip = Util::Rand(Data->Sound); !clip.empty())
    SoundManager::Inst().PlaySound(clip, Trans().Position());
}

Routine BulletShell::Appear() {
  if (Data->Delay > 0) co_await Seconds(Data->Delay);
  // Gun and shooter may have moved during the delay, so both places are read again. If one is
  // gone, the place that Init stored stays in use.
  if (Node) from_ = Node->Position() + Offset;
  if (Owner) ground_ = Owner->Trans().Position();
  Sprite->Enabled(true);
}

Routine BulletShell::Bounce_() {
  co_await Appear();
  const float ratio = SpeedRatio();
  const Vec3 to = ground_ + Vec3{Random::Range(-2.f, 2.f), Random::Range(-1.f, 1.f)} * ratio;
  // The top only pulls the curve towards it. Halfway, the path is 1 unit above the straight line,
  // which is half of ArcHeight.
  const Vec3 top = (from_ + to) / 2 + Vec3(0, ArcHeight), groundFrom(from_.x, ground_.y);
  const float spin = RandSign(), duration = ratio * Random::Range(0.5f, 1.f);
  for (float time = 0; time < duration; time += Time::Delta()) {
    Trans().Position(Util::BezierCurve(time / duration, from_, top, to));
    Spin(spin * FlyingSpin);
    // The order comes from the point on the ground below the casing, so its height in the air
    // doesn't change its depth.
    SetSortingOrder(GameUtil::CalSortingOrder(Util::BezierCurve(time / duration, groundFrom, to)));
    co_await NextFrame();
  }
  co_await Land(Vec2(to - from_).Normalized(), spin);
}

Routine BulletShell::Drop_() {
  co_await Appear();
  const float ratio = SpeedRatio();
  const Vec3 to(from_.x + ratio * Random::Range(-0.25f, 0.25f), ground_.y);
  const float spin = RandSign(), duration = ratio * Random::Range(0.2f, 0.3f);
  for (float time = 0; time < duration; time += Time::Delta()) {
    Trans().Position(Util::BezierCurve(time / duration, from_, to));
    Spin(spin * FlyingSpin);
    co_await NextFrame();
  }
  co_await Land(Vec2(to - from_).Normalized(), spin);
}

Routine BulletShell::Land(Vec2 dir, float spin) {
  PlaySound();
  const float settling = Random::Range(0.1f, 0.5f);
  if (Util::Rand(1, 2)) {
    spin *= RandSign();
    const float speed = Random::Range(0.1f, 0.3f);
    for (float time = 0; time < settling; time += Time::Delta()) {
      Translate(dir * (speed * Time::Delta()));
      // The turning dies away while the slide keeps its speed: halfway through, 5 degrees have
      // become 2.5.
      Spin(spin * SlidingSpin * (1 - time / settling));
      co_await NextFrame();
    }
  } else {
    co_await Seconds(settling);
  }
  // The time spent settling is taken off, so it lies there for 1 to 1.2 seconds in all. After
  // settling for 0.3 seconds, 0.7 to 0.9 remain.
  DelayRemove(TimeOnGround - settling + Random::Range(0.f, 0.2f));
}

void BulletShell::Remove() {
  SpriteCollectionExtension::Reset(Sprite);
  SimplePoolObj::Remove();
}
