#pragma once

#include <string_view>

#include "engine/scene/ComponentClass.h"

class Label;

// One task of a world mission, with how far it has come.
class UIItemWorldMissionA_Mission : public Component {
 public:
  Ref<Label> Name;
  FIELDS(Name)

  void Set(std::string_view missionID);  // What is no mission is hidden.
};
