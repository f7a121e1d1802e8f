/*
 * Gives list rows their shared selection, lock colour and reward sign. The visibility of
 * SelectedBG is itself the record of the selection, which SetSelect writes and Selected reads.
 */
#include "hud/missions/LayoutItemSelectable.h"

#include "core/object/SceneObjects.h"
#include "data/GameColor.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"

COMPONENT(LayoutItemSelectable);

void LayoutItemSelectable::OnPlace() { Btn = Host().Get<Button>(); }

void LayoutItemSelectable::OnFrame() { Util::SetActive(RewardImg, HasReward()); }

bool LayoutItemSelectable::Selected() const { return SelectedBG->Host().Active(); }

void LayoutItemSelectable::SetSelect(bool selected) {
  Btn->Interactable(!selected);
  Util::SetActive(SelectedBG, selected);
}

// IsLock must be set beforehand, because the tint is taken from it here.
void LayoutItemSelectable::ShowName(std::string name) {
  Name->Text = std::move(name);
  Name->Tint = TextColor();
}

Color LayoutItemSelectable::TextColor() const { return IsLock ? GameColor::NotEnough : Color(); }
