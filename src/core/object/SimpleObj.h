#pragma once

#include "core/object/ObjectPool.h"
#include "engine/scene/Component.h"

enum class eSpace { World, Self };

// A `SimpleObj` is the lightest thing that stands in the world: it can be moved, sorted and removed.
class SimpleObj : public Component {
 public:
  Object& Trans() const { return Host(); }

  virtual void Remove() { IsDelayRemove = false; }
  virtual void DelayRemove(float delay);
  virtual void SetSortingLayer(int /*layer*/) {}
  virtual void SetSortingOrder(int /*order*/) {}
  virtual void Translate(Vec3 translation, eSpace space = eSpace::World);

  void SetSorting(int layer, int order);

 protected:
  virtual void OnAwake() {}
  virtual Routine DelayRemove_(float delay);
  void OnWake() final { OnAwake(); }

  bool IsDelayRemove = false;
};

// A `SimplePoolObj` goes back to the pool when it is removed. It wakes only once, so whoever spawns it sets it up anew.
class SimplePoolObj : public SimpleObj {
 public:
  void Remove() override {
    SimpleObj::Remove();
    ObjectPool::Despawn(&Trans());
  }
};
