#pragma once

#include <string>

// The services that the game brings, in a folder of their own, for one test.
class OwnServices {
 public:
  OwnServices();
  ~OwnServices();
  OwnServices(const OwnServices&) = delete;

  static void Restart();  // as another run of the program finds them

 private:
  std::string before_;
};
