/*
 * Switches the resource folder for the object's lifetime and forgets templates at both ends, so
 * that none from one folder serves the other.
 */
#include "tools/play/GameContent.h"

#include "engine/base/Resources.h"
#include "engine/scene/Template.h"

GameContent::GameContent() : before_(Resources::Folder()) {
  Template::Forget();
  Resources::Folder(CONTENT_FOLDER);
}

GameContent::~GameContent() {
  Resources::Folder(before_);
  Template::Forget();
}
