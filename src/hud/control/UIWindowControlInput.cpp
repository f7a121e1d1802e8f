#include "combat/registry/CharPathfinder.h"
#include "combat/rules/Interaction.h"
#include "core/view/Cameras.h"
#include "core/view/Layout.h"
#include "data/GameColor.h"
#include "data/texts/SpriteInfo.h"
#include "data/weapons/FireTypeInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/Button.h"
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
constexpr float DelayAfterInteraction = 0.1f;
constexpr double BetweenTaps = 0.6;  // Whoever taps a key quickly comes back to it within so many seconds.
constexpr int MostIgnored = 5;       // Whoever presses more often than that means it.
constexpr std::string_view FishingSprite = "UI_Icon_W_Fishing_1";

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
  if (UIWindow::TopWindow()) lastWindow_ = Time::Now();
  TeamChar* const leader = LeaderInst();
  if (!inputOn_ || !leader) return;
  if (leader->IsSturn()) return StopLeader();
  if (leader->Pathfinder && leader->Pathfinder->CanMove)
    MoveToTap(*leader);
  else
    UpdateMove(*leader);
  UpdateFire(*leader);
  UpdateControlType(*leader);
}

void UIWindowControl::MoveToTap(TeamChar& leader) {
  Vec2 position;
  int finger = 0;
  if (TouchUtil::GetCur(position, finger)) leader.MoveAI(Util::ScreenToWorldPoint(position));
}

void UIWindowControl::UpdateMove(TeamChar& leader) {
  if (!leader.IsUpdate || IsFishing()) return;
  if (MoveCtrl->Power > 0) {
    const Vec2 move = MoveCtrl->Direction * MoveCtrl->Power;
    Power = 1;
    leader.Move(move, move.Length());
    CheckLoading(leader);
  } else if (leader.IsMoving) {
    Power = 0;
    leader.StopMove();
    if (!IsInGateArea(leader)) leader.OnEventArea();
  }
}

// Walking breaks off whatever needs the leader to stand still.
void UIWindowControl::CheckLoading(const TeamChar& leader) {
  if (GateManager::Inst().IsLoading() && !IsInGateArea(leader)) GateManager::Inst().Stop();
  InteractionManager::Inst().StopAll(true);
  isShowInteractionPopup_ = false;
}

// Nobody asks the stick from now on, so a leader who is walking would go on walking on the spot.
void UIWindowControl::StopLeader() {
  if (std::exchange(Power, 0) == 0) return;
  if (TeamChar* const leader = LeaderInst(); leader && leader->IsMoving) leader->StopMove();
}

void UIWindowControl::ReleaseInput() {
  IsPressShoot = false;
  if (TeamChar* const leader = LeaderInst()) leader->IsPressShoot = false;
  MoveCtrl->ResetMoveTouch();
  StopLeader();
}

bool UIWindowControl::ConfirmAuto() const {
  const TeamChar* const leader = LeaderInst();
  return USER::Option().IsAuto && leader && leader->IsTargetOn();
}

bool UIWindowControl::ConfirmPressShoot() const {
  return CurControlType == eControlType::Shoot && (IsPressShoot || ConfirmAuto());
}

void UIWindowControl::UpdateFire(TeamChar& leader) {
  if (ConfirmPressShoot()) {
    lastFire_ = Time::Now();
    HoldsFire(false);
  }
  leader.IsPressShoot = leader.IsUpdate && ConfirmPressShoot() && !IsReload();
  if (!leader.IsPressShoot) return leader.StopAtk();
  if (InteractionManager::Inst().StopAll(false)) leader.SetAtkDelay(DelayAfterInteraction);
  if (!leader.Atk() && leader.IsNeedReload()) OnReload();
}

void UIWindowControl::UpdateControlType(TeamChar& leader) {
  const InteractionObj* const near = InteractionManager::Inst().NearObj;
  const bool isMission = near && near->IsMission(), hasNewColor = std::exchange(isMission_, isMission) != isMission;
  if (IsPressShoot || leader.IsValidTarget()) lastFight_ = Time::Now();
  // A hand that fires in taps would else begin a talk as soon as its foe is down or steps out of reach.
  const double calmFor = Time::Now() - lastFight_;
  if (!near || calmFor <= (near->Type == eInteractionType::NPC ? BetweenTaps : 0))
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
    if (TeamChar* const leader = LeaderInst())
      ChatDialog::Play(*leader, ChatDialogData::CreateImage(FishingSprite, 0.4f, Color{0, 0, 0}));
  }
  Extension::ClampSize(ControlIcon, IconSide, IconSide);
}

void UIWindowControl::OnControl(bool pressed) {
  const bool wasPressed = std::exchange(isPressed_, pressed);
  if (pressed && !wasPressed) isMeant_ = CurControlType != eControlType::Shoot && !IsStillBusy();
  if (CurControlType == eControlType::Shoot) {
    // In a fight with Auto-fire nobody needs this key, so a press is meant for what lies near, and is always answered.
    if (pressed && !wasPressed && InteractionManager::Inst().NearObj)
      MissionManager::Inst().ShowMonologue(ConfirmAuto() ? "SP0031" : "SP003");
    // Whoever opens fire on a threshold stays to fight. Who was firing already may be backing out of one.
    if (pressed && !wasPressed) GateManager::Inst().Stay();
    IsPressShoot = pressed;
  } else if (CurControlType == eControlType::Interaction || CurControlType == eControlType::Fishing) {
    // A button is also released by being hidden, and that is no wish of the player's.
    if (wasPressed && !pressed && isMeant_ && ControlBtn->Usable()) StartInteraction();
  }
}

// The key that leads through a talk is often pressed once too often, which must not begin the same talk again.
bool UIWindowControl::IsStillBusy() {
  const InteractionObj* const near = InteractionManager::Inst().NearObj;
  if (!near || near->Type != eInteractionType::NPC || Time::Now() > lastWindow_ + BetweenTaps ||
      ignored_ == MostIgnored) {
    ignored_ = 0;
    return false;
  }
  lastWindow_ = Time::Now();
  ++ignored_;
  return true;
}

void UIWindowControl::StartInteraction() {
  InteractionManager& interaction = InteractionManager::Inst();
  // Whoever has searched a find with this button goes on pressing it to take what lies there.
  if (UIPopupGathering* const found = UIPopupGathering::Inst();
      found && found->LinkedObj && found->LinkedObj->Interaction == interaction.NearObj)
    return found->OnPickUpAll();
  if (isShowInteractionPopup_) return;
  interaction.ClosePopup(false);  // The leader may still stand at another find, whose list is open.
  if (!interaction.NearObj) return;
  isShowInteractionPopup_ = true;
  GameUtil::OnInteraction(interaction.NearObj, Bind(this, &UIWindowControl::CloseInteractionPopup));
}

void UIWindowControl::CloseInteractionPopup() {
  isShowInteractionPopup_ = false;
  if (InteractionManager::IsValid()) InteractionManager::Inst().Popup = nullptr;
}
