/*
 * Turns the remaining time into whole seconds each frame but touches the interface only when that
 * number changes, with -1 standing for the broken clock. The day icon is set apart from this by
 * UpdateDay, which its owner has to call.
 */
#include "hud/status/UIItemGameTime.h"

#include "core/object/SceneObjects.h"
#include "core/text/Times.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"

COMPONENT(UIItemGameTime);

void UIItemGameTime::UpdateDay() {
  SPRITE_INFO::SetSprite(DayIcon, USER::Data().GameTime.IsDay() ? "UI_Icon_W_Sun" : "UI_Icon_W_MoonStar");
}

void UIItemGameTime::OnFrame() {
  constexpr int broken = -1;  // The clock is lost together with the map.
  constexpr double longest = UserGameTime::TIME_D;
  const int seconds = USER::Tutorial().IsLostMap()
                          ? broken
                          : static_cast<int>(std::clamp(USER::Data().GameTime.RemainTime, 0., longest));
  // Nothing is stored before the first frame, so that frame gets past this test and writes the
  // text.
  if (std::exchange(shownSeconds_, seconds) == seconds) return;
  Util::SetActive(Crack, seconds == broken);
  Util::SetActive(DayIcon, seconds != broken);
  TimeText->Text = seconds == broken ? "0-:-5" : Util::GetTimeText_MS(seconds);
}
