/*
 * Shows one member of the squad and starts the actions on him. Changes of leader or place are
 * handed to the `UIWindowFormationChange` window if it is found, and sending him to the base camp
 * waits for a confirmation.
 */
#include "screens/squad/UIItemFormationTeam.h"

#include "combat/rules/Notices.h"
#include "combat/rules/Squad.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/squad/CharInfo.h"
#include "engine/ui/Label.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/UIWindowManager.h"
#include "save/facade/USER.h"
#include "screens/squad/UIWindowFormationChange.h"
#include "screens/widgets/UIChar.h"

COMPONENT(UIItemFormationTeam);

void UIItemFormationTeam::Set(const Saved<UserChar>& member) {
  Data = member;
  SetActive(true);
  Char->SetPublic(member->CharID);
  // The name label is optional, unlike the figure.
  if (Name) Name->Text = CHAR_INFO::GetName(member->CharID);
  Util::SetActive(Leader, member->TeamSlot == 1);
  Util::SetActive(Team, member->TeamSlot != 1);
}

void UIItemFormationTeam::OnChangeLeader() {
  if (GameUtil::IsRidingGoliath()) return GameUtil::Notice("TXT_GOLIATH_FAIL_MSG_03");
  if (USER::GetMembers().empty()) return GameUtil::Notice("TXT_E_CHANGE_MEMBER");
  if (auto* const choice = UIWindowManager::Find<UIWindowFormationChange>()) choice->ShowChangeLeader({});
}

void UIItemFormationTeam::OnChangePos() {
  // Changing places takes two: one member gets the notice, two or more get the choice.
  if (USER::GetMembers().size() < 2) return GameUtil::Notice("TXT_E_CHANGE_MEMBER");
  if (auto* const choice = UIWindowManager::Find<UIWindowFormationChange>()) choice->ShowChangePos(Data->CharID, {});
}

void UIItemFormationTeam::OnBaseCamp() {
  // The callback holds its own handle to the record, so the answer concerns the member asked about
  // even if this entry has since been given another.
  MESSAGE::Show(eMessageType::OKCancel, STRING::Get("TXT_SEND_BASECAMP"),
                STRING::GetFormat("TXT_MSG_SEND_BASECAMP", CHAR_INFO::GetName(Data->CharID)),
                [member = Data](eMessageResultType result) {
                  if (result == eMessageResultType::OK) GameUtil::SendBaseCamp(member);
                });
}
