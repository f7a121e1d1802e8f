/*
 * Feeds the saved game good, damaged, missing and foreign documents and checks the running state
 * as well as what is left on disk. A test puts a text where the save lies, calls Start to play the
 * next launch, changes USER::Data() and saves, and then starts again to see what survived.
 * UserData is the save itself, UserData.1 the newest copy and UserData.2 the one before it;
 * User::KeepEarlierSaves moves them along. A text that was set aside carries the UTC milliseconds
 * in its name, so tests move the clock on by one before TakeCopy or StartAnew to give it a name of
 * its own.
 */
#include <filesystem>

#include "data/squad/FormationInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "engine/base/Json.h"
#include "engine/device/App.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "save/Hooks.h"
#include "save/User.h"
#include "save/items/UserItemData.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"

namespace {

using UserTest = SaveTest;
using UserDeathTest = SaveTest;

// A space follows each ID, the last one too, so one comparison with "R1 V1 " checks both the items
// and their order.
std::string Worn(std::string_view character) {
  std::string ids;
  for (const auto& item : USER::Inventory().GetItems(character)) ids += item->ID + " ";
  return ids;
}

// The clock of a saved game tells which one it is.
double ClockOf(std::string_view key) {
  // Reading into a separate UserData leaves the running game alone, so copies can be inspected in
  // the middle of a test.
  UserData saved;
  EXPECT_TRUE(Json::Read(SaveTest::Stored(key), saved)) << key;
  return saved.GameTime.TotalTime;
}

// Marks the running game with a clock and stores it, so that ClockOf can later tell which save
// ended up under which name. A save that is refused fails the test here already.
void SaveAt(double clock) {
  USER::Data().GameTime.TotalTime = clock;
  EXPECT_TRUE(USER::SAVE(true));
}

TEST_F(UserTest, ANewGameIsReadyToPlayAndReadsBackTheSame) {
  const UserData& data = Start().Data;
  EXPECT_TRUE(data.Initialized);
  EXPECT_EQ(data.FormationID, "F1");
  EXPECT_EQ(data.GameTime.RemainTime, 900);
  EXPECT_EQ(data.FireTypeData()->FireTypeID(), "FT1003");
  ASSERT_EQ(data.CharList.size(), 3u);
  EXPECT_EQ(USER::GetTeam(1)->CharID, "10001");
  EXPECT_EQ(USER::GetChar("10001")->Level, 1);
  EXPECT_FALSE(USER::GetChar("10008")->IsUnlock());
  EXPECT_EQ(Worn("10001"), "R1 V1 ");
  EXPECT_EQ(Worn("10008"), "P1 S1 ");
  EXPECT_EQ(USER::Inventory().GetTotalCount("R1", eStorageType::All), 1);

  // Nothing has called SAVE yet, so the first start itself has stored the game. The beginning of
  // the text pins the data version and the order of the first fields.
  const std::string document = Stored();
  EXPECT_TRUE(document.starts_with(R"({"DataVersion":5,"Initialized":true,"TotalPlayTime":0,)")) << document;
  EXPECT_NE(document.find(R"("LastPos":{"x":0,"y":0,"z":0})"), document.npos);
  // A second start has to read the document and leave the same bytes behind, which shows that a
  // round trip neither drops nor adds a field.
  Start();
  EXPECT_EQ(Stored(), document);
}

TEST_F(UserTest, OldDocumentsAreMadeWhole) {
  // There is no DataVersion, GameTime or Tutorial here, so what is checked below for them is
  // filled in by the start. 10002 is listed second but has TeamSlot 1, so he comes first in the
  // team. Items 4 and 6 both belong to 10001, and of these he keeps the rifle.
  Store(R"({"CharList":[{"CharID":"10001","Level":7,"TeamSlot":2},{"CharID":"10002","Level":12,"TeamSlot":1}],
            "Gone":{"a":[1]},"Initialized":true,"Story":{"Missions":[{"ID":"M0001","State":2},{"ID":"M0002","State":1}]},
            "Inventory":{"Items":[{"Key":4,"ID":"R1"},{"Key":6,"ID":"S1"},{"Key":7,"ID":"R1"}],"LastItemKey":8,
                         "OwnerChars":[{"Key":4,"Value":"10001"},{"Key":6,"Value":"10001"}],
                         "Weapons":[{"Key":4}]}})");
  UserData& data = Start().Data;
  EXPECT_EQ(USER::GetTeams().front()->CharID, "10002");
  EXPECT_EQ(data.HelpCheckList.size(), 0u);
  EXPECT_TRUE(data.IsRevive);
  EXPECT_EQ(data.GameTime.RemainTime, 900);
  EXPECT_TRUE(data.Tutorial.IsDone(eTutorialType::Interaction_EmergencyKit));
  EXPECT_FALSE(data.Tutorial.IsDone(eTutorialType::Interaction_Map));
  EXPECT_EQ(Worn("10001"), "R1 ") << "a shield and a rifle need three hands";
  EXPECT_EQ(Worn("10008"), "P1 S1 ") << "a newcomer brings his things";
  // The newcomer gets level 7, which is that of 10001, and not the 12 of 10002.
  EXPECT_EQ(USER::UnlockChar("10008", 3)->Level, 7);
}

TEST_F(UserTest, ProgressThatCannotBeReadIsNeverLost) {
  Start();
  const std::string good = Stored();
  // Valid JSON is not enough: null, an empty object or an error message must count as unreadable
  // too, or a new game would be written over it. 1e40 is too large for a float and spoils the
  // whole document, whereas the 1e30 in DamageWithinADocumentDoesNoHarm fits and is merely
  // replaced.
  const std::string documents[] = {"null",
                                   "{}",
                                   "[]",
                                   R"({"error":"denied"})",
                                   good.substr(0, good.size() / 2),
                                   R"({"CharList":5})",
                                   R"({"CharList":[{"CharID":"10001","Level":"high"}]})",
                                   R"({"World":{"LastPos":{"x":1e40}}})"};
  // These two are raw file contents. The documents go through Store first and are then read back
  // as raw text, so that the comparisons below are about the exact bytes in the file.
  std::vector<std::string> texts{"", "no text of ours"};
  for (const std::string& document : documents) {
    Store(document);
    texts.push_back(*Files::Read("preferences/UserData"));
  }
  for (const std::string& text : texts) {
    Files::Write("preferences/UserData", text);
    User& user = Start();
    EXPECT_TRUE(user.IsUnreadable()) << text;
    // Both an explicit save and quitting would write, and neither may touch a file that couldn't
    // be read.
    USER::SAVE(true);
    App::Quitting()();
    EXPECT_EQ(Files::Read("preferences/UserData"), text);
    EXPECT_EQ(USER::ToJson(), "") << "nor may it replace a good copy in the cloud";

    // The name of the text that is set aside ends in the current millisecond. Without this step
    // two rounds of the loop would use the same name.
    Time::FixUtc(Time::UtcMs() + 1);
    EXPECT_TRUE(user.StartAnew());
    EXPECT_EQ(Files::Read("preferences/UserData-" + std::to_string(Time::UtcMs())), text);
    EXPECT_FALSE(Start().IsUnreadable());
  }
}

TEST_F(UserTest, ThePlayerLearnsThatTheDiskTakesNothing) {
  // Static, so that the lambda can reach it without a capture.
  static std::string told;
  const Override notice(Hooks::NoticeFail, [](std::string_view text, bool) { told = text; });
  Start();
  const std::string before = Stored();
  // A file is first written under its name with ".new" and then renamed. A directory of that name
  // makes the write fail before the old save is touched.
  const auto inTheWay = std::filesystem::path(Files::Folder()) / "preferences/UserData.new";
  std::filesystem::create_directory(inTheWay);
  // The 4 stays in memory when the save fails, so the later SAVE can still bring it to disk.
  USER::Data().TotalPlayCount = 4;
  EXPECT_FALSE(USER::SAVE(true));
  EXPECT_EQ(told, "TXT_SAVE_FAILED");
  EXPECT_EQ(Stored(), before);

  std::filesystem::remove(inTheWay);
  told.clear();
  EXPECT_TRUE(USER::SAVE(true));
  EXPECT_EQ(told, "");
  EXPECT_EQ(Start().Data.TotalPlayCount, 4);
}

TEST_F(UserTest, DamageWithinADocumentDoesNoHarm) {
  // Here the JSON has the right types but impossible values, so the document is read and repaired
  // piece by piece instead of being refused. The delimiter "json" is needed because the pins
  // contain a bracket followed by a quote, which would end a plain raw string.
  Store(R"json({
    "CharList":[{"CharID":"10001","Level":3,"WeaponSlot":9,"WMList":[{"ID":"AR","Level":-2000000000}]},
                {"CharID":"Nobody","Level":2}],"FormationID":"Gone","AdsEndTime":9000000000000000,
    "Option":{"Spec":99,"Language":-3},"Tutorial":{"CheckList":[99,3]},
    "Event":{"Datas":[{"Type":99,"DialogueID":"D"}]},"GameTime":{"Type":7,"RemainTime":1e300},
    "World":{"LastMapID":"","LastPos":{"x":1e30},"Pins":[{"MapID":"Z","Pos":"(inf, x)"},{"MapID":"Z","Pos":"(1"}],
             "Items":[{"MapID":"Zone_1","Key":1,"IsClear":true},{"MapID":"Zone_1","Key":3,"IsClear":true}]},
    "Goal":{"DataList":[{"ID":"Gone","Level":3}],"CountList":[{"Type":99,"Count":1e300}]},
    "BuffList":[{"ID":"Gone","Owner":"Team","RemainTime":5}],"NPCList":[{"ID":"Gone","Grade":2}],
    "GoliathNPCList":[{"ID":"Gone"}],"Combat":{"CPList":[{"ID":"C1","Value":1e38},{"ID":"Gone","Value":7}]}
  })json");
  const UserData& data = Start().Data;
  EXPECT_FALSE(User::Inst().IsUnreadable());
  EXPECT_EQ(USER::GetTeam(1)->CharID, "10001") << "somebody has to lead";
  EXPECT_EQ(USER::GetTeam(1)->WeaponSlot, 0);
  EXPECT_EQ(USER::GetTeam(1)->GetWMLevel("AR"), 0);
  EXPECT_EQ(data.FormationData(), nullptr);
  EXPECT_EQ(data.Option.Spec, eSpec::VERYHIGH);
  // Of 99 and 3 just the known entry remains; the unknown one doesn't take the rest of the list
  // with it.
  EXPECT_EQ(data.Tutorial.CheckList, std::vector{eTutorialType::Interaction_EmergencyKit});
  EXPECT_FALSE(data.Event.IsDone(eEventType::Opening_1));
  EXPECT_EQ(data.GameTime.RemainTime, 900);
  // An end far in the future is cut to at most five minutes from now, 300,000 ms.
  EXPECT_LE(data.AdsEndTime, Time::UtcMs() + 300'000);
  EXPECT_EQ(data.World.LastMapID, "1");
  EXPECT_EQ(data.World.LastPos, Vec3());
  for (const UserPin& pin : data.World.Pins) EXPECT_EQ(pin.GetPos(), Vec2());
  // Both items lie in Zone_1 and differ in their key; one of the two keys has no place on the map.
  EXPECT_EQ(data.World.Items.size(), 1u) << "the map has no such place any more";
  EXPECT_FALSE(data.Goal.GetData("Gone"));
  EXPECT_EQ(data.Combat.GetCPValue("C1"), 100);

  // The repaired document has to be stable: starting from it once more changes nothing.
  const std::string document = Stored();
  Start();
  EXPECT_EQ(Stored(), document);

  // Read as milliseconds this lies more than 3,000 years before 1970. The start turns it into 0.
  Store(R"({"Initialized":true,"AdsEndTime":-100000000000000})");
  EXPECT_EQ(Start().Data.AdsEndTime, 0) << "no date has this time";
}

TEST_F(UserTest, NoNumberKeepsThePlayerFromGoingOn) {
  // The counts are so far below zero that playing could hardly bring them back up, hence the
  // expected zeros. LastItemKey is 2^53 - 1, the last point up to which a double tells all whole
  // numbers apart, and an item added after it must still survive a save.
  Store(R"json({"Initialized":true,"CharList":[{"CharID":"10001","WMList":[{"ID":"AR","Exp":-1000000000}]}],
    "GameTime":{"TotalTime":1e15},"Goal":{"DataList":[{"ID":"G1","Level":-7}],"CountList":[{"Type":0,"Count":-1e9}]},
    "MissionCounter":{"DataList":[{"Type":0,"Value":"V","Count":-1e9}]},"Inventory":{"LastItemKey":9007199254740991},
    "World":{"Day":-1000,"Mobs":[{"MapID":"Zone_1","Key":1,"MobID":"Wolf","SpawnDay":3}]}})json");
  User::KeepEarlierSaves();
  UserData& data = Start().Data;
  EXPECT_EQ(USER::GetTeam(1)->GetWM("AR", false)->Exp, 0);
  EXPECT_EQ(data.Goal.GetData("G1")->Level, 0);
  EXPECT_EQ(data.Goal.CountList[0].Count, 0);
  EXPECT_EQ(data.MissionCounter.GetCount(eMissionType{0}, "V", {}, true), 0);
  // Counted on from -1000, the day would stay far below SpawnDay 3 and the wolf would not be from
  // an earlier day for a thousand days to come.
  ++data.World.Day;
  data.World.CleanUpMob({}, false);
  EXPECT_TRUE(data.World.Mobs.empty()) << "a new day brings the dead back";

  USER::AddItem("R1", 2, 0, 0);
  // Near 1e15 neighbouring doubles lie 0.125 apart, so adding 0.02 to the stored clock would give
  // the same number. KeepEarlierSaves would then take the save for one that wasn't played.
  SaveAt(data.GameTime.TotalTime + 0.02);  // a frame
  User::KeepEarlierSaves();
  EXPECT_EQ(Stored("UserData.1"), Stored()) << "the clock tells that it was played";
  Start();
  EXPECT_EQ(USER::Inventory().GetTotalCount("R1", eStorageType::All), 2);
}

TEST_F(UserTest, TheAcceptedCopyFromTheCloudIsTakenOnce) {
  static std::string offered, stamp;
  // The exchange empties the offer as it is taken, so the next Start finds nothing unless the test
  // sets a new one.
  const Override take(Hooks::TakeLoadedData, [] { return std::exchange(offered, ""); });
  const Override set(Hooks::SetUserData, [](std::string_view root, std::string_view path, const std::string& json) {
    stamp = std::string(root) + "/" + std::string(path) + "=" + json;
  });
  const Override clock(Hooks::ServerMs, []() -> int64_t { return 1234; });
  Start().Data.TotalPlayCount = 1;
  USER::SAVE(true);
  // Three offers that must be refused come first: a count that isn't a number, a document with
  // nothing but a stamp, and one of more than 30 million characters. The local count of 1 has to
  // outlive them all.
  offered = R"({"Initialized":true,"TotalPlayCount":"many"})";
  EXPECT_EQ(Start().Data.TotalPlayCount, 1);
  offered = R"({"ServerLoadedTime":9})";
  EXPECT_EQ(Start().Data.TotalPlayCount, 1) << "there is only the stamp";
  offered = R"({"Initialized":true,"MonologueList":[")" + std::string(30'000'000, 'a') + R"("]})";
  EXPECT_EQ(Start().Data.TotalPlayCount, 1) << "once stored, it couldn't be read again";
  offered = R"({"Initialized":true,"TotalPlayCount":2})";
  EXPECT_EQ(Start().Data.TotalPlayCount, 2);
  EXPECT_NE(Stored("UserData.1").find(R"("TotalPlayCount":1,)"), std::string::npos) << "what it has replaced is kept";
  EXPECT_EQ(stamp, "userDatas/ServerLoadedTime=1234");
  // Nothing is offered this time, so the 2 must come from the disk, together with the server's
  // time as its stamp.
  EXPECT_EQ(Start().Data.TotalPlayCount, 2);
  EXPECT_EQ(USER::Data().ServerLoadedTime, 1234);

  // The local save is unreadable when the offer arrives. The cloud's copy may still take its
  // place, but the damaged text has to be put aside first.
  Files::Write("preferences/UserData", "damaged");
  offered = R"({"Initialized":true,"TotalPlayCount":3})";
  EXPECT_EQ(Start().Data.TotalPlayCount, 3);
  EXPECT_EQ(Files::List("preferences").size(), 3u) << "the damaged text is kept as well";
  EXPECT_EQ(Start().Data.TotalPlayCount, 3);
}

TEST_F(UserTest, LeavingTheGameSavesAndCountsTheTimeOnce) {
  Start();
  // Reads the time from the disk and not from memory, so it shows what going to the background has
  // really stored.
  const auto played = [] {
    App::Background(true);
    App::Background(false);
    UserData stored;
    EXPECT_TRUE(Json::Read(Stored(), stored));
    return stored.TotalPlayTime;
  };
  Frames(5, 1);
  const float first = played();
  Start();
  Frames(3, 1);
  // The second session adds its three seconds once. Adding the earlier session again, or counting
  // both on leaving and on coming back, would give more.
  EXPECT_FLOAT_EQ(played(), first + 3);
  USER::Data().TotalPlayCount = 5;
  // Quitting must save without a trip to the background before it.
  App::Quitting()();
  EXPECT_EQ(Start().Data.TotalPlayCount, 5);
}

TEST_F(UserTest, EarlierFoldersAskTheSaveOnceThereIsOne) {
  // Without a game the hooks answer with plain defaults. They must not create the User on the way,
  // which the check of IsValid proves.
  EXPECT_FALSE(Hooks::NPCGrade("2001", true));
  EXPECT_EQ(Hooks::MaxCharLv(), 1);
  EXPECT_FALSE(User::IsValid()) << "asking alone begins no game";

  Start();
  // The values change after the hooks were first asked, so an answer remembered from then, such as
  // the level 1 above, would be noticed.
  USER::GetChar("10001")->Level = 4;
  USER::Option().Language = eLanguage::POL;
  USER::GetChallenge("C1", true)->Clear();
  USER::Data().World.GetMob("Zone_1", 1, 0, 0, "Wolf", {}, true)->OnDie();
  EXPECT_EQ(Hooks::NPCGrade("2001", true), 1);
  EXPECT_EQ(Hooks::MaxCharLv(), 4);
  EXPECT_EQ(Hooks::Language(), eLanguage::POL);
  EXPECT_EQ(Hooks::ChallengesDone(), 1);
  EXPECT_TRUE(Hooks::IsMobDead("Wolf"));
  EXPECT_FALSE(Hooks::IsMobDead("Boss"));
  EXPECT_EQ(Hooks::DroneSkin("3001"), "");
  EXPECT_TRUE(USER::GetDroneNPC("3001", false)) << "whoever looks at a drone makes it known";
}

// The program ends at that step of the first file that it writes.
void EndAt(Files::WriteStep step, void (*write)()) {
  // EXPECT_EXIT runs its statement in a child process, so what write changes in memory is gone
  // afterwards and just the files remain. std::_Exit skips destructors and exit handlers, as a
  // sudden end would. If the step is never reached, the child doesn't leave with code 7 and the
  // test fails.
  static Files::WriteStep last;
  last = step;
  EXPECT_EXIT(
      {
        Files::onWriteStep = [](Files::WriteStep now) {
          if (now == last) std::_Exit(7);
        };
        write();
      },
      testing::ExitedWithCode(7), "");
}

TEST_F(UserDeathTest, AnEndAtAnyMomentLeavesAGoodSave) {
  using enum Files::WriteStep;
  // The rename is the moment at which the new save counts. An end before it leaves the old count
  // of 1, an end after it the new count of 2.
  for (const auto& [step, left] : {std::pair{BeforeWrite, 1}, {BeforeRename, 1}, {AfterRename, 2}}) {
    Start().Data.TotalPlayCount = 1;
    USER::SAVE(true);
    EndAt(step, [] {
      USER::Data().TotalPlayCount = 2;
      USER::SAVE(true);
    });
    EXPECT_EQ(Start().Data.TotalPlayCount, left);
    EXPECT_FALSE(User::Inst().IsUnreadable());
  }
}

TEST_F(UserDeathTest, AnEndWhileTheSaveIsCopiedCostsNoCopy) {
  using enum Files::WriteStep;
  Start();
  SaveAt(1);
  User::KeepEarlierSaves();
  // Before the first round UserData.1 has clock 1. The round with clock 2 is cut off while
  // copying, and the next call must finish with 2 in UserData.1 and 1 in UserData.2. Had the
  // broken attempt already lost or shifted a copy twice, UserData.2 would not be exactly one
  // behind.
  for (const auto& [step, clock] : {std::pair{BeforeWrite, 2}, {BeforeRename, 3}, {AfterRename, 4}}) {
    SaveAt(clock);
    EndAt(step, User::KeepEarlierSaves);
    User::KeepEarlierSaves();
    EXPECT_EQ(ClockOf("UserData.1"), clock);
    EXPECT_EQ(ClockOf("UserData.2"), clock - 1);
  }
}

TEST_F(UserTest, ASaveMayLieBehindALink) {
  const std::string save = Files::Folder() + "/preferences/UserData", elsewhere = Files::Folder() + "/elsewhere";
  Start();
  // The file moves away and a link takes its name. Renaming the new save onto the link would
  // replace it and leave the real file old, so the write has to follow it.
  std::filesystem::rename(save, elsewhere);
  std::filesystem::create_symlink(elsewhere, save);
  SaveAt(5);
  EXPECT_TRUE(std::filesystem::is_symlink(save));
  EXPECT_EQ(ClockOf("UserData"), 5);
  User::KeepEarlierSaves();

  // Both ways out of a damaged save must keep the link too. TakeCopy brings back clock 5 from the
  // copy made above, StartAnew begins at 0.
  for (const auto& [choose, clock] : {std::pair{&User::TakeCopy, 5}, {&User::StartAnew, 0}}) {
    Files::Write("elsewhere", "damaged");
    Time::FixUtc(Time::UtcMs() + 1);
    EXPECT_TRUE((Start().*choose)());
    EXPECT_EQ(Start().Data.GameTime.TotalTime, clock);
    EXPECT_TRUE(std::filesystem::is_symlink(save));
    EXPECT_EQ(std::filesystem::read_symlink(save), elsewhere);
    EXPECT_EQ(Files::Read("preferences/UserData-" + std::to_string(Time::UtcMs())), "damaged");
  }
  std::filesystem::remove(save);
  // The target can't be reached, as when its disk isn't mounted. That has to count as an
  // unreadable save and not as a new player, or the link would be replaced by a new game.
  std::filesystem::create_symlink("/unmounted/UserData", save);
  EXPECT_TRUE(Start().IsUnreadable());
  EXPECT_TRUE(std::filesystem::is_symlink(save));
  std::filesystem::remove(save);
}

TEST_F(UserTest, GoodCopiesOutliveADamagedSave) {
  // The order is that of a launch: copies are made from what the last session left, before Start
  // can write anything.
  const auto begin = []() -> User& {
    User::KeepEarlierSaves();
    return Start();
  };
  for (const double clock : {10, 20, 30}) {
    begin();
    SaveAt(clock);
  }
  // The save with clock 30 is copied on the first of these starts. The other two find the same
  // clock and must not push 20 out of UserData.2.
  for (int i = 0; i < 3; ++i) begin();
  EXPECT_EQ(ClockOf("UserData.1"), 30);
  EXPECT_EQ(ClockOf("UserData.2"), 20) << "what wasn't played takes no place";

  Files::Write("preferences/UserData", "damaged");
  // If a damaged save were copied, three starts would be enough to push out both good copies.
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(begin().IsUnreadable());
  // With the newest copy damaged as well, TakeCopy has to go on to UserData.2, which has clock 20.
  Files::Write("preferences/UserData.1", "damaged too");
  ASSERT_TRUE(User::HasCopy());
  Time::FixUtc(Time::UtcMs() + 1);
  EXPECT_TRUE(User::Inst().TakeCopy());
  // Quitting after TakeCopy must not write the state from before over the copy that was just
  // taken.
  App::Quitting()();
  EXPECT_EQ(begin().Data.GameTime.TotalTime, 20);
  EXPECT_FALSE(User::Inst().IsUnreadable());
  EXPECT_EQ(Files::Read("preferences/UserData-" + std::to_string(Time::UtcMs())), "damaged");
  EXPECT_EQ(ClockOf("UserData.1"), 20);

  Files::Write("preferences/UserData", "damaged");
  Time::FixUtc(Time::UtcMs() + 1);
  EXPECT_TRUE(begin().StartAnew());
  begin();
  EXPECT_EQ(ClockOf("UserData.1"), 0) << "a new game has copies from its first start on";
}

// The player may have lost it, or the program may have ended while a copy was taking its place.
TEST_F(UserTest, ASaveThatIsGoneGivesWayToItsCopy) {
  // Plays and copies a session, removes the save, and then starts and quits three times. None of
  // these rounds may write a new game or use up the copy, so the player can still choose
  // afterwards.
  const auto lose = [](double clock) {
    Start();
    SaveAt(clock);
    User::KeepEarlierSaves();
    Files::Remove("preferences/UserData");
    for (int i = 0; i < 3; ++i) {
      User::KeepEarlierSaves();
      EXPECT_TRUE(Start().IsUnreadable());
      App::Quitting()();
    }
    Time::FixUtc(Time::UtcMs() + 1);
  };
  EXPECT_FALSE(Start().IsUnreadable()) << "a new player has lost nothing";
  lose(10);
  EXPECT_TRUE(User::Inst().TakeCopy());
  EXPECT_EQ(Start().Data.GameTime.TotalTime, 10);
  lose(20);
  EXPECT_TRUE(User::Inst().StartAnew());
  EXPECT_EQ(Start().Data.GameTime.TotalTime, 0);
  EXPECT_FALSE(User::Inst().IsUnreadable());
}

TEST_F(UserTest, ANewerVersionsSaveIsLeftToIt) {
  // The first test shows 5 as the present version. CharList has a form that can't be read here, so
  // the version has to be recognised although the rest fails.
  const std::string newer = R"({"DataVersion":6,"Initialized":true,"CharList":"in another form"})";
  Store(newer);
  EXPECT_TRUE(Start().IsUnreadable());
  EXPECT_TRUE(User::Inst().IsFromNewerVersion());
  EXPECT_FALSE(User::HasCopy());
  App::Quitting()();
  EXPECT_EQ(Stored(), newer);

  // Now the newer document exists as a copy alone. It is still recognised, and quitting may not
  // create a save beside it.
  std::filesystem::rename(Files::Folder() + "/preferences/UserData", Files::Folder() + "/preferences/UserData.1");
  EXPECT_TRUE(Start().IsFromNewerVersion()) << "a copy is all that is left";
  App::Quitting()();
  EXPECT_FALSE(Preferences::Has("UserData"));
  EXPECT_TRUE(User::Inst().StartAnew());
  EXPECT_FALSE(Start().IsFromNewerVersion());
}

// A later version may have them again, so that nothing is lost by a name that changes.
TEST_F(UserTest, WhatTheTablesLackStaysInTheSaveUnseen) {
  // These are parts of the text as the game writes it. Some hold fields that the document below
  // lacks, such as "Exp":0, so the unknown entries are really written anew and not just left lying
  // in an untouched file.
  const std::string_view unknown[] = {R"({"CharID":"Gone","Level":9,"Exp":0,"TeamSlot":1,)",
                                      R"("SkillList":[{"ID":"Gone","Level":2}])",
                                      R"({"ID":"GoneBuff",)",
                                      R"({"ID":"GoneNPC","Grade":3,)",
                                      R"({"ID":"GonePoints","Value":7})",
                                      R"("MobID":"GoneMob")",
                                      R"({"ID":"GoneFind","Count":2,)",
                                      R"({"Key":50,"ID":"GoneItem",)"};
  Store(R"json({"Initialized":true,
    "CharList":[{"CharID":"Gone","Level":9,"TeamSlot":1},{"CharID":"10001","SkillList":[{"ID":"Gone","Level":2}]}],
    "BuffList":[{"ID":"GoneBuff","Owner":"Team","RemainTime":5}],"NPCList":[{"ID":"GoneNPC","Grade":3}],
    "Goal":{"DataList":[{"ID":"GoneGoal","Level":3}]},"Combat":{"CPList":[{"ID":"GonePoints","Value":7}]},
    "World":{"Mobs":[{"MapID":"Zone_1","Key":1,"MobID":"GoneMob","HP":5,"SpawnDay":9}],
      "GatheringObjs":[{"MapID":"Zone_1","Key":2,"Items":[{"ID":"GoneFind","Count":2},{"ID":"R1","Count":1}],"Open":true}]},
    "Inventory":{"Items":[{"Key":50,"ID":"GoneItem"}]}})json");
  // The second round starts from what the first has stored, so entries that were kept for one
  // start but lost on the next would show.
  for (int starts = 0; starts < 2; ++starts) {
    const UserData& data = Start().Data;
    EXPECT_EQ(USER::GetTeam(1)->CharID, "10001");
    EXPECT_EQ(USER::GetChar("10001")->UsedSkillPoint(), 0);
    EXPECT_EQ(data.CharList.size(), 3u);
    EXPECT_TRUE(data.BuffList.empty() && data.NPCList.empty() && data.World.Mobs.empty());
    // The find had two items. The game sees R1 alone, while GoneFind stays in the text.
    ASSERT_EQ(data.World.GatheringObjs[0].Items.size(), 1u);
    EXPECT_EQ(data.World.GatheringObjs[0].Items[0].ID, "R1");
    EXPECT_FALSE(USER::GetChar("Gone") || data.Goal.GetData("GoneGoal") || data.Combat.GetCP("GonePoints"));
    for (const std::string_view part : unknown) EXPECT_NE(Stored().find(part), std::string::npos) << part;
    EXPECT_EQ(Stored().find("GoneGoal"), std::string::npos) << "a goal that is dropped is not kept";
  }
}

TEST_F(UserTest, WithoutRoomForANewCopyTheEarlierOneStays) {
  Start();
  SaveAt(5);
  User::KeepEarlierSaves();
  SaveAt(6);
  // Every write to /dev/full fails for lack of space. As the link has the name under which the new
  // copy is first written, the copy of clock 6 can't be made, and that of clock 5 must still be
  // there.
  std::filesystem::create_symlink("/dev/full", Files::Folder() + "/preferences/UserData.1.new");
  User::KeepEarlierSaves();
  EXPECT_EQ(ClockOf("UserData.2"), 5);
}

TEST_F(UserTest, OnAFullDiskTheSaveComesBeforeItsCopies) {
  using Names = std::vector<std::string>;
  static const Names files{"UserData", "UserData.1", "UserData.2"};
  static size_t room;  // for so many files beside the one that is written
  Start();
  for (const char* const copy : {"UserData.1", "UserData.2"}) Files::Write(std::string("preferences/") + copy, "copy");
  // Plays a disk with limited room. Before a write it counts the files, and if there are more than
  // room, it links the temporary name to /dev/full so that the write fails. The old link is
  // removed first, so that a retry after a copy was deleted can succeed.
  Files::onWriteStep = [](Files::WriteStep step) {
    if (step != Files::WriteStep::BeforeWrite) return;
    const bool isFull = Files::List("preferences").size() > room;
    for (const std::string& file : files) {
      const std::string fresh = Files::Folder() + "/preferences/" + file + ".new";
      std::filesystem::remove(fresh);
      if (isFull) std::filesystem::create_symlink("/dev/full", fresh);
    }
  };
  room = 0;  // No copy can help, so none is lost.
  for (int i = 0; i < 3; ++i) EXPECT_FALSE(USER::SAVE(true));
  // With room for three the save fits at once. With room for two the first attempt fails,
  // UserData.2 is given up and the next attempt succeeds; with room for one UserData.1 goes as
  // well.
  for (const Names& left : {files, Names{"UserData", "UserData.1"}, Names{"UserData"}}) {
    room = left.size();
    SaveAt(static_cast<double>(room));
    EXPECT_EQ(Files::List("preferences"), left);
  }
  // The hook is global and would go on meddling with later writes.
  Files::onWriteStep = nullptr;
  EXPECT_EQ(ClockOf("UserData"), 1);
}

TEST_F(UserTest, NothingIsSavedThatCantBeReadBack) {
  Start();
  const std::string before = Stored();
  // As JSON, three million empty strings take some nine million characters, two quotes and a comma
  // each. The save must be refused before the good one is replaced.
  USER::Data().MonologueList.resize(3'000'000);
  EXPECT_FALSE(USER::SAVE(true));
  EXPECT_EQ(Stored(), before);
}

}  // namespace
