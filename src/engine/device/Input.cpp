/*
 * Turns SDL's events into key presses, touches and wheel turns that hold still for a frame.
 * `NextFrame` first lets `Listen` pass the waiting events to `Take`, which hands them to a helper
 * by type, and then moves both queues on, so that what has just come in shows in the frame that
 * begins. Keys go through `Press` and `Release` into `keys`, a `TouchQueue` in which the key's
 * number stands for the finger; fingers and the left mouse button go to `Touch`. Losing the focus
 * or the window cancels whatever is down.
 */
#include "engine/device/Input.h"

#include <SDL2/SDL.h>

#include <map>
#include <optional>

#include "engine/device/App.h"
#include "engine/device/Screen.h"
#include "engine/device/TouchQueue.h"
#include "engine/draw/Window.h"

namespace Input {
namespace {

constexpr int Mouse = 0;  // the finger it stands for; real ones count from 1

TouchQueue keys;
std::map<Key, int> pressed;  // how many buttons hold each key down
constexpr SDL_FingerID Nobody = -1;
// The entry at index i is the system's id for finger i + 1, or `Nobody` if that number is free.
std::vector<SDL_FingerID> fingers;
float turned = 0, wheel = 0;  // for the next frame, and for this one

std::optional<Key> KeyOf(SDL_Scancode code) {
  switch (code) {
    case SDL_SCANCODE_W:
    case SDL_SCANCODE_UP:
      return Key::Up;
    case SDL_SCANCODE_A:
    case SDL_SCANCODE_LEFT:
      return Key::Left;
    case SDL_SCANCODE_S:
    case SDL_SCANCODE_DOWN:
      return Key::Down;
    case SDL_SCANCODE_D:
    case SDL_SCANCODE_RIGHT:
      return Key::Right;
    case SDL_SCANCODE_SPACE:
      return Key::Act;
    case SDL_SCANCODE_1:
    case SDL_SCANCODE_2:
    case SDL_SCANCODE_3:
    case SDL_SCANCODE_4:
      // This relies on both enumerations listing the four in a row: the 3 key is two after the 1
      // key and gives `Skill1` + 2, which is `Skill3`.
      return static_cast<Key>(static_cast<int>(Key::Skill1) + code - SDL_SCANCODE_1);
    case SDL_SCANCODE_ESCAPE:
    case SDL_SCANCODE_AC_BACK:
      return Key::Back;
    case SDL_SCANCODE_RETURN:
    case SDL_SCANCODE_KP_ENTER:
      return Key::Confirm;
    case SDL_SCANCODE_R:
      return Key::Reload;
    case SDL_SCANCODE_G:
      return Key::Throw;
    case SDL_SCANCODE_Q:
      return Key::SwapWeapon;
    case SDL_SCANCODE_TAB:
    case SDL_SCANCODE_I:
      return Key::Inventory;
    case SDL_SCANCODE_M:
      return Key::Map;
    default:
      return std::nullopt;
  }
}

// The system counts from the upper left, and in units that may be larger than pixels.
Vec2 InPixels(Uint32 windowId, int x, int y) {
  int width = 0, height = 0;
  if (SDL_Window* const window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, &height);
  // The half unit aims at the middle of the unit. If a window of 640 by 360 units has 1280 by 720
  // pixels, the scale is 2, and (10, 0) becomes (21, 719). An unknown window is taken to count in
  // pixels.
  const Vec2 size = Screen::Size(),
             scale = width > 0 && height > 0 ? Vec2(size.x / width, size.y / height) : Vec2(1, 1);
  return {(x + 0.5f) * scale.x, size.y - (y + 0.5f) * scale.y};
}

// A known id keeps its number, and a new one takes the lowest free number before the vector grows.
// If ids 7 and 9 are fingers 1 and 2 and 7 lifts, the next to land becomes finger 1 while 9 stays
// 2.
int FingerOf(SDL_FingerID id) {
  auto at = std::ranges::find(fingers, id);
  if (at == fingers.end()) at = std::ranges::find(fingers, Nobody);
  if (at == fingers.end()) at = fingers.emplace(at);
  *at = id;
  return static_cast<int>(at - fingers.begin()) + 1;
}

void TakeFinger(const SDL_TouchFingerEvent& event) {
  // SDL can make touches out of mouse events, and mouse events out of touches. Both kinds of
  // copies are skipped, here and in the mouse handlers, or one tap would count twice.
  if (event.touchId == SDL_MOUSE_TOUCHID) return;
  const int finger = FingerOf(event.fingerId);
  // SDL gives finger places as shares of the window from the upper left, so y is flipped before
  // scaling.
  const Vec2 at = Vec2(event.x, 1 - event.y) * Screen::Size();
  if (event.type == SDL_FINGERDOWN) return Touch::Land(finger, at);
  // `Lift` carries no place, so the last one is sent ahead as a move.
  Touch::Move(finger, at);
  if (event.type == SDL_FINGERMOTION) return;
  Touch::Lift(finger);
  // The number is freed only after the lift is queued. A new finger may take it at once, since the
  // queue holds its landing back until the old touch is gone.
  fingers[static_cast<size_t>(finger) - 1] = Nobody;
}

void TakeButton(const SDL_MouseButtonEvent& event) {
  if (event.which == SDL_TOUCH_MOUSEID) return;
  const bool down = event.type == SDL_MOUSEBUTTONDOWN;
  if (event.button == SDL_BUTTON_RIGHT) return down ? Press(Key::Act) : Release(Key::Act);
  if (event.button != SDL_BUTTON_LEFT) return;
  const Vec2 at = InPixels(event.windowID, event.x, event.y);
  if (down) return Touch::Land(Mouse, at);
  Touch::Move(Mouse, at);
  Touch::Lift(Mouse);
}

void TakeMotion(const SDL_MouseMotionEvent& event) {
  if (event.which == SDL_TOUCH_MOUSEID) return;
  const Vec2 at = InPixels(event.windowID, event.x, event.y);
  Touch::Move(Mouse, at);
  // While the left button is down the mouse is a touch, so it doesn't hover.
  Touch::Hover(event.state & SDL_BUTTON_LMASK ? std::nullopt : std::optional(at));
}

void TakeKey(const SDL_KeyboardEvent& event) {
  // A repeat would raise the count in `pressed` with no release to match it, and the key would
  // stay down.
  if (event.repeat) return;
  const bool down = event.type == SDL_KEYDOWN;
  if (down && event.keysym.scancode == SDL_SCANCODE_F11) Window::FillScreen(!Window::FillsScreen());
  if (const auto key = KeyOf(event.keysym.scancode)) down ? Press(*key) : Release(*key);
}

void Leave() {
  Touch::CancelAll();  // nobody will tell how they end
  keys.CancelAll();
  // With the counts at 0, the release of a button that was held all the while finds nothing to
  // end.
  pressed = {};
  App::Background(true);
}

void See(bool seen) {
  // Several events may tell of the same change, so only a real one goes on.
  if (Window::Seen() == seen) return;
  Window::Seen(seen);
  App::Background(false);  // Without the focus, the game may have been played on since it was last left.
  if (!seen) Leave();
}

void TakeWindow(const SDL_WindowEvent& event) {
  switch (event.event) {
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN:
      return See(false);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_MAXIMIZED:
    case SDL_WINDOWEVENT_SHOWN:
      return See(true);
    case SDL_WINDOWEVENT_LEAVE:
      return Touch::Hover({});
    case SDL_WINDOWEVENT_FOCUS_GAINED:
      return App::Background(false);
    case SDL_WINDOWEVENT_FOCUS_LOST:
      return Leave();
  }
}

}  // namespace

bool Held(Key key) {
  const Touch* const touch = keys.Find(static_cast<int>(key));
  return touch && touch->Down();
}

bool Pressed(Key key) {
  const Touch* const touch = keys.Find(static_cast<int>(key));
  return touch && touch->Phase == TouchPhase::Began;
}

bool Released(Key key) {
  const Touch* const touch = keys.Find(static_cast<int>(key));
  return touch && touch->Phase == TouchPhase::Ended;
}

Vec2 Direction() {
  // Opposite keys cancel out. Right and Up give (1, 1), which is shortened to about (0.71, 0.71);
  // a sum of 0 is returned as it is, since it has no length to divide by.
  const Vec2 sum{static_cast<float>(Held(Key::Right)) - static_cast<float>(Held(Key::Left)),
                 static_cast<float>(Held(Key::Up)) - static_cast<float>(Held(Key::Down))};
  return sum == Vec2() ? sum : sum / sum.Length();
}

float Wheel() { return wheel; }

void Press(Key key) {
  // Only the first button begins the key, and only the last one let go ends it: with W and the up
  // arrow both held, releasing W leaves `Up` down.
  if (pressed[key]++ == 0) keys.Add({static_cast<int>(key), TouchPhase::Began});
}

void Release(Key key) {
  int& count = pressed[key];
  // A release without a press is ignored, and the count never falls below 0.
  if (count > 0 && --count == 0) keys.Add({static_cast<int>(key), TouchPhase::Ended});
}

void Take(const SDL_Event& event) {
  switch (event.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      return TakeKey(event.key);
    case SDL_MOUSEWHEEL:
      turned += event.wheel.preciseY;
      return;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      return TakeButton(event.button);
    case SDL_MOUSEMOTION:
      return TakeMotion(event.motion);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      return TakeFinger(event.tfinger);
    case SDL_WINDOWEVENT:
      return TakeWindow(event.window);
    case SDL_QUIT:
      return App::Quit();
  }
}

void Listen() {
  // A window that is only a picture in memory is never shown, hidden or focused, whatever its driver says.
  for (SDL_Event event; SDL_PollEvent(&event);)
    if (event.type != SDL_WINDOWEVENT || Window::Handle()) Take(event);
}

void NextFrame() {
  Listen();
  // The turns add up in `turned` between frames, and are taken over whole so that none is counted
  // twice.
  wheel = std::exchange(turned, 0);
  Touch::NextFrame();
  keys.NextFrame();
}

}  // namespace Input
