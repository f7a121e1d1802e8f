#pragma once

#include <optional>

#include "core/object/PersistentSingleton.h"
#include "save/Unknown.h"
#include "save/UserData.h"

// `User` owns the player's progress. It loads the progress when it is created, and writes it at every save point and
// when the game is left.
class User : public PersistentSingleton<User> {
 public:
  UserData Data;

  // `Read` parses a document of the save or the cloud. If that holds no game for this version, it logs the reason and
  // gives no value.
  static std::optional<UserData> Read(std::string_view json);
  // A document of a newer version has things that this one would drop without a word.
  static bool IsNewer(std::string_view json);
  // `KeepEarlierSaves` runs at the start of the program, and before a game from the cloud replaces the save. A damaged
  // save that still reads as a game would be saved over at once, so the save is first copied to "UserData.1", and the
  // previous copy moves on to "UserData.2". A save that can't be read, or that hasn't been played since, replaces no
  // copy.
  static void KeepEarlierSaves();

  // With `isLocal`, the progress is stored on the device, and `force` writes it to the disk at once. Without `isLocal`,
  // the document is returned.
  std::string SaveJson(bool isLocal, bool force);
  bool IsSaved() const { return saved_; }  // This is false once the device has refused to store the progress.

  // `IsUnreadable` means that the device holds progress that can't be read, or only copies of one that is gone. All of
  // it is left alone, and nothing is saved or handed out for the cloud, until the player has been told and has chosen.
  // `TakeCopy` puts the newest copy that can be read in the save's place, which the next start of "Load" then finds,
  // and `StartAnew` begins a new game. Both keep the old text under another key; if they can't, they return false and
  // change nothing.
  bool IsUnreadable() const { return unreadable_; }
  bool IsFromNewerVersion() const { return newer_; }  // That is why it can't be read.
  static bool HasCopy();
  bool TakeCopy();
  bool StartAnew();

 protected:
  void OnAwake() override;
  void OnFrame() override;

 private:
  bool LoadJson();                          // The result is false if there was nothing to read.
  bool LoadJson(const std::string& value);  // The document is taken whole or not at all.
  bool LoadCloud();
  // Settings are kept apart too, so that the player can choose his language before deciding about an unreadable save.
  void LoadOption();
  void SaveOption();
  void SaveOnLeaving();
  static std::string SetAside();

  Unknown unknown_;
  bool unreadable_ = false, newer_ = false, saved_ = true;
  inline static std::optional<float> startGameTime_;  // The player had played this long before this run of the program.
};
