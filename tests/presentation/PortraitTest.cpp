/*
 * Checks how portraits are created, queued for drawing, looked up and removed, using rigs that
 * keep an id, an index and flags but draw nothing. The fixture pools a prefab for each kind of rig
 * and talks to the one shared manager. The manager switches portraits on and off as frames pass,
 * so the tests step frames and read whether a host is active. Removed rigs go back to the pool and
 * can return under another id, which the queue has to cope with.
 */
#include "core/object/ObjectPool.h"
#include "data/Hooks.h"
#include "presentation/portraits/CharRTManager.h"
#include "save/records/UserChar.h"
#include "tests/Content.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"

namespace {

template <class Kind>
class Rig : public Component, public Kind {
 public:
  std::string Id;
  int Index = 0;
  bool IsNPC = true;

  Object& GetSceneObject() override { return Host(); }
  std::shared_ptr<Texture> GetTexture() override { return nullptr; }
  // Gives the object back to the pool instead of destroying it, so a later Create may get this
  // same rig with its old fields.
  void Remove() override { ObjectPool::Despawn(&Host()); }
  std::string GetCharID() const override { return Id; }
  float PlayOnce(std::string_view) override { return 0; }
  void Reload() override {}
  bool ConfirmNPC() const override { return IsNPC; }
};

class TeamRig : public Rig<ITeamRT> {
 public:
  bool Custom = false;
  void Load(const Saved<UserChar>& data, int index) override {
    Id = data->CharID;
    Index = index;
    // A pooled rig still carries the flags of its last use, so both are set anew; SetCustom has to
    // come after Load to last.
    IsNPC = Custom = false;
  }
  void SetCustom(const std::vector<std::string>&) override { Custom = true; }
  bool IsCustom() const override { return Custom; }
};
COMPONENT(TeamRig);

class NPCRig : public Rig<INPCRT> {
 public:
  void Load(bool isNPC, const NPCInfo&, int grade, int index) override {
    IsNPC = isNPC;
    // The grade goes into the id so that a test can see which one reached the rig: 3 gives npc3.
    Id = "npc" + std::to_string(grade);
    Index = index;
  }
  void SetNode(Vec3, float) override {}
};
COMPONENT(NPCRig);

class MonsterRig : public Rig<IMonsterRT> {
 public:
  void Load(const MonsterInfo&, int index) override {
    Id = "monster";
    Index = index;
  }
};
COMPONENT(MonsterRig);

class PortraitTest : public SceneTest {
 protected:
  PortraitTest() {
    ObjectPool& pool = Object::Create("pool").Add<ObjectPool>();
    for (const std::string name : {"Team", "NPC", "Monster"}) {
      content.Write("Prefab/RT_" + name + ".xml", "<" + name + "Rig/>");
      pool.DataList.push_back({"Prefab/RT_" + name, 1});
    }
    pool.Load();
  }
  static Saved<UserChar> Char(const std::string& id) { return std::make_shared<UserChar>(UserChar::Create(id, 0)); }
  ICharRT* Member(const std::string& id, bool isUpdate = false) { return portraits.Create(Char(id), isUpdate); }
  static bool On(ICharRT* rt) { return rt->GetSceneObject().Active(); }

  const Content content;
  CharRTManager& portraits = CharRTManager::Inst();
};

TEST_F(PortraitTest, OneAfterTheOtherIsDrawn) {
  ICharRT *const a = Member("a"), *const drawnMeanwhile = Member("c"), *const b = Member("b", true);
  // Switched off by hand, so the test can see the queue turn b on for its turn and restore this
  // state afterwards.
  b->GetSceneObject().Active(false);
  Frames(1);
  EXPECT_TRUE(On(a));
  EXPECT_FALSE(On(b));
  Frames(1);
  EXPECT_FALSE(On(a));
  EXPECT_FALSE(On(drawnMeanwhile));
  EXPECT_TRUE(On(b));
  Frames(2);
  EXPECT_FALSE(On(b));  // as before

  ICharRT* found = nullptr;
  // The return value does not say whether a portrait was found: here it is false with b in found,
  // while unknown ids further down give true with a null pointer.
  EXPECT_FALSE(portraits.GetRT("b", true, false, found));
  EXPECT_EQ(found, b);
  Frames(1);
  EXPECT_TRUE(On(b));  // stays alive
  // On a low-spec device the same request lets b go dark again instead of keeping it on.
  const Override low(Hooks::IsLowSpec, [] { return true; });
  portraits.GetRT("b", true, false, found);
  Frames(1);
  EXPECT_FALSE(On(b));
}

TEST_F(PortraitTest, OneRemovedInTheQueueLeavesItsNextLifeAlone) {
  ICharRT *const a = Member("a"), *const b = Member("b");
  b->GetSceneObject().Active(false);
  portraits.UpdateFrame(*a, false);
  Frames(1);
  portraits.Remove(a);
  // Removing twice must count once; a second return to the pool could hand one rig to two
  // portraits.
  portraits.Remove(a);
  ICharRT* const next = Member("c", true);
  // The test needs the pool to return a's rig for c: an entry left in the queue from its life as a
  // would then switch on the wrong portrait.
  ASSERT_EQ(next, a);
  next->GetSceneObject().Active(false);
  Frames(1);
  EXPECT_FALSE(On(next));
  EXPECT_TRUE(On(b));
  Frames(2);
  EXPECT_FALSE(On(b));
  EXPECT_TRUE(On(next));  // its own turn
  Frames(2);
  EXPECT_TRUE(portraits.StackUpdateDatas.empty());

  portraits.UpdateFrame(*b, false);
  // Destroys the host while its update is still queued. The queue must drop that entry and go on
  // to the next, or it would not empty.
  b->GetSceneObject().DestroyNow();
  portraits.UpdateFrame(*next, true);
  Frames(4);
  EXPECT_TRUE(portraits.StackUpdateDatas.empty());
  EXPECT_EQ(portraits.Get("b"), nullptr);
}

TEST_F(PortraitTest, WhoIsShownDependsOnTheId) {
  // 2003 is of type Anim and gets a portrait; 2004 is known but a Prefab, and x is in no table, so
  // both end with a null pointer.
  const Tables tables{{"NPCInfo", {"NPCID=2003|NPCResourceType=Anim", "NPCID=2004|NPCResourceType=Prefab"}},
                      {"MonsterInfo", {"MonsterID=M10001|MonsterCamp=Wilder"}}};
  const Override grade(Hooks::NPCGrade, [](std::string_view, bool) { return std::optional<int>(3); });
  ICharRT* rt = nullptr;
  EXPECT_TRUE(portraits.GetRT("2003", false, true, rt));
  EXPECT_EQ(rt->GetCharID(), "npc3");
  // NPCRig hands back the flag it got in Load, so the manager passed false although the id came
  // from the NPC table.
  EXPECT_FALSE(rt->ConfirmNPC());
  for (const char* nobody : {"2004", "x"}) {
    EXPECT_TRUE(portraits.GetRT(nobody, false, false, rt));
    EXPECT_EQ(rt, nullptr);
  }
  EXPECT_TRUE(portraits.GetRT("M10001", false, false, rt));
  EXPECT_EQ(rt->GetCharID(), "monster");
  EXPECT_EQ(portraits.Index, 4);
  // Takes the monster away too, not just rigs made from NPCInfo.
  portraits.RemoveNPC();
  EXPECT_EQ(portraits.Get("monster"), nullptr);

  ICharRT* const plain = Member("a");
  // An ordinary and a custom portrait of one character live side by side. UseCustom decides which
  // of them Get returns, and once the custom team is gone Get finds the ordinary one again.
  ICharRT* const custom = portraits.CreateCustom(Char("a"), {"22001"});
  EXPECT_EQ(portraits.Get("a"), plain);
  portraits.UseCustom = true;
  EXPECT_EQ(portraits.Get("a"), custom);
  portraits.RemoveCustomTeam();
  EXPECT_EQ(portraits.Get("a"), plain);
  portraits.RemoveAll();
  EXPECT_EQ(portraits.NextIndex(), 10);
}

}  // namespace
