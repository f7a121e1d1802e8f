#pragma once

#include <string_view>

#include "core/object/SimpleObj.h"

class Skeleton;
class SortingGroup;
struct NPCAnimInfo;
struct NPCInfo;
struct SkeletonInfo;

// The body of an NPC that is a skeleton. It idles, and every now and then does some small thing of its own.
class NPCAnim : public SimplePoolObj {
 public:
  Ref<Skeleton> Anim;
  Ref<Skeleton> AnimShadow;  // a flattened copy that moves with it
  Ref<SortingGroup> SG;
  const NPCAnimInfo* AnimData = nullptr;
  bool UseRX = false;       // it has small things to do
  double UpdateRXTime = 0;  // the game time of the next one
  bool UseAnimShadow = true;
  float ShadowSize = 1;

  void Set(const NPCInfo& data, int grade, bool flip, bool isRT);  // `isRT` is for a portrait
  void ResetData();
  void Remove() override;

  void Play(std::string_view clip);
  void PlayOnce(std::string_view clip);
  void SetAnimSkin(std::string_view skinName);
  void RandRXTime();

  void SetSortingLayer(int layer) override;
  void SetSortingOrder(int order) override;

 private:
  void OnFrame() override;
  void LoadBodies(const SkeletonInfo& rig, std::string_view skin, bool flip, std::string_view idle);
  Skeleton* LoadBody(const SkeletonInfo& rig, Vec3 rot, std::string_view skin, bool flip);
  void ForEachBody(auto visit);
};
