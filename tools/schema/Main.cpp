// schema FILE: writes what the game's classes offer to content. An unchanged file isn't touched, so content is packed
// anew when a field list changes, not when code does.
#include <cstdio>

#include "data/DataManager.h"
#include "data/GameLayers.h"
#include "engine/base/Json.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Layers.h"
#include "tools/pack/Packer.h"
#include "tools/pack/Schema.h"

int main(int count, char** arguments) {
  if (count != 2) {
    std::fputs("schema FILE\n", stderr);
    return 2;
  }
  GameLayers::Init();
  Pack::Schema schema;
  for (const ComponentClass* entry : ComponentClass::All()) {
    Pack::Schema::Component& component = schema.Components.emplace_back();
    component.Name = entry->Name;
    for (const Operation& op : entry->Operations)
      component.Operations.push_back({std::string(op.Name), op.WithText != nullptr});
    schema.Add(entry->Fields());
  }
  for (const TableClass& table : TableClass::All()) schema.Add(table.Name, table.Columns());
  for (int layer = 0; !Layers::Name(layer).empty(); ++layer) schema.Layers.emplace_back(Layers::Name(layer));
  const std::string text = Json::Write(schema);
  if (Pack::ReadFile(arguments[1]) != text) Pack::WriteFile(arguments[1], text);
}
