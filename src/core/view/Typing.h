#pragma once

#include <string>

#include "engine/motion/Tween.h"

class Label;

namespace Util {

// `PlayTweenText` types a text into a label on real time, letter by letter. Colour tags take no time and are never
// shown in part.
Tween PlayTweenText(Label* label, std::string text, float secondsPerLetter);

}  // namespace Util
