#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Ref.h"

class EnemyChar;

namespace Autoplay {

// The `Logbook` watches the game and keeps the figures by which the road is balanced.
class Logbook {
 public:
  struct BossFight {
    std::string MonsterID;
    int Level = 0;  // This is the squad's.
    double Seconds = 0;
    float Lost = 0;      // The squad lost so many times all its health.
    float BossLeft = 1;  // The boss kept this share of his.
  };
  struct Figures {
    double Seconds = 0;
    double Repeating = 0;  // So many of the seconds went into fights that had been won before.
    int Kills = 0, GameOvers = 0, Kits = 0;
    float Lost = 0;
    std::vector<BossFight> Bosses;
    std::vector<std::string> Complaints;  // These faults didn't stop the player.
  };

  Figures Now;
  bool IsRepeating = false;
  std::function<void(const std::string&)> Diary;  // It gets a line for everything that the player decides.

  void Watch(double seconds);  // This is called after each frame.
  void Note(const std::string& text);
  void NoteFight(const std::function<void()>& fight);
  void Complain(const std::string& text);

 private:
  struct Duel {
    LifeRef<EnemyChar> Boss;
    size_t Entry;
  };

  float HealthLost();
  void WatchFoes();
  void WatchBosses(double seconds, float lost);

  std::vector<std::pair<std::string, int>> health_;  // Each member had so much in the frame before.
  std::vector<LifeRef<EnemyChar>> alive_;
  std::vector<Duel> duels_;
  bool isBeaten_ = false;
  std::string lastNote_;
};

}  // namespace Autoplay
