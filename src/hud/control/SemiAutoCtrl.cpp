/*
 * Steers by a line from the start of a drag towards the finger. OnInitDrag stores the place and
 * the finger, and each frame then looks that finger up and updates the shared Direction and Power
 * along with the line. End clears them when the finger is gone, the drag ends or the control is
 * disabled.
 */
#include "hud/control/SemiAutoCtrl.h"

#include "combat/registry/CharManager.h"
#include "core/object/SceneObjects.h"
#include "core/view/Cameras.h"
#include "core/view/Colours.h"
#include "data/GameColor.h"
#include "engine/device/Touch.h"
#include "engine/draw/Line.h"
#include "engine/ui/UiImage.h"
#include "presentation/camera/TouchUtil.h"
#include "units/squad/TeamChar.h"

COMPONENT(SemiAutoCtrl);

namespace {

constexpr float FullLength = 1.5f;

}  // namespace

float SemiAutoCtrl::MobilityRate() {
  const TeamChar* const leader = CharManager::LeaderInst();
  // Without a leader the rate counts as 1, which gives the full length and the default colour.
  return leader ? leader->MobilityRate() : 1;
}

float SemiAutoCtrl::MaxLen() { return FullLength * MobilityRate(); }

Color SemiAutoCtrl::Color() {
  const float rate = MobilityRate();
  // Each bound belongs to the better colour: 0.8 is still yellow, and 0.79 is orange.
  return rate >= 0.9f   ? ::Color()
         : rate >= 0.8f ? GameColor::Yellow
         : rate >= 0.7f ? GameColor::Orange
                        : GameColor::Red;
}

void SemiAutoCtrl::SetEnabled(bool enabled) {
  isEnabled_ = enabled;
  if (!enabled) End();
}

void SemiAutoCtrl::OnInitDrag() {
  Vec2 position;
  int finger = 0;
  if (!isEnabled_ || !TouchUtil::GetCur(position, finger)) return;
  defaultCenter_ = position;
  savedTouchId_ = finger;
}

void SemiAutoCtrl::OnFrame() {
  if (!savedTouchId_) return;
  const auto touches = Touch::All();
  const auto touch = std::ranges::find(touches, *savedTouchId_, &Touch::Finger);
  if (touch == touches.end()) return End();
  Util::SetActive(Center, true);
  Center->Host().Position(defaultCenter_);
  Center->Tint = Color();

  // The start is kept in window pixels and converted on each frame, so the line's root stays under
  // the same pixel when the camera moves.
  const Vec2 origin = Util::ScreenToWorldPoint(defaultCenter_);
  const Vec2 pull = Vec2(Util::ScreenToWorldPoint(touch->At)) - origin;
  // At a mobility rate of 0.6 the line ends at 0.9 units, however far the finger goes.
  const float length = std::min(pull.Length(), MaxLen());
  Direction = pull.Normalized();
  Power = length >= 1 ? 1 : length / FullLength;

  Util::SetActive(Line, length > 0);
  Line->InWorld = true;
  Line->Points = {origin, origin + Direction * length};
  Line->StartColor = Line->EndColor = Color();
}

void SemiAutoCtrl::End() {
  Direction = defaultCenter_ = {};
  Power = 0;
  savedTouchId_.reset();
  Util::SetActive(Line, false);
  Util::SetActive(Center, false);
}
