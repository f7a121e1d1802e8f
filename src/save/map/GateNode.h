#pragma once

#include <string>

// A `GateNode` is one zone in the search for a way through gates.
struct GateNode {
  std::string Node, Parent;   // The zone `Node` was reached from the zone `Parent`.
  float F = 0, G = 0, H = 0;  // `G` is the way so far, `H` the least that is left, and `F` their sum.

  static GateNode Create(std::string node, std::string parent, float g, float h) {
    return {std::move(node), std::move(parent), g + h, g, h};
  }
};
