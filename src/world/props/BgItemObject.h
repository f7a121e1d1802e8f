#pragma once

#include "world/props/BgItem.h"

class BgActionCollider;
class CameraAlphaObj;
class ObjectCollider;

// An item that stands on the ground. It may stop shots, and one that moves may react to whoever walks into it.
class BgItemObject : public BgItem {
 public:
  Ref<BgActionCollider> ActionCollider;
  std::vector<Ref<ObjectCollider>> Cols;  // These stop shots.
  Ref<CameraAlphaObj> AlphaObj;  // It is made when the leader first comes near, since few of many ever hide him.

  using BgItem::Init;
  void Init(const MapItemInfo* data, Vec2 pos, float scale) override;
  void LoadData(const MapItemInfo* data) override;
  void SetAnim(const MapItemInfo& data) override;
  void ClearAttach() override;
  void LetSeeThrough() override;
  void Action();

 protected:
  void OnEnable() override { PlayRand(); }

 private:
  void UpdateBlock();
};
