#pragma once

#include <functional>
#include <optional>
#include <string>

#include "data/items/ItemCounts.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "screens/widgets/UIItemMaterial.h"

// The side of a facility's window: what is chosen, what it costs, and the one key that does it, or else the reason why
// it can't be done. Every view begins with `Set`. A template may leave out any part.
class UIItemNpcInfo : public Component {
 public:
  Ref<Label> Title, SubTitle;
  Ref<UiImage> Icon;
  Ref<Label> Count, Desc, Contents;
  Ref<Button> Action;
  Ref<UiImage> ActionIcon;
  Ref<Label> Condition;
  Ref<UiRect> DescRect, ContentsScroll, OnlyBasecamp;
  Ref<UiRect> Materials, Foot;  // They take no room while there is nothing on them.
  std::vector<Ref<Button>> ItemInfoBtns;
  std::vector<Ref<UIItemMaterial>> MaterialItems;
  FIELDS(Title, SubTitle, Icon, Count, Desc, Contents, Action, ActionIcon, Condition, DescRect, ContentsScroll,
         OnlyBasecamp, Materials, Foot, ItemInfoBtns, MaterialItems)

  std::function<void()> OnAction;
  std::function<bool()> ConfirmAction;  // This is what the action needs besides its materials.
  bool UseOnlyBasecamp = false;
  std::optional<ItemCounts> MaterialDatas;

  static void FitToLines(UiRect& area, const Label& description);

  void Init();
  void Set(std::string_view title, std::string_view subTitle, std::string_view icon, int count = 0);
  void SetTitle(std::string_view title);
  void SetCount(int count);
  void SetCondition(std::string_view text);
  void SetDesc(std::string_view desc);
  void SetContents(std::string_view text);
  void SetMaterial(ItemCounts materials);
  void EnableItemInfoBtn(bool enabled);

  // `nameKey` is the text on the key, and `condition` stands in its place while the action can't be taken.
  void SetAction(bool use, std::function<void()> onAction, std::string_view actionIcon, std::string_view condition,
                 std::string_view nameKey);
  // This is the usual action, which only missing materials can prevent.
  void SetPaidAction(std::function<void()> onAction, std::string_view actionIcon, std::string_view nameKey);
  void SetConfirmAction(std::function<bool()> confirm) { ConfirmAction = std::move(confirm); }
  void SetUseOnlyBasecamp(bool only) { UseOnlyBasecamp = only; }

  void UpdateMaterial();
  void UpdateAction();
  bool ConfirmAllZeroMaterial() const;

  void OnPlayAction();
  OPERATIONS(OnPlayAction)
};
