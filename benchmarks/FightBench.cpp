#include "benchmarks/Bench.h"
#include "combat/objects/ObjectManager.h"
#include "combat/projectiles/Projectile.h"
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
#include "save/facade/USER.h"
#include "tools/play/Arena.h"
#include "tools/play/Script.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"

namespace {

constexpr size_t Projectiles = 300;
constexpr std::array Monsters{"M10001", "M11001", "M12001", "M30001", "M31001", "M32001"};

// Fires as many stray shots as it takes to keep the air full. It is a component, so that they cost what any shot costs
// within the frame.
class Crossfire : public Component {
 public:
  std::vector<LifeRef<BaseChar>> Shooters;
  size_t Flying = 0;

 private:
  void OnFrame() override {
    for (; Flying < Projectiles; ++Flying) {
      BaseChar& shooter = *Util::Rand(Shooters);
      const FireData& weapon = *Util::Rand(weapons_);
      GameUtil::Fire({.Owner = &shooter,
                      .Pos = shooter.Center(),
                      .Dir = Util::RandCirclePos(1),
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
      crossfire_->Shooters.emplace_back(&foe);
    }
    for (int frame = 0; frame < WarmUpFrames; ++frame) Frame();
  }

  // Answers how many milliseconds it took.
  double Frame() {
    for (BaseChar* const c : CharManager::Inst().CharList) c->SetHP(Unkillable, true, false);
    crossfire_->Flying = ObjectManager::Node()->GetAllBelow<Projectile>().size();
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

struct Costs {
  double Logic, SlowestOf100, Preparation;
};

Costs Measure(int monsters) {
  Fight fight(monsters, false);
  std::vector<double> logic, slowest, preparation;
  for (int round = 0; round < 7; ++round) {
    for (int frame = 0; frame < 100; ++frame) {
      logic.push_back(fight.Frame());
      preparation.push_back(fight.PrepareToDraw());
    }
    slowest.push_back(*std::max_element(logic.end() - 100, logic.end()));
  }
  return {Middle(logic), Middle(slowest), Middle(preparation)};
}

std::vector<Bench::Line> Logic() {
  const Costs full = Measure(60), crowded = Measure(240);
  return {{"a full fight: logic of a frame", full.Logic, "ms", 1.5},
          {"  the slowest of 100", full.SlowestOf100, "ms", 4},
          {"  making it ready to draw", full.Preparation, "ms", 1},
          {"  with 240 monsters, times the logic", crowded.Logic / full.Logic, "x", 4.5}};
}

std::vector<Bench::Line> WholeFrame() {
  Fight fight(60, true);
  Window::Seen(true);
  std::vector<double> frames(101);
  for (double& ms : frames) ms = fight.Frame();
  return {{"a full fight: a whole frame at 1280 x 720", Middle(frames), "ms", 16}};
}

const Bench logic(Logic), wholeFrame(WholeFrame);

}  // namespace
