#pragma once

#include <string>
#include <string_view>

#include "engine/base/Log.h"
#include "engine/device/Device.h"

// These helpers pass the game's requests on to the device.
namespace Util {

inline void Clipboard(std::string_view value) {
  Device::Clipboard(value);
  Log::Info("copy clipboard data\n" + std::string(value));
}

inline bool IsNetworkAble(bool onlyWifi) {
  const Device::Network reach = Device::Reach();
  return reach == Device::Network::Local || (!onlyWifi && reach == Device::Network::Carrier);
}

// The stopwatch does nothing; its calls mark places that were once timed by hand.
inline void StartStopwatch() {}
inline void StopStopwatch(std::string_view /*log*/) {}

}  // namespace Util
