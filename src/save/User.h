#pragma once

#include <optional>

#include "core/object/PersistentSingleton.h"
#include "save/UserData.h"

// Owns the player's progress: loads it when it is created, writes it at every save point and when the game is left.
class User : public PersistentSingleton<User> {
 public:
  UserData Data;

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
