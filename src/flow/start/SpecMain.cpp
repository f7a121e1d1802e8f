/*
 * Sets time to its normal scale, then opens `UIWindowSpec` over a title from which the moving
 * layers are gone.
 */
#include "flow/start/SpecMain.h"

#include "engine/scene/ComponentClass.h"
#include "flow/settings/UIWindowSpec.h"
#include "flow/start/GameCtrl.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(SpecMain);

void SpecMain::OnStart() {
  GameCtrl::SetTimeScale(1);
  if (MyTitle) {
    MyTitle->Play(false);
    MyTitle->Hide();
  }
  UIWindowManager::Show<UIWindowSpec>();
}
