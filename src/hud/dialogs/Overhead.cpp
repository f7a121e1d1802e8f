/*
 * Keeps lists of screen rectangles and lays the guests out against them once a frame. `Update`
 * fills `words` from the last look at the windows, sorts the guests by rank and calls `TakePlace`
 * on each. A guest asks for room and then records what it occupies, so it avoids only what was
 * recorded before its turn. The lists are shared, which makes the order of these calls matter.
 */
#include "hud/dialogs/Overhead.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <limits>
#include <vector>

#include "engine/device/Screen.h"
#include "engine/scene/Time.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiGroup.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"
#include "hud/Banner.h"
#include "hud/control/MobileJoystick_UI.h"
#include "presentation/windows/UIWindowManager.h"

namespace {

constexpr double ComesBackAfter = 0.4;
constexpr float SidestepTime = 0.08f;
constexpr int FramesPerLook = 12;
constexpr float Catcher = 0.3f;  // What fills more of the screen than this only catches touches.
// These are in units of the layout: how far a banner moves along its row, how far beside another somebody stops who
// steps aside, and how far from the edge of the screen.
constexpr float AlongTheRow = 340, Gap = 2, Margin = 6;

std::vector<Overhead::Guest*> guests;  // They stand in the order in which they were shown.
// `windows` lasts from one look to the next, while `words` and `people` are built anew in each
// frame. Banners rank first, before others in this frame can report whom to keep in sight, so
// `RoomOnRow` reads the finished list of the frame before.
std::vector<Rect> windows, words, people, inSight, lastInSight;

bool Covers(const std::vector<Rect>& places, const Rect& place) {
  return std::ranges::any_of(places, [&](const Rect& other) { return other.Overlaps(place); });
}

// Walks down a window's tree and records its words and widgets. An early return drops the whole
// subtree, as for a group that is fully transparent or a mask that lies off the screen.
void LookAt(const Object& part, Rect seen) {
  if (!part.Live() || part.Get<Banner>()) return;  // Banners are guests.
  if (const UiRect* const rect = UiRect::Of(part)) {
    if (rect->Group && rect->Group->Alpha <= 0) return;
    const auto* const label = dynamic_cast<const Label*>(rect->Shown);
    const Rect place = label ? Overhead::PlaceOf(*label) : Overhead::PlaceOf(*rect);
    // A part that is too large or off the screen isn't recorded, but its children are still
    // visited, since they may be small and in view.
    const bool isSeen = place.Overlaps(seen) && place.width * place.height < Catcher * seen.width * seen.height;
    if (isSeen && (label ? !label->Text.empty() : part.Get<Widget>() != nullptr)) windows.push_back(place);
    if (rect->Mask && !place.Overlaps(seen)) return;
    // The stick takes no touches itself.
    if (const auto* const stick = part.Get<MobileJoystick_UI>())
      windows.push_back(Overhead::PlaceOf(stick->moveTouch.backgroundCircle->Area()));
  }
  for (const Object* const child : part.Children()) LookAt(*child, seen);
}

// Looks for the nearest place that is free and in the window. It touches one thing on each axis, or stays as it is
// there. Of two that are about as near it is the one nearer to `now`, or words would run to and fro.
std::optional<Rect> Nearest(const Rect& wanted, Vec2 now, Vec2 reach, const std::vector<Rect>& taken,
                            const std::vector<Rect>& takenToo = {}) {
  const float pixels = UiRoot::PixelsPerUnit(), gap = Gap * pixels;
  // `most` limits the lower corner, so the size is already taken off. If the rectangle doesn't fit
  // between the margins, nothing is free and the answer is empty.
  const Vec2 least = Vec2(1, 1) * Margin * pixels, most = Screen::Size() - least - wanted.Size();
  std::vector<Rect> near;
  // Candidates never move further than `reach`, so only what overlaps this wider area can be in
  // their way.
  const Rect around = Rect::Around(wanted.Center(), wanted.Size() + reach * 2);
  for (const auto* const places : {&taken, &takenToo})
    std::ranges::copy_if(*places, std::back_inserter(near), [&](const Rect& other) { return other.Overlaps(around); });
  const auto isFree = [&](const Rect& place) {
    return place.x >= least.x && place.y >= least.y && place.x <= most.x && place.y <= most.y && !Covers(near, place);
  };
  if (isFree(wanted)) return wanted;

  // The nearest free place touches an obstacle or a margin, so these coordinates are enough. For a
  // width of 100, a gap of 2 and an obstacle from x 300 to 380, the candidates are 198 and 382.
  std::vector<float> xs{wanted.x, least.x, most.x}, ys{wanted.y, least.y, most.y};
  for (const Rect& other : near) {
    xs.insert(xs.end(), {other.x - wanted.width - gap, other.x + other.width + gap});
    ys.insert(ys.end(), {other.y - wanted.height - gap, other.y + other.height + gap});
  }
  std::erase_if(xs, [&](float x) { return std::abs(x - wanted.x) > reach.x; });
  std::erase_if(ys, [&](float y) { return std::abs(y - wanted.y) > reach.y; });
  std::optional<Rect> best;
  float shortest = std::numeric_limits<float>::infinity();
  for (const float x : xs)
    for (const float y : ys) {
      // The way from the present place counts half. If two places lie 10 to either side of the
      // wanted one and the words are at the first, they cost 10 and 10 + 20 / 2 = 20, so the words
      // stay.
      const float way = std::hypot(x - wanted.x, y - wanted.y) + std::hypot(x - now.x, y - now.y) / 2;
      const Rect place{x, y, wanted.width, wanted.height};
      // The cheap comparison goes first, so the obstacles are searched only for a candidate that
      // would win.
      if (way >= shortest || !isFree(place)) continue;
      best = place;
      shortest = way;
    }
  return best;
}

}  // namespace

void Overhead::Guest::Enter() { guests.push_back(this); }
void Overhead::Guest::Leave() { std::erase(guests, this); }

void Overhead::LookAtWindows() {
  windows.clear();
  const UIWindowManager& manager = UIWindowManager::Inst();
  for (const Object* const window : manager.Host().Children())
    if (window != manager.UIDialog) LookAt(*window, {0, 0, Screen::Size().x, Screen::Size().y});
}

void Overhead::Update() {
  // It starts one frame back so that the first call gets through. The exchange stores the current
  // frame and returns the last one laid out, so many guests may call this and only the first call
  // in a frame does the work.
  static auto frame = Time::Frame() - 1;
  if (std::exchange(frame, Time::Frame()) == Time::Frame()) return;
  if (frame % FramesPerLook == 0) LookAtWindows();
  words = windows;
  people.clear();
  lastInSight = std::exchange(inSight, {});
  // The sort is stable and works on a copy: among equals, whoever was shown first chooses first,
  // and `guests` keeps its order.
  std::vector<Guest*> byRank = guests;
  std::ranges::stable_sort(byRank, {}, &Guest::Rank);
  for (Guest* const guest : byRank) guest->TakePlace();
}

Rect Overhead::PlaceOf(const UiRect& element) {
  const Rect area = element.Area();
  return Rect::Between(element.Host().ToWorld(area.Min()), element.Host().ToWorld(area.Max()));
}

Rect Overhead::PlaceOf(const Label& label) {
  const Rect area = label.Area().Area();
  // Text can't count as larger than its label. If 80 of a width of 200 are used, 120 are left
  // over, and a share of 0.5 starts the text 60 in.
  const Vec2 size{std::min(area.width, label.Lines().Width), std::min(area.height, label.Lines().Height)};
  const Vec2 lower = area.Min() + (area.Size() - size) * ShareOf(label.Align);
  return Rect::Between(label.Host().ToWorld(lower), label.Host().ToWorld(lower + size));
}

bool Overhead::IsClear(const Rect& place) { return !Covers(words, place); }
bool Overhead::IsFree(const Rect& place) { return IsClear(place) && !Covers(people, place); }

Rect Overhead::NearestFree(const Rect& wanted, Vec2 now, float reach) {
  // `reach` comes in units of the layout, but places are compared in pixels.
  const Vec2 pixels = Vec2(1, 1) * reach * UiRoot::PixelsPerUnit();
  if (const auto place = Nearest(wanted, now, pixels, words, people)) return *place;
  return Nearest(wanted, now, pixels, words).value_or(wanted);
}

std::optional<Rect> Overhead::RoomOnRow(const Rect& banner) {
  static const std::vector<Rect> nobody;  // The field lies under the window.
  // A vertical reach of 0 strikes out every other height, so the banner can only slide sideways.
  // An empty answer means that the row has no room; there is no fallback as in `NearestFree`.
  return Nearest(banner, banner.Min(), {AlongTheRow * UiRoot::PixelsPerUnit(), 0}, words,
                 UIWindow::IsCovered() ? nobody : lastInSight);
}

bool Overhead::IsUnderWindow(Vec2 pixel) {
  return std::ranges::any_of(windows, [&](const Rect& part) { return part.Contains(pixel); });
}

void Overhead::Take(const Rect& place) { words.push_back(place); }
void Overhead::TakePerson(const Rect& body) { people.push_back(body); }
void Overhead::KeepInSight(const Rect& place) { inSight.push_back(place); }

bool Overhead::Patience::Shows(bool hasRoom) {
  // Each call without room moves the mark on, so the wait counts from the last lack of room. What
  // is already shown skips the wait.
  if (!hasRoom) lacked_ = Time::Now();
  return shows_ = hasRoom && (shows_ || Time::Now() - lacked_ > ComesBackAfter);
}

// The gap shrinks by a factor that depends on elapsed time, so the pace is the same at any frame
// rate. After 0.08 seconds about 37% of it is left, after 0.24 about 5%.
Vec2 Overhead::Sidestep(Vec2 now, Vec2 aim) { return aim + (now - aim) * std::exp(-Time::RealDelta() / SidestepTime); }
