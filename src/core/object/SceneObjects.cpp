/*
 * Moves, scales, shows and finds scene objects on behalf of other code. The setters for a single
 * axis read the current vector and write it back with that axis replaced. In `Extension`, angles
 * about three axes are reduced to an angle and a half turn, and tree paths are built.
 */
#include "core/object/SceneObjects.h"

#include <algorithm>

namespace Util {

void SetPos(Object* t, Vec3 pos, bool isWorld) {
  if (t) isWorld ? t->Position(pos) : t->LocalPosition(pos);
}
void SetXPos(Object* go, float value) {
  if (go) go->Position({value, go->Position().y});
}
void SetYWorldPos(Object* go, float value) {
  if (go) go->Position({go->Position().x, value});
}
void SetXLocalPos(Object* go, float value) {
  if (go) go->LocalPosition({value, go->LocalPosition().y});
}
void SetYLocalPos(Object* go, float value) {
  if (go) go->LocalPosition({go->LocalPosition().x, value});
}
void SetXLocalScale(Object* go, float value) {
  // The z scale is written back as it was; `BaseObject::GetScale` reads it, so mirroring x doesn't
  // change that result.
  if (go) go->LocalScale({value, go->LocalScale().y, go->LocalScale().z});
}
void SetYLocalScale(Object* go, float value) {
  if (go) go->LocalScale({go->LocalScale().x, value, go->LocalScale().z});
}
void AddXPos(Object* go, float x) {
  if (go) go->LocalPosition(go->LocalPosition() + Vec3(x, 0));
}
void AddYPos(Object* t, float y, bool local) {
  if (t) local ? t->LocalPosition(t->LocalPosition() + Vec3(0, y)) : t->Position(t->Position() + Vec3(0, y));
}

bool Flip(Object& go) {
  const float before = go.LocalScale().x;
  SetXLocalScale(&go, -before);
  // A scale of 2 becomes -2 and gives true; the next call restores 2 and gives false.
  return before > 0;
}

void SetActive(Object* go, bool value) {
  if (go && go->Active() != value) go->Active(value);
}

Object* Find(const Object* trans, std::string_view path, Ref<Object>& target) {
  // Once `target` is filled, `path` is no longer looked at.
  if (!target && trans) target = trans->Find(path);
  return target;
}

Routine StartArrayRoutine_(Ref<Component> owner, std::vector<Routine> routines) {
  // The owner is checked before each routine, so the remaining ones are skipped once it is gone.
  for (Routine& routine : routines)
    if (owner) co_await owner->StartRoutine(std::move(routine));
}

}  // namespace Util

namespace Extension {

void ResetLocal(Object& t) {
  t.LocalPosition({});
  t.LocalScale(1);
  SetEuler(t, {});
}

void SetEuler(Object& t, Vec3 rot) {
  // The remainder lies between -180 and 180: 350 counts as -10 and isn't turned, 200 counts as
  // -160 and is.
  const bool turned = std::abs(std::remainder(rot.y, 360.f)) > 90;
  t.Turned(turned);
  // A half turn about y reverses how a turn about z appears, hence the changed sign.
  t.LocalAngle(turned ? -rot.z : rot.z);
}

void SetLayer(Object& t, int layer, bool child) { child ? t.LayerBelow(layer) : t.Layer(layer); }

void SetChildLayer(Object& t, int layer) {
  for (Object* child : t.Children()) child->LayerBelow(layer);
}

std::string GetPath(const Object& current, bool parent) {
  const Object* const above = current.Parent();
  if (!above) return parent ? "/" + current.Name() : "";
  const std::string path = GetPath(*above, parent);
  // An empty path comes from a root that isn't shown, and its child then begins the path without a
  // slash.
  return path.empty() ? current.Name() : path + "/" + current.Name();
}

bool CompareTag(const Component* comp, std::initializer_list<std::string_view> tags) {
  return comp && std::ranges::find(tags, comp->Host().Tag()) != tags.end();
}

}  // namespace Extension
