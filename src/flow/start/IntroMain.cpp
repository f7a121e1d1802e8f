/*
 * Starts the services in a fixed order, as one routine of steps. A step sends its request and then
 * polls `wait_` until the answer has cleared it. All steps share this one flag, so only one
 * request may be out at a time. At the end `EndLoad` opens the window for the player.
 */
#include "flow/start/IntroMain.h"

#include "core/text/STRING.h"
#include "engine/scene/ComponentClass.h"
#include "flow/services/AdsManager.h"
#include "flow/services/BackendManager.h"
#include "flow/services/Server.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/start/StoreHelper.h"
#include "flow/start/UIWindowIntroMain.h"
#include "flow/start/VersionChecker.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"

COMPONENT(IntroMain);

void IntroMain::OnStart() {
  SoundManager::Inst().PlayBGM("S_BGM_Boss");
  if (MyTitle) MyTitle->Play(true);
  StartRoutine(StartStep_());
}

Routine IntroMain::StartStep_() {
  IntroWin = UIWindowManager::Find<UIWindowIntroMain>();
  IntroWin->Show(STRING::Get("TXT_INTRO_LOADING"));
  iOS_Helper::ConfirmATT();
  co_await StepBackend_();
  co_await StepAds_();
  IntroWin->Show(STRING::Get("TXT_INTRO_LOGIN_AOS"));
  co_await StepLogin_();
  IntroWin->Show(STRING::Get("TXT_INTRO_VERSION"));
  co_await StepVersion_();
  USER::Shop().Init();
  IntroWin->EndLoad();
}

Routine IntroMain::StepBackend_() {
  if (BackendManager::IsValid()) co_return;
  // The flag goes up before the call, so that an answer given within `Init` isn't overwritten.
  wait_ = true;
  BackendManager::Inst().Init(Bind(this, &IntroMain::OnBackend));
  co_await Waited();
}

void IntroMain::OnBackend(bool success) {
  // The order matters: `EndWait` raises the flag again for the second request, so `StepBackend_`
  // waits for the data too. After a failure the flag stays down and the start goes on.
  wait_ = false;
  if (success) Server::Inst().LoadData(EndWait());
}

Routine IntroMain::StepAds_() {
  AdsManager::Create(EndWait());
  co_await Waited();
}

Routine IntroMain::StepLogin_() {
  if (SocialServiceManager::IsLogin()) co_return;
  SocialServiceManager::Inst().Login(EndWait());
  co_await Waited();
}

Routine IntroMain::StepVersion_() {
  VersionChecker::Create();
  while (!VersionChecker::VersionChecked) co_await Seconds(0.05);
  // Either answer to the message ends the wait, so an old version can still be played.
  if (!VersionChecker::CheckVersion()) co_return;
  MESSAGE::Show(eMessageType::VersionUpdate, STRING::Get("TXT_UPDATE_LATEST_VERSION"),
                [answered = EndWait()](eMessageResultType result) {
                  if (result == eMessageResultType::OK) StoreHelper::OpenStore();
                  answered(true);
                });
  co_await Waited();
}

// Raises the flag at once, while the caller's argument is being made. The returned function
// ignores its `bool`, so failure ends the wait as success does.
std::function<void(bool)> IntroMain::EndWait() {
  wait_ = true;
  return Bind(this, [](IntroMain& self, bool) { self.wait_ = false; });
}

Routine IntroMain::Waited() {
  while (wait_) co_await Seconds(0.1);
}
