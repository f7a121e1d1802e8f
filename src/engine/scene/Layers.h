#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

// Cameras and queries pick objects by layer. The game hands in a list of names, and a layer is a place in that list.
namespace Layers {
using Mask = uint32_t;  // one bit for each layer
inline constexpr int Most = 32;
inline constexpr Mask Every = ~Mask{0};

void Names(std::vector<std::string> names);
int Find(std::string_view name);   // An unknown name gives -1.
std::string_view Name(int layer);  // An unknown layer gives an empty name.

constexpr Mask Only(int layer) { return layer >= 0 && layer < Most ? Mask{1} << layer : 0; }
Mask Only(std::string_view name);
Mask Only(std::initializer_list<std::string_view> names);
}  // namespace Layers
