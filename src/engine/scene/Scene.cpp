#include "engine/scene/Scene.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/Phases.h"
#include "engine/scene/Template.h"

namespace {

std::string current, next;
std::vector<Ref<Object>> later;
std::vector<Object*> dead;

}  // namespace

// The two roots are no objects of the game: `Object::Parent` doesn't show them.
Object& Scene::Root() {
  static Object& root = MakeRoot();
  return root;
}

Object& Scene::KeptRoot() {
  static Object& root = MakeRoot();
  return root;
}

Object& Scene::MakeRoot() {
  Object& root = *new Object("");
  root.live_ = true;
  return root;
}

void Scene::Load(std::string_view name) { next = name; }
std::string_view Scene::Name() { return current; }
bool Scene::Changing() { return !next.empty(); }

void Scene::DestroyLater(Object& object) { later.emplace_back(&object); }
void Scene::Bury(Object& object) { dead.push_back(&object); }

void Scene::FreeDestroyed() {
  for (size_t i = 0; i < later.size(); ++i)
    if (Object* const object = later[i]) object->DestroyNow();
  later.clear();
  Phases::Forget();
  for (const Object* object : std::exchange(dead, {})) delete object;
}

void Scene::Change() {
  if (!Changing()) return;
  current = std::exchange(next, {});
  Log::Info("Scene " + current);
  Empty(Root());
  FreeDestroyed();
  if (!Template::Make("Scenes/" + current)) Log::Error("no scene " + current);
}

// What hooks make on the way goes too. What is made even then never wakes, or managers that ask for each other as they
// end would go on for ever.
void Scene::Empty(Object& root) {
  for (const Ref<Object>& object : std::vector<Ref<Object>>(root.children_.begin(), root.children_.end()))
    if (object) object->DestroyNow();
  root.live_ = false;
  while (!root.children_.empty()) root.children_.front()->DestroyNow();
  root.live_ = true;
}

void Scene::Clear() {
  Empty(Root());
  Empty(KeptRoot());
  FreeDestroyed();
  current.clear();
  next.clear();
}
