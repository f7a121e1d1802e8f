/*
 * Finds a banner its place on the screen and slides it there. Look asks for a new choice, which
 * TakePlace makes; otherwise the row is kept while it is clear.
 */
#include "hud/Banner.h"

#include "engine/device/Screen.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/UiRoot.h"

COMPONENT(Banner);

void Banner::OnEnable() {
  // Kept from the first time alone, since TakePlace shifts the host later on.
  if (!home_) home_ = UiRect::Of(Host())->AnchoredPosition();
  row_.reset();
  aside_ = ComesFrom * UiRoot::PixelsPerUnit();
  Enter();
  Look();
}

void Banner::Look() {
  looks_ = true;
  Overhead::LookAtWindows();
}

// Many banners come by growing, which doesn't count.
Rect Banner::Home() const {
  if (Face) return Overhead::PlaceOf(*Face);
  const Rect area = UiRect::Of(Host())->Area();
  const float pixels = UiRoot::PixelsPerUnit();
  const Vec2 lower = Vec2(Host().Position()) + area.Min() * pixels;
  return Rect::Between(lower, lower + area.Size() * pixels);
}

Rect Banner::OnRow(Rect home) const {
  if (!row_) return home;
  home.x += along_;
  // At 2 pixels per unit, row 40 lies 80 pixels up. Row -40 with a height of 100 on a screen of
  // 1080 gives y = 900, so its top is 80 below the upper edge.
  home.y = *row_ * UiRoot::PixelsPerUnit() + (*row_ < 0 ? Screen::Size().y - home.height : 0);
  return home;
}

void Banner::Choose(const Rect& home) {
  for (const float row : Rows) {
    row_ = row;
    along_ = 0;
    const Rect place = OnRow(home);
    const std::optional<Rect> room = Overhead::RoomOnRow(place);
    if (!room) continue;
    along_ = room->x - place.x;
    return;
  }
  row_.reset();
}

void Banner::TakePlace() {
  UiRect& rect = *UiRect::Of(Host());
  rect.AnchoredPosition(*home_);
  const Rect home = Home();
  const bool isNew = !row_;
  if (const Rect before = OnRow(home); std::exchange(looks_, false) || !Overhead::IsClear(before)) {
    Choose(home);
    // Adding the old place minus the new one keeps the banner where it was drawn, and it slides
    // from there.
    if (!isNew) aside_ = aside_ + before.Min() - OnRow(home).Min();
  }
  const Rect place = OnRow(home);
  aside_ = Overhead::Sidestep(aside_, {});
  Host().Position(Vec2(Host().Position()) + place.Min() - home.Min() + aside_);
  Overhead::Take(place);
}
