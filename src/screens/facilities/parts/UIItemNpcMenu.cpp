/*
 * Joins a toggle to the view it opens: `Set` stores the action and its data, and `OnToggle` runs
 * the action when the tab is switched on. The count travels separately, as `SetItemCount` only
 * stores it and `UpdateInfo` writes it behind the name.
 */
#include "screens/facilities/parts/UIItemNpcMenu.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/text/Texts.h"
#include "data/texts/SpriteInfo.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIItemNpcMenu);

namespace {
constexpr float IconSize = 50;
}

void UIItemNpcMenu::Set(std::any data, std::string_view icon, std::string name, bool viewCount,
                        std::function<void(const std::any&)> onAction) {
  // The group is looked up among the objects above, so the tab must already hang in its rail.
  MyToggle->Group(Host().GetAbove<ToggleGroup>());
  Data = std::move(data);
  OnAction = std::move(onAction);
  // The plain name is kept, because `UpdateInfo` builds the label from it each time. Built from
  // the label itself, the brackets would pile up.
  ItemName = name;
  ViewCount = viewCount;
  SPRITE_INFO::SetSprite(Icon, icon);
  SetIconInfo(IconSize, 0, 0);
  SetName(std::move(name));
}

void UIItemNpcMenu::Set(std::string_view icon, std::string name, bool viewCount, std::function<void()> onAction) {
  Set({}, icon, std::move(name), viewCount, [onAction = std::move(onAction)](const std::any&) { onAction(); });
}

void UIItemNpcMenu::SetIconInfo(float size, float x, float y) {
  if (!Icon) return;
  Icon->Area().SizeDelta({size, size});
  Icon->Area().AnchoredPosition({x, y});
}

UIItemNpcMenu& UIItemNpcMenu::SetItemCount(int count, std::string_view format) {
  ItemCount = count;
  ItemCountFormat = format;
  return *this;
}

void UIItemNpcMenu::SetName(std::string name) {
  if (Name) Name->Text = std::move(name);
}

void UIItemNpcMenu::UpdateInfo() {
  if (!ViewCount) return;
  // Without a format, 3 appears in the colour for what is possible and 0 in white. A given format
  // is used as it is, without a colour.
  const std::string count =
      ItemCountFormat.empty()
          ? Extension::GetColorText(std::to_string(ItemCount), ItemCount > 0 ? Offer::PossibleColor : "#FFFFFF")
          : Format(ItemCountFormat, ItemCount);
  SetName(Format("{0} ({1})", ItemName, count));
}

// Switching on a toggle that is on already changes nothing, so the view is then opened by a direct
// call.
void UIItemNpcMenu::Open() { MyToggle->On() ? OnToggle(true) : MyToggle->On(true); }

void UIItemNpcMenu::Withdraw() {
  MyToggle->On(false);
  Util::SetActive(this, false);
}

void UIItemNpcMenu::Remove() {
  MyToggle->On(false);
  // A tab in the pool must not stay a member of its old rail's group. `Set` joins a group again.
  MyToggle->Group(nullptr);
  Data.reset();
  OnAction = nullptr;
  ObjectPool::Despawn(&Host());
}

void UIItemNpcMenu::OnToggle(bool isOn) {
  const auto action = OnAction;  // The view may set this tab anew.
  // The data is copied as well, since `Set` would replace `Data` while the action is still reading
  // it.
  if (isOn && action) action(std::any(Data));
}
