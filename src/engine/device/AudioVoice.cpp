/*
 * Plays each clip on an OpenAL source of its own. `Start` makes the voice, finds room for it and
 * lets `Update` set it going; `Refresh` then repeats `Update` and drops voices that have ended or
 * lost their source. Short clips play from the buffer that the clip shares, while long ones run
 * through a set of small buffers that `Feed` refills.
 */
#include "engine/device/AudioVoice.h"

#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>

#include "engine/device/Audio.h"
#include "engine/device/Vorbis.h"

namespace {

constexpr size_t MostVoices = 48;
constexpr float Loudest = 4;                       // A quiet recording may be played louder than it was made.
// The queue holds up to 1.2 s, and one update adds at most 0.4 s, so the decoding of a new clip is
// spread over several frames.
constexpr int PiecesAhead = 12, PiecesAtOnce = 4;  // of a tenth of a second

std::vector<std::unique_ptr<AudioVoice>> voices;

int Get(unsigned id, int what) {
  int value = 0;
  alGetSourcei(id, what, &value);
  return value;
}

}  // namespace

void AudioVoice::Start(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume) {
  if (Audio::Skipped) return;
  Audio::Open();
  // A clip that is refused here still gets a voice, only at volume 0, so `Any` reports it as
  // usual.
  if (Audio::Chosen && !Audio::Chosen(clip->Name(), volume * source.Loudness())) volume = 0;
  std::unique_ptr<AudioVoice> voice(new AudioVoice(source, std::move(clip), kind, volume));
  if (voices.size() >= MostVoices) {
    const auto rank = [](const auto& v) { return v->Loops() ? Infinity : v->Loudness(); };
    const auto quietest = std::ranges::min_element(voices, {}, rank);
    // On equal loudness the new voice wins. If every voice loops, the lowest rank is infinite and
    // the new one is dropped.
    if (rank(*quietest) > voice->Loudness()) return;
    voices.erase(quietest);
  }
  if (voice->Update()) voices.push_back(std::move(voice));
}

void AudioVoice::Stop(const AudioSource& source, Kind kind) {
  std::erase_if(voices, [&](const auto& v) { return v->source_ == &source && v->kind_ == kind; });
}

bool AudioVoice::Any(const AudioSource& source) {
  return std::ranges::any_of(voices, [&](const auto& v) { return v->source_ == &source; });
}

void AudioVoice::Refresh() {
  std::erase_if(voices, [](const auto& v) { return !v->source_ || !v->Update(); });
}

AudioVoice::AudioVoice(AudioSource& source, std::shared_ptr<const AudioClip> clip, Kind kind, float volume)
    : source_(&source), clip_(std::move(clip)), volume_(volume), kind_(kind) {
  alGenSources(1, &id_);
  // Positions count from the listener, so `Update` needs to give only a direction; distance is
  // already part of the gain.
  alSourcei(id_, AL_SOURCE_RELATIVE, AL_TRUE);
  alSourcei(id_, AL_DIRECT_CHANNELS_SOFT, clip_->stereo_);
  alSourcef(id_, AL_MAX_GAIN, Loudest);
  if (clip_->buffer_) {
    alSourcei(id_, AL_BUFFER, static_cast<int>(clip_->buffer_));
  } else {
    recording_ = Vorbis::Open(clip_->ogg_);
    pieces_.resize(PiecesAhead);
    alGenBuffers(PiecesAhead, pieces_.data());
    spare_ = pieces_;
  }
}

AudioVoice::~AudioVoice() {
  // The source goes first, because OpenAL refuses to delete a buffer that a source still uses.
  // `clip_` is released after this body, so a shared buffer is free of this source by then too.
  alDeleteSources(1, &id_);
  alDeleteBuffers(static_cast<int>(pieces_.size()), pieces_.data());
}

bool AudioVoice::Update() {
  if (recording_)
    Feed();
  else
    alSourcei(id_, AL_LOOPING, Loops());

  const float side = source_->Side();
  // The point lies on a unit circle in front of the listener: a side of 0.6 gives (0.6, 0, -0.8).
  // The root needs a side from -1 to 1.
  alSource3f(id_, AL_POSITION, side, 0, -std::sqrt(1 - side * side));
  alSourcef(id_, AL_GAIN, std::max(Loudness(), 0.f));
  alSourcef(id_, AL_PITCH, std::max(source_->Pitch, 0.01f));

  const int state = Get(id_, AL_SOURCE_STATE);
  // A long clip that stopped has ended only if `Feed`, which ran just before, found nothing to
  // queue and all pieces are spare. Otherwise it ran dry and is started again below.
  if (state == AL_STOPPED && (!recording_ || spare_.size() == pieces_.size())) return false;
  const bool held = Audio::Paused() && !source_->IgnoreListenerPause;
  if (held && state == AL_PLAYING) alSourcePause(id_);
  if (!held && state != AL_PLAYING) alSourcePlay(id_);  // a long clip also stops when a frame took too long to feed it
  return true;
}

void AudioVoice::Feed() {
  for (int done = Get(id_, AL_BUFFERS_PROCESSED); done > 0; --done)
    alSourceUnqueueBuffers(id_, 1, &spare_.emplace_back());

  const size_t channels = clip_->stereo_ ? 2 : 1;
  std::vector<int16_t> samples(static_cast<size_t>(recording_->Rate()) / 10 * channels);
  for (int i = 0; i < PiecesAtOnce && !spare_.empty(); ++i) {
    size_t count = recording_->Read(samples);
    // A loop fills the rest of the piece from the start, so no gap is heard: of 8820 samples, 3000
    // may come from the end and 5820 from the beginning.
    if (count < samples.size() && Loops()) {
      recording_->Rewind();
      count += recording_->Read(std::span(samples).subspan(count));
    }
    // The piece stays in `spare_`, which is how `Update` learns of the end.
    if (count == 0) return;
    alBufferData(spare_.back(), clip_->stereo_ ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                 static_cast<int>(count * sizeof(int16_t)), recording_->Rate());
    alSourceQueueBuffers(id_, 1, &spare_.back());
    spare_.pop_back();
  }
}
