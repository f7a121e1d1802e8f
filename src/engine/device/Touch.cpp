/*
 * Feeds all fingers through one `TouchQueue`, which gives each a single phase a frame, while the
 * hovering place bypasses the queue. `Lift` and `Cancel` pass no place, since the queue keeps the
 * last one.
 */
#include "engine/device/Touch.h"

#include "engine/device/TouchQueue.h"

namespace {

TouchQueue fingers;
std::optional<Vec2> mouse;

}  // namespace

std::span<const Touch> Touch::All() { return fingers.Shown(); }

std::optional<Vec2> Touch::Hovering() { return mouse; }

void Touch::Land(int finger, Vec2 at) { fingers.Add({finger, TouchPhase::Began, at}); }
void Touch::Move(int finger, Vec2 at) { fingers.Add({finger, TouchPhase::Moved, at}); }
void Touch::Lift(int finger) { fingers.Add({finger, TouchPhase::Ended}); }
void Touch::Cancel(int finger) { fingers.Add({finger, TouchPhase::Cancelled}); }
void Touch::CancelAll() { fingers.CancelAll(); }
void Touch::Hover(std::optional<Vec2> at) { mouse = at; }
void Touch::NextFrame() { fingers.NextFrame(); }
