#pragma once

#include "data/Accessor.h"

// This table lists radio calls, and what is said when the player answers.
struct RadioInfo : Row {
  KEY(Text, RadioID);
  COLUMNS(To<"DialogueInfo">, DialogueID);
};

class RadioInfoTable final : public DataParser<RadioInfo> {};

class RADIO_INFO : public Accessor<RadioInfoTable> {
 public:
  static std::string GetDialogueID(std::string_view radioID);
};
