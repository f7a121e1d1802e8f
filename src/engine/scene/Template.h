#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/scene/Object.h"

// A template is a tree of objects written down, from which any number can be made:
//
//   <UIWindowPause name="UIWindowPause">
//     <UiImage sprite="UI/panel" at="0, 40">
//       <Button name="close" click="OnClose" UiImage.sprite="UI/key"/>
//     </UiImage>
//   </UIWindowPause>
//
// An element is an object. Its tag is its main component ("Object" for none), its attributes are fields of that;
// "UiImage.sprite" adds a further component. The object itself takes name, tag, layer, active, at, angle, turned and
// scale. The first letter of a field may be small.
//
// A name also binds: the nearest component above that has a reference field of that name receives the element, a list
// field receives all of them in order, and "moveTouch.mainButton" reaches into a record. Further elements of a list
// share its name. A field called Name, Tag or the like is written with its capital.
//
// In the sources, extends="Prefab/Key" makes an element begin as a copy of that template: its attributes replace those
// there, what lies in it changes the part of the same name, or is added. The packer works this out.
class Template {
 public:
  // `Find` takes a path such as "Prefab/Door", and gives null if there is no such template. Templates stay loaded.
  static const Template* Find(std::string_view path);
  // `Parse` gives null if the markup can't be used; `error` then says why, with the line.
  static std::shared_ptr<const Template> Parse(std::string_view markup, std::string& error);
  static void Forget();  // `Forget` drops the templates that `Find` has loaded.

  // `Make` builds the objects as they are written. Inactive objects wake when they are first activated.
  Object& Make(Object* parent = nullptr, bool active = true) const;
  // This overload makes the template at `path` with its place and size reset, and gives null if that is missing.
  static Object* Make(std::string_view path, Object* parent = nullptr, bool active = true);

  const std::string& Name() const;
  Vec3 At() const;
  float Angle() const;
  bool Turned() const;
  Vec3 Scale() const;
  // `Get` gives a component of the root object as written, to read its fields, or null if there is none of exactly this
  // class.
  template <class T>
  const T* Get() const {
    return static_cast<const T*>(Find(typeid(T)));
  }

  ~Template();

 private:
  struct Part;
  struct Node;
  struct Binding;
  struct Reader;
  Template();

  const Component* Find(const std::type_info& type) const;
  static Object& Build(const Node& node, std::vector<Object*>& all);

  std::unique_ptr<Node> root_;
  std::vector<Binding> bindings_;
};
