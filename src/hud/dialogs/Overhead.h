#pragma once

#include <optional>

#include "engine/base/Math.h"

class Label;
class UiRect;

// Whatever is written over the field gives way to what matters more, or nobody could read any of it. In each frame the
// keys and words of the windows stand first, and then each `Guest` takes its place in the order of its rank. Places are
// in window pixels.
namespace Overhead {

enum class eRank { SpeechBanner, Banner, Leader, Boss, Target, Mark, Speech, Place, Squad, Foe, Loot, None };

class Guest {
 public:
  virtual eRank Rank() const = 0;
  virtual void TakePlace() = 0;

 protected:
  void Enter();  // Whatever is shown enters, and leaves when it is hidden.
  void Leave();
};

void Update();         // It lays everything out, unless that has been done in this frame.
void LookAtWindows();  // The layout notices by itself, but only after a moment, what a window shows and hides.
Rect PlaceOf(const UiRect& element);
Rect PlaceOf(const Label& words);  // This overload leaves out the room beside the words.

// Words may hang over somebody's legs, so `IsClear` asks only for other words and keys, and `IsFree` for people as
// well.
bool IsClear(const Rect& place);
bool IsFree(const Rect& place);
// The nearest free place that is no further than `reach` away. Where there is none, people are covered, and if even
// that doesn't help, the answer is `wanted` itself. The words are at `now`.
Rect NearestFree(const Rect& wanted, Vec2 now, float reach);
void Take(const Rect& place);
void TakePerson(const Rect& body);

bool IsUnderWindow(Vec2 pixel);  // A key or a word of a window lies there.

// Banners come only where they cover nobody who has to be kept in sight. They may move along their row for that.
void KeepInSight(const Rect& place);
std::optional<Rect> RoomOnRow(const Rect& banner);

// `Patience` hides what gives way at once, and shows it again when there has been room for a while, since nothing draws
// the eye like words that flicker.
class Patience {
 public:
  bool Shows(bool hasRoom);

 private:
  bool shows_ = true;
  double lacked_ = 0;  // There was no room at this time.
};

// Who moves aside does so in a few frames, for the eye loses words that jump.
Vec2 Sidestep(Vec2 now, Vec2 aim);

}  // namespace Overhead
