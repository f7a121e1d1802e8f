#pragma once

class Object;

// Objects that physics steps move would jerk on a screen that draws more often. They are drawn between their last two
// poses and put back before anybody else looks.
class StepBlend {
 public:
  static void Follow(Object& object, bool on);

  static void Remember();  // `Remember` is called before each step.
  static void Begin();     // `Begin` is called before drawing, and `End` after.
  static void End();
};
