/*
 * Runs a countdown on the game clock for an injured character. `Set` fixes its end, and each
 * update turns the time that is left into the fill of the bar. At zero the owner gets `PlayDying`,
 * and `UpdateInfo` redraws the sign without the bar.
 */
#include "hud/dialogs/InjuryDialog.h"

#include "combat/character/BaseChar.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/GameColor.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "flow/world/GameTimeManager.h"

COMPONENT(InjuryDialog);

namespace {

std::string StateText(eInjuryType type) {
  switch (type) {
    case eInjuryType::Slightly:
      return STRING::Get("TXT_INJURY_SLIGHTLY");
    case eInjuryType::Seriously:
      return STRING::Get("TXT_INJURY_SERIOUSLY");
    case eInjuryType::Fatally:
      return STRING::Get("TXT_INJURY_FATALLY");
    case eInjuryType::Dying:
      return STRING::Get("TXT_INJURY_DYING");
    default:
      return "";
  }
}

}  // namespace

InjuryDialog* InjuryDialog::Create(BaseChar& owner) {
  InjuryDialog* const sign = Spawn<InjuryDialog>();
  if (sign) sign->Set(owner);
  return sign;
}

void InjuryDialog::Set(BaseChar& owner) {
  OwnerChar = &owner;
  EndTime = GameTimeManager::time + PlayTime;
  SetDialog(&owner.Trans(), {});
  UpdateInfo();
}

void InjuryDialog::UpdateInfo() {
  if (!OwnerChar) return;
  State->Text = Format("<{0}>", StateText(OwnerChar->InjuryType));
  Icon->Tint = Gauge->Tint = Fill->Tint = GameColor::GetInjury(OwnerChar->InjuryType);
  Util::SetActive(Bar, EndTime > 0);
}

void InjuryDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  UpdateTime();
}

void InjuryDialog::UpdateTime() {
  if (EndTime == 0) return;
  // With 5 of the 20 seconds left the bar is a quarter full. The clamp stops a late frame from
  // giving a negative fill.
  Fill->FillAmount = std::max(EndTime - GameTimeManager::time, 0.f) / PlayTime;
  if (Fill->FillAmount > 0) return;
  // Clearing `EndTime` makes the end happen once, as the check at the top then returns.
  // `UpdateInfo` must come after `PlayDying` to show the injury as that call leaves it.
  EndTime = 0;
  if (OwnerChar) OwnerChar->PlayDying();
  UpdateInfo();
}
