#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/start/LoadingUtil.h"
#include "presentation/windows/UIWindow.h"

// This window lies over the title. It shows the game's name, the progress of the start, and then the way into the game.
class UIWindowIntroMain : public UIWindow {
 public:
  Ref<UiImage> Bg;
  Ref<Label> Version, TabToStartText, LoadText;
  Ref<Button> TouchBtn;
  Ref<Label> LanguageText;
  Ref<Button> LanguageBtn, UserInfoBtn;
  Ref<::LoadingUtil> LoadingUtil;
  std::vector<Ref<UiImage>> StoreBadges;
  FIELDS_AFTER(UIWindow, Bg, Version, TabToStartText, LoadText, TouchBtn, LanguageText, LanguageBtn, UserInfoBtn,
               LoadingUtil, StoreBadges)
  OPERATIONS(OnLanguage, OnUserInfo, OnStartGame)

  using UIWindow::Show;
  void Show(std::string_view loadText);
  void SetLoadText(std::string_view text) { LoadText->Text = text; }
  void OnShow() override;
  void EndLoad();

  void OnLanguage();
  void OnUserInfo();
  void OnStartGame();

 private:
  void ShowLoaded(bool loaded);
  void FitBg();
  void AskForCopy();
  static void AskForNewGame();
};
