/*
 * Drives an animated object and the Extension helpers on a small figure with three bones, three
 * slots and three skins, and reads back clips, events, pictures, sorting and bone objects. A hook
 * replaces the loading of animations, so that LoadAnim yields a skeleton built from the text below
 * instead of a stored one. The skeleton data is parsed once and shared by all tests here, which is
 * why several of them check that a change to one figure leaves the data alone. Time moves on only
 * when a test runs Frames.
 */
#include "core/Hooks.h"
#include "core/object/AnimObject.h"
#include "core/object/SpriteObject.h"
#include "core/view/Skeletons.h"
#include "core/view/Sprites.h"
#include "engine/draw/Atlas.h"
#include "tests/Logged.h"
#include "tests/Override.h"
#include "tests/engine/SceneFixture.h"

namespace {

// The skins overlap: the gun differs between default and medic, the body between default and boss,
// and only medic has a hat. The picture in a slot therefore tells which skin it came from. The hat
// slot starts out empty, even where the skin has a hat.
constexpr std::string_view Figure = R"({
"bones": [["root","",0,0,0],["body","root",0,-90,0],["hand","body",-45,0,0]],
"slots": [["body","body"],["hat","body",""],["gun","hand"]],
"skins": {"default": {"body": {"body": "body"}, "gun": {"gun": "rifle"}},
          "medic": {"hat": {"hat": "cap"}, "gun": {"gun": "pistol"}}, "boss": {"body": {"body": "big"}}},
"clips": {"idle": {"time":2}, "shoot": {"time":0.5,"events":[[0.1,"shot"],[0.3,"shot"],[0.4,"shell"]]}}})";

std::shared_ptr<const SkeletonData> Data() {
  // Static, because the parsed data works with these pictures through a plain pointer and is
  // itself kept for the whole run.
  static const auto pictures = [] {
    std::vector<Sprite> sprites;
    for (const char* name : {"body", "big", "rifle", "pistol", "cap", "Empty"})
      sprites.push_back({.Name = name, .Size = {90, 45}, .Kept = {0, 0, 90, 45}});
    return Atlas::Add("Figure@2x", sprites);
  }();
  static const auto data = SkeletonData::Parse(Figure, pictures.get());
  return data;
}

// Takes the place of the screen and counts the calls to Triangles. The other overrides only
// satisfy the interface.
class Counter : public Painter {
 public:
  int Pictures = 0;

  void Triangles(const std::shared_ptr<Texture>&, std::span<const Vertex>, std::span<const uint16_t>,
                 const DrawEffect&) override {
    ++Pictures;
  }
  void Clip(const Affine&, const Rect&) override {}
  void Unclip() override {}
  void Mask(const Sprite&, const Affine&, const Rect&, bool) override {}
  void Unmask() override {}
  const Rect& View() const override { return view_; }
  float PixelsPerUnit() const override { return 90; }

 private:
  Rect view_;
};

class Soldier : public AnimObject {
 public:
  using AnimObject::LoadAnim;
  // Event names in the order they came, each followed by a space, so that repeated and misplaced
  // events show up too.
  std::string Heard;

 protected:
  void OnEvent(const TrackEntry&, std::string_view event) override { Heard += std::string(event) + " "; }
};

class AnimObjectTest : public SceneTest {
 protected:
  AnimObjectTest() {
    Object& host = Object::Create("soldier");
    host.Add<SortingGroup>();
    soldier = &host.Add<Soldier>();
    EXPECT_TRUE(soldier->LoadAnim("Figure", "Figure", {}, 4, {0, 180, 0}));
  }

  // Gives the name of the picture the soldier's slot shows now, or an empty text if it shows none.
  std::string Shown(std::string_view slot) const {
    const auto& picture = soldier->Anim->Slots()[Data()->FindSlot(slot)].Picture;
    return picture ? picture->Name : "";
  }

  // As a member it is set up before the constructor's body runs, so the hook is already in place
  // when LoadAnim is called there.
  const Override<decltype(Hooks::LoadAnim)> load{
      Hooks::LoadAnim, [](std::string_view, std::string_view, Object& parent, Vec3, float, Vec3) {
        Skeleton& anim = Object::Create("anim", &parent).Add<Skeleton>();
        anim.Data(Data());
        return &anim;
      }};
  Soldier* soldier;
};

TEST_F(AnimObjectTest, ClipsPlayOnTheirLayerAndTellWhatHappens) {
  soldier->Play("idle", 0, true);
  // Moving the clip off its start makes a restart visible: Play must leave the running clip at 1,
  // PlayForce must bring it back to 0.
  soldier->Anim->Tracks.Current(0)->TrackTime = 1;
  soldier->Play("idle", 0, true);
  EXPECT_EQ(soldier->Anim->Tracks.Current(0)->TrackTime, 1);
  soldier->PlayForce("idle", 0, true);
  EXPECT_EQ(soldier->Anim->Tracks.Current(0)->TrackTime, 0);

  soldier->SetSpeed(2);
  soldier->PauseAnim(true);
  EXPECT_EQ(soldier->Anim->Tracks.Current(0)->TimeScale, 0);
  soldier->PauseAnim(false);
  // Resuming returns to the speed set before the pause, not to 1.
  EXPECT_EQ(soldier->Anim->Tracks.Current(0)->TimeScale, 2);

  soldier->PlayOnce("shoot", 1);
  // An unknown clip must not push out the one already playing on that layer.
  soldier->PlayOnce("unknown", 1);
  EXPECT_TRUE(soldier->IsPlaying("shoot", 1));
  // Half a second covers the events at 0.1, 0.3 and 0.4. Three more frames then lead past the end
  // of the clip, which is not repeated.
  Frames(5, 0.1);
  EXPECT_EQ(soldier->Heard, "shot shot shell ");
  Frames(3, 0.1);
  EXPECT_FALSE(soldier->IsPlaying("shoot", 1));
  EXPECT_EQ(soldier->GetClipLength("shoot"), 0.5f);
  EXPECT_EQ(soldier->GetClipLength("unknown"), 0);
  EXPECT_FLOAT_EQ(Extension::GetEventTime(soldier->Anim, "shoot", "shell"), 0.4f);

  const float time = Extension::PlayRand(soldier->Anim, "idle", 2);
  // A query without a layer must not find the clip that was put on layer 2. The returned start
  // lies within the clip's two seconds.
  EXPECT_FALSE(soldier->IsPlaying("idle"));
  EXPECT_TRUE(soldier->IsPlaying("idle", 2));
  EXPECT_GE(time, 0);
  EXPECT_LE(time, 2);
}

TEST_F(AnimObjectTest, StandsWhereItIsSorted) {
  // At (0.5, 1) this gives 1 - 100 = -99. At (0.25, 0) the half has to round to the even 0, not up
  // to 1.
  const Override order(Hooks::SortingOrder, [](Vec3 at) { return RoundToInt(2 * at.x) + RoundToInt(-100 * at.y); });
  soldier->SetPos({0.5f, 1});
  EXPECT_EQ(soldier->SortingOrder(), -99);
  soldier->SetPos({0.25f, 0});
  EXPECT_EQ(soldier->SortingOrder(), 0);

  soldier->Anim->ScaleX(1.5f);
  soldier->SetFlip(true);
  // Flipping to the side it already faces must change nothing. The width of 1.5 is kept and only
  // its sign turns.
  soldier->SetFlip(true);
  EXPECT_EQ(soldier->Anim->ScaleX(), -1.5f);
  EXPECT_TRUE(soldier->IsFlip());
}

TEST_F(AnimObjectTest, ItsSkeletonGoesWithItsLife) {
  const Ref<Skeleton> anim = soldier->Anim;
  soldier->Remove();
  // The skeleton stops at once, but the object is gone only after the next frame, when the
  // reference turns false.
  EXPECT_FALSE(anim->Running());
  Frames(1);
  EXPECT_FALSE(anim);
}

TEST_F(AnimObjectTest, SkinsAndSlotsDressIt) {
  soldier->SetSkin("medic");
  EXPECT_EQ(Shown("gun"), "pistol");
  soldier->SetSkin("nobody");
  EXPECT_EQ(Logged(), "Not found skin! [SkinName=nobody]\n");
  // An unknown skin is logged and the figure falls back to the default one.
  EXPECT_EQ(Shown("gun"), "rifle");

  const auto mix = std::make_shared<SkeletonSkin>();
  // Empty and unknown names are passed over and the rest are laid on top of each other: the body
  // comes from boss, the gun from medic.
  Extension::SetMixSkin(soldier->Anim, mix, std::vector<std::string>{"", "medic", "unknown", "boss"});
  EXPECT_EQ(Shown("body") + Shown("gun"), "bigpistol");
  EXPECT_EQ(Shown("hat"), "");
  EXPECT_TRUE(Extension::SetSlot(soldier->Anim, "hat", "hat"));
  EXPECT_TRUE(soldier->IsShowSlot("hat"));
  // A failed SetSlot does not keep the old picture but empties the slot.
  EXPECT_FALSE(Extension::SetSlot(soldier->Anim, "hat", "crown"));
  EXPECT_FALSE(soldier->IsShowSlot("hat"));

  Skeleton& other = Object::Create("other").Add<Skeleton>();
  other.Data(Data());
  Extension::SetMixSkin(&other, std::vector<std::string>{"", "medic", "boss"});
  EXPECT_EQ(other.Skin()->Name, "medic");
  // The mix bears medic's name but must be a skin of its own. Had boss been merged into the shared
  // medic, a body would be found here.
  EXPECT_EQ(Data()->FindSkin("medic")->Find(Data()->FindSlot("body"), "body"), nullptr);
  Extension::SetSlot(&other, "hat", "hat");
  Extension::Copy(soldier->Anim, other);
  // The soldier's hat was empty before, so the cap shows that the copy goes from the second
  // argument to the first.
  EXPECT_EQ(Shown("hat") + Shown("body"), "capbody");
}

TEST_F(AnimObjectTest, PicturesChangeOnOneFigureOnly) {
  Skeleton* const anim = soldier->Anim;
  Extension::ChangeAttachmentUV(anim, "gun", nullptr, "pistol");
  EXPECT_EQ(Shown("gun"), "pistol");
  Extension::ChangeAttachmentUV(anim, "hat", nullptr, "cap");
  // ChangeAttachmentUV only swaps the picture of something that is shown, so the empty hat slot
  // stays empty; ChangeAttachment fills it.
  EXPECT_EQ(Shown("hat"), "");
  Extension::ChangeAttachment(anim, "hat", "cap", {0, 1});
  EXPECT_EQ(Shown("hat") + Shown("gun"), "cappistol");
  EXPECT_EQ(Data()->FindSkin("default")->Find(Data()->FindSlot("gun"), "gun")->Picture->Name, "rifle");

  Extension::ChangeAttachmentPos(anim, "gun", {0.5f, -1});
  Extension::ChangeAttachmentScale(anim, "gun", {2, 2});
  const Vec3 at = Extension::GetAttackmentPos(anim, "gun");
  EXPECT_NEAR((at - Vec3(0.5f, -1)).Length(), 0, 1e-5);
  Extension::ChangeAttachmentUV(anim, "gun", nullptr, "unknown");
  // A picture that cannot be found is replaced by the one named Empty.
  EXPECT_EQ(Shown("gun"), "Empty");

  EXPECT_EQ(Extension::NewAttachment(*Data()->Pictures, eAttachmentType::Region, "Hats/cap").Name, "cap");
  EXPECT_THROW(Extension::NewAttachment(*Data()->Pictures, eAttachmentType::Mesh, "cap"), std::invalid_argument);
}

TEST_F(AnimObjectTest, SlotsCanBeSortedInTwoParts) {
  Skeleton* const anim = soldier->Anim;
  soldier->SetSkin("medic");
  Extension::SetSlot(anim, "hat", "hat");
  // The slots are drawn in the order body, hat, gun. Split at the hat, the first part draws one
  // picture at order 3, the second two at order 8.
  Extension::AddSeparator(anim, "hat", std::vector{3, 8});
  const auto parts = anim->Host().GetAllBelow<Drawable>();
  ASSERT_EQ(parts.size(), 2u);
  for (size_t i = 0; i < 2; ++i) {
    Counter counter;
    parts[i]->Draw(counter, {});
    EXPECT_EQ(counter.Pictures, i == 0 ? 1 : 2);
    EXPECT_EQ(parts[i]->SortingOrder, i == 0 ? 3 : 8);
  }
}

TEST_F(AnimObjectTest, BonesCarryObjects) {
  Skeleton* const anim = soldier->Anim;
  Object& root = soldier->Host();
  // Before the BoneFollowers are added, a bone below the root yields null, while the root's own
  // name yields the object passed in.
  EXPECT_EQ(Extension::SpawnBone(anim, "body", &root), nullptr);
  EXPECT_EQ(Extension::SpawnBone(anim, "root", &root), &root);
  anim->Host().Add<BoneFollowers>();
  Object& known = Object::Create("body", &root);
  Object* const hand = Extension::SpawnBone(anim, "body/hand", &root);
  ASSERT_TRUE(hand);
  // An object that already bears the name of a bone on the path is used as the parent instead of a
  // second one being made.
  EXPECT_EQ(hand->Parent(), &known);
}

TEST_F(AnimObjectTest, SpritesFadeAndKnowTheirMeasures) {
  Object& host = Object::Create("crate");
  SpriteObject& crate = host.Add<SpriteObject>();
  EXPECT_EQ(crate.GetWidth(), 0);
  SpriteRenderer& sprite = host.Add<SpriteRenderer>();
  sprite.Sprite = Data()->Pictures->Find("cap");
  // The picture is 90 pixels wide and 90 pixels make a unit. GetSpriteSize and SetDimensionsX
  // count 100 to the unit instead, so 250 becomes 2.5.
  EXPECT_EQ(crate.GetWidth(), 1);
  EXPECT_EQ(Extension::GetDefName(&sprite), "cap");
  EXPECT_EQ(Extension::GetCollectionName(&sprite), "Figure");
  EXPECT_EQ(Extension::GetCollectionName(&sprite, false), "Figure@2x");
  EXPECT_EQ(Extension::GetSpriteSize(sprite, true), Vec3(100, 50));
  Extension::SetDimensionsX(sprite, 250);
  EXPECT_EQ(sprite.Size, Vec2(2.5f, 0.5f));

  crate.Fade(0.5f, 1, 0);
  EXPECT_EQ(sprite.Tint.a, 1);
  Frames(2);
  EXPECT_NEAR(sprite.Tint.a, 0.8f, 0.11f);
  Frames(5);
  EXPECT_EQ(sprite.Tint.a, 0);
  // With no duration the end value applies at once, without a frame.
  crate.Fade(0, 0, 0.7f);
  EXPECT_EQ(sprite.Tint.a, 0.7f);
}

}  // namespace
