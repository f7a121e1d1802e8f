#pragma once

#include "engine/draw/Shader.h"

// What a canvas draws its batches with: the least program that will do, since each page that a batch may take from
// and each effect costs something for every pixel.
struct BatchShader {
  Shader Program;
  int View;  // scale, then offset

  static const BatchShader& For(int pages, bool effects, bool cutout);

 private:
  BatchShader(int pages, bool effects, bool cutout);
};
