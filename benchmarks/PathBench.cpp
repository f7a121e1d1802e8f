/*
 * Measures how many times as fast PathSearch is as a plain A* on a grid with random walls. Paths
 * gives both the same map, collects 100 pairs of ends that can be joined, and makes sure on the
 * way that both find equally long paths. Only then are the two timed on those pairs.
 */
#include <array>
#include <stdexcept>

#include "benchmarks/Bench.h"
#include "engine/base/Random.h"
#include "engine/physics/PathSearch.h"

namespace {

// A node's number is y * Side + x, so 130 is (2, 1).
constexpr int Side = 128;

struct Map {
  std::vector<uint8_t> Walls = std::vector<uint8_t>(Side * Side);
  bool Open(int x, int y) const { return x >= 0 && y >= 0 && x < Side && y < Side && !Walls[y * Side + x]; }
  // A diagonal step also needs both nodes beside it open, so that no path cuts a corner. Open
  // tests the range before it indexes, which lets callers ask beyond the edge.
  bool Step(int x, int y, int dx, int dy) const {
    return Open(x, y) && Open(x + dx, y + dy) && (!dx || !dy || (Open(x + dx, y) && Open(x, y + dy)));
  }
};

// A* as one writes it by hand: flat arrays that a search number marks as written, and a binary heap.
class PlainSearch {
 public:
  explicit PlainSearch(const Map& map) : map_(map) {}

  // Returns the cost, or -1 with an empty path if there is no way. The path holds both ends; if
  // they are the same it is that one node, at cost 0.
  float Find(int from, int to, std::vector<int>& path) {
    // A new number makes all marks of earlier searches stale, which spares clearing the arrays. It
    // starts at 1, as 0 means untouched.
    ++search_;
    heap_.clear();
    Reach(from, from, 0, to);
    while (!heap_.empty()) {
      // std::greater turns the heap around, so that the smallest estimate comes out first.
      std::ranges::pop_heap(heap_, std::greater(), &Entry::Estimate);
      const int node = heap_.back().Node;
      heap_.pop_back();
      // A cheaper way to a node pushes a second entry and leaves the old one in the heap. The
      // cheapest comes out first; the others are dropped here.
      if (closed_[node] == search_) continue;
      closed_[node] = search_;
      if (node == to) break;
      const int x = node % Side, y = node / Side;
      for (int dy = -1; dy <= 1; ++dy)
        for (int dx = -1; dx <= 1; ++dx) {
          if ((!dx && !dy) || !map_.Step(x, y, dx, dy)) continue;
          const int next = node + dy * Side + dx;
          const float cost = cost_[node] + (dx && dy ? Root2 : 1);
          // cost_ may stem from an earlier search, so it counts only if seen_ has the current
          // number.
          if (closed_[next] != search_ && (seen_[next] != search_ || cost < cost_[next])) Reach(next, node, cost, to);
        }
    }
    path.clear();
    if (closed_[to] != search_) return -1;
    for (int node = to; node != from; node = before_[node]) path.push_back(node);
    path.push_back(from);
    std::ranges::reverse(path);
    return cost_[to];
  }

 private:
  static constexpr float Root2 = 1.41421356f;
  struct Entry {
    float Estimate;
    int Node;
  };

  void Reach(int node, int before, float cost, int to) {
    const int x = std::abs(node % Side - to % Side), y = std::abs(node / Side - to / Side);
    seen_[node] = search_;
    cost_[node] = cost;
    before_[node] = before;
    // The estimate is the length on an empty grid: 5 across and 3 down make 3 diagonal and 2
    // straight steps, 6.24. Walls can only lengthen that, so the first time the target is closed
    // its path is the shortest.
    heap_.push_back({cost + std::max(x, y) + (Root2 - 1) * std::min(x, y), node});
    std::ranges::push_heap(heap_, std::greater(), &Entry::Estimate);
  }

  const Map& map_;
  std::array<int, Side * Side> seen_{}, closed_{}, before_{};
  std::array<float, Side * Side> cost_{};
  std::vector<Entry> heap_;
  int search_ = 0;
};

// Steps differ by 1 along a row, by 128 along a column and by 127 or 129 diagonally. Only the last
// are neither a multiple of Side nor 1.
float LengthOf(const std::vector<int>& path) {
  float length = 0;
  for (size_t i = 1; i < path.size(); ++i)
    length += (path[i] - path[i - 1]) % Side && std::abs(path[i] - path[i - 1]) > 1 ? 1.41421356f : 1;
  return length;
}

std::vector<Bench::Line> Paths() {
  Random::Seed(1);
  Map map;
  for (uint8_t& wall : map.Walls) wall = Random::Below(100) < 20;
  PathSearch search;
  search.Resize(Side, Side);
  // Four of the eight ways are enough to visit each pair of neighbours once, and Step gives the
  // same answer from either end.
  constexpr int Ways[4][2] = {{1, 0}, {1, 1}, {0, 1}, {-1, 1}};
  for (int node = 0; node < Side * Side; ++node)
    for (int way = 0; way < 4; ++way)
      if (map.Step(node % Side, node / Side, Ways[way][0], Ways[way][1])) search.Link(node, way, true);

  PlainSearch plain(map);
  std::vector<int> path;
  std::vector<std::pair<int, int>> ends;
  while (ends.size() < 100) {
    const int from = Random::Below(Side * Side), to = Random::Below(Side * Side);
    if (map.Walls[from] || map.Walls[to] || plain.Find(from, to, path) < 0) continue;
    // Taken now, as the next search overwrites path.
    const float length = LengthOf(path);
    // Lengths are compared and not nodes, since several paths may be equally short. The tolerance
    // takes up the rounding of the sums.
    if (!search.Find(from, to, path) || std::abs(LengthOf(path) - length) > 0.01f)
      throw std::logic_error("the two ways differ in length");
    ends.emplace_back(from, to);
  }
  const auto all = [&](auto& with) {
    return [&] {
      for (const auto& [from, to] : ends) with.Find(from, to, path);
    };
  };
  // The plain search comes first, so a ratio above 1 means that PathSearch is faster.
  const double ratio = TimesAsLong(all(plain), all(search));
  return {{"100 paths on 128 x 128 nodes, times as fast as plain A*", ratio, "x", 1.5, true}};
}

const Bench paths(Paths);

}  // namespace
