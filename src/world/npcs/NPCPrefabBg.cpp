/*
 * Gives an NPC's wall or door piece its picture for the room style passed in. Load picks the
 * sprite name by Type and takes the collection from the same style; a piece of type None keeps
 * what it has.
 */
#include "world/npcs/NPCPrefabBg.h"

#include "data/zones/MapInsideInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(NPCPrefabBg);

namespace {

std::string PictureOf(eNPCPrefabBgType type, const MapInsideInfo& style) {
  switch (type) {
    case eNPCPrefabBgType::Wall:
      return style.NPC_WallT();
    case eNPCPrefabBgType::DoorT:
      return style.NPC_DoorT();
    case eNPCPrefabBgType::DoorB:
      return style.NPC_DoorB();
    case eNPCPrefabBgType::DoorFrame:
      return style.NPC_DoorFrame();
    default:
      // None never gets here, since Load returns before it asks for a picture.
      return {};
  }
}

}  // namespace

void NPCPrefabBg::Load(const MapInsideInfo& data) {
  if (Type == eNPCPrefabBgType::None) return;
  if (!Sprite) Sprite = Get<SpriteRenderer>();
  SpriteCollectionExtension::SetSprite(Sprite, data.NPC_SCName(), PictureOf(Type, data));
}
