/*
 * Ties a sprite to an object of the world and lets callers reach it through the owner, so that
 * they need not keep a pointer to the icon.
 */
#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

class BaseObject;
class SpriteRenderer;
class TweenAnimation;

// A mark on an object of the world that only the minimap's camera sees.
class ObjMinimapIcon : public Component {
 public:
  // An entry can turn null while it is still listed, so test it before use.
  inline static std::vector<Ref<ObjMinimapIcon>> List;
  inline static bool IsShow = false;

  Ref<SpriteRenderer> Sprite;
  Ref<TweenAnimation> Tween;
  // When this is null, the icon stays at its last position.
  Ref<BaseObject> Owner;
  FIELDS(Sprite, Tween)

  static ObjMinimapIcon* Create(BaseObject* owner, Color color, std::string_view icon, int sortingLayer, float scale);
  static void Remove(const BaseObject* owner);
  static void UpdateInfo(const BaseObject* owner, Color color, float scale);
  static void ShowAll(bool show);

  void Set(BaseObject* owner, Color color, std::string_view icon, int sortingLayer, float scale);
  void Show(bool show);
  void UpdatePos();

 private:
  static ObjMinimapIcon* Find(const BaseObject* owner);
  void SetLook(Color color, float scale);
  void OnLateFrame() override { UpdatePos(); }
};
