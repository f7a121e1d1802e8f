/*
 * Takes the squad from defeat back into play. GameOver charges the penalty and starts the slowed,
 * delayed window. After that GetUp restores everybody on the spot, or GoBasecamp_ travels home,
 * shows the leader limping in and hands over to ComeBaseCamp. GameOverState links these steps,
 * since a window still waiting gives up once the state is no longer Start. Each way out must also
 * set the time scale back to 1. GameOverPenaltyMsg waits from the defeat until the squad has
 * arrived in camp.
 */
#include "combat/character/BuffManager.h"
#include "combat/objects/MinimapCamera.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Salvage.h"
#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "core/util/Collections.h"
#include "data/GameColor.h"
#include "data/GameType.h"
#include "data/items/ItemInfo.h"
#include "data/zones/ZoneInfo.h"
#include "flow/start/GameCtrl.h"
#include "flow/world/WorldMain.h"
#include "hud/control/UIWindowControl.h"
#include "hud/menu/UIWindowGameOver.h"
#include "hud/menu/UIWindowWorldHud.h"
#include "hud/minimap/UIItemMinimap.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIFade.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "units/support/TeamDrone.h"
#include "world/gates/GateManager.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/NPC.h"

namespace {

constexpr float SlowMotion = 0.6f;
constexpr int PenaltyFromLevel = 6;
constexpr float InvincibleTime = 3;
constexpr Vec2 CrashSite{-59.2f, 0.1f};
constexpr int CrashMonologues = 13;

// The last steps of a beaten leader into his basecamp.
struct WalkHome {
  Vec2 Start, End;
  float Time;
};
// The first covers three units in three seconds, the second half a unit in one and a half.
constexpr WalkHome FirstCampWalk{{11, -2.7f}, {8, -2.7f}, 3}, SecondCampWalk{{0, -5}, {0, -4.5f}, 1.5f};

// A few per cent of what the bag holds of the item: at least one, and at most half a stack.
int PenaltyCount(const UserItemData& item) {
  const int total = USER::Inventory().GetTotalCount(item.ID, eStorageType::Inventory);
  // The outer max matters for small stacks: std::clamp needs an upper bound that isn't below its
  // lower one.
  const int most = std::max(1, RoundToInt(item.Data()->StackMax() * 0.5));
  const int count = std::clamp(RoundToInt(Random::Range(0.05f, 0.15f) * static_cast<float>(total)), 1, most);
  // The share is reckoned over all of this ID in the bag, but what drops has one quality. With 200
  // held, a roll of 0.1 asks for 20. A StackMax of 30 cuts that to 15, and if 4 are of this
  // quality, 4 go.
  return std::min(count, USER::Inventory().GetTotalCount(item.ID, item.Quality()));
}

// The dead get their invincible time through OnRevive, the living through a call of its own after
// healing.
void Restore(BaseChar& c) {
  if (!c.IsLive()) {
    c.OnRevive(1, InvincibleTime, 0.1f);
    return;
  }
  c.RecoveryHP(1.f);
  c.RecoveryBlockPoint(1);
  c.SetInvincible(InvincibleTime);
}

void SetEnableNPCs(bool enabled) {
  for (NPC* const npc : BgManager::Inst().Npcs)
    if (npc) npc->SetEnable(enabled);
}

void ShowLeaderAlone(TeamChar& leader) {
  // The loop runs over a copy of the list, so a change to Teams during the calls can't upset it.
  for (TeamChar* const member : std::vector(CharManager::Inst().Teams)) member->SetEnableChar(member == &leader);
  leader.SetFlip(false);
  leader.ResetAim();
  leader.RecoveryHP(GameType::GameOverRecoveryRatio);
  leader.Play("1HW_Gun/1HW_S_Run", leader.AnimTrackBase(), true);
}

Routine Limp(Ref<TeamChar> leader, WalkHome walk) {
  // The position comes from the share of time gone by, not from adding steps, so the pace doesn't
  // depend on the frame rate. Halfway through the first walk, x is 11 - 3 * 0.5 = 9.5.
  for (float elapsed = Time::Delta(); elapsed <= walk.Time; elapsed += Time::Delta()) {
    leader->SetPos(walk.Start + (walk.End - walk.Start) * (elapsed / walk.Time));
    co_await NextFrame();
  }
  leader->Play(eAnimClipType::Dying, leader->AnimTrackBase(), true, 0.3f);
}

}  // namespace

void WorldMain::GameOver(float delay) {
  // This has to be set before the routine starts, because ShowGameOver_ compares it after its
  // wait.
  GameOverState = eGameOverState::Start;
  GateManager::Inst().Stop();
  OnGameOverPenalty();
  UpdateUI();
  StartRoutine(ShowGameOver_(delay));
}

Routine WorldMain::ShowGameOver_(float delay) {
  // The routine doesn't undo this itself; ResumePlay or GoBasecamp_ does.
  GameCtrl::SetTimeScale(SlowMotion);
  co_await Seconds(delay);
  // A scene of the story may have put the squad back on its feet meanwhile.
  if (GameOverState == eGameOverState::Start) UIWindowManager::Show<UIWindowGameOver>();
}

void WorldMain::OnGameOverPenalty() {
  // Someone who got up on the spot never saw the last message, and it must not turn up after a
  // later defeat.
  GameOverPenaltyMsg.clear();
  // At a highest level of 5 nothing is lost; from 6 on there is a penalty.
  if (USER::GetMaxCharLv() < PenaltyFromLevel || USER::Tutorial().IsAfterFall()) return;
  // This is a copy, so the filter below takes nothing out of the bag itself.
  auto candidates = USER::Inventory().Datas;
  std::erase_if(candidates, [](const auto& item) { return !item->Data()->IsFailDrop || !item->IsInInventory(); });
  const auto item = Util::Rand(candidates);
  if (!item) return;

  const int count = PenaltyCount(*item), quality = item->Quality(), upgrade = item->Upgrade();
  GameUtil::DropItem(CharManager::LeaderPos(), item->ID, quality, upgrade, count, true);
  const std::string lost = Format("{0}x{1}", ITEM_INFO::GetName(item->Data(), quality, upgrade), count);
  const Color grade = GameColor::GetGrade(item->Data()->ItemGrade(), false);
  GameOverPenaltyMsg = STRING::GetFormat("TXT_MSG_GAME_OVER_PANALTY", Extension::GetColorText(lost, grade));
}

// Leaving the Start state also calls off a game over window that is still waiting for its delay.
void WorldMain::ResumePlay(eGameOverState state) {
  GameOverState = state;
  GameCtrl::SetTimeScale(1);
  UpdateUI();
}

// The flag in the save is cleared here alone; whoever calls GetUp directly leaves it as it is.
void WorldMain::Revival() {
  USER::Data().IsRevive = false;
  GetUp();
}

void WorldMain::GetUp() {
  UIWindowManager::Close<UIWindowGameOver>();  // A scene gets the leader up without a choice.
  ResumePlay(eGameOverState::Revive);
  // Both the fallen and those still standing are restored, at a ratio of 1 instead of the
  // GameOverRecoveryRatio used in camp.
  for (TeamChar* const member : std::vector(CharManager::Inst().Teams)) Restore(*member);
  if (TeamDrone* const walker = CharManager::Inst().GetDroneBF()) Restore(*walker);
  SoundManager::Inst().PlaySound("S_UI_RECOVER");
}

void WorldMain::Starting() {
  if (!USER::Tutorial().IsAfterFall()) return;
  ResumePlay(eGameOverState::None);
  TeamChar& leader = *CharManager::Inst().Leader;
  leader.OnRevive(1, 0, 0);
  CharManager::Inst().MoveTeams(CrashSite, false);
  leader.SetFlip(true);
  leader.AdjustPos();
  // The views are forced after the move, as before it they would still go by the old place.
  CameraFollow::ForceUpdate();
  MinimapCamera::ForceUpdate();
  BgManager::Inst().ForceUpdate();
  SoundManager::Inst().PlaySound("S_UI_RECOVER");
}

// Shares its condition and the leader's revival with Starting, but goes straight to the camp and
// hands out what the skipped scene would leave behind: the mission and the monologues.
void WorldMain::EventSkip() {
  if (!USER::Tutorial().IsAfterFall()) return;
  ResumePlay(eGameOverState::None);
  CharManager::Inst().Leader->OnRevive(1, 0, 0);
  MissionManager::Inst().AcceptMission("M0000");
  // Runs through the keys Start001 to Start013.
  for (int n = 1; n <= CrashMonologues; ++n)
    Extension::AddConfirm(USER::Data().MonologueList, Format("Start{0:D3}", n));
  // With a zero direction the squad arrives exactly at the link of the gate that leads back here,
  // or at the origin if there is no such gate.
  MoveMap(ZONE_INFO::GetBasecamp("1")->ZoneDateID(), BgManager::Inst().CurMapID, Vec3());
}

void WorldMain::GoBasecamp() {
  // This must read CurMapID now, while it still names the map of the defeat.
  USER::Data().World.ResetBossMap(BgManager::Inst().CurMapID);
  GameOverState = eGameOverState::None;
  GoBaseCampCoroutine = StartRoutine(GoBasecamp_());
}

Routine WorldMain::GoBasecamp_() {
  // One journey spans the whole way home. Unlike Travel_, which drops a refused request, this one
  // asks again in each frame until it may begin.
  Journey home;
  while (!home.Begin(eJourney::WayHome)) co_await NextFrame();
  GameCtrl::SetTimeScale(1);
  UIWindowManager::Inst().ClearWindow();
  // With None as the old mode, the next UpdateWorldMode sees a change if the zone has any other
  // mode, and then sets up the windows shown anew below.
  CurWorldMode = eWorldMode::None;
  UIWindowManager::Show<UIWindowWorldMain>();
  UIWindowManager::Show<UIWindowWorldHud>();
  UIWindowManager::Show<UIWindowControl>();
  UpdateUI();
  UIFade::Set(eFadeType::Out, 0.5f);
  co_await RealSeconds(1);

  const std::string_view mapID = HomeMapID();
  const WalkHome walk = mapID == "1" ? FirstCampWalk : SecondCampWalk;
  // MoveMap_ is awaited directly, since Travel_ would begin a journey of its own. The arrival is
  // the start of the walk, so Limp takes over without a jump.
  co_await MoveMap_(ZONE_INFO::GetBasecamp(mapID)->ZoneDateID(), BgManager::Inst().CurMapID, false,
                    [walk] { return Vec3(walk.Start); });

  UIFade::Set(1);  // the loading screen has lifted the cover
  USER::Data().World.SetBasecamp(mapID);
  BuffManager::Inst().RemoveAllBuff();
  SetEnableNPCs(false);
  ShowLeaderAlone(*CharManager::Inst().Leader);
  co_await RealSeconds(0.1f);

  UIFade::Set(eFadeType::In, 1);
  co_await Limp(CharManager::LeaderInst(), walk);
  co_await RealSeconds(1);
  UIFade::Set(eFadeType::Out, 1);
  // The wait outlasts the fade by half a second, so the change from the lone leader to the whole
  // squad happens under cover.
  co_await RealSeconds(1.5f);

  SetEnableNPCs(true);
  home.Begin(eJourney::Rest);
  ComeBaseCamp();
  co_await RealSeconds(0.3f);
  UIFade::Set(eFadeType::In, 1);
  co_await Until([] { return !UIFade::Playing(); });
  home.End();
  // The exchange empties the message, so it is shown once.
  if (!GameOverPenaltyMsg.empty()) NOTICE::Show(std::exchange(GameOverPenaltyMsg, {}));
  OnBasecampEntered();
}

void WorldMain::ComeBaseCamp() {
  CharManager& chars = CharManager::Inst();
  chars.Leader->OnRevive(GameType::GameOverRecoveryRatio, 0, 0);  // Death had taken his aim.
  for (TeamChar* const member : std::vector(chars.Teams)) {
    member->SetEnableChar(true);
    member->EndRecovery();
    member->RecoveryHP(GameType::GameOverRecoveryRatio);
    member->ResetChar();
    member->Look({1, 0});
    member->ResetAim();
  }
  if (TeamDrone* const walker = chars.GetDroneBF()) walker->UpdateHP(true, true);

  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->Refresh();
  UIWindowControl::This()->UpdateTacticals();  // A way out of a house renews no keys, and these are new.
  // Everybody is enabled and reset before being moved, and the camera follows last.
  chars.MoveTeams(USER::Data().World.LastPos, false);
  CameraFollow::ForceUpdate();
}
