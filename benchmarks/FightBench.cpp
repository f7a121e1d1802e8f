#include "benchmarks/Bench.h"
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Fighting.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"
#include "save/combat/FireParams.h"
#include "save/facade/USER.h"
#include "tools/play/Arena.h"
#include "tools/play/Script.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr ptrdiff_t Projectiles = 300;
constexpr std::string_view Burr = "M10001", Nettle = "M11001", Thistle = "M12001";
constexpr std::array Monsters{Burr, Nettle, Thistle};  // They are of one camp, so that all go for the squad.

// Adds as many stray shots to those of the fight as it takes to keep the air full. They fly through the crowd and past
// the squad. This is a component, so that they cost what any shot costs within the frame.
class Crossfire : public Component {
 public:
  std::vector<LifeRef<BaseChar>> Shooters;
  ptrdiff_t Flying = 0;

 private:
  void OnFrame() override {
    for (; Flying < Projectiles; ++Flying) {
      BaseChar& shooter = *Util::Rand(Shooters);
      const FireData& weapon = *Util::Rand(weapons_);
      const Vec2 outward = Vec2(shooter.Center() - CharManager::LeaderCenter()).Normalized();
      GameUtil::Fire({.Owner = &shooter,
                      .Pos = shooter.Center(),
                      .Dir = Rotate(outward, Random::Range(-90.f, 90.f)),
                      .Damage = 1,
                      .WeaponData = weapon.Data,
                      .FireData = weapon.FireDic.at(1).front()});
    }
  }

  std::array<FireData::Shared, 2> weapons_{FireData::Create("THISTLE_THORNS"), FireData::Create("CLERK_GUN")};
};

// The whole squad fires at a crowd that never thins, in a real field and under the real HUD.
class Fight {
 public:
  Fight(int monsters, bool drawn) : game_({.Drawn = drawn}) {
    Script(game_).Run("taught; join 10002 10003 10004");
    USER::Option().IsAuto = true;
    game_.Enter("Zone_X10Y15", Arena::Middle);
    CharManager::ClearAllEnemys();
    crossfire_ = &Object::Create("Crossfire").Add<Crossfire>();
    for (int i = 0; i < monsters; ++i) {
      EnemyChar& foe = Arena::AddFoe(Monsters[i % Monsters.size()], Util::RandCirclePos(3, 7));
      GameUtil::AdjustPos(&foe);
      foe.StartBattle(CharManager::LeaderInst());
      if (foe.CharID() == Thistle) crossfire_->Shooters.emplace_back(&foe);  // The others stand right in the squad.
    }
    for (int frame = 0; frame < WarmUpFrames; ++frame) Frame();
  }

  // Answers how many milliseconds it took.
  double Frame() {
    for (BaseChar* const c : CharManager::Inst().CharList) c->SetHP(Unkillable, true, false);
    crossfire_->Flying =
        std::ranges::count_if(ObjectManager::Node()->Children(), [](const Object* o) { return o->Name() == "Bullet"; });
    return Milliseconds([this] {
      game_.Frames(1);
      if (Window::Seen()) Window::Picture()->Read(0, 0, 1, 1);  // This waits until all has been drawn.
    });
  }

  // Does all that comes before the graphics device, and answers how long that took.
  double PrepareToDraw() {
    const Camera& camera = *Camera::Main();
    const DrawList::Sight sight{camera.Sees, camera.View()};
    const Rect window = Rect::Between({}, Screen::Size());
    return Milliseconds([&] {
      DrawList::BeginFrame();
      list_.Make({&sight, 1});
      canvas_.Begin({nullptr, window, sight.View, std::nullopt});
      list_.Draw(canvas_, camera.Sees, nullptr);
      canvas_.Begin({nullptr, window, window, std::nullopt});
      Renderer::Interface(canvas_);
    });
  }

 private:
  static constexpr int WarmUpFrames = 240;  // By then everybody has closed in, and the pools have grown.
  static constexpr int Unkillable = 100000;

  Play game_;
  Ref<Crossfire> crossfire_;
  DrawList list_;
  Canvas canvas_;
};

struct Logic {
  double Median, SlowestOf100;
};

Logic MeasureLogic(int monsters) {
  Fight fight(monsters, false);
  std::vector<double> frames, slowest;
  for (int round = 0; round < 7; ++round) {
    for (int frame = 0; frame < 100; ++frame) frames.push_back(fight.Frame());
    slowest.push_back(*std::max_element(frames.end() - 100, frames.end()));
  }
  return {Middle(frames), Middle(slowest)};
}

std::vector<Bench::Line> Thinking() {
  const Logic full = MeasureLogic(60), crowded = MeasureLogic(240);
  return {{"a full fight: logic of a frame", full.Median, "ms", 1.5},
          {"  the slowest of 100", full.SlowestOf100, "ms", 4},
          {"  with 240 monsters, times the logic", crowded.Median / full.Median, "x", 4.5}};
}

std::vector<Bench::Line> Drawing() {
  Fight fight(60, true);
  std::vector<double> preparations(101), frames(101);
  for (double& ms : preparations) {
    fight.Frame();
    ms = fight.PrepareToDraw();
  }
  Window::Seen(true);
  for (double& ms : frames) ms = fight.Frame();
  return {{"  making it ready to draw", Middle(preparations), "ms", 1},
          {"  a whole frame at 1280 x 720", Middle(frames), "ms", 16}};
}

const Bench thinking(Thinking), drawing(Drawing);

}  // namespace
