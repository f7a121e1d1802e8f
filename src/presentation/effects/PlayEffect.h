#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "core/object/BaseObject.h"
#include "data/enums/Firing.h"
#include "engine/draw/Particles.h"
#include "engine/draw/SortingGroup.h"

class EffectUtil;

// `PlayEffect` plays an effect of the pool by name, once or until it is removed, standing still or following something:
//
//   PlayEffect::Create("EXPLOSION_BIG", 2, point, 1.5f);
//
// Keep a looping effect only by a LifeRef. Effects point to the left in their templates.
class PlayEffect : public Component {
 public:
  using DirSource = std::function<Vec3(eFireBone)>;
  using FlipSource = std::function<bool()>;

  Ref<SortingGroup> SG;
  Ref<EffectUtil> Util;  // `Util` is null for an effect without settings.
  float PlayTime = 10;
  LifeRef<Object> Eff;  // `Eff` is null if there is no effect of that name.
  LifeRef<Object> Follow, Sorter;
  bool FollowSorting = false;
  Vec3 Offset;
  DirSource CalDir;
  FlipSource CalFlip;
  std::vector<Ref<::Particles>> Particles;  // These are the particle systems of `Eff`.
  eFireBone FireBone = eFireBone::None;
  std::vector<Ref<SortingGroup>> ChildSGList;
  bool HasChildSG = false;

  // `Create` gives null without a name or without a pool.
  static PlayEffect* Create(std::string_view effectName, Object* parent, bool loop);
  static PlayEffect* Create(std::string_view effectName, float playTime, Object* parent);
  static PlayEffect* Create(std::string_view effectName, float playTime, Vec3 pos, float scale);

  PlayEffect* Set(std::string_view effectName);
  PlayEffect* Play(bool loop);
  PlayEffect* Play(float playTime);
  void Remove();

  PlayEffect* SetPos(Vec3 pos);
  PlayEffect* SetScale(float scale);
  PlayEffect* SetSpeed(float speed);
  PlayEffect* SetSorter(Object* sorter);
  PlayEffect* SetLayer(std::string_view layerName);
  PlayEffect* SetSortingOrder(int sortingOrder);
  PlayEffect* SetDir(Vec3 dir, bool isFlip);
  PlayEffect* SetFollow(Object* follow, Vec3 offset, DirSource calDir, FlipSource calFlip, eFireBone fireBone);
  // This overload follows a character, at the bone that the effect names.
  PlayEffect* SetFollow(BaseObject* c, bool updateSorting, bool updateDir);

  eFireBone FollowFireBone() const;
  bool IsUpdateDir() const;
  bool IsUpdateFlip() const;

 protected:
  void OnWake() override;
  void OnLateFrame() override;

 private:
  void InitSG();
  void Step();
  Vec3 FollowOffset() const;

  double end_ = 0;  // in game time
  // This tracks the life of the component's own object, which also ends when an object above it goes back to the pool.
  LifeRef<Object> life_;
};
