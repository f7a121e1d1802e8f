/*
 * Checks that a resource file becomes an object below a parent, with its place reset or kept, and
 * that clearing memory drops atlases nobody uses. Both the resource folder and the loaded atlases
 * are global, so the tests put them back.
 */
#include "core/object/LoadResource.h"
#include "engine/base/Resources.h"
#include "engine/device/Files.h"
#include "engine/draw/Atlas.h"
#include "tests/engine/SceneFixture.h"

namespace {

struct Sleeper : Component {
  bool Woke = false;
  void OnWake() override { Woke = true; }
};
COMPONENT(Sleeper);

TEST_F(SceneTest, ResourcesAreMadeWhereTheyAreWanted) {
  const std::string before = Resources::Folder();
  Resources::Folder(Files::Folder());
  Files::Write("Event/Event_M1004.xml", R"(<Sleeper at="2, 3" angle="90" scale="2"/>)");
  Object& parent = Object::Create("parent");
  parent.Position(Vec2(10, 10));

  // A failed load must not leave an empty child behind.
  EXPECT_EQ(Util::LoadResource("Event/None", &parent), nullptr);
  EXPECT_TRUE(parent.Children().empty());

  Object* const reset = Util::LoadResource("Event/Event_M1004", &parent, false);
  ASSERT_TRUE(reset);
  EXPECT_FALSE(reset->Active());
  // The component wakes although the object is handed over inactive.
  EXPECT_TRUE(reset->Get<Sleeper>()->Woke);
  // The reset moves the object to its parent and sets the scale to 1, but keeps the angle of the
  // file.
  EXPECT_EQ(reset->Position(), Vec3(10, 10));
  EXPECT_EQ(reset->LocalScale(), Vec3(1, 1, 1));
  EXPECT_EQ(reset->LocalAngle(), 90);

  Object* const placed = Util::LoadResource("Event/Event_M1004", &parent, true, false);
  EXPECT_EQ(placed->Parent(), &parent);
  // Without the reset, the place in the file counts as a world position, so the parent at (10, 10)
  // doesn't shift it.
  EXPECT_EQ(placed->Position(), Vec3(2, 3));
  EXPECT_TRUE(placed->Live());
  Resources::Folder(before);
}

TEST(ClearMemory, DropsWhatNobodyHolds) {
  Atlas::Add("Idle", {{"a"}});
  Atlas::Add("Used", {{"a"}});
  // Holding one sprite is enough to keep its whole atlas loaded.
  const auto sprite = Atlas::Load("Used")->Find("a");
  Util::ClearMemory();
  const auto loaded = Atlas::Loaded();
  EXPECT_EQ(std::ranges::count(loaded, "Idle"), 0);
  EXPECT_EQ(std::ranges::count(loaded, "Used"), 1);
  Atlas::Forget("Used");
}

}  // namespace
