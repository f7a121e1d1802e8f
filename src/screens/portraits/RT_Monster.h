#pragma once

#include "data/monsters/MonsterInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "presentation/portraits/ICharRT.h"
#include "screens/portraits/CharPortrait.h"
#include "world/npcs/Survivor.h"

// The portrait of somebody who has a monster's row.
template <class Char, eAnimClipType Idle>
class MonsterPortrait : public CharPortrait<Char, IMonsterRT> {
 public:
  void Load(const MonsterInfo& data, int) override {
    this->SetByData(data, data.Lv(), {});
    this->Pose(Idle);
    if (const SkeletonInfo* const body = SKELETON_INFO::Get(data.SkeletonID()))
      this->Stage().Fit(std::max(body->Height, 2 * body->Radius), body->Pos.y);
  }
  bool ConfirmNPC() const override { return true; }

  // Neither a behaviour nor the sound of an engine belongs to a portrait.
  void InitChar() override {
    this->CharCommonData.emplace(*this->MonsterData);
    BaseChar::InitChar();
  }

  // When a real boss goes, its music ends and the next one may come. Its portrait must not cause either.
  void Remove() override {
    this->Stage().FreeRT();
    BaseChar::Remove();
  }
};

class RT_Monster : public MonsterPortrait<EnemyChar, eAnimClipType::Idle> {};
class RT_Survivor : public MonsterPortrait<Survivor, eAnimClipType::Idle_NC> {};
