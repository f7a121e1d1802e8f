#include <cstdio>
#include <exception>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>

#include "core/text/STRING.h"
#include "core/view/Labels.h"
#include "data/story/DialogueInfo.h"
#include "engine/base/Text.h"
#include "flow/story/UIWindowDialogue.h"
#include "presentation/windows/UIWindowManager.h"
#include "tools/play/Play.h"

// A talk shows a few lines at a time, and each paragraph of a text begins anew. So that no page ends in the middle of a
// sentence, this parts longer paragraphs after sentences, in all languages. Breaks that are there already stay.
namespace {

// More than an initial or a title stands before a full stop that ends a sentence. Thai ends them with a space.
const std::regex SentenceEnd("[^ .]{4}(?:[.!?]|…)(?:”|“|»|’)? |(?:。|！|？)(?:」|』|”)?|\xE0[\xB8\xB9]. ");

std::string Parted(const std::string& paragraph, Label& words) {
  words.Text = paragraph;
  if (Extension::GetLineStrings(words).size() <= Captions::MaxLine) return paragraph;
  const auto middle = std::ssize(paragraph) / 2;
  ptrdiff_t at = 0;
  for (std::sregex_iterator end(paragraph.begin(), paragraph.end(), SentenceEnd), none; end != none; ++end)
    if (const auto next = end->position() + end->length();
        next < std::ssize(paragraph) && std::abs(next - middle) < std::abs(at - middle))
      at = next;
  if (at == 0) return paragraph;
  const auto half = [&](size_t from, size_t count) {
    return Parted(std::string(Trim(std::string_view(paragraph).substr(from, count))), words);
  };
  return half(0, at) + "\n" + half(at, std::string::npos);
}

// As the text stands between quotation marks in the files.
std::string Written(std::string_view text) {
  std::string written;
  for (const char letter : text) written += letter == '"' ? "\\\"" : letter == '\n' ? "\\n" : std::string(1, letter);
  return '"' + written + '"';
}

void Replace(const std::filesystem::path& folder, const std::string& before, const std::string& after) {
  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    std::ifstream source(file.path());
    std::string texts(std::istreambuf_iterator(source), {});
    const size_t at = texts.find(before);
    if (at == texts.npos) continue;
    std::ofstream(file.path()) << texts.replace(at, before.size(), after);
    std::printf("%s\n", after.c_str());
  }
}

}  // namespace

int main() try {
  for (const auto& folder : std::filesystem::directory_iterator("content/texts")) {
    const auto language = ValueOf<eLanguage>(ToUpper(folder.path().filename().string()));
    if (!language) continue;
    const Play game({.Language = *language});
    UIWindowDialogue& window = *UIWindowManager::Find<UIWindowDialogue>();
    for (const DialogueInfo& row : DIALOGUE_INFO::Rows()) {
      window.ShowSimple(row.DialogueID(), false);
      window.Contents->Wrap = true;
      const std::string text = STRING::Get(row.Lines());
      std::string parted;
      for (const std::string_view paragraph : Split(text, '\n'))
        parted += (parted.empty() ? "" : "\n") + Parted(std::string(paragraph), *window.Contents);
      if (parted != text) Replace(folder, Written(text), Written(parted));
    }
  }
} catch (const std::exception& fault) {
  std::fprintf(stderr, "%s\n", fault.what());
  return 1;
}
