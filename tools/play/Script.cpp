/*
 * Splits a script into steps, looks each up by its first word and calls the work registered under
 * it. `Step` objects fill the table when they are constructed, so they must exist before `Run` or
 * `Help` is called. Any failure surfaces as an exception, which `Run` passes on with the step's
 * text in front.
 */
#include "tools/play/Script.h"

#include <map>
#include <stdexcept>

#include "engine/base/Text.h"
#include "flow/world/WorldMain.h"

namespace {

struct Entry {
  std::string_view Form, Meaning;
  Script::Step::Work Work;
};

std::map<std::string_view, Entry>& Steps() {
  // Being local, the table is created at its first use, even when that is a static `Step` in
  // another .cpp.
  static std::map<std::string_view, Entry> steps;
  return steps;
}

float NumberIn(std::string_view word) {
  if (const auto number = ParseNumber<float>(word)) return *number;
  throw std::runtime_error(std::string(word) + " is no number");
}

void RunStep(Script& script, std::string_view step) {
  auto words = Split(step, ' ');
  // Repeated blanks leave empty words, which would shift the indices. `Run` passes no blank step,
  // so a first word remains.
  std::erase(words, "");
  const auto entry = Steps().find(words.front());
  if (entry == Steps().end()) throw std::runtime_error("there is no such step");
  entry->second.Work(script, Script::Words({words.begin() + 1, words.end()}));
}

}  // namespace

std::string Script::Words::Text(size_t index) const {
  if (index >= words_.size()) throw std::runtime_error("a word is missing");
  return std::string(words_[index]);
}

float Script::Words::Number(size_t index) const { return NumberIn(Text(index)); }

int Script::Words::Whole(size_t index, int ifLeftOut) const {
  // Fractions are cut off: "2.7" gives 2.
  return index < words_.size() ? static_cast<int>(Number(index)) : ifLeftOut;
}

Vec2 Script::Words::Point(size_t index) const {
  const std::string word = Text(index);
  const auto both = Split(word, ',');
  if (both.size() != 2) throw std::runtime_error(word + " is no point");
  return {NumberIn(both[0]), NumberIn(both[1])};
}

Script::Step::Step(std::string_view form, std::string_view meaning, Work work) {
  // Only views are kept, so both texts must outlive the table, as literals do. A second step of
  // the same name replaces the first.
  Steps()[form.substr(0, form.find(' '))] = {form, meaning, std::move(work)};
}

Script::WorldStep::WorldStep(std::string_view form, std::string_view meaning, Work work)
    : Step(form, meaning, [work = std::move(work)](Script& script, const Words& words) {
        if (!WorldMain::IsValid()) throw std::runtime_error("the world begins with the step world or arena");
        work(script, words);
      }) {}

void Script::Run(std::string_view steps) {
  for (const std::string_view line : Split(steps, '\n'))
    for (const std::string_view written : Split(line.substr(0, line.find('#')), ';')) {
      const std::string_view step = Trim(written);
      try {
        if (!step.empty()) RunStep(*this, step);
      } catch (const std::exception& fault) {
        throw std::runtime_error(std::string(step) + ": " + fault.what());
      }
    }
}

std::string Script::Help() {
  constexpr size_t column = 30;
  std::string help;
  for (const auto& [name, step] : Steps()) {
    // "wait SECONDS" has 12 characters and gets 18 blanks; a form of 29 or more still gets one.
    help.append("  ").append(step.Form).append(column - std::min(column - 1, step.Form.size()), ' ');
    help.append(step.Meaning).append("\n");
  }
  return help;
}
