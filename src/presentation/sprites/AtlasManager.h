#pragma once

#include <functional>
#include <initializer_list>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/object/PersistentSingleton.h"
#include "engine/draw/Atlas.h"

// `AtlasManager` provides the pictures that the interface and tables ask for by name. An atlas is loaded before the
// call returns, and stays until it is unloaded.
class AtlasManager : public PersistentSingleton<AtlasManager> {
 public:
  struct LoadedAtlasInfo {
    std::string Name;
    std::shared_ptr<const ::Atlas> Atlas;  // The atlas is null if there is none of that name.
  };
  std::map<std::string, LoadedAtlasInfo, std::less<>> Infos;

  using AtlasCallback = std::function<void(const std::shared_ptr<const Atlas>&)>;
  using SpriteCallback = std::function<void(const std::shared_ptr<const Sprite>&)>;

  void LoadAtlas(std::string_view atlasName, const AtlasCallback& callback = {});
  void LoadSpriteAsync(std::string_view atlasName, std::string_view spriteName, const SpriteCallback& callback);
  void LoadAtlases(const std::vector<std::string>& atlasNames, std::function<void()> callback);

  bool HasAtlas(std::string_view name) const;
  // Every atlas whose name contains one of `names` is unloaded.
  void Unload(std::initializer_list<std::string_view> names);
  void UnloadAll();
  void UpdateAtlases() {}

 private:
  void UnloadIf(const std::function<bool(const std::string&)>& chosen);
};
