#pragma once

#include "world/ground/BgInsidePrefab.h"

class SpriteRenderer;

// The reactor room, whose map says which of its four doors are in use.
class BgInsidePrefab_Olympus_reactor : public BgInsidePrefab {
 public:
  struct Data {
    bool UseDoor_T = false, UseDoor_B = false, UseDoor_L = false, UseDoor_R = false;
    FIELDS(UseDoor_T, UseDoor_B, UseDoor_L, UseDoor_R)
  };

  Ref<SpriteRenderer> Door_T, Door_B;
  Ref<Object> Door_B_Ground, Door_L_Ground, Door_R_Ground;
  Data MyData;
  FIELDS(Door_T, Door_B, Door_B_Ground, Door_L_Ground, Door_R_Ground, MyData)

  std::string GetData() const override;
  void Set(std::string_view stateText) override;
  void UpdateResource() override;
};
