/*
 * Fills a row with a line of upgrades: its icon, its level and whether the next one can be paid.
 * Init keeps the record before UpdateInfo looks up the next level from it, and a tap hands the
 * row's index to the lab's window.
 */
#include "screens/facilities/lists/LayoutItemBALab.h"

#include "core/text/STRING.h"
#include "data/production/BAUpgradeInfo.h"
#include "save/records/UserGoliathNPC.h"
#include "screens/facilities/UIWindowNPC_BALab.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(LayoutItemBALab);

const BAUpgradeInfo* LayoutItemBALab::NextLevel(const UserGoliathNPCUpgrade& line) {
  return BA_UPGRADE_INFO::Get(line.ID, line.Lv + 1, true);
}

std::string LayoutItemBALab::Title(const UserGoliathNPCUpgrade& line) {
  const BAUpgradeInfo& next = *NextLevel(line);
  // It shows the level reached, not the next: a line at level 2 of 5 ends in (2/5).
  return Format("{0} ({1}/{2})", STRING::Get(next.UpgradeName()), line.Lv, next.UpgradeMAX());
}

void LayoutItemBALab::Init(UIWindow* parentWin, Object* parent, int index, const Saved<UserGoliathNPCUpgrade>& data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  GoliathLabWin = static_cast<UIWindowNPC_BALab*>(parentWin);
  Data = data;
  SetSelect(false);
  UpdateInfo();
}

void LayoutItemBALab::UpdateInfo() {
  BAUpgradeData = NextLevel(*Data);
  SPRITE_INFO::SetSprite(Icon, BAUpgradeData->UpgradeIcon());
  // A finished line stops here, as there is no further cost to weigh.
  if (Data->Lv >= BAUpgradeData->UpgradeMAX()) return SetContents(Title(*Data), STRING::Get("TXT_BAUPGRADE_COMPLETE"));
  const bool possible = Offer::CanPay(BA_UPGRADE_INFO::GetMaterials(*BAUpgradeData, false));
  SetContents(Title(*Data),
              Offer::Colored(STRING::Get(possible ? "TXT_BAUPGRADE_POSSIBILITY" : "TXT_PRODUCT_LACK_MAT"), possible));
}

void LayoutItemBALab::OnItemClick() {
  if (!Selected()) GoliathLabWin->SelectItem(Index);
}
