#pragma once

#include "engine/ui/Label.h"
#include "flow/services/HouseAds.h"
#include "presentation/windows/UIWindowManager.h"
#include "tests/hud/Notices.h"
#include "tests/play/WorldFixture.h"

// `CrewFixture` stands in the camp, for tests of the windows that train, arrange and supply the squad.
class CrewFixture : public WorldFixture {
 protected:
  static constexpr std::string_view Voss = "10001", Okoro = "10002", Lind = "10003", Sano = "10004";

  void InCamp(std::string_view steps) {
    Run("taught; done M0000 M0001 M0002 Found_10002 Found_10003 Found_10004");
    Run(steps);
    Game.Enter(Camp, {7.8f, 5.3f});
  }
  void TapOn(const Component* widget, int times = 1) {
    Game.Pass(0.25);  // A window that has just opened is still sliding in.
    Game.Tap(*widget, times);
  }
  void WatchAd() {
    Game.Until("the ad runs", [] { return Scene::Find<HouseAdCard>() != nullptr; });
    Game.Pass(6);
  }
};
