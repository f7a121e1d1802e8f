#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "flow/world/Journey.h"

class UIWindowVista;

// An `Event_Vista` plays a `UIWindowVista`: once when the story comes to it, and after that from the timeline.
class Event_Vista : public Component {
 protected:
  void OnFirstFrame() override { Play(); }
  void Play() { StartRoutine(Begin_()); }
  virtual Routine Play_() = 0;
  Routine PlayWindow_(UIWindowVista* window, std::string dialogueID);  // It ends with the screen covered.
  virtual void OnEnd();

  bool IsSinglePlay = false;  // A replay leaves the world and the save alone.

 private:
  Routine Begin_();

  Journey scene_;
};
