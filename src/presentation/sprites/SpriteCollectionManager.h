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

// The pictures of the world, in collections that come and go with the maps that show them.
class SpriteCollectionManager : public PersistentSingleton<SpriteCollectionManager> {
 public:
  struct SpriteCollectionData {
    std::shared_ptr<const Atlas> scData;  // null if there is none of that name
    bool IsClone;                         // nobody but the manager keeps it, so unloading frees it
  };
  std::map<std::string, SpriteCollectionData, std::less<>> Datas;

  // The first request for a collection decides whose it is.
  std::shared_ptr<const Atlas> Find(std::string_view scName, bool isClone = false);
  bool Contains(std::string_view scName) const { return Datas.contains(scName); }
  bool Contains(std::string_view scName, std::string_view spriteName);  // loads it
  void Preload(std::initializer_list<std::string_view> scNames);

  void Unload(std::string_view collectionName);
  void UnloadKey(std::string_view key) { UnloadKey(key, {}); }  // all whose names contain it
  void UnloadKey(std::initializer_list<std::string_view> keys);
  void UnloadKey(std::string_view key, const std::vector<std::string>& ignoreList);  // but none that contain these
  void UnloadAll(std::initializer_list<std::string_view> ignores = {});              // but those of just that name

  // Told the name of each collection that goes, for what was made from it.
  static Event<std::string_view>& Unloaded();

 private:
  void UnloadIf(const std::function<bool(const std::string&)>& chosen);
};
