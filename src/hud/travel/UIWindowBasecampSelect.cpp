/*
 * Offers two basecamps and flies the squad to the one tapped. Open stores the function and the
 * kind of move, then gives each card its own handler. Both handlers end in GoBasecamp, which reads
 * the stored values again to choose the NPC and the flight.
 */
#include "hud/travel/UIWindowBasecampSelect.h"

#include "data/GameType.h"
#include "hud/travel/UIItemWorldSelect.h"

COMPONENT(UIWindowBasecampSelect);

void UIWindowBasecampSelect::Open(eFunction function, eBasecampMoveType moveType) {
  // Both fields are set before the cards, because SetItem reads MoveType to pick the action icon.
  Function = function;
  MoveType = moveType;
  SetItem(*ItemBasecamp_1, GameUtil::FirstBasecamp, Bind(this, &UIWindowBasecampSelect::OnBasecamp_1));
  SetItem(*ItemBasecamp_2, GameUtil::SecondBasecamp, Bind(this, &UIWindowBasecampSelect::OnBasecamp_2));
  Show();
}

void UIWindowBasecampSelect::SetItem(UIItemWorldSelect& item, const BasecampPlace& camp,
                                     std::function<void()> callback) const {
  item.SetMap(camp.MapID, std::move(callback));
  item.SetActionIcon(MoveType == eBasecampMoveType::MoveMap ? "UI_Icon_W_Plane" : "UI_Icon_W_Osprey");
}

std::string_view UIWindowBasecampSelect::GetNPCID(std::string_view mapID) const {
  if (Function == eFunction::C17_Ride) return GameType::NPCID_C17;
  // O22_Challenge depends on the camp too: the second one gives NPCID_Khalid, the first falls
  // through to NPCID_Osprey.
  if (Function == eFunction::O22_Challenge && mapID == GameUtil::SecondBasecamp.MapID) return GameType::NPCID_Khalid;
  return GameType::NPCID_Osprey;
}

void UIWindowBasecampSelect::OnBasecamp_1() { GoBasecamp(GameUtil::FirstBasecamp); }
void UIWindowBasecampSelect::OnBasecamp_2() { GoBasecamp(GameUtil::SecondBasecamp); }

void UIWindowBasecampSelect::GoBasecamp(const BasecampPlace& camp) {
  Close();
  GameUtil::FlyToBasecamp(camp, GetNPCID(camp.MapID), MoveType);
}
