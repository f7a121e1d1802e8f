#pragma once

#include "tools/autoplay/body/Hands.h"

class UIWindowDialogue;

namespace Autoplay {

// The `Reader` deals with all that comes to the screen unasked: the title, scenes, dialogues, hints, radio calls and
// the choice after a defeat.
class Reader {
 public:
  explicit Reader(Hands& hands) : hands_(hands) {}

  void Settle();  // This returns when the squad obeys the stick.
  bool AnswerRadio();

 private:
  bool Answer();
  bool Listen(const UIWindowDialogue& dialogue);

  Hands& hands_;
};

}  // namespace Autoplay
