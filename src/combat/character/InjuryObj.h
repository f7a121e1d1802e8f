#pragma once

#include "core/object/SimpleObj.h"
#include "data/enums/Squad.h"

class BaseChar;
class InjuryDialog;
class SpriteRenderer;

// An `InjuryObj` marks the ground under a downed squad member. The leader revives the member by standing on it.
class InjuryObj : public SimplePoolObj {
 public:
  Ref<Trigger> Col;
  Ref<SpriteRenderer> Sprite;
  FIELDS(Col, Sprite)

  LifeRef<BaseChar> Owner;
  LifeRef<InjuryDialog> MyDialog;

  static InjuryObj* Create(BaseChar* owner);
  void Set(BaseChar* owner);
  void Remove() override;

  eInjuryType InjuryType() const;
  float ReviveTime() const;
  void OnRevive();
  void UpdatePos();
  void UpdateColor();

 private:
  void OnFrame() override { UpdatePos(); }
};
