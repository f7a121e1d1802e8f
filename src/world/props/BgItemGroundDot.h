#pragma once

#include "world/props/BgItemHazard.h"

// Ground that hurts at once, and again at a steady beat.
class BgItemGroundDot : public BgItemHazard {
 public:
  struct EnterData {
    LifeRef<BaseChar> Char;
    double DotTime;  // The game time of the next hit.
  };

  std::vector<EnterData> EnterDatas;

 protected:
  void OnStepOn(BaseChar& character) override;
  void OnStepOff(BaseChar& character) override;
  void OnFrame() override;
};
