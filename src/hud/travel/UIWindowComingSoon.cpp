/*
 * Registers the component; the window's behaviour is all inherited from UIWindow.
 */
#include "hud/travel/UIWindowComingSoon.h"

COMPONENT(UIWindowComingSoon);
