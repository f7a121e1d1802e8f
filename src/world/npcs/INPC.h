#pragma once

#include <string>

struct NPCActionInfo;

// Somebody or something that the player can turn to, whether it only stands on the map or lives there as a character.
class INPC {
 public:
  virtual std::string GetNPCID() const = 0;
  virtual const NPCActionInfo* GetNPCActionData() const = 0;  // what using it does, as the story stands
  virtual void EndInteraction() = 0;                          // its dialogue has been heard to the end

 protected:
  ~INPC() = default;
};
