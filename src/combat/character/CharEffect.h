#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Enumeration.h"
#include "engine/scene/Component.h"

ENUMERATION(eCharEffectType, Shoot, Hit, Die)

// A `CharEffect` is a set of effects that belong to one figure, kept as a template under "AnimEffects".
class CharEffect : public Component {
 public:
  struct Data {
    eCharEffectType Type = eCharEffectType::Shoot;
    std::string Prefab;
    FIELDS(Type, Prefab)
  };

  std::vector<Data> Datas;
  FIELDS(Datas)

  static CharEffect* Create(std::string_view name, Object* parent);
  void Play(eCharEffectType type, Vec3 pos, Vec3 dir, float scale) const;
  void Remove() { Host().Destroy(); }
};
