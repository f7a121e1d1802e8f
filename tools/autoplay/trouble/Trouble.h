#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <random>
#include <string>

class Play;

namespace Autoplay {

class Player;

// Troubles have `Dice` of their own, which leave the game's chance alone.
class Dice {
 public:
  explicit Dice(uint64_t seed) : numbers_(seed) {}

  size_t Below(size_t end) { return numbers_() % end; }
  bool OneIn(size_t times) { return Below(times) == 0; }
  float Unit() { return static_cast<float>(Below(10'000)) / 10'000; }
  const auto& OneOf(const auto& list) { return *std::next(std::begin(list), std::ptrdiff_t(Below(std::size(list)))); }

 private:
  std::mt19937_64 numbers_;
};

// A `Trouble` is something that happens to a player, or that a careless one does. Unlike the player it may change the
// game directly, but only into a state that play could lead to.
class Trouble {
 public:
  struct Stage {
    Play& Game;
    Player& Victim;
    Dice Chance;
    std::map<std::string, int> Tally;

    void Note(const std::string& what);
  };

  static std::unique_ptr<Trouble> Crashes(Stage& stage);
  static std::unique_ptr<Trouble> Defeats(Stage& stage);
  static std::unique_ptr<Trouble> Waste(Stage& stage);
  static std::unique_ptr<Trouble> Clutter(Stage& stage);
  static std::unique_ptr<Trouble> Haste(Stage& stage);
  static std::unique_ptr<Trouble> Fingers(Stage& stage);

  explicit Trouble(Stage& stage) : stage_(stage) {}
  virtual ~Trouble() = default;

  // Both may throw `Interrupted`. Before a turn the squad obeys the stick and nobody attacks it.
  virtual void BeforeTurn() {}
  virtual void AfterFrame() {}

 protected:
  static std::string MissionID();  // It is empty while none runs.

  Stage& stage_;
};

// `Moments` tell a trouble when to strike. Most of what can go wrong lies in the first seconds of something: a talk, a
// window, a flight, a new mission. So they prefer those, and each less the more often it has been struck.
class Moments {
 public:
  // The first time that something begins it is struck once in `rarity`. Any other moment comes once in `meanPause`.
  Moments(Dice& chance, size_t rarity, double meanPause) : chance_(chance), rarity_(rarity), meanPause_(meanPause) {}

  bool HasCome();                   // This is asked once in each frame.
  static std::string WhatGoesOn();  // The answer is a word such as "talk" or "flight".

 private:
  Dice& chance_;
  const size_t rarity_;
  const double meanPause_;
  std::string situation_;
  std::map<std::string, size_t> struck_;
  std::optional<double> due_;
  double lastFrame_ = 0;
};

}  // namespace Autoplay
