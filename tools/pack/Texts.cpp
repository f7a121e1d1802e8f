// One file of texts for each language, English first. Where a translation is still missing English stands in.
#include <set>

#include "tools/pack/Steps.h"
#include "tools/pack/Toml.h"

namespace Pack {
namespace {

// "{0}" and its like, which the game fills in.
std::multiset<char> Blanks(std::string_view text) {
  std::multiset<char> found;
  for (size_t at = 0; (at = text.find('{', at)) != text.npos; ++at)
    if (at + 2 < text.size() && text[at + 2] == '}') found.insert(text[at + 1]);
  return found;
}

}  // namespace

void Steps::Texts(Packer& packer) {
  const Path folder = packer.Content() / "texts";
  const auto fileOf = [&](std::string_view language) { return folder / (std::string(language) + ".toml"); };
  constexpr size_t english = 1, count = std::size(Packer::Languages);
  static_assert(Packer::Languages[english] == "Eng");

  for (const auto& [key, text] : ReadToml(packer, fileOf("Eng"))) {
    if (!text.is_string()) packer.Refuse(fileOf("Eng"), LineOf(text), "is no text");
    if (text.value_or(std::string_view()).find('|') != std::string_view::npos)
      packer.Refuse(fileOf("Eng"), LineOf(text), "a text can't hold |");
    packer.Texts[std::string(key.str())].assign(count, text.value_or(std::string()));
    packer.Known.Add("text", key.str());
  }
  for (size_t language = 0; language < count; ++language) {
    if (language == english) continue;
    const Path file = fileOf(Packer::Languages[language]);
    int translated = 0;
    for (const auto& [key, text] : exists(file) ? ReadToml(packer, file) : toml::table()) {
      const auto known = packer.Texts.find(std::string(key.str()));
      const std::string translation = text.value_or(std::string());
      if (known == packer.Texts.end())
        packer.Refuse(file, LineOf(text), "there is no English " + std::string(key.str()));
      else if (Blanks(translation) != Blanks(known->second[english]))
        packer.Refuse(file, LineOf(text), std::string(key.str()) + " has other blanks than in English");
      else
        known->second[language] = translation, ++translated;
    }
    packer.Count("texts still in English", static_cast<int>(packer.Texts.size()) - translated);
  }
  packer.Count("texts", static_cast<int>(packer.Texts.size()));
}

}  // namespace Pack
