/*
 * Walks through the maps and hears what their people, radios and survivors have to say, checking
 * speakers, faces, rewards and replays. The cases come from the map data: a test loads a map's
 * data, travels there, starts the talk and reads it to its end. Whether a talk gave something is
 * seen by comparing the experience or a text of the saved progress before and after. Travelling
 * clears the foes and locks the characters, so a test that needs someone to move has to unlock
 * them first.
 */
#include "combat/spawning/SpawnManager.h"
#include "data/places/DoorInfo.h"
#include "data/story/DialogueInfo.h"
#include "data/story/RadioInfo.h"
#include "engine/base/Json.h"
#include "engine/base/Resources.h"
#include "engine/ui/Label.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/timeline/UIWindowTimeline.h"
#include "presentation/portraits/ICharRT.h"
#include "presentation/windows/UIWindowManager.h"
#include "screens/widgets/UIChar.h"
#include "tests/play/WorldFixture.h"
#include "world/doors/Door.h"
#include "world/interaction/InteractionManager.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/Survivor.h"

using testing::ElementsAre;

namespace {

// These tests take their cases from the real maps, so whoever is placed there later is heard too.
class Talks : public WorldFixture {
 protected:
  // The game begins here because gtest builds a new fixture for each test, so every test starts at
  // the Mill with a new game.
  Talks() { Begin(Mill); }

  static UIWindowDialogue& Dialogue() { return *UIWindowManager::Find<UIWindowDialogue>(); }
  static std::pair<int, int> Experience() { return {USER::GetTeam(1)->Level, USER::GetTeam(1)->Exp}; }
  // The parts of the save are written out as text, so that two moments can be compared as a whole
  // to show that nothing was gained or lost.
  static std::string Progress() {
    const UserData& data = USER::Data();
    return Json::Write(data.Story) + Json::Write(data.Inventory) + Json::Write(data.Goal) + Json::Write(data.CharList);
  }

  // The place only matters for a move from another map. If the squad is already on this one, it
  // stays where it stands.
  void GoTo(const std::string& map, Vec2 place) {
    if (Map().CurMapID != map) {
      World().MoveMap(map, place, false);
      Game.Until("the map has been reached", [&] { return Map().CurMapID == map && !World().IsLoading; });
    }
    CharManager::ClearAllEnemys();
    BaseChar::Locked = true;
  }

  // This reads the open dialogue to its end without waiting for the typing, and returns the rows that it showed.
  static std::vector<std::string> Listen() {
    std::vector<std::string> rows;
    UIWindowDialogue& window = Dialogue();
    for (int taps = 0; taps < 200 && window.IsShow(); ++taps) {
      // A row can take more than one tap, so it is noted and checked only when its ID differs from
      // the last one.
      if (rows.empty() || rows.back() != window.Data->DialogueID()) {
        rows.push_back(window.Data->DialogueID());
        EXPECT_NE(window.CharName->Text, "") << "who speaks " << rows.back();
        // Lines of anyone but 10001 must not appear under the leader's name.
        if (window.Data->CharID != "10001") EXPECT_NE(window.CharName->Text, Leader().GetName()) << rows.back();
        EXPECT_TRUE(dynamic_cast<IFaceRT*>(window.CharImg->CharRT.Get())) << "no face for " << window.Data->CharID();
      }
      // Clicks that follow each other too quickly are ignored, so the last one is moved into the
      // past before each step.
      window.Pages.LastClickTime = -1;
      window.OnNext();
    }
    // This fails if no dialogue was open at all, and also if 200 steps did not bring it to its
    // end.
    EXPECT_TRUE(!rows.empty() && window.IsEnd() && !window.IsShow()) << testing::PrintToString(rows);
    return rows;
  }

  void AnswerRadio(const std::string& call) {
    Game.Until("the radio key shows", [] { return Play::Find("radio") != nullptr; }, 2);
    Game.Tap("radio");
    // The call's dialogue need only be among the rows. Afterwards no call may be left waiting, or
    // the next radio key would answer the wrong one.
    EXPECT_THAT(Listen(), testing::Contains(RADIO_INFO::GetDialogueID(call)));
    EXPECT_THAT(USER::Story().WaitRadios(), ElementsAre());
  }

  static std::vector<std::string> Maps() {
    std::vector<std::string> maps = Resources::List("MapData");
    std::erase_if(maps, [](const std::string& map) { return !map.starts_with("Zone_"); });
    return maps;
  }
};

TEST_F(Talks, EachLetterIsDeliveredOnceAndCanBeHeardAgain) {
  // Tarn only appears when Marl is there to read to him.
  Run("done M0004 Join_4003");
  std::map<std::string, std::vector<std::string>> letters;  // the rows of each, by its step
  for (const std::string& map : Maps()) {
    const auto data = MapData::Load(map);
    for (const ZoneNpcSpawnData& npc : data->SpawnNpcs) {
      const std::string step = "Letter_" + npc.ID;
      // Whoever has no timeline row for a letter is passed over.
      if (!TIME_LINE_INFO::Valid(step)) continue;
      SCOPED_TRACE(npc.ID + " on " + map);
      GoTo(map, npc.Pos() - Vec3(0, 0.6f));
      // Both figures are taken after the journey and just before the talk, so that only the letter
      // itself can change them.
      const auto experience = Experience();
      const int stamps = Held("70001");
      Use(npc.ID);
      letters[step] = Listen();
      EXPECT_THAT(letters[step], ElementsAre(npc.ID + "-01", npc.ID + "-02", npc.ID + "-03"));
      EXPECT_TRUE(USER::ConfirmStoryStep(step, eStoryStepState::End));
      EXPECT_GT(Experience(), experience);
      EXPECT_EQ(Held("70001") - stamps, DIALOGUE_INFO::Get(npc.ID + "-01")->RewardItem1Count());

      // From the second talk on there is only the greeting, row 04, and the saved progress has to
      // stay the same to the last character.
      const std::string delivered = Progress();
      Use(npc.ID);
      EXPECT_THAT(Listen(), ElementsAre(npc.ID + "-04"));
      EXPECT_TRUE(Progress() == delivered) << "the greeting gives nothing";
    }
  }
  // The number is tied to the map data, so it has to be changed when a letter is added or taken
  // away.
  ASSERT_EQ(letters.size(), 40);

  GoTo(std::string(Mill), {});
  // The replays are tried after a restart, so the list of heard letters has to come from the save.
  Restart();
  Run("key Back; tap TXT_PAUSE_TIMELINE");
  const std::string before = Progress();
  UIWindowTimeline& timeline = *UIWindowManager::Find<UIWindowTimeline>();
  for (const auto& [step, rows] : letters) {
    const auto offer = std::ranges::find(timeline.DataList, TIME_LINE_INFO::Get(step));
    ASSERT_NE(offer, timeline.DataList.end()) << step;
    // The position in the data list is also the index of the item on screen.
    LayoutItemTimeline* const item = timeline.GetLayoutItem(static_cast<int>(offer - timeline.DataList.begin()));
    ASSERT_TRUE(item) << step;
    item->OnItemClick();
    EXPECT_EQ(Listen(), rows);
    EXPECT_TRUE(Progress() == before) << "the replay of " << step << " gives nothing";
  }
}

TEST_F(Talks, TheFirstLetterNeedsNobodyWhoHasNotComeYet) {
  GoTo(std::string(HullField), MapData::GetNPC(HullField, "7003")->Pos() - Vec3(0, 0.6f));
  Use("7003");
  // The loop follows the rows in the data alone, until there is no next one. The window stays at
  // its first row, so Listen can still read the whole talk afterwards.
  for (const DialogueInfo* row = Dialogue().Data; row; row = DIALOGUE_INFO::Get(row->NextDialogueID()))
    EXPECT_THAT(row->CharID(), testing::AnyOf("7003", "10001"));
  EXPECT_THAT(Listen(), ElementsAre("7003-01", "7003-02", "7003-03"));
}

TEST_F(Talks, APressTooManyBeginsNone) {
  const Vec2 beside = MapData::GetNPC(HullField, "7003")->Pos() - Vec3(0, 0.6f);
  const auto expectNoneUntilTheHandHasRested = [&](std::string_view after) {
    SCOPED_TRACE(after);
    // The presses are 0.3 apart and all are refused, although together they take 0.9. Each refused
    // press therefore starts the rest anew, and only a pause of 0.6 lets the next one through.
    for (int taps = 0; taps < 3; ++taps) {
      Game.Pass(0.3);
      Game.Tap(Key::Act);
      EXPECT_FALSE(Dialogue().IsShow());
    }
    Game.Pass(0.6);
    Game.Tap(Key::Act);
    EXPECT_TRUE(Dialogue().IsShow());
  };
  GoTo(std::string(HullField), beside);
  Use("7003");
  for (int taps = 0; taps < 40 && Dialogue().IsShow(); ++taps) Game.Pass(0.3), Game.Tap(Key::Act);
  expectNoneUntilTheHandHasRested("a talk");
  // The helper ends with the dialogue open, so it is read to its end before the next case.
  Listen();
  Game.Tap("controlBtn");
  EXPECT_TRUE(Dialogue().IsShow()) << "a finger is taken at its word";
  Listen();

  // Five units away the key begins a shot instead of a talk. It is held while the squad is moved
  // back beside the NPC.
  CharManager::Inst().MoveTeams(beside + Vec2(5, 0), false);
  Game.Pass(0.1);
  Input::Press(Key::Act);
  CharManager::Inst().MoveTeams(beside, false);
  // The key is held for longer than the rest that is needed, so the refusals that follow show that
  // the rest counts from the release.
  Game.Pass(0.7);
  Input::Release(Key::Act);
  expectNoneUntilTheHandHasRested("a shot");
}

TEST_F(Talks, EachRadioCallPlaysToItsEnd) {
  for (const std::string& map : Maps()) {
    const auto data = MapData::Load(map);
    for (const MapTriggerData& trigger : data->Triggers) {
      if (trigger.Type != eTriggerType::Radio || USER::Story().HasRadio(trigger.Value)) continue;
      SCOPED_TRACE(trigger.Value + " on " + map);
      // The squad arrives at a gate, or beside the first NPC if the map has none, and only then
      // goes to the trigger. A map without gates therefore needs at least one NPC.
      GoTo(map, data->Gates.empty() ? Vec2(data->SpawnNpcs.front().Pos()) : data->Gates.front().GetPos());
      StopAt(trigger.GetPos());
      AnswerRadio(trigger.Value);
    }
  }
  EXPECT_TRUE(USER::Story().HasRadio("AFTER"));

  // The others come when missions end.
  for (const RadioInfo& call : RADIO_INFO::Rows()) {
    // Calls already heard on the maps are left out, and the rest are started directly.
    if (USER::Story().HasRadio(call.RadioID())) continue;
    SCOPED_TRACE(call.RadioID());
    MissionManager::Inst().ShowRadio(call.RadioID());
    AnswerRadio(call.RadioID());
  }
}

TEST_F(Talks, EachSurvivorComesOutIsHeardAndLeaves) {
  int heard = 0;
  for (const std::string& map : Maps()) {
    const auto data = MapData::Load(map);
    for (const MapDoorData& entry : data->Doors) {
      if (DOOR_INFO::GetSurvivor(*DOOR_INFO::Get(entry.ID), 0).empty()) continue;
      SCOPED_TRACE(entry.ID + " on " + map);
      // A map with such a door must also have a gate, as the first one is used unchecked.
      GoTo(map, data->Gates.front().GetPos());
      BaseChar::Locked = false;
      (*std::ranges::find(Map().Doors, entry.Key, [](const Door* door) { return door->Key(); }))->Open();
      Game.Pass(1);
      // The test waits for him by this reference, which turns false when he has gone.
      const LifeRef<Survivor> survivor = Scene::Find<Survivor>();
      ASSERT_TRUE(survivor);

      const auto experience = Experience();
      Use(*survivor->Interaction);
      Listen();
      EXPECT_GT(Experience(), experience);
      Game.Until("the survivor has left", [&] { return !survivor; }, 20);
      ++heard;
    }
  }
  // Without this the test would also pass if no door held a survivor.
  EXPECT_GT(heard, 0);
}

TEST_F(Talks, NobodyTalksToTheDead) {
  CharManager::ClearAllEnemys();
  // The cast to a reference throws if the spawned character is not a survivor.
  auto& survivor = dynamic_cast<Survivor&>(
      *SpawnManager::Inst().SpawnRealtimeMob("MILLER", 1, CharManager::LeaderPos(), true, eSpawnEffectType::None));
  // He has to be the near object first, or the check after his death would prove nothing.
  Game.Until("he can be talked to", [&] { return InteractionManager::Inst().NearObj == survivor.Interaction; }, 2);
  survivor.OnDamage(nullptr, nullptr, 100000, eHitType::BodyT);
  Game.Frames(2);
  EXPECT_FALSE(InteractionManager::Inst().NearObj);
}

}  // namespace
