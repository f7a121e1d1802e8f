/*
 * Measures how long 5,000 turned sprites take on Canvas, as a share of what SDL's renderer takes.
 * Sprites opens the window, sets up both sides and lets them draw in turns, each with its own GL
 * context made current first. Both draw the same cells at the same places and end by reading a
 * pixel back, so that the time holds the drawing itself and not just the queuing of it.
 */
#include <SDL2/SDL.h>

#include <array>
#include <memory>

#include "benchmarks/Bench.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/Texture.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scene.h"

namespace {

// The page is 8 cells of 32 pixels each way, 256 x 256. The 64 in Places is Columns squared and
// has to follow it.
constexpr int Width = 1280, Height = 720, Side = 32, Columns = 8;

// A page of 64 soft discs.
Image Page() {
  Image page(Side * Columns, Side * Columns);
  for (int y = 0; y < page.Height; ++y)
    for (int x = 0; x < page.Width; ++x) {
      // The middle of a cell lies between its pixels 15 and 16, hence the half.
      const Vec2 from{x % Side - 15.5f, y % Side - 15.5f};
      // Alpha is 200 up to 15 pixels from the middle and fades to 0 at 16. The pixel at (0, 15) is
      // 15.51 away and gets 98.
      const auto alpha = static_cast<uint32_t>(Clamp01(16 - from.Length()) * 200);
      // Each cell has its own colour. The last one comes to 0xB0E8E8, so no byte carries into the
      // next or into alpha.
      page.At(x, y) = alpha << 24 | (0x404040u + static_cast<uint32_t>(x / Side * 0x101800 + y / Side * 0x18));
    }
  return page;
}

struct Placed {
  float X, Y, Degrees;
  int Cell;
};

std::vector<Placed> Places() {
  std::vector<Placed> places;
  // Fixed steps scatter the sprites alike in each run: i = 4 lands at (212, 124), turned by 28
  // degrees.
  for (int i = 0; i < 5000; ++i)
    places.push_back({static_cast<float>(i * 373 % Width), static_cast<float>(i * 211 % Height), i * 7.f, i % 64});
  return places;
}

class Ours {
 public:
  void Draw(const std::vector<Placed>& places) {
    const Rect all{0, 0, Width, Height};
    canvas_.Begin({nullptr, all, all, Color(0, 0, 0)});
    for (const Placed& at : places) {
      // Cell 10 is column 2 of row 1, so its corner is at (64, 32).
      const Rect cell(static_cast<float>(at.Cell % Columns * Side), static_cast<float>(at.Cell / Columns * Side), Side,
                      Side);
      canvas_.Part(page_, cell, Affine::Pose({at.X, at.Y}, at.Degrees, {1, 1}), Rect::Around({}, {Side, Side}), {});
    }
    canvas_.End();
    Window::Picture()->Read(0, 0, 1, 1);
  }

 private:
  const Sprite page_ = Sprite::Of(Texture::From(Page()));
  Canvas canvas_;
};

// The same with SDL's renderer, on OpenGL ES and the same device.
class Theirs {
 public:
  Theirs() {
    // SDL reads the driver hint when it creates the renderer and the scale quality when it creates
    // a texture, so both are set before either.
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    window_ = SDL_CreateWindow("SDL", 0, 0, Width, Height, SDL_WINDOW_OPENGL);
    renderer_ = SDL_CreateRenderer(window_, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE);
    const Image page = Page();
    texture_ =
        SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_STATIC, page.Width, page.Height);
    SDL_UpdateTexture(texture_, nullptr, page.Pixels.data(), page.Width * 4);
    SDL_SetTextureBlendMode(texture_, SDL_BLENDMODE_BLEND);
    // Drawing goes to a texture as large as the window. Its pointer isn't kept, as SDL frees it
    // along with the renderer.
    SDL_SetRenderTarget(
        renderer_, SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ABGR8888, SDL_TEXTUREACCESS_TARGET, Width, Height));
    // Creating the renderer made its own context current; Take returns to it.
    context_ = SDL_GL_GetCurrentContext();
  }
  ~Theirs() {
    SDL_DestroyRenderer(renderer_);
    SDL_DestroyWindow(window_);
  }

  void Take() { SDL_GL_MakeCurrent(window_, context_); }

  void Draw(const std::vector<Placed>& places) {
    SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
    SDL_RenderClear(renderer_);
    for (const Placed& at : places) {
      const SDL_Rect from{at.Cell % Columns * Side, at.Cell / Columns * Side, Side, Side};
      // X and Y are the middle of the sprite but SDL wants the corner. Without a given centre it
      // turns the sprite about the middle.
      const SDL_FRect to{at.X - Side / 2, at.Y - Side / 2, Side, Side};
      SDL_RenderCopyExF(renderer_, texture_, &from, &to, at.Degrees, nullptr, SDL_FLIP_NONE);
    }
    uint32_t pixel = 0;
    const SDL_Rect one{0, 0, 1, 1};
    SDL_RenderReadPixels(renderer_, &one, SDL_PIXELFORMAT_ABGR8888, &pixel, 4);
  }

 private:
  SDL_Window* window_;
  SDL_Renderer* renderer_;
  SDL_Texture* texture_;
  SDL_GLContext context_;
};

// In turns, so that whatever else the machine does slows both.
std::vector<Bench::Line> Sprites() {
  // Without a window there are no lines, and the run still counts as done.
  if (!Window::Open("bench", Width, Height, false)) return {};
  // Kept because creating Theirs makes another context current.
  SDL_Window* const window = SDL_GL_GetCurrentWindow();
  const SDL_GLContext context = SDL_GL_GetCurrentContext();
  const std::vector<Placed> places = Places();
  Ours ours;
  std::vector<double> share;
  {
    // The inner scope ends SDL's side before the window's context comes back for the rest of Ours.
    Theirs theirs;
    for (int round = 0; round < 41; ++round) {
      SDL_GL_MakeCurrent(window, context);
      const double mine = Median([&] { ours.Draw(places); }, 1);
      theirs.Take();
      // A share above 1 means that Canvas took longer in this round.
      share.push_back(mine / Median([&] { theirs.Draw(places); }, 1));
    }
  }
  SDL_GL_MakeCurrent(window, context);
  std::ranges::sort(share);
  return {{"5,000 turned sprites, as many times SDL's own time", share[share.size() / 2], "", 1.1}};
}

const Bench sprites(Sprites);

}  // namespace
