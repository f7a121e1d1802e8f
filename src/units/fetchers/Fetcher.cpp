/*
 * A machine's turns are queued here, and two counts carry over between them: the rounds left and
 * the ordinary turns since the last special attack.
 */
#include "units/fetchers/Fetcher.h"

#include "combat/character/PlayFireData.h"

namespace {

constexpr float RefillTime = 1.75f;

}  // namespace

void Fetcher::InitAIBattle() { Action_Count = CurMagazine = 0; }

// The main weapon is not loaded yet when the behaviour is set up, so the magazine is filled here.
void Fetcher::PlayFirstAction(bool wait) {
  EnemyChar::PlayFirstAction(wait);
  CurMagazine = Magazine();
}

void Fetcher::PlayMagazineTurn(const SharedFire& weapon, float rest) {
  // The last salvo is cut to what is left: a magazine of 10 with salvos of 4 gives 4, 4 and 2, and
  // then a reload.
  const int rounds = std::min(MainFireData->FireCount(), CurMagazine);
  CurMagazine -= rounds;
  const bool refills = CurMagazine == 0;

  // The step aside waits out the shots and the reload, so 5 rounds at 0.1 with a rest of 1 give
  // 1.5, or 3.25 with a refill.
  Sidestep(2, weapon->FireRate() * static_cast<float>(rounds) + (refills ? RefillTime : 0) + rest);
  PlayDelay(Brace);
  PlaySalvo(weapon == MainFireData ? rounds : weapon->FireCount(), weapon, true);
  if (refills) {
    PlayClip(eAnimClipType::Reload_01, true);
    CurMagazine = MainFireData->Count();
  }
  ++Action_Count;
}

void Fetcher::PlaySpecial(const SharedFire& weapon, const Special& how) {
  Sidestep(how.Stride, weapon->FireRate() * static_cast<float>(weapon->FireCount()) + how.Rest);
  PlayDelay(Brace);
  PlayFireCount(weapon->FireCount(), how.Clip, how.StepTime, how.FitsClip, weapon, true, {how.FireTime});
  PlayDelay(Brace);
  PlayClip(eAnimClipType::Reload_02, true);
  Action_Count = 0;
}
