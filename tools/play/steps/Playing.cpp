/*
 * Adds the script steps that stand for a player's input, for waiting, and for taking pictures and
 * sound. Each passes its words on to the script's `Game`, and pictures gather in `Pictures` in the
 * order in which they were taken.
 */
#include <stdexcept>

#include "tools/play/Script.h"

// What a player does, and the pictures of it.
namespace {

using Step = Script::Step;
using Words = const Script::Words&;

// Keys go by the names of the enum's values, so an unknown name throws before anything is tapped.
Key KeyNamed(const std::string& name) {
  if (const auto key = ValueOf<Key>(name)) return *key;
  throw std::runtime_error("there is no key " + name);
}

const Step steps[] = {
    {"world [ZONE X,Y]", "goes from the title into the world",
     [](Script& s, Words w) { w.Count() ? s.Game.Enter(w.Text(0), w.Point(1)) : s.Game.Enter(); }},
    {"restart", "ends the program and starts it again", [](Script& s, Words) { s.Game.Quit(); }},
    {"wait SECONDS", "lets time pass", [](Script& s, Words w) { s.Game.Pass(w.Number(0)); }},
    {"until CONTROL", "waits until it is on the screen",
     [](Script& s, Words w) { s.Game.Until("it is there", [&] { return Play::Find(w.Text(0)); }); }},
    {"tap CONTROL", "by its name, ABOVE/NAME or the TXT_ key that it shows",
     [](Script& s, Words w) { s.Game.Tap(w.Text(0)); }},
    {"hold CONTROL", "puts a finger on it", [](Script& s, Words w) { s.Game.Hold(w.Text(0)); }},
    {"release CONTROL", "lifts that finger", [](Script& s, Words w) { s.Game.Release(w.Text(0)); }},
    {"touch X,Y", "taps a pixel, counted from the lower left", [](Script& s, Words w) { s.Game.TapAt(w.Point(0)); }},
    {"stick X,Y", "holds the stick that way; 0,0 lets go", [](Script& s, Words w) { s.Game.Stick(w.Point(0)); }},
    {"key NAME", "taps a key, such as Act, Skill1 or Back",
     [](Script& s, Words w) { s.Game.Tap(KeyNamed(w.Text(0))); }},
    {"picture", "takes one", [](Script& s, Words) { s.Pictures.push_back(s.Game.Picture()); }},
    {"listen", "has a recording begin here",
     [](Script& s, Words) {
       // A script may run without sound, and then this step does nothing.
       if (s.Sound) s.Sound->Begin();
     }},
    {"strip COUNT SECONDS", "takes so many pictures, so far apart",
     [](Script& s, Words w) {
       // The time passed is one frame less than asked for: with 0.5 seconds and frames of 0.1 it
       // is 0.4. The wait follows the last picture too, so the game has moved on when the next
       // step begins.
       for (int left = w.Whole(0, 0); left > 0; --left) {
         s.Pictures.push_back(s.Game.Picture());
         s.Game.Pass(w.Number(1) - s.Game.FrameTime());
       }
     }},
};

}  // namespace
