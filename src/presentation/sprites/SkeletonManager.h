#pragma once

#include <map>
#include <memory>
#include <string>

#include "core/object/PersistentSingleton.h"

class Skeleton;
class SkeletonData;

// `SkeletonManager` reads the shared data of each kind of figure once for each sprite collection that it is drawn with.
class SkeletonManager : public PersistentSingleton<SkeletonManager> {
 public:
  std::map<std::string, std::shared_ptr<const SkeletonData>, std::less<>> Datas;  // The key is "FIGURE-COLLECTION".

  // `Find` makes a new figure on an inactive object of its own, or gives null for an unknown name. The scale of the
  // first request holds for all later ones.
  Skeleton* Find(std::string_view name, std::string_view scName, float scale);
  void Unload(std::string_view scName);
  static void UnloadAll();

 protected:
  void OnAwake() override;
};
