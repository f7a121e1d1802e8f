/*
 * Takes the effect that carries the row's id from the pool for as long as the item shows that row,
 * and gives it back before another row is loaded or when the item is cleared.
 */
#include "world/props/BgItemEffect.h"

#include "data/zones/MapItemInfo.h"
#include "engine/draw/Particles.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BgItemEffect);

void BgItemEffect::Init(const MapItemInfo* data, Vec2 pos, float scale) {
  BgItem::Init(data, pos, scale);
  UpdateSorting();
}

void BgItemEffect::LoadData(const MapItemInfo* data) {
  ClearAttach();
  if (data) Eff = ObjectPool::SpawnOriginal(data->ItemId(), &Host());
  // The effect may still hold particles from its last use, so they are wiped before it starts
  // over.
  if (Particles* const particles = Eff ? Eff->GetBelow<Particles>() : nullptr) {
    particles->Stop();
    particles->Clear();
    particles->Play();
  }
  BgItem::LoadData(data);
}

void BgItemEffect::ClearAttach() {
  ObjectPool::Despawn(std::exchange(Eff, nullptr));
  BgItem::ClearAttach();
}
