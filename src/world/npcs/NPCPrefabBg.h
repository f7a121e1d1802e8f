#pragma once

#include "engine/base/Enumeration.h"
#include "engine/scene/Component.h"

class SpriteRenderer;
struct MapInsideInfo;

ENUMERATION(eNPCPrefabBgType, None, Wall, DoorT, DoorB, DoorFrame)

// A piece of wall or door in the body of an NPC. It takes on the style of the room in which that stands.
class NPCPrefabBg : public Component {
 public:
  eNPCPrefabBgType Type = eNPCPrefabBgType::None;
  Ref<SpriteRenderer> Sprite;  // its own, unless the template names another
  FIELDS(Type, Sprite)

  void Load(const MapInsideInfo& data);
};
