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
  constexpr size_t english = 1, count = std::size(Packer::Languages);
  static_assert(Packer::Languages[english] == "Eng");
  const Path folder = packer.Content() / "texts";
  // `use` gets each text of a language, whose file may be a folder of files instead.
  const auto each = [&](std::string_view language, auto use) {
    for (const Path& file : packer.Sources("texts", ".toml"))
      if (file.lexically_relative(folder).begin()->stem() == language)
        for (const auto& [key, text] : ReadToml(packer, file)) use(file, std::string(key.str()), text);
  };

  each("Eng", [&](const Path& file, const std::string& key, const toml::node& text) {
    if (!text.is_string()) packer.Refuse(file, LineOf(text), "is no text");
    if (packer.Texts.contains(key)) packer.Refuse(file, LineOf(text), "there is another " + key);
    packer.Texts[key].assign(count, text.value_or(std::string()));
    if (packer.Texts[key][english].find('|') != std::string::npos)
      packer.Refuse(file, LineOf(text), "a text can't hold |");
    packer.Known.Add("text", key);
  });
  for (size_t language = 0; language < count; ++language) {
    if (language == english) continue;
    int translated = 0;
    each(Packer::Languages[language], [&](const Path& file, const std::string& key, const toml::node& text) {
      const auto known = packer.Texts.find(key);
      const std::string translation = text.value_or(std::string());
      if (known == packer.Texts.end())
        packer.Refuse(file, LineOf(text), "there is no English " + key);
      else if (Blanks(translation) != Blanks(known->second[english]))
        packer.Refuse(file, LineOf(text), key + " has other blanks than in English");
      else if (translation.find('|') != translation.npos)
        packer.Refuse(file, LineOf(text), "a text can't hold |");
      else
        known->second[language] = translation, ++translated;
    });
    packer.Count("texts still in English", static_cast<int>(packer.Texts.size()) - translated);
  }
  packer.Count("texts", static_cast<int>(packer.Texts.size()));
}

}  // namespace Pack
