#pragma once

#include <string>
#include <string_view>

#include "engine/base/Log.h"
#include "engine/device/Device.h"

// What the game asks of the device.
namespace Util {

inline void Clipboard(std::string_view value) {
  Device::Clipboard(value);
  Log::Info("copy clipboard data\n" + std::string(value));
}

inline bool IsNetworkAble(bool onlyWifi) {
  const Device::Network reach = Device::Reach();
  return reach == Device::Network::Local || (!onlyWifi && reach == Device::Network::Carrier);
}

// Left where times were once taken by hand.
inline void StartStopwatch() {}
inline void StopStopwatch(std::string_view /*log*/) {}

}  // namespace Util
