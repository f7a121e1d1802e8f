#pragma once

#include "data/Accessor.h"

// This table lists the pages of the help, in their order.
struct HelpInfo : Row {
  KEY(Text, HelpID);
  COLUMNS(To<"text">, HelpName);
  COLUMNS(To<"sprite">, HelpIcon, HelpImg);
  COLUMNS(To<"text">, HelpDECS);
};

class HelpInfoTable final : public DataParser<HelpInfo> {};
class HELP_INFO : public Accessor<HelpInfoTable> {};
