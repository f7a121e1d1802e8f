#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/scene/Ref.h"

class Component;

// A node of the scene: a name, a pose on its parent, children in order, and the components that give it a purpose.
class Object final : public Tracked {
 public:
  // Under no parent it stands at the top of the running scene.
  static Object& Create(std::string_view name, Object* parent = nullptr);

  const std::string& Name() const { return name_; }
  void Name(std::string_view name) { name_ = name; }
  const std::string& Tag() const { return tag_; }
  void Tag(std::string_view tag) { tag_ = tag; }
  int Layer() const { return layer_; }  // what a camera or query picks by, see Layers.h
  void Layer(int layer);
  void LayerBelow(int layer);  // of this object and all below it
  int Id() const { return id_; }
  // Grows with each object made, and is given anew when one appears again after `EndLife`.
  uint32_t Age() const { return age_; }

  // The object's own flag; `Live` also asks everything above it. A change holds for all below before any hook runs.
  bool Active() const { return active_; }
  void Active(bool active);
  bool Live() const { return live_; }

  // Tree. Top-level objects have no parent.
  Object* Parent() const;
  void Parent(Object* parent, bool keepPlace = true);  // keeps place, angle and size in the world
  const std::vector<Object*>& Children() const { return children_; }
  int Index() const;  // among its siblings
  void Index(int index);
  bool IsBelow(const Object& other) const;         // or that very object
  Object* Find(std::string_view path) const;       // "door/handle", by direct names
  Object* FindBelow(std::string_view name) const;  // at any depth

  // Pose on the parent. `Turned` is a half turn about the object's own upright axis: it shows its mirror image.
  Vec3 LocalPosition() const { return at_; }
  void LocalPosition(Vec3 at);
  float LocalAngle() const { return angle_; }
  void LocalAngle(float degrees);
  bool Turned() const { return turned_; }
  void Turned(bool turned);
  Vec3 LocalScale() const { return scale_; }
  void LocalScale(Vec3 scale);
  void LocalScale(float scale) { LocalScale({scale, scale, scale}); }
  void LocalPose(const Affine& pose);  // all of them, mirrored by a negative width

  // Pose in the world.
  const Affine& World() const;
  Vec3 Position() const { return World().Origin; }
  void Position(Vec3 at);
  float Angle() const;
  void Angle(float degrees);
  Vec2 Scale() const;  // how long the object's axes are in the world
  Vec2 ToWorld(Vec2 local) const { return World() * local; }
  Vec2 ToLocal(Vec2 world) const { return World().Inverse() * world; }

  // An object that physics steps move is drawn between its last two poses.
  void MovesInSteps(bool moves);

  // Components. Searches take inactive objects along unless told otherwise, nearest and first in order.
  template <class T>
  T& Add();
  template <class T>
  T* Get() const;
  template <class T>
  T& GetOrAdd();
  template <class T>
  T* GetBelow(bool inactiveToo = true) const;  // here or below
  template <class T>
  std::vector<T*> GetAllBelow(bool inactiveToo = true) const;
  template <class T>
  T* GetAbove() const;  // here or above
  const std::vector<Component*>& Components() const { return components_; }
  void Attach(std::unique_ptr<Component> component);
  void Remove(Component& component);  // absent when the call returns, as with `DestroyNow`

  void Destroy();     // at the end of the frame
  void DestroyNow();  // absent when the call returns; memory stays until the frame is over, so callers may finish
  void Keep();        // survives scene changes from now on
  void EndLife();     // every LifeRef to it or anything below reads as absent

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
  uint32_t shifts_ = 0;  // of its children: whoever goes through them starts over
  bool turned_ = false, active_ = true, live_ = false, dying_ = false, told_ = false, reborn_ = false, watched_ = false;
  bool unsettled_ = false;  // its components have yet to learn that `live_` changed
  mutable bool stale_ = true;
  mutable Affine world_;
};

#include "engine/scene/Component.h"
