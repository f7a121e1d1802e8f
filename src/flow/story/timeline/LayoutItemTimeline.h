#pragma once

#include "data/story/TimeLineInfo.h"
#include "engine/ui/Label.h"
#include "presentation/windows/BaseLayoutItem.h"

// A `LayoutItemTimeline` is the row of one scene in the timeline, and plays it again when tapped.
class LayoutItemTimeline : public BaseLayoutItem {
 public:
  Ref<Label> Name;
  FIELDS(Name)

  using BaseLayoutItem::Init;
  void Init(UIWindow* parentWin, Object* parent, int index, const TimeLineInfo* data);
  void OnItemClick() override;

 private:
  template <class Ending>
  void Replay();

  const TimeLineInfo* Data = nullptr;
  Ref<UIWindow> TimelineWin;
};
