/*
 * Builds a still scene full of moving figures in one go when the component wakes. Ground tiles go
 * down first, then plants with their shadows, then people and briars, all as children of the host.
 * Each is given a drawing order by its height on the picture, so those further down cover those
 * behind them.
 */
#include "engine/base/Random.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "engine/skeleton/BoneFollowers.h"

namespace {

// A piece of ground with forty people and briars on it who walk, stand and aim, sorted by where their feet are.
class Crowd : public Component {
 public:
  std::vector<std::string> Ground;  // the tiles, row by row from the lower left
  int Across = 3;
  std::vector<std::string> Things;
  FIELDS(Ground, Across, Things)

 private:
  static constexpr Vec2 Tile{6, 5};
  static constexpr Vec2 Half{6.8f, 3.4f};

  void OnWake() override {
    // With a fixed seed the scene is the same on each run. All places and poses are drawn from
    // this one sequence, so an added or moved call changes everything after it.
    Random::Seed(7);
    for (size_t i = 0; i < Ground.size(); ++i) {
      // The remainder gives the column and the quotient the row, so Across must not be 0. With 3
      // across, tile 4 is in column 1 and row 1 and lies at (0, 2.5).
      const Vec2 at(static_cast<float>(i % Across), static_cast<float>(i / Across));
      Put("GroundHeath/heath_" + Ground[i] + "_tile", (at - Vec2(1, 0.5f)) * Tile, -1000);
    }
    for (const std::string& thing : Things) {
      const Vec2 at = Somewhere();
      Put("ObjFieldPlantsShadows/" + thing + "_cast", at, -900);
      Put("ObjFieldPlants/" + thing, at, Depth(at));
    }
    const char* const people[] = {"FullVoss",  "FullOkoro", "FullLind",    "FullSano",
                                  "FullTekle", "FullClerk", "FullAdjuster"};
    // Seven looks taken in turn give four people of each, and the briars below bring the crowd to
    // forty.
    for (int i = 0; i < 28; ++i) Person(people[i % std::size(people)]);
    for (int i = 0; i < 12; ++i) Figure(i % 2 ? "Nettle" : "Burr", i % 2 ? "Nettle" : "Burr", "Run", Somewhere());
  }

  static Vec2 Somewhere() { return {Random::Range(-Half.x, Half.x), Random::Range(-Half.y, Half.y * 0.8f)}; }
  // Lower on the picture means further in front. The places drawn give orders from -272 to 340,
  // well above the shadows at -900 and the ground at -1000.
  static int Depth(Vec2 at) { return RoundToInt(-100 * at.y); }

  void Put(const std::string& sprite, Vec2 at, int order) {
    Object& object = Object::Create(sprite, &Host());
    object.LocalPosition(at);
    SpriteRenderer& shown = object.Add<SpriteRenderer>();
    SpriteRef::FromText(sprite, shown.Sprite);
    shown.SortingOrder = order;
    // Ground and shadows keep the default layer, and only what stands upright joins the layer of
    // the figures.
    if (order > -900) shown.SortingLayer = SortingLayer::Find("Object");
    if (sprite.ends_with("shadow")) shown.Tint.a = 0.45f;
  }

  Skeleton& Figure(const std::string& figure, const std::string& look, const std::string& clip, Vec2 at) {
    Put("Game/shadow", at, -900);
    Object& object = Object::Create(look, &Host());
    // The object is asleep while the skeleton is set up, so it starts with all its fields filled
    // in.
    object.Active(false);
    object.LocalPosition(at);
    object.Turned(at.x < 0);
    Skeleton& skeleton = object.Add<Skeleton>();
    skeleton.Figure = skeleton.Pictures = figure;
    skeleton.Look = look;
    skeleton.Clip = clip;
    skeleton.SortingOrder = Depth(at);
    skeleton.SortingLayer = SortingLayer::Find("Object");
    object.Active(true);
    // A random start within the clip keeps the figures from moving in step.
    skeleton.Advance(Random::Range(0.f, 1.f));
    return skeleton;
  }

  void Person(const std::string& look) {
    const Vec2 at = Somewhere();
    Skeleton& skeleton = Figure("People", look, Random::Below(2) ? "Gun_2H/Run" : "Gun_2H/Idle", at);
    // Aiming runs on a second track, over the walking or standing of the first.
    skeleton.Tracks.Set(1, *skeleton.Data()->FindClip("Gun_2H/Aim"), true);
    BoneFollowers& followers = skeleton.Host().Add<BoneFollowers>();
    // The target lies 4 units towards the middle of the picture, the way the figure is turned. A
    // figure without that bone keeps its usual aim.
    if (Object* const target = followers.Find("aim_target", *followers.Root(), BoneFollowers::Mode::Drive))
      target->Position(Vec2(at.x < 0 ? at.x + 4 : at.x - 4, at.y + Random::Range(-1.f, 2.5f)));
  }
};

}  // namespace

COMPONENT(Crowd);
