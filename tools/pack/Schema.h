#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/ValueType.h"

namespace Pack {

// What the game's classes offer to content, written by `tools/schema`.
struct Schema {
  struct Field {
    std::string Name, Type;
    FIELDS(Name, Type)
  };
  struct Type {
    std::string Name;
    int Kind = 0;
    bool OwnText = false;              // a record that is written as one text
    std::string Item;                  // of a list
    std::vector<Field> Fields;         // of a record
    std::vector<std::string> Members;  // of an enumeration
    FIELDS(Name, Kind, OwnText, Item, Fields, Members)

    ValueKind Is() const { return static_cast<ValueKind>(Kind); }
  };
  struct Operation {
    std::string Name;
    bool TakesText = false;
    FIELDS(Name, TakesText)
  };
  struct Component {  // its fields are those of the type of the same name
    std::string Name;
    std::vector<Operation> Operations;
    FIELDS(Name, Operations)
  };

  std::vector<Type> Types;
  std::vector<Component> Components;
  std::vector<std::string> Layers;
  FIELDS(Types, Components, Layers)

  const Type* FindType(std::string_view name) const;
  const Component* FindComponent(std::string_view name) const;
  bool Offers(std::string_view operation, bool withText) const;  // any component does
  // "sprite", "Sprite" or "touch.radius" of a record; null when there is none.
  const Type* FieldOf(const Type& record, std::string_view path) const;

  // Lists a type and all it is made of.
  void Add(const ValueType& type);
};

}  // namespace Pack
