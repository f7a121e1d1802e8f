/*
 * Collects the stereo samples heard in each frame of a game and turns them into a WAV file or a
 * text of loudness figures. The constructor hooks in as a listener after each frame and as the
 * chooser of clips, and the destructor undoes both. `Note` dates a clip by the length of the
 * recording so far, so samples and clips have to be cleared together. The figures go from samples
 * to power per step, then to overlapping windows, and from these to a maximum or a gated mean.
 */
#include "tools/play/Tape.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <numeric>

#include "engine/device/Audio.h"

namespace {

constexpr size_t Step = Audio::Rate / 10;  // a tenth of a second, in which loudness is counted
constexpr float Silence = -99;

float Decibels(double power) { return power > 0 ? static_cast<float>(10 * std::log10(power)) : Silence; }

// A second-order filter. S1 and S2 carry what earlier samples add to later ones, so each channel
// needs filters of its own, fed in order.
struct Filter {
  double B0, B1, B2, A1, A2, S1 = 0, S2 = 0;

  double operator()(double x) {
    const double y = B0 * x + S1;
    S1 = B1 * x - A1 * y + S2;
    S2 = B2 * x - A2 * y;
    return y;
  }
};

// How loud each step is to the ear, which hears high tones better and the lowest hardly.
std::vector<double> Powers(const std::vector<float>& samples) {
  static_assert(Audio::Rate == 44100, "these filters are worked out for it");
  // Halved because two channels alternate. The division rounds down, so a last unfinished step is
  // left out.
  std::vector<double> powers(samples.size() / 2 / Step);
  for (const size_t side : {0, 1}) {
    Filter head = {1.5308676, -2.6510320, 1.1691045, -1.6636576, 0.7125977};
    Filter low = {1, -2, 1, -1.9891699, 0.9891992};
    for (size_t i = 0; i < powers.size() * Step; ++i) {
      const double heard = low(head(samples[2 * i + side]));
      powers[i / Step] += heard * heard / Step;
    }
  }
  return powers;
}

std::vector<float> Loudness(const std::vector<double>& powers, size_t steps) {
  std::vector<float> windows;
  // Each window begins one step after the last: 10 steps with windows of 4 give 7. A recording
  // shorter than a window gives none, which becomes `Silence` later.
  for (size_t i = 0; i + steps <= powers.size(); ++i)
    windows.push_back(Decibels(std::reduce(&powers[i], &powers[i] + steps) / static_cast<double>(steps)) - 0.691f);
  return windows;
}

float Most(const std::vector<float>& windows) { return windows.empty() ? Silence : std::ranges::max(windows); }

// Averages power, not decibels: -20 and -30 give about -22.6, not -25.
float Mean(const std::vector<float>& windows) {
  double power = 0;
  for (const float loudness : windows) power += std::pow(10, loudness / 10);
  return windows.empty() ? Silence : Decibels(power / static_cast<double>(windows.size()));
}

// Pauses don't count: neither silence nor what lies far below the rest.
float Whole(std::vector<float> windows) {
  std::erase_if(windows, [](float loudness) { return loudness < -70; });
  // The gate is fixed before anything is erased here. With -20, -20 and -40 the mean is about
  // -21.7, so the gate of -31.7 drops the last.
  std::erase_if(windows, [gate = Mean(windows) - 10](float loudness) { return loudness < gate; });
  return Mean(windows);
}

// Writes the bytes as they lie in memory: the argument's type decides how many there are, and the
// WAV needs a little-endian machine.
template <class T>
void Append(std::string& to, T value) {
  to.append(reinterpret_cast<const char*>(&value), sizeof value);
}

}  // namespace

Tape::Tape(Play& game, std::string part)
    : game_(game),
      listener_(game.AfterFrame.Add(
          [this] { samples_.insert(samples_.end(), Audio::Heard().begin(), Audio::Heard().end()); })),
      part_(std::move(part)) {
  Audio::Chosen = [this](std::string_view clip, float gain) { return Note(clip, gain); };
}

Tape::~Tape() {
  Audio::Chosen = nullptr;
  game_.AfterFrame.Remove(listener_);
}

void Tape::Begin() {
  samples_.clear();
  clips_.clear();
}

// With "!Step" the search skips the mark, so a clip with Step in its name makes both flags true
// and is refused. An empty part is found in every name and lets all clips through.
bool Tape::Note(std::string_view clip, float gain) {
  const bool others = part_.starts_with('!');
  const bool named = clip.find(std::string_view(part_).substr(others)) != clip.npos;
  if (named == others) return false;
  Clip& use = clips_[std::string(clip.substr(0, clip.find('-')))];  // All takes of a clip count as one.
  use.Starts.push_back(static_cast<float>(samples_.size()) / 2 / Audio::Rate);
  use.Gain = std::max(use.Gain, gain);
  return true;
}

std::string Tape::ToWav() const {
  const auto bytes = static_cast<uint32_t>(samples_.size() * sizeof(int16_t));
  std::string wav = "RIFF";
  // Counts what follows this field: 4 bytes for WAVE, 24 for the format chunk and 8 for the head
  // of the data.
  Append(wav, 36 + bytes);
  wav += "WAVEfmt ";
  Append(wav, 16);
  Append(wav, int16_t{1});
  Append(wav, int16_t{2});
  Append(wav, Audio::Rate);
  Append(wav, Audio::Rate * 4);
  Append(wav, int16_t{4});
  Append(wav, int16_t{16});
  wav += "data";
  Append(wav, bytes);
  // Clamped first, as a sample beyond 1 would not fit into 16 bits.
  for (const float sample : samples_)
    Append(wav, static_cast<int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767)));
  return wav;
}

std::string Tape::Figures() const {
  const std::vector<double> powers = Powers(samples_);
  float peak = 0;
  for (const float sample : samples_) peak = std::max(peak, std::abs(sample));
  char line[200];
  std::snprintf(line, sizeof line,
                "%.1f s, %.1f LUFS; the loudest 3 s %.1f, 0.4 s %.1f; peak %.1f dB\n"
                "times  in 1 s  gain dB  clip\n",
                static_cast<double>(samples_.size()) / 2 / Audio::Rate, Whole(Loudness(powers, 4)),
                Most(Loudness(powers, 30)), Most(Loudness(powers, 4)), Decibels(peak * peak));
  std::string figures = line;
  for (const auto& [name, use] : clips_) {
    // The starts ascend, so `first` only moves forward. With starts at 0, 0.4, 0.9 and 1.2, the
    // last one moves it to 0.4, and three lie within a second.
    size_t most = 0;
    for (auto first = use.Starts.begin(), last = first; last != use.Starts.end(); ++last) {
      while (*last - *first >= 1) ++first;
      most = std::max(most, static_cast<size_t>(last - first) + 1);
    }
    std::snprintf(line, sizeof line, "%5zu %7zu %8.1f  %s%s\n", use.Starts.size(), most, Decibels(use.Gain * use.Gain),
                  name.c_str(), use.Gain == 0 ? " (fades in, or stays silent)" : "");
    figures += line;
  }
  return figures;
}
