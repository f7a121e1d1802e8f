/*
 * Measures the interface twice: a plain scrolling list made from markup, and the game's own
 * storage window. Both draw into a `Taker`, which copies the vertices and passes nothing on.
 * `Measure` drives the phases of a frame itself, while `MeasureStorage` plays the real game, so
 * its times hold the game's whole frame as well.
 */
#include "benchmarks/Bench.h"
#include "combat/rules/Interaction.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Phases.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/UiRoot.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/facilities/UIWindowNPC_Storage.h"
#include "tools/play/Script.h"

namespace {

constexpr int Rows = 300, StoredItems = 240, CarriedItems = 30;

// Takes what is drawn as the window would, and keeps the last of it.
class Taker final : public Painter {
 public:
  void Triangles(const std::shared_ptr<Texture>&, std::span<const Vertex> vertices, std::span<const uint16_t>,
                 const DrawEffect&) override {
    taken_.assign(vertices.begin(), vertices.end());
  }
  void Clip(const Affine&, const Rect&) override {}
  void Unclip() override {}
  void Mask(const Sprite&, const Affine&, const Rect&, bool) override {}
  void Unmask() override {}
  const Rect& View() const override { return view_; }
  float PixelsPerUnit() const override { return 1; }

 private:
  const Rect view_{0, 0, 1280, 720};
  std::vector<Vertex> taken_;
};

std::shared_ptr<const Template> Read(std::string_view markup) {
  std::string error;
  return Template::Parse(markup, error);
}

std::vector<Bench::Line> Measure() {
  Scene::Clear();
  Object& root = Object::Create("Root");
  root.Add<UiRoot>();
  const auto list = Read(R"xml(
    <ScrollView UiRect.size="600, 600">
      <VerticalLayout name="content" spacing="4" fillWidth="true" ContentFitter.height="true"
                      UiRect.anchors="0, 1, 1, 1" UiRect.pivot="0.5, 1" UiRect.size="0, 0"/>
    </ScrollView>)xml");
  const auto row = Read(R"xml(
    <Toggle UiImage.tint="#2C3138" UiRect.size="0, 60">
      <UiImage at="-260, 0" UiRect.size="48, 48"/>
      <Label text="Field rifle, mark 4" align="MiddleLeft" at="0, 10" UiRect.size="400, 24"/>
      <Label text="Condition &lt;color=#FFB627>78 %&lt;/color>, weight 3.9 kg" align="MiddleLeft" at="0, -12" UiRect.size="400, 24"/>
      <Label text="1 240" font="SansBold" align="MiddleRight" at="240, 0" UiRect.size="60, 24"/>
    </Toggle>)xml");
  ScrollView* scroll = nullptr;
  const double open = Median(
      [&] {
        // A round's time includes taking down the list of the round before; the first round has
        // none. The list of the last round stays, and the frames below are measured on it.
        if (scroll) scroll->Host().DestroyNow();
        scroll = list->Make(&root).Get<ScrollView>();
        for (int i = 0; i < Rows; ++i) row->Make(&scroll->Content->Host());
        scroll->View().RebuildLayout();
      },
      5);
  // The lists that were taken down are freed here, so that no measured frame has to do it.
  Scene::FreeDestroyed();

  Taker painter;
  const auto frame = [&] {
    Phases::Frame();
    Phases::LateFrame();
    UiRoot::DrawAll(painter);
  };
  frame();
  const double still = Median(frame);
  float at = 1;
  const double scrolling = Median([&] {
    // The position changes before each frame, to 0.99, 0.98 and so on, so none of them is a frame
    // at rest.
    scroll->VerticalPosition(at -= 0.01f);
    frame();
  });
  Scene::Clear();
  return {{"open a list of 300 rows", open, "ms", 16},
          {"a frame of it at rest", still, "ms", 0.3},
          {"a frame of it scrolling", scrolling, "ms", 1}};
}

// The largest list of the game is the full storage, which has the backpack beside it.
std::vector<Bench::Line> MeasureStorage() {
  Play game;
  Script(game).Run("taught; facility 2003 5; facility 2003-1 3");
  UserInventory& inventory = USER::Inventory();
  for (int i = 0; i < StoredItems + CarriedItems; ++i) {
    // The ids run from 10001 to 10016 and start over: `i` = 17 gives "10002" again.
    const auto gun = inventory.AddItem(std::to_string(10001 + i % 16), 0, i % 3);
    // The first 240 move on as soon as they are added, so the backpack keeps the last 30 and
    // needn't hold all 270 at once.
    if (i < StoredItems) inventory.InventoryToStorage(eStorageType::Storage, gun, 1);
  }
  game.Enter("Zone_X11Y15", {7.8f, 5.3f});
  game.Pass(1);

  Taker painter;
  const auto frame = [&] {
    game.Frames(1);
    UiRoot::DrawAll(painter);
  };
  const auto open = [&] {
    GameUtil::OnFunction(eFunction::BC_Storage, "2003");
    frame();
  };
  const double first = Milliseconds(open);
  auto& window = *UIWindowManager::Find<UIWindowNPC_Storage>();
  // Index 239 exists only in a list of at least 240. Without this check, a window that failed to
  // open or fill would give a misleadingly good time.
  if (!window.IsShow() || !window.GetData(StoredItems - 1)) throw std::runtime_error("the storage isn't shown full");
  std::vector<double> openings(15);
  for (double& ms : openings) {
    // The window gets half a second to close, outside the timed part.
    window.Close();
    game.Pass(0.5);
    ms = Milliseconds(open);
  }
  game.Pass(0.5);
  float at = 1;
  const double scrolling = Median([&] {
    window.SetDragAmount(at -= 0.03f);
    frame();
  });
  const double moving = Median(
      [&] {
        // Index 0 stays valid through all nine rounds, as the list starts with at least 240
        // entries.
        window.OnItemAction(0);
        frame();
      },
      9);
  return {{"open a storage of 240 items for the first time", first, "ms", 16},
          {"open it again", Middle(openings), "ms", 16},
          {"a frame of the game while it scrolls", scrolling, "ms", 4},
          {"take one item out of it", moving, "ms", 16}};
}

const Bench list(Measure), storage(MeasureStorage);

}  // namespace
