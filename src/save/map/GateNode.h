#pragma once

#include <string>

// A zone on a way through gates that is being looked for.
struct GateNode {
  std::string Node, Parent;   // and the zone it was reached from
  float F = 0, G = 0, H = 0;  // the whole way, what lies behind, and what is left at best

  static GateNode Create(std::string node, std::string parent, float g, float h) {
    return {std::move(node), std::move(parent), g + h, g, h};
  }
};
