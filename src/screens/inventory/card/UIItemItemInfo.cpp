/*
 * Fills the card of one item, either the weapon panel with its bars or the plain panel with
 * picture and text. Both SetData methods reset the card and then pass to Set, which looks the item
 * up, picks the panel and its height, and writes the title. StatsOf measures a weapon for the
 * card's character and serves both UpdateWeapon and SetCompare. SetCompare works on the weapon
 * already shown, so SetData has to come first.
 */
#include "screens/inventory/card/UIItemItemInfo.h"

#include <algorithm>

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "core/view/Labels.h"
#include "core/view/Layout.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/items/ItemRules.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/stats/AbilityInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "save/facade/USER.h"
#include "screens/inventory/card/UIItemCompareBar.h"
#include "screens/widgets/Shares.h"
#include "screens/widgets/UIItemIcon.h"
#include "screens/widgets/UIItemWeapon.h"

COMPONENT(UIItemItemInfo);

namespace {

constexpr float ItemHeight = 412, StockHeight = 36, WeaponHeight = 558, BonusLineHeight = 28;
constexpr float SmallestIcon = 70, LargestIcon = 150;
constexpr float HighestMastery = 10;

// One of the values by which weapons are measured.
struct Stat {
  UIItemCompareBar* Bar;
  std::string_view TitleKey;
  // It is None for mastery, which no upgrade is meant to match.
  eOptionType Bonus;
  float Value, Max;
};

float PerSecond(float interval) { return Shares::Of(1.f, interval); }

// The bars and the character come from the card, while the values come from the weapon that is
// passed in, so a rival weapon can be measured with the same character. Without a character
// mastery counts as 0. The order is fixed, since SetCompare pairs two results by index and takes
// mastery from the end.
std::array<Stat, 5> StatsOf(const UIItemItemInfo& card, const WeaponInfo& weapon, int quality) {
  const int mastery = card.UserCharData ? card.UserCharData->GetWMLevel(weapon.MasteryID()) : 0;
  return {{
      {card.CompareDamage, "TXT_WEAPON_OPTION_DAMAGE", eOptionType::Damage,
       static_cast<float>(WEAPON_INFO::GetDamage(weapon, quality)), static_cast<float>(WEAPON_INFO::HigherDamage)},
      {card.CompareFireRate, "TXT_WEAPON_OPTION_FIRERATE", eOptionType::FireRate, PerSecond(weapon.FireRate),
       PerSecond(WEAPON_INFO::HigherFireRate)},
      {card.CompareControl, "TXT_WEAPON_OPTION_CONTROL", eOptionType::Control, weapon.Control,
       WEAPON_INFO::HigherControl},
      {card.CompareRange, "TXT_WEAPON_OPTION_RANGE", eOptionType::Range, static_cast<float>(weapon.Range()),
       WEAPON_INFO::HigherRange},
      {card.CompareWeaponLv, "TXT_WEAPON_OPTION_MASTERY", eOptionType::None, static_cast<float>(mastery),
       HighestMastery},
  }};
}

std::string TitleOf(const Stat& stat) { return GameUtil::ConvertCulture(STRING::GetFormat(stat.TitleKey, stat.Value)); }

// What the upgrade adds, each kind once, in the order of the table.
OptionList BonusesOf(const ItemInfo& data, int quality, int upgrade) {
  OptionList bonuses;
  const ItemUpgradeInfo* const step = ITEM_UPGRADE_INFO::Get(data.ItemUpgradeID(), upgrade);
  // A level without a step of its own adds nothing, so the list stays empty.
  if (!step) return bonuses;
  const OptionDic values = ITEM_UPGRADE_INFO::GetOptionDic(*step, quality);
  // The table may name a kind more than once, as in damage, range, damage, which gives damage,
  // range. The value comes from the dictionary, and at() throws if a listed kind is absent from
  // it.
  for (const OptionData& option : ITEM_UPGRADE_INFO::GetOptions(*step, quality))
    if (!std::ranges::count(bonuses, option.OptionType, &OptionData::OptionType))
      bonuses.push_back({option.OptionType, values.at(option.OptionType)});
  return bonuses;
}

}  // namespace

void UIItemItemInfo::OnPlace() {
  // The methods below set the height through Body, so it needs a rectangle even when the template
  // names none.
  if (!Body) Body = UiRect::Of(Host());
}

bool UIItemItemInfo::SetData(Saved<UserChar> c, Saved<UserItemData> item) {
  ResetUI();
  if (!item) return false;
  // This has to stand after ResetUI, which clears it, and before Set, whose title and weapon parts
  // read it.
  userData_ = item;
  return Set(std::move(c), item->ID, item->Count(), item->Quality(), item->Upgrade());
}

// The saved record stays null here, so the item shows as undamaged and a weapon shows without
// fitted parts.
bool UIItemItemInfo::SetData(Saved<UserChar> c, std::string_view itemID, int count, int quality, int upgrade) {
  ResetUI();
  return Set(std::move(c), itemID, count, quality, upgrade);
}

bool UIItemItemInfo::Set(Saved<UserChar> c, std::string_view itemID, int count, int quality, int upgrade) {
  UserCharData = std::move(c);
  itemData_ = ITEM_INFO::Get(itemID);
  // For an unknown ID the character has already been replaced, but neither panel is switched on.
  if (!itemData_) return false;
  StackCount = count;
  Quality = quality;
  Upgrade = upgrade;
  if (ITEM_INFO::IsWeapon(*itemData_)) {
    Util::SetActive(InfoWeapon, true);
    Extension::SetHeight(*Body, WeaponHeight);
    weaponData_ = WEAPON_INFO::Get(itemID);
    // Without weapon data the title is still written and the answer is still true, but the bars
    // are left alone and SetCompare does nothing.
    if (weaponData_) UpdateWeapon();
  } else {
    Util::SetActive(InfoItem, true);
    Extension::SetHeight(*Body, ItemHeight);
    UpdateItem();
  }
  UpdateTitle();
  return true;
}

// A service has no ItemInfo, so ItemData stays null after this. The titles are written here
// because UpdateTitle dereferences that data.
void UIItemItemInfo::SetShop(const ShopItemInfo& service) {
  ResetUI();
  Title->Text = STRING::Get(service.Name());
  SubTitle->Text = STRING::Get("TXT_ITEMTYPE_SERVICE");
  ItemDesc->Text = STRING::Get(service.DECS());
  Util::SetActive(InfoItem, true);
  Extension::SetHeight(*Body, ItemHeight);
  ItemIcon->SetOnlyIcon(service.Icon());
}

// The character and the texts are not touched. The offset is put back because ShowStock may have
// changed it for the item before.
void UIItemItemInfo::ResetUI() {
  Util::SetActive(std::array{InfoItem, InfoWeapon, ItemStorage}, false);
  ItemOption->OffsetMin({0, 0});
  itemData_ = nullptr;
  weaponData_ = nullptr;
  userData_ = nullptr;
  StackCount = Quality = Upgrade = 0;
}

void UIItemItemInfo::UpdateTitle() {
  Title->Text = ITEM_INFO::GetName(itemData_, Quality, Upgrade, true);
  SubTitle->Text = GameUtil::GetItemSubTypeText(itemData_->ItemSubType);
  if (!ITEM_INFO::UseDurability(*itemData_)) return;
  // An item without a save record counts as whole.
  const float rate = userData_ ? userData_->DurabilityRate() : 1;
  const std::string condition = STRING::GetFormat("TXT_DURABILITY_PER", Shares::PercentUp(rate));
  // Only the condition is coloured, and the kind of item before the slash keeps the label's own
  // tint.
  SubTitle->Text = Format("{0} / {1}", SubTitle->Text,
                          Extension::GetColorText(condition, GameColor::GetDurability(rate, SubTitle->Tint)));
}

// ---- Anything but a weapon

void UIItemItemInfo::UpdateItem() {
  ItemIcon->Set(*itemData_, StackCount, Upgrade, true, SmallestIcon, LargestIcon);
  ItemDesc->Text = ITEM_INFO::GetDesc(*itemData_, Quality, Upgrade);
  // This relies on the order of the enum: Material and each type after it show their stock.
  if (itemData_->ItemType >= eItemType::Material) ShowStock();
}

void UIItemItemInfo::ShowStock() {
  // The card grows from 412 to 448, and the option area is offset by the same 36 to leave room for
  // the stock line.
  Extension::SetHeight(*Body, ItemHeight + StockHeight);
  ItemOption->OffsetMin({0, StockHeight});
  Util::SetActive(ItemStorage, true);
  const int carried = USER::Inventory().GetTotalCount(itemData_->ItemID(), eStorageType::Inventory);
  const int all = USER::Inventory().GetTotalCount(itemData_->ItemID(), eStorageType::All);
  // The storage's share is what remains of the total: with 12 in all and 5 carried, it shows 5 and
  // 7.
  ItemStorageDesc->Text = Format("{0}({1}), {2}({3})", STRING::Get("TXT_Backpack"), carried,
                                 STRING::Get("TXT_STORAGE_TITLE"), all - carried);
}

// ---- A weapon

void UIItemItemInfo::UpdateWeapon() {
  // ShowParts also fills the weapon's picture and parts, and does so whether or not there are
  // bonuses.
  BulletCount->Text = STRING::GetFormat("TXT_WEAPON_OPTION_AMMO", ShowParts());

  OptionList bonuses = BonusesOf(*itemData_, Quality, Upgrade);
  for (const Stat& stat : StatsOf(*this, *weaponData_, Quality)) {
    std::string title = TitleOf(stat);
    // A bonus that belongs to a bar is written beside that bar's title and struck from the list,
    // so what is left over is what ShowOtherBonuses has to list. The bar itself shows the value
    // without the upgrade, since StatsOf isn't told the level.
    if (const auto bonus = std::ranges::find(bonuses, stat.Bonus, &OptionData::OptionType); bonus != bonuses.end()) {
      const std::string more = ABILITY_INFO::ToString(stat.Bonus, bonus->Value, false, true);
      title = Format("{0} {1}", title, Extension::GetColorText(more, GameColor::Upgrade));
      // Erasing makes the iterator invalid, so the bonus has to be read before this.
      bonuses.erase(bonus);
    }
    stat.Bar->SetTitle(title);
    stat.Bar->SetBar(stat.Value, stat.Max);
  }
  ShowOtherBonuses(bonuses);
}

int UIItemItemInfo::ShowParts() {
  if (!userData_) {
    Weapon->Set(weaponData_, {});
    // There is no record to read a magazine from, so -1 stands in place of its grade.
    return WEAPON_INFO::GetMagazine(*weaponData_, -1);
  }
  // The widget must be filled first, because the magazine's grade and the extra rounds are both
  // read back from it. A base of 30 and an extra of 5 give 35.
  Weapon->Set(userData_);
  return WEAPON_INFO::GetMagazine(*weaponData_, Weapon->Slot_Mag->TuningPartsGrade()) +
         Weapon->GetValue<int>(eOptionType::Magazine);
}

// These are the ones that have no bar.
void UIItemItemInfo::ShowOtherBonuses(const OptionList& bonuses) {
  UpgradeOption->Text.clear();
  for (const OptionData& bonus : bonuses)
    Extension::AppendBeforeLine(UpgradeOption->Text, ABILITY_INFO::ToString(bonus.OptionType, bonus.Value, true, true),
                                1);
  // What counts is whether this level has a step, not whether any bonus is left to list.
  Util::SetActive(UpgradeOptionRect, ITEM_UPGRADE_INFO::Get(itemData_->ItemUpgradeID(), Upgrade) != nullptr);
  // The height follows the text that was just written: three lines make 84.
  Extension::SetHeight(*UpgradeOptionRect, static_cast<float>(Util::GetLabelLine(UpgradeOption)) * BonusLineHeight);
}

void UIItemItemInfo::SetCompare(Saved<UserChar> c, const ItemInfo& other, int otherQuality) {
  // The character is set before StatsOf runs, as both weapons' mastery is read from him.
  UserCharData = std::move(c);
  const WeaponInfo* const otherWeapon = ITEM_INFO::IsWeapon(other) ? WEAPON_INFO::Get(other.ItemID()) : nullptr;
  if (!weaponData_ || !otherWeapon) return;
  const auto mine = StatsOf(*this, *weaponData_, Quality), others = StatsOf(*this, *otherWeapon, otherQuality);
  // Both values are drawn to one scale, and the bars are those of this card in either list.
  for (size_t i = 0; i < mine.size(); ++i) mine[i].Bar->SetCompare(mine[i].Value, others[i].Value, mine[i].Max);
  CompareWeaponLv->SetTitle(TitleOf(mine.back()));  // The character may be another than before.
}
