/*
 * Smooths the frame time and writes it, with the frame rate, into a label that is sized anew each
 * frame to suit the screen.
 */
#include "core/object/FPSDisplay.h"

#include <limits>

#include "core/text/Format.h"
#include "engine/device/Screen.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiRoot.h"

COMPONENT(FPSDisplay);

void FPSDisplay::OnWake() {
  PersistentSingleton::OnWake();
  isEnabled(false);
}

void FPSDisplay::OnAwake() {
  Host().Add<UiRoot>().DrawOrder = std::numeric_limits<int>::max();
  Label& label = Object::Create("frame time", &Host()).Add<Label>();
  label.Tint = Color::Hex(0xFFEB04);
  label.Align = eAlign::UpperLeft;
  label.Touchable = false;
  label.Area().Anchors({{0, 1}, {1, 1}});
  label.Area().Pivot({0, 1});
  label.Area().AnchoredPosition({});
  label_ = &label;
}

void FPSDisplay::OnFrame() {
  // Each frame closes a tenth of the gap: from 10 ms, one frame of 20 ms moves the value to 11 ms.
  deltaTime_ += (Time::RealDelta() - deltaTime_) * 0.1f;
  // The line takes 3% of the screen's height, rounded down: 1080 pixels give 32.
  const int pixels = static_cast<int>(Screen::Size().y) * 3 / 100;
  const float height = static_cast<float>(pixels) / UiRoot::PixelsPerUnit();
  label_->Area().SizeDelta({0, height});
  label_->Style.Size = height;
  label_->Text = Format("{0:0.0} ms ({1:0.} fps)", deltaTime_ * 1000, 1 / deltaTime_);
}
