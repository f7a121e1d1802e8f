#include "hud/dialogs/AimDialog.h"

#include "combat/character/BaseChar.h"
#include "core/view/Cameras.h"
#include "data/weapons/WeaponInfo.h"
#include "engine/scene/Time.h"
#include "engine/ui/UiRect.h"
#include "engine/ui/UiRoot.h"

COMPONENT(AimDialog);

namespace {

constexpr float Reach = 1.8f;       // The marks stand this many map units in front of the gun's axis.
constexpr float GunHeight = 0.15f;  // A gun that is held up lies this much above that axis.
constexpr float BaseControl = 1.5f;
constexpr int FramesPerSample = 10;

void PlaceSide(const UiRect& side, float distance, float degrees) {
  side.Host().LocalAngle(degrees);
  side.Host().LocalPosition(Rotate({distance, 0}, degrees));
}

}  // namespace

AimDialog* AimDialog::Create(BaseChar& owner, bool isLeader) {
  AimDialog* const cone = Spawn<AimDialog>();
  if (!cone) return nullptr;
  cone->Init();
  cone->Set(&owner);
  cone->SetActive(isLeader);
  return cone;
}

void AimDialog::Set(BaseChar* owner) { OwnerChar = owner; }

// Both values are sums over all that the character wears and knows, so they are read only now and then.
void AimDialog::Sample() {
  const int64_t frame = Time::Frame() % FramesPerSample;
  if (frame == FramesPerSample / 2) control_ = OwnerChar->GetControl();
  if (frame == 0) scale_ = OwnerChar->Scale();
}

void AimDialog::OnUpdate() {
  if (!OwnerChar || !OwnerChar->AimAxis) return;
  Sample();
  Vec3 axis = OwnerChar->AimAxis->Position();
  const WeaponInfo* const weapon = OwnerChar->MainWeaponData();
  if (!weapon || weapon->WeaponHandType != eWeaponHandType::Gun_UH) axis.y += scale_ * GunHeight;

  const Vec3 at = Util::WorldToScreenPoint(axis);
  const float distance = (Util::WorldToScreenPoint(axis + Vec3(Reach, 0)).x - at.x) / UiRoot::PixelsPerUnit();
  const float spread = OwnerChar->GetAimPenalty() / (control_ + BaseControl);
  PlaceSide(*Side1, distance, -spread);
  PlaceSide(*Side2, distance, spread);

  const Vec3 dir = OwnerChar->GetCurDir();
  Host().LocalAngle(Degrees(std::atan2(dir.y, dir.x)));
  Host().Position(at);
}
