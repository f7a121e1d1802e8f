#include "data/GameLayers.h"

#include "data/SortingLayerUtil.h"
#include "engine/scene/Layers.h"

void GameLayers::Init() {
  Layers::Names({"Default", "UI", "Background", "BackgroundFog", "MainChar", "CharUI", "CharChecker", "CameraAlphaObj",
                 "Minimap"});
  SortingLayerUtil::Init();
}
