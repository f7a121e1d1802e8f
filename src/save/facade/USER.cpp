/*
 * Hands out references into the data of the single User, so that a change through them is a change
 * to what gets saved. SAVE and ToJson both go through SaveJson.
 */
#include "save/facade/USER.h"

#include "core/text/STRING.h"
#include "save/Hooks.h"
#include "save/User.h"

UserData& USER::Data() { return User::Inst().Data; }
UserOption& USER::Option() { return Data().Option; }
UserInventory& USER::Inventory() { return Data().Inventory; }
UserShop& USER::Shop() { return Data().Shop; }
UserTutorial& USER::Tutorial() { return Data().Tutorial; }
UserEvent& USER::Event() { return Data().Event; }
UserStory& USER::Story() { return Data().Story; }
UserREvent& USER::REvent() { return Data().REvent; }

bool USER::SAVE(bool force) {
  User& user = User::Inst();
  user.SaveJson(true, force);
  if (!user.IsSaved()) Hooks::NoticeFail(STRING::Get("TXT_SAVE_FAILED"), true);
  return user.IsSaved();
}

std::string USER::ToJson() {
  // The time is set first, because the document made next contains the data as it stands.
  Data().ServerSavedTime = Hooks::ServerMs();
  return User::Inst().SaveJson(false, false);
}
