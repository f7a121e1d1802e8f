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

#include "engine/base/Parallel.h"
#include "tools/pack/Names.h"
#include "tools/pack/Schema.h"
#include "tools/pack/maps/MapSummary.h"

namespace Pack {

using Path = std::filesystem::path;

// The packer turns the sources in `content/` into what the game loads. Each kind of content is a step (see Steps.h),
// and this class is what the steps share. All of it may be called from several threads.
class Packer {
 public:
  static constexpr std::string_view Languages[] = {"Kor", "Eng", "Jpn", "Cht", "Idn", "Frc", "Deu",
                                                   "Rus", "Tha", "Esp", "Prt", "Vnm", "Pol", "Ita"};

  Packer(Path content, Path target);

  // `Refuse` reports bad content. Packing goes on, to find further faults, and fails in the end.
  void Refuse(const Path& file, int line, std::string_view why);
  // `Postpone` reports what may wait while somebody tries a change, but not until it lands. The build only says so, and
  // the test `Content.IsWhole` fails.
  void Postpone(const Path& file, int line, std::string_view what);
  std::vector<std::string> Postponed() const { return Lines(postponed_); }
  // `Finish` removes what no step made this time, and returns what was refused: "content/texts/Eng.toml:12: ...".
  std::vector<std::string> Finish();

  const Path& Content() const { return content_; }
  const Path& Target() const { return target_; }
  // `Sources` lists the files below a folder of the content, in order. An empty `extension` takes every file.
  std::vector<Path> Sources(std::string_view folder, std::string_view extension) const;

  // `Write` stores a result at its place in the target. The file is only touched if it changed.
  void Write(std::string_view place, std::string_view bytes);
  std::string Written(std::string_view place) const;

  // A costly result is made again only if one of its sources changed. `Stands` tells whether the results of that name
  // can stay, and `Made` records the sources of new results.
  bool Stands(std::string_view name);
  void Made(std::string_view name, const std::vector<Path>& from, const std::vector<std::string>& places);

  Path Shelf;  // Other checkouts share this folder (see Shelf.h); an empty path means no shelf.

  // `Known` holds the names that exist, so that later steps can check references to them.
  Names Known;
  Schema Classes;
  // `Texts` holds every text in all languages, in the order of `Languages`.
  std::map<std::string, std::vector<std::string>> Texts;
  std::vector<MapSummary> Maps;
  struct PooledTemplate {
    std::string Name;
    Path File;
    int Line;
  };
  std::vector<PooledTemplate> Pooled;
  // These records follow from other content, and are kept as TOML by table. They come after the records that are
  // written by hand.
  std::map<std::string, std::set<std::string>> DerivedRecords;

  // `Count` adds to a line of the final report, such as "214 sprites".
  void Count(std::string_view what, int number);
  const std::map<std::string, int, std::less<>>& Counts() const { return counts_; }

 private:
  using Reports = std::set<std::pair<std::pair<std::string, int>, std::string>>;  // by file and line
  static std::vector<std::string> Lines(const Reports& reports);
  void RemoveOld();

  Path content_, target_;
  mutable std::mutex mutex_;
  Reports refused_, postponed_;
  std::set<std::string> places_;
  std::map<std::string, int, std::less<>> counts_;
};

std::string ReadFile(const Path& file);  // A missing file gives an empty text.
void WriteFile(const Path& file, std::string_view bytes);
std::string Hash(std::string_view bytes);
std::string HashOf(const std::vector<Path>& files);  // The hash covers the contents of all the files.

}  // namespace Pack
