#pragma once

#include <span>

#include "data/Accessor.h"
#include "data/OptionData.h"
#include "data/enums/Animation.h"
#include "data/enums/Items.h"
#include "data/enums/Slots.h"

// This table lists everything that can be owned. Columns with Q1 and Q2 hold the values for an item of that quality.
struct ItemInfo : Row {
  struct OptionColumns : Row {
    COLUMNS(eOptionType, Type);
    NUMBERED(0, 2, float, Q, Value);
  };
  struct BuffColumns : Row {
    COLUMN(float, Value, "BuffValue#");
    COLUMN(float, Q1Value, "BuffQ1Value#");
    COLUMN(float, Q2Value, "BuffQ2Value#");
  };

  KEY(Text, ItemID);
  COLUMNS(To<"text">, Name);
  COLUMNS(Int, ItemGrade, ItemQuality);
  COLUMNS(eItemType, ItemType);
  COLUMNS(eItemSubType, ItemSubType);
  COLUMNS(To<"CharInfo|all">, EquipChar);  // This names who can wear a skin.
  // For a magazine part, this picks one of the weapon's magazine sizes, counted from 0.
  COLUMNS(Int, TuningPartsGrade);
  COLUMNS(Int, Order);
  COLUMNS(bool, IsOpen, IsFailDrop, IsDrop, PossibleHelmetOff);
  COLUMNS(Text, Resource);  // This names a picture, or a look made of several pictures.
  COLUMNS(To<"sprite">, Icon);
  COLUMNS(To<"text">, Description);
  COLUMNS(bool, IsDisassemble);
  COLUMNS(Int, ConditionToolLv);
  COLUMNS(bool, IsAdPlus, IsStack);
  COLUMNS(Int, StackMax, Durability);
  COLUMNS(float, DurabilityRate);
  COLUMNS(bool, CanItemUpgrade);
  COLUMNS(To<"ItemUpgradeInfo.ItemUpgradeID">, ItemUpgradeID);
  NUMBERED(0, 2, float, ShieldQ, BlockRate);
  NUMBERED(1, 6, OptionColumns, Option);
  COLUMNS(bool, ActiveLaserSight);
  COLUMNS(float, LightValue, NightRangeMax, NightControl);
  COLUMNS(bool, ActiveNightVision);
  COLUMNS(eTracerType, TracerType);
  COLUMNS(eAnimClipType, UseAnimation);
  COLUMNS(To<"sound">, UseSound);
  COLUMNS(Int, RecoveryHP, RecoveryQ1HP, RecoveryQ2HP, RecoveryTime);
  COLUMNS(To<"BuffInfo">, BuffID);
  COLUMNS(Text, BuffTypeID);
  NUMBERED(1, 3, BuffColumns, Buff);
  COLUMNS(float, DeBuffDuration);
  COLUMNS(To<"MonologueInfo">, GainMonologueID);
};

class ItemInfoTable final : public DataParser<ItemInfo> {};

// An item without a row has no type, texts or values.
class ITEM_INFO : public Accessor<ItemInfoTable> {
 public:
  using List = std::vector<const ItemInfo*>;

  static eItemType GetItemType(std::string_view id);
  static eItemSubType GetItemSubType(std::string_view id);
  static int GetItemGrade(std::string_view id);
  static std::string GetResource(const ItemInfo* data) { return data ? data->Resource() : ""; }
  static std::string GetResource(std::string_view id) { return GetResource(Get(id)); }
  static std::string GetIcon(const ItemInfo* data) { return data ? data->Icon() : ""; }
  static std::string GetIcon(std::string_view id) { return GetIcon(Get(id)); }
  static std::string Icon(const ItemInfo&) { return {}; }

  static bool IsWeapon(const ItemInfo& data) { return data.ItemType == eItemType::Weapon; }
  static bool IsTuningParts(const ItemInfo& data) { return data.ItemType == eItemType::TuningParts; }
  static bool IsBullet(const ItemInfo& data) { return IsTuningParts(data) && data.ItemSubType == eItemSubType::Bullet; }
  static bool IsGrenade(const ItemInfo& data) { return data.ItemType == eItemType::Grenade; }
  static bool UseStack(const ItemInfo& data) { return data.IsStack; }
  static bool UseDurability(const ItemInfo& data) { return data.Durability() > 0; }
  static bool UseQuality(const ItemInfo& data);
  static bool UseQuality(std::string_view id);
  static bool UseDropQuality(const ItemInfo& data);  // Such an item is found in different qualities.
  static bool UseDropQuality(std::string_view id);
  static bool UseUpgrade(const ItemInfo& data) { return data.CanItemUpgrade; }
  static bool UseUpgrade(std::string_view id);
  static bool IsOpen(std::string_view id);
  static bool IsGatheringVibration(std::string_view id);  // Finding such an item makes the device vibrate.

  static std::string GetName(const ItemInfo* data, int quality = 0, int upgrade = 0, bool enableGradeColor = false);
  static std::string GetName(std::string_view id, int quality = 0, int upgrade = 0, bool enableGradeColor = false);
  static std::string GetQualityName(const std::string& name, int quality);  // The name gets the mark of that quality.
  static std::string GetDesc(const ItemInfo& data, int quality, int upgrade);

  // The options come in the order of the columns and aren't added up, so a type can appear more than once.
  static OptionList GetOptions(const ItemInfo& data, int quality, int upgrade);
  static float GetValue(const ItemInfo& data, int option, int quality) { return data.Option[option].QValue[quality]; }
  template <class T = float>
  static T GetValue(const ItemInfo* data, eOptionType optionType, int quality) {
    return Rounded<T>(Sum(data, optionType, quality));
  }
  static bool Contains(const ItemInfo* data, eOptionType optionType);
  static float GetShieldBlockRate(const ItemInfo& data, int quality) { return data.ShieldQBlockRate[quality]; }
  static int GetRecoveryHP(const ItemInfo& data, int quality);
  static float GetBuffValue(const ItemInfo& data, int index, int quality);

  static bool HasItemType(const List& items, eItemType type);
  // All of `ids` have to be there; an empty `ids` gives false.
  static bool HasItem(const List& items, std::span<const std::string_view> ids);

  static eWeaponHandType GetHandType(const ItemInfo& data);
  static std::vector<eSlotType> GetSlotType(const ItemInfo& data, bool isMain, eWeaponHandType ownerHandType);
  static const List& GetAllBullets();  // Only special ammunition is listed, with null for a missing row.

 private:
  static float Sum(const ItemInfo* data, eOptionType optionType, int quality);
};
