#pragma once

#include "core/object/ObjectPool.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/windows/BaseUI.h"

// An element of the interface that follows an object of the world, such as a name plate. Its owner makes it with the
// `Create` of its class, which is null when the pool has none, and gives it back with `RemovePooly`.
class BaseDialog : public BaseUI {
 public:
  LifeRef<Object> Owner;  // Without an owner the dialog stays where it is.
  Vec3 Offset;            // This is added to the owner's position, in map units.
  Vec3 UIOffset;          // This is added on the screen, in units of the 1280 x 720 layout.

  void Init() override;
  void SetActive(bool active) override;

  virtual void OnUpdate() { UpdatePos(); }  // It runs late in each frame, when the camera has moved.
  virtual void SetDialog(Object* owner, Vec3 offset, Vec3 uiOffset = {});
  virtual void SetOffset(Vec3 offset);
  virtual void UpdatePos();
  virtual void Click() {}
  void ToFront();  // Others lie behind it until they are made or brought to the front themselves.

 protected:
  static Object* DialogLayer();

  template <class T>
  static T* Spawn() {
    return ObjectPool::Spawn<T>(DialogLayer());
  }

 private:
  void OnLateFrame() override { OnUpdate(); }
};
