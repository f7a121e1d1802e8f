/*
 * Fits the enabled roots to the window, draws their trees and finds what lies under a point.
 * Drawing and touching both visit a parent before its children and the children in order, so what
 * comes later lies on top. Roots are sorted by `DrawOrder` before either walk. Drawing starts at
 * the topmost root with a plain background, as everything behind that is hidden.
 */
#include "engine/ui/UiRoot.h"

#include <algorithm>

#include "engine/device/Screen.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UiGroup.h"

COMPONENT(UiRoot);
COMPONENT(UiGroup);
COMPONENT(UiMask);

namespace {

std::vector<UiRoot*> roots;
// The assignments are what matters here: they hook the interface into the renderer during static
// initialization.
[[maybe_unused]] const auto drawn = Renderer::Interface = &UiRoot::DrawAll;
[[maybe_unused]] const auto covered = Renderer::Cover = &UiRoot::Cover;

// What lies above an object and counts for it too.
struct Above {
  float Alpha = 1;
  Vec2 DrawnOff;
  Rect Seen;  // of the window, at most
};

struct Drawer {
  Painter& To;
  const Graphic* Background;  // The window has been filled with it.

  // `above` is a copy, so what an object adds to it reaches only the objects below it, not its
  // siblings.
  void Draw(const Object& object, Above above) {
    if (!object.Live()) return;
    UiRect* const rect = UiRect::Of(object);
    if (!rect) return DrawBelow(object, above);
    above.Alpha *= rect->DrawnAlpha;
    if (rect->Group && rect->Group->Enabled()) above.Alpha *= rect->Group->Alpha;
    // Alpha multiplies down the tree, so nothing below could show either.
    if (above.Alpha <= 0) return;
    Affine world = object.World();
    // The shift is in local units and is turned into window pixels, so that shifts from
    // differently scaled levels can be added up. `World` knows nothing of them, hence the sum is
    // added to the origin at each level.
    above.DrawnOff += world.Direction(rect->DrawnOff);
    world.Origin += above.DrawnOff;
    if (Graphic* const shown = rect->Shown; shown && shown != Background && shown->Running()) {
      const Color tint = shown->Tint * shown->Filter;
      // A picture that is clear or out of sight is skipped alone; its children are still visited,
      // since they may lie elsewhere.
      if (tint.a > 0 && BoundsOf(world, shown->Reach()).Overlaps(above.Seen))
        shown->Draw(To, world, tint.Alpha(tint.a * above.Alpha));
    }
    if (!rect->Mask || !rect->Mask->Enabled()) return DrawBelow(object, above);
    // These bounds only serve to skip what can't be seen. For a turned mask they are too large,
    // and the clip below does the exact cut.
    above.Seen = above.Seen.Common(BoundsOf(world, rect->Area()));
    if (above.Seen.width <= 0 || above.Seen.height <= 0) return;
    To.Clip(world, rect->Area());
    DrawBelow(object, above);
    To.Unclip();
  }

  void DrawBelow(const Object& object, const Above& above) {
    for (const Object* child : object.Children()) Draw(*child, above);
  }
};

struct Toucher {
  Vec2 At;
  std::vector<Object*> Found{};  // the lowest first

  void Touch(Object& object) {
    if (!object.Live()) return;
    if (UiRect* const rect = UiRect::Of(object)) {
      // The whole branch is passed over, including any groups inside it that do block touches.
      if (rect->Group && rect->Group->Enabled() && !rect->Group->BlocksTouches) return;
      const Graphic* const shown = rect->Shown;
      if (shown && shown->Running() && shown->Touchable && rect->Contains(At) && shown->Covers(object.ToLocal(At)))
        Found.push_back(&object);
      if (rect->Mask && rect->Mask->Enabled() && !rect->Contains(At)) return;
    }
    for (Object* child : object.Children()) Touch(*child);
  }
};

}  // namespace

float UiRoot::PixelsPerUnit() {
  const Vec2 window = Screen::Size();
  // The smaller ratio keeps all of the reference in view: a 1600 x 1200 window gives min(1.25,
  // 1.67) = 1.25, so the root measures 1280 x 960 units.
  return std::min(window.x / Reference.x, window.y / Reference.y);
}

void UiRoot::Fit() {
  const Vec2 window = Screen::Size();
  const float scale = PixelsPerUnit();
  Object& host = Host();
  if (Vec2(host.LocalPosition()) == window / 2 && host.LocalScale().x == scale) return;
  host.LocalScale(scale);
  host.LocalPosition(window / 2);
  host.GetOrAdd<UiRect>().SizeDelta(window / scale);
}

void UiRoot::OnEnable() {
  Fit();
  roots.push_back(this);
}

void UiRoot::OnDisable() { std::erase(roots, this); }

void UiRoot::FitAll() {
  static Vec2 fitted;
  if (fitted == Screen::Size()) return;
  fitted = Screen::Size();
  for (UiRoot* root : roots) root->Fit();
}

const Graphic* UiRoot::Background() const {
  const UiRect& whole = *UiRect::Of(Host());
  // A group that fades the root lets what lies behind show through, so its picture can't count as
  // a background.
  const bool faded = whole.Group && whole.Group->Enabled() && whole.Group->Alpha < 1;
  return !faded && whole.Shown && whole.Shown->Running() && whole.Shown->IsPlain() ? whole.Shown : nullptr;
}

std::span<UiRoot*> UiRoot::Seen(const Graphic*& background) {
  std::ranges::stable_sort(roots, {}, &UiRoot::DrawOrder);
  // The search runs from the top down. If the middle one of three roots has a background, `lowest`
  // ends at 1 and the lowest root is left out; without any background it ends at 0 and all are
  // kept.
  size_t lowest = roots.size();
  while (!background && lowest > 0) background = roots[--lowest]->Background();
  // The span points into `roots`, so it holds only until a root is enabled or disabled.
  return std::span(roots).subspan(lowest);
}

std::optional<Color> UiRoot::Cover() {
  const Graphic* background = nullptr;
  Seen(background);
  // `DrawAll` leaves this graphic out and counts on the window being filled with this colour.
  return background ? std::optional(background->Tint * background->Filter) : std::nullopt;
}

void UiRoot::DrawAll(Painter& painter) {
  const Graphic* background = nullptr;
  for (const UiRoot* root : Seen(background)) Drawer{painter, background}.Draw(root->Host(), {.Seen = painter.View()});
}

std::vector<Object*> UiRoot::Hits(Vec2 pixel) {
  Toucher toucher{pixel};
  std::ranges::stable_sort(roots, {}, &UiRoot::DrawOrder);
  for (const UiRoot* root : roots) toucher.Touch(root->Host());
  std::ranges::reverse(toucher.Found);
  return std::move(toucher.Found);
}
