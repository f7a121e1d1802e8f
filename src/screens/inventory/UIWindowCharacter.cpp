#include "presentation/windows/UIWindow.h"

// A window for one character alone. It does nothing of its own, and no group of windows lists it.
class UIWindowCharacter : public UIWindow {};

COMPONENT(UIWindowCharacter);
