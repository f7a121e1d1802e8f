#pragma once

#include "presentation/portraits/ICharRT.h"
#include "screens/portraits/PortraitStage.h"
#include "world/npcs/NPCAnim.h"

// The portrait of an NPC that is a skeleton, or of a vehicle.
class RT_NPC : public Portrait<NPCAnim, INPCRT> {
 public:
  const NPCInfo* Data = nullptr;
  bool IsNPC = true;

  void Load(bool isNPC, const NPCInfo& data, int grade, int index) override;
  void SetNode(Vec3 pos, float scale) override;
  void FillPicture();  // This puts the figure into the middle, as large as fits, but for the very small.
  std::string GetCharID() const override;
  float PlayOnce(std::string_view) override { return 0; }
  bool ConfirmNPC() const override { return IsNPC; }
};
