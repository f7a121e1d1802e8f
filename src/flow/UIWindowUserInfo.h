#pragma once

#include "flow/UIWindowCloudSave.h"

// The player's account, opened from the title.
class UIWindowUserInfo : public UIWindowCloudSave {};
