#pragma once

#include <cstdint>

// The clocks of a frame. Game time stands still at scale 0; real time, frames and the interface go on.
namespace Time {
inline constexpr float Step = 0.02f;         // of physics
inline constexpr float LongestFrame = 0.1f;  // by which game time grows at most

double Now();   // game seconds since the start
float Delta();  // game seconds of this frame
double RealNow();
float RealDelta();
int64_t Frame();

float Scale();
void Scale(float scale);

int FrameRate();  // frames a second that the game aims at
void FrameRate(int rate);

int64_t UtcMs();  // the device's clock, milliseconds since 1970

// For the frame loop: begins a frame, then hands out its physics steps one by one.
void Advance(double realSeconds);
bool TakeStep();
float StepProgress();  // how far the frame lies between the last two steps, 0 to 1

// A headless run starts its calendar here and lets it go with real time.
void FixUtc(int64_t ms);
void Reset();
}  // namespace Time
