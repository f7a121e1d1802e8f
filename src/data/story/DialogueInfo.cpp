/*
 * Collects from a line of dialogue the answers that the player can pick and the items that it
 * gives. `Create` filters both: what yields no value is left out of the list.
 */
#include "data/story/DialogueInfo.h"

TABLE(DialogueInfo);

std::optional<DialogueSelectData> DialogueSelectData::Create(eSelectType type, std::string_view title,
                                                             eFunction function, std::string_view dialogueID) {
  if (type == eSelectType::None) return {};
  return DialogueSelectData{type, std::string(title), function, std::string(dialogueID)};
}

std::vector<DialogueSelectData> DIALOGUE_INFO::GetSelectDatas(const DialogueInfo& data) {
  std::vector<DialogueSelectData> choices;
  // Gaps close up: if only the choices 1 and 3 have a type, choice 3 is the second entry. A
  // position in the list is therefore not the number of the column.
  for (const auto& select : data.Select)
    if (auto choice = DialogueSelectData::Create(select.Type, select.Title(), select.Function, select.DialogueID()))
      choices.push_back(std::move(*choice));
  return choices;
}

RewardList DIALOGUE_INFO::GetRewardItems(const DialogueInfo* data) {
  RewardList rewards;
  if (!data) return rewards;
  // The fixed item comes before the random one, and `RewardExp` isn't part of the list.
  if (const auto item = RewardItemData::Create(data->RewardItem1ID(), data->RewardItem1Count()))
    rewards.push_back(*item);
  if (const auto item = RewardItemData::CreateRand(data->RewardRItem1ID(), 0)) rewards.push_back(*item);
  return rewards;
}
