#pragma once

#include "engine/scene/ComponentClass.h"

class PlacePicture;
class UiRect;
struct UserNPC;

// Shows a facility in a window where it stands in the camp, as it is at its present grade.
class UIItemFacility : public Component {
 public:
  Ref<PlacePicture> Place;
  Ref<UiRect> Frame;  // The facility fills this part of the picture.
  FIELDS(Place, Frame)

  void Show(const UserNPC& npc);
};
