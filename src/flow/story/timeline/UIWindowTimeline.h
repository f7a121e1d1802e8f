#pragma once

#include "flow/story/timeline/LayoutItemTimeline.h"
#include "presentation/windows/UIWindowScrollView.h"

// This window lists the scenes of the story that the player has come past, to be played again.
class UIWindowTimeline : public UIWindowScrollView<const TimeLineInfo*, LayoutItemTimeline> {
 public:
  using UIWindow::Show;
  void Show() override;
  void Sort();
};
