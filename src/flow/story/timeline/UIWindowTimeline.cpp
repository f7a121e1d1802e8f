/*
 * Rebuilds the list of replayable scenes at each Show, so progress made since the last one is
 * taken in.
 */
#include "flow/story/timeline/UIWindowTimeline.h"

#include "save/facade/USER.h"

COMPONENT(UIWindowTimeline);

namespace {

bool IsUnlocked(const TimeLineInfo& scene) {
  switch (scene.TLUnLock) {
    case eTLUnLock::UnLock:
      return true;
    case eTLUnLock::StoryStep:
      return !scene.StoryStepID.Empty() && USER::ConfirmStoryStep(scene.StoryStepID(), scene.StoryStepState);
    case eTLUnLock::Kill: {
      // A monster that the save does not list counts as not killed, so its scene stays locked.
      const auto monster = USER::Data().World.Mobs.Find(&UserSpawnMob::MobID, scene.MonsterID());
      return !scene.MonsterID.Empty() && monster && monster->IsDead();
    }
  }
  return false;
}

}  // namespace

void UIWindowTimeline::Show() {
  Sort();
  UIWindow::Show();
}

void UIWindowTimeline::Sort() {
  DataList.clear();
  for (const TimeLineInfo& scene : TIME_LINE_INFO::Rows())
    if (IsUnlocked(scene)) DataList.push_back(&scene);
  // The sort is stable, so scenes of equal priority keep the order of the table.
  std::ranges::stable_sort(DataList, {}, [](const TimeLineInfo* scene) { return scene->DisplayPriority(); });
  InitList(0, true, false);
}
