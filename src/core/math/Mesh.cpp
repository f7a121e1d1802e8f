/*
 * Remaps a mesh's texture coordinates and turns its surface round, changing the mesh in place.
 */
#include "core/math/Mesh.h"

#include "core/math/Geometry.h"

namespace Extension {

Rect GetRect(const Mesh& mesh, int channel) { return GetRect(mesh.Uvs.at(static_cast<size_t>(channel))); }

void SetUVs(Mesh& mesh, int channel, const Rect& rect) {
  // The bounds are taken before the loop, which may overwrite the very set they come from.
  const Rect from = GetRect(mesh, channel);
  for (Vec2& uv : mesh.Uvs[0]) {
    const Vec2 share{(uv.x - from.x) / from.width, (uv.y - from.y) / from.height};
    uv = rect.Min() + share * rect.Size();
  }
}

void ReverseNormals(Mesh& mesh) {
  for (Vec3& normal : mesh.Normals) normal = -normal;
  // Swapping two corners reverses the winding, so that the faces agree with the negated normals.
  for (std::vector<int>& part : mesh.Triangles)
    for (size_t i = 0; i + 2 < part.size(); i += 3) std::swap(part[i], part[i + 1]);
}

}  // namespace Extension
