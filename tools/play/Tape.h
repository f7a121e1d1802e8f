#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "tools/play/Play.h"

// A `Tape` keeps what the player of a game would hear, and measures it, since nobody can listen while the game is
// built.
class Tape {
 public:
  // Of all clips, only those whose names contain `part` are heard, or with "!part" only the others. The game plays
  // alike either way, so the one recording has what the other lacks.
  explicit Tape(Play& game, std::string part = {});
  ~Tape();
  Tape(const Tape&) = delete;

  void Begin();  // What was heard so far is dropped.
  std::string ToWav() const;
  std::string Figures() const;  // Loudness is in LUFS, as EBU R128 defines it.

 private:
  struct Clip {
    std::vector<float> Starts;  // in seconds
    float Gain = 0;             // This is the highest.
  };

  bool Note(std::string_view clip, float gain);

  Play& game_;
  int listener_;
  std::string part_;
  std::vector<float> samples_;  // left and right in turn
  std::map<std::string, Clip, std::less<>> clips_;
};
