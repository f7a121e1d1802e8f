#pragma once

#include <map>
#include <memory>
#include <string>

#include "core/object/PersistentSingleton.h"

class Skeleton;
class SkeletonData;

// What all figures of one kind share is read once for each sprite collection they are drawn with.
class SkeletonManager : public PersistentSingleton<SkeletonManager> {
 public:
  std::map<std::string, std::shared_ptr<const SkeletonData>, std::less<>> Datas;  // by "FIGURE-COLLECTION"

  // A new figure on an inactive object of its own; null when there is none of that name. The first scale asked for
  // stays.
  Skeleton* Find(std::string_view name, std::string_view scName, float scale);
  void Unload(std::string_view scName);
  static void UnloadAll();

 protected:
  void OnAwake() override;
};
