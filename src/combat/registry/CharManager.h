#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/object/ObjectPool.h"
#include "core/object/Singleton.h"
#include "data/GameType.h"
#include "data/OptionData.h"
#include "data/enums/Monsters.h"
#include "save/Records.h"

class BaseChar;
class BaseObject;
class EnemyChar;
class PickCollider;
class TeamChar;
class TeamDrone;
class TeamTactical;
class UserItemData;
struct FormationInfo;
struct UserNPC;

// `CharManager` makes every character of the map, knows who is there and who stands near what, and keeps the squad
// together. A character that is removed leaves the lists at once, so copy a list before a loop that may remove one.
class CharManager : public Singleton<CharManager> {
 public:
  // ---- The registry: CharManager.cpp

  std::vector<Ref<BaseChar>> CharList;       // The characters stand here in the order they were made.
  std::vector<Ref<BaseChar>> InCameraChars;  // This list is renewed three times a second.
  int64_t LastId = 0;

  void Init() {}

  // The static operations do nothing, or answer null, in a scene without a manager.
  template <class T>
  static T* CreateChar(Vec3 pos) {
    T* const made = IsValid() ? ObjectPool::Spawn<T>(Vec2(pos), Node(), true) : nullptr;
    if (made) Inst().Register(*made, Inst().LastId++);
    return made;
  }
  static EnemyChar* CreateEnemy(std::string_view aiName, Vec3 pos);
  static void DeleteChar(BaseChar* c, float delay = 0);
  static void ClearAllEnemys();
  static bool Unregister(const BaseChar& c);  // This only takes it off the lists, and answers whether it was there.

  void SetAllUpdate(bool update);
  void RefreshBuff();
  static Rect InCameraRect();  // Whoever stands in here counts as seen.
  void RecordInCameraEnemys();

  // ---- Searches: CharManagerSearch.cpp

  static bool ConfirmFind(const BaseChar* c);  // Searches find only characters that pass this test.
  bool IsInTargetRange(const BaseChar* c) const;
  bool IsInCamera(const BaseChar* c) const;
  bool IsTeamTargeted() const;
  int GetEnemyCount(const Rect& rect) const;

  std::vector<BaseChar*> FindEnemy(bool inCamera) const;  // These are the enemies within the squad's range.
  // These two find the opponents of a camp, the nearest first.
  std::vector<BaseChar*> FindList(Vec3 center, float radius, eMonsterCamp finderCamp) const;
  BaseChar* Find(Vec3 center, float radius, eMonsterCamp finderCamp) const;
  // This finds everybody of a class, friend or foe, in no order.
  template <class T>
  std::vector<T*> Find(Vec3 center, float radius) const {
    std::vector<T*> found;
    for (auto* const c : FindAround(center, radius))
      if (T* const fitting = dynamic_cast<T*>(c)) found.push_back(fitting);
    return found;
  }
  std::vector<EnemyChar*> FindCamp(const BaseChar* owner, eMonsterCamp camp, float range) const;  // They will help.
  BaseChar* FindTeam(const BaseChar* finder, Vec3 center, float radius) const;
  BaseChar* GetNearTeamChar(Vec2 pos) const;

  // A monster that found `target` may turn to a member who draws more fire. The answer is whom it attacks.
  BaseChar* CalAggro(const BaseChar* finder, BaseChar* target, const std::vector<BaseChar*>& candidates) const;
  BaseObject* CalAggro(const BaseChar* finder, BaseObject* target) const;

  // ---- What concerns all monsters of the map: CharManagerMonsters.cpp

  void UpdateDayNight_WD(bool playAction);
  void UpdateNightSpawned_WD();
  void UpdateEliteMonster(bool isFirstEnter);
  std::vector<EnemyChar*> FindMapIconMonsters() const;
  bool CheckMapIconMonster(const EnemyChar* enemy) const;

  // ---- The squad: CharManagerSquad.cpp

  LifeRef<TeamChar> Leader;
  std::vector<Ref<TeamChar>> Teams;  // The members stand in the order of their team slots, the leader first.
  Ref<PickCollider> Pick;
  float SearchRadius = 0;  // The squad picks its targets within this many map units.
  const FormationInfo* PlayFormationData = nullptr;
  // Whoever has a team slot is placed this far from the leader when the squad arrives.
  const std::map<int, Vec2> TeamPosDic{{1, {0, 0}},         {2, {-0.5f, 0}},    {3, {-0.5f, 0.5f}},
                                       {4, {-0.5f, -0.5f}}, {5, {-0.6f, 0.5f}}, {6, {0.3f, -0.5f}}};

  static TeamChar* LeaderInst();
  static Vec3 LeaderPos();
  static Vec3 LeaderCenter();

  void CreateTeamChar();
  TeamChar* CreateTeamChar(int teamSlot, bool active, bool update);
  void DeleteTeamChar(std::string_view charID, bool update);
  void DespawnAllTeams();
  void MoveTeams(Vec2 pos, bool active);
  void SetEnableTeams(bool enabled);
  void SetTeamUpdate(bool update);

  void SetLeader(int teamSlot);
  void UpdateLeader();
  void UpdateTeamOption();
  void UpdateTeamStat();  // The members notice by themselves what changes their stats, but only some frames later.
  void UpdateTeamFollow();
  void UpdateLeaderFollow();
  void UpdateMemberFollow();
  void UpdateTeamLight();
  void UpdateWeatherEffect();
  void SetTeamFireType(std::string_view fireTypeID);

  static const FormationInfo* GetFormationData(bool isPlay);
  bool IsPlayFormation() const { return PlayFormationData; }
  void PlayFormation(const FormationInfo* data);
  void SetPlayFormation(const FormationInfo* data);

  // ---- Questions about the squad's members: CharManagerMembers.cpp

  int GrenadeIndex = 0, GLIndex = 0;

  TeamChar* GetTeamChar(std::string_view charID) const;
  TeamChar* GetTeamChar(int teamSlot) const;
  std::vector<TeamChar*> GetValidTeams() const;
  std::vector<TeamChar*> GetEatTeams() const;
  // The members take turns with grenades and launchers, so each call answers the next one.
  TeamChar* GetTeamCharByGrenade();
  TeamChar* GetTeamCharByGL();
  int GetTeamGLCount() const;
  template <class T = float>
  T GetTeamValue(eOptionType optionType, bool includeDrone = false) const {
    return Rounded<T>(TeamSum(optionType, includeDrone));
  }
  std::vector<std::shared_ptr<UserItemData>> GetTeamNeedRepairItems(float rate = 1) const;
  bool IsNeedRepairTeamItem() const;

  // ---- Drones and support units: CharManagerSupport.cpp

  std::map<std::string, Ref<TeamDrone>, std::less<>> Drones;  // They are listed by the id of their NPC.
  const std::map<std::string_view, int> DroneSlot{{GameType::NPCID_ScoutDrone, 5}, {GameType::NPCID_WalkerDrone, 6}};

  // Each of these answers null while the squad has no such drone.
  TeamDrone* GetDrone(std::string_view npcID) const;
  TeamDrone* GetDroneEB() const { return GetDrone(GameType::NPCID_ScoutDrone); }
  TeamDrone* GetDroneBF() const { return GetDrone(GameType::NPCID_WalkerDrone); }

  void CheckDrone();
  TeamDrone* CreateDrone(const Saved<UserNPC>& npc, int teamSlot);
  TeamTactical* CreateTactical(const Saved<UserNPC>& npc);
  void DespawnDrones();

 protected:
  void OnDestroyed() override;

 private:
  void OnFrame() override;
  void Register(BaseChar& c, int64_t id);
  std::vector<BaseChar*> FindAround(Vec3 center, float radius) const;
  Vec2 ArrivalOffset(int teamSlot) const;
  void LoseWalkerDrone(TeamDrone& walker);
  float TeamSum(eOptionType optionType, bool includeDrone) const;
  Routine PlayFormation_(const FormationInfo* data);

  std::optional<bool> portraitsWearScopes_;
};
