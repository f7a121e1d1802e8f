/*
 * Reads a soldier's gender from his head skin's name and ignores "FOOT" events.
 */
#include "world/npcs/Soldier.h"

eGenderType Soldier::Gender() const {
  return DefaultSkinHead().find("_f_") == std::string::npos ? eGenderType::Male : eGenderType::Female;
}

void Soldier::LoadEvent() {
  TalkingChar::LoadEvent();
  IgnoreEvents.emplace_back("FOOT");
}
