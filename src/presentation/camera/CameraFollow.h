#pragma once

#include "core/object/Singleton.h"

// `CameraFollow` moves the camera on its object after the squad's leader, and keeps the view on the map. It runs before
// all other late updates, which then see the camera where it will be drawn.
class CameraFollow : public Singleton<CameraFollow> {
 public:
  enum class State { None, Track };

  State MyState = State::None;
  float xSmooth = 5;  // A higher value follows faster.
  Vec3 Offset;
  Vec3 Min, Max;  // These limit the camera's position; an axis on which they are equal is free.
  Ref<Object> Player;
  inline static Rect CachedRect;
  FIELDS(xSmooth, Offset)

  CameraFollow() { Order(-2); }

  void Init() { SetState(State::Track); }
  void SetState(State state) { MyState = state; }
  void SetPlayer(Object* player, bool force = false);
  static void ForceUpdate();  // The camera jumps to the leader, whatever the limits.
  void SetPos(Vec3 pos);
  void ResetCamera(Vec3 pos);  // The camera goes to `pos` and stops following.

  Vec3 CalPos(Vec3 target) const;  // `CalPos` is the camera's next step towards the target.
  Vec3 CurPos() const { return CalPos(Player->Position()); }

  // These set the camera's limits from a map's rectangle, from the last such rectangle, from `mapSize` x `mapSize`
  // tiles, or around a middle.
  void UpdateMinMax(const Rect& mapRect);
  void UpdateMinMax() { UpdateMinMax(CachedRect); }
  void UpdateMinMax(int mapSize, float tileWidth, float tileHeight);
  void UpdateMinMax(float mapWidth, float mapHeight, Vec3 offset);

 protected:
  void OnAwake() override { Init(); }
  void OnLateFrame() override;

 private:
  bool CheckMargin(Vec3 target) const;
};
