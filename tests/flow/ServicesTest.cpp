/*
 * Tests the cloud, the account, the advertisements and the server's clock against providers that
 * keep their data in a folder made for the test. Their answers arrive in a later frame, so a test
 * asks, lets frames pass and then looks at what came. Signing in sets up the backend first and
 * then logs the account in, which gives the backend its user; without one it refuses to read or
 * write user data. The folder outlives a restart of the services, and this is how the tests see
 * what was really stored.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "core/text/Times.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "flow/services/BackendManager.h"
#include "flow/services/LocalAccount.h"
#include "flow/services/LocalCloud.h"
#include "flow/services/Server.h"
#include "flow/services/Services.h"
#include "flow/services/SocialServiceManager.h"
#include "presentation/Hooks.h"
#include "tests/Logged.h"
#include "tests/Override.h"
#include "tests/data/Tables.h"
#include "tests/engine/SceneFixture.h"
#include "tools/play/OwnServices.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// A cloud that notes what is counted, and answers functions as the test wants.
struct Counted : LocalCloud {
  // While this is set, each function called gets it as the answer. Empty, it leaves the call to
  // LocalCloud.
  std::optional<CloudReply> Reply;
  std::vector<std::string> Events;

  void Call(const std::string& function, const Arguments* data,
            std::function<void(const CloudReply&)> answer) override {
    Reply ? Services::Answer(std::move(answer), *Reply) : LocalCloud::Call(function, data, std::move(answer));
  }
  // Of the parameters only functionName is kept, so calling F is noted as "CallFunctions F", and
  // an event without that parameter by its bare name.
  void LogEvent(const std::string& name, const std::map<std::string, std::string>& parameters) override {
    const auto function = parameters.find("functionName");
    Events.push_back(name + (function == parameters.end() ? "" : " " + function->second));
  }
};

class ServicesTest : public SceneTest {
 protected:
  // Members are built before this body runs, so services_ has set up its own folder and providers
  // by now, and Counted takes the place of the cloud among them.
  ServicesTest() { Services::Cloud = std::make_unique<Counted>(); }

  // The cast checks nothing. It holds as long as the cloud is the one from the constructor, so no
  // test here calls this after services_.Restart().
  static Counted& Cloud() { return static_cast<Counted&>(*Services::Cloud); }
  static BackendManager& Backend() { return BackendManager::Inst(); }

  // Login comes only after the answer to Init has had its frames. The four frames at the end leave
  // room for answers that lead to further questions.
  static void SignIn() {
    Backend().Init();
    Frames(2);
    SocialServiceManager::Inst().Login();
    Frames(4);
  }

  // What the question was answered with, once it was: "yes {...}" or "no".
  template <class Ask>
  static std::string Answered(Ask ask) {
    // Answers are appended, so two of them would read "yesyes" and none at all "". The callback
    // refers to this local string, so the answer has to come within the five frames below. The
    // default for data lets it serve callbacks with and without a text.
    std::string answer;
    const auto take = [&](bool success, const std::string& data = {}) {
      answer += (success ? "yes" : "no") + (data.empty() ? "" : " " + data);
    };
    ask(take);
    Frames(5);
    return answer;
  }

  OwnServices services_;
};

TEST_F(ServicesTest, ProvidersAnswerOnceAndNotBeforeTheNextFrame) {
  SignIn();
  using Done = std::function<void()>;
  const auto& [cloud, account, ads] = std::tie(*Services::Cloud, *Services::Account, *Services::Ads);
  // Wraps done in a callback that takes whatever arguments a provider passes and drops them, so
  // that one count fits all questions.
  const auto tell = [](const Done& done) { return [done](const auto&...) { done(); }; };
  const std::map<std::string, std::function<void(Done)>> questions{
      {"init", [&](Done done) { cloud.Init(tell(done)); }},
      {"cloud user", [&](Done done) { cloud.SignIn("wrong", tell(done)); }},
      {"write", [&](Done done) { cloud.Write({"a"}, "1", tell(done)); }},
      {"write time", [&](Done done) { cloud.WriteTime({"b"}, tell(done)); }},
      {"read", [&](Done done) { cloud.Read({"a"}, tell(done)); }},
      {"read last", [&](Done done) { cloud.ReadLast({"a"}, "x", 2, tell(done)); }},
      {"call", [&](Done done) { cloud.Call("Unknown", nullptr, tell(done)); }},
      {"sign in", [&](Done done) { account.SignIn(tell(done)); }},
      {"code", [&](Done done) { account.GetServerAuthCode(true, tell(done)); }},
      {"achievements", [&](Done done) { account.LoadAchievements(tell(done)); }},
      {"progress", [&](Done done) { account.ReportProgress("a", 5, tell(done)); }},
      {"scores", [&](Done done) { account.LoadScores("l", tell(done)); }},
      {"score", [&](Done done) { account.ReportScore("l", 5, tell(done)); }},
      {"consent", [&](Done done) { ads.UpdateConsent(false, tell(done)); }},
      {"consent form", [&](Done done) { ads.AskConsent(tell(done)); }},
      {"start", [&](Done done) { ads.Start(done); }},
      {"ad", [&](Done done) { ads.Load(eAdType::Rewarded, "u", [done](auto, const auto&) { done(); }); }}};
  // With time stopped, answers must still arrive: they hang on frames, not on game time. Refusals
  // count as answers too, as for the user "wrong" and the function "Unknown".
  Time::Scale(0);
  for (const auto& [name, ask] : questions) {
    int answers = 0;
    ask([&] { ++answers; });
    EXPECT_EQ(answers, 0) << name;
    Frames(1);
    EXPECT_EQ(answers, 1) << name;
    Frames(3);
    EXPECT_EQ(answers, 1) << name;
  }
}

TEST_F(ServicesTest, TheCloudIsATreeOfDocuments) {
  const auto write = [](std::string path, std::string json) {
    return Answered([&](auto take) { Services::Cloud->Write({path}, json, take); });
  };
  const auto read = [](std::string path) { return Answered([&](auto take) { Backend().GetData(path, take); }); };
  EXPECT_EQ(read("a"), "yes") << "there is nothing yet";
  // The large number is 2 to the power of 53 plus 1, which a double cannot hold, so it comes back
  // whole only if integers are kept as such. Below, n goes from 1.5 to 2 and then becomes an
  // object, because a deeper path replaces a plain value on its way.
  EXPECT_EQ(write("a/b", R"({"t":"ä\n\"","n":1.5,"big":9007199254740993})"), "yes");
  EXPECT_EQ(write("a/b/n", "2"), "yes");
  EXPECT_EQ(write("a/b/n/deep", "3"), "yes");
  EXPECT_EQ(write("a/c", "[1,{}]"), "yes");
  EXPECT_EQ(read("a/b/big"), "yes 9007199254740993");
  EXPECT_EQ(read("a/b/n"), R"(yes {"deep":3})");
  EXPECT_EQ(read("a/b/t"), R"(yes "ä\n\"")");
  EXPECT_EQ(read("a/c"), "yes [1,{}]");
  EXPECT_EQ(write("a/b", "{broken"), "no");
  EXPECT_EQ(read("a/b/n/deep"), "yes 3");

  // Three of the four are asked for, ordered by v. Numbers compare as numbers, so 4 comes before
  // 30, and texts follow them; w has no v and falls out.
  write("top", R"({"x":{"v":30},"y":{"v":4},"z":{"v":"text"},"w":{}})");
  EXPECT_EQ(Answered([](auto take) { Backend().GetOrderDatas("top", "v", 3, take); }),
            R"(yes {"y":{"v":4},"x":{"v":30},"z":{"v":"text"}})");

  // Half a document stands for a damaged file. Reading it fails, but a write must succeed and
  // start anew, with the old content kept under another name.
  Files::Write("cloud.json", R"({"a":{"b":)", Services::Folder());
  EXPECT_EQ(read("a"), "no");
  EXPECT_EQ(write("a", "1"), "yes");
  EXPECT_EQ(read("a"), "yes 1");
  EXPECT_EQ(Files::Read("cloud-damaged.json", Services::Folder()), R"({"a":{"b":)");
}

TEST_F(ServicesTest, WithoutACloudOrAUserNothingIsSent) {
  const std::string folder = Services::Folder();
  Files::Write("file", "", folder);
  // The folder's path now leads to a plain file, in which nothing can be stored, so Init has to
  // fail. The true folder is set again before the second half, where the cloud works and only the
  // user is missing.
  Services::Folder(folder + "/file");
  ExpectError("UnavailableOther");
  EXPECT_EQ(Answered([](auto take) { Backend().Init(take); }), "no");
  // The text tells an empty ID from no answer at all. No frame passes before the check, so the
  // refusal must come at once.
  std::string user = "unanswered";
  Backend().SetupAuth("code", [&](const std::string& id) { user = id; });
  EXPECT_EQ(user, "");
  Services::Folder(folder);

  EXPECT_EQ(Answered([](auto take) { Backend().Init(take); }), "yes");
  EXPECT_FALSE(Backend().IsValidUser());
  BackendManager::LoadedData = "earlier";
  EXPECT_EQ(Answered([](auto take) { Backend().SetAsync("{}", take); }), "no");
  EXPECT_EQ(Answered([](auto take) { Backend().GetAsync(take); }), "no");
  EXPECT_EQ(Answered([](auto take) { Backend().SetUserData("r", "p", "1", take); }), "no");
  EXPECT_EQ(Answered([](auto take) { Backend().SetUserTimestamp("r", "p", take); }), "no");
  EXPECT_EQ(BackendManager::LoadedData, "earlier");
  EXPECT_THAT(Cloud().Events, ElementsAre());
}

TEST_F(ServicesTest, TheAccountOpensTheCloud) {
  SignIn();
  const std::string id = Backend().UserId();
  EXPECT_EQ(id.size(), 16u);
  EXPECT_EQ(Answered([](auto take) { Backend().SetAsync("", take); }), "no");
  EXPECT_EQ(Answered([](auto take) { Backend().SetAsync(R"({"a":1})", take); }), "yes");
  EXPECT_EQ(Answered([](auto take) { Backend().SetUserData("userDatas", "b", "2", take); }), "yes");
  EXPECT_EQ(Answered([](auto take) { Backend().GetUserData("userDatas", "b", take); }), "yes 2");
  EXPECT_EQ(Answered([](auto take) { Backend().GetAsync(take); }), "yes");
  // The refused empty SetAsync is not counted, so the name stands here once for two calls.
  // GetUserData leaves two entries, its own and that of GetData.
  EXPECT_THAT(Cloud().Events, ElementsAre("SetAsync", "SetUserData", "GetUserData", "GetData", "GetAsync"));
  EXPECT_THAT(*BackendManager::LoadedData, HasSubstr(R"("a":1)"));
  // Taking the data also clears it, even when nothing is handed out.
  EXPECT_EQ(BackendManager::TakeLoadedData(), "") << "nobody has agreed";
  EXPECT_FALSE(BackendManager::LoadedData);

  services_.Restart();
  SignIn();
  EXPECT_EQ(Backend().UserId(), id);
  Backend().SignOut();
  EXPECT_FALSE(Backend().IsValidUser());

  // The first is no JSON, the second has a slash in its ID, and the third has 17 characters where
  // 16 are right. Login must refuse each and leave the file as it was, without putting a new
  // account in its place.
  for (const std::string account : {"damaged", R"({"Id":"a/b"})", R"({"Id":"0123456789ABCDEF0"})"}) {
    Files::Write("account.json", account, Services::Folder());
    services_.Restart();
    EXPECT_EQ(Answered([](auto take) { SocialServiceManager::Inst().Login(take); }), "no") << account;
    EXPECT_EQ(Files::Read("account.json", Services::Folder()), account);
  }
}

TEST_F(ServicesTest, ALinkInTheCloudsPlaceLeadsNowhere) {
  SignIn();
  Files::Write("own", "precious");
  std::filesystem::create_symlink(Files::Folder() + "/own", Services::Folder() + "/cloud.json");
  EXPECT_EQ(Answered([](auto take) { Backend().SetAsync("{}", take); }), "no");
  EXPECT_EQ(Files::Read("own"), "precious");
  EXPECT_FALSE(Files::Exists("cloud-damaged.json", Services::Folder())) << "nobody else may read it";
}

TEST_F(ServicesTest, AnotherGameDelaysNothingButTheAnswer) {
  SignIn();
  const auto write = [](std::string& answer) {
    Services::Cloud->Write({"a"}, "1", [&](bool success) { answer = success ? "yes" : "no"; });
  };
  std::string first, second;
  {
    // The lock is held until the block ends. By then the first write has waited eight frames of
    // half a second, 4 seconds, and has given up, while the second has waited 2 and can still
    // succeed. Both strings are declared outside, as the callbacks write to them later.
    const Files::Lock other(Services::Folder(), Files::Lock::IfTaken::Wait);
    write(first);
    Frames(4, 0.5);
    EXPECT_EQ(first, "");
    write(second);
    Frames(4, 0.5);
    EXPECT_EQ(first, "no") << "the other one has stopped";
  }
  Frames(2);
  EXPECT_EQ(second, "yes");
}

TEST_F(ServicesTest, FunctionsAnswerWithTheirData) {
  using Map = Util::UntypedDictionary;
  const std::string data = "data", json = "{}";
  // Text is what DataCallback makes of the reply, Any what a callback for all kinds sees. So 5.5
  // passes only the second, and the error codes reach only that one. A key that is no string, like
  // 7, spoils the whole reply even with good data beside it.
  const struct {
    CloudReply Reply;
    std::string Text, Any;
  } cases[] = {
      {{}, "yes", "yes"},
      {{Map{{data, json}}}, "yes {}", "yes {}"},
      {{Map{{data, 5.5}}}, "no", "yes 5.5"},
      {{Map{{std::string("other"), json}}}, "no", "no"},
      {{Map{{data, json}, {7, json}}}, "no", "no"},
      {{json}, "no", "no"},
      {{.Succeeded = false, .ErrorCodes = {5, 14}}, "no", "no 5 14"},
  };
  for (const auto& [reply, text, any] : cases) {
    Cloud().Reply = reply;
    EXPECT_EQ(Answered([](auto take) { Backend().CallFunctions("F", nullptr, BackendManager::DataCallback(take)); }),
              text);
    EXPECT_EQ(Answered([](auto take) {
                Backend().CallFunctions("F", nullptr, [take](bool success, const auto& answer, const auto& codes) {
                  std::string all = answer;
                  for (const int code : codes) all += (all.empty() ? "" : " ") + std::to_string(code);
                  take(success, all);
                });
              }),
              any);
  }
  EXPECT_EQ(Cloud().Events.front(), "CallFunctions F");
}

class ServerTest : public ServicesTest {
 protected:
  // The server's time lies one day, 86,400,000 milliseconds, ahead of the device's, so the two
  // cannot be mistaken for each other.
  static constexpr int64_t Device = 1'800'000'000'000, Later = Device + 86'400'000;

  ServerTest() { Time::FixUtc(Device); }

  static int64_t Now() { return Util::DateTimeToMs(SERVER::UtcNow()); }
  static void ServerSays(const std::string& json) {
    Cloud().Reply = CloudReply{Util::UntypedDictionary{{std::string("data"), json}}};
  }
};

TEST_F(ServerTest, TheClockFollowsTheServerByRealTime) {
  Frames(1, 100);
  EXPECT_EQ(Now(), Device + 100'000) << "nobody was asked";
  Time::Scale(0);
  // In the second round the time won in the first must be dropped while the new answer is awaited.
  // The answer comes in the first of three frames of one second; two more seconds and then ten
  // make 12,000 milliseconds. Without "Valid" the time is still used, but SERVER::Valid() is
  // false.
  for (const bool valid : {true, false}) {
    ServerSays(R"({"ServerTime":)" + std::to_string(Later) + (valid ? R"(,"Valid":true})" : "}"));
    int64_t inside = 0;
    Server::Inst().LoadData([&](bool success) {
      EXPECT_TRUE(success);
      inside = Now();
    });
    EXPECT_EQ(Now(), Time::UtcMs()) << "while the answer is awaited";
    Frames(3, 1);
    EXPECT_EQ(inside, Later);
    EXPECT_EQ(SERVER::Valid(), valid);
    Frames(1, 10);
    EXPECT_EQ(Now(), Later + 12'000);
  }
  App::Away += 100;
  EXPECT_EQ(Now(), Later + 112'000) << "nobody has seen the game for a while";
  App::Away -= 100;
  EXPECT_EQ(SERVER::UtcToday(), SERVER::UtcNow().Date());
  EXPECT_EQ(SERVER::Today(), Util::MsToDateTime(Later + 12'000).ToLocal().Date());
}

TEST_F(ServerTest, WithoutAUsableAnswerTheDeviceCounts) {
  // A good answer comes first, so that each bad one has a server time to throw away. The last
  // number below is the largest an int64_t holds, far beyond any usable date.
  ServerSays(R"({"ServerTime":)" + std::to_string(Later) + "}");
  Server::Inst().LoadData([](bool) {});
  Frames(2, 1);
  for (const std::string json :
       {"", "soon", "[]", R"({"ServerTime":"noon"})", R"({"ServerTime":9223372036854775807})"}) {
    ServerSays(json);
    EXPECT_EQ(Answered([](auto take) { Server::Inst().LoadData(take); }), "no") << json;
    EXPECT_NEAR(Now(), Time::UtcMs(), 1) << json;
    EXPECT_FALSE(SERVER::Valid());
  }
  Cloud().Reply.reset();
  EXPECT_EQ(Answered([](auto take) { Server::Inst().LoadData(take); }), "yes");
  EXPECT_TRUE(SERVER::Valid());
}

class AccountTest : public ServicesTest {
 protected:
  static SocialServiceManager& Social() { return SocialServiceManager::Inst(); }
};

TEST_F(AccountTest, KeepsWhatWasReached) {
  int answers = 0;
  // A success adds 1 and a refusal 100, so one sum tells both: 200 is two refusals, and 6 is six
  // successes with no refusal. Eight reports are accepted below, so two of them bring no answer.
  const auto count = [&](bool success) { answers += success ? 1 : 100; };
  EXPECT_FALSE(Social().ReportProgress("A1", 100, count));
  EXPECT_FALSE(Social().ReportScore("L1", 5, count));
  EXPECT_EQ(answers, 200) << "signed out, so refused at once";
  EXPECT_FALSE(Social().LoadAchievements([&](const auto&) { ++answers; }) || Social().ShowAchievementsUI() ||
               Social().ShowLeaderboardUI());

  SignIn();
  EXPECT_TRUE(Social().IsLoadedAchievements);
  answers = 0;
  EXPECT_TRUE(Social().ReportProgress("A1", 50, count));
  EXPECT_FALSE(Social().IsCompleteAchievements("A1"));
  for (int i = 0; i < 3; ++i) EXPECT_TRUE(Social().ReportProgress("A1", 100, count));
  EXPECT_TRUE(Social().ReportProgress("A2", 99, count));
  for (const int score : {5, 9, 7}) EXPECT_TRUE(Social().ReportScore("L1", score, count));
  Frames(2);
  EXPECT_EQ(answers, 6);

  services_.Restart();
  SignIn();
  // A2 stopped at 99 and does not count as complete. Of the scores 5, 9 and 7 only the best is
  // kept.
  EXPECT_THAT(Social().CompleteAchievements, ElementsAre("A1"));
  std::vector<int64_t> scores;
  Social().LoadScores("L1", [&](const std::vector<Score>& all) {
    for (const Score& score : all) scores.push_back(score.Value);
  });
  Frames(2);
  EXPECT_THAT(scores, ElementsAre(9));

  // A second account on the same folder signs in while L1 stands at 9. Its later report of L2 must
  // keep the 12 stored in between, so it has to build on the file and not on what it read at
  // sign-in.
  LocalAccount other;
  other.SignIn([](bool) {});
  Frames(2);
  Social().ReportScore("L1", 12, [](bool) {});
  Frames(2);
  other.ReportScore("L2", 3, [](bool) {});
  Frames(2);
  ASSERT_TRUE(LocalAccount::Stored());
  EXPECT_EQ(LocalAccount::Stored()->Scores.front().Value, 12) << "another machine has reported since";
  EXPECT_EQ(LocalAccount::Stored()->Scores.size(), 2u);

  // Walk has two links, of which A1 is complete, hence 1/2; Hunt has one, hence 0/1. Rest has no
  // link and appears in neither list, and only Walk has a ranking.
  const Tables goals{{"GoalInfo",
                      {"GoalID=1|GoalName=Walk|LinkID=A1|LinkID2=A2|LinkRankID=L1", "GoalID=2|GoalName=Hunt|LinkID=A3",
                       "GoalID=3|GoalName=Rest"}}};
  // Being static, it can be used by the lambda below without a capture.
  static std::string shown;
  const Override box(Hooks::ShowMessage,
                     [](eMessageType, std::string_view title, std::string_view text, std::string_view,
                        MESSAGE::Callback) { shown = std::string(title) + ": " + std::string(text); });
  EXPECT_TRUE(Social().ShowAchievementsUI());
  EXPECT_EQ(shown, "TXT_ACHIEVEMENTS: Walk: 1/2\nHunt: 0/1");
  EXPECT_TRUE(Social().ShowLeaderboardUI());
  EXPECT_EQ(shown, "TXT_LEADERBOARDS: Walk: 12");
}

}  // namespace
