/*
 * Opens a facility by its npcID, then reads and works the window that comes up. Give and Totals go
 * straight to the stock, while Use and SlideToEnd act as the player does.
 */
#pragma once

#include "engine/ui/UiRoot.h"
#include "presentation/windows/UIWindowManager.h"
#include "screens/facilities/parts/Offer.h"
#include "screens/facilities/parts/UIItemNpcInfo.h"
#include "tests/play/WorldFixture.h"

// `FacilityFixture` is the first camp, with what a player does in the windows of its facilities.
class FacilityFixture : public WorldFixture {
 protected:
  void Open(std::string_view npcID) {
    Use(npcID);
    Game.Pass(0.3);
    ASSERT_TRUE(UIWindow::TopWindow()) << npcID;
  }

  void SlideToEnd() {
    const UiRect& slider = *UiRect::Of(*Play::Find("slider"));
    // Size is in units and a tap in pixels: with a width of 200 and 2 pixels a unit, the tap lands
    // 200 pixels right of the middle.
    Game.TapAt(slider.Middle() + Vec2(slider.Size().x / 2 * UiRoot::PixelsPerUnit(), 0));
  }

  // This is what the player reads there, without its colours.
  static std::string Shown(std::string_view control) {
    const Object* const object = Play::Find(control);
    if (!object) return "(not shown)";
    std::string text;
    bool inTag = false;
    // A tag is dropped with both its brackets, so "5<x>/9" reads "5/9"; a '>' outside a tag stays.
    for (const char letter : object->GetBelow<Label>()->Text) {
      if (!inTag && letter != '<') text += letter;
      inTag = letter == '<' || (inTag && letter != '>');
    }
    return text;
  }

  static std::vector<int> Totals(std::initializer_list<std::string_view> itemIDs) {
    std::vector<int> totals;
    for (const std::string_view id : itemIDs) totals.push_back(Offer::Held(id));
    return totals;
  }

  static void Give(const ItemCounts& items) {
    for (const auto& [id, count] : items) USER::AddItem(id, count, 0, 0);
  }
};
