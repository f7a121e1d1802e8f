#pragma once

#include <string_view>

#include "engine/scene/Object.h"

// The tree that runs, and its change into the next one. Scenes are templates of the folder "Scenes".
class Scene {
 public:
  static void Load(std::string_view name);  // at the end of this frame
  static std::string_view Name();

  // The first live component of a class, those that survive scene changes included.
  template <class T>
  static T* Find() {
    T* const found = Root().GetBelow<T>(false);
    return found ? found : KeptRoot().GetBelow<T>(false);
  }

  // For the frame loop.
  static void FreeDestroyed();  // what was destroyed during the frame
  static bool Changing();       // a frame that asked for a change isn't shown
  static void Change();
  static void Clear();  // everything, kept objects too

 private:
  friend class Object;
  friend class Template;
  static void DestroyLater(Object& object);
  static void Bury(Object& object);
  static void Empty(Object& root);
  static Object& MakeRoot();
  static Object& Root();
  static Object& KeptRoot();
};
