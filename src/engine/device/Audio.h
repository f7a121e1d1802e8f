#pragma once

#include <span>

#include "engine/scene/Component.h"

// The device that sounds come from, and how the player hears them all. Without sound hardware everything runs the same,
// into a buffer that nobody hears.
namespace Audio {
void Open(bool aloud = false);  // again to change between the two; silent unless the game opens it before

float Volume();  // of every source that doesn't ignore it
void Volume(float volume);
bool Paused();
void Paused(bool paused);

void Advance();  // once a frame, at its end

// What the last frame sounded like while the device is silent, left and right in turn.
inline constexpr int Rate = 44100;
std::span<const float> Heard();
}  // namespace Audio

// Who hears sounds that have a place: the object that carries this, usually the camera.
class AudioListener : public Component {
 public:
  static Vec2 Place();  // where the latest one is

 protected:
  void OnEnable() override;
};
