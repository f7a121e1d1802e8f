#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The only place the game writes to: one folder, in the player's data unless a setting moves it. A name is a path below
// it, "preferences/UserData"; one that would lead outside is refused, wherever it came from. Services that stand in for
// ones of the network have a folder of their own.
namespace Files {
void Folder(std::string_view path);
const std::string& Folder();

// False only if there certainly is no such file. One that can't be reached or read may be somebody's progress.
bool Exists(std::string_view name, std::string_view folder = Folder());
// Nothing if the file is missing, can't be read, or is larger than any that the game writes.
std::optional<std::string> Read(std::string_view name, std::string_view folder = Folder());
// The file is replaced whole, and is on the disk when this returns true. Whatever goes wrong, the old one is still
// there.
bool Write(std::string_view name, std::string_view bytes, std::string_view folder = Folder());
bool Move(std::string_view name, std::string_view to);   // never over another file
bool Remove(std::string_view name);                      // true once there is none
std::vector<std::string> List(std::string_view folder);  // the names of its files, sorted

// Keeps other programs that ask for the same folder out of it, for as long as this lives.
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

// Tests end the program here to see what a crash leaves behind.
enum class WriteStep { BeforeWrite, BeforeRename, AfterRename };
extern void (*onWriteStep)(WriteStep);
}  // namespace Files
