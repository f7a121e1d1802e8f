#pragma once

#include "data/Accessor.h"

// Each row gives the animated body of an NPC at a grade, and its clips.
struct NPCAnimInfo : Row {
  KEY(int, Index);
  COLUMNS(To<"NPCInfo">, NPCID);
  COLUMNS(Int, Grade);
  COLUMNS(To<"SkeletonInfo">, SkeletonID);
  COLUMNS(Text, Layer);
  COLUMNS(bool, AnimShadow);
  COLUMNS(Text, Idle, Idle_RT);  // `Idle` plays in the world, and `Idle_RT` in a portrait.
  COLUMNS(std::vector<std::string>, Idle_RX);
};

class NPCAnimInfoTable final : public DataParser<NPCAnimInfo> {};

class NPC_ANIM_INFO : public Accessor<NPCAnimInfoTable> {
 public:
  static const NPCAnimInfo* Get(std::string_view npcID, int grade);
};
