/*
 * Builds the tree in which an object owns its components and children, and carries changes down
 * it. A change of activity takes two passes: `MarkLive` sets the flags without calling anybody,
 * then `Settle` lets the components run their hooks. A move only marks poses as stale, and `World`
 * works them out again when they are read, parents first. Hooks may rearrange the tree, so loops
 * around them use indexes and start over when places have shifted.
 */
#include "engine/scene/Object.h"

#include <algorithm>
#include <utility>

#include "engine/scene/Scene.h"
#include "engine/scene/StepBlend.h"

namespace {

int lastId = 0;
uint32_t lastAge = 0;

// The angle grows counterclockwise from straight up: (0, 1) gives 0 and (-1, 0) gives 90.
float AngleOf(Vec2 up) { return Degrees(std::atan2(-up.x, up.y)); }

}  // namespace

Object::Object(std::string_view name) : name_(name), id_(++lastId), age_(++lastAge) {}

Object::~Object() {
  for (Component* c : components_) delete c;
  for (Object* child : children_) delete child;
}

Object& Object::Create(std::string_view name, Object* parent) {
  Object& object = *new Object(name);
  object.Enter(parent ? *parent : Scene::Root());
  object.Refresh();
  return object;
}

void Object::Layer(int layer) {
  layer_ = layer;
  TellWatchers();
}

void Object::LayerBelow(int layer) {
  Layer(layer);
  for (Object* child : children_) child->LayerBelow(layer);
}

// --- activity ---

void Object::Active(bool active) {
  active_ = active;
  Refresh();
}

void Object::Refresh() {
  MarkLive();
  Settle();
}

void Object::MarkLive() {
  const bool live = active_ && !dying_ && parent_ && parent_->live_;
  if (live == live_) return;
  live_ = live;
  unsettled_ = true;
  // After `EndLife`, the first return to life gives this object and everything below it one new
  // age.
  if (live && std::exchange(reborn_, false)) Age(++lastAge);
  for (Object* child : children_) child->MarkLive();
}

// Hooks may change anything on the way, this object's own state too; whoever changed it last has brought everything
// below up to date, and the outer call finds nothing left to do.
void Object::Settle() {
  if (!std::exchange(unsettled_, false)) return;
  const bool live = live_;
  for (size_t i = 0; i < components_.size() && live_ == live;) {
    Component* const component = components_[i];
    component->Refresh();
    i = i < components_.size() && components_[i] == component ? i + 1 : 0;
  }
  for (size_t i = 0; i < children_.size() && live_ == live;) {
    // `shifts_` counts removals and reorderings, which make the index worthless. Children added at
    // the end don't count, as the loop still reaches them. Starting over is cheap, since settled
    // children return at once.
    const uint32_t before = shifts_;
    children_[i]->Settle();
    i = shifts_ == before ? i + 1 : 0;
  }
}

// --- tree ---

Object* Object::Parent() const { return parent_ && parent_->parent_ ? parent_ : nullptr; }

void Object::Parent(Object* parent, bool keepPlace) {
  Object& to = parent ? *parent : Scene::Root();
  // `IsBelow` also holds for the object itself, so this refuses every move that would close a
  // circle.
  if (dying_ || to.dying_ || &to == parent_ || to.IsBelow(*this)) return;
  // The pose has to be read before `Leave`, while the old parent still counts.
  const Affine world = World();
  Leave();
  Enter(to);
  keepPlace ? LocalPose(to.World().Inverse() * world) : Moved();
  Placed();
  Refresh();
}

void Object::Placed() {
  for (size_t i = 0; i < components_.size(); ++i) components_[i]->Call("OnPlace", &Component::OnPlace);
}

void Object::Enter(Object& parent) {
  parent_ = &parent;
  parent.children_.push_back(this);
}

void Object::Leave() {
  if (!parent_) return;
  // From the back: whoever clears thousands takes the youngest first, and then nothing has to move up.
  std::vector<Object*>& siblings = parent_->children_;
  // The base of a reverse iterator lies one past its element, hence the step back.
  siblings.erase(std::find(siblings.rbegin(), siblings.rend(), this).base() - 1);
  ++parent_->shifts_;
  parent_ = nullptr;
}

int Object::Index() const {
  return parent_ ? static_cast<int>(std::ranges::find(parent_->children_, this) - parent_->children_.begin()) : 0;
}

void Object::Index(int index) {
  if (!parent_) return;
  auto& all = parent_->children_;
  ++parent_->shifts_;
  const auto from = std::ranges::find(all, this);
  // The place is the one after the move: in A, B, C, D, sending A to 2 gives B, C, A, D.
  const auto to = all.begin() + std::clamp(index, 0, static_cast<int>(all.size()) - 1);
  if (from < to)
    std::rotate(from, from + 1, to + 1);
  else
    std::rotate(to, from, from + 1);
}

bool Object::IsBelow(const Object& other) const {
  for (const Object* o = this; o; o = o->parent_)
    if (o == &other) return true;
  return false;
}

Object* Object::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  // Only the first child with the name is followed; if the rest of the path isn't below it, later
  // namesakes aren't tried.
  for (Object* child : children_)
    if (child->name_ == path.substr(0, slash)) return slash == path.npos ? child : child->Find(path.substr(slash + 1));
  return nullptr;
}

Object* Object::FindBelow(std::string_view name) const {
  for (Object* child : children_) {
    if (child->name_ == name) return child;
    if (Object* const found = child->FindBelow(name)) return found;
  }
  return nullptr;
}

// --- pose ---

void Object::LocalPosition(Vec3 at) {
  at_ = Vec2(at);
  Moved();
}

void Object::LocalAngle(float degrees) {
  angle_ = degrees;
  Moved();
}

void Object::Turned(bool turned) {
  turned_ = turned;
  Moved();
}

void Object::LocalScale(Vec3 scale) {
  scale_ = scale;
  Moved();
}

void Object::LocalPose(const Affine& pose) {
  const float height = pose.Y.Length(), width = pose.X.Length();
  // `World` flips the width of a turned object itself, so the scale is negative only if the pose's
  // mirroring disagrees with `turned_`.
  const bool mirrored = (pose.Determinant() < 0) != turned_;
  at_ = pose.Origin;
  angle_ = AngleOf(pose.Y);
  // Depth keeps its ratio to height, so this needs the old height: with y at 2 and z at 4, a new
  // height of 3 gives 6.
  scale_.z *= scale_.y != 0 ? height / std::abs(scale_.y) : 1;
  scale_ = {mirrored ? -width : width, height, scale_.z};
  Moved();
}

// Below a stale object everything is stale, since a fresh pose needs fresh ones above it.
void Object::Moved() {
  if (stale_) return;
  stale_ = true;
  TellWatchers();
  for (Object* child : children_) child->Moved();
}

void Object::TellWatchers() {
  if (!watched_) return;
  // The loop runs over the list itself, so `OnMoved` must not add or remove components.
  for (Component* c : components_) c->OnMoved();
}

const Affine& Object::World() const {
  if (stale_) {
    const Affine local = Affine::Pose(at_, angle_, {turned_ ? -scale_.x : scale_.x, scale_.y});
    world_ = parent_ ? parent_->World() * local : local;
    stale_ = false;
  }
  return world_;
}

void Object::Position(Vec3 at) { LocalPosition(parent_ ? parent_->ToLocal(at) : Vec2(at)); }

float Object::Angle() const { return AngleOf(World().Y); }

void Object::Angle(float degrees) {
  const Vec2 up = Rotate({0, 1}, degrees);
  LocalAngle(AngleOf(parent_ ? parent_->World().Inverse().Direction(up) : up));
}

Vec2 Object::Scale() const { return {World().X.Length(), World().Y.Length()}; }

void Object::MovesInSteps(bool moves) { StepBlend::Follow(*this, moves); }

// --- components and the end ---

void Object::Attach(std::unique_ptr<Component> component) {
  Component* const c = component.release();
  c->host_ = this;
  components_.push_back(c);
  c->Call("OnPlace", &Component::OnPlace);
  if (live_) c->Refresh();
}

void Object::Remove(Component& component) {
  if (dying_ || component.host_ != this || std::exchange(component.removed_, true)) return;
  std::erase(components_, &component);  // first, since a hook may destroy the object
  // With `removed_` set the component no longer counts as live, so this stops its routines and
  // calls `OnDisable` before `OnDestroy`.
  component.Refresh();
  if (component.woken_) component.Call("OnDestroy", &Component::OnDestroy);
  static_cast<Tracked&>(component).Vanish();
  // A nameless object takes over the component, whose memory is then freed by that object's
  // destructor.
  Object& grave = *new Object("");
  grave.components_.push_back(&component);
  Scene::Bury(grave);
}

void Object::Destroy() { Scene::DestroyLater(*this); }

void Object::DestroyNow() {
  if (dying_ || !parent_) return;
  // The hooks come first, while the object still has its parent and everything below; only then is
  // it taken out and made to vanish.
  CallDestroyed();
  Leave();
  VanishBelow();
  Scene::Bury(*this);
}

// A hook may destroy what lies above, which then tells everybody whom this hasn't reached yet.
void Object::CallDestroyed() {
  // This makes everything below cease to be live in the `Refresh`, so `OnDisable` comes before
  // `OnDestroy`.
  dying_ = true;
  Refresh();
  for (size_t i = 0; i < components_.size(); ++i) {
    components_[i]->Refresh();  // the end may come while the object is just being switched off
    if (!std::exchange(components_[i]->removed_, true) && components_[i]->woken_)
      components_[i]->Call("OnDestroy", &Component::OnDestroy);
  }
  // What a hook moves elsewhere lives on.
  for (size_t i = 0; i < children_.size();) {
    const uint32_t before = shifts_;
    // `told_` keeps a child from being told twice when the loop starts over.
    if (!children_[i]->told_) children_[i]->CallDestroyed();
    i = shifts_ == before ? i + 1 : 0;
  }
  told_ = true;
}

void Object::VanishBelow() {
  for (Tracked* c : components_) c->Vanish();
  for (Object* child : children_) child->VanishBelow();
  Vanish();
}

void Object::EndLife() {
  reborn_ = true;
  EndLifeBelow();
}

void Object::EndLifeBelow() {
  Tracked::EndLife();
  for (Tracked* c : components_) c->EndLife();
  for (Object* child : children_) child->EndLifeBelow();
}

void Object::Age(uint32_t age) {
  age_ = age;
  for (Object* child : children_) child->Age(age);
}

void Object::Keep() { Parent(&Scene::KeptRoot()); }
