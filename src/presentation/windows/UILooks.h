#pragma once

#include <map>

#include "core/object/Singleton.h"
#include "engine/ui/UiImage.h"

// Takes the colour out of its image.
class UIGrayScale : public Component {
 public:
  float Value = 1;
  FIELDS(Value)

  void UpdateGrayScale();
  void UpdateGrayScale(float value);

 protected:
  void OnWake() override { UpdateGrayScale(); }
};

// Paints the shape of its image in one colour.
class UIOnlyColor : public Component {
 public:
  Color Value;
  FIELDS(Value)

  void UpdateOnlyColor();

 protected:
  void OnWake() override { UpdateOnlyColor(); }
};

ENUMERATION(UIMaterialType, DisableColor)

// Looks that several images share.
class UIMaterialUtil : public Singleton<UIMaterialUtil> {
 public:
  std::map<UIMaterialType, DrawEffect> Materials;

  static const DrawEffect* Get(UIMaterialType type);  // null if there is none

 protected:
  void OnAwake() override;
};
