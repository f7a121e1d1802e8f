/*
 * Points the game's services at a temporary folder and a local network, and puts back the earlier
 * folder at the end. `Restart` clears the scene before it replaces the services.
 */
#include "tools/play/OwnServices.h"

#include "engine/device/Device.h"
#include "engine/scene/Scene.h"
#include "flow/services/BackendManager.h"
#include "flow/services/HouseAds.h"
#include "flow/services/LocalAccount.h"
#include "flow/services/LocalCloud.h"
#include "flow/services/Services.h"

OwnServices::OwnServices() : before_(Services::Folder()) {
  Services::Folder(folder_.Path());
  Device::Reach(Device::Network::Local);
  Restart();
}

// `folder_` is destroyed only after this body, when nothing points to it any more.
OwnServices::~OwnServices() {
  Restart();
  Device::Reach({});
  Services::Folder(before_);
}

void OwnServices::Restart() {
  Scene::Clear();
  BackendManager::Activated = false;
  BackendManager::ClearLoadedData();
  Services::Cloud = std::make_unique<LocalCloud>();
  Services::Account = std::make_unique<LocalAccount>();
  Services::Ads = std::make_unique<HouseAds>();
}
