#pragma once

#include <string>
#include <vector>

#include "engine/scene/ComponentClass.h"

class Label;
class ScrollView;
class TeamChar;
class UIItemUseSlot;
class UiRect;

// The panel of one member lists what the squad carries to heal him, the strongest first. It keeps its member while it
// is hidden.
class UIItemControlTeamInventory : public Component {
 public:
  Ref<ScrollView> View;
  Ref<UiRect> Contents;
  Ref<Label> Title;
  Ref<Object> Nothing;  // It shows in place of the rows when there are none.
  FIELDS(View, Contents, Title, Nothing)
  std::vector<LifeRef<UIItemUseSlot>> Items;
  LifeRef<TeamChar> MyChar;

  void Set(TeamChar* member);  // Without a member it stays as it is.
  void UpdateTitle();
  void UpdateSlot(std::string_view itemID);  // Call it when the squad has more or fewer of that item.
  void UseItem(UIItemUseSlot& row);

 private:
  void OnEnable() override { UpdateRows(); }
  void OnFrame() override { UpdateTitle(); }
  void UpdateRows();
  void AddItems();

  std::pair<int, int> shownHP_;
};
