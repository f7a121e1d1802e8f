/*
 * Switches between weather overlays and keeps the shown one fitted to the camera. `Set` hides the
 * old overlay, stores the new state and shows the new overlay, whose particles are run ahead.
 * `Place` runs at that moment and again in every late frame, so the weather follows the camera.
 */
#include "presentation/effects/WeatherEffects.h"

#include "core/object/SceneObjects.h"
#include "engine/draw/Particles.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/camera/CameraUtil.h"

COMPONENT(WeatherEffects);

void WeatherEffects::OnAwake() {
  for (const auto& weather : NamesOf(eWeather()).Members())
    Util::SetActive(Overlay(static_cast<eWeather>(weather.Number)), false);
}

void WeatherEffects::Set(eWeather type, bool use, bool force) {
  // Asking again for the same state does nothing, so the particles don't start over; `force`
  // overrides that.
  if (!Enabled || (!force && type == cur_ && use == Used)) return;
  // This must come before `cur_` changes, because `SetActive` acts on the overlay of `cur_`.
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
  switch (type) {
    case eWeather::None:
      return nullptr;
    case eWeather::Rain:
      return RainObj;
    case eWeather::Snow:
      return SnowObj;
    case eWeather::Cloud:
      return CloudObj;
    case eWeather::Cloud_Snow:
      return CloudSnowObj;
    case eWeather::Dust:
      return DustObj;
    case eWeather::SandStorm:
      return SandStormObj;
    case eWeather::Mist:
      return MistObj;
    case eWeather::HeavyRain:
      return HeavyRainObj;
    case eWeather::HeavySnow:
      return HeavySnowObj;
  }
  return nullptr;
}

// The templates fill a view of 16 x 9 units.
void WeatherEffects::Place() {
  const Rect view = CameraUtil::MainRect();
  if (view.width <= 0) return;
  Host().Position(view.Center());
  // The larger ratio covers the view on both sides: 20 x 9 gives max(1.25, 1) = 1.25, which fills
  // 20 x 11.25.
  Host().LocalScale(std::max(view.width / 16, view.height / 9));
}
