/*
 * Fills one credits entry with its icon and texts, and plays its entrance.
 */
#include "flow/info/UIItemAbout.h"

#include "core/text/Format.h"
#include "core/text/STRING.h"
#include "core/view/Tweens.h"
#include "data/texts/SpriteInfo.h"

COMPONENT(UIItemAbout);

void UIItemAbout::Set(std::string_view icon, int number) {
  SPRITE_INFO::SetSprite(Icon, icon);
  Title->Text = STRING::Get(Format("TXT_ABOUT_DESC_{0}", number));
  Name->Text = STRING::Get(Format("TXT_ABOUT_NAME_{0}", number));
}

void UIItemAbout::Play(float delay) {
  constexpr float duration = 0.15f;
  // The fade and the shrink share one delay and one duration, so that they run as a single
  // movement.
  Extension::DOFade(Group, 0, 1, duration, true).Delay(delay);
  Util::PlayTweenScale(&Host(), {2, 2, 2}, {1, 1, 1}, duration, delay).RealTime();
}
