/*
 * Points are saved but their maximum is not, so Init must run before points are added: until then
 * the maximum is 0 and AddValue clears the value.
 */
#pragma once

#include "save/Records.h"

// A `UserCombatPoint` holds the combat points gathered for one formation.
struct UserCombatPoint {
  std::string ID;
  float Value = 0;
  FIELDS(ID, Value)

  void Init();
  int Max() const { return max_; }
  void AddValue(float point);

 private:
  int max_ = 0;
};

struct UserCombat {
  Records<UserCombatPoint> CPList;
  FIELDS(CPList)

  void Init();
  void AddCP(float point);
  void UseCP(std::string_view id);
  Saved<UserCombatPoint> GetCP(std::string_view id) const { return CPList.Find(&UserCombatPoint::ID, id); }
  int GetCPValue(std::string_view id) const;
};
