#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// `Files` is the only place that the game writes to: one folder, in the player's data unless a setting moves it. A name
// is a path below that folder, such as "preferences/UserData"; a name that would lead outside is refused. The stand-ins
// for network services have a folder of their own. Links to files count in the player's folder only: what lies behind
// one is read and replaced there, while elsewhere a link can't be read, and is itself replaced.
namespace Files {
void Folder(std::string_view path);
const std::string& Folder();

// `Exists` is false only if there certainly is no such file, since a file that can't be reached or read may hold
// somebody's progress.
bool Exists(std::string_view name, std::string_view folder = Folder());
// `Read` gives no value if the file is missing, can't be read, or is larger than any that the game writes.
std::optional<std::string> Read(std::string_view name, std::string_view folder = Folder());
// The file is replaced whole, and is on the disk when this returns true. Whatever goes wrong, the old file is still
// there.
bool Write(std::string_view name, std::string_view bytes, std::string_view folder = Folder());
bool IsFull();  // The last `Write` failed because the disk has no room left.
// `Move` never overwrites a file. A link stays together with the file that it leads to, which is copied instead.
bool Move(std::string_view name, std::string_view to);
bool Remove(std::string_view name);                      // The result is true if the file is gone or never existed.
std::vector<std::string> List(std::string_view folder);  // The names of the files come sorted.

// For as long as a `Lock` lives, it keeps out other programs that ask for the same folder.
class Lock {
 public:
  enum class IfTaken { Wait, GiveUp };
  Lock(std::string_view folder, IfTaken ifTaken);
  ~Lock();
  Lock(const Lock&) = delete;

  bool IsTakenByAnother() const { return taken_; }

 private:
  int file_;
  bool taken_ = false;
};

// Tests end the program at one of these steps to see what a crash leaves behind.
enum class WriteStep { BeforeWrite, BeforeRename, AfterRename };
extern void (*onWriteStep)(WriteStep);
}  // namespace Files
