#pragma once

#include <limits>

#include "engine/scene/ComponentClass.h"

class TeamChar;
class UiRect;

// The edges of the view close in on a leader who is being hurt: with a jerk at each blow, and for as long as he fights
// with little health left. Then they beat, and can be heard, so that the player needn't look at any bar to know of it.
class UIItemLeaderHurt : public Component {
 public:
  Ref<UiRect> Frame;  // It holds the four edges, and reaches beyond the screen by as much of them as doesn't show.
  float Depth = 0;    // This is how deep an edge is, in units of the interface.
  FIELDS(Frame, Depth)

 private:
  void OnFrame() override;
  float Lost();
  float Need() const;
  float Beat(float need);

  LifeRef<TeamChar> leader_;
  float health_ = 1;                                 // This was his share of it in the last frame,
  int most_ = 0;                                     // and this what he could have.
  float closed_ = 0;                                 // At 1, all of the edges shows.
  float quiet_ = std::numeric_limits<float>::max();  // It counts the seconds since the last blow.
  float beating_ = 0;                                // It goes from 0 to 1 between two beats.
};
