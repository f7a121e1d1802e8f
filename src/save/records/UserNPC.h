#pragma once

#include <optional>
#include <string>

#include "engine/base/FieldList.h"

struct NPCInfo;
struct StatObjectInfo;

// Somebody or something in the basecamp. Grade 0 is broken.
struct UserNPC {
  std::string ID;
  int Grade = 0;
  int Val_Int_1 = 0;  // charges of a tactical weapon; for one that can fall on the map, 1 while it is dead
  FIELDS(ID, Grade, Val_Int_1)

  static std::optional<UserNPC> Create(std::string_view id);  // nothing for an id without a row
  void Init();
  const NPCInfo* Data() const { return data_; }
  const StatObjectInfo* StatData() const { return statData_; }

  void UpdateStat();
  bool Upgrade();
  bool IsUpgradeMax() const;
  bool IsBroken() const { return Grade == 0; }
  bool UseStat() const { return statData_; }
  bool IsLive() const { return Val_Int_1 == 0; }
  void OnDie() { Val_Int_1 = 1; }
  void OnRevive() { Val_Int_1 = 0; }
  int TW_Charge() const { return Val_Int_1; }
  void TW_Charge(int value) { Val_Int_1 = value; }
  float GetEffect() const;

 private:
  const NPCInfo* data_ = nullptr;
  const StatObjectInfo* statData_ = nullptr;
};

struct UserDroneNPC {
  std::string ID, SkinID;
  FIELDS(ID, SkinID)

  bool UsingSkin() const { return !SkinID.empty(); }
};

struct UserTacticalNPC {
  std::string ID;
  float EndTime = 0;  // when it can be called again, by the game clock's total
  FIELDS(ID, EndTime)
};
