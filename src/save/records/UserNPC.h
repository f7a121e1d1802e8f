#pragma once

#include <optional>
#include <string>

#include "engine/base/FieldList.h"

struct NPCInfo;
struct StatObjectInfo;

// A `UserNPC` is somebody or something in the basecamp. Grade 0 is broken.
struct UserNPC {
  std::string ID;
  int Grade = 0;
  // A tactical weapon keeps its charges here; an NPC that can fall on the map keeps 1 while it is dead.
  int Val_Int_1 = 0;
  FIELDS(ID, Grade, Val_Int_1)

  static std::optional<UserNPC> Create(std::string_view id);  // An id without a row gives no value.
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
  float EndTime = 0;  // The support can be called again when the game clock's total reaches this.
  FIELDS(ID, EndTime)
};
