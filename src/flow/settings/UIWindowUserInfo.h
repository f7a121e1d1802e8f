#pragma once

#include "flow/settings/UIWindowCloudSave.h"

// The player's account, opened from the title.
class UIWindowUserInfo : public UIWindowCloudSave {};
