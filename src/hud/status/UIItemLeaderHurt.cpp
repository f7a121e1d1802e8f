#include "hud/status/UIItemLeaderHurt.h"

#include "combat/registry/CharManager.h"
#include "core/object/SceneObjects.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiRect.h"
#include "presentation/sound/SoundManager.h"
#include "units/squad/TeamChar.h"

COMPONENT(UIItemLeaderHurt);

namespace {

constexpr float NeedsHelp = 0.5f;   // Below this share of his health the edges stay.
constexpr float CalmAfter = 6;      // The fight is over when so many seconds have passed without a blow.
constexpr float ClosedByLoss = 3;   // A blow that costs a third of his health closes them at once.
constexpr float OpensAgain = 0.9f;  // in a second
constexpr float SlowBeat = 1.1f, FastBeat = 0.5f, BeatDepth = 0.3f;

}  // namespace

void UIItemLeaderHurt::OnFrame() {
  const float lost = Lost();
  quiet_ = lost > 0 ? 0 : quiet_ + Time::Delta();
  const float need = Need(), stays = need > 0 ? std::lerp(0.5f, 1.f, need) - Beat(need) : 0;
  closed_ = std::clamp(closed_ - OpensAgain * Time::Delta() + ClosedByLoss * lost, stays, 1.f);
  Util::SetActive(Frame, closed_ > 0);
  Frame->SizeDelta(Vec2(2, 2) * Depth * (1 - closed_));
}

// Nobody is hurt by it that another takes the lead, who has less health, or that the same puts on a coat that could
// give him more.
float UIItemLeaderHurt::Lost() {
  TeamChar* const leader = CharManager::LeaderInst();
  const float health = leader && leader->IsLive() ? leader->HPRate() : 0, before = std::exchange(health_, health);
  const int most = leader ? leader->MaxHP : 0, mostBefore = std::exchange(most_, most);
  const bool isSame = leader_.Get() == leader && most == mostBefore;
  leader_ = leader;
  return isSame ? std::max(before - health, 0.f) : 0;
}

float UIItemLeaderHurt::Need() const {
  return health_ > 0 && quiet_ < CalmAfter ? Clamp01(1 - health_ / NeedsHelp) : 0;
}

float UIItemLeaderHurt::Beat(float need) {
  beating_ += Time::Delta() / std::lerp(SlowBeat, FastBeat, need);
  if (beating_ >= 1) {
    beating_ = 0;
    SoundManager::Inst().PlaySound("S_LEADER_HURT");
  }
  return BeatDepth * beating_;
}
