#include "data/GameLayers.h"

#include "data/SortingLayerUtil.h"
#include "engine/physics/PathGrid.h"
#include "engine/physics/TriggerWorld.h"
#include "engine/scene/Layers.h"

void GameLayers::Init() {
  Layers::Names({
      // What objects are drawn on, and obstacles found by.
      "Default", "UI", "Background", "BackgroundFog", "Minimap", "MainChar", "CharUI", "CameraAlphaObj", "Night",

      // The categories of triggers.
      "Shot",         // a projectile or a blow
      "HitBox",       // what a shot can strike: body parts, shields, cover
      "Body",         // the one trigger with which a character touches the ground and what stands on it
      "Hazard",       // what reacts to a body: slow or harmful ground, things that move when touched
      "Pick",         // the leader's reach
      "Pickable",     // what that reach takes or sets off: loot, story triggers, whoever can be talked to
      "CharChecker",  // how searches find a character; it meets nobody
      "Area",         // a place that is only searched for, such as a gate
  });
  TriggerWorld::Meetings({{"Shot", "HitBox"}, {"Body", "Hazard"}, {"Pick", "Pickable"}});
  PathGrid::Solid = Layers::Only("Background");
  SortingLayerUtil::Init();
}
