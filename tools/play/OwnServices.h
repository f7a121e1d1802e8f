#pragma once

#include <string>

#include "tools/play/TemporaryFolder.h"

// The services that the game brings, in a folder of their own.
class OwnServices {
 public:
  OwnServices();
  ~OwnServices();
  OwnServices(const OwnServices&) = delete;

  static void Restart();  // as another run of the program finds them

 private:
  TemporaryFolder folder_;
  std::string before_;
};
