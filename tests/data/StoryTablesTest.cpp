/*
 * Checks the tables behind dialogues, radio calls and random words. Each test stores linked rows
 * through Tables and then follows the links: from a radio call to its dialogue, from there to
 * choices and rewards, and from string IDs to their text.
 */
#include <gtest/gtest.h>

#include <set>

#include "data/story/DialogueInfo.h"
#include "data/story/MonologueInfo.h"
#include "data/story/RadioInfo.h"
#include "data/story/RandomStringInfo.h"
#include "tests/data/Tables.h"

namespace {

TEST(StoryTables, LinesOfferChoicesAndGifts) {
  const Tables tables{
      {"ItemInfo", {"ItemID=1", "ItemID=2"}},
      {"RandItemInfo", {"RandItemID=P|Probability=1|ItemID=2|ItemCountMin=3|ItemCountMax=3"}},
      {"DialogueInfo",
       {"DialogueID=A|Select2Type=Dialogue|Select2Title=TXT_YES|Select2DialogueID=B|Select12Type=Function"
        "|Select12Function=BC_Bed|RewardItem1ID=1|RewardItem1Count=5|RewardRItem1ID=P",
        "DialogueID=B"}},
      {"RadioInfo", {"RadioID=R|DialogueID=A"}}};
  // Get's result is dereferenced at once, so this line relies on R leading to a row that exists.
  const DialogueInfo& line = *DIALOGUE_INFO::Get(RADIO_INFO::GetDialogueID("R"));
  const auto choices = DIALOGUE_INFO::GetSelectDatas(line);
  // Just the choices in slots 2 and 12 are filled. They come back side by side as 0 and 1, without
  // the empty slots.
  ASSERT_EQ(choices.size(), 2u);
  EXPECT_EQ(choices[0].Title + choices[0].DialogueID, "TXT_YESB");
  EXPECT_EQ(choices[1].Function, eFunction::BC_Bed);
  const RewardList rewards = DIALOGUE_INFO::GetRewardItems(&line);
  // The fixed reward comes first, then the draw from P. That draw is certain, since its one entry
  // has probability 1 and a count from 3 to 3.
  EXPECT_EQ(ValueToText(TypeOf<RewardList>(), &rewards), "1, 5, 0, 0; 2, 3, 0, 0");

  EXPECT_TRUE(DIALOGUE_INFO::GetSelectDatas(*DIALOGUE_INFO::Get("B")).empty());
  EXPECT_TRUE(DIALOGUE_INFO::GetRewardItems(DIALOGUE_INFO::Get("B")).empty());
  EXPECT_EQ(RADIO_INFO::GetDialogueID("?"), "");
}

TEST(StoryTables, WordsAreThoseOfTheGroup) {
  const Tables tables{
      {"TextData", {"Index=TXT_A|Eng=Reload!", "Index=TXT_B|Eng=Cover me!", "Index=TXT_C|Eng=Jammed."}},
      {"MonologueInfo", {"MonologueID=A|StringID1=TXT_C|StringID3=TXT_A"}},
      {"RandomStringInfo",
       {"RandomStringID=R|StringID=TXT_A", "RandomStringID=F|StringID=TXT_C", "RandomStringID=R|StringID=TXT_B"}}};
  // StringID2 is blank and leaves no empty string in the list.
  EXPECT_EQ(MONOLOGUE_INFO::GetStrings(*MONOLOGUE_INFO::Get("A")), (std::vector<std::string>{"Jammed.", "Reload!"}));
  std::set<std::string> heard;
  // If both words are equally likely, 100 draws miss one of them with a chance of about 2 in
  // 2^100. The row of group F stands between those of R, so the group can't be taken as one
  // unbroken run.
  for (int i = 0; i < 100; ++i) heard.insert(RANDOM_STRING_INFO::Get("R"));
  EXPECT_EQ(heard, (std::set<std::string>{"Reload!", "Cover me!"}));
  EXPECT_EQ(RANDOM_STRING_INFO::Get("?"), "");
}

}  // namespace
