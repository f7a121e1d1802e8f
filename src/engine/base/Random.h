#pragma once

#include <cstdint>

// `Random` is the only source of chance, so a headless run that seeds it gets the same game again.
namespace Random {
void Seed(uint64_t seed);
uint32_t Next();
int Below(int end);                 // 0 to end - 1; 0 for an empty range
int Range(int from, int end);       // from to end - 1; `from` for an empty range
float Range(float from, float to);  // both ends included
float Unit();                       // 0 to 1, both ends included
}  // namespace Random
