#pragma once

#include "core/object/Singleton.h"

// Moves the camera on whose object it lies after the squad's leader and keeps the view on the map. It goes before all
// other late updates, which then see the camera where it will be drawn.
class CameraFollow : public Singleton<CameraFollow> {
 public:
  enum class State { None, Track };

  State MyState = State::None;
  float xSmooth = 5;  // higher follows faster
  Vec3 Offset;
  Vec3 Min, Max;  // of its place; an axis on which they are equal is free
  Ref<Object> Player;
  inline static Rect CachedRect;
  FIELDS(xSmooth, Offset)

  CameraFollow() { Order(-2); }

  void Init() { SetState(State::Track); }
  void SetState(State state) { MyState = state; }
  void SetPlayer(Object* player, bool force = false);
  static void ForceUpdate();  // at once, wherever that is
  void SetPos(Vec3 pos);
  void ResetCamera(Vec3 pos);  // and stay there

  Vec3 CalPos(Vec3 target) const;  // the next step on its way to the target
  Vec3 CurPos() const { return CalPos(Player->Position()); }

  // How far it may go: on a map, on the last one again, on `mapSize` x `mapSize` tiles, around a middle.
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
