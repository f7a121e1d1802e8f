#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/scene/Ref.h"

class Component;

// An object is a node of the scene: a name, a pose on its parent, children in order, and the components that give it a
// purpose.
class Object final : public Tracked {
 public:
  // An object without a parent stands at the top of the running scene.
  static Object& Create(std::string_view name, Object* parent = nullptr);

  const std::string& Name() const { return name_; }
  void Name(std::string_view name) { name_ = name; }
  const std::string& Tag() const { return tag_; }
  void Tag(std::string_view tag) { tag_ = tag; }
  int Layer() const { return layer_; }  // Cameras and queries pick objects by layer; see Layers.h.
  void Layer(int layer);
  void LayerBelow(int layer);  // `LayerBelow` sets the layer of this object and all below it.
  int Id() const { return id_; }
  // The age grows with each object made, and is given anew when an object appears again after `EndLife`.
  uint32_t Age() const { return age_; }

  // `Active` is the object's own flag; `Live` also needs everything above to be active. A change holds for all objects
  // below before any hook runs.
  bool Active() const { return active_; }
  void Active(bool active);
  bool Live() const { return live_; }

  // Objects form a tree, in which top-level objects have no parent.
  Object* Parent() const;
  void Parent(Object* parent, bool keepPlace = true);  // `keepPlace` keeps place, angle and size in the world.
  const std::vector<Object*>& Children() const { return children_; }
  int Index() const;  // The index is the object's place among its siblings.
  void Index(int index);
  bool IsBelow(const Object& other) const;         // An object counts as below itself.
  Object* Find(std::string_view path) const;       // A path such as "door/handle" names one child at each level.
  Object* FindBelow(std::string_view name) const;  // `FindBelow` searches at any depth.

  // The local pose is relative to the parent. `Turned` is a half turn about the object's upright axis, which shows its
  // mirror image.
  Vec3 LocalPosition() const { return at_; }
  void LocalPosition(Vec3 at);
  float LocalAngle() const { return angle_; }
  void LocalAngle(float degrees);
  bool Turned() const { return turned_; }
  void Turned(bool turned);
  Vec3 LocalScale() const { return scale_; }
  void LocalScale(Vec3 scale);
  void LocalScale(float scale) { LocalScale({scale, scale, scale}); }
  // `LocalPose` sets place, angle and scale together; mirroring becomes a negative x scale.
  void LocalPose(const Affine& pose);

  // These give and set the pose in the world.
  const Affine& World() const;
  Vec3 Position() const { return World().Origin; }
  void Position(Vec3 at);
  float Angle() const;
  void Angle(float degrees);
  Vec2 Scale() const;  // The scale is the length of the object's axes in the world.
  Vec2 ToWorld(Vec2 local) const { return World() * local; }
  Vec2 ToLocal(Vec2 world) const { return World().Inverse() * world; }

  // An object that physics steps move is drawn between its last two poses.
  void MovesInSteps(bool moves);

  // Searches for components include inactive objects unless told otherwise, and prefer the nearest and first in order.
  template <class T>
  T& Add();
  template <class T>
  T* Get() const;
  template <class T>
  T& GetOrAdd();
  template <class T>
  T* GetBelow(bool inactiveToo = true) const;  // The search includes this object.
  template <class T>
  std::vector<T*> GetAllBelow(bool inactiveToo = true) const;
  template <class T>
  T* GetAbove() const;  // The search includes this object.
  const std::vector<Component*>& Components() const { return components_; }
  void Attach(std::unique_ptr<Component> component);
  void Remove(Component& component);  // The component is absent when the call returns, as with `DestroyNow`.

  void Destroy();  // The object is destroyed at the end of the frame.
  // The object is absent when `DestroyNow` returns. Its memory stays until the frame is over, so callers may finish.
  void DestroyNow();
  void Keep();     // A kept object survives scene changes.
  void EndLife();  // Afterwards every LifeRef to this object or anything below reads as absent.

 private:
  friend class Scene;
  friend class Component;
  friend class Template;
  friend class StepBlend;

  explicit Object(std::string_view name);
  ~Object() override;

  void Enter(Object& parent);
  void Leave();
  void Refresh();
  void MarkLive();
  void Settle();
  void Moved();
  void Placed();
  void TellWatchers();
  void CallDestroyed();
  void VanishBelow();
  void EndLifeBelow();
  void Age(uint32_t age);

  std::string name_, tag_;
  Object* parent_ = nullptr;
  std::vector<Object*> children_;
  std::vector<Component*> components_;
  Vec3 at_, scale_{1, 1, 1};
  float angle_ = 0;
  int layer_ = 0, id_;
  uint32_t age_;
  uint32_t shifts_ = 0;  // When this count of changes to the children grows, a walk through them starts over.
  bool turned_ = false, active_ = true, live_ = false, dying_ = false, told_ = false, reborn_ = false, watched_ = false;
  bool unsettled_ = false;  // The components have yet to learn that `live_` changed.
  mutable bool stale_ = true;
  mutable Affine world_;
};

#include "engine/scene/Component.h"
