/*
 * Registers the marker components of the header with the engine's component classes.
 */
#include "core/object/Markers.h"

#include "engine/scene/ComponentClass.h"

COMPONENT(SortingOrderUtil);
COMPONENT(EditorObject);
COMPONENT(AnimHelper);
COMPONENT(TransformHelper);
COMPONENT(PositionHelper);
COMPONENT(ExceptionHandler);
COMPONENT(SocialPageManager);
