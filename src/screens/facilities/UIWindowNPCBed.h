#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"

struct BedInfo;

// The bunkroom, where the squad sleeps until the next morning.
class UIWindowNPCBed : public UIWindowBaseNPC {
 public:
  const BedInfo* BedData = nullptr;

  std::string ItemName() const override;
  std::string_view ActionIcon() const override { return "ICON_BUFF_1007"; }
  std::string_view ActionNameKey() const override { return "TXT_BED_TITLE"; }
  void UpdateData() override;
  std::string GetNPCContents() const override;
  void OnActionNPC() override;
};
