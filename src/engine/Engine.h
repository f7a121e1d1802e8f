#pragma once

// `Engine` runs the game frame by frame. A window's loop, a test and a tool all call the same `Frame`.
class Engine {
 public:
  static void Frame(double seconds);
  // `Run` shows frames at the pace of the clock until the program is to end. The game stands still while nobody can see
  // the window.
  static void Run();

  // While the function that is set here answers true, `Run` begins each frame as soon as the last is over.
  static inline bool (*InHurry)() = nullptr;
};
