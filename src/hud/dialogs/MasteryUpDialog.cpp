/*
 * Writes the message at a character, restarts its movement and chains two fades, the last of which
 * ends in `RemovePooly`.
 */
#include "hud/dialogs/MasteryUpDialog.h"

#include "combat/character/BaseChar.h"
#include "core/text/STRING.h"
#include "core/text/Texts.h"
#include "core/view/Tweens.h"
#include "data/items/ItemInfo.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"

COMPONENT(MasteryUpDialog);

namespace {

constexpr float FadeTime = 0.3f, FadesAfter = 2;

}  // namespace

MasteryUpDialog* MasteryUpDialog::Create(BaseChar& owner, std::string_view weaponID) {
  MasteryUpDialog* const toast = Spawn<MasteryUpDialog>();
  if (toast) toast->Set(owner, weaponID);
  return toast;
}

void MasteryUpDialog::Set(BaseChar& owner, std::string_view weaponID) {
  SetDialog(&owner.Trans(), {});
  Msg->Text = STRING::GetFormat("TXT_MASTERY_UP", Extension::GetColorText(ITEM_INFO::GetName(weaponID), "#FFF26B"));
  MoveTween->Restart();
  // The second fade is made when the first ends, so its delay counts from 0.3 seconds. It waits
  // 1.7, starts at 2 and ends at 2.3, when the toast goes.
  Extension::DOFade(Group, 0, 1, FadeTime, false, [this] {
    Extension::DOFade(Group, 1, 0, FadeTime, false, [this] { RemovePooly(); }).Delay(FadesAfter - FadeTime);
  });
}
