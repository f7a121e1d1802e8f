/*
 * Every draw steps one shared state, so the same seed followed by the same order of calls gives
 * the same numbers.
 */
#include "engine/base/Random.h"

#include <bit>

namespace Random {
namespace {

// xoshiro128++: small, fast, and good enough for every draw of a game.
uint32_t state[4] = {0x9e3779b9, 0x243f6a88, 0xb7e15162, 0x2545f491};

}  // namespace

void Seed(uint64_t seed) {
  for (uint32_t& word : state) {
    // Each word gets a mixing step of its own, so even seed 0 gives a well-spread state.
    seed += 0x9e3779b97f4a7c15;
    uint64_t z = seed;
    z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
    z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
    word = static_cast<uint32_t>((z ^ (z >> 31)) >> 32);
  }
}

uint32_t Next() {
  const uint32_t result = std::rotl(state[0] + state[3], 7) + state[0], t = state[1] << 9;
  state[2] ^= state[0];
  state[3] ^= state[1];
  state[1] ^= state[2];
  state[0] ^= state[3];
  state[2] ^= t;
  state[3] = std::rotl(state[3], 11);
  return result;
}

int Below(int end) { return Range(0, end); }

int Range(int from, int end) {
  const uint64_t span = end > from ? static_cast<uint64_t>(int64_t{end} - from) : 0;
  // The upper half of the product scales the draw to the span: 0x80000000 with a span of 6 gives
  // 3. An empty range still uses up a draw.
  return static_cast<int>(from + static_cast<int64_t>((Next() * span) >> 32));
}

float Unit() { return static_cast<float>(Next() / 4294967295.0); }

float Range(float from, float to) { return from + (to - from) * Unit(); }

}  // namespace Random
