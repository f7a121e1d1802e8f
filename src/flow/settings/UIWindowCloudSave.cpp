/*
 * Runs saving to and loading from the cloud as chains of callbacks. Loading asks the server for
 * the time, checks that the wait is over, fetches the copy, tests it and asks the player before
 * the save is replaced. The end of the wait is worked out from the server's clock and
 * `ServerLoadedTime`, then counted down in real time by `OnFrame`. `UIWindowWaiting` stays open
 * across the requests of a save or load, so a new way out of these chains has to close it.
 */
#include "flow/settings/UIWindowCloudSave.h"

#include <unicode/dtptngen.h>
#include <unicode/smpdtfmt.h>

#include "core/object/SceneObjects.h"
#include "core/text/Cells.h"
#include "core/text/STRING.h"
#include "core/text/Times.h"
#include "core/util/Machine.h"
#include "data/GameType.h"
#include "engine/base/Json.h"
#include "engine/scene/Time.h"
#include "flow/messages/UIWindowWaiting.h"
#include "flow/services/BackendManager.h"
#include "flow/services/Server.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "save/facade/USER.h"

namespace {

bool IsOnline() { return Util::IsNetworkAble(false) && BackendManager::Activated; }
// The backend gets its code after the account has signed in, so the first can be true while the
// second isn't yet.
bool IsSignedIn() { return SocialServiceManager::IsLogin() && BackendManager::Inst().IsValidUser(); }

void Tell(std::string_view key) { MESSAGE::Show(eMessageType::OK, STRING::Get(key)); }

// As the player is used to from his device, whatever language he plays in.
std::string DateText(const DateTime& local) {
  UErrorCode error = U_ZERO_ERROR;
  const auto& locale = icu::Locale::getDefault();
  const std::unique_ptr<icu::DateTimePatternGenerator> patterns(
      icu::DateTimePatternGenerator::createInstance(locale, error));
  if (!patterns) return {};
  // The `j` stands for the hour as the locale writes it, with 12 or 24 hours.
  icu::SimpleDateFormat format(patterns->getBestPattern("yMdjms", error), locale, error);
  format.setTimeZone(*icu::TimeZone::getGMT());  // `local` has been moved already
  icu::UnicodeString text;
  // ICU counts in ms since 1970, so the ticks before that are taken off first.
  format.format(static_cast<UDate>((local.Ticks() - DateTime::EpochTicks) / DateTime::TicksPerMs), text);
  std::string utf8;
  return text.toUTF8String(utf8);
}

}  // namespace

void UIWindowCloudSave::Show() {
  UIWindow::Show();
  UpdateUID();
  InitLoadTime();
  // This comes last, since the steps before it show, hide and fill labels.
  RebuildLayoutGroups();
}

void UIWindowCloudSave::UpdateUID() {
  const bool known = BackendManager::Activated && SocialServiceManager::IsLogin();
  Util::SetActive(LabelUID, known);
  Util::SetActive(LabelSignedOut, !known);
  if (known) LabelUID->Text = Format("UID: {0}", BackendManager::Inst().UserId());
}

void UIWindowCloudSave::InitLoadTime() {
  UpdateLoadTime();
  if (IsInitLoadTime || !IsOnline() || !IsSignedIn()) return;
  BackendManager::Inst().GetUserData("userDatas", "ServerLoadedTime",
                                     Bind(this, [](UIWindowCloudSave& self, bool success, const std::string& json) {
                                       if (success && !json.empty())
                                         USER::Data().ServerLoadedTime = Extension::ToInt64(json);
                                       // This is set after a failure too; the time noted in the
                                       // save on the device then counts.
                                       self.IsInitLoadTime = true;
                                       self.UpdateLoadTime();
                                     }));
}

void UIWindowCloudSave::UpdateLoadTime(bool update) {
  if (IsInitLoadTime) {
    // With 60 minutes to wait and a load 10 minutes ago, 3600 - 600 leaves 3000 seconds. A time
    // noted 2 hours ahead would leave 10800, which is over 3660, so loading is allowed at once.
    const double since = Util::DateTimeToMs(SERVER::UtcNow()) - static_cast<double>(USER::Data().ServerLoadedTime);
    const double full = Util::MinuteToSecond(GameType::ServerLoadCoolTime), remain = full - since / 1000;
    // A time that lies ahead was noted by a clock that was wrong, perhaps by years. Two good clocks differ by little.
    const bool isPossible = remain < full + Util::MinuteToSecond(1);
    LoadEndTime = isPossible && remain > 0 ? Time::RealNow() + remain : 0;
  }
  const bool allowed = IsInitLoadTime && LoadEndTime == 0;
  Util::SetActive(BtnLoad, allowed);
  Util::SetActive(LoadCooltime, !allowed);
  if (update) UpdateLoadText();
}

void UIWindowCloudSave::UpdateLoadText() {
  const std::string remain = IsInitLoadTime ? Util::GetTimeText_MS(LoadEndTime - Time::RealNow()) : "--:--";
  LabelLoadCooltime->Text = STRING::GetFormat("TXT_COOL_TIME_LOAD_DATA", remain);
}

void UIWindowCloudSave::OnFrame() {
  // At the end the time is worked out anew, which sets `LoadEndTime` to 0 and brings the button
  // back, or goes on counting if the server's clock says so.
  if (LoadEndTime > 0) Time::RealNow() < LoadEndTime ? UpdateLoadText() : UpdateLoadTime();
}

void UIWindowCloudSave::OnDataSave() {
  if (!IsOnline()) return Tell("TXT_WARNING_NETWORK");
  if (!IsSignedIn()) return;
  MESSAGE::Show(eMessageType::OKCancel, STRING::Get("TXT_SOCIAL_SAVE_CONFIRM"),
                Bind(this, [](UIWindowCloudSave& self, eMessageResultType result) {
                  if (result == eMessageResultType::OK) self.SaveData();
                }));
}

// `callback` runs once the player has answered the result's message, whether saving worked or not.
void UIWindowCloudSave::SaveData(std::function<void()> callback) {
  UIWindowWaiting::SHOW(STRING::Get("TXT_SOCIAL_SAVING"));
  BackendManager::Inst().SetAsync(
      USER::ToJson(), Bind(this, [callback = std::move(callback)](UIWindowCloudSave&, bool success) {
        UIWindowManager::Close<UIWindowWaiting>();
        MESSAGE::Show(eMessageType::OK, STRING::Get(success ? "TXT_SOCIAL_SAVE_COMPLETE" : "TXT_SOCIAL_SAVE_ERROR"),
                      [callback](eMessageResultType) {
                        if (callback) callback();
                      });
      }));
}

void UIWindowCloudSave::OnDataLoad() {
  if (!IsOnline()) return Tell("TXT_WARNING_NETWORK");
  if (!IsSignedIn() || !IsInitLoadTime) return;
  UIWindowWaiting::SHOW(STRING::Get("TXT_SOCIAL_LOADING"));
  Server::Inst().LoadData(Bind(this, [](UIWindowCloudSave& self, bool success) {
    // The fresh time may show that the wait isn't over. Then the waiting window closes without a
    // message, as the countdown has taken the button's place.
    if (success) self.UpdateLoadTime();
    // The waiting window stays open here, and `OnFetched` closes it.
    if (success && self.LoadEndTime == 0) return self.LoadData();
    UIWindowManager::Close<UIWindowWaiting>();
    if (!success) Tell("TXT_SOCIAL_LOAD_ERROR");
  }));
}

void UIWindowCloudSave::LoadData() { BackendManager::Inst().GetAsync(Bind(this, &UIWindowCloudSave::OnFetched)); }

// What was fetched waits in `LoadedData`, and every way out of here but one drops it.
void UIWindowCloudSave::OnFetched(bool success) {
  UIWindowManager::Close<UIWindowWaiting>();
  // This is a copy, so `IsNewer` can still look at it after `ClearLoadedData`.
  const std::string json = success ? BackendManager::LoadedData.value_or("") : "";
  UserData cloud;
  const bool isRead = Json::Read(json, cloud) && ServerData::IsPossible(cloud.ServerSavedTime);
  const bool isNothing = isRead && cloud.ServerSavedTime <= 0;  // The game was never saved there.
  // `LoadedData` stays for `ShowLoadMsg`, where the player's answer accepts or drops it.
  if (isRead && !isNothing && User::Read(json)) return ShowLoadMsg(cloud);
  BackendManager::ClearLoadedData();
  if (isNothing) return;
  if (User::IsNewer(json)) return MESSAGE::Show(eMessageType::Cancel, STRING::Get("TXT_SYSMSG_DATALOAD_WARNING_02"));
  Tell("TXT_SOCIAL_LOAD_ERROR");
}

void UIWindowCloudSave::ShowLoadMsg(const UserData& cloud) {
  const std::string date = DateText(Util::MsToDateTime(cloud.ServerSavedTime).ToLocal());
  const std::string text =
      STRING::GetFormat("TXT_SOCIAL_LOAD_SAVED_GAME", date) + "\n\n" + STRING::Get("TXT_SOCIAL_LOAD_CONFIRM");
  MESSAGE::Show(eMessageType::OKCancel, text, [](eMessageResultType result) {
    if (result != eMessageResultType::OK) return BackendManager::ClearLoadedData();
    // The data is accepted before `SAVE`, and loading starts after both.
    BackendManager::AcceptLoadedData();
    USER::SAVE(true);  // A copy stays of what is replaced.
    LoadingUtil::NowLoading("Load");
  });
}

// `cloud` is taken by value because the routine goes on after the caller has returned.
Routine UIWindowCloudSave::WaitShowLoadMsg_(UserData cloud) {
  co_await Until([] { return !MESSAGE::IsShow(); });
  ShowLoadMsg(cloud);
}

void UIWindowCloudSave::OnCopyUID() {
  // Unlike saving and loading, this doesn't ask for the network.
  if (!BackendManager::Activated || !BackendManager::Inst().IsValidUser())
    return NOTICE::Show(STRING::Get(GameType::MsgSocialLoginFail));
  Util::Clipboard(BackendManager::Inst().UserId());
  NOTICE::Show(STRING::Get("TXT_COPY_UID_MSG"));
}
