#pragma once

#include <array>
#include <cstdint>

// A key pair of the encrypted text format. The two that the game has are settings of the build.
struct DataSecurity {
  std::array<uint8_t, 32> Key;
  std::array<uint8_t, 16> IV;

  static const DataSecurity Tables, Save;
};
