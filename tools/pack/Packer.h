#pragma once

#include <atomic>
#include <filesystem>
#include <functional>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "tools/pack/Names.h"
#include "tools/pack/Schema.h"
#include "tools/pack/maps/MapSummary.h"

namespace Pack {

using Path = std::filesystem::path;

// Turns the sources in `content/` into what the game loads. Each kind of content is a step, see Steps.h; this is what
// the steps share. All of it may be called from several threads.
class Packer {
 public:
  static constexpr std::string_view Languages[] = {"Kor", "Eng", "Jpn", "Cht", "Idn", "Frc", "Deu",
                                                   "Rus", "Tha", "Esp", "Prt", "Vnm", "Pol", "Ita"};

  Packer(Path content, Path target);

  // Bad content. Packing goes on, to find the rest of it, and fails in the end.
  void Refuse(const Path& file, int line, std::string_view why);
  // Removes what no step made this time, and returns what was refused: "content/texts/Eng.toml:12: ...".
  std::vector<std::string> Finish();

  const Path& Content() const { return content_; }
  // Those below a folder of the content, in order. "" takes every extension.
  std::vector<Path> Sources(std::string_view folder, std::string_view extension) const;

  // A result, by its place in the target. The file is only touched if it changed.
  void Write(std::string_view place, std::string_view bytes);
  std::string Written(std::string_view place) const;

  // What is costly to make is made again only if something it came from changed: `Stands` says whether the results of
  // that name can stay, `Made` remembers where new ones came from.
  bool Stands(std::string_view name);
  void Made(std::string_view name, const std::vector<Path>& from, const std::vector<std::string>& places);

  Path Shelf;  // shared with other checkouts, see Shelf.h; there is none while it is empty

  // What exists by name, so that later steps can check what refers to it.
  Names Known;
  Schema Classes;
  // Every text in all languages, in the order of `Languages`.
  std::map<std::string, std::vector<std::string>> Texts;
  std::vector<MapSummary> Maps;
  // Records that follow from other content, as TOML, by their table. They come after those that are written by hand.
  std::map<std::string, std::set<std::string>> DerivedRecords;

  // Lines for the report at the end, such as "214 sprites".
  void Count(std::string_view what, int number);
  const std::map<std::string, int, std::less<>>& Counts() const { return counts_; }

 private:
  void RemoveOld();

  Path content_, target_;
  mutable std::mutex mutex_;
  std::set<std::pair<std::pair<std::string, int>, std::string>> refused_;
  std::set<std::string> places_;
  std::map<std::string, int, std::less<>> counts_;
};

// Calls `work` with 0 to count - 1, on all cores.
void InParallel(size_t count, const std::function<void(size_t)>& work);

std::string ReadFile(const Path& file);  // "" if there is none
void WriteFile(const Path& file, std::string_view bytes);
std::string Hash(std::string_view bytes);
std::string HashOf(const std::vector<Path>& files);  // of all they contain

}  // namespace Pack
