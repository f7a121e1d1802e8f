#pragma once

#include "engine/physics/PathSearch.h"
#include "engine/physics/Shape.h"
#include "engine/scene/Component.h"
#include "engine/scene/Layers.h"

// A `PathGrid` knows where one can walk. Its nodes cover the map, and `Scan` tests them against the obstacles.
class PathGrid : public Component {
 public:
  PathGrid() { Resize(1, 1, 1, {}); }
  // `Now` gives the grid that is switched on, or null.
  static PathGrid* Now();

  // Nobody walks through the obstacles on these layers.
  inline static Layers::Mask Solid = Layers::Every;
  // Walkers keep this far off solid obstacles.
  float Clearance = 0.09f;
  FIELDS(Clearance)

  void Resize(int columns, int rows, float side, Vec2 center);
  void Scan();
  void Scan(const Rect& area);              // This overload scans only an area in which obstacles have changed.
  int Version() const { return version_; }  // The version grows with each scan.

  struct Node {
    Vec2 At;
    bool Walkable = false;
  };
  Node Nearest(Vec2 point) const;          // The node may be walkable or not.
  Node NearestWalkable(Vec2 point) const;  // If no node is walkable, the nearest of all is returned.
  // The answer is `point` itself if a way leads there from `from`, and otherwise the nearest node to which one does.
  Vec2 NearestReachable(Vec2 point, Vec2 from) const;

  // `Find` fills in the corners of a way, its end included. An end that can't be reached is replaced by the nearest
  // place that can.
  void Find(Vec2 from, Vec2 to, std::vector<Vec2>& corners);
  bool IsFree(Vec2 from, Vec2 to) const;  // `IsFree` tests the straight line between the two.

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  Vec2 At(int column, int row) const;
  Vec2 At(int node) const { return At(node % search_.Columns(), node / search_.Columns()); }
  Vec2 Corner() const;  // This is the grid's lower left corner.
  // A block is the nodes from one column and row to others, all included.
  struct Block {
    int Left, Bottom, Right, Top;
  };
  template <class Visit>
  void ForEach(const Block& nodes, Visit visit) const;
  template <class Visit>
  void ForEachNearObstacles(const Block& nodes, float within, Visit visit) const;  // It calls `visit(node, shape)`.
  template <class Visit>
  void ForEachNear(const Shape& obstacle, const Block& nodes, float within, Visit& visit) const;
  void FindRegions();
  template <class Accept>
  int NearestNode(Vec2 point, float within, Accept accept) const;
  static constexpr int AnyRegion = -1;
  bool IsIn(int node, int region) const;  // Only walkable nodes count.
  int NodeBeside(Vec2 point, int region) const;
  int Entrance(Vec2 point, int region) const;
  // These are the first and the last node of a way, or -1 if no node is walkable.
  struct Ends {
    int First = -1, Last = -1;
  };
  Ends EndsOfWay(Vec2 from, Vec2 to) const;

  PathSearch search_;
  float side_ = 1;
  Vec2 center_;
  std::vector<uint8_t> walkable_;
  std::vector<int> regions_;  // Nodes with a way between them have the same number.
  std::vector<int> nodes_;    // These are the nodes of the last way that was found.
  int version_ = 0;
};
