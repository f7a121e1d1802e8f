/*
 * Plays the take-off of the Goose as several routines side by side: bombs, camera, flight and the
 * fade to the ending. FadeOut_ sets the length, for Play_ waits for it alone before it moves the
 * squad and destroys the event. The routines share Aircraft, which may be empty or vanish, and the
 * times in the fields, so a change to one time shifts the flight, the bombs and the fade against
 * each other.
 */
#include "flow/story/events/Event_M1004.h"

#include "combat/objects/MinimapCamera.h"
#include "combat/objects/ObjectManager.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Landing.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "core/object/LoadResource.h"
#include "data/GameType.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Time.h"
#include "flow/story/Staging.h"
#include "flow/story/scenes/UIWindowEnding.h"
#include "flow/world/WorldMain.h"
#include "presentation/camera/CameraFollow.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/UIWindowManager.h"
#include "units/squad/TeamChar.h"
#include "world/map/BgManager.h"
#include "world/npcs/NPC.h"
#include "world/npcs/NPCAnim.h"

COMPONENT(Event_M1004);

namespace {

constexpr Vec3 Runway{25, 0}, Seedbeds[] = {{-8.11f, 7.45f}, {1.94f, 7.45f}, {11.74f, 7.45f}};
constexpr Vec2 CarpetMin{-10, 8}, CarpetMax{14, 15};
constexpr Vec3 Arrival{11, -1.8f};
constexpr float LiftOffTime = 1.3f, FadeTime = 0.5f;
constexpr float WidestRange = 800, MinimapSize = 20;

void LetCamerasFollow(Object& target, bool snap, Vec3 offset) {
  MinimapCamera::Inst().SetPlayer(&target, snap);
  CameraFollow::Inst().SetPlayer(&target, snap);
  CameraFollow::Inst().Offset = offset;
}

// The fade takes half a second and the wait a whole one, which leaves half a second of rest after
// each.
Routine Fade(eFadeType type) {
  UIFade::Set(type, FadeTime);
  co_await Seconds(1);
}

}  // namespace

void Event_M1004::Create() { Util::LoadResource("Event/Event_M1004"); }

// The bombs are meant for this map, so the squad mustn't leave it before the first frame.
void Event_M1004::OnWake() { Staging::TakeWorld(scene_); }

void Event_M1004::Play() {
  CharManager::Inst().SetEnableTeams(false);
  const auto& npcs = BgManager::Inst().Npcs;
  const auto goose = std::ranges::find(npcs, GameType::NPCID_C17, [](const NPC* npc) { return npc->GetNPCID(); });
  // Stays empty if the Goose isn't on this map. The camera and both flight routines then return
  // without doing anything, while the bombs and the ending go on.
  if (goose != npcs.end()) Aircraft = goose->Get();
  StartRoutine(Play_());
}

Routine Event_M1004::Play_() {
  // The bombs count from here, the flight only from the end of MoveCam_, 2 seconds later. With the
  // default times the aimed bombs fall at 6, 7 and 8 seconds, the Goose rolls from 2 to 9.5, and
  // the screen starts to darken at 9.
  StartRoutine(Bomb_());
  StartRoutine(RandBomb_());
  co_await MoveCam_();
  StartRoutine(MoveAircraft_());
  StartRoutine(MoveEndAircraft_());
  co_await FadeOut_();
  OnEnd();
  Host().DestroyNow();
}

Routine Event_M1004::MoveCam_() {
  if (!Aircraft) co_return;
  LetCamerasFollow(Aircraft->Trans(), false, {2, 5});
  MinimapCamera::Inst().Cam->HalfHeight = MinimapSize;
  ObjectManager::Inst().OnChangeRange(WidestRange);
  co_await Seconds(2);
}

Routine Event_M1004::MoveAircraft_() {
  // Looked at again in the loop below, since the Goose may go during any of the waits.
  if (!Aircraft || !Aircraft->GetAnim()) co_return;
  const Vec3 from = Aircraft->Trans().Position();
  Aircraft->GetAnim()->Play("Run");
  SoundManager::Inst().PlayLoopSound("S_ROTORS", Aircraft->Trans(), MoveTime);
  for (float elapsed = 0; elapsed <= MoveTime && Aircraft; elapsed += Time::Delta()) {
    // Reckoned from the starting point each time, so frame lengths add no error. Where the curve
    // gives 0.5, the Goose is 12.5 units along the runway of 25.
    const Vec3 pos = from + Runway * Clamp01(MoveCurve.At(elapsed / MoveTime));
    Aircraft->Trans().Position(pos);
    Aircraft->GetAnim()->SetSortingOrder(GameUtil::CalSortingOrder(pos));
    co_await NextFrame();
  }
}

Routine Event_M1004::MoveEndAircraft_() {
  // With the default time the last part of the run begins at 6.2 seconds.
  co_await Seconds(MoveTime - LiftOffTime);
  if (Aircraft && Aircraft->GetAnim()) Aircraft->GetAnim()->PlayOnce("Run_end");
}

Routine Event_M1004::Bomb_() {
  co_await Seconds(BombWaitTime);
  for (const Vec3 target : Seedbeds) {
    co_await PlayBomb_("EXPLOSION_HG", target, 7, BombDelayTime);
    // Looked up only after the blast, so whoever stands within reach at that moment is removed,
    // and the bed stays until its bomb has fallen.
    for (BaseChar* const bed : CharManager::Inst().FindList(target, 1, eMonsterCamp::PC)) CharManager::DeleteChar(bed);
  }
}

Routine Event_M1004::RandBomb_() {
  // Waits until the first aimed bomb falls; the carpet then follows at 0.2 seconds a bomb, which
  // is the delay inside PlayBomb_.
  co_await Seconds(BombWaitTime + BombDelayTime);
  // This has no end of its own and runs until the event is destroyed, behind the ending window
  // too.
  for (;;) {
    const Vec3 pos = Util::RandPos(CarpetMin, CarpetMax);
    co_await PlayBomb_(Util::RandParams("EXPLOSION_BIG", "EXPLOSION_FIRE"), pos, 1, 0.2f);
  }
}

Routine Event_M1004::PlayBomb_(std::string_view effectName, Vec3 pos, float scale, float delay) {
  co_await Seconds(delay);
  PlayEffect::Create(effectName, 2, pos, scale);
  // The carpet goes on behind the picture of the ending, where nobody is to hear it any more.
  if (!UIWindowManager::IsShow<UIWindowEnding>()) SoundManager::Inst().PlaySound("S_WP_ALL_EXPLO", pos);
  CameraEffector::Play(eCameraEffectType::Shake, 5, 0.1f);
}

Routine Event_M1004::FadeOut_() {
  // Begins half a second before the run is over, so the dark is complete just as the Goose reaches
  // the end. The window is opened and closed only in the dark.
  co_await Seconds(MoveTime - FadeTime);
  co_await Fade(eFadeType::Out);
  UIWindowManager::Show<UIWindowEnding>();
  co_await Fade(eFadeType::In);
  co_await Staging::WaitDialogue_(UIWindowEnding::DialogueID);
  co_await Fade(eFadeType::Out);
  UIWindowManager::Close<UIWindowEnding>();
}

// The move to Third Post lifts the cover and brings the controls back.
void Event_M1004::OnEnd() {
  // Undoes the hiding in Play, before the cameras are given back to the leader.
  CharManager::Inst().SetEnableTeams(true);
  scene_.End();
  WorldMain::Inst().MoveMap(GameUtil::SecondBasecamp.ZoneDataID, Arrival, false);
  LetCamerasFollow(CharManager::Inst().Leader->Trans(), true, {0, 0.5f});
}
