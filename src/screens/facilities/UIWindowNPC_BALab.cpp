/*
 * Offers a tab for each working walker and develops the chosen walker's upgrade lines for
 * materials. Opening a tab sets UserData, from which Offers builds the list; SetInfo then fills
 * the panel for one line and keeps that line and its next level for OnDevelop. After a payment the
 * list, the tabs, the title and the panel are refreshed in turn, because they show levels that may
 * have changed.
 */
#include "screens/facilities/UIWindowNPC_BALab.h"

#include "core/text/STRING.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "data/production/BAUpgradeInfo.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIWindowNPC_BALab);

namespace {

using Walker = Saved<UserGoliathNPC>;

constexpr float TabIconSize = 100, TabIconY = -20;

// The strongest comes first, and of equals the one with the higher id.
std::vector<Walker> WorkingWalkers() {
  // A walker needs both its data row and a grade above 0 to get a tab. The names and icons read
  // that row without a further check.
  std::vector<Walker> walkers = USER::Data().GoliathNPCList.FindAll(
      [](const UserGoliathNPC& walker) { return walker.Data() && USER::GetNPCGrade(walker.ID) > 0; });
  std::ranges::sort(walkers, std::greater(), [](const Walker& walker) {
    return std::pair(MONSTER_INFO::GetLv(walker->MonsterData()), walker->ID);
  });
  return walkers;
}

std::string LevelOf(const UserGoliathNPC& walker) { return Format("{0}{1}", STRING::Get("TXT_LV"), walker.Lv()); }
std::string NameOf(const UserGoliathNPC& walker) { return STRING::Get(walker.Data()->NPCName()); }
std::string TabName(const UserGoliathNPC& walker) { return Format("{0}.{1}", LevelOf(walker), NameOf(walker)); }

}  // namespace

bool& UIWindowNPC_BALab::LackOption() const { return USER::Option().ShowLackMaterial_GoliathLab; }

std::vector<UIWindowNPC_BALab::Line> UIWindowNPC_BALab::Offers() const {
  std::vector<Line> lines;
  if (UserData)
    for (const std::string& id : NPC_INFO::GetBAUpgrades(UserData->ID)) lines.push_back(UserData->GetUpgrade(id));
  return lines;
}

bool UIWindowNPC_BALab::CanPay(const Line& line) const {
  return Offer::CanPay(BA_UPGRADE_INFO::GetMaterials(*LayoutItemBALab::NextLevel(*line), false));
}

void UIWindowNPC_BALab::Show() {
  UIWindow::Show();
  InitMenu();
}

void UIWindowNPC_BALab::OnDestroy() {
  ResetMenu();
  UIWindow::OnDestroy();
}

void UIWindowNPC_BALab::InitMenu() {
  // The old choice is dropped first: if no walker works, Offers then gives an empty list instead
  // of the lines of the walker shown before.
  UserData = nullptr;
  UserUpgradeData = nullptr;
  BAUpgradeData = nullptr;
  ResetMenu();
  for (const Walker& walker : WorkingWalkers()) {
    auto* const tab = ObjectPool::SpawnOriginal("UIItemNpcMenu_BALab", &MenuNode->Host())->Get<UIItemNpcMenu>();
    tab->Set(walker, walker->Data()->NPCIcon(), TabName(*walker), true, Bind(this, &UIWindowNPC_BALab::OnMenu));
    tab->SetIconInfo(TabIconSize, 0, TabIconY);
    MenuItems.emplace_back(tab);
  }
  Util::SetActive(RectShowLackMaterial, !MenuItems.empty());
  // The opened tab leads to OnMenu, which sets the title and sorts. The lines below are for a lab
  // without working walkers, where UpdateTitle would have no walker to read.
  if (!MenuItems.empty()) return MenuItems.front()->Open();
  Title->Text = STRING::Get("TXT_NPC_2008");
  Sort();
}

void UIWindowNPC_BALab::ResetMenu() {
  // The exchange empties MenuItems before the first tab is removed, so the loop runs over its own
  // copy and the member holds no tab that is already gone.
  for (UIItemNpcMenu* const tab : std::exchange(MenuItems, {}))
    if (tab) tab->Remove();
}

void UIWindowNPC_BALab::UpdateMenuAll() {
  // The cast has to name the very type that InitMenu handed to Set, since std::any_cast throws on
  // any other.
  for (UIItemNpcMenu* const tab : MenuItems) tab->SetName(TabName(*std::any_cast<Walker>(tab->Data)));
}

void UIWindowNPC_BALab::OnMenu(const std::any& walker) {
  UserData = std::any_cast<Walker>(walker);
  UpdateTitle();
  Sort();
}

void UIWindowNPC_BALab::UpdateTitle() {
  Title->Text = STRING::GetFormat("TXT_BAUPGRADE", LevelOf(*UserData), NameOf(*UserData));
}

void UIWindowNPC_BALab::SetInfo(const Line& line) {
  UserUpgradeData = line;
  BAUpgradeData = LayoutItemBALab::NextLevel(*line);
  // With a maximum of 5, a line at level 4 still gets the develop button, while one at 5 gets the
  // Complete mark instead.
  const bool finished = line->Lv >= BAUpgradeData->UpgradeMAX();
  DevelopInfo->Set(LayoutItemBALab::Title(*line), {}, BAUpgradeData->UpgradeIcon());
  DevelopInfo->SetDesc(BA_UPGRADE_INFO::GetOptionString(BAUpgradeData));
  DevelopInfo->SetMaterial(BA_UPGRADE_INFO::GetMaterials(*BAUpgradeData, finished));
  if (!finished) DevelopInfo->SetPaidAction(Bind(this, &UIWindowNPC_BALab::OnDevelop), Offer::WorkIcon, "TXT_DEVELOP");
  Util::SetActive(Complete, finished);
}

void UIWindowNPC_BALab::OnDevelop() {
  // The level is read from the walker again before anything is paid, so that a line at its maximum
  // costs nothing more.
  if (!BAUpgradeData || UserData->GetUpgradeLv(UserUpgradeData->ID) >= BAUpgradeData->UpgradeMAX()) return;
  if (!Offer::Pay(BA_UPGRADE_INFO::GetMaterials(*BAUpgradeData, false))) return;
  UserData->AddUpgradeLv(UserUpgradeData->ID);
  SoundManager::Inst().PlaySound(Offer::WorkSound);
  UpdateItemAll();
  UpdateMenuAll();
  UpdateTitle();
  // This moves BAUpgradeData on to the following level. Without it the next press would pay the
  // old level's price again.
  SetInfo(UserUpgradeData);
  USER::SAVE(true);
}
