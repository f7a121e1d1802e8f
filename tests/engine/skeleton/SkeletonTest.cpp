/*
 * Builds a small figure from text and checks its pose, mostly by the angle of one bone. Clips are
 * put on the numbered tracks of a skeleton, Advance or a frame moves the time on, and the bones,
 * slots and events are read afterwards. Higher tracks are laid over lower ones, and a queued or
 * empty entry mixes with what ran before it. Skins and slots decide which pictures are worn, while
 * followers tie objects to bones in either direction. The figure's data is shared by all tests,
 * but each skeleton has its own tracks and slots.
 */
#include "engine/draw/Atlas.h"
#include "engine/skeleton/BoneFollowers.h"
#include "engine/skeleton/Skeleton.h"
#include "tests/Logged.h"
#include "tests/engine/SceneFixture.h"

namespace {

// A body at 1 unit with a head, a gun and a leg. Each clip but `lie` shows in the angle of the leg.
constexpr std::string_view File = R"({
"bones": [["root","",0,0,0],["body","root",0,-90,0],["head","body",0,-45,0],["aim","body",0,0,0],["gun1","aim",-45,0,0],
          ["aim_target","root",-180,-90,0],["leg","body",0,0,0]],
"slots": [["leg","leg"],["hat","head",""],["gun","gun1"]],
"skins": {"default": {"hat": {"cap": "cap"}, "gun": {"gun": "rifle"}}, "man": {"leg": [1,1,0,0]}, "boss": {"leg": [1,1,0,0], "gun": [1,1,0,0]}},
"points": {"muzzle": ["gun1",-90,-9]},
"boxes": {"upper": ["body",-9,-18,27,36]},
"clips": {
  "low": {"time":1,"turn":{"leg":[[0,-40]]}},
  "high": {"time":1,"turn":{"leg":[[0,-80]]}},
  "once": {"time":1,"turn":{"leg":[[0,0],[1,-100]]},"events":[[0,"start"],[0.95,"late"],[1,"end"]]},
  "loop": {"time":0.5,"events":[[0,"a"],[0.2,"b"],[0.5,"c"]]},
  "run": {"time":1,"stride":90,"turn":{"leg":[[0,-20]],"gun1":[[0,-30]]}},
  "wave": {"time":1,"only":["gun1"],"turn":{"gun1":[[0,-50]],"leg":[[0,-70]]}},
  "greet": {"time":1,"show":{"hat":[[0.5,"cap"]]}},
  "walk": {"time":1,"stride":180,"turn":{"leg":[[0,0],[1,-100]]},"events":[[0.5,"step"]]},
  "lie": {"time":1,"aims":0,"turn":{"body":[[0,-90]]}}}})";

std::shared_ptr<const SkeletonData> Figure() {
  // Both are made at the first call and live until the program ends, so the references that Clip
  // hands out stay good from test to test.
  static const auto pictures = [] {
    std::vector<Sprite> sprites;
    for (const char* name : {"cap", "rifle", "pistol", "man/leg", "boss/leg", "boss/gun"})
      sprites.push_back({.Name = name, .Size = {9, 9}, .Kept = {0, 0, 9, 9}});
    return Atlas::Add("Figure", sprites);
  }();
  static const auto data = SkeletonData::Parse(File, pictures.get());
  return data;
}

class SkeletonTest : public SceneTest {
 protected:
  static Skeleton& Make(Object* parent = nullptr) {
    Skeleton& skeleton = Object::Create("figure", parent).Add<Skeleton>();
    skeleton.Data(Figure());
    return skeleton;
  }
  static const SkeletonClip& Clip(std::string_view name) { return *Figure()->FindClip(name); }
  // The direction of the bone's X axis, from -180 to 180 degrees. For a bone it is measured within
  // the skeleton, before the host is placed, turned or scaled.
  static float AngleOf(const Affine& at) { return Degrees(std::atan2(at.X.y, at.X.x)); }
  static float AngleOf(const Skeleton& s, std::string_view bone) { return AngleOf(s.Bone(s.Data()->FindBone(bone))); }
  static std::string PictureOf(const Skeleton& s, std::string_view slot) {
    const auto& picture = s.Slots()[static_cast<size_t>(s.Data()->FindSlot(slot))].Picture;
    // An empty name means that the slot shows nothing.
    return picture ? picture->Name : "";
  }
};

TEST_F(SkeletonTest, ReadsAFileInMapUnitsWithYUp) {
  const SkeletonData& data = *Figure();
  // The file counts 90 to a unit with y downwards, so (-90, -9) becomes (-1, 0.1). Angles change
  // their sign too: a turn of -40 is read back as 40.
  EXPECT_EQ(data.FindPoint("muzzle")->At, Vec2(-1, 0.1f));
  // The file gives the upper edge, -18, and the height, 36. The lower edge is at 18, which turned
  // over is -18, or -0.2 units.
  EXPECT_EQ(data.FindBox("upper")->Area, Rect(-0.1f, -0.2f, 0.3f, 0.4f));
  EXPECT_EQ(data.FindBone("tail"), -1);
  EXPECT_FLOAT_EQ(SkeletonData::Parse(File, nullptr, 0.5f)->FindPoint("muzzle")->At.x, -2);
  ExpectError("no skeleton");
  // The arm hangs on a body that isn't in the list, so there is no data at all instead of half a
  // figure.
  EXPECT_FALSE(SkeletonData::Parse(R"({"bones": [["arm","body",0,0,0]], "slots": [], "skins": {}})", nullptr));
}

TEST_F(SkeletonTest, TracksMixQueueAndRest) {
  struct Case {
    std::string What;
    std::function<void(Skeleton&)> Do;
    float Leg;
    std::string Track0, Track2 = "none";
  };
  const auto play = [](Skeleton& s, int track, std::string_view clip, float mix = 0) -> TrackEntry& {
    TrackEntry& entry = s.Tracks.Set(track, Clip(clip), false);
    // Set for each entry, and 0 unless a case asks for more, so no case depends on a mix it
    // doesn't name.
    entry.MixDuration = mix;
    return entry;
  };
  // `low` holds the leg at 40 and `high` at 80, so a quarter of a mix gives 50. Queued with delay
  // 0.5, the empty entry is half through its 0.2 s at 0.6, which gives 60. Fading all tracks for
  // half of their second leaves 20 on track 0, and halfway from there to 80 is 50. `wave` names
  // gun1 as the one bone it holds, so its 70 for the leg is ignored, and `run` keeps its 20
  // although `high` lies above it.
  const std::vector<Case> cases = {
      {"the first clip has nothing to mix with", [&](Skeleton& s) { play(s, 0, "low", 1), s.Advance(0.1f); }, 40,
       "low"},
      {"the next one takes over bit by bit",
       [&](Skeleton& s) { play(s, 0, "low"), s.Advance(1), play(s, 0, "high", 1), s.Advance(0.25f); }, 50, "high"},
      {"a mix may be broken off",
       [&](Skeleton& s) {
         // The broken mix goes on below the new one: after 0.75 s it has come to 70, and a quarter
         // of the way from there back to 40 is 62.5.
         play(s, 0, "low"), s.Advance(1), play(s, 0, "high", 1), s.Advance(0.5f);
         play(s, 0, "low", 1), s.Advance(0.25f);
       },
       62.5f, "low"},
      {"what nobody saw leaves no trace",
       [&](Skeleton& s) {
         // `once` is replaced before any time passes, so the mix goes straight from 40 to 80 and
         // is at 60 halfway.
         play(s, 0, "low"), s.Advance(1), play(s, 0, "once"), play(s, 0, "high", 1), s.Advance(0.5f);
       },
       60, "high"},
      {"a clip rests in its last pose", [&](Skeleton& s) { play(s, 0, "once"), s.Advance(3); }, 100, "once"},
      {"an empty one with delay 0 ends its mix with the clip",
       [&](Skeleton& s) {
         // The fade of 0.2 s has to be over when the clip ends at 1, so it starts at 0.8. At 0.9
         // the clip is at 90 and half faded over the 40 of track 0: 65.
         play(s, 0, "low"), play(s, 2, "once"), s.Tracks.QueueEmpty(2, 0.2f), s.Advance(0.5f), s.Advance(0.4f);
       },
       65, "low", "empty"},
      {"then the track is free",
       [&](Skeleton& s) {
         // At 1.1 s the fade is done and the empty entry has left the track.
         play(s, 0, "low"), play(s, 2, "once"), s.Tracks.QueueEmpty(2, 0.2f), s.Advance(0.9f), s.Advance(0.2f);
       },
       40, "low"},
      {"another delay counts from the start",
       [&](Skeleton& s) { play(s, 0, "low"), play(s, 2, "high"), s.Tracks.QueueEmpty(2, 0.2f, 0.5f), s.Advance(0.6f); },
       60, "low", "empty"},
      {"a new clip drops what was queued",
       [&](Skeleton& s) { play(s, 2, "once"), s.Tracks.QueueEmpty(2, 0), play(s, 2, "high"), s.Advance(5); }, 80,
       "none", "high"},
      {"a track fades out on demand",
       [&](Skeleton& s) { play(s, 0, "low"), play(s, 2, "high"), s.Advance(1), s.Tracks.SetEmpty(1), s.Advance(0.5f); },
       50, "empty", "empty"},
      {"or at once", [&](Skeleton& s) { play(s, 2, "high"), s.Advance(1), s.Tracks.Clear(2), s.Advance(0); }, 0,
       "none"},
      {"its speed is its own", [&](Skeleton& s) { play(s, 0, "once").TimeScale = 0.5f, s.Advance(1); }, 50, "once"},
      {"clips touch only what they hold", [&](Skeleton& s) { play(s, 0, "low"), play(s, 2, "wave"), s.Advance(1); }, 40,
       "low", "wave"},
      {"who runs keeps his legs", [&](Skeleton& s) { play(s, 0, "run"), play(s, 2, "high"), s.Advance(1); }, 20, "run",
       "high"},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.What);
    Skeleton& s = Make();
    c.Do(s);
    EXPECT_NEAR(AngleOf(s, "leg"), c.Leg, 0.01f);
    const auto current = [&s](int track) -> std::string {
      // Two kinds of nothing: a free track has no entry, while one that is fading out has an entry
      // without a clip.
      const TrackEntry* const entry = s.Tracks.Current(track);
      return !entry ? "none" : entry->Clip ? entry->Clip->Name : "empty";
    };
    EXPECT_EQ(current(0), c.Track0);
    EXPECT_EQ(current(2), c.Track2);
  }
}

TEST_F(SkeletonTest, EachEventComesOncePerPassAtAnySpeed) {
  // At 60 a single step covers a whole second, two passes of the loop, so events must be told for
  // passes that no pose was made for.
  for (const float speed : {0.3f, 1.f, 7.f, 60.f}) {
    SCOPED_TRACE(speed);
    Skeleton& s = Make();
    std::map<std::string, int> heard;
    s.Events.Add([&](const TrackEntry&, std::string_view name) { ++heard[std::string(name)]; });
    s.Tracks.Set(0, Clip("loop"), true).TimeScale = speed;
    s.Tracks.Set(2, Clip("once"), false).TimeScale = speed;
    // The clip is already fading when \"late\" and \"end\" are due, and both must still be heard
    // once.
    s.Tracks.QueueEmpty(2, 0.1f);
    // Divided by the speed, so that the loop gets through about 30 s of its own time, some 60
    // passes, each time.
    for (float time = 0; time < 30 / speed; time += 1 / 60.f) s.Advance(1 / 60.f);
    const int passes = static_cast<int>(s.Tracks.Current(0)->TrackTime / 0.5);
    // One more or less, as the loop may stop in the middle of a pass.
    EXPECT_NEAR(heard["a"], passes, 1);
    EXPECT_NEAR(heard["b"], passes, 1);
    EXPECT_NEAR(heard["c"], passes, 1);
    for (const char* name : {"start", "late", "end"}) EXPECT_EQ(heard[name], 1) << name;
  }
}

TEST_F(SkeletonTest, AListenerMayDoAnything) {
  std::string heard;
  std::vector<Skeleton*> all;
  for (int i = 0; i < 4; ++i) {
    Skeleton& s = Make();
    all.push_back(&s);
    s.Tracks.Set(0, Clip("loop"), true);
    // Figure 0 changes its own track and destroys figure 1 before that has had its turn, so no
    // \"1a\" may come. As `high` has no events, this listener isn't called again and doesn't touch
    // the destroyed one twice.
    s.Events.Add([&, i](const TrackEntry& entry, std::string_view name) {
      heard += std::to_string(i) + std::string(name) + " ";
      if (i == 0) all[0]->Tracks.Set(0, Clip("high"), true), all[1]->Host().DestroyNow();
      // The entry has to stay readable until the listener returns, even though its skeleton has
      // just been destroyed.
      if (i == 2) all[2]->Host().DestroyNow(), heard += entry.Clip->Name + " ";
      if (i == 3) all[3]->Host().Active(false);
    });
  }
  Frames(1, 0.1);
  EXPECT_EQ(heard, "0a 2a loop 3a ");
  Frames(6, 0.1);
  EXPECT_EQ(heard, "0a 2a loop 3a ");
  EXPECT_NEAR(AngleOf(*all[0], "leg"), 80, 0.01f);
}

TEST_F(SkeletonTest, WhatOneWearsIsHisOwn) {
  Skeleton &a = Make(), &b = Make();
  const int gun = Figure()->FindSlot("gun"), hat = Figure()->FindSlot("hat");
  a.Skin("man"), b.Skin("man");
  // \"man\" brings no gun, so that slot falls back to the default skin.
  EXPECT_EQ(PictureOf(a, "leg") + " " + PictureOf(a, "gun"), "man/leg rifle");
  EXPECT_FALSE(a.Skin("nobody"));

  const auto atlas = Atlas::Add("Guns", {{.Name = "pistol"}});
  a.Picture(gun, atlas->Find("pistol"));
  // The hat's slot shows nothing, and giving it another picture doesn't make it show: hence the
  // two spaces in a row below.
  a.Picture(hat, atlas->Find("pistol"));
  EXPECT_EQ(PictureOf(a, "gun") + " " + PictureOf(a, "hat") + " " + PictureOf(b, "gun"), "pistol  rifle");
  EXPECT_EQ(a.Skin()->Name, "man");
  a.Show(gun, "");
  EXPECT_TRUE(a.Show(gun, "gun")) << "a hidden gun comes back as it was";
  EXPECT_EQ(PictureOf(a, "gun"), "pistol");

  const auto own = std::make_shared<SkeletonSkin>();
  own->Add(*Figure()->FindSkin("man"));
  own->Add(*Figure()->FindSkin("boss"));
  b.Skin(own);
  EXPECT_EQ(PictureOf(b, "leg") + " " + PictureOf(b, "gun"), "boss/leg boss/gun") << "the later one wins";
  // The skin is shared, not copied. Emptied before the reset, it has no gun left to offer, so the
  // slot goes back to the rifle of the default skin and loses its paint.
  own->Clear();
  b.Paint(gun, Color::Hex(0xFF0000));
  b.Reset(gun);
  EXPECT_EQ(PictureOf(b, "gun"), "rifle");
  EXPECT_EQ(b.Slots()[static_cast<size_t>(gun)].Tint, Color());
  // A name that no skin holds is refused.
  EXPECT_FALSE(b.Show(hat, "crown"));
}

TEST_F(SkeletonTest, FollowersGoWithMirroredAndTurnedParents) {
  for (const float mirrored : {1.f, -1.f}) {
    for (const bool turned : {false, true}) {
      Object& parent = Object::Create("parent");
      parent.LocalPosition({3, 4});
      parent.LocalAngle(30);
      parent.Turned(turned);
      parent.LocalScale(2);
      Skeleton& s = Make(&parent);
      s.ScaleX(mirrored);
      s.Tracks.Set(0, Clip("run"), true);
      BoneFollowers& followers = s.Host().Add<BoneFollowers>();
      Object* const gun = followers.Find("body/gun1", *followers.Root());
      Object* const leg = followers.Find("leg", s.Host());
      // Asking again gives the object that is already there, not a second one.
      EXPECT_EQ(followers.Find("body/gun1", *followers.Root()), gun);
      EXPECT_EQ(followers.Find("root", parent), &parent);
      EXPECT_EQ(followers.Find("body/tail", *followers.Root()), nullptr);
      Frames(1);
      const auto same = [&s](const Object& object, std::string_view bone) {
        const Affine want = s.World() * s.Bone(Figure()->FindBone(bone)), is = object.World();
        // Both axes are compared along with the origin, since a mirrored object could agree in
        // place and angle and still be wrong.
        EXPECT_NEAR((want.Origin - is.Origin).Length() + (want.X - is.X).Length() + (want.Y - is.Y).Length(), 0, 1e-4f);
      };
      same(*gun, "gun1");
      same(*leg, "leg");
      s.ScaleX(-mirrored);  // a shot may leave the muzzle before the next pose
      same(*gun, "gun1");
    }
  }
}

TEST_F(SkeletonTest, ObjectsDriveBones) {
  Skeleton& s = Make();
  s.Tracks.Set(0, Clip("run"), true);
  BoneFollowers& followers = s.Host().Add<BoneFollowers>();
  Object* const leg = followers.Find("leg", *followers.Root(), BoneFollowers::Mode::Drive);
  EXPECT_EQ(leg->Position(), Vec3(0, 1)) << "it begins where the bone is";
  // From here on the object leads: the bone takes over its place and angle, against the 20 degrees
  // of the clip.
  leg->LocalPosition({2, 3});
  leg->LocalAngle(70);
  Frames(1);
  EXPECT_EQ(s.Bone(Figure()->FindBone("leg")).Origin, Vec2(2, 3));
  EXPECT_NEAR(AngleOf(s, "leg"), 70, 0.01f);
  // Without its object the bone goes back to the clip.
  leg->DestroyNow();
  Frames(1);
  EXPECT_NEAR(AngleOf(s, "leg"), 20, 0.01f);
}

TEST_F(SkeletonTest, TheGunTurnsToItsTargetOnAllSides) {
  for (const float mirrored : {1.f, -1.f})
    for (int degrees = -170; degrees < 180; degrees += 20) {
      SCOPED_TRACE(degrees * mirrored);
      Skeleton& s = Make();
      s.ScaleX(mirrored);
      BoneFollowers& followers = s.Host().Add<BoneFollowers>();
      Object* const target = followers.Find("aim_target", *followers.Root(), BoneFollowers::Mode::Drive);
      // The figure looks to the left, so the target starts 3 units that way, or to the right when
      // mirrored, and is then turned about the body at (0, 1).
      const Vec2 way = Rotate({-mirrored * 3, 0}, static_cast<float>(degrees));
      target->Position(Vec2{0, 1} + way);
      Frames(1);
      const Affine gun = s.World() * s.Bone(Figure()->FindBone("gun1"));
      // The gun sits 45 pixels or 0.5 units from the body, a sixth of the 3 units to the target.
      EXPECT_NEAR(((gun.Origin - Vec2{0, 1}) * 6 - way).Length(), 0, 1e-3f) << "it lies on the way to the target";
      EXPECT_NEAR(Dot(gun.X, way), -3, 1e-3f) << "its left side faces it";
      // The head goes half the way: with the target 50 degrees off, it turns by 25.
      EXPECT_NEAR(AngleOf(s, "head"), degrees * mirrored / 2, 0.01f);

      // `lie` switches the aiming off, so the aim bone keeps the body's 90 degrees wherever the
      // target is.
      s.Tracks.Set(0, Clip("lie"), true);
      s.Tracks.Set(1, Clip("wave"), true);  // it holds only the gun, so it has no say
      Frames(1);
      EXPECT_NEAR(AngleOf(s, "aim"), 90, 0.01f) << "who lies doesn't aim";
    }
}

TEST_F(SkeletonTest, AWalkKeepsUpWithTheGround) {
  struct Case {
    const char* What;
    Vec2 Way;  // in 0.6 seconds; a pass of the clip covers 2 units
    float ScaleX, Size, Leg;
    int Steps;
  };
  // 1.6 units are 0.8 of a pass and turn the leg to 80, past the step at 0.5. Backwards the same
  // way runs from the end, 1 - 0.8, to 20. At twice the size a pass covers 4 units, so 0.4 of it
  // is done and no step falls due. The jump of 15 units a frame is taken for a move by hand, and
  // the clip runs on by time to 60.
  const Case cases[] = {
      {"faster than the clip", {-1.6f, 0}, 1, 1, 80, 1},
      {"slower, up the screen", {0, 0.6f}, 1, 1, 30, 0},
      {"mirrored", {1.6f, 0}, -1, 1, 80, 1},
      {"backwards", {1.6f, 0}, 1, 1, 20, 1},
      {"a giant needs fewer steps", {-1.6f, 0}, 1, 2, 40, 0},
      {"on the spot at its own speed", {}, 1, 1, 60, 1},
      {"who is put elsewhere hasn't walked", {-90, 0}, 1, 1, 60, 1},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.What);
    Skeleton& s = Make();
    s.ScaleX(c.ScaleX);
    s.Host().LocalScale({c.Size, c.Size, 1});
    // Lets the skeleton see where it stands before the clip begins, so that the first of the six
    // moves counts like the others.
    s.Advance(0.1f);
    int steps = 0;
    s.Events.Add([&](const TrackEntry&, std::string_view) { ++steps; });
    s.Tracks.Set(0, Clip("walk"), true);
    for (int frame = 1; frame <= 6; ++frame) {
      s.Host().Position(c.Way * (static_cast<float>(frame) / 6));
      s.Advance(0.1f);
    }
    EXPECT_NEAR(AngleOf(s, "leg"), c.Leg, 0.1f);
    EXPECT_EQ(steps, c.Steps);
  }
}

TEST_F(SkeletonTest, ClipsShowAttachmentsForAWhile) {
  Skeleton& s = Make();
  // The cap makes the figure taller, so the height of its bounds tells whether it is shown.
  const auto shownWidth = [&s] { return s.Bounds().height; };
  s.Skin("man");
  // With 1 on both entries the cap stays until the mix is over. The fade runs from 0.8 to 1: at
  // 0.9 the cap is still there, at 1.1 it is gone.
  s.Tracks.Set(2, Clip("greet"), false).AttachmentThreshold = 1;
  s.Tracks.QueueEmpty(2, 0.2f).AttachmentThreshold = 1;
  s.Advance(0.4f);
  const float bare = shownWidth();
  s.Advance(0.5f);
  EXPECT_GT(shownWidth(), bare) << "until it has faded";
  s.Advance(0.2f);
  EXPECT_EQ(shownWidth(), bare);
}

TEST_F(SkeletonTest, AnotherSkinLeavesSlotsAsTheyWereSet) {
  Skeleton& s = Make();
  s.Show(s.Data()->FindSlot("hat"), "cap");
  s.Show(s.Data()->FindSlot("gun"), "");
  // \"boss\" has a gun of its own, yet the slot was emptied by hand and stays so.
  s.Skin("boss");
  EXPECT_EQ(PictureOf(s, "leg") + "," + PictureOf(s, "hat") + "," + PictureOf(s, "gun"), "boss/leg,cap,");
}

}  // namespace
