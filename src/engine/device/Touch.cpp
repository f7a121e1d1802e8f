#include "engine/device/Touch.h"

#include "engine/device/TouchQueue.h"

namespace {

TouchQueue fingers;

}  // namespace

std::span<const Touch> Touch::All() { return fingers.Shown(); }

void Touch::Land(int finger, Vec2 at) { fingers.Add({finger, TouchPhase::Began, at}); }
void Touch::Move(int finger, Vec2 at) { fingers.Add({finger, TouchPhase::Moved, at}); }
void Touch::Lift(int finger) { fingers.Add({finger, TouchPhase::Ended}); }
void Touch::Cancel(int finger) { fingers.Add({finger, TouchPhase::Cancelled}); }
void Touch::CancelAll() { fingers.CancelAll(); }
void Touch::NextFrame() { fingers.NextFrame(); }
