/*
 * Sends the squad by transport to a basecamp, or opens the world map for a choice of zone. The
 * basecamp handlers close the window before the flight, while the map receives Close as its
 * teleport action.
 */
#include "hud/travel/UIWindowEMPSelect.h"

#include "combat/rules/Landing.h"
#include "data/GameType.h"
#include "hud/travel/UIItemWorldSelect.h"
#include "hud/travel/UIWindowWorldMap.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"

COMPONENT(UIWindowEMPSelect);

void UIWindowEMPSelect::Open() {
  ItemBasecamp_1->SetMap(GameUtil::FirstBasecamp.MapID, Bind(this, &UIWindowEMPSelect::OnBasecamp_1));
  ItemBasecamp_2->SetMap(GameUtil::SecondBasecamp.MapID, Bind(this, &UIWindowEMPSelect::OnBasecamp_2));
  Show();
}

void UIWindowEMPSelect::OnBasecamp_1() { GoBasecamp(GameUtil::FirstBasecamp); }
void UIWindowEMPSelect::OnBasecamp_2() { GoBasecamp(GameUtil::SecondBasecamp); }

void UIWindowEMPSelect::GoBasecamp(const BasecampPlace& camp) {
  Close();
  GameUtil::FlyToBasecamp(camp, GameType::NPCID_C17, eBasecampMoveType::CallEmp);
}

void UIWindowEMPSelect::OnCitadelMap() {
  // The two flags make a tap on a zone call a ride, and make that ride the transport.
  if (auto* const map = UIWindowManager::Find<UIWindowWorldMap>())
    map->Show(USER::Data().World.LastMapID, true, true, Bind(this, &UIWindow::Close));
}
