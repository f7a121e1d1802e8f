#pragma once

#include "engine/ui/UiImage.h"
#include "save/Records.h"
#include "screens/facilities/lists/LayoutItemOffer.h"

class UIWindowNPC_BALab;
struct BAUpgradeInfo;
struct UserGoliathNPCUpgrade;

// One line of upgrades in the lab's list.
class LayoutItemBALab : public LayoutItemOffer {
 public:
  Ref<UiImage> Icon;
  FIELDS_AFTER(LayoutItemOffer, Icon)

  Ref<UIWindowNPC_BALab> GoliathLabWin;
  Saved<UserGoliathNPCUpgrade> Data;
  const BAUpgradeInfo* BAUpgradeData = nullptr;

  // The next level of a finished line is its last one.
  static const BAUpgradeInfo* NextLevel(const UserGoliathNPCUpgrade& line);
  static std::string Title(const UserGoliathNPCUpgrade& line);

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserGoliathNPCUpgrade>& data);
  void UpdateInfo();
  void UpdateItem() override { UpdateInfo(); }
  void OnItemClick() override;
};
