/*
 * Checks the display of the running game: minimap, pins, mission list, hurt frame, radar key,
 * cut-ins and product alarms. The tests steer the world with short written commands and then
 * compare what the windows show with numbers worked out from the scene. Some of them rewrite rows
 * of the mission data or values of the save first, so that one rule can be told from another.
 */
#include "combat/objects/MinimapCamera.h"
#include "core/view/Cameras.h"
#include "data/missions/MissionInfo.h"
#include "data/squad/ActiveSkillInfo.h"
#include "engine/draw/Camera.h"
#include "engine/text/WorldText.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiImage.h"
#include "hud/dialogs/TeamDialog.h"
#include "hud/menu/UIItemProductAlarm.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/minimap/UIItemMinimap.h"
#include "hud/minimap/UIItemMinimapIcon.h"
#include "hud/minimap/UIItemPinArrow.h"
#include "hud/status/UIItemCurrentMission.h"
#include "hud/status/UIItemLeaderHurt.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UIFillButton.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/combat/PlayData.h"
#include "tests/data/EditRow.h"
#include "tests/play/WorldFixture.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/NPC.h"

namespace {

using testing::ElementsAre;

class Status : public WorldFixture {
 protected:
  static UIWindowWorldMain& Main() { return *UIWindowWorldMain::Inst(); }
  static UIWindowWorldHud& Menu() { return *UIWindowWorldHud::Inst(); }
};

TEST_F(Status, APinLiesOnTheMinimapWhereItsArrowPoints) {
  Begin(Weir, "join 10002");
  // The pin is 6 to the left and 8 up from the leader, so it is 10 m away, as 36 + 64 = 100. Its
  // arrow is turned from straight up by the angle whose tangent is 6/8, which is 36.87 degrees.
  Run("at -9,-1; wait 3; pin -6,8; wait 0.1");
  const UIItemMinimap& minimap = *Main().Minimap;
  // The camera sees twice its half height from bottom to top, and the minimap shows that over its
  // own height. With a height of 200 and a half height of 10, a metre would take 10 units.
  const float unitsPerMetre = minimap.Minimap->Area().Size().y / (2 * MinimapCamera::Inst().Cam->HalfHeight);
  const Vec2 away = minimap.Pins[0]->MyRect->AnchoredPosition() - minimap.GetIcon(Leader())->MyRect->AnchoredPosition();
  EXPECT_NEAR(away.x / unitsPerMetre, -6, 0.01);
  EXPECT_NEAR(away.y / unitsPerMetre, 8, 0.01);
  EXPECT_EQ(Main().PinArrowList[0]->Distance->Text, "10m");
  EXPECT_NEAR(Main().PinArrowList[0]->Arrow->Host().LocalAngle(), 36.87, 0.1);

  TeamChar& former = Leader();
  // The icons must change places in the tree too: the new leader's goes under the leader's node
  // and the former one's back among the others.
  CharManager::Inst().SetLeader(2);
  EXPECT_EQ(minimap.GetIcon(Leader())->Host().Parent(), &minimap.Node_Leader->Host());
  EXPECT_EQ(minimap.GetIcon(former)->Host().Parent(), &minimap.Node_Char->Host());
}

TEST_F(Status, TheNameOfAFacilityStepsOutFromUnderAPlate) {
  Begin(Camp);
  const WorldText& name = *Map().GetNPC("2002")->Name;
  const TeamDialog& plate = *Leader().TeamDialog;
  // The name lives in the world and the plate on the screen, so the corners of the name are
  // projected before the two are compared. This is done at each call, because the name moves.
  const auto placeOfName = [&] {
    const Rect area = name.Bounds();
    return Rect::Between(Util::WorldToScreenPoint(area.Min()), Util::WorldToScreenPoint(area.Max()));
  };
  const Vec3 home = name.Host().Position();
  // This is the way from the leader's feet to the middle of his plate. Taking it from the middle
  // of the name gives the spot where the plate covers the name: with the plate 1.5 above his feet
  // and the name at height 4, he stands at 2.5.
  const Vec3 plateAboveFeet = Util::ScreenToWorldPoint(plate.MyRect()->Place().Center()) - Leader().Trans().Position();
  Leader().SetPos(Vec3(name.Bounds().Center()) - plateAboveFeet);
  Game.Pass(2);
  // The name must get clear by moving. Hiding it would avoid the overlap as well, so that is ruled
  // out first.
  EXPECT_TRUE(name.Running());
  EXPECT_GT((name.Host().Position() - home).Length(), 0.1f);
  EXPECT_FALSE(placeOfName().Overlaps(plate.MyRect()->Place()));
}

TEST_F(Status, TheEdgesCloseInOnALeaderWhoIsHurt) {
  Begin(Weir, "join 10002; level 10");
  const UIItemLeaderHurt& edges = *Main().Host().GetAllBelow<UIItemLeaderHurt>().at(0);
  const auto close = [&] { return edges.Frame->Host().Active(); };
  // The damage is a share of the member's full health, cut to a whole number. It comes from
  // nobody.
  const auto hit = [](TeamChar& member, float share) {
    member.OnDamage(nullptr, nullptr, static_cast<int>(share * static_cast<float>(member.MaxHP)), eHitType::BodyT);
  };
  TeamChar& second = *CharManager::Inst().GetTeamChar("10002");
  // A heavy blow to someone who does not lead must leave the edges alone.
  hit(second, 0.6f);
  Game.Pass(0.1);
  EXPECT_FALSE(close());
  hit(Leader(), 0.2f);
  Game.Pass(0.1);
  EXPECT_TRUE(close());
  Game.Pass(2);
  EXPECT_FALSE(close());  // One blow soon wears off,
  hit(Leader(), 0.5f);
  Game.Pass(4);
  EXPECT_TRUE(close());  // but not while he needs help,
  Game.Pass(4);
  EXPECT_FALSE(close());  // unless the fight is over.
  // The new leader is the one who was hit at the start, yet the edges stay away now that the fight
  // is over.
  CharManager::Inst().SetLeader(2);
  Game.Pass(0.1);
  EXPECT_FALSE(close());
}

TEST_F(Status, MissionsOfThisZoneComeFirstAndEachOnce) {
  Begin(Weir, "done M0001 M0002 M0003");
  // Reads the rows as they are ordered on the screen and not as the list holds them. At least one
  // mission must be shown, because the parent is found through the first row.
  const auto shown = [] {
    std::vector<std::string> ids;
    for (const Object* const row : Main().MissionList[0]->Host().Parent()->Children())
      ids.push_back(row->Get<UIItemCurrentMission>()->UserData()->ID);
    return ids;
  };
  // M0004-1 gets the same 5 as M0000 and still has to come before M0000-1 with its 1, so the zone
  // outweighs the priority. Between the other two, the lower number goes first.
  for (const char* const id : {"M0000", "M0000-1", "M0004-1"}) Write(Edit(MISSION_INFO::Get(id)).DisplayPriority, 5);
  Write(Edit(MISSION_INFO::Get("M0000-1")).DisplayPriority, 1);
  Run("mission M0000; mission M0000-1; mission M0004-1");
  // This mission is already shown, and adding it again must not make a second row.
  Main().AddMission(USER::GetMission("M0000"));
  EXPECT_THAT(shown(), ElementsAre("M0004-1", "M0000-1", "M0000"));
  Main().CompleteMission("M0000-1");
  EXPECT_THAT(shown(), ElementsAre("M0004-1", "M0000"));
}

TEST_F(Status, AScanGoesOnWhereTheSaveLeftIt) {
  Begin(Weir);
  PlayData::SquadInst().DroneScanTime = 15;
  // 10 s of the waiting time had passed when the game was saved. A scan lasts 15 s, so 5 are left:
  // it still runs after 4.9 s and is over after 5.1.
  USER::Data().RadarRemainTime = UIWindowWorldMain::RadarCoolTime - 10;
  Main().UpdateRadar();
  Main().BtnRadar->Host().Active(true);  // The squad has no drone that would bring the key.
  Game.Pass(4.9);
  EXPECT_TRUE(Main().IsRadar);
  Game.Pass(0.2);
  EXPECT_FALSE(Main().IsRadar);
  // The key is still cooling down, so the tap starts nothing. Of the 170 s left at the start 5.1
  // have passed, which gives 164.9 both on the key and in the save.
  Game.Tap("btnRadar");
  EXPECT_FALSE(Main().IsRadar);
  EXPECT_NEAR(Main().BtnRadar->RemainTime(), 164.9, 0.1);
  EXPECT_NEAR(USER::Data().RadarRemainTime, 164.9, 0.1);
}

TEST_F(Status, ASecondCutInPlaysWholeAndNoneOutlivesItsWindow) {
  Begin(Weir);
  const size_t portraits = CharRTManager::Inst().List.size();
  const auto play = [] { Main().PlayActiveSkill(Leader(), *ACTIVE_SKILL_INFO::Get(Leader().ActiveSkillID())); };
  play();
  Game.Pass(0.9);
  play();
  // The first cut-in began 1.65 s ago and the second 0.75 s ago. If the end of the first still
  // took effect, the name would be fading or gone by now.
  Game.Pass(0.75);
  EXPECT_TRUE(Play::Find("activeSkillName"));
  EXPECT_EQ(Main().ActiveSkillName->Tint.a, 1);
  // The windows are cleared in the middle of a cut-in, and the number of portraits must return to
  // what it was before.
  UIWindowManager::Inst().ClearWindow();
  Game.Pass(3);
  EXPECT_EQ(CharRTManager::Inst().List.size(), portraits);
}

TEST_F(Status, TheFourthAlarmWaitsForTheFirstToGo) {
  Begin(Weir);
  for (const char* const product : {"10001", "11001", "13001", "14001"}) Menu().AddProductAlarm(product);
  const auto heights = [] {
    std::vector<float> ys;
    // The heights are rounded so that they can be compared exactly with whole numbers.
    for (const auto& row : Menu().ProductAlarms) ys.push_back(std::round(row->MyRect->AnchoredPosition().y));
    return ys;
  };
  Game.Pass(4.2);
  EXPECT_THAT(heights(), ElementsAre(0, -36, -72));
  Game.Until("the fourth has come", [] { return Menu().WaitProductAlarms.empty(); }, 0.2);
  // The first row has just gone and the fourth joins at the bottom, before the others have moved
  // up. Half a second later each stands 36 higher.
  EXPECT_THAT(heights(), ElementsAre(-36, -72, -108));
  Game.Pass(0.55);
  EXPECT_THAT(heights(), ElementsAre(0, -36, -72));
  Game.Pass(5.1);
  EXPECT_THAT(heights(), ElementsAre());
}

TEST_F(Status, WhatCanBeMadeIsToldEvenBeforeTheWorkbenchIsRepaired) {
  for (const char* const grade : {"0", "1"}) {
    Begin(Weir, std::string("facility 2004 ") + grade);
    Run("give 50001 90; give 50003 90; give 50004 90; wait 1");
    EXPECT_FALSE(Menu().ProductAlarms.empty());
    EXPECT_TRUE(Menu().ProductAlarmNoti->Host().Active());
    // The game is ended so that the next grade starts from a new one, without the alarms of this
    // turn.
    Game.Kill();
  }
}

TEST_F(Status, ARoomShowsNoMarkOfAPlaceOutside) {
  Begin(Camp, "done M0004-1");
  MissionInfo& row = Edit(MISSION_INFO::Get("M0004-4"));
  // The mission is given a place in the zone outside, so it has a mark there. Inside the room the
  // mark and the target must both go, though the mission stays in the list.
  Write(row.MissionZoneID, "X11Y15");
  row.IsActiveLocation = true;
  row.LocationX = row.LocationY = 1;
  Run("mission M0004-4");
  EXPECT_EQ(Main().Minimap->Missions.size(), 1);
  EXPECT_TRUE(Main().MissionList[0]->ValidTarget);
  Run("move Zone_X11Y15_Post");
  EXPECT_TRUE(Main().Minimap->Missions.empty());
  EXPECT_FALSE(Main().MissionList[0]->ValidTarget);
}

}  // namespace
