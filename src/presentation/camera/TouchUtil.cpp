/*
 * Searches the present touches for one that has just begun, or looks one up by its index.
 */
#include "presentation/camera/TouchUtil.h"

namespace {

// A null `in` accepts the whole screen. The result tells whether a finger was found, since the
// zeroes written otherwise could also be a real place and finger.
bool FindNew(const Rect* in, Vec2& position, int& fingerId) {
  for (const Touch& touch : Touch::All())
    if (touch.Phase == TouchPhase::Began && (!in || in->Contains(touch.At))) {
      position = touch.At;
      fingerId = touch.Finger;
      return true;
    }
  position = {};
  fingerId = 0;
  return false;
}

}  // namespace

bool TouchUtil::GetCur(Vec2& position, int& fingerId) { return FindNew(nullptr, position, fingerId); }
bool TouchUtil::GetCur(const Rect& rect, Vec2& position, int& fingerId) { return FindNew(&rect, position, fingerId); }

Vec2 TouchUtil::GetTouchPos(int touchIndex) {
  const auto touches = Touch::All();
  // A negative index becomes a huge number here, so the one comparison below catches it too.
  const auto index = static_cast<size_t>(touchIndex);
  return index < touches.size() ? touches[index].At : Vec2{Infinity, Infinity};
}
