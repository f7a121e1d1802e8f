/*
 * Makes figures from skeleton data that is cached by figure and collection. When
 * SpriteCollectionManager announces that a collection was unloaded, the data made from it is
 * dropped too, and the next Find loads it again.
 */
#include "presentation/sprites/SkeletonManager.h"

#include "engine/scene/ComponentClass.h"
#include "engine/skeleton/Skeleton.h"
#include "presentation/sprites/SpriteCollectionManager.h"

COMPONENT(SkeletonManager);

void SkeletonManager::OnAwake() { SpriteCollectionManager::Unloaded().Add(this, &SkeletonManager::Unload); }

Skeleton* SkeletonManager::Find(std::string_view name, std::string_view scName, float scale) {
  const std::string key = std::string(name) + "-" + std::string(scName);
  auto known = Datas.find(key);
  if (known == Datas.end()) {
    // This puts the collection into the manager's cache. Without an entry there, no unloading
    // would be announced and the data here would stay.
    SpriteCollectionManager::Inst().Find(scName, true);
    auto data = SkeletonData::Load(name, scName, scale * 0.25f);
    // A failure isn't cached, so the next request tries to load again.
    if (!data) return nullptr;
    known = Datas.emplace(key, std::move(data)).first;
  }
  Object& object = Object::Create(key);
  object.Active(false);
  Skeleton& skeleton = object.Add<Skeleton>();
  skeleton.Data(known->second);
  return &skeleton;
}

void SkeletonManager::Unload(std::string_view scName) {
  // The collection is whatever follows the first hyphen: "hero-map-1" belongs to "map-1".
  std::erase_if(Datas, [scName](const auto& data) { return data.first.substr(data.first.find('-') + 1) == scName; });
}

void SkeletonManager::UnloadAll() {
  if (IsValid()) Inst().Datas.clear();
}
