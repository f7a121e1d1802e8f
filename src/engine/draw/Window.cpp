/*
 * Owns the one SDL window and GL context, and sends frames to one of two places. A shown window is
 * drawn to directly, with `visible` set and `picture` null. A hidden one lends its context alone,
 * and frames go into the texture `picture`. `Size` picks between the two by `visible`, and passes
 * the result on to `Screen`.
 */
#include "engine/draw/Window.h"

#include <GLES3/gl3.h>
#include <SDL2/SDL.h>

#include <algorithm>
#include <cstdlib>
#include <string>

#include "engine/base/Log.h"
#include "engine/device/Screen.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Texture.h"

namespace Window {
namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool visible = false, inSight = true;
std::shared_ptr<Texture> picture;

void Measure() {
  // The size is asked in pixels, which on dense displays are more than the window's own units.
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  Screen::Size(width, height);
}

bool DrawsInSoftware() {
  const std::string_view device = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  return device.find("llvmpipe") != device.npos || device.find("SwiftShader") != device.npos;
}

// Textures that live as long as the program find no device then. What nobody sees needs no closing, and while the
// device's library stays loaded, a leak checker can tell its memory from ours.
void Leave() {
  if (visible) Close();
  context = nullptr;
}

}  // namespace

bool Open(std::string_view title, int width, int height, bool shown) {
  // `Close` keeps the context of a hidden window, so opening again after it comes here, and `Size`
  // makes a new picture.
  if (context) {
    Size(width, height);
    return true;
  }
  // Left to itself, SDL would take "offscreen" where there is no display, and the game would run unseen.
  SDL_SetHint(SDL_HINT_VIDEODRIVER, shown ? "x11,wayland,kmsdrm" : "offscreen");
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
    // SDL reads these attributes when it creates the window and the context, so they must be set
    // before both.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    window = SDL_CreateWindow(std::string(title).c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                              SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    context = window ? SDL_GL_CreateContext(window) : nullptr;
  }
  if (!context) {
    // The error is fetched before `Close`, whose SDL calls could replace it.
    Log::Error(std::string("No window to draw in: ") + SDL_GetError());
    Close();
    return false;
  }
  // Swapping doesn't wait for the display's refresh, so the pace of frames has to come from
  // elsewhere.
  SDL_GL_SetSwapInterval(0);
  Canvas::InSoftware = DrawsInSoftware();
  std::atexit(Leave);
  // `Size` depends on `visible`, so this comes first.
  visible = shown;
  Size(width, height);
  return true;
}

void Close() {
  picture.reset();
  // A hidden window with a context loses just its picture here. A window whose context failed has
  // `context` null and is taken down fully.
  if (!window || (context && !visible)) return;
  if (context) SDL_GL_DeleteContext(context);
  SDL_DestroyWindow(window);
  context = nullptr;
  window = nullptr;
  visible = false;
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// After closing a hidden window this is false while `HasDevice` is still true.
bool IsOpen() { return visible || picture; }
bool HasDevice() { return context; }

void Size(int width, int height) {
  if (visible) {
    SDL_SetWindowSize(window, width, height);
    // The system may grant another size than was asked for, so the real one is measured.
    Measure();
  } else {
    picture = Texture::Target("Window", width, height);
    Screen::Size(width, height);
  }
}

bool FillsScreen() { return visible && (SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN); }

void FillScreen(bool fill) {
  // This kind of full screen keeps the desktop's resolution instead of switching the display's
  // mode.
  if (visible) SDL_SetWindowFullscreen(window, fill ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}

bool Seen() { return inSight; }
void Seen(bool seen) { inSight = seen; }

void Present() {
  if (!visible || !inSight) return;
  SDL_GL_SwapWindow(window);
  // Measuring each frame picks up a window that the user has resized.
  Measure();
}

Image Read() {
  if (picture) return picture->Read();
  Image image(static_cast<int>(Screen::Size().x), static_cast<int>(Screen::Size().y));
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glReadPixels(0, 0, image.Width, image.Height, GL_RGBA, GL_UNSIGNED_BYTE, image.Pixels.data());
  // GL gives the window's rows from the bottom, so they are swapped in pairs: of 5 rows, 0 with 4
  // and 1 with 3, while row 2 stays.
  for (int y = 0; y < image.Height / 2; ++y)
    std::swap_ranges(&image.At(0, y), &image.At(0, y) + image.Width, &image.At(0, image.Height - 1 - y));
  return image;
}

SDL_Window* Handle() { return visible ? window : nullptr; }
const std::shared_ptr<Texture>& Picture() { return picture; }

}  // namespace Window
