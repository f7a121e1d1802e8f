/*
 * Fills the panel step by step: `Set` clears the previous view through `Init`, the setters fill
 * single parts, and `UpdateAction` decides what stands at the foot. That decision reads
 * `MaterialDatas`, `ConfirmAction` and `UseOnlyBasecamp`, so these belong after `Set` and before
 * `SetAction`. If one of them changes later, `UpdateAction` has to be called again.
 */
#include "screens/facilities/parts/UIItemNpcInfo.h"

#include <algorithm>

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/texts/SpriteInfo.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIItemNpcInfo);

namespace {

constexpr float SmallestIcon = 70, LargestIcon = 150, DescLineHeight = 24;

void Write(Label* label, std::string_view text) {
  if (label) label->Text = text;
}

}  // namespace

void UIItemNpcInfo::FitToLines(UiRect& area, const Label& description) {
  // The width stays, and the height follows the number of lines: three lines make 72.
  area.SizeDelta({area.SizeDelta().x, static_cast<float>(description.Lines().Lines.size()) * DescLineHeight});
}

void UIItemNpcInfo::Init() {
  Util::SetActive(std::array{DescRect, ContentsScroll, OnlyBasecamp, Materials, Foot}, false);
  Util::SetActive(std::array{Contents, Condition}, false);
  Util::SetActive(Action, false);
  Util::SetActive(MaterialItems, false);
  // The callbacks go too, or the key could still run the action of the previous view.
  OnAction = nullptr;
  ConfirmAction = nullptr;
  MaterialDatas.reset();
  UseOnlyBasecamp = false;
  EnableItemInfoBtn(true);
}

void UIItemNpcInfo::Set(std::string_view title, std::string_view subTitle, std::string_view icon, int count) {
  Init();
  SetTitle(title);
  Write(SubTitle, subTitle);
  SPRITE_INFO::SetSprite(Icon, icon, true, SmallestIcon, LargestIcon);
  SetCount(count);
}

void UIItemNpcInfo::SetTitle(std::string_view title) { Write(Title, title); }

// A count of 0 or 1 leaves the label blank; numbers show from 2 on.
void UIItemNpcInfo::SetCount(int count) { Write(Count, count < 2 ? "" : std::to_string(count)); }

void UIItemNpcInfo::SetCondition(std::string_view text) {
  Write(Condition, text);
  Util::SetActive(Condition, true);
  Util::SetActive(Foot, true);
}

void UIItemNpcInfo::SetDesc(std::string_view desc) {
  // The text must be written before `FitToLines`, which counts the lines of the label.
  Write(Desc, desc);
  if (!Desc || !DescRect) return;
  Util::SetActive(DescRect, !desc.empty());
  FitToLines(*DescRect, *Desc);
}

void UIItemNpcInfo::SetContents(std::string_view text) {
  Write(Contents, text);
  Util::SetActive(Contents, true);
  Util::SetActive(ContentsScroll, true);
}

void UIItemNpcInfo::SetMaterial(ItemCounts materials) {
  MaterialDatas = std::move(materials);
  UpdateMaterial();
}

void UIItemNpcInfo::EnableItemInfoBtn(bool enabled) { Util::SetActive(ItemInfoBtns, enabled); }

void UIItemNpcInfo::SetAction(bool use, std::function<void()> onAction, std::string_view actionIcon,
                              std::string_view condition, std::string_view nameKey) {
  Util::SetActive(Action, use);
  // Without an action the key is merely hidden; the callback and the condition stay as they were.
  if (!use) return;
  OnAction = std::move(onAction);
  Write(Condition, condition);
  if (Action) Write(dynamic_cast<Label*>(Action->Caption.Get()), STRING::Get(nameKey));
  SPRITE_INFO::SetSprite(ActionIcon, actionIcon);
  UpdateAction();
}

void UIItemNpcInfo::SetPaidAction(std::function<void()> onAction, std::string_view actionIcon,
                                  std::string_view nameKey) {
  SetAction(true, std::move(onAction), actionIcon, STRING::Get("TXT_NOT_ENOUGHT_MAT"), nameKey);
}

void UIItemNpcInfo::UpdateMaterial() {
  // Two materials on four rows fill the first two and hide the others. Without any, the whole
  // block goes.
  Util::SetActive(Materials, MaterialDatas && !MaterialDatas->empty());
  for (size_t i = 0; i < MaterialItems.size(); ++i) {
    if (MaterialDatas && i < MaterialDatas->size()) {
      const auto& [itemID, need] = (*MaterialDatas)[i];
      MaterialItems[i]->Set(itemID, Offer::Held(itemID), need);
    } else {
      Util::SetActive(MaterialItems[i], false);
    }
  }
}

void UIItemNpcInfo::UpdateAction() {
  const bool offered = !ConfirmAllZeroMaterial();
  // Both a missing check and unset materials count as fulfilled.
  const bool possible = (!ConfirmAction || ConfirmAction()) && (!MaterialDatas || Offer::CanPay(*MaterialDatas));
  // At most one of these three shows. If 5 pieces are needed and 3 are held, it is the condition.
  // Once 5 are held, it is the key, or the basecamp hint if `UseOnlyBasecamp` is set.
  Util::SetActive(Action, offered && possible && !UseOnlyBasecamp);
  Util::SetActive(OnlyBasecamp, offered && possible && UseOnlyBasecamp);
  Util::SetActive(Condition, offered && !possible);
  Util::SetActive(Foot, offered);
}

bool UIItemNpcInfo::ConfirmAllZeroMaterial() const {
  // An empty list passes as well, since `all_of` holds for no elements, and so its action isn't
  // offered. An action without a price needs `MaterialDatas` to be unset, not empty.
  return MaterialDatas && std::ranges::all_of(*MaterialDatas, [](const auto& item) { return item.second == 0; });
}

void UIItemNpcInfo::OnPlayAction() {
  if (const auto action = OnAction) action();  // It is copied, since the action may fill the panel anew.
}
