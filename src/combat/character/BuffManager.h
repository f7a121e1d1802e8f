#pragma once

#include <string_view>

#include "core/object/PersistentSingleton.h"
#include "save/Records.h"

class TeamChar;
struct BuffData;
struct UserBuff;

// `BuffManager` counts down the buffs that the squad keeps in the save, those of meals and beds, across zone moves.
// What hits and skills put on a character is in that character's `Buffs` instead.
class BuffManager : public PersistentSingleton<BuffManager> {
 public:
  // This renews the owner's buff of that type, or of that id without a type, if there is one.
  Saved<UserBuff> AddBuff(std::string_view charID, bool isSquad, std::string_view buffID, std::string_view buffTypeID,
                          float duration, float val1, float val2, float val3);
  void Refresh();  // This starts all saved buffs anew, at the start of the world.
  void EndBuff(UserBuff& buff);
  void RemoveAllBuff(std::string_view charID);
  void RemoveAllBuff();
  void UpdateOwner(std::string_view owner);
  void PlayBuffEffect(TeamChar* c, BuffData& data);

 private:
  void Start(const Saved<UserBuff>& buff);
  Routine Play_(Saved<UserBuff> buff);
};
