#include "core/view/Cameras.h"
#include "engine/scene/ComponentClass.h"
#include "engine/text/WorldText.h"
#include "hud/dialogs/Overhead.h"

namespace {

// The name of somebody or something that stands on the map. It is drawn in the world, but steps aside like the plates.
class NameInWorld final : public Component, Overhead::Guest {
 public:
  float Reach = 0;  // It steps aside so far, in units of the layout. Further away nobody could tell whose name it is.
  FIELDS(Reach)

 private:
  void OnEnable() override {
    if (!home_) home_ = Host().LocalPosition();
    Enter();
  }
  void OnDisable() override { Leave(); }
  void OnLateFrame() override { Overhead::Update(); }

  Overhead::eRank Rank() const override { return Overhead::eRank::Place; }
  void TakePlace() override;

  std::optional<Vec3> home_;
  Vec2 aside_;  // in pixels
  Overhead::Patience patience_;
};

void NameInWorld::TakePlace() {
  WorldText& name = *Get<WorldText>();
  if (name.Text.empty()) return;
  Host().LocalPosition(*home_);
  const Rect area = name.Bounds();
  const Rect home = Rect::Between(Util::WorldToScreenPoint(area.Min()), Util::WorldToScreenPoint(area.Max()));
  const Rect place = Overhead::NearestFree(home, home.Min() + aside_, Reach);
  aside_ = Overhead::Sidestep(aside_, place.Min() - home.Min());
  const Vec2 screen = Vec2(Util::WorldToScreenPoint(Host().Position())) + aside_;
  Host().Position(Util::ScreenToWorldPoint(screen));
  const bool isShown = patience_.Shows(Overhead::IsClear(place) && !Overhead::IsUnderWindow(home.Center()));
  name.Enabled(isShown);
  if (isShown) Overhead::Take(place);
}

COMPONENT(NameInWorld);

}  // namespace
