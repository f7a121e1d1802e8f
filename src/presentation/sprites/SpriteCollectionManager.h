#pragma once

#include <functional>
#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/object/PersistentSingleton.h"
#include "engine/draw/Atlas.h"
#include "engine/scene/Event.h"

// `SpriteCollectionManager` keeps the pictures of the world, in collections that come and go with the maps that show
// them.
class SpriteCollectionManager : public PersistentSingleton<SpriteCollectionManager> {
 public:
  struct SpriteCollectionData {
    std::shared_ptr<const Atlas> scData;  // The atlas is null if there is none of that name.
    bool IsClone;                         // Only the manager keeps such a collection, so unloading frees it.
  };
  std::map<std::string, SpriteCollectionData, std::less<>> Datas;

  // The first request for a collection decides whether it is a clone.
  std::shared_ptr<const Atlas> Find(std::string_view scName, bool isClone = false);
  bool Contains(std::string_view scName) const { return Datas.contains(scName); }
  bool Contains(std::string_view scName, std::string_view spriteName);  // This overload loads the collection.
  void Preload(std::initializer_list<std::string_view> scNames);

  void Unload(std::string_view collectionName);
  // Every collection whose name contains `key` is unloaded.
  void UnloadKey(std::string_view key) { UnloadKey(key, {}); }
  void UnloadKey(std::initializer_list<std::string_view> keys);
  // Names that contain an entry of `ignoreList` are spared.
  void UnloadKey(std::string_view key, const std::vector<std::string>& ignoreList);
  // Only the exact names in `ignores` are spared.
  void UnloadAll(std::initializer_list<std::string_view> ignores = {});

  // Listeners get the name of each unloaded collection, so that they can drop what they made from it.
  static Event<std::string_view>& Unloaded();

 private:
  void UnloadIf(const std::function<bool(const std::string&)>& chosen);
};
