#pragma once

#include <array>
#include <vector>

#include "engine/base/Math.h"

// A mesh is a shape of triangles with up to four sets of texture coordinates.
struct Mesh {
  std::vector<Vec3> Normals;
  std::array<std::vector<Vec2>, 4> Uvs;
  std::vector<std::vector<int>> Triangles;  // Each part has a list with three corners for each triangle.
};

namespace Extension {

Rect GetRect(const Mesh& mesh, int channel);
// `SetUVs` maps the first set of coordinates from the bounds of the set `channel` into `rect`.
void SetUVs(Mesh& mesh, int channel, const Rect& rect);
void ReverseNormals(Mesh& mesh);  // The mesh is turned inside out.

}  // namespace Extension
