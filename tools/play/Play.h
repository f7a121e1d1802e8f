#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "core/text/Language.h"
#include "engine/device/Input.h"
#include "engine/draw/Image.h"
#include "engine/scene/Event.h"
#include "engine/scene/Object.h"
#include "tools/play/GameContent.h"
#include "tools/play/OwnServices.h"

// `Play` is the real game, played by code: tests, pictures and measurements all go through it. It has a player's folder
// of its own and a clock that only moves when asked, so the same seed and the same steps give the same game.
//
//   Play play;                                // stands at the title
//   USER::UnlockChar("10002", 2);             // whatever the player is to have
//   play.Enter("Zone_X10Y15", Vec2(-40, 0));  // stands in the world
//   play.Stick({1, 0});
//   play.Until("the squad is past the van", [] { return ...; });
//   play.Tap("TXT_OK");
//
// What can't be done, such as a tap on something that isn't there, throws with a sentence that says so.
class Play {
 public:
  struct Start {
    uint64_t Seed = 1;
    std::string Progress = "{}";  // This is the save's JSON, as far as it differs from a new game.
    std::string OldSave;          // In place of all that, the game finds this document as some version left it.
    eLanguage Language = eLanguage::ENG;
    int Width = 1280, Height = 720;
    bool Drawn = false;  // Otherwise drawing begins with the first picture, which lacks what is drawn only once.
    // Nothing is stored, not even the values above, so the game begins with its first question.
    bool NewPlayer = false;
    double FrameTime = 1 / 60.0;
    bool Sounds = true;  // They are played, though into nothing.
  };

  Play() : Play(Start()) {}
  explicit Play(Start start);
  ~Play();

  // `Enter` goes from the title into the world, at the saved place or at the place given, and returns when the world
  // can be played.
  void Enter(std::string_view zone = {}, Vec2 at = {});
  // These start the program anew, up to the title. `Kill` gives the old run no time to save.
  void Quit();
  void Kill();

  void Frames(int count);
  void Pass(double seconds);  // The seconds are real time, so they also pass under a popup.
  void Until(std::string_view what, const std::function<bool()>& holds, double atMost = 30);
  double FrameTime() const { return start_.FrameTime; }
  Event<> AfterFrame;
  std::function<void()> Supervise;  // It runs after those listeners and, unlike them, may throw to end whatever waits.

  // A control goes by the name of its object, with as many names of those above it as it takes ("UIWindowHelp/close"),
  // or by the key of the text that it shows. Of several matches, the control that a finger would reach is meant.
  static Object* Find(std::string_view control);
  // Each control is held by a finger of its own. All of these take frames, so that the game has seen them.
  void Tap(std::string_view control, int times = 1);  // All taps land where the control is at the first.
  void Tap(const Component& part, int times = 1);     // The parts of a list share their names, so one is given itself.
  void Hold(std::string_view control);
  void Release(std::string_view control);
  void TapAt(Vec2 pixel, int times = 1);
  void Tap(Key key);
  void Drag(Vec2 fromPixel, Vec2 toPixel);  // The finger rests before it lifts, so that a list doesn't run on.
  // `Stick` holds the stick in that direction, at full tilt for a length of 1. Zero lets go.
  void Stick(Vec2 tilt);
  void TakeHandsOff();  // No finger stays down and no key, also of a tap that `Supervise` has cut short.

  Image Picture();  // Taking the picture runs one more frame.

 private:
  void Launch();
  void Store();
  void OpenWindow();
  static Vec2 Middle(std::string_view control);
  int FingerOn(std::string_view control);

  Start start_;
  GameContent content_;
  TemporaryFolder files_;
  std::string filesBefore_;
  std::optional<OwnServices> services_;
  std::vector<std::string> fingers_;  // Each finger is listed with the control that it was first used for.
  std::optional<Vec2> stick_;         // The stick's finger landed here.
  float stickRadius_ = 0;
};
