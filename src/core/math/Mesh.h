#pragma once

#include <array>
#include <vector>

#include "engine/base/Math.h"

// A shape of triangles with up to four sets of texture coordinates.
struct Mesh {
  std::vector<Vec3> Normals;
  std::array<std::vector<Vec2>, 4> Uvs;
  std::vector<std::vector<int>> Triangles;  // of each part, three corners a triangle
};

namespace Extension {

Rect GetRect(const Mesh& mesh, int channel);
// Fits the first set into `rect`, by the room that the set `channel` takes.
void SetUVs(Mesh& mesh, int channel, const Rect& rect);
void ReverseNormals(Mesh& mesh);  // turns it inside out

}  // namespace Extension
