#pragma once

#include <memory>
#include <optional>

// `FreeSpace` is what is left of an area in which rectangles of all sizes find their places, one after the other.
class FreeSpace {
 public:
  FreeSpace(int width, int height);
  FreeSpace(FreeSpace&&) noexcept;
  FreeSpace& operator=(FreeSpace&&) noexcept;
  ~FreeSpace();

  struct Place {
    int X, Y;
  };
  std::optional<Place> Find(int width, int height);

 private:
  struct Packer;
  std::unique_ptr<Packer> packer_;
};
