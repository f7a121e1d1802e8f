/*
 * Records lessons and scenes by type, so that a repeated Check adds nothing and returns false.
 */
#include "save/records/UserEvent.h"

bool UserTutorial::Check(eTutorialType type) {
  if (IsDone(type)) return false;
  CheckList.push_back(type);
  return true;
}

bool UserTutorial::IsDone(eTutorialType type) const { return std::ranges::count(CheckList, type) > 0; }

bool UserEvent::Check(eEventType type, std::string_view dialogueID) {
  if (IsDone(type)) return false;
  Datas.Add({type, std::string(dialogueID)});
  return true;
}

bool UserEvent::TryGetData(eEventType type, Saved<UserEventData>& data) const {
  // On failure the caller's handle is overwritten too, and ends up empty.
  data = Datas.Find(&UserEventData::Type, type);
  return data != nullptr;
}
