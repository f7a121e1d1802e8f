#pragma once

#include "world/npcs/TalkingChar.h"

// An armed friend who stands on a map, fights by his behaviour, and can be talked to as often as the player likes.
class Soldier : public TalkingChar {
 public:
  eObjectType ObjectType() const override { return eObjectType::Soldier; }
  bool IsPC() const override { return false; }
  Vec3 InteractionUIOffset() const override { return {0, 56}; }
  float ShadowScale() const override { return 1.5f; }

  // The skin that his row names is only his head.
  std::string DefaultSkin() const override { return {}; }
  std::string DefaultSkinHead() const override { return TalkingChar::DefaultSkin(); }
  eGenderType Gender() const override;

  void LoadEvent() override;
  void EndInteraction() override {}
};
