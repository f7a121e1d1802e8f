#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

struct StatObjectInfo;

// A facility that makes the squad stronger just by being there, so that it can only be looked at and upgraded.
class UIWindowNPC_StatObject : public UIWindowBaseNPC {
 public:
  const StatObjectInfo* Data = nullptr;

  std::string ItemName() const override;
  bool UseAction() const override { return false; }
  void UpdateData() override;
  std::string GetNPCContents() const override;
};
