#pragma once

#include <vector>

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Label.h"

// A `UIItemCountText` shows how many of an item the player has, wherever they are stored.
class UIItemCountText : public Component {
 public:
  std::string Format, ItemID;
  std::vector<Ref<UiRect>> Layouts;  // These are laid out anew when the number changes.
  FIELDS(Format, ItemID, Layouts)

  int Count = 0;
  bool Valid = false;  // `ItemID` names an item that exists.

  static void Refresh(std::string_view itemID);
  static void Clear() { List.clear(); }

  inline static std::vector<Ref<UIItemCountText>> List;

 protected:
  void OnEnable() override;
  void OnFirstFrame() override;
  void OnDestroy() override;

 private:
  void Update();
  Routine UpdateLayouts();
};
