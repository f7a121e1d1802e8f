/*
 * Turns drawings in SVG into the files of an atlas: a JSON file that describes the sprites, and a
 * file of packed pixels for each scale. For each drawing, Cut::Of renders the picture and keeps
 * the part that shows, WriteAtlas stores equal cuts once, and Entry describes the sprite by its
 * cut and the place of its bytes. Areas are in whole points, and pixels are points times the
 * scale. In drawings y grows downwards, but in the entries it grows upwards, so Entry turns
 * heights over.
 */
#include "tools/pack/art/Drawing.h"

#include <algorithm>
#include <charconv>
#include <set>
#include <stdexcept>
#include <utility>

#include "engine/base/Json.h"
#include "tools/pack/Packer.h"
#include "tools/pack/art/Outline.h"

namespace Pack {
namespace {

// Box is x, y, width and height and must not be empty here. The edges are rounded, not the width,
// so boxes that share an edge still meet: x 0.4 with width 1.2 goes from 0 to 2.
Area BoxOf(const Drawing& d) {
  const auto whole = [&](float v) { return RoundToInt(v); };
  return {whole(d.Box[0]), whole(d.Box[1]), whole(d.Box[0] + d.Box[2]), whole(d.Box[1] + d.Box[3])};
}

// Where any pixel shows, in points.
Area Seen(const Picture& picture, const Area& area, int pixelsPerPoint) {
  // The area starts inside out, so a picture without a visible pixel leaves it empty.
  Area seen{picture.Width, picture.Height, 0, 0};
  for (int y = 0; y < picture.Height; ++y)
    for (int x = 0; x < picture.Width; ++x)
      if (picture.At(x, y)) {
        seen = {std::min(seen.Left, x), std::min(seen.Top, y), std::max(seen.Right, x + 1),
                std::max(seen.Bottom, y + 1)};
      }
  if (seen.Empty()) return {};
  // Left and top are rounded down, right and bottom up, so a point that shows in part is kept
  // whole. With 2 pixels a point, pixels from 3 up to 5 give points from 1 up to 3.
  const auto up = [&](int pixel) { return (pixel + pixelsPerPoint - 1) / pixelsPerPoint; };
  return {area.Left + seen.Left / pixelsPerPoint, area.Top + seen.Top / pixelsPerPoint, area.Left + up(seen.Right),
          area.Top + up(seen.Bottom)};
}

// All measures are in pixels, and the part must lie within `from`. Cut::Of sees to that by keeping
// Kept within the rendered area.
Picture Crop(const Picture& from, int x, int y, int width, int height) {
  Picture part(width, height);
  for (int row = 0; row < height; ++row)
    for (int column = 0; column < width; ++column) part.At(column, row) = from.At(x + column, y + row);
  return part;
}

std::string Numbers(std::initializer_list<float> values) {
  std::string text = "[";
  for (const float value : values) {
    char digits[32];
    if (text.size() > 1) text += ',';
    // to_chars writes the shortest digits that read back as the same float, and always with a
    // point, whatever the locale.
    text.append(digits, std::to_chars(digits, digits + sizeof digits, value).ptr);
  }
  return text + "]";
}

// True for one shape of four corners with upright and level sides. The two cases are for a first
// side that is level, as in (0,0) (4,0) (4,2) (0,2), or upright. Corners are compared exactly, so
// a slightly turned box is none.
bool IsBox(const std::vector<std::vector<Vec2>>& shapes) {
  if (shapes.size() != 1 || shapes[0].size() != 4) return false;
  const auto& p = shapes[0];
  return (p[0].x == p[3].x && p[1].x == p[2].x && p[0].y == p[1].y && p[2].y == p[3].y) ||
         (p[0].x == p[1].x && p[2].x == p[3].x && p[1].y == p[2].y && p[3].y == p[0].y);
}

// One entry of the atlas file; the reader describes it.
std::string Entry(const Drawing& d, const Cut& cut, std::string_view packed) {
  const Area& kept = cut.Kept;
  const Area size = d.Box.empty() ? kept : BoxOf(d);
  const auto number = [](int v) { return static_cast<float>(v); };
  const float left = number(size.Left), top = number(size.Top), width = number(size.Width()),
              height = number(size.Height());
  // The pivot is the middle of the box, or the drawing's origin if there is no box. One that is
  // given goes before both.
  Vec2 pivot = d.Box.empty() ? Vec2() : Vec2{left + width / 2, top + height / 2};
  if (!d.Pivot.empty()) pivot = {d.Pivot[0], d.Pivot[1]};
  const auto fromPivot = [&](Vec2 p) { return Numbers({p.x - pivot.x, pivot.y - p.y}); };

  // "kept" is counted from the left and bottom edges of the size: if that reaches from 0 to 10 in
  // height and the cut from 2 to 7, its second number is 3. The pivot is a fraction of the size,
  // so y 2 of 10 becomes 0.8.
  std::string text = "{\"name\":" + Json::Write(d.Name) + ",\"packed\":[" + std::string(packed) +
                     "],\"size\":" + Numbers({width, height}) + ",\"kept\":" +
                     Numbers({number(kept.Left) - left, number(size.Bottom - kept.Bottom), number(kept.Width()),
                              number(kept.Height())}) +
                     ",\"pivot\":" + Numbers({(pivot.x - left) / width, 1 - (pivot.y - top) / height});
  // The second and fourth numbers change places: {1, 2, 3, 4} is written as [1,4,3,2].
  if (!d.Border.empty()) text += ",\"border\":" + Numbers({d.Border[0], d.Border[3], d.Border[2], d.Border[1]});
  // What fills its box is meant to abut others, and a nine-slice is drawn in parts.
  if (const auto outline = d.Clip || !d.Border.empty() ? std::vector<Vec2>() : OutlineOf(cut.Plain); !outline.empty()) {
    // The first corner gets the opening bracket in front of it and the later ones a comma, as
    // exchange hands out the old value.
    char before = '[';
    text += ",\"outline\":";
    for (const Vec2 corner : outline)
      text +=
          std::exchange(before, ',') + Numbers({corner.x / number(kept.Width()), 1 - corner.y / number(kept.Height())});
    text += ']';
  }
  if (!d.Points.empty()) {
    char before = '{';
    text += ",\"points\":";
    for (const Drawing::Point& p : d.Points)
      text += std::exchange(before, ',') + (Json::Write(p.Name) + ':') + fromPivot(p.At);
    text += '}';
  }
  if (!d.Blocks.empty()) {
    text += ",\"shapes\":";
    char before = '[';
    for (const auto& shape : d.Blocks) {
      text += std::exchange(before, ',');
      char first = '[';
      for (const Vec2 corner : shape) text += std::exchange(first, ',') + fromPivot(corner);
      text += ']';
    }
    text += IsBox(d.Blocks) ? "],\"box\":true" : "]";
  }
  return text + "}";
}

}  // namespace

Cut Cut::Of(const Drawing& d, int fine) {
  Area area = Extent(d.Svg).Grown(1);
  // A drawing that is clipped ends at its box, so it must have one.
  if (d.Clip) area = area.Within(BoxOf(d));
  Cut cut;
  if (!area.Empty()) {
    const Picture whole = Render(d.Svg, area, fine);
    // A clear point stays at each side, or the edge would look cut when the sprite is turned.
    cut.Kept = Seen(whole, area, fine);
    if (!cut.Kept.Empty()) {
      // Within keeps the added point inside what was rendered. At the edge of a clipped drawing
      // there is thus no clear point.
      cut.Kept = cut.Kept.Grown(1).Within(area);
      // Kept is in points and Crop takes pixels: with Kept.Left 3, area.Left 1 and fine 2, the
      // part starts at pixel 4.
      cut.Fine = Crop(whole, (cut.Kept.Left - area.Left) * fine, (cut.Kept.Top - area.Top) * fine,
                      cut.Kept.Width() * fine, cut.Kept.Height() * fine);
      // With fine 1 both pictures would be the same, so the one already made moves to Plain and a
      // single pixel is left in Fine.
      cut.Plain = fine == 1 ? std::exchange(cut.Fine, {1, 1}) : Render(d.Svg, cut.Kept, 1);
      return cut;
    }
  }
  const Area box = d.Box.empty() ? Area{} : BoxOf(d);
  // Nothing shows, so one clear point stands for the sprite. Its size of 1 also keeps Entry from
  // dividing by zero if there is no box.
  cut.Kept = {box.Left, box.Top, box.Left + 1, box.Top + 1};
  cut.Fine = Picture(fine, fine);
  return cut;
}

std::vector<std::string> WriteAtlas(Packer& packer, const std::string& name, const std::vector<Drawing>& drawings,
                                    int fine) {
  // A set, so that fine 1 gives one file and not the same one twice.
  const std::set sets{1, fine};
  std::map<int, std::string> files;  // by pixels a point
  std::vector<Cut> cuts;
  std::vector<std::string> packed;  // where each cut stands in the files
  std::string sprites;
  for (const Drawing& d : drawings) {
    try {
      Cut cut = Cut::Of(d, fine);
      // `cuts` and `packed` share their index, so both must grow together.
      const size_t same = std::ranges::find(cuts, cut) - cuts.begin();
      if (same == cuts.size()) {
        std::string& places = packed.emplace_back();
        for (const int set : sets) {
          const auto [larger, smallest] = (set == 1 ? cut.Plain : cut.Fine).Packed();
          // Start, length of all and length of the last piece: with 100 bytes in the file, 60 in
          // `larger` and 10 in `smallest`, this is [100,70,10]. It has to come before the bytes
          // are added, or the start would be wrong.
          places += (places.empty() ? "[" : ",[") + std::to_string(files[set].size()) + "," +
                    std::to_string(larger.size() + smallest.size()) + "," + std::to_string(smallest.size()) + "]";
          files[set] += larger + smallest;
        }
        cuts.push_back(std::move(cut));
      }
      sprites += (sprites.empty() ? "" : ",\n") + Entry(d, cuts[same], packed[same]);
    } catch (const std::exception& e) {
      throw std::runtime_error("sprite \"" + d.Name + "\": " + e.what());
    }
  }

  std::vector<std::string> places{"Atlas/" + name + ".json"};
  packer.Write(places[0], "{\"fine\":" + std::to_string(fine) + ",\"sprites\":[\n" + sprites + "\n]}\n");
  for (const auto& [set, bytes] : files)
    packer.Write(places.emplace_back("Atlas/" + name + "." + std::to_string(set) + "x"), bytes);
  return places;
}

}  // namespace Pack
