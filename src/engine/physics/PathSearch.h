#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// `PathSearch` finds the shortest way over a grid, in steps to the 8 neighbours. Nodes are counted row by row from the
// lower left.
//
// Each node keeps the directions in which one can leave it: bit 0 is east, the others follow counter-clockwise. Links
// go both ways, and a diagonal one needs all four sides of its square, so that nobody cuts a corner.
class PathSearch {
 public:
  void Resize(int columns, int rows);
  int Columns() const { return columns_; }
  int Rows() const { return rows_; }
  int Neighbour(int node, int direction) const { return node + offsets_[direction]; }

  uint8_t Links(int node) const { return links_[node]; }
  void Link(int node, int direction, bool open);  // The link back is set too, so the neighbour has to exist.

  // `Find` fills in all nodes from `from` to `to`, and returns false if there is no way.
  bool Find(int from, int to, std::vector<int>& nodes);

 private:
  struct Node {
    uint32_t Search = 0;  // The other members were written during this search.
    uint32_t Cost;
    uint8_t Came;  // This is the direction of the step that led here.
    uint8_t Next;  // These directions are worth trying from here.
    bool Waits;
  };

  uint32_t AtLeast(int node, int to) const;
  void Reach(int node, uint32_t cost, uint8_t came, uint8_t next, uint32_t estimate);

  int columns_ = 0, rows_ = 0;
  int offsets_[8]{};
  std::vector<uint8_t> links_;
  std::vector<Node> nodes_;
  uint32_t search_ = 0;

  std::vector<std::vector<int>> waiting_;  // Waiting nodes are filed by the least length of a way through them.
  size_t highest_ = 0;
};
