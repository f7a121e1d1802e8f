/*
 * Builds the schema from the descriptions of the game's types, and answers questions about it by
 * name. Adding a table adds the types of its columns, and adding a type adds its items and fields
 * in turn. Types refer to each other by name, not by pointer, so the lists can grow freely.
 */
#include "tools/pack/Schema.h"

#include <algorithm>
#include <cctype>

namespace Pack {
namespace {

// The pointer leads into the vector, so it only holds until that vector grows.
template <class T>
const T* Find(const std::vector<T>& all, std::string_view name) {
  const auto at = std::ranges::find(all, name, &T::Name);
  return at == all.end() ? nullptr : &*at;
}

// A reference is called like the class it refers to, which is a type of its own.
std::string NameOf(const ValueType& type) {
  return (type.Kind == ValueKind::Reference ? "&" : "") + std::string(type.Name);
}

}  // namespace

const Schema::Type* Schema::FindType(std::string_view name) const { return Find(Types, name); }
const Schema::Table* Schema::FindTable(std::string_view name) const { return Find(Tables, name); }
const Schema::Component* Schema::FindComponent(std::string_view name) const { return Find(Components, name); }

bool Schema::Offers(std::string_view operation, bool withText) const {
  return std::ranges::any_of(Components, [&](const Component& c) {
    const Operation* const found = Find(c.Operations, operation);
    return found && (found->TakesText || !withText);
  });
}

// Each call takes the part before the first dot, as written or else with a capital. For
// "touch.radius" it tries "touch", then "Touch", and looks for "radius" in that field's type. A
// part that isn't found makes the whole answer null.
const Schema::Type* Schema::FieldOf(const Type& record, std::string_view path) const {
  const size_t dot = path.find('.');
  std::string name(path.substr(0, dot));
  const Field* field = Find(record.Fields, name);
  if (!field && !name.empty()) {
    name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
    field = Find(record.Fields, name);
  }
  const Type* const type = field ? FindType(field->Type) : nullptr;
  return type && dot != path.npos ? FieldOf(*type, path.substr(dot + 1)) : type;
}

std::string Schema::Add(const ValueType& type) {
  const std::string name = NameOf(type);
  if (FindType(name)) return name;
  // The nested calls of `Add` may move the elements of `Types`, so the type is kept by index and
  // looked up again after each call. It is listed before its parts, so that a type which contains
  // itself is found there and the recursion ends.
  const size_t place = Types.size();
  Types.push_back({name, static_cast<int>(type.Kind), type.FromText != nullptr});
  if (type.Names)
    for (const EnumNames::Member& member : type.Names->Members()) Types[place].Members.emplace_back(member.Name);
  if (type.Item) {
    const std::string item = Add(type.Item());
    Types[place].Item = item;
  }
  for (const ::Field& field : type.Fields) {
    const std::string part = Add(field.Type());
    Types[place].Fields.push_back({std::string(field.Name), part});
  }
  return name;
}

void Schema::Add(std::string_view table, const std::vector<::Column>& columns) {
  // This reference stays valid in the loop, since adding a type grows `Types` and not `Tables`.
  Table& added = Tables.emplace_back();
  added.Name = table;
  for (const ::Column& column : columns)
    added.Columns.push_back({column.Name, Add(column.Type()), std::string(column.To), column.Lines});
}

}  // namespace Pack
