/*
 * Collects what the steps report, write and count, and keeps the target in line with it. Each
 * place that is written or found to stand goes into `places_`, and `Finish` compares these with
 * the list of the run before to remove what is left over. `Made` leaves a note of the sources'
 * hash, by which `Stands` decides in a later run whether the work can be spared. The mutex guards
 * the shared sets and counts, but isn't held while files are read or written.
 */
#include "tools/pack/Packer.h"

#include <openssl/evp.h>

#include <algorithm>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

namespace Pack {
namespace {

const std::string memory = ".made/";  // where `Made` keeps its notes, in the target

}  // namespace

Packer::Packer(Path content, Path target) : content_(std::move(content)), target_(std::move(target)) {
  // OpenSSL frees what it keeps for each thread only if it was first used before there were other threads.
  Hash({});
}

// The reports are a set, so the same fault found twice is told once, and they come out sorted by
// file and then by line number.
void Packer::Refuse(const Path& file, int line, std::string_view why) {
  const std::lock_guard lock(mutex_);
  refused_.insert({{file.string(), line}, std::string(why)});
}

void Packer::Postpone(const Path& file, int line, std::string_view what) {
  const std::lock_guard lock(mutex_);
  postponed_.insert({{file.string(), line}, std::string(what)});
}

std::vector<std::string> Packer::Lines(const Reports& reports) {
  std::vector<std::string> lines;
  for (const auto& [place, what] : reports)
    lines.push_back(place.first + ":" + std::to_string(place.second) + ": " + what);
  return lines;
}

std::vector<std::string> Packer::Finish() {
  // While something is refused its old results stay, so that a slip costs no more than the slip.
  if (refused_.empty()) RemoveOld();
  return Lines(refused_);
}

// Only what an earlier run has made: whatever else lies in the target isn't ours.
void Packer::RemoveOld() {
  const std::string list = memory + "all";
  std::istringstream before(Written(list));
  std::error_code full;
  // After the file its folders go too, from the inside out. `fs::remove` fails on a folder that
  // still holds something, which ends the climb, and the target itself is never removed.
  for (std::string place; std::getline(before, place);)
    if (!places_.contains(place))
      for (Path old = target_ / place; old != target_ && fs::remove(old, full);) old = old.parent_path();
  // The text is put together before `Write` adds the list's own place, so the list doesn't name
  // itself.
  std::string now;
  for (const std::string& place : places_) now += place + "\n";
  Write(list, now);
}

std::vector<Path> Packer::Sources(std::string_view folder, std::string_view extension) const {
  std::vector<Path> files;
  std::error_code missing;
  // With the error code, a missing folder gives an empty list instead of an exception.
  for (const auto& entry : fs::recursive_directory_iterator(content_ / folder, missing))
    if (entry.is_regular_file() && (extension.empty() || entry.path().extension() == extension))
      files.push_back(entry.path());
  // The order in which a folder is read isn't fixed, so sorting keeps the results alike from run
  // to run.
  std::ranges::sort(files);
  return files;
}

void Packer::Write(std::string_view place, std::string_view bytes) {
  // A missing file reads as empty text, so without the second check an empty result would never be
  // created.
  if (ReadFile(target_ / place) != bytes || !fs::exists(target_ / place)) WriteFile(target_ / place, bytes);
  const std::lock_guard lock(mutex_);
  places_.emplace(place);
}

std::string Packer::Written(std::string_view place) const { return ReadFile(target_ / place); }

// A note holds the hash, the source paths, an empty line and the places. The sources are taken
// from the note, so a source that wasn't given to `Made` can change unnoticed.
bool Packer::Stands(std::string_view name) {
  const std::string note = memory + std::string(name);
  std::istringstream lines(Written(note));
  std::string hash, line;
  std::vector<Path> from;
  // The note counts as a place as well: if it is missing nothing stands, and if all is well
  // `RemoveOld` spares it.
  std::vector<std::string> places{note};
  std::getline(lines, hash);
  while (std::getline(lines, line) && !line.empty()) from.emplace_back(line);
  while (std::getline(lines, line)) places.push_back(line);
  const auto there = [this](const std::string& place) { return fs::exists(target_ / place); };
  if (!std::ranges::all_of(places, there) || HashOf(from) != hash) return false;
  const std::lock_guard lock(mutex_);
  places_.insert(places.begin(), places.end());
  return true;
}

// Call this after the results are written. If it came first and the writing then failed, older
// results could pass for new ones in the next run.
void Packer::Made(std::string_view name, const std::vector<Path>& from, const std::vector<std::string>& places) {
  std::string note = HashOf(from) + "\n";
  for (const Path& file : from) note += file.string() + "\n";
  // The break before the first place makes the empty line that `Stands` looks for, since the last
  // source has already ended its own line.
  for (const std::string& place : places) note += "\n" + place;
  Write(memory + std::string(name), note + "\n");
}

void Packer::Count(std::string_view what, int number) {
  const std::lock_guard lock(mutex_);
  counts_[std::string(what)] += number;
}

std::string ReadFile(const Path& file) {
  std::error_code missing;
  if (!fs::is_regular_file(file, missing)) return {};
  std::ifstream in(file, std::ios::binary);
  std::string bytes(fs::file_size(file), '\0');
  in.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  return bytes;
}

void WriteFile(const Path& file, std::string_view bytes) {
  fs::create_directories(file.parent_path());
  std::ofstream out(file, std::ios::binary);
  out.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  // Flushing here brings out a failed write, such as on a full disk, while it can still be thrown.
  if (!out.flush()) throw std::runtime_error("can't write " + file.string());
}

std::string Hash(std::string_view bytes) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  EVP_Digest(bytes.data(), bytes.size(), digest, &size, EVP_sha256(), nullptr);
  std::string text;
  // Half of the 32 bytes are kept, which gives 32 digits: the byte 0xA7 becomes "a7".
  for (unsigned int i = 0; i < 16; ++i) {
    constexpr char digits[] = "0123456789abcdef";
    text += {digits[digest[i] >> 4], digits[digest[i] & 15]};
  }
  return text;
}

std::string HashOf(const std::vector<Path>& files) {
  std::string all;
  // Hashing each file first keeps the borders between files, so text that moves from one to the
  // next changes the result. The order of the files counts too.
  for (const Path& file : files) all += Hash(ReadFile(file));
  return Hash(all);
}

}  // namespace Pack
