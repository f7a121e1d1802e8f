#pragma once

#include "core/object/SimpleObj.h"

class Circle;

// The circle around the leader within which the squad picks its targets. It stays when the map is cleared.
class TargetRange : public SimpleObj {
 public:
  Ref<Circle> MyCircle;
  LifeRef<Object> Follow;

  static TargetRange* Create();
  void Init();
  void Set(float radius, Vec3 center);
  void SetColor(Color color);
  void SetWidth(float width);
  void SetFollow(Object* follow) { Follow = follow; }
  void Remove() override;

 private:
  void OnLateFrame() override;
};
