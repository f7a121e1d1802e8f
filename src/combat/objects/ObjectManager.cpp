#include "combat/objects/ObjectManager.h"

#include "combat/objects/ObjMinimapIcon.h"
#include "combat/objects/TargetManager.h"
#include "core/Hooks.h"
#include "data/zones/ZoneInfo.h"
#include "engine/scene/ComponentClass.h"
#include "presentation/camera/CameraZoom.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/effects/WeatherEffects.h"
#include "save/facade/USER.h"
#include "world/map/BgManager.h"

COMPONENT(ObjectManager);

namespace {

constexpr float StartViewSize = 4;  // This is half the height of the view, in map units.

// Removing one may take others with it, which are then passed over.
template <class T>
void RemoveAllBelow(const Object& node) {
  const std::vector<T*> found = node.GetAllBelow<T>();
  for (const LifeRef<T>& one : std::vector<LifeRef<T>>(found.begin(), found.end()))
    if (one) one->Remove();
}

}  // namespace

void ObjectManager::OnAwake() {
  HighSpec = USER::Option().Spec == eSpec::VERYHIGH;
  WeatherEffects::Enabled = HighSpec;
  // The icons of an earlier world went with its scene.
  ObjMinimapIcon::List.clear();
  ObjMinimapIcon::IsShow = false;
}

void ObjectManager::ClearObj() {
  if (!IsValid()) return;
  Inst().StopRoutines();
  // The strikes that have just been stopped would have taken their marks away.
  if (TargetManager::IsValid()) TargetManager::Inst().RemoveAllLockOn();
  RemoveAllBelow<PlayEffect>(*Node());
  RemoveAllBelow<SimplePoolObj>(*Node());
}

void ObjectManager::InitCam() {
  if (Camera* const camera = Hooks::MainCamera()) camera->HalfHeight = StartViewSize;
}

void ObjectManager::OnChangeRange(float range) { CameraZoom::Inst().Play(range, true); }

void ObjectManager::UpdateVignette() {
  Camera* const camera = Hooks::MainCamera();
  if (HighSpec && camera) camera->Vignette = ZONE_INFO::GetVignette(BgManager::Inst().ZoneData);
}

const SpriteRef* ObjectManager::GetMaterial(std::string_view name) const {
  const auto material = std::ranges::find_if(Materials, [&](const SpriteRef& m) { return m.ToText() == name; });
  return material == Materials.end() ? nullptr : &*material;
}
