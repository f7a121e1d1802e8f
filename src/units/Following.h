#pragma once

#include "engine/base/Math.h"

class BaseChar;

// These are the steps that everybody shares who keeps a place beside the leader: members, drones and the gunship.

bool IsInFile();  // The formation gives everybody a distance to the leader instead of a place.

// The answer is the share of a full step that a follower takes when it is `left` from its goal. While the leader walks
// on, it creeps over the last stretch, so that it never quite arrives and stops.
float Pace(float left, float fullStep);
// This is where somebody at `from` has to go in order to be within `gap` of `point`, and `from` if he is already.
Vec2 Within(float gap, Vec2 point, Vec2 from);
// This makes `dir` the way that the character is moving, and answers false if it leads nowhere.
bool SetOff(BaseChar& follower, Vec2 dir);
