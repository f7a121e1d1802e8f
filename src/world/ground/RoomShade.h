#pragma once

#include <vector>

#include "engine/draw/Drawable.h"

class BgItem;
class BgManager;

// `RoomShade` is the dark of a room: a sheet over its floor and its upper wall, out of which lamps, fires, windows and
// the way out cut pools of light with hard rims. People are drawn above it, so they are as bright in the dark as in the
// light. Furniture is sorted among them, and is dimmed by itself.
class RoomShade : public Drawable {
 public:
  Color Dimmed;    // What stands in the dark is painted with this,
  Color NightSky;  // and what a window shows by night with that.
  Color WallEnds;  // The ends of the upper wall lie above the sheet. With this they look as if it covered them too.
  FIELDS_AFTER(Drawable, Dimmed, NightSky, WallEnds)

  void Print(const BgManager& map, bool isDay);
  void Renew(const BgManager& map, bool isDay);  // Windows show the hour, so a room is printed again for a new one.
  void Clear();

  void Draw(Painter& painter, const Affine& world) override;
  Rect Bounds() const override { return area_; }

 private:
  enum class Shape { Lamp, Panes, Glass, Doorway };
  struct Pool {
    Shape Of;
    Vec2 Middle, Reach;
    float Strength;  // This share of the dark is gone in there.
  };

  void FindPools(const BgManager& map);
  void PrintSheet();
  void Dim(const BgItem& item) const;
  float LightAt(Vec2 place) const;  // from 0 in the dark to 1
  float LightOf(const Pool& pool, Vec2 place) const;
  float LampLight(const Pool& pool, Vec2 place, float share) const;

  bool isDay_ = true;
  Rect area_;
  float wallFoot_ = 0;  // The upper wall stands upright in the picture from here on, so light climbs it as an arch.
  std::vector<Pool> pools_;
  std::shared_ptr<Texture> sheet_;
};
