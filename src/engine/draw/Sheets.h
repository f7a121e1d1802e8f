#pragma once

#include <memory>
#include <string>

#include "engine/base/Math.h"

class Texture;

// Pictures of atlases lie on sheets: large textures that many of them share, so that few draw calls show them all. A
// picture is read when it is first drawn, so what nobody sees costs neither time nor memory.
namespace Sheets {

// A `Place` is where a picture lies. Both measures are shares of the sheet.
struct Place {
  int Round = 0;  // The place is lost when the sheets are emptied, which begins a new round.
  size_t Sheet = 0;
  Vec2 Corner, Size;
};

// `Source` tells where a picture's `Cell` stands, packed, among others of its atlas.
struct Source {
  std::string File;  // a resource
  size_t From = 0, Length = 0;
  size_t Small = 0;  // These last bytes are the smallest size alone.
};

// `Settle` gives a picture its place, unless it has one. The pixels come there with the next `Fill`, which reads all
// pictures that have settled since the last one, on all cores. Of a `small` one only the smallest size is read.
void Settle(Place& place, const Source& from, int width, int height, bool small = false);
bool HasSettled(const Place& place);
void Fill();
const std::shared_ptr<Texture>& Of(const Place& place);

// Whatever is still in use comes back when it is next drawn.
void Empty();

}  // namespace Sheets
