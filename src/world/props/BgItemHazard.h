#pragma once

#include "world/props/BgItemGround.h"

class BaseChar;
struct MapItemSubInfo;

// Ground that does something to whoever stands on its picture.
class BgItemHazard : public BgItemGround {
 public:
  const MapItemSubInfo* SubData = nullptr;  // Without this row it does nothing.

  void LoadData(const MapItemInfo* data) override;

 protected:
  virtual void OnStepOn(BaseChar& character) = 0;
  virtual void OnStepOff(BaseChar& character) = 0;  // Also for one who is culled, dies or goes back to the pool.

 private:
  void OnTriggerEnter(Trigger& mine, Trigger& other) final;
  void OnTriggerExit(Trigger& mine, Trigger& other) final;
};
