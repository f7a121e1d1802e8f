/*
 * Leads the player from the loading text into the game. `OnShow` hides the buttons, and `EndLoad`
 * brings them once the services are done. An unreadable save bars the way: both `EndLoad` and
 * `OnStartGame` turn to `AskForCopy`, which may pass on to `AskForNewGame`. Otherwise
 * `OnStartGame` goes to the world, by way of the opening if that hasn't been seen.
 */
#include "flow/start/UIWindowIntroMain.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/weapons/FireInfo.h"
#include "engine/device/Screen.h"
#include "flow/settings/UIWindowLanguage.h"
#include "flow/settings/UIWindowUserInfo.h"
#include "flow/start/IntroMain.h"
#include "flow/story/scenes/UIWindowOpening.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/User.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowIntroMain);

namespace {

std::string WhyUnreadable() {
  return STRING::Get(User::Inst().IsFromNewerVersion() ? "TXT_SAVE_NEWER" : "TXT_SAVE_UNREADABLE") + "\n\n";
}

}  // namespace

void UIWindowIntroMain::Show(std::string_view loadText) {
  SetLoadText(loadText);
  Show();
  Util::SetActive(StoreBadges, true);
}

void UIWindowIntroMain::OnShow() {
  UIWindow::OnShow();
  ShowLoaded(false);
  LanguageText->Text = USER::Option().CurLanguageString();
  Version->Text = Format("Version: {0}", GAME_VERSION);
  FitBg();
}

// The loading text and the controls exclude each other, so one switch sets them all.
void UIWindowIntroMain::ShowLoaded(bool loaded) {
  Util::SetActive(TabToStartText, loaded);
  Util::SetActive(LanguageBtn, loaded);
  Util::SetActive(UserInfoBtn, loaded);
  Util::SetActive(LoadText, !loaded);
  TouchBtn->Interactable(loaded);
}

// It covers the whole screen, whatever its shape.
void UIWindowIntroMain::FitBg() {
  constexpr float usual = 16 / 9.f;
  const float aspect = Screen::Size().x / Screen::Size().y;
  // The larger ratio is always divided by the smaller, so the scale never falls below 1. A screen
  // of 2:1 gives 2 / 1.78 = 1.125, one of 4:3 gives 1.78 / 1.33 = 1.33.
  Bg->Host().LocalScale(aspect > usual ? aspect / usual : usual / aspect);
}

void UIWindowIntroMain::EndLoad() {
  ShowLoaded(true);
  if (User::Inst().IsUnreadable()) AskForCopy();
}

void UIWindowIntroMain::OnLanguage() { UIWindowManager::Show<UIWindowLanguage>(); }
void UIWindowIntroMain::OnUserInfo() { UIWindowManager::Show<UIWindowUserInfo>(); }

void UIWindowIntroMain::OnStartGame() {
  if (User::Inst().IsUnreadable()) return AskForCopy();
  // The controls go off first, so that no second touch starts the game again while the opening or
  // the world is on its way.
  TouchBtn->Interactable(false);
  Util::SetActive(LanguageBtn, false);
  Util::SetActive(UserInfoBtn, false);
  if (USER::Tutorial().Opening) return LoadingUtil->NowLoading("World");

  // The opening's portraits are squad members, who need what the world would otherwise bring.
  if (TitleBG* const title = IntroMain::Inst().MyTitle) title->Hide();
  FIRE_INFO::InitCache();
  ITEM_UPGRADE_INFO::InitCache();
  Pool_World::Create();
  // This method is its own callback. By the time it runs again `Opening` must be set, since that
  // is what sends it on to the world.
  UIWindowOpening::ShowOpening(true, Bind(this, &UIWindowIntroMain::OnStartGame));
}

// Refusing the copy leads on to the question about a new game. Once a copy is taken, the scene
// "Load" builds everything again from it. If taking it fails, the player gets a notice and stays
// here.
void UIWindowIntroMain::AskForCopy() {
  if (!User::HasCopy()) return AskForNewGame();
  MESSAGE::Show(eMessageType::OKCancel, WhyUnreadable() + STRING::Get("TXT_SAVE_TAKE_COPY"),
                [](eMessageResultType result) {
                  if (result != eMessageResultType::OK) return AskForNewGame();
                  if (!User::Inst().TakeCopy()) return NOTICE::Fail(STRING::Get("TXT_SAVE_NOT_KEPT"));
                  LoadingUtil::NowLoading("Load");
                });
}

// The account window, still in reach, may have the game in the cloud.
void UIWindowIntroMain::AskForNewGame() {
  // Cancelling changes nothing: the window stays, and the next touch on start asks again while the
  // save is unreadable.
  MESSAGE::Show(eMessageType::OKCancel, WhyUnreadable() + STRING::Get("TXT_SAVE_BEGIN_ANEW"),
                [](eMessageResultType result) {
                  if (result == eMessageResultType::OK && !User::Inst().StartAnew())
                    NOTICE::Fail(STRING::Get("TXT_SAVE_NOT_KEPT"));
                });
}
