/*
 * `Set` binds the plate to a member and resets what it shows, and `OnUpdate` then reads health,
 * shield, rounds and reload in each frame. The colour of the name and the presence of a shield
 * aren't polled. After a change of leader or equipment, `UpdateNameColor` or `UpdateShield` has to
 * be called.
 */
#include "hud/dialogs/TeamDialog.h"

#include "combat/character/BaseChar.h"
#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(TeamDialog);

TeamDialog* TeamDialog::Create(BaseChar& member, bool showMag) {
  TeamDialog* const plate = Spawn<TeamDialog>();
  if (plate) plate->Set(&member, showMag);
  return plate;
}

void TeamDialog::Set(BaseChar* member, bool showMag) {
  MyChar = member;
  Name->Text = member ? member->GetName() : "";
  UpdateNameColor();
  UpdateShield();
  if (member) SetDialog(&member->Trans(), member->LocalTop * member->Scale());
  EndReload();
  Util::SetActive(Mag, showMag);
  isShowMag_ = showMag;
  // This is no real count, so the next update writes the text even if the new member has as many
  // rounds as the last.
  cachedAmmo_ = -1;
}

void TeamDialog::UpdateNameColor() { Name->Tint = MyChar && MyChar->IsLeader() ? GameColor::LearderName : Color(); }

void TeamDialog::UpdateShield() {
  isShield_ = MyChar && MyChar->IsEquiped(eItemType::Shield);
  Util::SetActive(Shield, isShield_);
}

void TeamDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  if (!MyChar) return;
  BarHP->FillAmount = MyChar->HPRate();
  if (isShield_) BarShield->FillAmount = MyChar->ShieldRate();
  if (!isShowMag_) return;
  UpdateAmmo();
  UpdateReload();
}

void TeamDialog::UpdateAmmo() {
  const int ammo = MyChar->CurAmmo();
  if (std::exchange(cachedAmmo_, ammo) != ammo) Ammo->Text = std::to_string(ammo);
}

void TeamDialog::PlayReload(float seconds) {
  if (!isShowMag_) return;
  Util::SetActive(Ammo, false);
  Util::SetActive(Reload, true);
  reloadTime_ = seconds;
  reloadEndTime_ = Time::Now() + seconds;
}

void TeamDialog::UpdateReload() {
  if (reloadEndTime_ <= 0) return;
  const auto left = static_cast<float>(reloadEndTime_ - Time::Now());
  // With 1.5 of 2 seconds left the bar is a quarter full. When time is up it stays full and the
  // end time is cleared, which stops the updates; bringing the rounds back is left to `EndReload`.
  Reload->FillAmount = left > 0 ? 1 - left / reloadTime_ : 1;
  if (left <= 0) reloadEndTime_ = reloadTime_ = 0;
}

void TeamDialog::EndReload() {
  Util::SetActive(Ammo, true);
  Util::SetActive(Reload, false);
}
