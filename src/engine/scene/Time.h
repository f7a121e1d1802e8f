#pragma once

#include <cstdint>

// `Time` holds the clocks of a frame. Game time stands still at scale 0; real time, frames and the interface go on.
namespace Time {
inline constexpr float Step = 0.02f;         // A physics step lasts this many seconds.
inline constexpr float LongestFrame = 0.1f;  // Game time grows by at most this many seconds a frame.

double Now();   // game seconds since the start
float Delta();  // game seconds of this frame
double RealNow();
float RealDelta();
int64_t Frame();

float Scale();
void Scale(float scale);

int FrameRate();  // The game aims at this many frames a second.
void FrameRate(int rate);

int64_t UtcMs();  // This is the device's clock, in milliseconds since 1970.

// The frame loop begins a frame with `Advance`, then takes its physics steps one by one with `TakeStep`.
void Advance(double realSeconds);
bool TakeStep();
float StepProgress();  // The frame lies this far between the last two steps, from 0 to 1.

// A headless run sets its calendar with `FixUtc`; from there the calendar advances with real time.
void FixUtc(int64_t ms);
void Reset();
}  // namespace Time
