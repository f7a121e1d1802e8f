/*
 * Turns the stick, taps and the control button into the leader's walking, shooting and
 * interactions. OnFrame moves him first, then fires, then decides from his surroundings what the
 * button means, and last adapts its key. OnControl merely notes a press while the button shoots,
 * and UpdateFire reads that note in the next frame; an interaction starts directly when the button
 * is released. CurControlType, IsPressShoot and Power link these steps, and ReleaseInput clears
 * the last two when control is taken away.
 */
#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Interaction.h"
#include "core/view/Cameras.h"
#include "core/view/Layout.h"
#include "data/GameColor.h"
#include "data/texts/SpriteInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/Button.h"
#include "engine/ui/Shortcut.h"
#include "hud/control/MobileJoystick_UI.h"
#include "hud/control/UIWindowControl.h"
#include "hud/dialogs/ChatDialog.h"
#include "hud/popups/UIPopupGathering.h"
#include "presentation/camera/TouchUtil.h"
#include "save/facade/USER.h"
#include "units/squad/TeamChar.h"
#include "world/finds/GatheringObject.h"
#include "world/gates/GateManager.h"
#include "world/interaction/InteractionManager.h"
#include "world/interaction/InteractionObj.h"
#include "world/missions/MissionManager.h"

namespace {

constexpr float IconSide = 90;
// A leader who breaks off an interaction by shooting waits this many seconds before the attack.
constexpr float DelayAfterInteraction = 0.1f;
constexpr float BetweenTaps = 0.5;  // Whoever taps a key quickly comes back to it within so many seconds.
constexpr std::string_view FishingSprite = "UI_Icon_W_Fishing_1";

// The position is set on each call, so the shift of the fishing icon doesn't stick to the next
// one.
void ShowIcon(UiImage& icon, std::string_view sprite, Color color, Vec2 at = {}) {
  SPRITE_INFO::SetSprite(&icon, sprite);
  icon.Tint = color;
  icon.Area().AnchoredPosition(at);
}

bool IsInGateArea(const TeamChar& leader) {
  const Vec3 at = leader.Trans().Position();
  return GateManager::Inst().IsInBounds(at.x, at.y);
}

}  // namespace

void UIWindowControl::OnFrame() {
  TeamChar* const leader = LeaderInst();
  if (!inputOn_ || !leader) return;
  // A stunned leader neither shoots nor gets a new control type, so the rest of the frame is
  // skipped.
  if (leader->IsSturn()) return StopLeader();
  if (leader->Pathfinder && leader->Pathfinder->CanMove)
    MoveToTap(*leader);
  else
    UpdateMove(*leader);
  // Fire goes by the control type of the frame before. UpdateKeys must follow UpdateControlType,
  // as it reads the new one.
  UpdateFire(*leader);
  UpdateControlType(*leader);
  UpdateKeys();
}

void UIWindowControl::MoveToTap(TeamChar& leader) {
  Vec2 position;
  int finger = 0;
  if (TouchUtil::GetCur(position, finger)) leader.MoveAI(Util::ScreenToWorldPoint(position));
}

void UIWindowControl::UpdateMove(TeamChar& leader) {
  if (!leader.IsUpdate || IsFishing()) return;
  Power = MoveCtrl->Power > 0 ? 1 : 0;  // Whoever lets go on the way to another map is standing already.
  if (Power > 0) {
    // Power is only 0 or 1, but the stick's own strength sets the pace: a direction of length 1 at
    // strength 0.5 gives 0.5.
    const Vec2 move = MoveCtrl->Direction * MoveCtrl->Power;
    leader.Move(move, move.Length());
    CheckLoading(leader);
  } else if (leader.IsMoving) {
    leader.StopMove();
    // Whoever stops inside a gate's area doesn't set off the events of the place.
    if (!IsInGateArea(leader)) leader.OnEventArea();
  }
}

// Walking breaks off whatever needs the leader to stand still.
void UIWindowControl::CheckLoading(const TeamChar& leader) {
  // Steps within the gate's area don't interrupt its loading; leaving the area does.
  if (GateManager::Inst().IsLoading() && !IsInGateArea(leader)) GateManager::Inst().Stop();
  InteractionManager::Inst().StopAll(true);
  isShowInteractionPopup_ = false;
}

// Nobody asks the stick from now on, so a leader who is walking would go on walking on the spot.
void UIWindowControl::StopLeader() {
  // Only the first call after a walk does anything, since Power is 0 from then on.
  if (std::exchange(Power, 0) == 0) return;
  if (TeamChar* const leader = LeaderInst(); leader && leader->IsMoving) leader->StopMove();
}

void UIWindowControl::ReleaseInput() {
  IsPressShoot = false;
  // UpdateFire normally rewrites this flag, but it doesn't run while input is off, so the leader
  // would keep the trigger pulled.
  if (TeamChar* const leader = LeaderInst()) leader->IsPressShoot = false;
  MoveCtrl->ResetMoveTouch();
  StopLeader();
}

// With the automatic option on, a target is enough and no press is needed.
bool UIWindowControl::ConfirmAuto() const {
  const TeamChar* const leader = LeaderInst();
  return USER::Option().IsAuto && leader && leader->IsTargetOn();
}

bool UIWindowControl::ConfirmPressShoot() const {
  return CurControlType == eControlType::Shoot && (IsPressShoot || ConfirmAuto());
}

void UIWindowControl::UpdateFire(TeamChar& leader) {
  if (ConfirmPressShoot()) {
    // The wish to shoot counts, even during a reload. OnSquadHurt measures from this time.
    lastFire_ = Time::Now();
    HoldsFire(false);
  }
  leader.IsPressShoot = leader.IsUpdate && ConfirmPressShoot() && !IsReload();
  if (!leader.IsPressShoot) return leader.StopAtk();
  if (InteractionManager::Inst().StopAll(false)) leader.SetAtkDelay(DelayAfterInteraction);
  // An attack that fails for want of ammunition starts the reload by itself.
  if (!leader.Atk() && leader.IsNeedReload()) OnReload();
}

void UIWindowControl::UpdateControlType(TeamChar& leader) {
  const InteractionObj* const near = InteractionManager::Inst().NearObj;
  // Going from an ordinary object to one of a mission may leave the type unchanged, yet the icon
  // needs another colour. So the change is passed on to force a redraw.
  const bool isMission = near && near->IsMission(), hasNewColor = std::exchange(isMission_, isMission) != isMission;
  // Shooting wins over a nearby object while the trigger is held or the leader has a valid target.
  if (!near || IsPressShoot || leader.IsValidTarget())
    SetControl(eControlType::Shoot, hasNewColor);
  else
    SetControl(near->IsFishing ? eControlType::Fishing : eControlType::Interaction, hasNewColor);
}

void UIWindowControl::SetControl(eControlType type, bool force) {
  if (std::exchange(CurControlType, type) != type || force) RefreshControl();
}

void UIWindowControl::RefreshControl() {
  if (CurControlType == eControlType::Shoot) {
    const FireTypeInfo* const mode = USER::Data().FireTypeData();
    ShowIcon(*ControlIcon, mode ? mode->Icon() : "", {});
  } else if (CurControlType == eControlType::Interaction) {
    const InteractionObj* const near = InteractionManager::Inst().NearObj;
    ShowIcon(*ControlIcon, "UI_Icon_Interaction_2",
             near && near->IsMission() ? GameColor::Mission : GameColor::Interaction);
  } else if (CurControlType == eControlType::Fishing) {
    ShowIcon(*ControlIcon, FishingSprite, GameColor::Interaction, {-10, 10});
    // SetControl redraws only on a change, so the bubble doesn't start again in each frame.
    if (TeamChar* const leader = LeaderInst())
      ChatDialog::Play(*leader, ChatDialogData::CreateImage(FishingSprite, 0.4f, Color{0, 0, 0}));
  }
  // The limit comes after the sprite is set, because each sprite brings its own size.
  Extension::ClampSize(ControlIcon, IconSide, IconSide);
}

void UIWindowControl::OnControl(bool pressed) {
  // The old state tells a fresh press or release from a repeated report of the same one.
  const bool wasPressed = std::exchange(isPressed_, pressed);
  if (CurControlType == eControlType::Shoot) {
    if (pressed && !wasPressed && InteractionManager::Inst().NearObj) MissionManager::Inst().ShowMonologue("SP003");
    IsPressShoot = pressed;
  } else if (CurControlType == eControlType::Interaction || CurControlType == eControlType::Fishing) {
    // A button is also released by being hidden, and that is no wish of the player's.
    if (wasPressed && !pressed && ControlBtn->Usable()) StartInteraction();
  }
}

// On a keyboard, one key fires, searches, takes what was found and leads through talks. There it is easily pressed once
// too often, which must not begin a talk.
void UIWindowControl::UpdateKeys() {
  Shortcut& keys = *ControlBtn->Get<Shortcut>();
  const bool fires = CurControlType == eControlType::Shoot;
  // While the button shoots, both stay null, which takes the substitute and the pause off the key
  // again.
  const UIPopupGathering* const found = fires ? nullptr : UIPopupGathering::Inst();
  const InteractionObj* const near = fires ? nullptr : InteractionManager::Inst().NearObj;
  keys.Instead = found ? found->TakeAll.Get() : nullptr;
  keys.Rest = near && near->Type == eInteractionType::NPC ? BetweenTaps : 0;
}

void UIWindowControl::StartInteraction() {
  InteractionManager& interaction = InteractionManager::Inst();
  if (isShowInteractionPopup_ || !interaction.NearObj) return;
  if (const UIPopupGathering* const found = UIPopupGathering::Inst(); found && found->LinkedObj) {
    // This find is open already; opening it twice is pointless.
    if (found->LinkedObj->Interaction == interaction.NearObj) return;
    interaction.ClosePopup(false);  // The leader still stands at another find.
  }
  // The flag must go up before the call. If the callback ran during it, a later assignment would
  // leave the flag set and block further interactions.
  isShowInteractionPopup_ = true;
  GameUtil::OnInteraction(interaction.NearObj, Bind(this, &UIWindowControl::CloseInteractionPopup));
}

void UIWindowControl::CloseInteractionPopup() {
  isShowInteractionPopup_ = false;
  // The manager is asked for only if it still exists, as the popup may close after it.
  if (InteractionManager::IsValid()) InteractionManager::Inst().Popup = nullptr;
}
