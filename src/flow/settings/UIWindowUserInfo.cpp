/*
 * Makes the account window a component; its behaviour comes from `UIWindowCloudSave`.
 */
#include "flow/settings/UIWindowUserInfo.h"

COMPONENT(UIWindowUserInfo);
