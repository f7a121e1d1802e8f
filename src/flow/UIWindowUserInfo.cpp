/*
 * Makes the account window a component; what it does comes entirely from `UIWindowCloudSave`.
 */
#include "flow/UIWindowUserInfo.h"

COMPONENT(UIWindowUserInfo);
