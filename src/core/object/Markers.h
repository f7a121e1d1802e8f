#pragma once

#include "core/object/PersistentSingleton.h"

// The components in this file only mark their object, or are names without any behaviour yet.

class SortingOrderUtil : public Component {
 public:
  int Value = 0;
  FIELDS(Value)

  static int GetValue(const Component& component) {
    const auto* const marker = component.Get<SortingOrderUtil>();
    return marker ? marker->Value : 0;
  }
};

// An `EditorObject` only helps while a scene is being authored, and hides itself in the game.
class EditorObject : public Component {
 protected:
  void OnWake() override { Host().Active(false); }
};

class AnimHelper : public Component {};
class TransformHelper : public Component {};
class PositionHelper : public Component {};
class ExceptionHandler : public PersistentSingleton<ExceptionHandler> {};
class SocialPageManager : public PersistentSingleton<SocialPageManager> {};
class SingletonClass {};
