#pragma once

#include <cstdint>
#include <string>

// A `Shader` is a program of the graphics device.
class Shader {
 public:
  // Both sources come without their first line, which is the same for all shaders. A fault in them is logged.
  Shader(const std::string& vertex, const std::string& fragment);

  void Use() const;
  int Find(const char* uniform) const;

 private:
  uint32_t id_;
};
