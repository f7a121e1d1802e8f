#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/object/Singleton.h"
#include "data/enums/Maps.h"
#include "flow/world/Journey.h"

struct BedInfo;
struct MapData;
struct WorldMissionAInfo;

ENUMERATION(eGameOverState, None, Start, Revive)
ENUMERATION(eNightVision, None, On, Off)

// Leads through the scene "World": it starts the world, moves the squad from map to map, and sees it through nights,
// defeats and flights.
class WorldMain : public Singleton<WorldMain> {
 public:
  double StartLiveTime = 0;  // the game time at which the scene woke
  bool IsStart = false;      // the first map stands and the clock runs
  bool IsClear = false;
  bool IsLoading = false;  // a map is being built
  eGameOverState GameOverState = eGameOverState::None;
  eNightVision PlayNightVision = eNightVision::None;  // the sound that waits to be played
  eWorldMode CurWorldMode = eWorldMode::None;
  const WorldMissionAInfo* WorldMissionData = nullptr;  // of the current zone
  double WorldMissionRatio = 0;                         // how much of that is done, from 0 to 1
  bool IsFIrstEnterOnDay = true;
  RoutineHandle HunterTimerCoroutine, WorldMissionCountCoroutine, CoroutineCallAircraft, GoBaseCampCoroutine;
  std::function<void()> EnterMapCallback;  // runs once, when the next map has been entered
  std::string GameOverPenaltyMsg;          // is shown when the squad is back in the basecamp

  double TotalLiveTime() const;
  bool IsDefaultMode() const { return CurWorldMode == eWorldMode::None || CurWorldMode == eWorldMode::World; }
  bool IsWorldMissinoMode() const { return CurWorldMode == eWorldMode::WorldMission; }
  bool IsChallengeMode() const { return CurWorldMode == eWorldMode::Challenge; }
  int WorldMissionNum() const;
  static bool IsEvent() { return Journey::Now() == eJourney::Scene; }
  static bool IsCalledEMP() { return Journey::Now() == eJourney::CallEMP; }

  // WorldMain.cpp: the start, entering a map, and the windows of the world.
  void InitWorld();
  void EnterMap(bool enterZone);  // `enterZone` if the squad comes from another field
  void SetEnterMapCallback(std::function<void()> callback);
  // This alone shows and hides the HUD and lets it take touches. It goes by the journey, the popups and a defeat, and
  // is called whenever one of them changes.
  void UpdateUI() const;
  bool BlockEsc() const;
  void OnEsc();

  // WorldMainModes.cpp: world missions and challenges.
  void UpdateWorldMode();
  void UpdateWorldMissionCount();
  void UpdateWorldMissionRatio();
  void InitChallenge(std::string_view zoneDataID);

  // WorldMainMoves.cpp: from one map to another. Both moves return at once. They do nothing for an unknown map, or
  // while another journey keeps the squad.
  void MoveMap(std::string_view zoneDataID, std::string_view beforeMapID, Vec3 dir);  // to the gate that leads back
  void MoveMap(std::string_view zoneDataID, Vec3 pos, bool forceLoading);
  using Arrival = std::function<Vec3()>;  // is asked where the squad stands, once the new map has been built
  // The same as a part of a journey that has begun already.
  Routine MoveMap_(std::string zoneDataID, std::string beforeMapID, bool forceLoading, Arrival arrival);
  void OnBeforeMoveMap(const MapData& data);
  void ClearObj();

  // WorldMainGameOver.cpp: the leader's death, and the four ways on.
  void GameOver(float delay);
  void OnGameOverPenalty();
  void GetUp();    // The squad stands again where it is.
  void Revival();  // The same, which the player can have once between two nights.
  void Starting();
  void EventSkip();
  void GoBasecamp();

  // WorldMainDays.cpp: day, night and sleep.
  void OnChangeDay(bool force);
  void PlayHunterTimer(bool play);
  void OnPlayNightVision();
  void Sleep(const BedInfo& bed);
  void OnAfterSleep();

  // WorldMainAircraft.cpp: travel by air.
  void CallUH60(std::string_view zoneDataID, Vec3 pos);
  void CallOsprey(std::string_view zoneDataID, Vec3 pos);
  void CallEMP(std::string_view zoneDataID, Vec3 pos);
  void StopAircraft();
  static void RemoveAircraftInteraction();

 protected:
  void OnWake() override;
  void OnAwake() override;

 private:
  struct Aircraft;

  Routine Join_();
  Routine StartWorld_();
  Routine InitAchievements_();
  Routine ClearMemory_();
  static void SetActiveUI(bool active);
  static void SetEnableUI(bool enabled);
  static void PlaceSquad(Vec3 pos);
  void BeginPlay(Vec3 pos);
  static void OnBasecampEntered();  // A beaten squad has to come round first.
  static void RefreshUI(bool enterZone);
  static std::string_view HomeMapID();  // the world map whose basecamp the squad lives in

  Routine UpdateWorldMissionCount_();

  Routine Travel_(std::string zoneDataID, std::string beforeMapID, bool forceLoading, Arrival arrival);
  Routine Move_(std::string zoneDataID, Vec3 pos, bool enterZone);
  static void SetMapBounds();

  Routine ShowGameOver_(float delay);
  void ResumePlay(eGameOverState state);
  Routine GoBasecamp_();
  static void ComeBaseCamp();

  Routine HunterTimer_();
  Routine Sleep_(const BedInfo* bed);

  void CallToNPC(Aircraft aircraft, std::string_view zoneDataID, Vec3 pos);
  void SendAircraftAway();
  static void CompleteMoveAircraft();
  // `pickUp` is where the aircraft lands to fetch the squad. Without it the squad is on board already.
  Routine CallAircraft_(Aircraft aircraft, std::optional<Vec3> pickUp, std::string zoneDataID, Vec3 pos);
};
