/*
 * Opens and closes the formation selector, the fire type selector and the team inventory, so that
 * opening one closes the others. Both selectors first go through CloseTeamInventory, which closes
 * all three, and then show their own panel. The fire type key is also lit by what happens in the
 * fight: OnSquadHurt raises holdsFire_, and shooting or opening the selector clears it.
 */
#include "combat/registry/CharManager.h"
#include "combat/rules/Story.h"
#include "core/object/SceneObjects.h"
#include "engine/scene/Time.h"
#include "hud/control/UIItemControlTeam.h"
#include "hud/control/UIItemControlTeamInventory.h"
#include "hud/control/UIItemFireTypeSetting.h"
#include "hud/control/UIItemFormationSetting.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"

namespace {

constexpr double SlowToFire = 3;  // Whoever hasn't fired for so many seconds isn't just between two shots.

}  // namespace

void UIWindowControl::OpenFormation() {
  // This has to come first, since it would close the formation panel again.
  CloseTeamInventory();
  ShowFormation(true);
  FormationSetting->UpdateSelected();
}

void UIWindowControl::CloseFormation() { ShowFormation(false); }

// Exactly one of the three buttons is visible: close while the panel is open, otherwise open or
// its locked twin.
void UIWindowControl::ShowFormation(bool open) {
  const bool isLocked = USER::Tutorial().IsWeakness();
  Util::SetActive(Disable_FormationOpen, isLocked && !open);
  Util::SetActive(FormationOpen, !isLocked && !open);
  Util::SetActive(FormationClose, open);
  Util::SetActive(FormationSetting, open);
}

void UIWindowControl::OpenFireType() {
  CloseTeamInventory();
  // ShowFireType repaints the key anyway, so the flag is set directly.
  holdsFire_ = false;
  ShowFireType(true);
  FireTypeSetting->UpdateSelected();
  FireTypeSetting->UpdaetAuto();
  GameUtil::CheckTutorial(eTutorialType::Open_FireType);
}

void UIWindowControl::CloseFireType() { ShowFireType(false); }

void UIWindowControl::ShowFireType(bool open) {
  Util::SetActive(FireTypeOpen, !open);
  Util::SetActive(FireTypeClose, open);
  Util::SetActive(FireTypeSetting, open);
  UpdateFireTypeKey();
}

// Companions hold their fire until the leader shoots. So the key is lit from the first one on, until it has been tried,
// and again whenever they look on while somebody hurts them.
void UIWindowControl::UpdateFireTypeKey() {
  const bool isAuto = USER::Option().IsAuto, isKnown = USER::Tutorial().IsDone(eTutorialType::Open_FireType);
  // A leader without companions has nobody to give fire orders to, so the key stays dark.
  Util::SetActive(FireTypeHighlight, (!isKnown || holdsFire_) && CharManager::Inst().Teams.size() > 1);
  Util::SetActive(AutoFireOn, isAuto);
  Util::SetActive(AutoFireOff, !isAuto);
}

void UIWindowControl::OnSquadHurt() {
  // A hit 2 seconds after the last shot changes nothing; one after 4 seconds lights the key.
  if (!USER::Option().IsAuto && Time::Now() - lastFire_ > SlowToFire) HoldsFire(true);
}

void UIWindowControl::HoldsFire(bool holds) {
  // UpdateFire calls this in each frame of shooting, so the key is repainted only on a change.
  if (std::exchange(holdsFire_, holds) != holds) UpdateFireTypeKey();
}

void UIWindowControl::ShowTeamInventory(bool show, bool sound, TeamChar* member) {
  CloseFormation();
  CloseFireType();
  Util::SetActive(TeamInventory, show);
  // The member must be set before UpdateChangeWeapon, which looks at the inventory's MyChar.
  TeamInventory->Set(member);
  UpdateChangeWeapon();
  if (sound) SoundManager::Inst().PlaySound(show ? "S_UI_BT_OPEN" : "S_UI_BT_CLOSE");
}

// This closes the two selectors as well.
void UIWindowControl::CloseTeamInventory() {
  ShowTeamInventory(false, false, nullptr);
  UIItemControlTeam::Select(nullptr);
}

// With three saved ids and five keys, the last two keys are switched off; ids beyond the last key
// are ignored.
void UIWindowControl::UpdateFormationHotKeys() {
  const std::vector<std::string>& ids = USER::Option().FormationHotKeys;
  for (size_t i = 0; i < FormationHotKeys.size(); ++i) {
    if (i < ids.size())
      FormationHotKeys[i]->Set(ids[i], Bind(FormationSetting.Get(), &UIItemFormationSetting::UpdateSelected));
    else
      FormationHotKeys[i]->Deactive();
  }
}
