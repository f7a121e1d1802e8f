#pragma once

#include <string_view>

#include "engine/scene/Component.h"

class BaseChar;
class TeamChar;

// Voss holds the Keeper's door alone until she falls; then the ending plays and the squad is at Harbour Green. The save
// knows meanwhile how to put the squad back, so a game that is ended during the scene begins there too.
class Event_EndingOlympus final : public Component {
 public:
  static void Create();
  static void Resume();  // The scene begins now if the game was left between the Keeper's fall and its beginning.

 private:
  void OnFirstFrame() override { Play(); }
  void Play();
  Routine Play_();
  static Routine GoBack_();  // The squad may have left the Keeper's room, or been carried home.
  static void OnBeforeBattle();
  Routine PlayBattle_();
  static Routine PlayBattlePan_(TeamChar* fighter);
  static Routine PlayCutScene_();
  static void OnEnd();

  static void ClearEnemys();
  static BaseChar* SpawnMob(std::string_view mobID, Vec3 pos, BaseChar* target);
};
