/*
 * Answers questions about items from their table rows: type, quality rules, names, descriptions,
 * options and recovery values. Most questions that take an id look up the row first and give a
 * neutral answer if there is none, while those that take a reference expect a row that exists.
 * Texts are built from the same values that the rules use, so a description follows the table.
 * Quality picks one of several columns, and an upgrade adds options from a table of its own.
 */
#include "data/items/ItemInfo.h"

#include <algorithm>

#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "data/GameColor.h"
#include "data/items/ItemRules.h"
#include "data/items/ItemUpgradeInfo.h"
#include "data/stats/AbilityInfo.h"
#include "data/stats/BuffInfo.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/base/Text.h"

TABLE(ItemInfo);

namespace {

// A quality outside 0 to 2 gives zero. With the values 10, 20 and 30, quality 2 gives 30 and
// quality 3 gives 0.
template <class T>
T AtQuality(int quality, T q0, T q1, T q2) {
  return quality == 0 ? q0 : quality == 1 ? q1 : quality == 2 ? q2 : T();
}

// The result is null for an item that can't be upgraded, so callers test it before use.
const ItemUpgradeInfo* UpgradeOf(const ItemInfo& data, int upgrade) {
  const ItemUpgradeInfo* step = nullptr;
  if (data.CanItemUpgrade) ITEM_UPGRADE_INFO::TryGet(data.ItemUpgradeID(), upgrade, step);
  return step;
}

std::string OptionText(const OptionData& option) {
  return ABILITY_INFO::ToString(option.OptionType, option.Value, true, true);
}

// A buff's text takes its option from the buff's row, but the amount from the item's row at the
// given quality.
std::string RecoveryText(const ItemInfo& data, int quality) {
  const auto buff = [&](int index) {
    return ABILITY_INFO::GetValue(BUFF_INFO::GetOption(data.BuffID(), index),
                                  ITEM_INFO::GetBuffValue(data, index, quality));
  };
  // The description's placeholders are filled by position, so the order of these values must match
  // the texts: time, health, debuff duration, first buff, second buff.
  return STRING::GetFormat(data.Description(), data.RecoveryTime(), ITEM_INFO::GetRecoveryHP(data, quality),
                           data.DeBuffDuration, buff(1), buff(2));
}

}  // namespace

eItemType ITEM_INFO::GetItemType(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data ? data->ItemType : eItemType::None;
}

eItemSubType ITEM_INFO::GetItemSubType(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data ? data->ItemSubType : eItemSubType::None;
}

int ITEM_INFO::GetItemGrade(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data ? data->ItemGrade() : 0;
}

// Both the type and the subtype must allow a quality.
bool ITEM_INFO::UseQuality(const ItemInfo& data) {
  return GameUtil::UseQuality(data.ItemType) && GameUtil::UseQuality(data.ItemSubType);
}

bool ITEM_INFO::UseQuality(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data && UseQuality(*data);
}

bool ITEM_INFO::UseDropQuality(const ItemInfo& data) { return GameUtil::UseDropQuality(data.ItemType); }

bool ITEM_INFO::UseDropQuality(std::string_view id) { return GameUtil::UseDropQuality(GetItemType(id)); }

bool ITEM_INFO::UseUpgrade(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data && UseUpgrade(*data);
}

bool ITEM_INFO::IsOpen(std::string_view id) {
  const ItemInfo* const data = Get(id);
  return data && data->IsOpen;
}

bool ITEM_INFO::IsGatheringVibration(std::string_view id) {
  const ItemInfo* const data = Get(id);
  if (!data) return false;
  // This range depends on the order of eItemType: a type inserted between Weapon and Backpack
  // would vibrate as well.
  if (data->ItemType >= eItemType::Weapon && data->ItemType <= eItemType::Backpack) return true;
  // Tuning parts are settled here and never reach the test by number; bullets among them don't
  // vibrate.
  if (IsTuningParts(*data)) return !IsBullet(*data);
  // An id that isn't a number becomes 0, which fails both tests below.
  const int number = ParseNumber<int>(id).value_or(0);
  // The bounds themselves are excluded: 51001 and 52999 pass, 51000 and 53000 don't.
  return (number > 51000 && number < 53000) || number == 70001;
}

// The order of the steps shapes the text: the quality is worked into the name first, then an
// upgrade of 3 puts +3 in front, and the colour goes around the whole. A null row gives an empty
// name.
std::string ITEM_INFO::GetName(const ItemInfo* data, int quality, int upgrade, bool enableGradeColor) {
  if (!data) return {};
  std::string name = GetQualityName(STRING::Get(data->Name()), quality);
  if (upgrade > 0) name = Format("+{0} {1}", upgrade, name);
  return enableGradeColor ? Extension::GetColorText(name, GameColor::GetGrade(data->ItemGrade(), false)) : name;
}

std::string ITEM_INFO::GetName(std::string_view id, int quality, int upgrade, bool enableGradeColor) {
  return GetName(Get(id), quality, upgrade, enableGradeColor);
}

// Only the qualities 1 and 2 have a text of their own, such as TXT_QUALITY_2; with any other the
// name stays as it is.
std::string ITEM_INFO::GetQualityName(const std::string& name, int quality) {
  if (quality != 1 && quality != 2) return name;
  return STRING::GetFormat("TXT_QUALITY_FORMAT", STRING::Get(Format("TXT_QUALITY_{0}", quality)), name);
}

// The text starts with the description, and each further fact is appended to it: upgrade options,
// the item's own options, then special features. Recovery items need their numbers filled into the
// description, so they take a separate path.
std::string ITEM_INFO::GetDesc(const ItemInfo& data, int quality, int upgrade) {
  std::string text =
      data.ItemType == eItemType::Recovery ? RecoveryText(data, quality) : STRING::Get(data.Description());
  const auto line = [&](std::string_view value) { Extension::AppendBeforeLine(text, value, 1); };

  if (const ItemUpgradeInfo* const step = UpgradeOf(data, upgrade))
    for (const OptionData& option : ITEM_UPGRADE_INFO::GetOptions(*step, quality))
      line(Extension::GetColorText(OptionText(option), GameColor::Upgrade));
  // Upgrade 0 is passed because the options of the given upgrade were already added above in their
  // own colour.
  for (const OptionData& option : GetOptions(data, quality, 0)) line(OptionText(option));
  if (data.ActiveLaserSight) line(STRING::Get("TXT_ACTIVE_LASER_SIGHT"));
  if (data.ItemSubType == eItemSubType::Light) line(STRING::Get("TXT_ACTIVE_LIGHT"));
  if (data.ActiveNightVision) line(STRING::Get("TXT_ACTIVE_NIGHT_VISION"));
  // The rate is a fraction, so 0.25 is shown as 25%.
  if (data.ItemType == eItemType::Shield)
    line(Format("{0} {1:0.##}%", STRING::Get("TXT_SHIELD_BLOCK_RATE"), GetShieldBlockRate(data, quality) * 100));
  return text;
}

// Options of the same type aren't merged: one from the item and one from its upgrade stay two
// entries, the item's first. Unused columns have the type None, which AddData skips.
OptionList ITEM_INFO::GetOptions(const ItemInfo& data, int quality, int upgrade) {
  OptionList options;
  for (const auto& option : data.Option) OptionDataExtension::AddData(options, option.Type, option.QValue[quality]);
  if (const ItemUpgradeInfo* const step = UpgradeOf(data, upgrade))
    for (const OptionData& option : ITEM_UPGRADE_INFO::GetOptions(*step, quality)) options.push_back(option);
  return options;
}

// Several columns may hold the same type, so 5 and 3 give 8. Upgrades aren't included; GetOptions
// lists those.
float ITEM_INFO::Sum(const ItemInfo* data, eOptionType optionType, int quality) {
  float sum = 0;
  if (data)
    for (const auto& option : data->Option)
      if (option.Type == optionType) sum += option.QValue[quality];
  return sum;
}

// Only the type is compared, so an option whose value is 0 still counts.
bool ITEM_INFO::Contains(const ItemInfo* data, eOptionType optionType) {
  return data && std::ranges::any_of(data->Option, [&](const auto& option) { return option.Type == optionType; });
}

int ITEM_INFO::GetRecoveryHP(const ItemInfo& data, int quality) {
  return AtQuality(quality, data.RecoveryHP(), data.RecoveryQ1HP(), data.RecoveryQ2HP());
}

float ITEM_INFO::GetBuffValue(const ItemInfo& data, int index, int quality) {
  const auto& buff = data.Buff[index];
  return AtQuality(quality, buff.Value, buff.Q1Value, buff.Q2Value);
}

// The list must not contain null, since each entry is read without a test.
bool ITEM_INFO::HasItemType(const List& items, eItemType type) {
  return std::ranges::any_of(items, [&](const ItemInfo* item) { return item->ItemType == type; });
}

// Every id must be found in the list. An empty set of ids gives false, although all_of alone would
// say true.
bool ITEM_INFO::HasItem(const List& items, std::span<const std::string_view> ids) {
  const auto has = [&](std::string_view id) {
    return std::ranges::any_of(items, [&](const ItemInfo* item) { return item->ItemID == id; });
  };
  return !ids.empty() && std::ranges::all_of(ids, has);
}

eWeaponHandType ITEM_INFO::GetHandType(const ItemInfo& data) { return WEAPON_INFO::GetHandType(data.ItemID()); }

std::vector<eSlotType> ITEM_INFO::GetSlotType(const ItemInfo& data, bool isMain, eWeaponHandType ownerHandType) {
  return GameUtil::GetSlotType(data.ItemType, data.ItemSubType, GetHandType(data), isMain, ownerHandType);
}

// The list is static because callers receive a reference that has to outlive the call.
const ITEM_INFO::List& ITEM_INFO::GetAllBullets() {
  static FromTables<List> UserBullets([] { return List{Get("38002"), Get("38003"), Get("38004")}; });
  return UserBullets();
}
