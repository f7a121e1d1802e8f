#pragma once

#include "engine/draw/Shader.h"

// A canvas draws each batch with the simplest shader that will do, since every page that a batch may read and every
// effect costs time for each pixel.
struct BatchShader {
  Shader Program;
  int View;  // This uniform holds the scale, then the offset.

  // From so many of its pixels a drawn one on, along each axis, a picture on a sheet is read in its smallest size.
  static constexpr float SmallestFrom = 4.76f;

  static const BatchShader& For(int pages, bool effects, bool cutout);

 private:
  BatchShader(int pages, bool effects, bool cutout);
};
