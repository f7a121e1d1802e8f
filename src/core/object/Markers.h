#pragma once

#include "core/object/PersistentSingleton.h"

// Components that only tell something about their object, and names that nothing stands behind yet.

class SortingOrderUtil : public Component {
 public:
  int Value = 0;
  FIELDS(Value)

  static int GetValue(const Component& component) {
    const auto* const marker = component.Get<SortingOrderUtil>();
    return marker ? marker->Value : 0;
  }
};

// Stands in a scene only while that is made.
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
