#pragma once

#include <string>
#include <vector>

struct UserFog;

// How the fog of a map is saved: a bit for each cell, row by row from the top, set where the squad has been.
namespace FogBits {

// The result has a bit for each cell of the record, or none if no map can be of that size. What is missing or
// unreadable lies under fog.
std::vector<bool> Read(const UserFog& record);
std::string Write(const std::vector<bool>& bits);

}  // namespace FogBits
