#pragma once

#include <vector>

#include "engine/scene/Component.h"

class CameraAlphaObj;
class SortingGroup;
class SpriteRenderer;

// The root of a template in "NPC/", which is the body of an NPC made of still sprites.
class NPCPrefab : public Component {
 public:
  Ref<Object> InteractionPos;  // where the player uses it, if that isn't its foot
  bool UseInteraction = true;
  bool UseFlip = false;
  Ref<CameraAlphaObj> AlphaObj;  // fades `AlphaObjSprites` while the leader is behind them
  std::vector<Ref<SpriteRenderer>> AlphaObjSprites;
  Ref<SortingGroup> SG;  // without one, each sprite is sorted by its own foot
  FIELDS(InteractionPos, UseInteraction, UseFlip, AlphaObj, AlphaObjSprites, SG)

  void SetFlip(bool flip);
  void UpdateSorting();
  void UpdateAlphaObj();

 private:
  void SortSprites();
};
