// One file of texts for each language, English first. What a language lacks is shown in English until it is translated.
#include <set>

#include "core/text/Format.h"
#include "engine/base/Text.h"
#include "tools/pack/Steps.h"
#include "tools/pack/Toml.h"

namespace Pack {
namespace {

constexpr size_t MostBlanks = 10;

// The numbers of "{0}", "{1:D2}" and their like, which the game fills in.
std::set<char> Blanks(std::string_view text) {
  std::set<char> found;
  for (size_t at = 0; (at = text.find('{', at)) != text.npos && at + 1 < text.size(); at += 2)
    if (text[at + 1] != '{') found.insert(text[at + 1]);
  return found;
}

// What keeps a text from being shown as it was meant; empty if nothing does.
std::string_view FaultOf(const toml::node& node) {
  if (!node.is_string()) return "is no text";
  const std::string text = node.value_or(std::string());
  if (Trim(text).empty()) return "is empty";
  if (text.find_first_of("|\r") != text.npos) return "a text can't hold | or a carriage return";
  // A format with a mistake in it comes back as it was.
  const bool hasBraces = text.find_first_of("{}") != text.npos;
  if (hasBraces && FormatList(text, std::vector<FormatValue>(MostBlanks, 1)) == text)
    return "has a blank that can't be filled";
  return {};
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

  std::map<std::string, std::pair<Path, int>> places;  // of the English texts
  each("Eng", [&](const Path& file, const std::string& key, const toml::node& text) {
    places[key] = {file, LineOf(text)};
    if (const auto fault = FaultOf(text); !fault.empty()) packer.Refuse(file, LineOf(text), fault);
    if (packer.Texts.contains(key)) packer.Refuse(file, LineOf(text), "there is another " + key);
    packer.Texts[key].assign(count, text.value_or(std::string()));
    packer.Known.Add("text", key);
  });
  std::map<std::string, std::string> untranslated;  // the languages by key
  for (size_t language = 0; language < count; ++language) {
    if (language == english) continue;
    std::set<std::string> given;
    each(Packer::Languages[language], [&](const Path& file, const std::string& key, const toml::node& text) {
      given.insert(key);
      const auto known = packer.Texts.find(key);
      const std::string translation = text.value_or(std::string());
      if (known == packer.Texts.end())
        packer.Refuse(file, LineOf(text), "there is no English " + key);
      else if (const auto fault = FaultOf(text); !fault.empty())
        packer.Refuse(file, LineOf(text), fault);
      else if (Blanks(translation) != Blanks(known->second[english]))
        packer.Refuse(file, LineOf(text), key + " has other blanks than in English");
      else
        known->second[language] = translation;
    });
    for (const auto& [key, place] : places)
      if (!given.contains(key)) untranslated[key] += Format(" {0}", Packer::Languages[language]);
  }
  for (const auto& [key, languages] : untranslated)
    packer.Postpone(places[key].first, places[key].second, Format("{0} is still English in{1}", key, languages));
  packer.Count("texts", static_cast<int>(packer.Texts.size()));
}

}  // namespace Pack
