#pragma once

#include <vector>

#include "screens/widgets/UIItemBuff.h"

class BaseChar;

// The buffs of one member, each with what it does.
class UIItemInventoryBuff : public Component {
 public:
  using Entries = std::vector<Ref<UIItemBuff>>;

  Entries Buffs;
  FIELDS(Buffs)

  void Set(const BaseChar* c) { ShowNewest(Buffs, c); }
  static void ShowNewest(const Entries& entries, const BaseChar* c);  // It shows as many as there are entries.
};
