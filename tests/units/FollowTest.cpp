/*
 * Walks the leader along short courses and checks how the squad follows, stands and shows its name
 * plates. `Walk` steers her from corner to corner, while `Watch` runs after each frame and adds up
 * in `Tracks` what would look bad: jolts, turns and falling behind. The limits are checked when
 * everybody has come to rest. The tests of `Standing` need no tracks: they look at the plates
 * after short walks, or measure how far one member wanders beside a wall.
 */
#include <map>

#include "core/text/Format.h"
#include "core/view/Cameras.h"
#include "data/squad/FormationInfo.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Obstacle.h"
#include "engine/physics/PathGrid.h"
#include "hud/dialogs/TeamDialog.h"
#include "tests/play/ArenaFixture.h"

namespace {

// The corners of `Route` count from the middle of the arena. The walls are a corner, a width and a
// height: those of Door leave a gap from -0.5 to 0.5 in y, and the way round Fence leads past its
// end at x = 5.
struct Course {
  std::string Name;
  std::vector<Rect> Walls;
  std::vector<Vec2> Route;
  // This is how far the stick is pushed, where 1 is all the way.
  float Tilt = 1;
};

// GoogleTest finds this by its name and prints the course in messages with it, instead of its
// bytes.
void PrintTo(const Course& course, std::ostream* out) { *out << course.Name; }

const Course Courses[] = {
    {"Open", {}, {{6, 0}, {6, 3}, {0, 3}, {5, 3}}},
    {"Stroll", {}, {{4, 0}, {5, 2}}, 0.6f},
    {"Door", {{3, 0.5f, 0.4f, 6}, {3, -6.5f, 0.4f, 6}}, {{7, 0}, {7, 2}}},
    {"Fence", {{-6, 0.6f, 11, 0.2f}}, {{5.5f, 0}, {5.5f, 1.4f}, {-1, 1.4f}}},
    {"Lane", {{1.5f, 0.6f, 8, 0.4f}, {1.5f, -1, 8, 0.4f}}, {{8, 0}}},
};

// A `Track` is what a watcher would notice about one member's walk.
struct Track {
  Vec2 Last, LastStep;
  // It holds what `IsFlip` said in the last frame. As it starts out true, a member who isn't
  // flipped in the first frame has one turn counted already.
  bool FacedRight = true;
  int Jolts = 0, Turns = 0;  // A jolt is a frame whose step differs much from the one before.
  float FarthestBehind = 0;
};

class Following : public ArenaFixture, public testing::WithParamInterface<std::tuple<Course, std::string>> {
 protected:
  static Vec2 Pos(const BaseChar& c) { return c.Trans().Position(); }

  void Watch() {
    for (const TeamChar* const member : CharManager::Inst().Teams) {
      // A member's first frame makes a track that begins where he stands, so his first step is
      // zero and no jolt.
      Track& track = Tracks.try_emplace(member->CharID(), Track{Pos(*member)}).first->second;
      const Vec2 step = Pos(*member) - track.Last;
      // The whole way since the last frame is tested, not just its end, or a fast step could pass
      // through a thin wall unseen.
      EXPECT_FALSE(Obstacle::All().Any(Shape::Capsule(track.Last, Pos(*member), 0), PathGrid::Solid)) << "in a wall";
      track.Jolts += (step - track.LastStep).Length() > 0.025f;
      track.Turns += std::exchange(track.FacedRight, member->IsFlip()) != member->IsFlip();
      track.FarthestBehind = std::max(track.FarthestBehind, (Pos(*member) - Pos(Leader())).Length());
      // This comes last, because the jolt is the difference from the old `LastStep`. `Last`
      // thereby moves on to the present position.
      track.Last += track.LastStep = step;
    }
  }

  void Walk(const Course& course) {
    for (const Vec2 corner : course.Route) {
      const auto way = [&] { return Arena::Middle + corner - Pos(Leader()); };
      // The stick is set once for each corner, from where she really is, so that a miss of up to
      // 0.15 at one corner isn't carried on to the next.
      Game.Stick(way().Normalized() * course.Tilt);
      Game.Until("the leader is at the corner", [&] { return way().Length() < 0.15f; }, 10);
    }
    Game.Stick({});
  }

  std::map<std::string, Track> Tracks;
};

TEST_P(Following, TheSquadKeepsUpCalmlyAndComesToRestApart) {
  const auto& [course, formation] = GetParam();
  Begin("join 10002 10003 10004; formation " + formation);
  // The squad takes its places before the walls stand and the watching begins, so that moving into
  // formation isn't held against it.
  Game.Pass(1);
  for (const Rect& wall : course.Walls) Arena::AddWall(wall);
  Game.AfterFrame.Add([this] { Watch(); });
  Walk(course);
  Game.Pass(3);

  const int corners = static_cast<int>(course.Route.size());
  for (const TeamChar* const member : CharManager::Inst().Teams) {
    SCOPED_TRACE(member->CharID());
    const Track& track = Tracks[member->CharID()];
    // The limits grow with the corners: Open has 4, which allows 38 jolts and 10 turns, and Lane
    // has 1, which allows 14 and 4.
    EXPECT_LE(track.Jolts, 8 * corners + 6);
    EXPECT_LE(track.Turns, 2 * corners + 2);
    EXPECT_LT(track.FarthestBehind, 5.5f);  // The last place of a formation is up to 3 behind.
    EXPECT_FALSE(member->IsMoving);
    EXPECT_FALSE(Obstacle::All().Any(Shape::Capsule(Pos(Leader()), Pos(*member), 0), PathGrid::Solid)) << "cut off";
    for (const TeamChar* const other : CharManager::Inst().Teams)
      if (other != member) EXPECT_GT((Pos(*member) - Pos(*other)).Length(), 0.5f) << other->CharID();
  }
}

// Five courses with four formations make 20 tests, with names such as Door1001.
INSTANTIATE_TEST_SUITE_P(Courses, Following,
                         testing::Combine(testing::ValuesIn(Courses), testing::Values("1001", "1002", "1003", "1004")),
                         [](const auto& info) { return std::get<0>(info.param).Name + std::get<1>(info.param); });

class Standing : public ArenaFixture {};

TEST_F(Standing, NoPlateHidesTheLeaderInAnyFormation) {
  Begin("join 10002 10003 10004");
  for (const std::string_view formation : {"1001", "1002", "1003", "1004"}) {
    Script(Game).Run(Format("formation {0}", formation));
    const bool isInFile = CharManager::GetFormationData(false)->PositionType == ePositionType::Follow;
    for (int angle = 0; angle < 360; angle += 45) {
      Game.Stick(Rotate({1, 0}, static_cast<float>(angle)));
      Game.Pass(1.5);
      Game.Stick({});
      Game.Pass(2);
      const Vec3 feet = Leader().Trans().Position();
      const float height = Leader().Height();
      // This is her upper body on the screen, from 40 % of her height to the top and 0.4 wide. A
      // plate may cover her legs.
      const Rect body = Rect::Between(Util::WorldToScreenPoint(feet + Vec2(-0.2f, height * 0.4f)),
                                      Util::WorldToScreenPoint(feet + Vec2(0.2f, height)));
      for (const TeamChar* const member : CharManager::Inst().Teams) {
        if (member->IsLeader()) continue;
        const UiRect& plate = *member->TeamDialog->MyRect();
        // In file, one of them has to stand below a leader who has gone up.
        EXPECT_FALSE(plate.Place().Overlaps(body) && (!isInFile || plate.DrawnAlpha > 0.5f))
            << member->CharID() << " in " << formation << " after a walk at " << angle;
      }
    }
  }

  TeamChar& other = Arena::Member(OkoroID);
  const UiRect& plate = *other.TeamDialog->MyRect();
  Game.Pass(1);
  EXPECT_EQ(plate.DrawnAlpha, 1);
  // He is put half a unit beside her, and his plate has to begin fading within three frames.
  other.SetPos(Leader().Trans().Position() + Vec2(-0.5f, 0));
  Game.Frames(3);
  EXPECT_LT(plate.DrawnAlpha, 1) << "his name would run into hers";
}

// The leader keeps facing the foe, so Okoro's place shifts into the wall and out again.
TEST_F(Standing, NobodyRunsToAndFroAtAWall) {
  Begin("join 10002 10003 10004");
  Arena::AddWall({-0.1f, -2.3f, 0.55f, 0.6f});
  EnemyChar& foe = Arena::AddFoe(BurrID, {6, 1}, false);
  Game.Pass(3);
  const TeamChar& okoro = Arena::Member(OkoroID);
  float walked = 0;
  Vec2 last = okoro.Trans().Position();
  // It adds up the way of every frame, so running to and fro counts in full even if he ends where
  // he began.
  Game.AfterFrame.Add(
      [&] { walked += (okoro.Trans().Position() - std::exchange(last, okoro.Trans().Position())).Length(); });
  for (const float y : {0.f, 1.f, 0.f, 1.f}) {
    foe.SetPos(Arena::Middle + Vec2(6, y));
    Game.Pass(1.5);
  }
  // Without a target she would not turn with the foe, and a small sum would prove nothing.
  EXPECT_TRUE(Leader().IsValidTarget());
  EXPECT_LT(walked, 0.5f);
}

}  // namespace
