/*
 * Keeps the door state of one room template: `Set` reads it from JSON, `UpdateResource` shows it,
 * and `GetData` writes it back.
 */
#include "world/ground/BgInsidePrefab_Olympus_reactor.h"

#include "core/object/SceneObjects.h"
#include "engine/base/Json.h"
#include "presentation/sprites/SpriteCollectionExtension.h"

COMPONENT(BgInsidePrefab_Olympus_reactor);

namespace {

void ShowDoor(SpriteRenderer* door, bool inUse) {
  SpriteCollectionExtension::SetSprite(door, "OlympusReactor_BG", inUse ? "door_10_b" : "door_10_a");
}

}  // namespace

std::string BgInsidePrefab_Olympus_reactor::GetData() const { return Json::Write(MyData); }

void BgInsidePrefab_Olympus_reactor::Set(std::string_view stateText) {
  // Reading into a fresh value means that a text that can't be read leaves the present state
  // whole.
  if (Data given; Json::Read(stateText, given)) MyData = given;
  UpdateResource();
}

void BgInsidePrefab_Olympus_reactor::UpdateResource() {
  ShowDoor(Door_T, MyData.UseDoor_T);
  ShowDoor(Door_B, MyData.UseDoor_B);
  // Only the upper door has no ground piece to switch.
  Util::SetActive(Door_B_Ground, MyData.UseDoor_B);
  Util::SetActive(Door_L_Ground, MyData.UseDoor_L);
  Util::SetActive(Door_R_Ground, MyData.UseDoor_R);
  BgInsidePrefab::UpdateResource();
}
