#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Component.h"

// The root of a template that is a whole room. A subclass may take a state of its own from the map, as a text.
class BgInsidePrefab : public Component {
 public:
  virtual std::string GetData() const { return {}; }
  virtual void Set(std::string_view /*stateText*/) { UpdateResource(); }
  // It takes every picture anew from the collections, so that these come and go with the map like all others.
  virtual void UpdateResource();
};
