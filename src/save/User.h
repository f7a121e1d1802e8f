#pragma once

#include <optional>

#include "core/object/PersistentSingleton.h"
#include "save/UserData.h"

// Owns the player's progress: loads it when it is created, writes it at every save point and when the game is left.
class User : public PersistentSingleton<User> {
 public:
  UserData Data;

  // The game in a document of the save or the cloud; nothing, with the reason logged, if there is none in it.
  static std::optional<UserData> Read(std::string_view json);
  // For the start of the program. Damage that still reads as a game would be saved over at once, so the save is copied
  // to "UserData.1" first, and what the start before found there moves on to "UserData.2".
  static void KeepEarlierSaves();

  // With `isLocal` the progress is kept on the device, for good with `force`; else its document is returned.
  std::string SaveJson(bool isLocal, bool force);
  bool IsSaved() const { return saved_; }  // false once the device has refused to keep it

  // There is progress on the device that can't be read. It is left alone, and nothing is saved or handed out for the
  // cloud, until the player has been told and wants to begin anew: `StartAnew` keeps the old text under another key.
  // False if that wasn't possible; then everything is as before.
  bool IsUnreadable() const { return unreadable_; }
  bool StartAnew();

 protected:
  void OnAwake() override;
  void OnFrame() override;

 private:
  bool LoadJson();                          // false if there was nothing to read
  bool LoadJson(const std::string& value);  // all of the document, or nothing
  bool LoadCloud();
  void LoadOption();  // the player may choose his language before he decides about a save that can't be read
  void SaveOption();
  void SaveOnLeaving();
  bool SetAside();

  bool unreadable_ = false, saved_ = true;
  inline static std::optional<float> startGameTime_;  // how long was played before this run of the program
};
