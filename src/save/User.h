#pragma once

#include "core/object/PersistentSingleton.h"
#include "save/UserData.h"

// Owns the player's progress: loads it when it is created, writes it at every save point and when the game is left.
class User : public PersistentSingleton<User> {
 public:
  UserData Data;

  // With `isLocal` the progress is kept on the device, for good with `force`; else its document is returned.
  std::string SaveJson(bool isLocal, bool force);

  // The stored progress exists but can't be read. It is left alone and nothing is saved, until the player has been told
  // and chooses to begin anew. False if the old one couldn't be set aside, which leaves everything as it was.
  bool IsUnreadable() const { return unreadable_; }
  bool StartAnew();

 protected:
  void OnAwake() override;
  void OnFrame() override;

 private:
  bool LoadJson();
  bool LoadJson(const std::string& value);
  bool LoadCloud();
  bool LoadLocal();
  void SaveOnLeaving();

  bool unreadable_ = false;
  inline static std::optional<float> startGameTime_;  // the play time before this run of the program
};
