/*
 * Stages the last stand of a lone fighter, shows the ending and then puts the player's squad back.
 * Play_ runs the stages in order: the way back to the room if needed, the battle, the ending
 * window and the restoration. They are tied together by the save: OnBeforeBattle stores a snapshot
 * before it changes anything, and OnEnd restores from it before the squad is built again.
 * ShowSavedSquad builds whoever the save lists at that moment, so the save must be changed before
 * it is called.
 */
#include "flow/story/events/Event_EndingOlympus.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Landing.h"
#include "combat/spawning/SpawnManager.h"
#include "core/math/Chance.h"
#include "core/object/LoadResource.h"
#include "core/text/Cells.h"
#include "data/GameType.h"
#include "data/monsters/MonsterInfo.h"
#include "flow/start/GameCtrl.h"
#include "flow/story/Staging.h"
#include "flow/story/scenes/UIWindowEndingOlympus.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "units/enemy/EnemyChar.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/pickups/DropItemBox.h"

COMPONENT(Event_EndingOlympus);

namespace {

constexpr std::string_view Steward = "M90010", Usher = "M92010", HarbourGreen = "Zone_KX01Y02",
                           KeepersRoom = "Zone_O_X01Y02";
constexpr std::string_view BegunStep = "Ending_Begun";
constexpr Vec3 FighterPos{-4, 7}, WavePos{-1, 7}, OxShed{-4.6f, 5.1f};
constexpr int FighterHP = 99'999'999;
constexpr float WavesTime = 10, WaveInterval = 2, LastStandTime = 5, FallTime = 4, SlowMotion = 0.3f;

// Must be taken while the squad and the options are still the player's own. It lists the start
// character for a reset, because the battle overwrites her slot and HP, and keeps the damage
// display, which is switched off for the scene.
UserEventRestoreData Snapshot() {
  UserEventRestoreData before{.Valid = true,
                              .ResetChars = {std::string(GameType::StartCharID)},
                              .Teams = {},
                              .IsDmgDisplay = USER::Option().IsDmgDisplay,
                              .ClearZoneDataID = BgManager::Inst().CurMapID,
                              .MoveZoneDataID = std::string(HarbourGreen),
                              .MoveZonePos = Extension::ToData(Vec3(), 2)};
  for (const Saved<UserChar>& member : USER::GetTeams()) before.Teams.push_back(member->CharID);
  return before;
}

void SendOxHome(TeamChar& leader) {
  const Saved<UserGoliathNPC> ox = leader.UserGoliathData;
  CharRTManager::Inst().Remove(ox->ID);
  // The ox is given a place at the shed, not where the leader stands, so it doesn't stay behind in
  // the Keeper's room.
  ox->OnQuit(GameUtil::SecondBasecamp.ZoneDataID, OxShed, leader.IsFlip());
  leader.QuitGoliath();
  UIWindowControl::This()->UpdateGoliath();
}

// The squad is made anew, so both cameras have lost whom they followed.
void ShowSavedSquad() {
  CharManager& chars = CharManager::Inst();
  chars.CreateTeamChar();
  chars.SetEnableTeams(true);
  CameraFollow::Inst().SetPlayer(&chars.Leader->Trans(), true);
  MinimapCamera::Inst().SetPlayer(&chars.Leader->Trans(), true);
}

}  // namespace

void Event_EndingOlympus::Create() { Util::LoadResource("Event/Event_EndingOlympus"); }

// The scene is due once the Keeper has fallen and until BegunStep is saved. After that the stored
// snapshot takes over, and the battle isn't begun a second time.
void Event_EndingOlympus::Resume() {
  if (USER::Event().IsDone(eEventType::Kill_MrX) && !USER::ConfirmStoryStep(BegunStep, eStoryStepState::End)) Create();
}

void Event_EndingOlympus::Play() { StartRoutine(Play_()); }

Routine Event_EndingOlympus::Play_() {
  Journey scene;
  co_await Staging::AwaitWorld_(scene);
  if (BgManager::Inst().CurMapID != KeepersRoom) co_await GoBack_();
  SoundManager::Inst().PlayBGM("S_BGM_Citadel");
  UIFade::Set(eFadeType::Out, 0.5f);
  co_await RealSeconds(1);
  co_await PlayBattle_();
  co_await PlayCutScene_();
  scene.End();
  OnEnd();
  BgManager::Inst().ReloadBGM();
  Host().Destroy();
}

// A room is built at once, so nobody sees more of the way back than the dark.
Routine Event_EndingOlympus::GoBack_() {
  co_await Staging::WaitFade_(eFadeType::Out, 0.5f);
  co_await WorldMain::Inst().MoveMap_(std::string(KeepersRoom), BgManager::Inst().CurMapID, false,
                                      [] { return FighterPos; });
}

void Event_EndingOlympus::OnBeforeBattle() {
  CharManager& chars = CharManager::Inst();
  // The snapshot and the step are written first, so that a game left at any later moment of the
  // scene has a squad to return to.
  USER::Event().RestoreData = Snapshot();
  USER::Story().SaveStoryStep(BegunStep, eStoryStepState::End);
  if (chars.Leader->IsRidingGoliath()) SendOxHome(*chars.Leader);
  // The list is emptied before the boxes are removed, so nothing that Remove does to it can upset
  // this loop.
  for (DropItemBox* const loot : std::exchange(BgManager::Inst().DropItems, {}))
    if (loot) loot->Remove();
  USER::Option().IsDmgDisplay = false;
  ClearEnemys();
  chars.DespawnAllTeams();

  const Saved<UserChar> voss = USER::GetChar(GameType::StartCharID);
  voss->TeamSlot = 1;
  // So much HP that the mobs can't end the battle early; PlayBattle_ decides when she falls. Slot
  // and HP are set before ShowSavedSquad, which builds her from the save.
  voss->HP = FighterHP;
  ShowSavedSquad();
  chars.Leader->SetPos(FighterPos);
  chars.Leader->SetFlip(true);
  chars.Leader->CharCommonData->ResistKnockBack = 1;  // Rockets would push her through the papers behind her.
  CameraFollow::ForceUpdate();

  SpawnMob(Steward, {2, 8}, chars.Leader);
  SpawnMob(Usher, {0, 8}, chars.Leader);
  SpawnMob(Steward, {1, 7}, chars.Leader);
}

Routine Event_EndingOlympus::PlayBattle_() {
  OnBeforeBattle();
  co_await Staging::WaitFade_(eFadeType::In, 1);
  const LifeRef<TeamChar> fighter = CharManager::Inst().Leader;
  const RoutineHandle fighting = StartRoutine(PlayBattlePan_(fighter));
  // Waves come at about 2, 4, 6 and 8 seconds; the loop ends at 10, before a fifth. Since
  // sinceWave starts again from zero, what a frame ran over is dropped and each wave slips a
  // little later. A long frame still brings only one mob.
  for (float elapsed = 0, sinceWave = 0; elapsed < WavesTime; elapsed += Time::Delta(), sinceWave += Time::Delta()) {
    if (sinceWave >= WaveInterval) {
      sinceWave = 0;
      SpawnMob(Steward, WavePos + Util::RandPos(2, 1), fighter);
    }
    co_await NextFrame();
  }
  co_await Seconds(LastStandTime);

  // Stopped before the fall, or the routine would have her attack again in the next frame.
  fighting.Stop();
  fighter->PlayFakeInjury();
  fighter->HP = 0;  // Nobody shoots at her any more, and she turns to nobody.
  GameCtrl::SetTimeScale(SlowMotion);
  co_await Staging::WaitFade_(eFadeType::Out, FallTime);
  // Normal speed returns only once the screen is dark, so the change isn't seen.
  GameCtrl::SetTimeScale(1);
  fighter->SetTarget(nullptr);
  ClearEnemys();
  CharManager::Inst().DespawnAllTeams();
}

Routine Event_EndingOlympus::PlayBattlePan_(TeamChar* fighter) {
  // Tries an attack every frame and reloads when none comes of it. The plain pointer is used only
  // while the LifeRef still holds her.
  for (const LifeRef<TeamChar> alive = fighter; alive; co_await NextFrame())
    if (!fighter->Atk()) fighter->ReloadAI();
}

Routine Event_EndingOlympus::PlayCutScene_() {
  // The reference empties when the window is gone. It is looked at every half second, so the
  // routine may go on that much later.
  const Ref<UIWindow> window = UIWindowManager::Show<UIWindowEndingOlympus>();
  while (window) co_await RealSeconds(0.5);
}

void Event_EndingOlympus::OnEnd() {
  // The save comes first: the squad is built from it, and the zone and position for the move below
  // are read from it too.
  USER::RestoreEventData();
  ShowSavedSquad();
  UIWindowControl::This()->UpdateTeams();
  UIFade::Set(0);
  const UserWorld& world = USER::Data().World;
  WorldMain::Inst().MoveMap(world.LastZoneID, world.LastPos, true);
}

void Event_EndingOlympus::ClearEnemys() {
  // Walks a copy, because DeleteChar takes characters out while the loop runs. Squad members and
  // whoever isn't hostile are left alone.
  for (BaseChar* const c : std::vector(CharManager::Inst().CharList)) {
    auto* const enemy = dynamic_cast<EnemyChar*>(c);
    if (!enemy || enemy->IsMember() || !enemy->IsEnemy()) continue;
    if (enemy->UserData) enemy->UserData->OnDie();
    CharManager::DeleteChar(enemy);
  }
}

// Gives null when nothing could be spawned. The effect of arrival is optional, and the mob is set
// up the same without it.
BaseChar* Event_EndingOlympus::SpawnMob(std::string_view mobID, Vec3 pos, BaseChar* target) {
  BaseChar* const mob =
      SpawnManager::Inst().SpawnRealtimeMob(mobID, MONSTER_INFO::GetLv(mobID), pos, true, eSpawnEffectType::None);
  if (!mob) return nullptr;
  if (PlayEffect* const arrival = PlayEffect::Create("ASkill_Bonnie_Buff_01", 1, ObjectManager::Node()))
    arrival->SetScale(2)->SetFollow(mob, true, false);
  mob->SetFlip(false);
  mob->SetTarget(target);
  return mob;
}
