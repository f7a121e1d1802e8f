#pragma once

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

union SDL_Event;

// Keys are named by what they do. In order, they are W A S D or the arrows, Space or the right mouse button, 1 to 4,
// Escape, Enter, R, G, Q, Tab or I, M. A letter means the key's place on an English keyboard, whatever is printed on
// it.
ENUMERATION(Key, Up, Left, Down, Right, Act, Skill1, Skill2, Skill3, Skill4, Back, Confirm, Reload, Throw, SwapWeapon,
            Inventory, Map)

// `Input` reads the keyboard and takes in all events of the window. Fingers are in Touch.h.
namespace Input {
bool Held(Key key);
bool Pressed(Key key);   // The key went down in this frame.
bool Released(Key key);  // The key was let go in this frame; a cancelled press doesn't count.
Vec2 Direction();        // The held direction keys give a vector of length 1 or 0.
float Wheel();           // The mouse wheel's turn in this frame is counted in notches away from the player.

// The window and scripted runs feed input through these calls. It shows in the next frame.
void Press(Key key);
void Release(Key key);
void Take(const SDL_Event& event);

void Listen();     // `Listen` reads the window's events.
void NextFrame();  // The frame loop calls this to read them and to move keys and touches on by a frame.
}  // namespace Input
