#include "flow/story/Captions.h"

#include "core/view/Labels.h"
#include "core/view/Typing.h"
#include "engine/base/Text.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/FontManager.h"

namespace {

constexpr double TapInterval = 0.2;  // Taps that come faster than this count as one.

// A font that is made for Korean alone sets its lines closer than the others do.
float LineSpacing(const Label& label) {
  const FontManager& fonts = FontManager::Inst();
  return label.Style.Font == fonts.Font_Kor && fonts.Font_Kor != fonts.Font_Def ? 1.7f : 1.2f;
}

}  // namespace

void Captions::Set(Label& label, std::string_view text) {
  TypeWritter.Stop();
  Lines.clear();
  label.Wrap = true;
  for (const std::string_view paragraph : Split(text, '\n')) {
    label.Text = paragraph;
    for (std::string& line : Extension::GetLineStrings(label)) Lines.push_back(std::move(line));
    while (std::ssize(Lines) % MaxLine != 0) Lines.emplace_back();
  }
}

Tween& Captions::Play(Label& label, float secondsPerLetter) {
  std::string page;
  for (int n = 0; n < MaxLine && HasPage(); ++n, Lines.pop_front()) page += (n > 0 ? "\n" : "") + Lines.front();
  label.Style.LineSpacing = LineSpacing(label);
  label.Wrap = false;  // A letter may need a little more room at the end of a line than before the next letter.
  return TypeWritter = Util::PlayTweenText(&label, std::move(page), secondsPerLetter);
}

bool Captions::Tap(const std::function<void()>& playPage) {
  if (Time::RealNow() - LastClickTime < TapInterval) return false;
  LastClickTime = Time::RealNow();
  if (TypeWritter.Running())
    TypeWritter.Complete();
  else if (HasPage())
    playPage();
  else
    return true;
  SoundManager::Inst().PlaySound("S_UI_DIALOGUE_NEXT");
  return false;
}
