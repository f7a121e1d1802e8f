#pragma once

#include <string_view>

#include "engine/scene/Object.h"

// `Scene` holds the running tree of objects, and changes it for the next. Scenes are templates of the folder "Scenes".
class Scene {
 public:
  static void Load(std::string_view name);  // The scene changes at the end of this frame.
  static std::string_view Name();

  // `Find` gives the first live component of a class, those that survive scene changes included.
  template <class T>
  static T* Find() {
    T* const found = Root().GetBelow<T>(false);
    return found ? found : KeptRoot().GetBelow<T>(false);
  }

  // The frame loop calls the following functions.
  static void FreeDestroyed();  // `FreeDestroyed` frees what was destroyed during the frame.
  static bool Changing();       // A frame that asked for a change of scene isn't shown.
  static void Change();
  static void Clear();  // `Clear` destroys everything, kept objects too.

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
