#pragma once

#include <functional>
#include <string_view>

#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class BaseChar;
class BaseObject;
class EnemyChar;
class Label;
class NPC;
class TweenAnimation;
class UiImage;
class UiRect;
struct UserPin;

// One icon on a map. It follows its object or stays at a place, and hides under the fog unless it is always shown.
class UIItemMinimapIcon : public Component {
 public:
  Ref<UiRect> MyRect;
  Ref<UiImage> Icon;
  FIELDS(MyRect, Icon)
  LifeRef<BaseObject> Obj;
  bool AlwaysShow = false;

  Vec3 WorldPos() const;

  void Set(Vec3 pos, std::string_view sprite, bool alwaysShow = false);
  void Set(BaseObject& obj, std::string_view sprite, bool alwaysShow = false) { Set(obj, nullptr, sprite, alwaysShow); }
  void Set(BaseObject& obj, const Object* node, std::string_view sprite, bool alwaysShow = false);
  void Set(BaseChar& member);
  void Set(EnemyChar& monster);
  void Set(NPC& npc);
  void SetScale(float scale = 1);
  void SetIconColor(Color color);
  void SetPivot(Vec2 pivot);
  void SetUIOffset(Vec2 offset) { uiOffset_ = offset; }

  void UpdateTeamIcon(BaseChar& member);
  void UpdateIcon(Vec2 imagePoint);
  void SetShow(bool show);
  virtual void Remove();

 protected:
  void OnPlace() override;
  void FixAt(Vec3 pos, bool alwaysShow);

 private:
  Vec3 fixedPos_;
  bool isFixedPos_ = true;
  Vec2 uiOffset_;
};

// The icon of one of the player's pins, with its number, or of a crate that has come down.
class UIItemPinMinimapIcon : public UIItemMinimapIcon {
 public:
  Ref<TweenAnimation> PinTween;
  Ref<Label> Num;
  Ref<UiImage> PinIcon;
  FIELDS_AFTER(UIItemMinimapIcon, PinTween, Num, PinIcon)
  OPERATIONS(OnClick)
  Saved<UserPin> Data;
  std::function<void(UIItemPinMinimapIcon& pin)> ClickCallback;

  void Set(Saved<UserPin> pin, std::function<void(UIItemPinMinimapIcon& pin)> callback);
  void SetPinIcon(Vec3 pos, Color color, std::string_view sprite);
  void OnClick();
  void Remove() override;

 private:
  void Drop(Vec3 pos, Color color);
};
