#pragma once

#include "core/object/Singleton.h"
#include "flow/start/TitleBG.h"

class UIWindowIntroMain;

// `IntroMain` runs the scene "Intro": the title, behind which the services start one after the other. A service that
// fails stays off and keeps nobody from playing.
class IntroMain : public Singleton<IntroMain> {
 public:
  Ref<TitleBG> MyTitle;
  FIELDS(MyTitle)

  Ref<UIWindowIntroMain> IntroWin;

 protected:
  void OnStart() override;

 private:
  Routine StartStep_();
  Routine StepBackend_();
  Routine StepAds_();
  Routine StepLogin_();
  Routine StepVersion_();

  void OnBackend(bool success);
  std::function<void(bool)> EndWait();
  Routine Waited();

  bool wait_ = false;  // A service hasn't answered yet.
};
