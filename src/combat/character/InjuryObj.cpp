/*
 * Puts a pooled marker under a downed character, opens a dialog for it and moves the marker after
 * its owner every frame. The injury type is read from the owner on each call, so the revive time
 * follows a change at once, while the tint stays as it is until UpdateColor runs again. Remove
 * undoes what Set did, which leaves the object ready for another owner.
 */
#include "combat/character/InjuryObj.h"

#include "combat/character/BaseChar.h"
#include "combat/objects/ObjectManager.h"
#include "combat/rules/Placing.h"
#include "core/math/Geometry.h"
#include "data/GameColor.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Trigger.h"
#include "engine/scene/ComponentClass.h"
#include "hud/dialogs/InjuryDialog.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(InjuryObj);

namespace {

constexpr Vec3 Lift{0, 0.25f};
constexpr float MarkerAlpha = 0.5f;
constexpr float TreatingReach = 0.4f;
constexpr float RevivedHPRate = 0.3f, RevivedInvincibleTime = 3, RevivedMix = 0.1f;

}  // namespace

InjuryObj* InjuryObj::Create(BaseChar* owner) {
  InjuryObj* const marker = ObjectPool::Spawn<InjuryObj>(ObjectManager::Node());
  if (marker) marker->Set(owner);
  return marker;
}

void InjuryObj::Set(BaseChar* owner) {
  Owner = owner;
  MyDialog = InjuryDialog::Create(*owner);
  // Remove switches the trigger off, and a marker from the pool may come back in that state.
  Col->Enabled(true);
  UpdatePos();
  UpdateColor();
}

void InjuryObj::Remove() {
  SimplePoolObj::Remove();
  Owner = nullptr;
  Col->Enabled(false);
  // The field is emptied before the dialog goes, so a second Remove finds nothing to close.
  if (InjuryDialog* const dialog = std::exchange(MyDialog, nullptr)) dialog->RemovePooly();
}

eInjuryType InjuryObj::InjuryType() const { return Owner ? Owner->InjuryType : eInjuryType::None; }

float InjuryObj::ReviveTime() const {
  switch (InjuryType()) {
    case eInjuryType::Slightly:
      return 3;
    case eInjuryType::Seriously:
      return 5;
    case eInjuryType::Fatally:
      return 7;
    case eInjuryType::Dying:
      return 15;
    default:
      return 0;
  }
}

void InjuryObj::OnRevive() {
  if (!Owner) return;
  Owner->OnRevive(RevivedHPRate, RevivedInvincibleTime, RevivedMix);
  SoundManager::Inst().PlaySound("S_UI_RECOVER");
}

// Who has got into a crack or behind a fence is treated from the nearest place to which the leader can walk.
void InjuryObj::UpdatePos() {
  if (!Owner) return;
  const Vec2 body = Owner->Trans().Position(), near = GameUtil::WithinReach(body);
  // The marker goes to the body first, because the test below asks whether its area at that place
  // already covers the nearest reachable point.
  Trans().Position(body + Lift);
  if (!Col->Contains(near) && !GameUtil::IsInSight(near, body))
    Trans().Position(Util::Within(TreatingReach, near, body) + Lift);
}

void InjuryObj::UpdateColor() { Sprite->Tint = GameColor::GetInjury(InjuryType()).Alpha(MarkerAlpha); }
