/*
 * Fills in the two hooks of the hazard and adds no state of its own.
 */
#pragma once

#include "world/props/BgItemHazard.h"

// Ground that slows.
class BgItemGroundSlow : public BgItemHazard {
 protected:
  void OnStepOn(BaseChar& character) override;
  void OnStepOff(BaseChar& character) override;
};
