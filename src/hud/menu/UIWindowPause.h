#pragma once

#include "engine/ui/Slider.h"
#include "flow/settings/UIWindowCloudSave.h"

// The menu inside the game: settings, the account, a way out for a squad that is stuck, and saving. A setting counts at
// once and reaches the disk with the next save.
class UIWindowPause : public UIWindowCloudSave {
 public:
  Ref<Label> LabelLanguage, LabelSpec, LabelJoystick, LabelVibration, LabelDmgDisplay, LabelHelmetDisplay;
  Ref<Slider> SliderSound, SliderMusic;
  Ref<Button> BtnEscape;
  Ref<UiRect> EscapeCooltime;  // It stands in for the button until the next escape is allowed.
  Ref<Label> LabelEscapeCooltime;
  Ref<Button> BtnSocialPage;
  std::string SocialPageURI;  // An edition without such a page has no key for it.
  FIELDS_AFTER(UIWindowCloudSave, LabelLanguage, LabelSpec, LabelJoystick, LabelVibration, LabelDmgDisplay,
               LabelHelmetDisplay, SliderSound, SliderMusic, BtnEscape, EscapeCooltime, LabelEscapeCooltime,
               BtnSocialPage, SocialPageURI)
  OPERATIONS_AFTER(UIWindowCloudSave, OnLanguage, OnSpec, OnSound, OnMusic, OnJoystick, OnVibration, OnDmgDisplay,
                   OnHelmetDisplay, OnRanking, OnAchievements, OnHelp, OnAbout, OnTimeline, OnSocialPage, OnEscape,
                   OnSave, OnExit)

  // Both times are real seconds.
  double EscapeEndTime = 0;    // It is 0 when an escape is allowed.
  double RankRequestTime = 0;  // No scores are posted before it.
  int RankRequest = 0;         // This many scores have been posted and not answered.

  using UIWindowCloudSave::Show;
  void Show() override;

  void OnLanguage();
  void OnSpec();
  void OnSound();
  void OnMusic();
  void OnJoystick();
  void OnVibration();
  void OnDmgDisplay();
  void OnHelmetDisplay();

  void OnRanking() { StartRoutine(ShowRanking_()); }
  void OnAchievements();
  void OnHelp();
  void OnAbout();
  void OnTimeline();
  void OnSocialPage();

  void OnEscape();
  void OnSave();
  void OnExit();

  void UpdateRanking();
  void UpdateEscape(bool update = true);  // With `update` it also writes how long the wait still is.

 protected:
  void OnFrame() override;

 private:
  void UpdateOptions();
  void Flip(bool& option);
  void Escape();
  Routine ShowRanking_();
};
