/*
 * Lays out effects, combat texts and weather so that they can be seen at a chosen age. The first
 * two sheets fix a moment two seconds after they wake and start each effect just so much earlier
 * that it has the wanted age then. The weather is simply set on waking. The pool is created before
 * anything is played from it.
 */
#include "core/Hooks.h"
#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/text/WorldText.h"
#include "presentation/effects/EffectCtrl.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/effects/TM_TextEffect.h"
#include "presentation/effects/TextEffect.h"
#include "presentation/effects/WeatherEffects.h"
#include "presentation/sprites/Pool_World.h"

namespace {

// Effects of the pool in rows, each at several moments of its life, two seconds after the start.
class EffectSheet : public Component {
 public:
  std::vector<std::string> Names;
  // These are ages in seconds at the time of the picture, not times at which to start.
  std::vector<float> Moments;
  int Across = 2;  // effects in a row
  Vec2 Cell{2, 2}, Foot{0, -0.6f};
  float Size = 1;
  FIELDS(Names, Moments, Across, Cell, Foot, Size)

 private:
  static constexpr float Shown = 2;

  void OnWake() override {
    Pool_World::Create();
    shown_ = Time::Now() + Shown;
  }

  void OnFrame() override {
    // Each effect starts in the one frame whose span contains its due time, so it is played once
    // however long the frames are. For a moment of 0.5 that is 1.5 s after waking. An age above 2
    // would be due before the start.
    for (size_t i = 0; i < Names.size(); ++i)
      for (size_t m = 0; m < Moments.size(); ++m)
        if (const double due = shown_ - Moments[m]; Time::Now() >= due && Time::Now() - Time::Delta() < due) Play(i, m);
  }

  void Play(size_t effect, size_t moment) const {
    // Each effect takes as many columns as there are moments. With 2 across and 3 moments, effect
    // 3 at moment 1 goes to row 1, column 4.
    const size_t row = effect / Across, column = effect % Across * Moments.size() + moment;
    // The middle of the grid is taken off so that the sheet is centred. Four such effects fill 6
    // columns and 2 rows, so the middle is (2.5, 0.5), and with cells of 2 by 2 that effect lands
    // at (3, -1).
    const Vec2 middle{static_cast<float>(Across * Moments.size() - 1) / 2,
                      (std::ceil(static_cast<float>(Names.size()) / static_cast<float>(Across)) - 1) / 2};
    const Vec2 at = (Vec2(static_cast<float>(column), -static_cast<float>(row)) - Vec2(middle.x, -middle.y)) * Cell;
    PlayEffect::Create(Names[effect], 30, at + Foot, Size);
    // One name is enough for all moments of an effect. It is centred under them: with three
    // moments it is one cell to the right of the first.
    if (moment != 0) return;
    WorldText& name = Object::Create("name", &Host()).Add<WorldText>();
    name.Host().LocalPosition(at + Vec2(Cell.x * (static_cast<float>(Moments.size()) - 1) / 2, -Cell.y * 0.45f));
    name.Text = Names[effect];
    std::ranges::replace(name.Text, '_', ' ');
    name.Style = {.Font = "Stencil", .Size = 0.17f};
    name.SortingLayer = 8;
  }

  double shown_ = 0;
};

// Combat texts in all their kinds, at once.
class TextSheet : public Component {
 public:
  float Age = 0.2f;
  FIELDS(Age)

 private:
  class Owner : public BaseObject {};
  static constexpr float Shown = 2;

  void OnWake() override {
    Pool_World::Create();
    shown_ = Time::Now() + Shown;
  }

  // The texts need somebody to belong to, so each gets a bare object with a centre and a top.
  static BaseObject& At(Vec2 at) {
    Owner& owner = Object::Create("owner").Add<Owner>();
    owner.SetPos(at);
    owner.LocalCenter = {0, 0.6f};
    owner.LocalTop = {0, 1.25f};
    return owner;
  }

  void OnFrame() override {
    // As in the other sheet, the texts start in a single frame. With an age of 0.2 that is 1.8 s
    // after waking.
    const double due = shown_ - Age;
    if (Time::Now() < due || Time::Now() - Time::Delta() >= due) return;
    const auto hit = [](Vec2 at, Vec2 dir, int damage, eHitType part) {
      EffectCtrl::Damage(At(at), Vec3(at) + Vec3(0, 0.8f), dir, damage, 100, part);
    };
    hit({-4.6f, 1.4f}, {1, 0}, 128, eHitType::Head);
    EffectCtrl::Headshot(At({-4.6f, 1.4f}));
    hit({-1.2f, 1.6f}, {1, 0.2f}, 46, eHitType::BodyT);
    hit({2, 1.4f}, {-0.2f, 1}, 18, eHitType::BodyB);
    EffectCtrl::Block(At({5, 1.4f}), {4.6f, 2.2f});
    EffectCtrl::Heal(At({-5, -1}), 25);
    EffectCtrl::Heal(At({-3, -1}), -1);
    EffectCtrl::AddExp(&At({-0.8f, -1}), 12);
    EffectCtrl::MoveUp(At({1.6f, -1}), {0, 0.6f}, "7", 4, GameColor::Dmg);
    EffectCtrl::FallingDown(At({3.6f, -1}), {0, 1.2f}, "Fallen", 4, {});
    EffectCtrl::DamageUp(At({5.4f, -1}), 50, 100, GameColor::Dmg);
  }

  double shown_ = 0;
};

class WeatherSheet : public Component {
 public:
  eWeather Weather = eWeather::None;
  FIELDS(Weather)

 private:
  void OnWake() override { WeatherEffects::Inst().Set(Weather, true); }
};

}  // namespace

COMPONENT(EffectSheet);
COMPONENT(TextSheet);
COMPONENT(WeatherSheet);
