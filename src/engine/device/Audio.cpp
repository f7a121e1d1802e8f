/*
 * Mixes all sound through one OpenAL device: the hardware, or a loopback device that renders into
 * memory when no hardware is wanted or found. `render` tells the two apart, since only
 * `OpenSilent` sets it. `Advance` first refreshes the voices, then with the loopback renders as
 * many samples as real time has passed. Volume and pause are only stored here, and take effect
 * when a voice is next refreshed.
 */
#include "engine/device/Audio.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <vector>

#include "engine/base/Log.h"
#include "engine/device/AudioVoice.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"

COMPONENT(AudioListener);

namespace {

constexpr int Chunk = Audio::Rate / 20;  // rendered at once while silent, so that long clips are fed in between

ALCdevice* device = nullptr;
LPALCRENDERSAMPLESSOFT render = nullptr;  // none while there is hardware
// The fraction of a sample that a frame leaves over is carried into the next one, so that
// rendering doesn't drift from real time.
double unheard = 0;                       // samples
std::vector<float> heard;

float volume = 1;
bool paused = false;
Ref<AudioListener> listener;

// The order matters: a context may not be current when it is destroyed, and a device closes only
// after its contexts are gone.
struct Closer {
  ~Closer() {
    ALCcontext* const context = alcGetCurrentContext();
    alcMakeContextCurrent(nullptr);
    if (context) alcDestroyContext(context);
    if (device) alcCloseDevice(device);
  }
} closeAtExit;

ALCdevice* OpenSilent() {
  const auto open =
      reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT"));
  render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
  return open(nullptr);
}

}  // namespace

void Audio::Open(bool aloud) {
  if (device) return;
  if (aloud && !(device = alcOpenDevice(nullptr))) Log::Warning("There is no sound device: the game stays silent.");
  if (!device) device = OpenSilent();

  const ALCint silent[] = {ALC_FORMAT_CHANNELS_SOFT,
                           ALC_STEREO_SOFT,
                           ALC_FORMAT_TYPE_SOFT,
                           ALC_FLOAT_SOFT,
                           ALC_FREQUENCY,
                           Rate,
                           ALC_HRTF_SOFT,
                           ALC_FALSE,
                           0};
  // Hardware picks its own format: `silent + 6` skips the three format pairs and leaves only the
  // HRTF setting.
  alcMakeContextCurrent(alcCreateContext(device, render ? silent : silent + 6));
  alDistanceModel(AL_NONE);  // a source knows how loud it is
}

float Audio::Volume() { return volume; }
void Audio::Volume(float to) { volume = Clamp01(to); }
bool Audio::Paused() { return paused; }
void Audio::Paused(bool now) { paused = now; }

void Audio::Silence(bool silent) {
  if (!device || render) return;  // without hardware, sounds go on only with the frames
  const char* const call = silent ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT";
  reinterpret_cast<LPALCDEVICEPAUSESOFT>(alcGetProcAddress(device, call))(device);
}

void Audio::Advance() {
  if (!device) return;
  AudioVoice::Refresh();
  heard.clear();
  if (!render) return;
  // A frame of 0.125 s owes 5512.5 samples. They are rendered as 2205, 2205 and 1102, with a
  // refresh after each of the first two, and 0.5 stays in `unheard`.
  for (unheard += Time::RealDelta() * double{Rate}; unheard >= 1;) {
    const int count = std::min(static_cast<int>(unheard), Chunk);
    heard.resize(heard.size() + 2 * static_cast<size_t>(count));
    // `count` is per channel, while `heard` holds two floats for each. The address is taken after
    // `resize`, which may move the buffer.
    render(device, heard.data() + heard.size() - 2 * count, count);
    unheard -= count;
    if (unheard >= 1) AudioVoice::Refresh();
  }
}

std::span<const float> Audio::Heard() { return heard; }

Vec2 AudioListener::Place() { return listener ? Vec2(listener->Host().Position()) : Vec2(); }
void AudioListener::OnEnable() { listener = this; }
