#include "world/props/BgItemCeiling.h"

#include "data/SortingLayerUtil.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BgItemCeiling);

// It is sorted before it has its row, so that all ceilings share one order whatever their `AddOrder`.
void BgItemCeiling::LoadData(const MapItemInfo* data) {
  SetSorting(SortingLayerUtil::Frame_ID(), 0);
  const bool shows = data && !MAP_ITEM_INFO::IsAnim(*data);
  Sprite->Enabled(shows);
  if (shows) SetSprite(*data);
  BgItem::LoadData(data);
}
