#pragma once

#include <functional>

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/UiGroup.h"

// These are the tweens that the game plays most. The start value counts at once, and without a target nothing starts.
// `isUpdate` lets a tween run on real time.

namespace Util {

// The scale always changes linearly, whatever `ease` says.
Tween PlayTweenScale(Object* trans, Vec3 start, Vec3 end, float duration, float delay = 0, eEase ease = eEase::Linear,
                     std::function<void()> callback = {});
Tween PlayTweenScale(Graphic* graphic, Vec3 start, Vec3 end, float duration, float delay = 0,
                     eEase ease = eEase::Linear, std::function<void()> callback = {});
Tween PlayTweenPosition(Object* trans, Vec3 start, Vec3 end, float duration, bool update, eEase ease,
                        std::function<void()> callback = {});
Tween PlayUITweenPosition(UiRect* trans, Vec3 start, Vec3 end, float duration, bool update, eEase ease,
                          std::function<void()> callback = {});
Tween PlayTweenAlpha(Graphic* graphic, float start, float end, float duration, float delay = 0, bool update = false,
                     std::function<void()> callback = {});

// These act on the tweens written in templates: `StopAllTween` switches them off for good, and `KillAllTween` only
// stops them where they are.
void StopAllTween(const Component* com, bool isChild);
void KillAllTween(const Component* com, bool isChild);

}  // namespace Util

namespace Extension {

Tween DOFade(UiGroup* group, float from, float to, float duration, bool isUpdate = false,
             std::function<void()> callback = {});
Tween DOFade(SpriteRenderer* sprite, float from, float to, float duration);

}  // namespace Extension
