#pragma once

#include <string_view>

#include "core/text/Format.h"
#include "engine/device/Device.h"

// `StoreHelper` opens the game's page in the store. Where there is no store the links lead nowhere.
class StoreHelper {
 public:
  static constexpr std::string_view AppId = "games." GAME_NAME;

  static void OpenStore(std::string_view appId = {}) {
    Device::OpenLink(Format("market://details?id={0}", appId.empty() ? AppId : appId));
  }
  static void RequestStoreReview() { OpenStore(AppId); }
};

// Some devices ask the player before ads may track him. No device that the game runs on so far does.
class iOS_Helper {
 public:
  static void ConfirmATT() {}
};
