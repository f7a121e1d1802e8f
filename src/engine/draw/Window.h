#pragma once

#include <memory>
#include <string_view>

#include "engine/draw/Image.h"

struct SDL_Window;
class Texture;

// `Window` is where frames end up: a real window, or a picture of that size in memory. `Screen` tells how large it is.
namespace Window {
// `Open` logs the reason and returns false where OpenGL ES 3 is missing. An open window only changes its size.
bool Open(std::string_view title, int width, int height, bool shown);
void Close();  // The window also closes by itself at the end of the program.
bool IsOpen();
// The graphics device outlasts a window that was never shown, so that its textures serve the next window.
bool HasDevice();
void Size(int width, int height);
bool FillsScreen();
void FillScreen(bool fill);

// While nobody can see the window, because it is minimised or a script plays, only textures are drawn into.
bool Seen();
void Seen(bool seen);

void Present();  // `Present` shows what was drawn since the last call.
Image Read();    // `Read` gives the picture that was drawn last.

SDL_Window* Handle();                       // The handle is null while no window is shown.
const std::shared_ptr<Texture>& Picture();  // The picture in memory is null while a window is shown.
}  // namespace Window
