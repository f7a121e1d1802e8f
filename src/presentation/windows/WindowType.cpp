/*
 * Holds the table of window class names, split into named groups, and counts its entries. The
 * vectors in it are filled at run time before `main`, so a static initialiser in another source
 * file can't count on finding them filled.
 */
#include "presentation/windows/WindowType.h"

// The number of groups is part of the type, so a further group needs a larger number both here and
// in the header. Too large a number would compile and leave an empty group at the end.
const std::array<WindowType::Group, 3> WindowType::WinGroups{{
    {"Common",
     {"UIWindowWaiting", "UIWindowMessage", "UIWindowNotice", "UIWindowDialogue", "UIWindowLanguage", "UIWindowSpec",
      "UIWindowLoadingMain", "UIWindowUserInfo"}},
    {"Intro", {"UIWindowIntroMain"}},
    {"World", {"UIWindowOpening",         "UIWindowWorldMain",
               "UIWindowWorldHud",        "UIWindowControl",
               "UIWindowInventory",       "UIWindowInventory_Overlay",
               "UIWindowItemInfo",        "UIWindowDisassemble",
               "UIWindowUpgrade",         "UIWindowFormation",
               "UIWindowFormationChange", "UIWindowSkill",
               "UIWindowProduction",      "UIWindowNPCBed",
               "UIWindowNPC_StatObject",  "UIWindowNPC_Drone",
               "UIWindowNPC_TW",          "UIWindowNPC_Cooking",
               "UIWindowNPC_Storage",     "UIWindowNPC_Goliath",
               "UIWindowNPC_BALab",       "UIWindowNPC_Spacecraft",
               "UIWindowWorldMap",        "UIWindowMap",
               "UIWindowRepair",          "UIWindowShop",
               "UIWindowShopItemInfo",    "UIWindowShopConfirm",
               "UIWindowShopResult",      "UIWindowGoal",
               "UIWindowWorldSelect",     "UIWindowWorldMission",
               "UIWindowWorldMissionA",   "UIWindowChallenge",
               "UIWindowBasecampSelect",  "UIWindowEMPSelect",
               "UIWindowPause",           "UIWindowGameOver",
               "UIWindowComingSoon",      "UIWindowHelp",
               "UIWindowAbout",           "UIWindowTimeline",
               "UIWindowEnding",          "UIWindowJoinCitadel",
               "UIWindowReadyOlympus",    "UIWindowEndingOlympus"}},
}};

// The sum runs over all groups, here 8 + 1 + 46 = 55. A name listed twice would count twice.
int WindowType::Count() {
  size_t count = 0;
  for (const Group& group : WinGroups) count += group.Windows.size();
  return static_cast<int>(count);
}
