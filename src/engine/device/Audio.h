#pragma once

#include <functional>
#include <span>
#include <string_view>

#include "engine/scene/Component.h"

// `Audio` is the sound device, with the volume and the pause that all sounds share. Without sound hardware everything
// runs the same, into a buffer that nobody hears.
namespace Audio {
void Open(bool aloud = false);  // The device is silent unless it is opened `aloud`. Only the first call counts.

// While this is set, no sound starts or is decoded. That spares a third of the time of a game that nobody hears.
inline bool Skipped = false;

float Volume();  // This volume scales every source that doesn't ignore it.
void Volume(float volume);
bool Paused();
void Paused(bool paused);

void Silence(bool silent);  // The device itself stops, with everything that plays, until the silence ends.

void Advance();  // The frame loop calls this at the end of each frame.

// While the device is silent, `Heard` gives the last frame's samples, left and right in turn, at `Rate` a second.
inline constexpr int Rate = 44100;
std::span<const float> Heard();

// Whoever records the game is told of each clip that starts, and answers whether it is heard.
inline std::function<bool(std::string_view clip, float loudness)> Chosen;
}  // namespace Audio

// Sounds that have a place are heard from the object that carries an `AudioListener`, usually the camera.
class AudioListener : public Component {
 public:
  static Vec2 Place();  // Of several listeners, the latest counts.

 protected:
  void OnEnable() override;
};
