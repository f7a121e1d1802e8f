/*
 * Checks how a component that may exist once claims its place, sheds later copies, is made on
 * demand and is cleared. Manager and Service append their life cycle calls to the shared string
 * told, so a test can compare the order of events as one text. Frames(1) lets deferred work, such
 * as removing a duplicate, happen before the checks.
 */
#include "core/object/PersistentSingleton.h"
#include "core/object/Singleton.h"
#include "tests/Content.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

std::string told;

class Manager : public Singleton<Manager> {
 protected:
  // The digit is 1 if the component is already the instance while it awakes.
  void OnAwake() override { told += "awake" + std::to_string(&Inst() == this) + " "; }
  void OnStart() override { told += "start "; }
  void OnDestroyed() override {
    told += "gone ";
    Singleton::OnDestroyed();
  }
};
COMPONENT(Manager);

class Service : public PersistentSingleton<Service> {
 protected:
  void OnAwake() override { told += "awake" + std::to_string(&Inst() == this) + " "; }
};

class SingletonTest : public SceneTest {
 protected:
  SingletonTest() { told.clear(); }
  const Content content;
};

TEST_F(SingletonTest, TheFirstInTheSceneIsTheInstanceAndDuplicatesGo) {
  Object& placed = Object::Create("placed");
  Manager& first = placed.Add<Manager>();
  Object& second = Object::Create("second");
  second.Add<Manager>();
  Manager::Create("other");
  EXPECT_EQ(&Manager::Inst(), &first);
  EXPECT_EQ(placed.Name(), "placed");
  const Ref<Object> duplicate(&second);
  Frames(1);
  EXPECT_FALSE(duplicate);
  EXPECT_EQ(Manager::Node(), &placed);
  // Three attempts give one awake and one start. The gone comes from the copy, as first is still
  // the node.
  EXPECT_EQ(told, "awake1 start gone ");
  EXPECT_EQ(Logged(), "");
}

TEST_F(SingletonTest, OneIsMadeFromItsTemplateOrBare) {
  content.Write("Prefab/Manager.xml", "<Manager tag='made'/>");
  EXPECT_FALSE(Manager::IsValid());
  EXPECT_EQ(Manager::Inst().Host().Tag(), "made");
  EXPECT_EQ(Logged(), "Load prefab: Manager\n");

  Object& parent = Object::Create("parent");
  // An instance exists already, so it is moved under parent instead of a second one being made.
  Manager::Create(&parent);
  EXPECT_EQ(Manager::Node()->Parent(), &parent);

  Manager::Clear();
  // Clear takes effect with the next frame, while PerfactClear below empties the place at once.
  EXPECT_TRUE(Manager::IsValid());
  Frames(1);
  EXPECT_FALSE(Manager::IsValid());
  Manager::Create("Bare");
  EXPECT_EQ(Manager::Node()->Name(), "Bare");
  Manager::PerfactClear();
  EXPECT_FALSE(Manager::IsValid());
}

TEST_F(SingletonTest, AServiceSurvivesTheSceneOnceItWasAskedFor) {
  content.Write("Scenes/Next.xml", "<Object/>");
  Object::Create("service").Add<Service>();
  // The placed service answers this call and keeps its name; being asked for is what carries it
  // into the next scene.
  Service::Create("any name");
  Scene::Load("Next");
  Frames(1);
  ASSERT_TRUE(Service::IsValid());
  EXPECT_EQ(Service::Node()->Name(), "service");
  Service::Clear();
  EXPECT_FALSE(Service::IsValid());
}

}  // namespace
