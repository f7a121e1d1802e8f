/*
 * Checks the helpers around scene objects: finding them by name and path, switching them, running
 * routines and clips on them, and several small tools for pausing, events and texts. Most tests
 * share a chain of three objects, each below the one before. Time moves only through Frames, so
 * waits and clips can be followed frame by frame.
 */
#include "core/math/MinMaxInt.h"
#include "core/object/EventList.h"
#include "core/object/FPSDisplay.h"
#include "core/object/Markers.h"
#include "core/object/ObjectRoutine.h"
#include "core/object/Pause.h"
#include "core/object/SceneObjects.h"
#include "core/text/Texts.h"
#include "core/view/ClipAnimation.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

class SceneObjectsTest : public SceneTest {
 protected:
  Object& top = Object::Create("top");
  Object& child = Object::Create("child", &top);
  Object& leaf = Object::Create("leaf", &child);
};

TEST_F(SceneObjectsTest, AreFoundByNameAndPath) {
  // The relative path leaves out the topmost object, which is why that object's own path is empty.
  EXPECT_EQ(Extension::GetPath(leaf, false), "child/leaf");
  EXPECT_EQ(Extension::GetPath(leaf, true), "/top/child/leaf");
  EXPECT_EQ(Extension::GetPath(top, true), "/top");
  EXPECT_EQ(Extension::GetPath(top, false), "");
  EXPECT_EQ(Util::FindName(&top, "leaf"), &leaf);
  // The search covers what is below the object, not the object itself.
  EXPECT_EQ(Util::FindName(&top, "top"), nullptr);

  Ref<Object> found;
  EXPECT_EQ(Util::Find(&top, "child/leaf", found), &leaf);
  leaf.DestroyNow();
  Object& next = Object::Create("leaf", &child);
  // The reference keeps the last find. Once that object is destroyed it is empty, and the path is
  // searched again.
  EXPECT_EQ(Util::Find(&top, "child/leaf", found), &next);

  Ref<SortingOrderUtil> marker;
  EXPECT_EQ(Util::FindComponentBelow(&top, marker), nullptr);
  next.Add<SortingOrderUtil>().Value = 7;
  EXPECT_EQ(Util::FindComponentBelow(&top, marker)->Value, 7);
  EXPECT_EQ(SortingOrderUtil::GetValue(*marker), 7);
  next.Tag("Wall");
  EXPECT_TRUE(Extension::CompareTag(marker, {"Door", "Wall"}));
  EXPECT_FALSE(Extension::CompareTag(nullptr, {"Wall"}));
}

TEST_F(SceneObjectsTest, AreSwitchedByTheirOwnFlagAndTurnedAsDataSay) {
  top.Active(false);
  // A null entry in the list is skipped.
  Util::SetActive(std::vector<Ref<Object>>{&child, nullptr}, false);
  EXPECT_FALSE(Util::IsActive(&child));
  EXPECT_FALSE(Util::IsActive(static_cast<Object*>(nullptr)));

  Extension::SetEuler(leaf, {0, 180, 30});
  const Vec2 right = leaf.World().Direction({1, 0});
  // Half a turn around y mirrors x, so the right side points left while the 30 degrees still lift
  // it by 0.5.
  EXPECT_NEAR(right.x, -std::cos(Radians(30)), 1e-5);
  EXPECT_NEAR(right.y, 0.5f, 1e-5);
  EXPECT_TRUE(Util::Flip(leaf));
  EXPECT_FALSE(Util::Flip(leaf));
  Extension::SetChildLayer(top, 3);
  // Just the objects below change their layer.
  EXPECT_EQ(top.Layer(), 0);
  EXPECT_EQ(leaf.Layer(), 3);
}

TEST_F(SceneObjectsTest, RunRoutinesByNameAndInTurn) {
  ObjectRoutine& routines = top.Add<ObjectRoutine>();
  std::string told;
  // The captured reference lives in the lambda, not in the coroutine's frame, so tell has to
  // outlive the routines made from it. The parameters are copied into the frame.
  const auto tell = [&told](std::string what, int frames) -> Routine {
    co_await WaitFor::Frames(frames);
    told += what;
  };
  routines.Play("a", tell("lost ", 1));
  // Playing under a name that is in use drops the earlier routine, so its text is never added.
  routines.Play("a", tell("a ", 1));
  std::vector<Routine> inTurn;
  inTurn.push_back(tell("b ", 2));
  inTurn.push_back(tell("c ", 1));
  routines.StartRoutine(Util::StartArrayRoutine_(&routines, std::move(inTurn)));
  Frames(1);
  EXPECT_EQ(told, "a ");
  // b waits two frames and c starts only after it for one more, so three frames pass after the
  // first at most.
  Frames(3);
  EXPECT_EQ(told, "a b c ");

  routines.Play("a", tell("lost ", 1));
  // Switching the object off ends its routines, and Play on an inactive object starts nothing.
  // Stop therefore finds nothing, and switching it on again brings nothing back.
  top.Active(false);
  routines.Play("a", tell("lost ", 1));
  EXPECT_FALSE(routines.Stop("a"));
  top.Active(true);
  Frames(2);
  EXPECT_EQ(told, "a b c ");
  ExpectError("Cannot wait for less that 1 frame");
  routines.StartRoutine(tell("never", 0));
}

TEST_F(SceneObjectsTest, SmallThingsDoWhatTheySay) {
  Pause pause;
  pause.CurTimeScale = 0.6f;
  pause.Set(true);
  EXPECT_TRUE(pause.IsPause());
  EXPECT_TRUE(Audio::Paused());
  pause.Set(false);
  // Ending the pause restores the remembered speed of 0.6, not 1.
  EXPECT_EQ(Time::Scale(), 0.6f);

  int count = 0;
  EventList<int> events(count);
  events.Excute();
  const auto grow = [](int& n) { ++n; };
  events.Add(grow);
  events.Add(grow);
  events.Add(nullptr);
  events.Excute();
  // The same function is added twice but runs once, and null is ignored. Running the empty list
  // before was harmless.
  EXPECT_EQ(count, 1);

  EXPECT_FALSE((MinMaxInt{0, 0}.Valid()));
  // The upper limit is excluded, so 4 is the only possible result.
  EXPECT_EQ((MinMaxInt{4, 5}.Rand()), 4);

  top.Add<EditorObject>();
  EXPECT_FALSE(top.Active());

  EXPECT_FALSE(FPSDisplay::isEnabled());
  FPSDisplay::isEnabled(true);
  Frames(60, 0.02);
  // 60 frames of 0.02 seconds make 1.2 seconds, enough for a reading: 20 ms each, or 50 per
  // second.
  EXPECT_EQ(FPSDisplay::Node()->GetBelow<Label>()->Text, "20.0 ms (50 fps)");
}

TEST_F(SceneObjectsTest, ClipsMoveThemOnGameOrRealTime) {
  ClipAnimation& anim = top.Add<ClipAnimation>();
  AnimationClip open{.Name = "open", .Length = 0.4f};
  // One readable form of the keys is enough; the second text is tried only if the first is
  // refused.
  ASSERT_TRUE(Curve::FromText("0 0 0 1, 1 1 1 0", open.X) || Curve::FromText("0 0, 1 1", open.X));
  anim.States = {{open}};
  EXPECT_FALSE(Extension::IsValidClip(&anim, "close"));
  bool ended = false;
  // Game time stands still, yet the clip moves, because Play is told not to use it. After 0.2 of
  // 0.4 seconds it is halfway, and after 0.6 it has ended.
  Time::Scale(0);
  anim.StartRoutine(Extension::Play(&anim, "open", false, [&] { ended = true; }));
  Frames(2);
  EXPECT_GT(top.LocalPosition().x, 0);
  EXPECT_TRUE(anim.IsPlaying("open"));
  Frames(4);
  EXPECT_TRUE(ended);
  EXPECT_FALSE(anim.IsPlaying("open"));
  EXPECT_EQ(Extension::GetCurState(anim), nullptr);
}

TEST(Texts, ArePutTogether) {
  std::string text;
  Extension::AppendBeforeLine(text, "a", 2);
  Extension::AppendBeforeLine(text, "x", 2);
  Extension::AppendBefore(text, "!");
  // Line breaks go in front of added text only if there is text already, so "a" gets none and "x"
  // gets two.
  EXPECT_EQ(text, "a\n\nx!");
  EXPECT_EQ(Extension::GetColorText("hot", Color::Hex(0xFF8000, 0)), "<color=#FF800000>hot</color>");
  EXPECT_EQ(Extension::SumString({"a", "b"}, true), "a\nb");
  // Reversing goes by characters, not bytes; otherwise the two bytes of ñ would be torn apart.
  EXPECT_EQ(Extension::Reverse("añb"), "bña");
  // The separator is left out while the result is still empty. That drops the first empty part but
  // keeps the later one.
  EXPECT_EQ(Util::CreateSplitString({"", "a", "", "b"}, ','), "a,,b");
  EXPECT_EQ(Util::ConvertVector3ToString(1, 2.5f, 0), "(1, 2.5, 0)");
  EXPECT_EQ(Util::RemoveColorTag("[1]a[2]b"), "ab");
  // Only a limited number of tags is removed. The empty pairs use it up, so the last two tags
  // stay.
  EXPECT_EQ(Util::RemoveColorTag("[][][][][][][][][][][a][b]"), "[a][b]");
  // A closing bracket ahead of the first opening one ends the removal, and the text stays whole.
  EXPECT_EQ(Util::RemoveColorTag("a]b[c]"), "a]b[c]");
}

}  // namespace
