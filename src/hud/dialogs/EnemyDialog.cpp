#include "hud/dialogs/EnemyDialog.h"

#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "data/monsters/MonsterInfo.h"
#include "data/rigs/SkeletonInfo.h"
#include "engine/draw/Extent.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "units/enemy/EnemyChar.h"

COMPONENT(EnemyDialog);
COMPONENT(BossDialog);
COMPONENT(EliteDialog);

namespace {

constexpr Color FriendBar = Color::Hex(0x70AD47), FoeBar = Color::Hex(0xC00000), TargetName = Color::Hex(0xFFFD00);

constexpr float BossReach = 240, Reach = 80;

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
  if (!monster) return;
  Name->Text = Format("Lv.{0} {1}", monster->Level(), monster->GetName());
  SetColor();
  InitFollow();
}

void EnemyDialog::SetColor() { HP->Tint = MyChar->Camp() == eMonsterCamp::PC ? FriendBar : FoeBar; }

void EnemyDialog::InitFollow() { SetDialog(&MyChar->Trans(), MyChar->LocalTop); }

void BossDialog::InitFollow() {
  const MonsterInfo* const data = MyChar->MonsterData;
  const SkeletonInfo* const rig = data ? SKELETON_INFO::Get(data->SkeletonID()) : nullptr;
  SetDialog(&MyChar->Trans(), rig ? rig->Root * MyChar->Scale() : Vec3());
}

void EnemyDialog::SetTargeting(bool on) {
  isTarget_ = on;
  Name->Tint = on ? TargetName : Color();
}

Object& EnemyDialog::Bed() const { return *HP->Host().Parent(); }

void EnemyDialog::OnUpdate() {
  BaseDialog::OnUpdate();
  if (MyChar) HP->FillAmount = MyChar->HPRate();
}

Overhead::eRank EnemyDialog::Rank() const {
  if (MyChar && MyChar->IsBossKind()) return Overhead::eRank::Boss;
  return isTarget_ || !YieldsToCrowd ? Overhead::eRank::Target : Overhead::eRank::Foe;
}

void EnemyDialog::TakePlace() {
  const bool givesWay = Rank() == Overhead::eRank::Foe;
  givesWay ? StepBack() : UpdatePos();
  if (!MyChar) return;
  const Rect name = Overhead::PlaceOf(*Name), bar = Overhead::PlaceOf(*UiRect::Of(Bed()));
  if (givesWay) return GiveWay(name, bar);
  Extent plate;
  for (const Rect& part : {name, bar}) {
    plate.Add(part.Min());
    plate.Add(part.Max());
  }
  StandClear(plate.Box());
}

void EnemyDialog::GiveWay(const Rect& name, const Rect& bar) {
  const bool nameFits = name_.Shows(!IsCrowded() && Overhead::IsFree(name));
  Util::SetActive(Name, nameFits);
  if (nameFits) Overhead::Take(name);
  Util::SetActive(&Bed(), bar_.Shows(Overhead::IsClear(bar)));
}

void EnemyDialog::StandClear(const Rect& plate) {
  Util::SetActive(Name, true);
  Util::SetActive(&Bed(), true);
  const bool isBoss = MyChar->IsBossKind();
  const Rect place = StepAside(plate, isBoss ? BossReach : Reach);
  Overhead::Take(place);
  if (isBoss) Overhead::KeepInSight(Body(MyChar->Radius() * 2));
  if (isBoss || isTarget_) Overhead::KeepInSight(place);
}

void EnemyDialog::RemovePooly() {
  Remove();
  Host().DestroyNow();
}
