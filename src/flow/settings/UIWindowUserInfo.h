#pragma once

#include "flow/settings/UIWindowCloudSave.h"

// This window shows the player's account, and is opened from the title.
class UIWindowUserInfo : public UIWindowCloudSave {};
