#pragma once

#include "engine/base/Enumeration.h"
#include "engine/base/Math.h"

union SDL_Event;

// Keys by what they do: W A S D or the arrows, Space or the right mouse button, 1 to 4, Escape, Enter, R, G, Q,
// Tab or I, M. A letter means the key's place on an English keyboard, whatever is printed on it.
ENUMERATION(Key, Up, Left, Down, Right, Act, Skill1, Skill2, Skill3, Skill4, Back, Confirm, Reload, Throw, SwapWeapon,
            Inventory, Map)

// The keyboard, and everything the window hears. Fingers are in Touch.h.
namespace Input {
bool Held(Key key);
bool Pressed(Key key);   // went down in this frame
bool Released(Key key);  // was let go in this frame, not torn away
Vec2 Direction();        // of the held direction keys, of length 1 or 0
float Wheel();           // by how many notches it was turned for this frame, away from the player

// The window feeds these, and so do scripted runs. The next frame shows them.
void Press(Key key);
void Release(Key key);
void Take(const SDL_Event& event);

void NextFrame();  // for the frame loop: hears the window and goes on to the next list of touches and keys
}  // namespace Input
