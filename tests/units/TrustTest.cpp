/*
 * Meets single foes at set distances and checks how they behave over many decisions. Turns boils
 * each decision down to one letter, so that a habit can be written as a regular expression even
 * where chance picks between several moves. The foe's health and distance are fixed when it is
 * met, because its choices depend on them. The last tests follow one foe through his final phase,
 * his defeat and the ending that it starts.
 */
#include <gmock/gmock.h>

#include "tests/units/FoeFixture.h"

using Arena::AddFoe;
using testing::ElementsAre, testing::MatchesRegex;
using enum eAnimClipType;

class Trust : public FoeFixture {
 protected:
  // This spells its next decisions: for each, the letter of the first of these clips that it plays, or else a dot.
  static std::string Turns(EnemyChar& foe, int count, const std::vector<std::pair<eAnimClipType, char>>& letters) {
    std::string turns;
    while (std::ssize(turns) < count) {
      // One decision can play several clips, so the order of the letters counts: the first in the
      // list that was played wins, wherever it came in the decision itself.
      const auto steps = Steps(foe);
      const auto played = std::ranges::find_if(
          letters, [&](auto& letter) { return std::ranges::count(steps, letter.first, &PlayFireData::ClipType) > 0; });
      turns += played == letters.end() ? '.' : played->second;
    }
    return turns;
  }
};

TEST_F(Trust, EachKeepsTheRhythmOfHisTurns) {
  // Clips that a foe must not play are given a '!', which no rhythm allows, so a single one spoils
  // the match. Seen lists letters that the rhythm permits without demanding them, but which must
  // turn up at least once.
  const struct {
    const char* ID;
    float Distance;
    std::vector<std::pair<eAnimClipType, char>> Letters;
    const char *Rhythm, *Seen;
  } foes[] = {
      // A Steward changes his belt with every fourth salvo, and neither rolls nor jams nor taunts.
      {"M90008",
       4,
       {{Reload_02, 'R'}, {Front_Roll, '!'}, {Shoot_F, '!'}, {Provoke_01, '!'}, {Shoot, 's'}},
       "(sssR)+",
       ""},
      // An Usher never reloads.
      {"M92008", 4, {{Reload_RL, '!'}, {Front_Roll, 'r'}, {Provoke_01, 't'}, {Shoot, 's'}}, "s[srt]+", "rt"},
      {"M99008", 3.5f, {{Shoot, 't'}}, "t+", ""},
      {"MA0008", 2.5f, {{Atk5, 's'}}, "s+", ""},
      {"MB3008", 30, {{Shoot, 's'}}, "s+", ""},
      {"MA4009", 6, {{Shoot, 't'}, {Atk3, 'l'}, {Throw, 'g'}, {Atk2, 'p'}, {Atk4, 's'}}, "(t[tl]g[tl][ps])+", "lps"},
      {"MA5010", 6, {{Atk2, 's'}, {Atk3, 'B'}, {AttackStart, 'w'}}, "(s[.w]{2}s[.w]{2}B[.w]{2})+", "w"},
  };
  for (const auto& [id, distance, letters, rhythm, seen] : foes) {
    EnemyChar& foe = Meet(id, {distance, 0});
    // The first decision is thrown away, so that the rhythm is read from its start.
    Steps(foe);
    // The expression has to match the whole string, so the count must be a multiple of every
    // round's length. The longer rounds have 4, 5 and 9 turns, which fit into 180 exactly 45, 36
    // and 20 times.
    const std::string turns = Turns(foe, 180, letters);
    EXPECT_THAT(turns, MatchesRegex(rhythm)) << id;
    for (const char letter : std::string_view(seen)) EXPECT_THAT(turns, testing::Contains(letter)) << id;
    Clear();
  }
}

TEST_F(Trust, AWalkingDoorRepeatsOnlyTheChargeFromAfar) {
  for (const char* const id : {"M99008", "MA0008"}) {
    const auto turnsAt = [&](float distance) {
      return Turns(Meet(id, {distance, 0}), 300, {{Reload_02, 's'}, {Atk6, 'c'}});
    };
    using testing::ContainsRegex;
    // At 10 the shot and the charge both occur, but neither comes twice running. At 5 there is no
    // charge at all, and at 11 nothing but charges is left, which may then follow each other.
    EXPECT_THAT(turnsAt(10), testing::AllOf(ContainsRegex("sc"), testing::Not(ContainsRegex("ss|cc")))) << id;
    EXPECT_THAT(turnsAt(5), testing::AllOf(ContainsRegex("s"), testing::Not(ContainsRegex("ss|c")))) << id;
    EXPECT_THAT(turnsAt(11), testing::AllOf(ContainsRegex("cc"), testing::Not(ContainsRegex("s")))) << id;
    Clear();
  }
}

TEST_F(Trust, GantHiresAllHisStaffBeforeHeEmptiesHisSafeAndThenBeginsANewRound) {
  EXPECT_EQ(Turns(Meet("MA5010", {4, 0}, 10), 11, {{Atk4, 'h'}, {Shoot, 'e'}, {Atk2, 's'}}), ".hhhheee..s");
}

TEST_F(Trust, TheKeepersLampStaysUpFromHalfHisHealthUntilHeIsBeaten) {
  EnemyChar& keeper = Meet("MB2010", {4, 0}, 50);
  // The lamp is a clip on a track of its own, so it can stay lit while other clips play.
  const auto isLit = [&] { return keeper.IsPlaying("S_Attack05_1", keeper.AnimTrackPlay4()); };
  Game.Pass(8);
  EXPECT_FALSE(isLit());
  Game.Until("the third phase is over", isLit, 12);
  Game.Pass(10);
  EXPECT_TRUE(isLit());
  Kill(keeper);
  Game.Pass(0.5);
  EXPECT_FALSE(isLit());
}

TEST_F(Trust, TheEndingFollowsTheKeepersLastWordsThoughHeIsGone) {
  const auto isEnding = [] { return USER::Event().RestoreData.Valid; };
  const LifeRef<EnemyChar> keeper = &Meet("MB2010");
  Kill(*keeper);
  Game.Pass(3.2);
  // He is removed before the talk is over, so the ending can't depend on him still being there.
  // The taps then move the talk on, for at most 40 * 0.25 = 10, and stop as soon as the ending has
  // begun.
  keeper->Remove();
  EXPECT_FALSE(isEnding());
  for (int tap = 0; tap < 40 && !isEnding(); ++tap) Script(Game).Run("key Confirm; wait 0.25");
  EXPECT_TRUE(isEnding());
}

TEST_F(Trust, BeatingTheKeeperAgainBeginsNoSecondEnding) {
  // The victory is entered as already won before he is beaten, which makes this one a repeat.
  USER::Event().Check(eEventType::Kill_MrX, "");
  Kill(Meet("MB2010"));
  Game.Pass(6);
  EXPECT_FALSE(USER::Event().RestoreData.Valid);
}
