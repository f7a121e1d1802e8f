#include <fstream>

#include "core/text/Format.h"
#include "engine/base/Json.h"
#include "save/User.h"
#include "save/facade/USER.h"
#include "tests/TestFile.h"
#include "tools/autoplay/Player.h"

using namespace Autoplay;

namespace {

// The saves were left by this game as players had it, and no change of it may take anything from them. So they are
// never made anew. Once a new version stores more, add a save of that version.
struct OldSave {
  std::string_view File, Mission;
};

std::string Read(std::string_view name) {
  std::ifstream file(TestFile(Format("flow/saves/{0}.json", name)));
  return {std::istreambuf_iterator<char>(file), {}};
}

// This lists what a player would miss.
std::multiset<std::string> Achievements(const UserData& data) {
  std::multiset<std::string> all;
  for (const UserChar& member : data.CharList)
    if (member.IsUnlock()) all.insert(Format("{0} is at level {1}", member.CharID, member.Level));
  for (const UserItem& item : data.Inventory.Items) all.insert("item " + item.ID);
  for (const UserItemCount& stack : data.Inventory.Counts) all.insert(Format("{0} in a stack", stack.Value));
  for (const UserNPC& facility : data.NPCList) all.insert(Format("{0} has grade {1}", facility.ID, facility.Grade));
  for (const UserMission& step : data.Story.Missions)
    if (step.IsComplete()) all.insert("ended " + step.ID);
  return all;
}

class OldSaves : public testing::TestWithParam<OldSave> {};

TEST_P(OldSaves, LoadWithAllThatWasAchievedAndPlayOn) {
  const std::string document = Read(GetParam().File);
  UserData left;
  ASSERT_TRUE(Json::Read(document, left));
  ASSERT_TRUE(left.Story.Missions.Find(&UserMission::ID, GetParam().Mission)->IsProgress());
  Play game({.OldSave = document, .FrameTime = 1 / 20.0, .Sounds = false});
  EXPECT_FALSE(User::Inst().IsUnreadable());
  EXPECT_EQ(Achievements(USER::Data()), Achievements(left));
  Player(game, {.Reads = false, .Thorough = false}).PlayUntil([] { return See::HasEnded(GetParam().Mission); });
}

INSTANTIATE_TEST_SUITE_P(Versions, OldSaves,
                         testing::Values(OldSave{"Early", "M0004-2"}, OldSave{"Middle", "M0021"},
                                         OldSave{"Late", "M3001"}),
                         [](const auto& save) { return std::string(save.param.File); });

}  // namespace
