/*
 * Brings a supply crate into the world, either sinking under a parachute or already on the ground,
 * and later takes it away. Create calls Drop or goes straight to EndDrop, and Drop reaches EndDrop
 * itself once its tween is over, so both paths finish with a usable crate that blocks its ground.
 * EndDrop also measures MyBounds, which Remove needs again to refresh the same area.
 */
#include "world/finds/Supplies.h"

#include "combat/objects/ObjectManager.h"
#include "combat/rules/Looks.h"
#include "core/math/Geometry.h"
#include "core/object/SceneObjects.h"
#include "core/view/Skeletons.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Obstacle.h"
#include "engine/text/WorldText.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/effects/PlayEffect.h"
#include "presentation/sound/SoundManager.h"
#include "save/facade/USER.h"
#include "world/finds/RandomEventManager.h"
#include "world/interaction/InteractionObj.h"
#include "world/map/BgManager.h"

COMPONENT(Supplies);

namespace {

constexpr float FallHeight = 7, FallTime = 3;

}  // namespace

Supplies* Supplies::Create(const Saved<UserSpawnSupplies>& record, bool isDrop, std::function<void()> dropCallback) {
  auto* const crate = ObjectPool::Spawn<Supplies>(record->GetPos(), BgManager::Inst().Node_GatheringObj, true);
  if (!crate) return nullptr;
  crate->Init();
  crate->Set(record->ID, record->GetPos(), record);
  isDrop ? crate->Drop(std::move(dropCallback)) : crate->EndDrop();
  return crate;
}

void Supplies::Drop(std::function<void()> dropCallback) {
  Parachute = GameUtil::LoadAnim("parachute", "ObjCollection0", *Translator, {0, 0.6f}, 4, {});
  Extension::SetSkin(Parachute, "parachute_01");
  Extension::Play(Parachute, "Idle", 0, true);
  SoundManager::Inst().PlaySound("S_PARACHUTE_OPEN_ALL", Trans().Position());
  SoundManager::Inst().PlayLoopSound("S_PARACHUTE_ALL", Trans().Position(), FallTime);
  Interaction->SetEnable(false);

  // The picture starts 7 units above its resting place and takes 3 seconds. The callback runs
  // before EndDrop, so interaction is still off at that moment.
  Tween::Position(Translator, {0, FallHeight}, {}, FallTime).OnEnd([this, dropCallback = std::move(dropCallback)] {
    if (dropCallback) dropCallback();
    EndDrop();
    FoldParachute();
  });
}

void Supplies::FoldParachute() {
  Extension::Play(Parachute, "End");
  // The skeleton goes in as a parameter because a coroutine keeps copies of its parameters, but
  // not of what its lambda captures.
  StartRoutine([](Ref<Skeleton> parachute) -> Routine {
    co_await Seconds(Extension::GetLength(parachute, "End"));
    Util::Destroy(parachute);
  }(Parachute));
}

void Supplies::EndDrop() {
  // This matters for a crate that comes without a fall, as no tween has brought its picture to the
  // origin.
  Translator->LocalPosition({});
  Interaction->SetEnable(true);

  std::vector<::Bounds> blocked;
  for (const Obstacle* const obstacle : Trans().GetAllBelow<Obstacle>()) blocked.emplace_back(obstacle->Bounds());
  MyBounds = Util::SumBounds(blocked);
  BgManager::Inst().UpdateGraphs(MyBounds.Flat(), true);

  // An opened crate still blocks the ground, but gets no smoke.
  if (IsOpened()) return;
  Smoke = PlayEffect::Create("OPENNIG_SMOKE_RED", ObjectManager::Node(), true);
  if (Smoke) Smoke->SetPos(Trans().Position())->SetSortingOrder(SG->SortingOrder - 2);
}

void Supplies::Open(std::function<void()> endCallback) {
  GatheringObject::Open(std::move(endCallback));
  RemoveSmoke();
}

void Supplies::RemoveSmoke() {
  if (Smoke) Smoke->Remove();
}

void Supplies::OnRecordGoal() { USER::RecordGoalCount(eGoalType::Gathering_Supplies, 1, true); }

void Supplies::SetClear(bool clear) {
  GatheringObject::SetClear(clear);
  if (!clear) return;
  // The record is matched by address, so another with equal contents stays.
  USER::Data().World.Supplies.Remove([this](const UserSpawnSupplies& record) { return &record == UserData.get(); });
  RandomEventManager::Inst().CompleteEvent();
  if (UIWindowWorldMain* const status = UIWindowWorldMain::Inst()) status->UpdatePin();
}

void Supplies::Remove() {
  RemoveSmoke();
  GatheringObject::Remove();
  // The graphs are refreshed after the base class has removed the crate, over the area measured at
  // landing.
  BgManager::Inst().UpdateGraphs(MyBounds.Flat(), true);
}
