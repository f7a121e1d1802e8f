#pragma once

#include <array>
#include <cstdint>

// `DataSecurity` is a key and an initialisation vector for encrypted texts. The game's two pairs are settings of the
// build.
struct DataSecurity {
  std::array<uint8_t, 32> Key;
  std::array<uint8_t, 16> IV;

  static const DataSecurity Tables, Save;
};
