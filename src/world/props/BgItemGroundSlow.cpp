/*
 * Hands the row's slow rate to a character that steps on, and sets it to zero when the character
 * steps off.
 */
#include "world/props/BgItemGroundSlow.h"

#include "combat/character/BaseChar.h"
#include "data/zones/MapItemSubInfo.h"
#include "engine/scene/ComponentClass.h"

COMPONENT(BgItemGroundSlow);

void BgItemGroundSlow::OnStepOn(BaseChar& character) { character.SetSlowRate(SubData->SlowRate); }
void BgItemGroundSlow::OnStepOff(BaseChar& character) { character.SetSlowRate(0); }
