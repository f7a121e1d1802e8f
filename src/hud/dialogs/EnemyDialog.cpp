/*
 * Three kinds of plate share one path: `Create` spawns the type, `Set` writes the text, and the
 * virtual `SetColor` and `InitFollow` let the kinds differ. `OnUpdate` refreshes only the health
 * bar. A change of level or camp therefore needs another call of `Set` or `SetColor`.
 */
#include "hud/dialogs/EnemyDialog.h"

#include "core/text/Format.h"
#include "data/monsters/MonsterInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "units/enemy/EnemyChar.h"

COMPONENT(EnemyDialog);
COMPONENT(BossDialog);
COMPONENT(EliteDialog);

namespace {

constexpr Color FriendBar = Color::Hex(0x70AD47), FoeBar = Color::Hex(0xC00000), TargetName = Color::Hex(0xFFFD00);

template <class Plate>
Plate* MakePlate(EnemyChar& monster, Object* layer) {
  Plate* const plate = ObjectPool::SpawnInstantiate<Plate>(layer);
  if (plate) plate->Set(&monster);
  return plate;
}

}  // namespace

EnemyDialog* EnemyDialog::Create(EnemyChar& monster) { return MakePlate<EnemyDialog>(monster, DialogLayer()); }
BossDialog* BossDialog::Create(EnemyChar& monster) { return MakePlate<BossDialog>(monster, DialogLayer()); }
EliteDialog* EliteDialog::Create(EnemyChar& monster) { return MakePlate<EliteDialog>(monster, DialogLayer()); }

void EnemyDialog::Set(EnemyChar* monster) {
  MyChar = monster;
  // `SetColor` and `InitFollow` may read `MyChar` unchecked, so a null monster has to end the work
  // here.
  if (!monster) return;
  Name->Text = Format("Lv.{0} {1}", monster->Level(), monster->GetName());
  SetColor();
  InitFollow();
}

void EnemyDialog::SetColor() { HP->Tint = MyChar->Camp() == eMonsterCamp::PC ? FriendBar : FoeBar; }

void EnemyDialog::InitFollow() { SetDialog(&MyChar->Trans(), MyChar->LocalTop); }

void BossDialog::InitFollow() {
  // The scale is read once, so a boss that changes size needs this call again. Without data or a
  // rig the offset is zero, and the plate stands at the boss's own position.
  const MonsterInfo* const data = MyChar->MonsterData;
  const SkeletonInfo* const rig = data ? SKELETON_INFO::Get(data->SkeletonID()) : nullptr;
  SetDialog(&MyChar->Trans(), rig ? rig->Root * MyChar->Scale() : Vec3());
}

void EnemyDialog::SetTargeting(bool on) {
  isTarget_ = on;
  Name->Tint = on ? TargetName : Color();
}

void EnemyDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  if (MyChar) HP->FillAmount = MyChar->HPRate();
}

void EnemyDialog::RemovePooly() {
  Remove();
  Host().DestroyNow();
}
