/*
 * Fills labels and images according to the player's language, and fits a label to its text. The
 * `UpdateFlexibleLabel` hook lets code that has only an object ask for a new fit.
 */
#include "presentation/windows/UITexts.h"

#include "core/Hooks.h"
#include "core/text/STRING.h"
#include "core/view/Labels.h"
#include "data/texts/SpriteInfo.h"

COMPONENT(UIString);
COMPONENT(UILanguageSprite);
COMPONENT(UIFlexibleLabel);
COMPONENT(UISizeFitter);

namespace {

[[maybe_unused]] const auto flexible = Hooks::UpdateFlexibleLabel = [](Object& label) {
  if (auto* const fitted = label.Get<UIFlexibleLabel>()) fitted->UpdateText();
};

}  // namespace

void UIString::UpdateText() {
  if (Label* const label = Host().GetBelow<Label>())
    label->Text = val.empty() ? STRING::Get(key) : STRING::GetFormat(key, val);
}

void UILanguageSprite::UpdateSprite() {
  // The picture's name is `Key`, an underscore and the language flag. If the name for the player's
  // language isn't valid, the one for `DefLanguage` is used without a further check.
  const auto nameIn = [&](eLanguage language) { return Key + "_" + std::string(Util::GetLanguageFlag(language)); };
  const std::string own = nameIn(Hooks::Language());
  SPRITE_INFO::SetSprite(Get<UiImage>(), SPRITE_INFO::Valid(own) ? own : nameIn(DefLanguage), true);
}

void UIFlexibleLabel::UpdateText() {
  Util::UpdateResizeFreelyLabel(Get<Label>(), static_cast<float>(Width), FlexibleHeight);
}
