/*
 * Passes the template's event on as a sound without a place.
 */
#include "presentation/sound/SoundEvent.h"

#include "presentation/sound/SoundManager.h"

COMPONENT(SoundEvent);

void SoundEvent::OnPlay() { SoundManager::Inst().PlaySound(ClipName, Volume); }
