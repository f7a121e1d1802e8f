/*
 * Aims a picture of the camp at one facility so that it fits into `Frame`. `Show` finds the
 * facility on the map, measures its background parts, and derives scale and centre from them; if
 * it isn't on the map, the picture is removed.
 */
#include "screens/facilities/parts/UIItemFacility.h"

#include "engine/draw/Drawable.h"
#include "engine/draw/Extent.h"
#include "engine/ui/UiRoot.h"
#include "save/records/UserNPC.h"
#include "world/map/BgManager.h"
#include "world/map/PlacePicture.h"
#include "world/npcs/NPC.h"

COMPONENT(UIItemFacility);

namespace {

constexpr float LargestScale = 260;  // units of the interface to a map unit
constexpr Vec2 AroundIt{3, 2.5f};    // map units in which the lamp's light fades

Rect Outline(const NPC& facility) {
  Extent outline;
  // The position goes in first, so that a facility without any part on the layer still has a box,
  // if one without size.
  outline.Add(facility.Trans().Position());
  for (const Drawable* const part : facility.Host().GetAllBelow<Drawable>(false)) {
    if (part->Host().Layer() != Layers::Find("Background")) continue;
    const Rect area = part->Bounds();
    outline.Add(area.Min());
    outline.Add(area.Max());
  }
  return outline.Box();
}

}  // namespace

void UIItemFacility::Show(const UserNPC& npc) {
  const NPC* const facility = BgManager::Inst().GetNPC(npc.ID);
  if (!facility) return Place->Remove();
  const Rect outline = Outline(*facility);
  const Vec2 room = Frame->Size();
  // The tighter side decides: a room of 520 by 300 and an outline of 4 by 2 give 130 and 150, so
  // 130 is taken. A side of zero length gives infinity, and then the other side or the limit
  // decides.
  const float scale = std::min({room.x / outline.width, room.y / outline.height, LargestScale});
  // This is how far the frame's middle lies from the picture's. Divided by the scale it becomes
  // map units, by which the view is shifted to bring the facility into the frame.
  const Vec2 aside = (Frame->Middle() - UiRect::Of(Place->Host())->Middle()) / UiRoot::PixelsPerUnit();
  Place->Take(outline.Center() - aside / scale, scale, Rect::Around(outline.Center(), outline.Size() + AroundIt));
}
