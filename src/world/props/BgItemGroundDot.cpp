/*
 * Keeps a list of who stands on the ground and when each is next due, and hurts those whose time
 * has come in every frame.
 */
#include "world/props/BgItemGroundDot.h"

#include "combat/character/BaseChar.h"
#include "data/zones/MapItemSubInfo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(BgItemGroundDot);

void BgItemGroundDot::OnStepOn(BaseChar& character) {
  // An older entry goes first, so that nobody is listed, and hit, twice.
  OnStepOff(character);
  EnterDatas.push_back({&character, Time::Now()});
}

void BgItemGroundDot::OnStepOff(BaseChar& character) {
  std::erase_if(EnterDatas, [&](const EnterData& entry) { return !entry.Char || entry.Char == &character; });
}

// The hits come after the walk through the list, since one who dies of them leaves it at once.
void BgItemGroundDot::OnFrame() {
  std::vector<LifeRef<BaseChar>> due;
  for (EnterData& entry : EnterDatas) {
    if (Time::Now() < entry.DotTime) continue;
    // The beat is counted from now, so a long frame brings one hit and not several at once.
    entry.DotTime = Time::Now() + SubData->Tick;
    due.push_back(entry.Char);
  }
  for (BaseChar* const character : due) {
    // Whoever is invincible misses this hit, but the beat has already moved on.
    if (!character || character->IsInvincible()) continue;
    SoundManager::Inst().PlaySound("S_M_ALL_HIT_BULLET", character->Trans().Position());
    character->OnDamage(this, nullptr, SubData->Damage(), eHitType::BodyT);
  }
}
