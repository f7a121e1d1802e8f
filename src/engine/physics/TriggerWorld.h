#pragma once

#include <initializer_list>
#include <string_view>
#include <utility>

class Trigger;

// `TriggerWorld` finds out which triggers came together or parted, and tells every component on both objects.
//
// A step first looks, then tells: who left, then who came, each in the order in which the triggers were switched on,
// then what the fast movers meet on their way. A trigger that is switched off or destroyed leaves at once, inside that
// call, and what it was about to meet in this step is dropped.
class TriggerWorld {
 public:
  // `Meetings` lists the pairs of categories whose triggers notice each other. No other triggers do.
  static void Meetings(std::initializer_list<std::pair<std::string_view, std::string_view>> categories);

  // The frame loop calls `BeginStep` before anything moves in a physics step, and `Step` afterwards.
  static void BeginStep();
  static void Step();

 private:
  friend class Trigger;

  static void Enter(Trigger& trigger);
  static void Leave(Trigger& trigger);

  static void Look(Trigger& trigger);
  static void Fly(Trigger& trigger);
  static void Meet(Trigger& a, Trigger& b);
  static void Part(Trigger& a, Trigger& b);
  static void Tell(Trigger& mine, Trigger& other, bool entering);

  static bool Knows(const Trigger& mine, const Trigger& other);
  // The result is whether `mine` had been told of the contact.
  static bool Forget(Trigger& mine, const Trigger& other);
};
