#pragma once

#include "engine/physics/PathSearch.h"
#include "engine/physics/Shape.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

// Where one can walk: a grid of nodes over the map, tested against the obstacles when `Scan` is called.
class PathGrid : public Component {
 public:
  PathGrid() { Resize(1, 1, 1, {}); }
  // The one that is on, or null.
  static PathGrid* Now();

  // The layers of the obstacles that nobody walks through.
  inline static Layers::Mask Solid = Layers::Every;
  // How far walkers keep off them.
  float Clearance = 0.09f;
  FIELDS(Clearance)

  void Resize(int columns, int rows, float side, Vec2 center);
  void Scan();
  void Scan(const Rect& area);              // again, where obstacles have changed
  int Version() const { return version_; }  // grows with each scan

  struct Node {
    Vec2 At;
    bool Walkable = false;
  };
  Node Nearest(Vec2 point) const;          // of any kind
  Node NearestWalkable(Vec2 point) const;  // of any kind if none is walkable

  // The corners of a way for a walker, its end included. One that can't be reached is replaced by the nearest place
  // that can.
  void Find(Vec2 from, Vec2 to, std::vector<Vec2>& corners);
  bool IsFree(Vec2 from, Vec2 to) const;  // straight

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  Vec2 At(int column, int row) const;
  Vec2 At(int node) const { return At(node % search_.Columns(), node / search_.Columns()); }
  Vec2 Corner() const;  // the lower left one
  void FindRegions();
  template <class Accept>
  int NearestNode(Vec2 point, float within, Accept accept) const;
  int Entrance(Vec2 point, int region) const;

  PathSearch search_;
  float side_ = 1;
  Vec2 center_;
  std::vector<uint8_t> walkable_;
  std::vector<int> regions_;  // nodes with a way between them have the same number
  std::vector<int> nodes_;    // of the last way
  int version_ = 0;
};
