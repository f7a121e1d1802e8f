#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "data/CellReader.h"
#include "engine/base/ValueType.h"

namespace Pack {

// The schema describes what the game's classes offer to content. `tools/schema` writes it.
struct Schema {
  struct Field {
    std::string Name, Type;
    FIELDS(Name, Type)
  };
  struct Type {
    std::string Name;
    int Kind = 0;
    bool OwnText = false;              // Such a record is written as one text.
    std::string Item;                  // Only a list has an item type.
    std::vector<Field> Fields;         // Only a record has fields.
    std::vector<std::string> Members;  // Only an enumeration has members.
    FIELDS(Name, Kind, OwnText, Item, Fields, Members)

    ValueKind Is() const { return static_cast<ValueKind>(Kind); }
  };
  struct Operation {
    std::string Name;
    bool TakesText = false;
    FIELDS(Name, TakesText)
  };
  struct Component {  // A component's fields are those of the type of the same name.
    std::string Name;
    std::vector<Operation> Operations;
    FIELDS(Name, Operations)
  };

  struct Column {
    std::string Name, Type;
    std::string To;      // This says what the column's texts name.
    bool Lines = false;  // The column's texts may have several lines.
    FIELDS(Name, Type, To, Lines)
  };
  struct Table {  // A table's first column is its key.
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
  // The result is true if any component has the operation.
  bool Offers(std::string_view operation, bool withText) const;
  // `FieldOf` gives the type of a record's field, such as "sprite", "Sprite" or "touch.radius", or null if there is no
  // such field.
  const Type* FieldOf(const Type& record, std::string_view path) const;

  // `Add` lists a type and all it is made of, and returns the type's name in the schema.
  std::string Add(const ValueType& type);
  void Add(std::string_view table, const std::vector<::Column>& columns);
};

}  // namespace Pack
