#pragma once

#include <cstddef>

// A `Cell` is a picture as the packer hands it to the game: the pixels as they go into a texture that many pictures
// share. Its outermost ones are repeated around it, so that none takes colour from its neighbours. It comes three
// times, each half as wide and high as the one before, for whoever draws it small. The smallest size is packed apart,
// so that a map of the whole land needn't read more.
struct Cell {
  static constexpr int Border = 2, Sizes = 3, Smallest = 1 << (Sizes - 1);
  static constexpr int LargestSide = 4096;  // Some phones can't hold more in one texture.

  int Width, Height;  // with the border; the smallest size has whole pixels too
  int Largest = 0;    // Sizes before this one are left out.

  static constexpr Cell Around(int width, int height) { return {Grown(width), Grown(height)}; }
  constexpr size_t Pixels(int size) const { return static_cast<size_t>(Width >> size) * (Height >> size); }
  constexpr size_t Pixels() const {
    size_t pixels = 0;
    for (int size = Largest; size < Sizes; ++size) pixels += Pixels(size);
    return pixels;
  }

 private:
  static constexpr int Grown(int side) { return (side + 2 * Border + Smallest - 1) / Smallest * Smallest; }
};
