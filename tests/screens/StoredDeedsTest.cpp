// Whatever a player has achieved is in the save before the game could be killed, or at the latest when he leaves it.
#include "engine/base/Json.h"
#include "engine/device/App.h"
#include "save/User.h"
#include "tests/save/SaveFixture.h"
#include "tests/screens/FacilityFixture.h"

namespace {

// Progress is compared as JSON text: the data in memory against the stored save read back, both
// stripped by Lasting so that passing time alone can't make them differ.
class StoredDeeds : public FacilityFixture {
 protected:
  // Clocks, wounds and the way walked change without any deed.
  static std::string Lasting(UserData data) {
    data.TotalPlayTime = 0;
    data.RadarRemainTime = 0;
    data.GameTime = {};
    data.REvent = {};
    data.World.LastPos = {};
    data.World.Mobs.clear();
    data.Fogs.clear();
    // GetCount may find no counter for walking, and then there is nothing to reset.
    if (const auto walked = data.Goal.GetCount(eGoalType::Exploring)) walked->Count = 0;
    for (UserBuff& buff : data.BuffList) buff.RemainTime = 0;
    for (UserChar& member : data.CharList) member.HP = 0, member.BlockPoint = 0;
    return Json::Write(data);
  }
  // Writes the stored save out again after reading it, so both sides of a comparison come from the
  // same writer and differ in values, not in layout.
  static std::string OnDisk() {
    UserData stored;
    EXPECT_TRUE(Json::Read(SaveTest::Stored(), stored));
    return Lasting(stored);
  }
  static std::string FirstDifference(std::string_view a, std::string_view b) {
    // Starts up to 120 characters before the first mismatch, so that the names around it are
    // visible: a mismatch at 300 shows both texts from 180 to 420. It can't lie past the end of
    // the shorter text, so both substr calls get a valid start.
    const size_t at = std::ranges::mismatch(a, b).in1 - a.begin(), from = at < 120 ? 0 : at - 120;
    return std::string(a.substr(from, 240)) + "\n  and\n" + std::string(b.substr(from, 240));
  }

  // A window opened by a deed has to close on Back, or this loop doesn't end.
  void CloseAll() {
    while (UIWindow::TopWindow()) Run("key Back; wait 0.3");
  }
};

TEST_F(StoredDeeds, AreAllInTheSave) {
  enum Stored { AtOnce, OnLeaving };
  const struct {
    std::string_view Deed;
    Stored When;
    std::string_view Preparation, Steps;
  } deeds[] = {
      {"repair the workbench", AtOnce, "give 50001 90; give 50003 60", "use 2004; wait 0.3; tap action"},
      {"make something", AtOnce, "give 50001 99; give 50003 99; give 50004 99; give 50011 99",
       "use 2004; wait 0.3; tap action"},
      {"upgrade a weapon", AtOnce, "equip 10001 10003",
       "tap backpack; wait 0.3; tap weapon/weapon/btn; wait 0.3; tap TXT_UPGRADE; wait 0.3; tap info/action"},
      {"take a weapon apart", AtOnce, "give 10001",
       "tap backpack; wait 0.3; cell 10001; wait 0.3; tap btnNode/disassemble; wait 0.3; tap oKBtn"},
      {"cook", AtOnce, "facility 2002 2; give 44001 8", "use 2002; wait 0.3; tap action"},
      {"load the mortar", AtOnce, "facility 2009 1 0; give 50011 5; give 50004 40",
       "use 2009; wait 0.3; tap itemCharge; tap paidCharge"},
      {"buy", AtOnce, "give 70001 99", "tap btnShop; wait 0.3; tap btnItem; wait 0.3; tap TXT_SHOP_BUY"},
      {"restock the shop", AtOnce, "", "tap btnShop; wait 0.3; tap TXT_SHOP_PAY_RESET; wait 0.3; tap useItemBtn"},
      {"develop the walker", AtOnce, "give 51001 10; give 51013 19; give 51002 25; give 51011 5; give 50013 50",
       "use 3101; wait 0.3; key Back; wait 0.3; use 2008; wait 0.3; tap action"},
      {"claim a goal", OnLeaving, "", "tap btnGoal; wait 0.3; tap reward"},
      {"learn a skill", OnLeaving, "level 5", "tap btnSkillUp; wait 0.3; tap skillInfoBottom/action"},
      {"put on a vest", OnLeaving, "give 22007", "tap backpack; wait 0.3; cell 22007; wait 0.3; tap btnNode/equip"},
      {"sleep", OnLeaving, "", "use 2001; wait 0.3; tap action; wait 6"},
      {"begin a mission", AtOnce, "", "mission M0021"},
      {"go out", AtOnce, "", "move Zone_X10Y15; wait 1"},
  };
  Run("taught; done M0000 M0001 M0002 Found_10002 Found_10003 Found_10004 Join_4001 M0019-1 M0019-2 M0020 M0023 "
      "Repaired_3101;"
      "facility 2008 1; facility 3101 1");
  Game.Enter(Camp, {7.8f, 5.3f});
  Game.Pass(1);
  // The deeds share one game, so each starts with what the earlier ones left behind. The one that
  // moves to another zone stands last, after those that use things in the camp.
  for (const auto& [deed, when, preparation, steps] : deeds) {
    SCOPED_TRACE(deed);
    Run(preparation);
    // Puts the gifts of the preparation into `before`, so that a later difference comes from the
    // steps.
    ASSERT_TRUE(USER::SAVE(true));
    const std::string before = OnDisk();
    EXPECT_NO_THROW(Run(steps));
    // Deeds marked AtOnce skip this, so a save that is written only on leaving would fail them.
    if (when == OnLeaving) App::Background(true);
    const std::string now = Lasting(USER::Data()), stored = OnDisk();
    // Without this, steps that did nothing would pass, as memory and save would still agree.
    EXPECT_NE(now, before) << "nothing has been done";
    EXPECT_TRUE(now == stored) << FirstDifference(now, stored);
    if (when == OnLeaving) App::Background(false);
    CloseAll();
  }
}

}  // namespace
