#include "screens/facilities/parts/UIItemFacility.h"

#include "engine/draw/Drawable.h"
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
  Vec2 lower = facility.Trans().Position(), upper = lower;
  for (const Drawable* const part : facility.Host().GetAllBelow<Drawable>(false)) {
    if (part->Host().Layer() != Layers::Find("Background")) continue;
    const Rect area = part->Bounds();
    lower = {std::min(lower.x, area.x), std::min(lower.y, area.y)};
    upper = {std::max(upper.x, area.Max().x), std::max(upper.y, area.Max().y)};
  }
  return Rect::Between(lower, upper);
}

}  // namespace

void UIItemFacility::Show(const UserNPC& npc) {
  const NPC* const facility = BgManager::Inst().GetNPC(npc.ID);
  if (!facility) return Place->Remove();
  const Rect outline = Outline(*facility);
  const Vec2 room = Frame->Size();
  const float scale = std::min({room.x / outline.width, room.y / outline.height, LargestScale});
  const Vec2 aside = (Frame->Middle() - UiRect::Of(Place->Host())->Middle()) / UiRoot::PixelsPerUnit();
  Place->Take(outline.Center() - aside / scale, scale, Rect::Around(outline.Center(), outline.Size() + AroundIt));
}
