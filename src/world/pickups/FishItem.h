#pragma once

#include "core/object/SimpleObj.h"

class SpriteRenderer;
struct FishInfo;

// The picture of a fish that has been caught.
class FishItem : public SimplePoolObj {
 public:
  Ref<SpriteRenderer> Sprite;
  FIELDS(Sprite)

  static FishItem* Craete(const FishInfo& data, Object* parent);
  void Set(const FishInfo& data);
};
