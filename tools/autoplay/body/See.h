#pragma once

#include <string>
#include <vector>

#include "engine/base/Math.h"
#include "presentation/windows/UIWindow.h"

class BaseObject;
class BgManager;
class EnemyChar;
class TeamChar;

// What the player can tell at a glance. Nothing here changes the game.
namespace Autoplay::See {

bool CanAct();  // The squad stands in the world and obeys the stick.
double Clock();

TeamChar& Leader();
std::vector<TeamChar*> Squad();
Vec2 Here();
Vec2 PlaceOf(const BaseObject& thing);
float DistanceTo(const BaseObject& thing);

BgManager& Map();
const std::string& MapID();
std::string Place();  // This names the map and the leader's position, also outside the world.
bool IsAtHome();
bool IsAway();                   // No gate leads home from here.
std::vector<EnemyChar*> Foes();  // These are all on the map who are alive.

bool HasEnded(std::string_view step);

// The answer is null unless the window on top is of that class.
template <class Window>
Window* OnTop() {
  return dynamic_cast<Window*>(UIWindow::TopWindow());
}

}  // namespace Autoplay::See
