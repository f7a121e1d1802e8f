#pragma once

#include <string>

#include "tools/play/TemporaryFolder.h"

// `OwnServices` sets up the services that come with the game, in a folder of their own.
class OwnServices {
 public:
  OwnServices();
  ~OwnServices();
  OwnServices(const OwnServices&) = delete;

  static void Restart();  // The services start anew, as another run of the program would find them.

 private:
  TemporaryFolder folder_;
  std::string before_;
};
