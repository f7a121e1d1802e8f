/*
 * Shows a flat item either as a skeleton or as a still sprite, and keeps the sprite renderer on
 * only for the latter.
 */
#include "world/props/BgItemGround.h"

#include "data/SortingLayerUtil.h"
#include "data/zones/MapItemInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BgItemGround);

void BgItemGround::LoadData(const MapItemInfo* data) {
  const bool moves = data && MAP_ITEM_INFO::IsAnim(*data);
  Sprite->Enabled(data && !moves);
  if (data) moves ? SetAnim(*data) : SetSprite(*data);
  BgItem::LoadData(data);
  // Sorted once the row is in, so that its `AddOrder` counts here.
  SetSorting(SortingLayerUtil::BG_ID(), 0);
}
