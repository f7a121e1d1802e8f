/*
 * Holds plain records without behaviour of their own; the FIELDS list of a record has to be kept
 * in step with its members.
 */
#pragma once

#include <string>
#include <vector>

#include "engine/base/FieldList.h"

// These are small records that templates can hold.

struct ChatData {};

struct ChatMsgData {
  std::string CharImage, StringID;
  float Delay = 0;
  FIELDS(CharImage, StringID, Delay)
};

struct SeparatorData {
  std::string SlotName;
  std::vector<int> Orders;
  FIELDS(SlotName, Orders)
};

struct EquipmentGroupData {
  std::string Title;
  std::vector<std::string> ItemIDs;
  FIELDS(Title, ItemIDs)
};
