/*
 * Starts the world from the save and makes each map ready for play once it has been built. OnAwake
 * creates the managers, settles where the squad begins and starts Join_, which loads the map,
 * places the squad, starts the clock and ends in EnterMap. The order matters, as each stage uses
 * what the one before has made. The rest keeps the HUD and the Esc key in step with the journey
 * that has the squad.
 */
#include "flow/world/WorldMain.h"

#include "combat/character/BuffManager.h"
#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/objects/TargetManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Basecamp.h"
#include "combat/rules/Interaction.h"
#include "combat/rules/Story.h"
#include "combat/spawning/SpawnManager.h"
#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "data/missions/GoalInfo.h"
#include "data/weapons/FireInfo.h"
#include "flow/services/SocialServiceManager.h"
#include "flow/start/UIWindowLoadingMain.h"
#include "flow/story/events/Event_EndingOlympus.h"
#include "flow/story/scenes/UIWindowScene.h"
#include "flow/world/GameTimeManager.h"
#include "hud/control/UIWindowControl.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/minimap/UIItemMinimap.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/Hooks.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/AtlasManager.h"
#include "presentation/sprites/Pool_World.h"
#include "presentation/sprites/SkeletonManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/Hooks.h"
#include "save/combat/GameData.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "save/map/MapData.h"
#include "units/squad/TeamChar.h"
#include "world/finds/RandomEventManager.h"
#include "world/fog/FogManager.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"

COMPONENT(WorldMain);

namespace {

// The hooks are set when the program starts, before a world exists, so the one for the HUD has to
// ask for a world first.
[[maybe_unused]] const auto isWorldRunning = Hooks::IsWorldRunning = WorldMain::IsValid;
[[maybe_unused]] const auto updateHud = Hooks::UpdateHud = [] {
  if (WorldMain::IsValid()) WorldMain::Inst().UpdateUI();
};

void CreateManagers() {
  GameData::Create();
  Pool_World::Create();
  ObjectManager::Create();
  CharManager::Create();
  BgManager::Create();
  GameTimeManager::Create();
  FogManager::Create();
  InteractionManager::Create();
  BuffManager::Create();
}

// A walker that was being ridden when the game was left is ridden again.
void RemountGoliath(Vec3 pos) {
  const auto walker = USER::Data().GoliathNPCList.Find(&UserGoliathNPC::Ride, true);
  if (!walker) return;
  walker->SetZone(BgManager::Inst().CurMapID, pos);
  CharManager::LeaderInst()->RideGoliath(walker);
  UIWindowControl::This()->UpdateGoliath();
  CharManager::Inst().UpdateTeamFollow();
}

}  // namespace

void WorldMain::OnWake() {
  IsLoading = true;
  Singleton::OnWake();
}

void WorldMain::OnAwake() {
  FIRE_INFO::InitCache();
  PlayData::Inst().Init();
  SkeletonManager::UnloadAll();
  AtlasManager::Inst().Unload({"Opening", "UIShop"});
  StartLiveTime = Time::Now();
  GameTimeManager::time = 0;  // The first map and the saved buffs take their times before the clock is started.
  // The window manager may keep these functions longer than the scene lives, so the first one
  // holds a guarded reference and answers false once the world is gone.
  UIWindowManager::Inst().SetEscFunc([self = Ref(this)] { return self && self->BlockEsc(); },
                                     Bind(this, &WorldMain::OnEsc));
  // StartWorld_ reaches for ObjectManager, BgManager and others through Inst(), so they are
  // created before Join_ starts.
  CreateManagers();
  // This settles LastZoneID, which StartWorld_ loads.
  InitWorld();
  StartRoutine(Join_());
}

double WorldMain::TotalLiveTime() const { return Time::Now() - StartLiveTime; }

void WorldMain::InitWorld() {
  UserWorld& world = USER::Data().World;
  if (world.LastZoneID.empty()) return world.SetStarting();

  // Slot 0 belongs to those who stay in the basecamp, so members without health drop out of the
  // squad here.
  for (const auto& member : USER::GetMembers())
    if (member->HP == 0) member->TeamSlot = 0;
  USER::SortMembers();

  // The game was left between the leader's death and the choice of how to go on.
  const auto leader = USER::GetTeam(1);
  if (!leader || leader->HP > 0) return;
  USER::Tutorial().IsAfterFall() ? world.SetStarting() : world.SetBasecamp(HomeMapID());
}

std::string_view WorldMain::HomeMapID() { return USER::ConfirmStoryStep("M2001", eStoryStepState::End) ? "2" : "1"; }

// The achievements come last because they wait for the account service without a time limit. The
// world is playable by then, however long that takes.
Routine WorldMain::Join_() {
  co_await StartWorld_();
  co_await InitAchievements_();
}

Routine WorldMain::StartWorld_() {
  // The start counts as a move. That blocks the Esc key and holds back nightfall until EnterMap
  // calls Journey::Arrive.
  Journey start;
  start.Begin(eJourney::Move);
  UIWindowLoadingMain::Play();
  ObjectManager::Inst().InitCam();
  SoundManager::Inst().ResetSounds();
  USER::RestoreEventData();
  UserWorld& world = USER::Data().World;
  // A save may name a map that this version of the game doesn't have.
  if (!MapData::Load(world.LastZoneID))
    USER::Tutorial().IsAfterFall() ? world.SetStarting() : world.SetBasecamp(HomeMapID());
  InitChallenge(world.LastZoneID);
  // The answer is kept for EnterMap, which hands it to UpdateEliteMonster.
  IsFIrstEnterOnDay = world.EnterZone(world.LastZoneID);
  co_await BgManager::Inst().LoadMap_(MapData::Load(world.LastZoneID));
  co_await EndOfFrame();

  const Vec3 pos = world.LastPos;
  SetMapBounds();
  CameraFollow::Inst().SetPos(pos);
  co_await EndOfFrame();

  PlaceSquad(pos);
  co_await EndOfFrame();

  BeginPlay(pos);
  co_await EndOfFrame();

  CharRTManager::Inst().UpdateAll();
  EnterMap(true);
  MissionManager::Inst().ResumeMissions();
  // The game may have been left while Pell was still walking off.
  if (USER::ConfirmStoryStep("M1003", eStoryStepState::End)) GameUtil::PlayEvent(eEventType::Kill_Boss_AP);
  GameUtil::ResumeFirstLaunch();
  Event_EndingOlympus::Resume();
}

void WorldMain::PlaceSquad(Vec3 pos) {
  CharRTManager::Inst().InitTeams();
  CharManager& chars = CharManager::Inst();
  chars.CreateTeamChar();
  chars.CheckDrone();
  chars.MoveTeams(pos, true);
  BuffManager::Inst().Refresh();

  // Both cameras follow the leader, so the squad must have been created and moved to its place
  // above.
  Object* const leader = &chars.Leader->Trans();
  CameraFollow::Inst().SetPlayer(leader, true);
  MinimapCamera::Inst().SetPlayer(leader, true);
  MinimapCamera::UpdateMinMax();
  UIWindowManager::Show<UIWindowWorldMain>();
  UIWindowManager::Show<UIWindowWorldHud>();
  FogManager::Inst().Load(BgManager::RECT(), BgManager::Inst().CurMapID);
}

void WorldMain::BeginPlay(Vec3 pos) {
  BgManager::Inst().SetUpdate(true);
  BgManager::Inst().UpdateAll();
  // Init takes this moment as its starting point, so the time spent on building the first map
  // doesn't count as play.
  GameTimeManager::Inst().Init(Bind(this, &WorldMain::OnChangeDay));
  UIWindowManager::Show<UIWindowControl>();
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->Refresh();
  CharManager::Inst().SetAllUpdate(true);
  ++USER::Data().TotalPlayCount;
  IsStart = true;
  UIWindowLoadingMain::Stop();
  // This needs the control window shown above, since RemountGoliath uses UIWindowControl::This()
  // without a test.
  RemountGoliath(pos);
}

Routine WorldMain::InitAchievements_() {
  SocialServiceManager& account = SocialServiceManager::Inst();
  while (!account.IsLoadedAchievements) co_await NextFrame();
  for (const UserGoalData& goal : USER::Data().Goal.DataList) {
    const GoalInfo& data = *goal.Data();
    // A goal can be linked to two achievements, each with a level of its own. With link levels 3
    // and 5, a goal at level 4 reports only the first. Whatever has been reached is reported again
    // at every start of the world, so progress made before the service was ready isn't lost.
    if (goal.Level >= data.LinkLv() && !data.LinkID.Empty()) account.ReportProgress(data.LinkID(), 100);
    if (goal.Level >= data.LinkLv2() && !data.LinkID2.Empty()) account.ReportProgress(data.LinkID2(), 100);
  }
}

void WorldMain::SetEnterMapCallback(std::function<void()> callback) {
  // A move that is refused must not leave its callback to the one under way.
  if (!Journey::KeepsSquad()) EnterMapCallback = std::move(callback);
}

void WorldMain::EnterMap(bool enterZone) {
  // The move ends before anything else, so the steps below and the callback find the squad free. A
  // way home isn't a move and goes on, which is why the basecamp is tested against it below.
  Journey::Arrive();
  SpawnManager::Inst().UpdateNightSpawn();
  SpawnManager::Inst().UpdateHunterSpawn();
  CharManager::Inst().UpdateDayNight_WD(false);
  TargetManager::Inst().UpdateTargeting();
  if (GameUtil::IsBaseCamp() && Journey::Now() != eJourney::WayHome) OnBasecampEntered();
  // This has to be cleared before OnPlayNightVision, which returns at once during loading and
  // would leave its sound waiting.
  IsLoading = false;

  BgManager& map = BgManager::Inst();
  map.SetUpdate(true);
  map.ForceUpdate();
  map.UpdateAll();
  RandomEventManager::Inst().PlayTimer();
  CharManager::Inst().UpdateWeatherEffect();
  CharManager::Inst().UpdateEliteMonster(IsFIrstEnterOnDay);
  OnPlayNightVision();
  UpdateWorldMode();

  RefreshUI(enterZone);
  StartRoutine(ClearMemory_());
  // The field is emptied before the call. A callback that begins another move can therefore set a
  // new callback without having it wiped afterwards.
  if (const auto callback = std::exchange(EnterMapCallback, nullptr)) callback();
}

void WorldMain::OnBasecampEntered() {
  GameUtil::CheckTutorial(eTutorialType::Found_Basecamp);
  GameUtil::PlayEvent(eEventType::All_Member);
  if (USER::Data().World.GetSpawnedHunterCount() > 0) MissionManager::Inst().ShowMonologue("H0004");
}

void WorldMain::RefreshUI(bool enterZone) {
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) {
    status->Refresh();
    if (enterZone) status->ShowWeatherMsg(2);
  }
  if (UIWindowWorldHud* const menu = UIWindowWorldHud::Inst()) menu->Refresh();
  if (enterZone && UIWindowControl::This()) UIWindowControl::This()->UpdateTacticals();
}

Routine WorldMain::ClearMemory_() {
  // The wait lets the rest of the frame in which the map was entered run before memory is cleared.
  co_await EndOfFrame();
  Util::ClearMemory();
}

void WorldMain::UpdateUI() const {
  // The HUD has three states. It is hidden during WayHome and Scene. During Watch and Rest, or
  // while the choice after a defeat is open, it is shown but takes no touches. Otherwise, also
  // during a call or a move, it is shown and can be used.
  const eJourney journey = Journey::Now();
  const bool isAway = journey == eJourney::WayHome || journey == eJourney::Scene;
  SetActiveUI(!isAway);
  // Keys that are hidden take no touches anyway, and wouldn't hear of the change.
  if (isAway || UIWindow::IsCovered()) return;
  const bool isPlaying = journey != eJourney::Watch && journey != eJourney::Rest;
  SetEnableUI(isPlaying && GameOverState != eGameOverState::Start);
}

// Targeting and dialogs follow `active` alone. The three HUD windows also give way to any window
// that covers them, so they can be hidden while targeting goes on.
void WorldMain::SetActiveUI(bool active) {
  if (TargetManager::IsValid()) TargetManager::Inst().SetActive(active);
  UIWindowManager::Inst().EnabledUI(active && !UIWindow::TopWindow());
  UIWindowManager::Inst().EnabledDialog(active);

  const bool isShown = active && !UIWindow::IsCovered();
  Util::SetActive(UIWindowControl::This(), isShown);
  Util::SetActive(UIWindowWorldHud::Inst(), isShown);
  Util::SetActive(UIWindowWorldMain::Inst(), isShown);
}

void WorldMain::SetEnableUI(bool enabled) {
  UIWindowControl::SetEnable(enabled);
  UIWindowWorldHud::SetEnable(enabled);
  UIWindowWorldMain::SetEnable(enabled);
}

// The menu could save, or move the squad, in the middle of a journey.
bool WorldMain::BlockEsc() const {
  // A missing or dead leader blocks the key as well, so the menu can't open before the squad has
  // been created or while the leader lies dead.
  const TeamChar* const leader = CharManager::LeaderInst();
  return IsClear || Journey::KeepsSquad() || UIWindowScene::BlocksEsc() || !leader || !leader->IsLive();
}

void WorldMain::OnEsc() {
  if (UIWindowWorldHud* const menu = UIWindowWorldHud::Inst()) menu->OnPause();
}
