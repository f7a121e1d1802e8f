/*
 * Plays a player's account through two devices: a save is uploaded on one, offered and taken over
 * on the other, and refused where the copy, the network or the account is at fault. Begin points
 * Files at a device folder and runs the program up to the open account window, while services_
 * outlives the change of device and so carries the cloud from one to the other. Save and Load
 * press the window's handlers, Said waits for the answer, and CountAfterLoading starts again to
 * see which save has won. TotalPlayCount is the mark by which the saves are told apart.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "core/Hooks.h"
#include "engine/base/Resources.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "flow/messages/UIWindowMessage.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/BackendManager.h"
#include "flow/services/Server.h"
#include "flow/services/Services.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/settings/UIWindowUserInfo.h"
#include "presentation/Hooks.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "tests/Override.h"
#include "tests/save/SaveFixture.h"
#include "tools/play/GameContent.h"
#include "tools/play/OwnServices.h"

using testing::MatchesRegex;

namespace {

// Both are in milliseconds. Noon lies in January 2027 on a full hour UTC, so the date shown later
// must contain "2027" and ":00".
constexpr int64_t Noon = 1'800'000'000'000, Minute = 60'000;

// A player with two devices and one account.
class CloudSaveTest : public SaveTest {
 protected:
  CloudSaveTest() : first_(Files::Folder()), second_(first_ + "-second") {
    UseWindows();
    Screen::Size(1280, 720);
    Time::FixUtc(Noon);
    Begin(first_);
  }
  // Files is turned back to the first folder before the second is deleted, so that it does not go
  // on pointing at a directory that is gone.
  ~CloudSaveTest() override {
    Files::Folder(first_);
    std::filesystem::remove_all(second_);
  }

  // The game's own windows beside the tables of the test.
  static void UseWindows() {
    namespace fs = std::filesystem;
    // Taken before GameContent exists, because the loop asks Resources::Folder() again while
    // packed is alive. The links are made in the earlier folder and point into the later one.
    const fs::path to = Resources::Folder();
    const GameContent packed;
    for (const char* const folder : {"Atlas", "Fonts", "Prefab", "UI"})
      fs::create_directory_symlink(fs::path(Resources::Folder()) / folder, to / folder);
    fs::create_directory(to / "Scenes");
    std::ofstream(to / "Scenes/Load.xml") << "<Object/>";
  }

  // A run of the program on the device whose data lies there, up to the open account window.
  void Begin(const std::string& device) {
    // What the last run held in memory is dropped before the folder changes, so that Start finds
    // only what lies on the given device. Login comes after Init, and the frames between let the
    // answers arrive before the window is shown.
    services_.Restart();
    Preferences::Forget();
    Files::Folder(device);
    Start();
    BackendManager::Inst().Init();
    Frames(2);
    SocialServiceManager::Inst().Login();
    Frames(4);
    UIWindowManager::Show<UIWindowUserInfo>();
    Frames(3);
  }

  static UIWindowUserInfo& Window() { return *UIWindowManager::Find<UIWindowUserInfo>(); }
  static bool CanLoad() { return Window().BtnLoad->Host().Active(); }

  // What the message box says once nothing is awaited any more; empty without one.
  static std::string Said() {
    // Answers come some frames later, so up to 20 frames are granted. A wait that never ends fails
    // here instead of hanging the test.
    for (int i = 0; i < 20 && UIWindowWaiting::IsWaiting(); ++i) Frames(1);
    EXPECT_FALSE(UIWindowWaiting::IsWaiting());
    return MESSAGE::IsShow() ? UIWindowManager::Find<UIWindowMessage>()->Content->Text : "";
  }
  static void Agree() { UIWindowManager::Find<UIWindowMessage>()->OnOK(); }
  static void Refuse() { UIWindowManager::Find<UIWindowMessage>()->Close(); }

  // Puts the count into the local save first, then uploads. The first Agree answers the question,
  // the second closes the box with the result, so that the next call of Said does not read an old
  // text.
  static std::string Save(int count) {
    USER::Data().TotalPlayCount = count;
    USER::SAVE(true);
    Window().OnDataSave();
    EXPECT_EQ(Said(), "TXT_SOCIAL_SAVE_CONFIRM");
    Agree();
    const std::string result = Said();
    Agree();
    return result;
  }
  // Leaves the question or the error standing. The caller has to Agree or Refuse, for nothing is
  // taken over before that.
  static std::string Load() {
    Window().OnDataLoad();
    return Said();
  }
  // What the loader of the next start takes.
  static int CountAfterLoading() {
    // One frame lets an answer just given take effect before the program starts anew.
    Frames(1);
    return Start().Data.TotalPlayCount;
  }

  static std::string CopyPath() { return "userDatas/" + BackendManager::Inst().UserId(); }
  // Writes past the account window and its checks, which is how a test gets a copy into the cloud
  // that the game itself would not write.
  static void PutInCloud(const std::string& path, const std::string& json) {
    Services::Cloud->Write({path}, json, [](bool success) { EXPECT_TRUE(success); });
    Frames(2);
  }

  // The order matters: second_ is built from first_, and members are initialised in the order of
  // their declaration.
  const std::string first_, second_;
  OwnServices services_;
};

TEST_F(CloudSaveTest, ASaveGoesFromOneDeviceToTheOther) {
  EXPECT_EQ(Window().LabelUID->Text, "UID: " + BackendManager::Inst().UserId());
  EXPECT_EQ(Save(7), "TXT_SOCIAL_SAVE_COMPLETE");

  Begin(second_);
  USER::Data().TotalPlayCount = 1;
  USER::SAVE(true);
  ASSERT_TRUE(CanLoad());
  // Only this one key gets a text with a place for the date. For the others nullopt leaves the key
  // itself on show, which is what the expectations compare with.
  const Override text(Hooks::TextOf, [](const TextDataTable&, std::string_view key, eLanguage) {
    return key == "TXT_SOCIAL_LOAD_SAVED_GAME" ? std::optional<std::string>("Of {0}.") : std::nullopt;
  });
  EXPECT_THAT(Load(), MatchesRegex("Of .*2027.*:00.*\\.\n\nTXT_SOCIAL_LOAD_CONFIRM"));
  Refuse();
  EXPECT_EQ(CountAfterLoading(), 1);

  // Asked but not answered: a start at this point must still find the local 1, not the 7 of the
  // cloud.
  Load();
  EXPECT_EQ(CountAfterLoading(), 1) << "the game was started anew before the player had answered";
  Load();
  Agree();
  EXPECT_EQ(CountAfterLoading(), 7);
  // Compared in whole minutes, since the clock has moved on by some frames between Begin and Save.
  EXPECT_EQ(USER::Data().ServerSavedTime / Minute, Noon / Minute);
  Frames(3);

  Begin(first_);
  EXPECT_EQ(USER::Data().TotalPlayCount, 7);
  EXPECT_EQ(Window().LabelLoadCooltime->Text, "TXT_COOL_TIME_LOAD_DATA") << "the other device has loaded just now";
  EXPECT_FALSE(CanLoad());
  // The lock lasts an hour from the load on the second device and is read on the first, so it
  // travels with the account. The 5 seconds of tolerance cover the frames played since.
  EXPECT_NEAR(Window().LoadEndTime - Time::RealNow(), 3600, 5);
  // The handler is called although its button is off, and must refuse by itself, without a message
  // and without fetching anything.
  EXPECT_EQ(Load(), "");
  EXPECT_FALSE(BackendManager::LoadedData);
  // 3590 of about 3600 seconds leave the button locked. Two more frames of 10 seconds each go past
  // the end.
  Time::Advance(3590);
  Frames(1);
  EXPECT_FALSE(CanLoad());
  Frames(2, 10);
  EXPECT_TRUE(CanLoad());
}

TEST_F(CloudSaveTest, AClockThatWasWrongLocksNothing) {
  // A load noted five years ahead of now, as by a device whose clock was wrong. An hour counted
  // from there would lock the button for all that time.
  PutInCloud(CopyPath() + "/ServerLoadedTime", std::to_string(Noon + 5 * 365 * 24 * 60 * Minute));
  Begin(first_);
  EXPECT_TRUE(CanLoad());
}

TEST_F(CloudSaveTest, NothingIsLoadedFromACopyThatIsNoGood) {
  Save(7);
  USER::Data().TotalPlayCount = 1;
  USER::SAVE(true);
  // One version above our own stands for a save from a newer program, which gets its own warning
  // instead of the general error.
  const std::string error = "TXT_SOCIAL_LOAD_ERROR", newer = std::to_string(UserData::Version + 1);
  // Each copy with the message it must cause: wrong kinds of JSON, a time that is text or the
  // largest 64-bit number, a list that is a number, and a time with nothing else. A copy without
  // any ServerSavedTime causes no message at all.
  const std::pair<std::string, std::string> copies[] = {
      {"null", error},
      {"[]", error},
      {R"({"ServerSavedTime":"today"})", error},
      {R"({"ServerSavedTime":5,"CharList":7})", error},
      {R"({"ServerSavedTime":9223372036854775807})", error},
      {R"({"ServerSavedTime":1})", error},
      {R"({"TotalPlayCount":9})", ""},
      {R"({"ServerSavedTime":5,"DataVersion":)" + newer + "}", "TXT_SYSMSG_DATALOAD_WARNING_02"}};
  for (const auto& [copy, answer] : copies) {
    // Every copy replaces the one before, and the local save keeps its 1 throughout, so a count of
    // 9 or 7 would betray a copy that was taken over.
    PutInCloud(CopyPath(), copy);
    EXPECT_EQ(Load(), answer) << copy;
    Refuse();
    EXPECT_FALSE(BackendManager::LoadedData) << copy;
    EXPECT_EQ(CountAfterLoading(), 1) << copy;
  }
  // Here the store of the cloud service itself cannot be parsed, not just one entry in it. Loading
  // reports an error, and the next upload must still succeed.
  Files::Write("cloud.json", "{damaged", Services::Folder());
  EXPECT_EQ(Load(), error);
  Refuse();
  EXPECT_EQ(CountAfterLoading(), 1);
  EXPECT_EQ(Save(8), "TXT_SOCIAL_SAVE_COMPLETE") << "a new copy mends it";
}

TEST_F(CloudSaveTest, ADeviceWithoutNetworkOrAccountSaysSo) {
  Device::Reach(Device::Network::None);
  // Both handlers are run through member pointers, because without network they must give the same
  // warning.
  for (const auto ask : {&UIWindowUserInfo::OnDataSave, &UIWindowUserInfo::OnDataLoad}) {
    (Window().*ask)();
    EXPECT_EQ(Said(), "TXT_WARNING_NETWORK");
    Agree();
  }
  Device::Reach(Device::Network::Carrier);
  BackendManager::Inst().SignOut();
  // With network but signed out, neither handler asks or warns.
  Window().OnDataSave();
  Window().OnDataLoad();
  EXPECT_EQ(Said(), "");
  // Static, so that the lambda of the hook can reach it without a capture.
  static std::string told;
  const Override notice(Hooks::ShowNotice,
                        [](std::string_view text, float, int, float, NOTICE::Callback) { told = text; });
  Window().OnCopyUID();
  EXPECT_EQ(told, "txt_social_aos_login_fail") << "there is no id to copy";

  // Started without Init and Login, unlike in Begin, so the window opens with no account known.
  services_.Restart();
  Start();
  UIWindowManager::Show<UIWindowUserInfo>();
  EXPECT_FALSE(CanLoad() || Window().LabelUID->Host().Active());
  EXPECT_TRUE(Window().LabelSignedOut->Host().Active());
  EXPECT_TRUE(Window().LoadCooltime->Host().Active());
}

TEST_F(CloudSaveTest, AnswersMayComeAfterTheWindowIsGone) {
  Save(7);
  Window().OnDataLoad();
  // The window goes while the request is still under way. The ten frames let the answer come in,
  // which must neither open a box nor touch the local save.
  UIWindowManager::Inst().ClearUI();
  Frames(10);
  EXPECT_FALSE(MESSAGE::IsShow());
  USER::Data().TotalPlayCount = 1;
  USER::SAVE(true);
  EXPECT_EQ(CountAfterLoading(), 1);
}

}  // namespace
