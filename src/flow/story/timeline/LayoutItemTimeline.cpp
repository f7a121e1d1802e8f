/*
 * Fills a timeline row from its table entry and, on a tap, starts the matching scene again. Init
 * has to run first, because the tap reads the entry and the window that it stored.
 */
#include "flow/story/timeline/LayoutItemTimeline.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "flow/story/UIWindowDialogue.h"
#include "flow/story/events/Event_JoinCitadel.h"
#include "flow/story/events/Event_ReadyOlympus.h"
#include "flow/story/scenes/UIWindowEnding.h"
#include "flow/story/scenes/UIWindowEndingOlympus.h"
#include "flow/story/scenes/UIWindowOpening.h"
#include "presentation/windows/UIWindowManager.h"

COMPONENT(LayoutItemTimeline);

void LayoutItemTimeline::Init(UIWindow* parentWin, Object* parent, int index, const TimeLineInfo* data) {
  BaseLayoutItem::Init(parentWin, parent, index, data);
  TimelineWin = parentWin;
  Data = data;
  Name->Text = STRING::Get(data->TimeLineName());
}

// The endings are no popups. The timeline is only hidden meanwhile, so that the game stays paused behind them.
template <class Ending>
void LayoutItemTimeline::Replay() {
  Util::SetActive(TimelineWin, false);
  // The callback holds the timeline window itself and not this row, so it does not depend on the
  // row still being there when the ending is over.
  UIWindowManager::Find<Ending>()->ShowSinglePlay([timeline = TimelineWin] { Util::SetActive(timeline, true); });
}

void LayoutItemTimeline::OnItemClick() {
  if (!Data) return;
  const std::string dialogueID = Data->DialogueID();
  // The order matters: a scene that is unlocked from the start is taken for the opening, whatever
  // its ID, and a plain dialogue never reaches the ID comparisons. An ID that matches none of them
  // does nothing.
  if (Data->TLUnLock == eTLUnLock::UnLock)
    UIWindowOpening::ShowOpening(false, {});
  else if (Data->IsDialogue)
    UIWindowManager::Find<UIWindowDialogue>()->ShowSimple(dialogueID, false);
  else if (dialogueID == UIWindowEnding::DialogueID)
    Replay<UIWindowEnding>();
  else if (dialogueID == Event_JoinCitadel::DialogueID)
    Event_JoinCitadel::Create(true);
  else if (dialogueID == Event_ReadyOlympus::DialogueID)
    Event_ReadyOlympus::Create(true, {});
  else if (dialogueID == UIWindowEndingOlympus::DialogueID)
    Replay<UIWindowEndingOlympus>();
}
