#include "flow/story/Captions.h"

#include "core/view/Labels.h"
#include "core/view/Layout.h"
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

// The lines are a little shorter than the label where that saves the last word from standing alone.
std::vector<std::string> EvenLines(Label& label) {
  const float room = label.Area().Size().x;
  const auto isLastShort = [&] { return label.Lines().Lines.back().Width < room / 4; };
  std::vector<std::string> lines = Extension::GetLineStrings(label);
  for (float width = room * 0.975f; lines.size() > 1 && isLastShort() && width > room * 0.8f; width -= room / 40) {
    Extension::SetWidth(label, width);
    std::vector<std::string> shorter = Extension::GetLineStrings(label);
    if (shorter.size() > lines.size()) break;
    lines = std::move(shorter);
  }
  Extension::SetWidth(label, room);
  return lines;
}

}  // namespace

void Captions::Set(Label& label, std::string_view text) {
  TypeWritter.Stop();
  Lines.clear();
  label.Wrap = true;
  for (const std::string_view paragraph : Split(text, '\n')) {
    label.Text = paragraph;
    std::vector<std::string> lines = EvenLines(label);
    // The pages are equally full, so that no last words stand alone on one.
    const int count = static_cast<int>(lines.size()), pages = (count + MaxLine - 1) / MaxLine;
    for (int page = 0; page < pages; ++page) {
      for (int n = count * page / pages; n < count * (page + 1) / pages; ++n) Lines.push_back(std::move(lines[n]));
      while (std::ssize(Lines) % MaxLine != 0) Lines.emplace_back();
    }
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
