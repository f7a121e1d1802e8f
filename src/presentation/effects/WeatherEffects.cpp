#include "presentation/effects/WeatherEffects.h"

#include "core/object/SceneObjects.h"
#include "engine/draw/Particles.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/camera/CameraUtil.h"

COMPONENT(WeatherEffects);

void WeatherEffects::OnAwake() {
  for (int type = 1; type <= static_cast<int>(eWeather::HeavySnow); ++type)
    Util::SetActive(Overlay(static_cast<eWeather>(type)), false);
}

void WeatherEffects::Set(eWeather type, bool use, bool force) {
  if (!Enabled || (!force && type == cur_ && use == Used)) return;
  SetActive(false);
  cur_ = type;
  Used = use;
  if (use) SetActive(true);
}

void WeatherEffects::SetActive(bool value) {
  Object* const overlay = Overlay(cur_);
  Util::SetActive(overlay, value);
  if (!overlay || !value) return;
  Place();
  // As if it had been at it for long. Each takes those below it along.
  for (Particles* const particles : overlay->GetAllBelow<Particles>())
    if (!particles->Host().Parent()->GetAbove<Particles>()) particles->Advance(10);
}

Object* WeatherEffects::Overlay(eWeather type) const {
  const Ref<Object>* const overlays[] = {&RainObj,      &SnowObj, &CloudObj,     &CloudSnowObj, &DustObj,
                                         &SandStormObj, &MistObj, &HeavyRainObj, &HeavySnowObj};
  return type == eWeather::None ? nullptr : overlays[static_cast<int>(type) - 1]->Get();
}

// The templates fill a view of 16 x 9 units.
void WeatherEffects::Place() {
  const Rect view = CameraUtil::MainRect();
  if (view.width <= 0) return;
  Host().Position(view.Center());
  Host().LocalScale(std::max(view.width / 16, view.height / 9));
}
