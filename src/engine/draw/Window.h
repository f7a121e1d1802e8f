#pragma once

#include <memory>
#include <string_view>

#include "engine/draw/Image.h"

struct SDL_Window;
class Texture;

// Where everything is finally seen: a window, or a picture of that size in memory. `Screen` tells how large it is.
namespace Window {
// False, with the reason logged, where OpenGL ES 3 is missing. One that is open only changes its size.
bool Open(std::string_view title, int width, int height, bool shown);
void Close();  // happens by itself at the end of the program
bool IsOpen();
bool HasDevice();  // also once a window that was never shown is closed: its textures serve the next
void Size(int width, int height);
bool FillsScreen();
void FillScreen(bool fill);

// While nobody can see the window, because it is minimised or a script plays, only textures are drawn into.
bool Seen();
void Seen(bool seen);

void Present();  // what was drawn since the last call
Image Read();    // what was drawn last

SDL_Window* Handle();                       // null while none is shown
const std::shared_ptr<Texture>& Picture();  // null while one is
}  // namespace Window
