#pragma once

#include <map>

#include "core/object/Singleton.h"
#include "engine/ui/UiImage.h"

// A `UIGrayScale` takes the colour out of its image.
class UIGrayScale : public Component {
 public:
  float Value = 1;
  FIELDS(Value)

  void UpdateGrayScale();
  void UpdateGrayScale(float value);

 protected:
  void OnWake() override { UpdateGrayScale(); }
};

// A `UIOnlyColor` paints the shape of its image in one colour.
class UIOnlyColor : public Component {
 public:
  Color Value;
  FIELDS(Value)

  void UpdateOnlyColor();

 protected:
  void OnWake() override { UpdateOnlyColor(); }
};

ENUMERATION(UIMaterialType, DisableColor)

// `UIMaterialUtil` holds the looks that several images share.
class UIMaterialUtil : public Singleton<UIMaterialUtil> {
 public:
  std::map<UIMaterialType, DrawEffect> Materials;

  static const DrawEffect* Get(UIMaterialType type);  // An unknown type gives null.

 protected:
  void OnAwake() override;
};
