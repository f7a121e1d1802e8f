/*
 * Keeps the game's files below one folder, whose place is worked out on first use unless it was
 * set. Each name passes through `PathOf` before the disk is touched. `Write` goes through
 * `Replace`, which writes and syncs a second file beside the old one, renames it over the old and
 * syncs the folder, so that a crash leaves one whole version. Failures come back as false or no
 * value, and `errno` must survive until `Write` logs it.
 */
#include "engine/device/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>

#include "engine/base/Log.h"
#include "engine/base/Text.h"

namespace Files {

void (*onWriteStep)(WriteStep) = nullptr;

namespace {

namespace fs = std::filesystem;

constexpr const char* Unfinished = ".new";
constexpr off_t Largest = 256 << 20;

std::string folder;
bool isFull = false;

void At(WriteStep step) {
  if (onWriteStep) onWriteStep(step);
}

// A name with a zero byte would be cut short by the system calls. A leading slash would make the
// path absolute, and joining it would then drop the folder altogether.
std::optional<fs::path> PathOf(std::string_view name, std::string_view folder = Folder()) {
  if (name.find('\0') != name.npos) return std::nullopt;
  for (const std::string_view part : Split(name, '/'))
    if (part.empty() || part == "." || part == "..") return std::nullopt;
  return fs::path(folder) / name;
}

// A player may keep a file elsewhere and have a link to it in his own folder. Into any other folder, somebody else may
// have put the link, to have a file of the player's overwritten or handed out.
bool FollowsLinks(std::string_view folder) { return folder == Folder(); }

// Owns one open file and closes it. If opening fails the number is negative, and each method then
// reports failure. Files it creates can be read by their owner only, and programs that the game
// starts don't inherit the descriptor.
class Descriptor {
 public:
  Descriptor(const fs::path& path, int flags) : number_(open(path.c_str(), flags | O_CLOEXEC, 0600)) {}
  ~Descriptor() {
    if (number_ >= 0) close(number_);
  }
  Descriptor(const Descriptor&) = delete;

  bool Write(std::string_view bytes) const {
    if (number_ < 0) return false;  // `errno` tells why there is no file.
    while (!bytes.empty()) {
      const ssize_t written = write(number_, bytes.data(), bytes.size());
      if (written < 0 && errno != EINTR) return false;
      // The system may take only part of the bytes, or be interrupted by a signal; the loop goes
      // on with what is left.
      if (written > 0) bytes.remove_prefix(static_cast<size_t>(written));
    }
    return true;
  }
  bool Sync() const { return number_ >= 0 && fsync(number_) == 0; }

  std::optional<std::string> Read() const {
    struct stat found;
    // The check is on the opened file, not on its path, so it holds for what is read below.
    // Folders and pipes are refused.
    if (fstat(number_, &found) != 0 || !S_ISREG(found.st_mode) || found.st_size > Largest) return std::nullopt;
    std::string bytes(static_cast<size_t>(found.st_size), '\0');
    for (size_t at = 0; at < bytes.size();) {
      const ssize_t count = read(number_, bytes.data() + at, bytes.size() - at);
      // A count of 0 means that the file shrank after its size was taken. Half its content is not
      // passed off as the whole.
      if (count == 0 || (count < 0 && errno != EINTR)) return std::nullopt;
      if (count > 0) at += static_cast<size_t>(count);
    }
    return bytes;
  }

 private:
  int number_;
};

// Some shared folders can't be synced at all.
bool SyncFolder(const fs::path& path) { return Descriptor(path, O_RDONLY | O_DIRECTORY).Sync() || errno == EINVAL; }

bool WriteFresh(const fs::path& path, std::string_view bytes, bool followsLinks) {
  // This also clears away what an earlier crash left. O_EXCL then fails if anything, even a link,
  // has appeared under the name since.
  if (!followsLinks) unlink(path.c_str());
  const Descriptor file(path, O_WRONLY | O_CREAT | (followsLinks ? O_TRUNC : O_EXCL));
  return file.Write(bytes) && file.Sync();
}

bool Replace(fs::path path, std::string_view bytes, bool followsLinks) {
  std::error_code error;
  // A new folder is an entry in the one above it, which must be synced for the entry to last.
  if (fs::create_directories(path.parent_path(), error)) SyncFolder(path.parent_path().parent_path());
  if (followsLinks && fs::is_symlink(path, error)) {
    // Renaming onto the link would replace the link itself. With the real path, the file behind it
    // is replaced, and the new file is written beside it, on the same file system, as renaming
    // requires. A link that leads nowhere fails here.
    path = fs::canonical(path, error);
    if (error) return false;
  }
  fs::path fresh = path;
  fresh += Unfinished;

  At(WriteStep::BeforeWrite);
  if (!WriteFresh(fresh, bytes, followsLinks)) {
    // `remove` may change `errno`, so the reason is kept and put back for the warning in `Write`.
    const int reason = errno;
    isFull = reason == ENOSPC || reason == EDQUOT;
    if (isFull) fs::remove(fresh, error);  // Half a file would take the last room from others.
    errno = reason;
    return false;
  }
  At(WriteStep::BeforeRename);
  // The bytes are synced by now, so the name leads to the complete old file or the complete new
  // one.
  if (std::rename(fresh.c_str(), path.c_str()) != 0) return false;
  At(WriteStep::AfterRename);
  return SyncFolder(path.parent_path());
}

std::string PlayersFolder() {
  std::string name = GAME_NAME;
  // Setting this bit turns ASCII capitals into small letters, as 'G' (71) into 'g' (103). Digits,
  // spaces and hyphens have it already.
  std::ranges::transform(name, name.begin(), [](char c) { return static_cast<char>(c | 32); });
  // The first variable that holds an absolute path decides: /data in XDG_DATA_HOME gives a folder
  // right below /data, while /home/me in HOME gives one below /home/me/.local/share. With neither,
  // the folder is relative to the working directory.
  for (const auto& [variable, below] : {std::pair{"XDG_DATA_HOME", ""}, {"HOME", ".local/share"}})
    if (const char* const home = std::getenv(variable); home && *home == '/') return fs::path(home) / below / name;
  return name + "-data";
}

// A link that leads nowhere, on the way or at its end, stands for something that may come back.
bool IsAbsent(const fs::path& path) {
  std::error_code error;
  // The last link isn't followed, so a dangling one counts as present. So does a path whose status
  // can't be read, since its type is then another than `not_found`.
  if (fs::symlink_status(path, error).type() != fs::file_type::not_found) return false;
  const fs::path above = path.parent_path();
  // If "a" is a dangling link, "a/b" isn't found and "a" is no folder, so "a" is asked about in
  // turn. It is there as a link, so "a/b" isn't certainly absent.
  return above.empty() || fs::is_directory(above, error) || IsAbsent(above);
}

}  // namespace

void Folder(std::string_view path) { folder = path; }

const std::string& Folder() {
  if (folder.empty()) folder = PlayersFolder();
  return folder;
}

bool Exists(std::string_view name, std::string_view folder) {
  const auto path = PathOf(name, folder);
  return path && !IsAbsent(*path);
}

std::optional<std::string> Read(std::string_view name, std::string_view folder) {
  const auto path = PathOf(name, folder);
  if (!path) return std::nullopt;
  // Without O_NONBLOCK, a pipe of that name would keep the game waiting.
  return Descriptor(*path, O_RDONLY | O_NONBLOCK | (FollowsLinks(folder) ? 0 : O_NOFOLLOW)).Read();
}

bool Write(std::string_view name, std::string_view bytes, std::string_view folder) {
  const auto path = PathOf(name, folder);
  // This is reset first, so that a refused name doesn't leave the answer of an earlier call.
  isFull = false;
  if (path && Replace(*path, bytes, FollowsLinks(folder))) return true;
  Log::Warning("can't write " + std::string(name) + (path ? std::string(": ") + std::strerror(errno) : ""));
  return false;
}

bool IsFull() { return isFull; }

bool Move(std::string_view name, std::string_view to) {
  const auto from = PathOf(name), place = PathOf(to);
  std::error_code error;
  if (!from || !place || !IsAbsent(*place)) return false;
  // The content is copied to the new name and the link stays where it is. If it can't be read, the
  // link itself is renamed below.
  if (fs::is_symlink(*from, error))
    if (const auto bytes = Read(name)) return Write(to, *bytes);
  fs::rename(*from, *place, error);
  if (!error) SyncFolder(place->parent_path());
  return !error;
}

bool Remove(std::string_view name) {
  const auto path = PathOf(name);
  std::error_code error;
  // `fs::remove` would also delete an empty folder, so folders are refused first.
  if (!path || fs::is_directory(*path, error)) return false;
  fs::remove(*path, error);
  return !error;
}

std::vector<std::string> List(std::string_view name) {
  std::vector<std::string> names;
  const auto path = PathOf(name);
  std::error_code error;
  // A folder that is missing or can't be opened gives an empty list. Subfolders are left out, and
  // so are unfinished files from a write that was cut short.
  if (path)
    for (const auto& entry : fs::directory_iterator(*path, error))
      if (entry.is_regular_file(error) && entry.path().extension() != Unfinished)
        names.push_back(entry.path().filename());
  std::ranges::sort(names);
  return names;
}

Lock::Lock(std::string_view folder, IfTaken ifTaken) {
  std::error_code error;
  fs::create_directories(folder, error);
  // The file's presence means nothing: it stays behind, and only the lock held on it counts.
  file_ = open((fs::path(folder) / "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC | O_NOFOLLOW, 0600);
  // A folder that can't be locked at all is used without, as one that can't be written to is.
  while (file_ >= 0 && flock(file_, LOCK_EX | (ifTaken == IfTaken::Wait ? 0 : LOCK_NB)) != 0) {
    // Without waiting, a lock held elsewhere gives EWOULDBLOCK and ends the loop; a signal only
    // makes it try again.
    taken_ = errno == EWOULDBLOCK;
    if (errno != EINTR) break;
  }
}

Lock::~Lock() {
  // Closing the file gives up the lock, and the system does the same if the program dies.
  if (file_ >= 0) close(file_);
}

}  // namespace Files
