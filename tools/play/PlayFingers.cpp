/*
 * Finds controls on the screen by name and works them with simulated fingers and keys. A name goes
 * through `Find` to a pixel, where a finger lands, and `Frames` lets the game notice each change.
 * The stick, taps and held controls use separate finger numbers, so a test can steer, hold and tap
 * at once.
 */
#include <algorithm>
#include <stdexcept>

#include "core/text/STRING.h"
#include "engine/base/Text.h"
#include "engine/device/Touch.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiRoot.h"
#include "presentation/windows/UIWindowManager.h"
#include "tools/play/Play.h"

namespace {

// Held controls count upwards from the last number: the first gets finger 3, the second 4.
constexpr int StickFinger = 1, TapFinger = 2, FirstControlFinger = 3;
constexpr std::string_view StickBase = "moveCtrl/backgroundCircle";

// A name that begins with "UIWindow" is the class of a component, one with "TXT_" is compared by
// the text it stands for, and the rest are object names in either case.
bool IsNamed(const Object& object, std::string_view name) {
  const auto isOfClass = [name](const Component* component) {
    const ComponentClass* const type = ComponentClass::Of(*component);
    return type && type->Name == name;
  };
  if (name.starts_with("UIWindow")) return std::ranges::any_of(object.Components(), isOfClass);
  if (!name.starts_with("TXT_")) return ToUpper(object.Name()) == ToUpper(name);
  const Label* const label = object.Get<Label>();
  return label && label->Text == STRING::Get(name);
}

// The last name is the object's own; the others stand anywhere above it, in that order.
bool Matches(const Object& object, std::span<const std::string_view> names) {
  if (!IsNamed(object, names.back())) return false;
  // For "UIWindowHelp/close", `left` starts at 1 and falls to 0 at the first ancestor with that
  // window class. Ancestors that don't match are passed over.
  size_t left = names.size() - 1;
  for (const Object* above = object.Parent(); above && left > 0; above = above->Parent())
    if (IsNamed(*above, names[left - 1])) --left;
  return left == 0;
}

// The hit may be a part of the control or something around it: a label counts as reached when the
// button that holds it takes the touch.
bool IsInReach(const Object& object) {
  const std::vector<Object*> hits = UiRoot::Hits(UiRect::Of(object)->Middle());
  return !hits.empty() && (object.IsBelow(*hits.front()) || hits.front()->IsBelow(object));
}

}  // namespace

Object* Play::Find(std::string_view control) {
  if (!UIWindowManager::IsValid()) return nullptr;
  const auto names = Split(control, '/');
  Object* found = nullptr;
  for (const UiRect* const rect : UIWindowManager::Node()->GetAllBelow<UiRect>(false)) {
    Object& object = rect->Host();
    if (!Matches(object, names)) continue;
    if (IsInReach(object)) return &object;
    // The first match out of reach is kept in case none can be reached.
    if (!found) found = &object;
  }
  return found;
}

Vec2 Play::Middle(std::string_view control) {
  const Object* const object = Find(control);
  if (!object) throw std::runtime_error(std::string(control) + " isn't on the screen");
  return UiRect::Of(*object)->Middle();
}

// A finger's number is its place in the list, and names are only added at the end, so `Release`
// lifts the finger that `Hold` put down. Both need the control spelled the same way.
int Play::FingerOn(std::string_view control) {
  auto known = std::ranges::find(fingers_, control);
  if (known == fingers_.end()) known = fingers_.emplace(known, control);
  return FirstControlFinger + static_cast<int>(known - fingers_.begin());
}

void Play::Hold(std::string_view control) {
  Touch::Land(FingerOn(control), Middle(control));
  Frames(1);
}

void Play::Release(std::string_view control) {
  // The control isn't looked up, so a finger can be lifted after its control has vanished.
  Touch::Lift(FingerOn(control));
  Frames(1);
}

void Play::Tap(std::string_view control, int times) { TapAt(Middle(control), times); }
void Play::Tap(const Component& part, int times) { TapAt(UiRect::Of(part.Host())->Middle(), times); }

void Play::TapAt(Vec2 pixel, int times) {
  for (int i = 0; i < times; ++i) {
    Touch::Land(TapFinger, pixel);
    // Landing and lifting each get a frame; without one between them, the game would never see the
    // finger down.
    Frames(1);
    Touch::Lift(TapFinger);
    Frames(1);
  }
}

void Play::Tap(Key key) {
  Input::Press(key);
  Frames(1);
  Input::Release(key);
  Frames(1);
}

void Play::Drag(Vec2 fromPixel, Vec2 toPixel) {
  constexpr int moves = 8;
  Touch::Land(TapFinger, fromPixel);
  for (int i = 1; i <= moves; ++i) {
    Frames(1);
    // From (0, 0) to (80, 0), the finger moves 10 pixels a frame.
    Touch::Move(TapFinger, fromPixel + (toPixel - fromPixel) * (static_cast<float>(i) / moves));
  }
  Pass(0.4);
  Touch::Lift(TapFinger);
  Frames(1);
}

void Play::Stick(Vec2 tilt) {
  if (tilt == Vec2()) {
    // Letting go twice does no harm: the finger is lifted only if it is down.
    if (std::exchange(stick_, {})) Touch::Lift(StickFinger);
    return Frames(1);
  }
  if (!stick_) {
    Touch::Land(StickFinger, stick_.emplace(Middle(StickBase)));
    // The radius is in pixels: a base 200 units wide at 1.5 pixels per unit gives 150, so a tilt
    // of (0.5, 0) moves the finger 75 pixels to the right.
    stickRadius_ = UiRect::Of(*Find(StickBase))->Size().x / 2 * UiRoot::PixelsPerUnit();
    Frames(1);
  }
  Touch::Move(StickFinger, *stick_ + tilt * stickRadius_);
  Frames(1);
}

void Play::TakeHandsOff() {
  Touch::CancelAll();
  // Without this, the next `Stick` would move a finger that is no longer down.
  stick_.reset();
  for (const auto& key : NamesOf(Key{}).Members()) Input::Release(static_cast<Key>(key.Number));
}
