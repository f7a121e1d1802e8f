/*
 * Feeds hand-made SDL events to Input::Take and checks what the game sees after Input::NextFrame:
 * touches with their phases, keys, and the calls for pause and resize. Events gather between the
 * two calls, and a touch shows a single phase per frame, so quick events are spread over later
 * frames. Input is global, so the fixture sets a known screen size and clears leftover input
 * afterwards. The tests about ending the game run in child processes, which report through their
 * exit code.
 */
#include <SDL2/SDL.h>
#include <gtest/gtest.h>

#include <csignal>

#include "engine/Engine.h"
#include "engine/device/App.h"
#include "engine/device/Input.h"
#include "engine/device/Screen.h"
#include "engine/device/Touch.h"
#include "engine/draw/Window.h"
#include "engine/scene/Time.h"

namespace {

class Inputs : public testing::Test {
 protected:
  Inputs() { Screen::Size(1000, 500); }
  ~Inputs() override {
    // Losing the focus drops keys and touches, and regaining it ends the pause. The frames after
    // that use up phases still waiting, which would otherwise leak into the next test.
    Window(SDL_WINDOWEVENT_FOCUS_LOST);
    Window(SDL_WINDOWEVENT_FOCUS_GAINED);
    for (int i = 0; i < 3; ++i) Input::NextFrame();
    Screen::Size(1280, 720);
  }

  static void Window(Uint8 what) {
    SDL_Event e{SDL_WINDOWEVENT};
    e.window.event = what;
    Input::Take(e);
  }
  static void Mouse(Uint32 type, int x, int y, Uint8 button = SDL_BUTTON_LEFT, Uint32 which = 0) {
    SDL_Event e{type};
    // Motion and button events are different members of SDL's union, so the fields must be set in
    // the one that fits the type.
    if (type == SDL_MOUSEMOTION) {
      e.motion.which = which;
      e.motion.x = x;
      e.motion.y = y;
    } else {
      e.button.which = which;
      e.button.button = button;
      e.button.x = x;
      e.button.y = y;
    }
    Input::Take(e);
  }
  static void Finger(Uint32 type, SDL_FingerID id, float x, float y) {
    SDL_Event e{type};
    e.tfinger.fingerId = id;
    e.tfinger.x = x;
    e.tfinger.y = y;
    Input::Take(e);
  }
  static void Press(Uint32 type, SDL_Scancode code, bool repeat = false) {
    SDL_Event e{type};
    e.key.keysym.scancode = code;
    e.key.repeat = repeat;
    Input::Take(e);
  }

  // The touches of the next frame: "0 began 10 490, ..."
  static std::string Frame() {
    constexpr const char* phases[] = {"began", "moved", "stationary", "ended", "cancelled"};
    Input::NextFrame();
    std::string text;
    for (const Touch& t : Touch::All())
      text += (text.empty() ? "" : ", ") + std::to_string(t.Finger) + " " + phases[static_cast<int>(t.Phase)] + " " +
              std::to_string(static_cast<int>(t.At.x)) + " " + std::to_string(static_cast<int>(t.At.y));
    return text;
  }
};

TEST_F(Inputs, TouchesGoThroughOnePhaseAFrame) {
  Mouse(SDL_MOUSEMOTION, 1, 1);
  EXPECT_EQ(Frame(), "");

  Mouse(SDL_MOUSEBUTTONDOWN, 10, 9);
  Mouse(SDL_MOUSEMOTION, 20, 9);
  Mouse(SDL_MOUSEMOTION, 30, 9);
  Finger(SDL_FINGERDOWN, 77, 0.5f, 0.25f);
  // Heights count from the bottom: mouse row 9 of 500 becomes 500 - 1 - 9 = 490, and a finger at
  // 0.25 becomes 0.75 × 500 = 375. The touch begins at 10 where it went down; the moves to 20 and
  // 30 show as one move in the next frame.
  EXPECT_EQ(Frame(), "0 began 10 490, 1 began 500 375");
  EXPECT_EQ(Frame(), "0 moved 30 490, 1 stationary 500 375");

  Mouse(SDL_MOUSEMOTION, 40, 9);
  Mouse(SDL_MOUSEBUTTONUP, 50, 9);
  Mouse(SDL_MOUSEBUTTONDOWN, 60, 9);
  Mouse(SDL_MOUSEBUTTONUP, 60, 9);
  Finger(SDL_FINGERUP, 77, 0.5f, 0.25f);
  // The second click fell wholly into this frame, so it waits: it begins in the next frame and
  // ends in the one after. Finger 78 then gets number 1, which 77 has freed.
  EXPECT_EQ(Frame(), "0 ended 50 490, 1 ended 500 375");
  Finger(SDL_FINGERDOWN, 78, 0, 0);
  EXPECT_EQ(Frame(), "0 began 60 490, 1 began 0 500");
  EXPECT_EQ(Frame(), "0 ended 60 490, 1 stationary 0 500");

  Window(SDL_WINDOWEVENT_FOCUS_LOST);
  EXPECT_EQ(Frame(), "1 cancelled 0 500");
  EXPECT_EQ(Frame(), "");
}

TEST_F(Inputs, ATouchIsNotAMouseToo) {
  // SDL makes mouse events out of touches as well, marked with this ID, and taking them would
  // count a touch twice.
  Mouse(SDL_MOUSEBUTTONDOWN, 10, 9, SDL_BUTTON_LEFT, SDL_TOUCH_MOUSEID);
  EXPECT_EQ(Frame(), "");
}

TEST_F(Inputs, KeysAreHeldPressedAndReleased) {
  Press(SDL_KEYDOWN, SDL_SCANCODE_W);
  Press(SDL_KEYDOWN, SDL_SCANCODE_UP);
  Press(SDL_KEYDOWN, SDL_SCANCODE_UP, true);
  Press(SDL_KEYDOWN, SDL_SCANCODE_D);
  Press(SDL_KEYDOWN, SDL_SCANCODE_3);
  Press(SDL_KEYUP, SDL_SCANCODE_3);
  Mouse(SDL_MOUSEBUTTONDOWN, 0, 0, SDL_BUTTON_RIGHT);
  EXPECT_EQ(Frame(), "");
  // W and Up together count once, so with D the direction is (1, 1) brought to length 1. Counted
  // twice, x would be smaller.
  EXPECT_NEAR(Input::Direction().x, std::sqrt(0.5f), 1e-6f);
  EXPECT_TRUE(Input::Pressed(Key::Skill3));
  EXPECT_TRUE(Input::Held(Key::Act));

  Press(SDL_KEYUP, SDL_SCANCODE_W);
  Press(SDL_KEYUP, SDL_SCANCODE_D);
  Press(SDL_KEYDOWN, SDL_SCANCODE_ESCAPE);
  Frame();
  EXPECT_EQ(Input::Direction(), Vec2(0, 1));
  // Key 3 went down and up within one frame, so its release is reported a frame later and both can
  // be seen.
  EXPECT_TRUE(Input::Released(Key::Skill3));
  EXPECT_FALSE(Input::Pressed(Key::Act));
  // Back answers to the release of Escape, not to the press.
  EXPECT_FALSE(Input::Released(Key::Back));

  Press(SDL_KEYUP, SDL_SCANCODE_ESCAPE);
  Frame();
  EXPECT_TRUE(Input::Released(Key::Back));

  Press(SDL_KEYDOWN, SDL_SCANCODE_ESCAPE);
  Frame();
  Window(SDL_WINDOWEVENT_FOCUS_LOST);
  Frame();
  EXPECT_FALSE(Input::Held(Key::Act));
  // A key dropped with the focus is not a release, or leaving the window with Escape held would
  // act as Back.
  EXPECT_FALSE(Input::Released(Key::Back));
}

TEST_F(Inputs, TheGameHearsOfItsBackgroundAndItsScreen) {
  std::vector<bool> paused;
  const int id = App::Paused().Add([&](bool now) { paused.push_back(now); });
  for (const Uint8 what : {SDL_WINDOWEVENT_FOCUS_GAINED, SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_FOCUS_LOST,
                           SDL_WINDOWEVENT_FOCUS_GAINED})
    Window(what);
  // Only changes are told: gaining a focus already held and losing it twice add nothing. The
  // exchange also empties the list for the next round.
  EXPECT_EQ(std::exchange(paused, {}), (std::vector{true, false}));
  for (const Uint8 what : {SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_HIDDEN, SDL_WINDOWEVENT_MINIMIZED,
                           SDL_WINDOWEVENT_SHOWN, SDL_WINDOWEVENT_RESTORED, SDL_WINDOWEVENT_FOCUS_GAINED})
    Window(what);
  App::Paused().Remove(id);
  EXPECT_EQ(paused, (std::vector{true, false, true, false})) << "it may have been played on without the focus";

  int resized = 0;
  const int other = Screen::Resized().Add([&] { ++resized; });
  Screen::Size(0, 0);
  Screen::Size(1000, 500);
  Screen::Size(640, 360);
  Screen::Resized().Remove(other);
  // An empty size is ignored and 1000 by 500 is already set, so only the last size counts.
  EXPECT_EQ(resized, 1);
  EXPECT_EQ(Screen::Size(), Vec2(640, 360));
}

TEST(AppDeathTest, ASignalEndsTheGameAfterOneLastCall) {
  // The exit code is the number of calls, or 9 if the game has not ended. The signal and Quit both
  // ask for the end, yet the call comes once.
  EXPECT_EXIT(
      {
        SDL_InitSubSystem(SDL_INIT_EVENTS);
        int calls = 0;
        App::Quitting().Add([&] { ++calls; });
        std::raise(SIGTERM);
        Input::NextFrame();
        App::Quit();
        std::_Exit(App::Ended() ? calls : 9);
      },
      testing::ExitedWithCode(1), "");
}

TEST(AppDeathTest, AGameThatNobodySeesStandsStillAndCanBeEnded) {
  // The signal is raised before Run, so that Run finds a reason to return. The exit code is the
  // number of frames that passed, which must be 0 for an unseen window.
  EXPECT_EXIT(
      {
        SDL_InitSubSystem(SDL_INIT_EVENTS);
        std::raise(SIGTERM);
        Window::Seen(false);
        const int64_t before = Time::Frame();
        Engine::Run();
        std::_Exit(static_cast<int>(Time::Frame() - before));
      },
      testing::ExitedWithCode(0), "");
}

}  // namespace
