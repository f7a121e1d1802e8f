#pragma once

#include "engine/base/Enumeration.h"

// This is what can have the squad:
//   Call, CallEMP  An aircraft is on its way to it. The player goes on playing, but no gate opens.
//   Watch          The player watches somebody else for a moment.
//   Move           It goes to another map.
//   Rest           It sleeps, or comes round after a defeat.
//   WayHome        It has been beaten, and limps into its basecamp.
//   Scene          A scene of the story plays.
// Up to `Watch`, whoever asks next gets the squad. All others keep it until they are done.
ENUMERATION(eJourney, None, Call, CallEMP, Watch, Move, Rest, WayHome, Scene)

// Whoever moves the squad, or takes it out of the player's hands, has a `Journey` in his routine and begins it first.
// There is one at a time. It ends with the routine, also where that is stopped or fails:
//
//   Routine WorldMain::Sleep_() {
//     Journey sleep;
//     if (!sleep.Begin(eJourney::Rest)) co_return;
//     ...
class Journey {
 public:
  Journey() = default;
  Journey(const Journey&) = delete;
  Journey& operator=(const Journey&) = delete;
  ~Journey() { End(); }

  // The answer is false while another journey keeps the squad. Otherwise everything ends that needs the squad to stay:
  // bars, searches, fishing, and the call of an aircraft. A new call only ends the one before it. A journey that has
  // begun can go on as another kind.
  bool Begin(eJourney kind);
  void End();
  static void Arrive();  // A move ends here. The way home goes on until the leader has limped in.

  static eJourney Now() { return current_ ? current_->kind_ : eJourney::None; }
  static bool KeepsSquad() { return Now() > eJourney::Watch; }  // Nobody else can have it yet.

 private:
  static void EndWhatNeedsTheSquadToStay(eJourney kind);

  inline static Journey* current_ = nullptr;
  eJourney kind_ = eJourney::None;
};
