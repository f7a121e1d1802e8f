/*
 * Caches atlases by name and announces each one that is dropped. Find loads on the first request,
 * and the other lookups that need an atlas go through it. The bulk forms of unloading pick their
 * names in UnloadIf, and each name then passes through Unload, which removes the entry before it
 * tells the listeners.
 */
#include "presentation/sprites/SpriteCollectionManager.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(SpriteCollectionManager);

std::shared_ptr<const Atlas> SpriteCollectionManager::Find(std::string_view scName, bool isClone) {
  // A cached null counts as known too, so a missing collection is searched for and logged once,
  // until its entry is unloaded.
  if (const auto known = Datas.find(scName); known != Datas.end()) return known->second.scData;
  const auto loaded = Atlas::Load(scName);
  if (!loaded) Log::Error("no sprite collection " + std::string(scName));
  Datas[std::string(scName)] = {loaded, isClone};
  return loaded;
}

bool SpriteCollectionManager::Contains(std::string_view scName, std::string_view spriteName) {
  const auto collection = Find(scName, true);
  return collection && collection->Find(spriteName);
}

void SpriteCollectionManager::Preload(std::initializer_list<std::string_view> scNames) {
  for (const std::string_view name : scNames) Find(name, true);
}

void SpriteCollectionManager::Unload(std::string_view collectionName) {
  const auto cached = Datas.find(collectionName);
  if (cached == Datas.end()) return;
  // The extracted node owns the name until the function ends, so the calls below can still use it.
  // The entry is already gone by then, and a listener that calls Find would load the collection
  // anew.
  const auto unloaded = Datas.extract(cached);
  if (unloaded.mapped().IsClone) Atlas::Forget(unloaded.key());
  Unloaded()(unloaded.key());
}

void SpriteCollectionManager::UnloadKey(std::initializer_list<std::string_view> keys) {
  for (const std::string_view key : keys) UnloadKey(key);
}

void SpriteCollectionManager::UnloadKey(std::string_view key, const std::vector<std::string>& ignoreList) {
  UnloadIf([&](const std::string& name) {
    // Matching is by substring: the key "map" chooses "map_01" and "oldmap", and an ignored "_01"
    // spares the first.
    const auto contained = [&](std::string_view part) { return name.find(part) != name.npos; };
    return contained(key) && std::ranges::none_of(ignoreList, contained);
  });
}

void SpriteCollectionManager::UnloadAll(std::initializer_list<std::string_view> ignores) {
  UnloadIf([&](const std::string& name) { return std::ranges::find(ignores, name) == ignores.end(); });
}

void SpriteCollectionManager::UnloadIf(const std::function<bool(const std::string&)>& chosen) {
  // The names are copied first because Unload erases from Datas, which would invalidate the
  // iterator of a loop over it.
  std::vector<std::string> names;
  for (const auto& [name, data] : Datas)
    if (chosen(name)) names.push_back(name);
  for (const std::string& name : names) Unload(name);
}

Event<std::string_view>& SpriteCollectionManager::Unloaded() {
  // The event is created on first use, so listeners can register before there is a manager.
  static Event<std::string_view> unloaded;
  return unloaded;
}
