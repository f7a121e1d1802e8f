#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/CellReader.h"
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

  struct Column {
    std::string Name, Type;
    std::string To;      // what its texts name
    bool Lines = false;  // its texts may have several lines
    FIELDS(Name, Type, To, Lines)
  };
  struct Table {  // the first column is the key
    std::string Name;
    std::vector<Column> Columns;
    FIELDS(Name, Columns)
  };

  std::vector<Type> Types;
  std::vector<Component> Components;
  std::vector<std::string> Layers;
  std::vector<Table> Tables;
  FIELDS(Types, Components, Layers, Tables)

  const Type* FindType(std::string_view name) const;
  const Table* FindTable(std::string_view name) const;
  const Component* FindComponent(std::string_view name) const;
  bool Offers(std::string_view operation, bool withText) const;  // any component does
  // "sprite", "Sprite" or "touch.radius" of a record; null when there is none.
  const Type* FieldOf(const Type& record, std::string_view path) const;

  // Lists a type and all it is made of, and returns its name here.
  std::string Add(const ValueType& type);
  void Add(std::string_view table, const std::vector<::Column>& columns);
};

}  // namespace Pack
