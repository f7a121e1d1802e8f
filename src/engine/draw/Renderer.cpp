/*
 * Draws a frame from a sorted list of cameras. What all of them see is gathered into one
 * `DrawList` first, then `Show` gives each camera a canvas pass of its own. The list, the canvas
 * and the count of draw calls are shared, so one picture is drawn after the other. Cameras are
 * held as bare pointers, so each has to leave before it is destroyed.
 */
#include "engine/draw/Renderer.h"

#include <algorithm>
#include <vector>

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/draw/CameraEffects.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Window.h"

namespace {

std::vector<Camera*> cameras;  // that run, in drawing order
std::vector<DrawList::Sight> sights;
DrawList list;
Canvas canvas;
int drawCalls = 0;

bool Before(const Camera* a, const Camera* b) {
  if (a->ToTexture != b->ToTexture) return a->ToTexture;
  return a->Order != b->Order ? a->Order < b->Order : a->Host().Age() < b->Host().Age();
}

// The view moves by whole pixels. So what stands still doesn't shimmer, and a `Backdrop` is as sharp as what it shows.
DrawList::Sight SightOf(const Camera& camera) {
  Rect view = camera.View();
  if (const float pixelsPerUnit = camera.Pixels().height / view.height; pixelsPerUnit > 0) {
    // If 1080 pixels show 10 units, a unit has 108 pixels, and an x of 1.234 becomes 133 / 108,
    // about 1.2315. A picture without height skips this, since it would divide by 0.
    view.x = std::round(view.x * pixelsPerUnit) / pixelsPerUnit;
    view.y = std::round(view.y * pixelsPerUnit) / pixelsPerUnit;
  }
  return {camera.Sees, view};
}

void Show(const Camera& camera) {
  // A null target stands for the window, so a texture camera that has none must stop here.
  if ((camera.ToTexture && !camera.Target) || camera.Only.Lost()) return;
  Canvas::Pass pass{camera.Target, camera.Pixels(), SightOf(camera).View, std::nullopt};
  if (camera.Clears) pass.Clear = camera.Background;
  canvas.Begin(camera.Blur ? CameraEffects::Coarsely(pass) : pass);
  list.Draw(canvas, camera.Sees, camera.Only);
  if (camera.Vignette.a > 0) CameraEffects::Vignette(canvas, camera.Vignette);
  canvas.End();
  drawCalls += canvas.DrawCalls();
  // The blur gets the pass as it was before `Coarsely`, and only after the canvas has ended its
  // own.
  if (camera.Blur) CameraEffects::Blur(canvas, pass);
}

}  // namespace

void Renderer::Join(Camera& camera) { cameras.push_back(&camera); }
void Renderer::Leave(Camera& camera) { std::erase(cameras, &camera); }

Camera* Camera::Main() {
  Camera* main = nullptr;
  // The list is sorted only while a frame is drawn, so this looks for the first camera itself.
  for (Camera* const camera : cameras)
    if (!camera->ToTexture && (!main || Before(camera, main))) main = camera;
  return main;
}

void Renderer::Draw() {
  if (!Window::IsOpen()) return;
  DrawList::BeginFrame();  // particles and trails grow older also while nobody looks
  if (!Window::Seen() && std::ranges::none_of(cameras, &Camera::ToTexture)) return;
  drawCalls = 0;
  std::ranges::sort(cameras, Before);
  // Sorting has put the texture cameras in front, so the first other one parts the two groups.
  const auto toScreen = std::ranges::find(cameras, false, &Camera::ToTexture);
  const std::optional<Color> cover = Cover ? Cover() : std::nullopt;
  // Under a cover the window's cameras are left out here, so they get no sights and the later loop
  // over them is empty.
  const auto end = cover ? toScreen : cameras.end();
  sights.clear();
  for (const Camera* const camera : std::span(cameras.begin(), end)) sights.push_back(SightOf(*camera));
  list.Make(sights);
  for (const Camera* const camera : std::span(cameras.begin(), toScreen)) Show(*camera);
  if (!Window::Seen()) return;

  const Rect window = Rect::Between({}, Screen::Size());
  if (!cover) {
    // This empty pass blackens the whole window, also where no camera will draw.
    canvas.Begin({nullptr, window, window, Color(0, 0, 0)});
    canvas.End();
  }
  for (const Camera* const camera : std::span(toScreen, end)) Show(*camera);
  if (!Interface) return;
  // The cover doubles as the clear colour; without one, the interface goes over the world's
  // picture.
  canvas.Begin({nullptr, window, window, cover});
  Interface(canvas);
  canvas.End();
  drawCalls += canvas.DrawCalls();
}

void Renderer::Draw(const Camera& camera) {
  if (!Window::IsOpen()) return;
  sights.assign(1, SightOf(camera));
  list.Make(sights);
  Show(camera);
}

int Renderer::DrawCalls() { return drawCalls; }
