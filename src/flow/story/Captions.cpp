#include "flow/story/Captions.h"

#include "@Labels"
#include "core/Hooks.h"
#include "@Text"
#include "@Label"

namespace {

constexpr float SecondsPerLetter = 0.03f;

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

void Captions::Play(Label& label, std::function<void()> onTyped) {
  std::string page;
  for (int n = 0; n < MaxLine && HasPage(); ++n, Lines.pop_front()) Extension::AppendBeforeLine(page, Lines.front(), 1);
  label.Wrap = false;  // or a word that is half typed would jump to the next line
  TypeWritter = TYPE;
}
