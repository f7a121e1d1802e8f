#include "engine/physics/PathSearch.h"

#include <algorithm>
#include <bit>
#include <cstdlib>

namespace {

// A diagonal step is the root of 2 longer. These two are so close to it that no two ways on a grid of this size are
// put in the wrong order.
constexpr uint32_t Straight = 985, Diagonal = 1393;
constexpr int BucketShift = 7;

constexpr uint8_t Bit(int direction) { return static_cast<uint8_t>(1 << (direction & 7)); }

// What can be reached from the node before just as well needn't be tried from here. After a diagonal step that leaves
// the three directions ahead; after a straight one only straight on, and to the sides where the way round is closed.
uint8_t WorthTrying(int came, uint8_t linksBefore) {
  if (came & 1) return Bit(came - 1) | Bit(came) | Bit(came + 1);
  uint8_t next = Bit(came);
  if (!(linksBefore & Bit(came + 1))) next |= Bit(came + 1) | Bit(came + 2);
  if (!(linksBefore & Bit(came - 1))) next |= Bit(came - 1) | Bit(came - 2);
  return next;
}

}  // namespace

void PathSearch::Resize(int columns, int rows) {
  columns_ = columns;
  rows_ = rows;
  const int offsets[] = {1, columns + 1, columns, columns - 1, -1, -columns - 1, -columns, 1 - columns};
  std::ranges::copy(offsets, offsets_);
  links_.assign(static_cast<size_t>(columns) * rows, 0);
  nodes_.assign(links_.size(), {});
  search_ = 0;
}

void PathSearch::Link(int node, int direction, bool open) {
  uint8_t &there = links_[node], &back = links_[Neighbour(node, direction)];
  there = open ? there | Bit(direction) : there & ~Bit(direction);
  back = open ? back | Bit(direction + 4) : back & ~Bit(direction + 4);
}

uint32_t PathSearch::AtLeast(int node, int to) const {
  const int x = std::abs(node % columns_ - to % columns_), y = std::abs(node / columns_ - to / columns_);
  return Straight * std::max(x, y) + (Diagonal - Straight) * std::min(x, y);
}

void PathSearch::Reach(int node, uint32_t cost, uint8_t came, uint8_t next, uint32_t estimate) {
  nodes_[node] = {search_, cost, came, next, true};
  const size_t bucket = estimate >> BucketShift;
  if (bucket >= waiting_.size()) waiting_.resize(bucket + 64);
  waiting_[bucket].push_back(node);
  highest_ = std::max(highest_, bucket);
}

bool PathSearch::Find(int from, int to, std::vector<int>& nodes) {
  nodes.clear();
  ++search_;
  const uint32_t atLeast = AtLeast(from, to);
  highest_ = 0;
  Reach(from, 0, 0, 0xff, 0);

  uint32_t best = UINT32_MAX;
  for (size_t bucket = 0; bucket <= highest_; ++bucket) {
    if (bucket << BucketShift >= best) waiting_[bucket].clear();
    while (!waiting_[bucket].empty()) {
      const int node = waiting_[bucket].back();
      waiting_[bucket].pop_back();
      Node& n = nodes_[node];
      if (!n.Waits) continue;
      n.Waits = false;
      const uint8_t links = links_[node];
      for (uint8_t next = n.Next & links; next; next &= next - 1) {
        const int direction = std::countr_zero(next), neighbour = Neighbour(node, direction);
        const uint32_t cost = n.Cost + (direction & 1 ? Diagonal : Straight);
        const Node& other = nodes_[neighbour];
        if (other.Search == search_ && other.Cost <= cost) continue;
        const uint32_t estimate = cost + AtLeast(neighbour, to) - atLeast;
        if (estimate >= best) continue;
        if (neighbour == to) best = estimate;
        Reach(neighbour, cost, static_cast<uint8_t>(direction), WorthTrying(direction, links), estimate);
      }
    }
  }

  if (nodes_[to].Search != search_) return false;
  for (int node = to; node != from; node -= offsets_[nodes_[node].Came]) nodes.push_back(node);
  nodes.push_back(from);
  std::ranges::reverse(nodes);
  return true;
}
