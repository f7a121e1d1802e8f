#pragma once

#include "core/text/Language.h"
#include "core/text/TextRef.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

// A `UIString` gives its label, or the first label below, a text in the player's language.
class UIString : public Component {
 public:
  TextRef key;
  std::string val;  // This value is filled into the text.
  FIELDS(key, val)

  void UpdateText();

 protected:
  void OnWake() override { UpdateText(); }
};

// A `UILanguageSprite` is a picture with writing on it, so each language has its own version.
class UILanguageSprite : public Component {
 public:
  std::string Key;
  eLanguage DefLanguage = eLanguage::ENG;  // Languages without a picture use this language's.
  FIELDS(Key, DefLanguage)

  void UpdateSprite();

 protected:
  void OnWake() override { UpdateSprite(); }
};

// A `UIFlexibleLabel` keeps its label as small as the text allows, up to a width.
class UIFlexibleLabel : public Component {
 public:
  int Width = 100;
  bool FlexibleHeight = false;
  FIELDS(Width, FlexibleHeight)

  void UpdateText();

 protected:
  void OnWake() override { UpdateText(); }
  void OnEnable() override { UpdateText(); }
};

class UISizeFitter : public Component {
 public:
  Ref<UiRect> Target, This;
  float Left = 0, Right = 0, Top = 0, Bottom = 0;
  FIELDS(Target, Left, Right, Top, Bottom)

 protected:
  void OnWake() override { This = UiRect::Of(Host()); }
};
