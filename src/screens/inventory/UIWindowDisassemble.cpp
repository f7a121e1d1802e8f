/*
 * Shows what a disassembled item yielded and may double as the offer of an ad bonus. Show stores
 * the source item, decides on the offer, fills the entries and sizes the body from their number.
 * The source fields outlast Close, because GiveBonus still needs them to run the disassembly
 * again.
 */
#include "screens/inventory/UIWindowDisassemble.h"

#include "combat/rules/Salvage.h"
#include "combat/rules/Shopping.h"
#include "core/object/SceneObjects.h"
#include "data/items/ItemInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/LayoutGroup.h"
#include "presentation/windows/UITimers.h"
#include "save/facade/USER.h"
#include "screens/inventory/UIItemDisassemble.h"
#include "screens/widgets/UIGun.h"
#include "screens/widgets/UIItemIcon.h"

COMPONENT(UIWindowDisassemble);

namespace {

constexpr float SmallestIcon = 70, LargestIcon = 150;
constexpr float NarrowestBody = 444, EntryWidth = 76;
constexpr int EntriesThatFit = 5;

struct Measures {
  float Height, BottomPadding, SourceY;
};
constexpr Measures WithOffer{450, 10, 25}, WithoutOffer{396, 0, 5};

}  // namespace

void UIWindowDisassemble::Show(const ItemInfo& data, int quality, int upgrade, int count, const ItemCounts& results,
                               bool isAds) {
  SourceItemData = &data;
  SourceItemQuality = quality;
  SourceItemUpgrade = upgrade;
  SourceItemCount = count;
  ItemName->Text = ITEM_INFO::GetName(&data, quality, upgrade, true);

  // A yield that came from an ad gets no further offer.
  isOffered_ = !isAds && GameUtil::HasDisassembleBonus(data, upgrade, count);
  Util::SetActive(std::array{AdsDesc, RectAds}, isOffered_);
  Util::SetActive(RectOK, !isOffered_);
  if (isOffered_) AdsBtn->Play();

  ClearItems();
  for (const auto& [itemID, won] : results)
    if (auto* const entry = won > 0 ? ObjectPool::Spawn<UIItemDisassemble>(&ItemNode->Host()) : nullptr) {
      entry->Set(itemID, won, isOffered_ ? GameUtil::DisassembleBonus(won) : 0);
      Items.emplace_back(entry);
    }
  UpdateItem();
  UpdateSize(isOffered_);
  UIWindow::Show();
  RebuildLayoutGroups();
}

void UIWindowDisassemble::Close() {
  ClearItems();
  UIWindow::Close();
}

void UIWindowDisassemble::ClearItems() {
  // The list is emptied before the entries are removed, so a second call finds nothing left to
  // remove.
  for (UIItemDisassemble* const entry : std::exchange(Items, {}))
    if (entry) entry->Remove();
}

// SourceItemData must be set, which Show does before it calls this.
void UIWindowDisassemble::UpdateItem() {
  const bool isWeapon = ITEM_INFO::IsWeapon(*SourceItemData);
  Util::SetActive(RectGun, isWeapon);
  Util::SetActive(RectItem, !isWeapon);
  if (isWeapon)
    Gun->Set(SourceItemData->ItemID());
  else
    ItemIcon->Set(*SourceItemData, 0, 0, true, SmallestIcon, LargestIcon);
}

void UIWindowDisassemble::UpdateSize(bool withOffer) {
  const Measures& measures = withOffer ? WithOffer : WithoutOffer;
  // The entries must be in place before this runs. With 7 of them 2 are further, and the body is
  // 444 + 2 * 76 = 596 wide; up to 5 leave it at 444.
  const int further = std::max(static_cast<int>(Items.size()) - EntriesThatFit, 0);
  Body->Size({NarrowestBody + static_cast<float>(further) * EntryWidth, measures.Height});
  Group->Padding.Bottom = measures.BottomPadding;
  Util::SetYLocalPos(&ItemInfoBody->Host(), measures.SourceY);
}

void UIWindowDisassemble::OnAds() {
  GameUtil::ShowRewardAds(Bind(this, [](UIWindowDisassemble& self, bool watched) {
    if (watched) self.GiveBonus();
  }));
}

void UIWindowDisassemble::GiveBonus() {
  // Taking the offer clears it in the same step, so a second answer from an ad brings nothing.
  if (!std::exchange(isOffered_, false)) return;
  Close();
  GameUtil::Disassemble(SourceItemData, SourceItemQuality, SourceItemUpgrade, SourceItemCount, true, true);
  USER::PlayAdsCooltime();
}
