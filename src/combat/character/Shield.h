#pragma once

#include "engine/scene/Component.h"

class BaseChar;
struct ItemInfo;

// A `Shield` is the area in front of a character in which the shield that it holds can stop a shot.
class Shield : public Component {
 public:
  Ref<Trigger> Col;
  Ref<Object> Bottom;  // This marks the lower edge of the area.
  FIELDS(Col, Bottom)

  LifeRef<BaseChar> Owner;
  const ItemInfo* ItemData = nullptr;

  static Shield* Create(BaseChar* owner, Object* node);
  void Set(BaseChar* owner);
  bool SetData(const ItemInfo* data);  // The answer tells whether it is another shield than before.
  void UpdateSize();
  void OnBroken();
  void Remove();

  bool EqualsOwner(const BaseChar* c) const { return c && c == Owner; }
  bool IsBlock(Vec2 bulletDir) const;  // This rolls the chance of a block, for a shot that comes from the front.

 protected:
  void OnTriggerEnter(Trigger& mine, Trigger& other) override;
};
