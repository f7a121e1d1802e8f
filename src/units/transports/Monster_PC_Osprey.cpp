/*
 * Lands the aircraft by lowering its drawn body, while its position on the map stays put.
 * PlayLanding tweens the height, and SetBodyHeight turns each height into AddOrder, which
 * SetSortingOrder adds in.
 */
#include "units/transports/Monster_PC_Osprey.h"

#include "core/object/SceneObjects.h"
#include "data/GameType.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"

COMPONENT(Monster_PC_Osprey);

namespace {

constexpr float UpHeight = 0.5f, LandedHeight = -0.5f;
constexpr float LandingTime = 1;
constexpr int LandedOrder = -110;

}  // namespace

Monster_PC_Osprey* Monster_PC_Osprey::Create() {
  return dynamic_cast<Monster_PC_Osprey*>(CreateOwned(GameType::NPCID_Osprey, "OSPREY_1"));
}

Monster_PC_Osprey* Monster_PC_Osprey::CreateEMP() { return dynamic_cast<Monster_PC_Osprey*>(CreateMob("OSPREY_2", 1)); }

void Monster_PC_Osprey::PlayLanding(bool landing, bool now) {
  const float from = landing ? UpHeight : LandedHeight, to = landing ? LandedHeight : UpHeight;
  if (now) return SetBodyHeight(to);
  Tween::Play(this, from, to, LandingTime, std::mem_fn(&Monster_PC_Osprey::SetBodyHeight)).Ease(LandingCurve);
}

void Monster_PC_Osprey::TakeOff() {
  // An AddOrder of 0 means that it is fully up already.
  if (AddOrder != 0) PlayLanding(false, false);
}

void Monster_PC_Osprey::SetBodyHeight(float height) {
  if (Anim) Util::SetYLocalPos(&Anim->Host(), height);
  // The height 0.5 gives 0, 0 gives -55, and -0.5 gives -110.
  AddOrder = RoundToInt((UpHeight - height) / (UpHeight - LandedHeight) * LandedOrder);
  UpdateSorting();
}
