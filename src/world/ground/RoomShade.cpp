#include "world/ground/RoomShade.h"

#include <algorithm>
#include <cmath>

#include "core/view/Sprites.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/scene/ComponentClass.h"
#include "engine/skeleton/Skeleton.h"
#include "save/map/MapData.h"
#include "world/gates/Gate.h"
#include "world/ground/BgInside.h"
#include "world/map/BgManager.h"
#include "world/props/BgItem.h"

COMPONENT(RoomShade);

namespace {

constexpr float DotsPerUnit = 24;
constexpr float Core = 0.62f;        // Within this share of its reach a lamp takes all dark away,
constexpr float RimStrength = 0.5f;  // and beyond that so much of it.
constexpr float LitFloor = 0.8f;     // A lamp reaches less far on a floor than through the air of a night outside.
constexpr float FloorDepth = 0.56f;  // Circles on the floor look this much flatter.
constexpr float Slant = 0.53f;       // The light of windows falls to the left by so much for each unit down.
constexpr float HalfBar = 0.06f;     // of what parts the panes
constexpr float GlassRim = 0.4f;     // How far the light from below spreads over the floor.
constexpr float Moonlight = 0.3f;
constexpr Vec2 Doorway{0.7f, 1.6f};    // What comes in through the way out begins half so wide, and reaches so far
constexpr float DoorwaySpread = 0.4f;  // while it widens by this.
constexpr float WallTop = 0.2f;        // The tops of the walls lie so far beyond the map's own area.

// How much of a dot lies inside an edge that is so many units away. It keeps edges smooth.
float Inside(float distance) { return Clamp01(distance * DotsPerUnit + 0.5f); }

float InEllipse(Vec2 from, Vec2 reach) {
  if (reach.x <= 0 || reach.y <= 0) return 0;
  const Vec2 share{from.x / reach.x, from.y / reach.y};
  const float square = Dot(share, share);
  if (square < 0.8f || square > 1.2f) return square < 1;  // Most dots lie far from the rim, and need no root.
  return Inside((1 - std::sqrt(square)) * std::min(reach.x, reach.y));
}

}  // namespace

void RoomShade::Print(const BgManager& map, bool isDay) {
  isDay_ = isDay;
  area_ = Rect::Between(map.BgRect.Min(), map.BgRect.Max() + Vec2(0, WallTop));
  wallFoot_ = static_cast<float>(map.CurMapData->GetInsideSize().y) / SpritePixelsPerUnit / 2;
  FindPools(map);
  PrintSheet();
  for (const BgItem* const item : map.BgObjs) Dim(*item);
  for (SpriteRenderer* const end : {map.Inside->Wall_TL, map.Inside->Wall_TR}) end->Tint = WallEnds;
}

void RoomShade::Renew(const BgManager& map, bool isDay) {
  if (sheet_ && isDay_ != isDay) Print(map, isDay);
}

void RoomShade::Clear() {
  pools_.clear();
  sheet_.reset();
}

// Lamps and fires have the point "Reach", as outside. The light of a window has the corner of its panes, and a window
// in the floor that of its glass.
void RoomShade::FindPools(const BgManager& map) {
  pools_.clear();
  for (const BgItem* const item : map.BgObjs) {
    const Sprite* const picture = item->Sprite->Sprite.Get();
    if (!picture) continue;
    const Vec2 at = item->Trans().Position();
    const float scale = item->Trans().World().Y.y / PointsPerUnit;
    if (const Vec2* const corner = picture->FindPoint("Pane"))
      pools_.push_back({Shape::Panes, at, *corner * scale, isDay_ ? 1 : Moonlight});
    else if (const Vec2* const edge = picture->FindPoint("Glass"))
      pools_.push_back({Shape::Glass, at, *edge * scale, 1});
    else if (const Vec2* const reach = picture->FindPoint("Reach"))
      pools_.push_back({Shape::Lamp, at, Vec2(reach->x, reach->x * FloorDepth) * (LitFloor * scale),
                        isDay_ || !picture->FindPoint("Sky") ? 1 : Moonlight});
  }
  for (const Gate* const gate : map.Gates)
    if (gate->Type() == eMapGateType::Exit) pools_.push_back({Shape::Doorway, gate->Trans().Position(), Doorway, 1});
}

void RoomShade::PrintSheet() {
  const int columns = static_cast<int>(std::ceil(area_.width * DotsPerUnit));
  const int rows = static_cast<int>(std::ceil(area_.height * DotsPerUnit));
  std::vector<uint8_t> dark(static_cast<size_t>(columns) * static_cast<size_t>(rows), 255);
  for (const Pool& pool : pools_) {
    const float far = std::max(pool.Reach.x + pool.Reach.y * Slant, pool.Reach.y) + GlassRim;  // No shape is larger.
    const auto dots = [](float units, int count) { return std::clamp(RoundToInt(units * DotsPerUnit), 0, count); };
    const Vec2 from = pool.Middle - Vec2(far, far) - area_.Min(), to = pool.Middle + Vec2(far, far) - area_.Min();
    for (int row = dots(area_.height - to.y, rows); row < dots(area_.height - from.y, rows); ++row)
      for (int column = dots(from.x, columns); column < dots(to.x, columns); ++column) {
        const Vec2 place{area_.x + (static_cast<float>(column) + 0.5f) / DotsPerUnit,
                         area_.Max().y - (static_cast<float>(row) + 0.5f) / DotsPerUnit};
        uint8_t& left = dark[static_cast<size_t>(row * columns + column)];
        left = std::min(left, static_cast<uint8_t>(255 * (1 - LightOf(pool, place)) + 0.5f));
      }
  }
  sheet_ = Texture::Coverage(columns, rows);
  sheet_->Write(0, 0, columns, rows, dark.data());
}

// What hangs overhead is close to the lamps, and too thin to matter.
void RoomShade::Dim(const BgItem& item) const {
  if (!item.Data || item.Data->MapItemType == eMapItemType::Ceiling) return;
  const Sprite* const picture = item.Sprite->Sprite.Get();
  const bool isWindow = picture && picture->FindPoint("Sky");
  const Color tint = isWindow ? (isDay_ ? Color() : NightSky) : Mix(Dimmed, Color(), LightAt(item.Trans().Position()));
  const auto dim = [&tint](Drawable& part) { part.Tint = tint.Alpha(part.Tint.a); };  // It may be seen through.
  dim(*item.Sprite);
  if (item.Anim) dim(*item.Anim);
}

float RoomShade::LightAt(Vec2 place) const {
  float light = 0;
  for (const Pool& pool : pools_) light = std::max(light, LightOf(pool, place));
  return light;
}

float RoomShade::LightOf(const Pool& pool, Vec2 place) const {
  const Vec2 from = place - pool.Middle;
  switch (pool.Of) {
    case Shape::Lamp: {
      const float within = LampLight(pool, place, 1);
      return within > 0 ? pool.Strength * Lerp(within * RimStrength, 1, LampLight(pool, place, Core)) : 0;
    }
    case Shape::Panes: {
      const Vec2 off{std::abs(from.x - from.y * Slant), std::abs(from.y)};
      return pool.Strength *
             Inside(std::min({pool.Reach.x - off.x, pool.Reach.y - off.y, off.x - HalfBar, off.y - HalfBar}));
    }
    case Shape::Glass: {
      const float within = std::min(pool.Reach.x - std::abs(from.x), pool.Reach.y - std::abs(from.y));
      return pool.Strength * Lerp(Inside(within + GlassRim) * RimStrength, 1, Inside(within));
    }
    case Shape::Doorway: {
      const float half = pool.Reach.x + from.y * DoorwaySpread;
      return pool.Strength * Inside(std::min(half - std::abs(from.x), pool.Reach.y - from.y));
    }
  }
  return 0;
}

float RoomShade::LampLight(const Pool& pool, Vec2 place, float share) const {
  const Vec2 reach = pool.Reach * share;
  if (place.y <= wallFoot_) return InEllipse(place - pool.Middle, reach);
  const float away = (wallFoot_ - pool.Middle.y) / reach.y;
  if (away >= 1) return 0;
  const float half = reach.x * std::sqrt(1 - away * away);
  return InEllipse({place.x - pool.Middle.x, place.y - wallFoot_}, {half, half});
}

void RoomShade::Draw(Painter& painter, const Affine&) {
  if (!sheet_) return;
  const Vec2 size{static_cast<float>(sheet_->Width()) / DotsPerUnit,
                  static_cast<float>(sheet_->Height()) / DotsPerUnit};
  painter.Stretched(Sprite::Of(sheet_), {}, {area_.x, area_.Max().y - size.y, size.x, size.y}, Tint);
}
