#pragma once

#include "core/object/ObjectPool.h"
#include "engine/scene/ComponentClass.h"
#include "hud/dialogs/Overhead.h"
#include "presentation/windows/BaseUI.h"

// An element of the interface that follows an object of the world, such as a name plate. Its owner makes it with the
// `Create` of its class, which is null when the pool has none, and gives it back with `RemovePooly`.
class BaseDialog : public BaseUI, protected Overhead::Guest {
 public:
  LifeRef<Object> Owner;  // Without an owner the dialog stays where it is.
  Vec3 Offset;            // This is added to the owner's position, in map units.
  Vec3 UIOffset;          // This is added on the screen, in units of the 1280 x 720 layout.

  void Init() override;
  void SetActive(bool active) override;

  virtual void OnUpdate();  // It runs late in each frame, when the camera has moved.
  virtual void SetDialog(Object* owner, Vec3 offset, Vec3 uiOffset = {});
  virtual void SetOffset(Vec3 offset);
  virtual void UpdatePos();
  virtual void Click() {}
  Rect PlaceOnScreen() const;  // in window pixels
  void ToFront();              // Others lie behind it until they are made or brought to the front themselves.

 protected:
  static Object* DialogLayer();
  static bool IsCrowded();  // So many fight in view that words over them would cover the fight.

  // Only dialogs with words have a rank. They place themselves in `TakePlace`.
  Overhead::eRank Rank() const override { return Overhead::eRank::None; }
  void TakePlace() override { UpdatePos(); }
  Rect Body(float width) const;  // From the owner's feet up to the point that the dialog follows, on the screen.
  Rect StepAside(const Rect& now, float reach);  // The answer is where the part that lies at `now` comes to rest.
  void StepBack();

  template <class T>
  static T* Spawn() {
    return ObjectPool::Spawn<T>(DialogLayer());
  }

 private:
  void OnEnable() override;
  void OnDisable() override;
  void OnLateFrame() override { OnUpdate(); }

  Vec2 aside_;  // It stands so far, in pixels, beside the place that it follows.
};
