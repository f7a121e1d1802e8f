/*
 * Turns a monster's row into a character on the map, with its death weapon, dialog, map icon and
 * move sound, and takes the attached parts down again. `SetByData` must come before `InitChar`,
 * which reads the row unchecked, while getters such as `Camp` and `Scale` fall back to defaults
 * without one. `CharCommonData` holds the monster type, which picks the dialog and the look of the
 * icon. While a saved record is bound, changed health and the place where a walk ends are written
 * into it.
 */
#include "units/enemy/EnemyChar.h"

#include "combat/objects/ObjMinimapIcon.h"
#include "combat/objects/TargetManager.h"
#include "combat/rules/Stats.h"
#include "combat/rules/Surroundings.h"
#include "data/GameColor.h"
#include "data/SortingLayerUtil.h"
#include "data/monsters/MonsterInfo.h"
#include "data/texts/SoundInfo.h"
#include "engine/device/AudioSource.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "hud/dialogs/EnemyDialog.h"
#include "hud/dialogs/TimedBarDialog.h"
#include "presentation/sound/SoundManager.h"
#include "save/combat/FireData.h"
#include "save/facade/USER.h"
#include "units/MonsterBody.h"

COMPONENT(EnemyChar);

namespace {

constexpr Color EliteIconColor = Color::Hex(0x863ABE);
constexpr float StandingVolume = 0.25f;  // An engine that idles is this loud, compared with one that moves.

// The sound option is read afresh here, so a change to it reaches a running loop with the next
// call. An option of 0.8, a sound volume of 0.5 and a share of 0.25 give 0.1.
void SetVolume(AudioSource* source, const MonsterInfo* data, float share) {
  if (source && data) source->Volume = USER::Option().SoundScale * SOUND_INFO::GetVolume(data->MoveSound()) * share;
}

}  // namespace

void EnemyChar::SetByData(const MonsterInfo& data, int level, Vec3 pos) {
  SpawnPos = pos;
  Level(level);
  MonsterData = &data;
  BaseChar::SetByData();
}

void EnemyChar::SetUserData(Saved<UserSpawnMob> record) {
  UserData = std::move(record);
  // The parameter has been moved from by now, so only the member may be read.
  if (UserData && USER::Data().World.IsEliteMob(*UserData))
    OnChangeElite();
  else
    OnChangedHP();
}

void EnemyChar::SetMobReward(bool reward) {
  if (UserData) UserData->Reward = reward;
}

// The type has to change first, because `LoadDialog` chooses by it. The old dialog is cleared as
// well as removed, since `LoadDialog` may return without making a new one.
void EnemyChar::OnChangeElite() {
  CharCommonData->ChangeElite(MonsterData);
  if (EnemyDialog) EnemyDialog->RemovePooly();
  EnemyDialog = nullptr;
  LoadDialog();
  ObjMinimapIcon::UpdateInfo(this, EliteIconColor, 1);
  UpdateStat(false, false);
}

eMonsterCamp EnemyChar::Camp() const { return MonsterData ? MonsterData->MonsterCamp : eMonsterCamp::Wilder; }

std::string EnemyChar::CharID() const { return MonsterData ? MonsterData->MonsterID() : ""; }

std::string EnemyChar::FireTypeID() const { return MonsterData ? MonsterData->FireTypeID() : ""; }

bool EnemyChar::IsFixedFrame() const { return MonsterData ? MonsterData->IsFixedFrame : BaseChar::IsFixedFrame(); }

float EnemyChar::Scale() const {
  const float bonus = CharCommonData ? CharCommonData->BonusScale : 0;
  return (MonsterData ? MonsterData->MonsterScale : BaseChar::Scale()) * (1 + bonus + GetValue(eOptionType::Scale));
}

// This wipes what belongs to one life, so a record or a custom search radius has to be set after
// it.
void EnemyChar::Init() {
  BaseChar::Init();
  FindTargetTime = Time::Now();
  UserData = nullptr;
  ReceivedHelp = false;
  First_Action = false;
  CustomSearchRadius = 0;
  DamagedByPC = 0;
}

void EnemyChar::InitChar() {
  CharCommonData.emplace(*MonsterData);
  DieFireData = FireData::Create(DieWeaponID());
  InitAIBattle();
  BaseChar::InitChar();
  if (!MonsterData->MoveSound.Empty()) {
    MoveSound = SoundManager::Inst().PlayLoopSound(MonsterData->MoveSound(), Trans(), 0);
    // The loop keeps running while the character stands; this only lowers it to the standing
    // volume.
    StopMoveSound();
  }
  // The leading colons are needed because the field hides the class of the same name.
  if (UseCasting()) CastingDialog = ::CastingDialog::Create(*this);
}

void EnemyChar::LoadItemData() {
  AddMonsterGear(*this, *MonsterData);
  BaseChar::LoadItemData();
}

void EnemyChar::LoadDialog() {
  // Without this skill the field stays empty, so its users have to check it.
  if (!GameUtil::HasDroneSkill(eDroneSkill::EnemyHP)) return;
  if (IsBossKind())
    EnemyDialog = BossDialog::Create(*this);
  else if (MonsterType() == eMonsterType::RealElite)
    EnemyDialog = EliteDialog::Create(*this);
  else
    EnemyDialog = ::EnemyDialog::Create(*this);
}

void EnemyChar::ResetChar() {
  BaseChar::ResetChar();
  TargetAtkCount = 0;
  PlayFireDatas.clear();
  IsCameraIn = false;
}

void EnemyChar::DestoryAttached() {
  BaseChar::DestoryAttached();
  if (EnemyDialog) EnemyDialog->RemovePooly();
  if (CastingDialog) CastingDialog->RemovePooly();
  if (MoveSound) MoveSound->Host().DestroyNow();
  EnemyDialog = nullptr;
  CastingDialog = nullptr;
}

bool EnemyChar::SetEnableChar(bool enabled) {
  if (!BaseChar::SetEnableChar(enabled)) return false;
  SetActiveDialog(enabled);
  // Hiding has silenced the source along with its object.
  if (enabled && MoveSound) MoveSound->Play();
  return true;
}

void EnemyChar::SetActiveDialog(bool active) {
  if (EnemyDialog) EnemyDialog->SetActive(active);
}

void EnemyChar::SetScale(float scale) {
  BaseChar::SetScale(scale);
  if (!EnemyDialog) return;
  LocalTop = {0, Height()};
  EnemyDialog->SetOffset(LocalTop);
}

void EnemyChar::SetFlip(bool flip) {
  // A row that isn't marked `IsReverse` makes this ignore the call.
  if (!MonsterData || MonsterData->IsReverse) BaseChar::SetFlip(flip);
}

void EnemyChar::UpdateMapIcon() {
  if (GameUtil::HasMapIcon(this)) return;
  // Only a boss with the default icon is enlarged, to 1.5; an icon of its own stays at 1.
  const bool hasOwnIcon = MonsterData && MonsterData->MapIconPrecondition() != 0;
  ObjMinimapIcon::Create(this, MonsterType() == eMonsterType::RealElite ? EliteIconColor : GameColor::Red,
                         hasOwnIcon ? MonsterData->MapIcon() : "UI_Minimap_Icon_1", SortingLayerUtil::UI_ID(),
                         IsBossKind() && !hasOwnIcon ? 1.5f : 1);
}

void EnemyChar::OnTarget() {
  TargetManager::Inst().Add(this);
  if (EnemyDialog) EnemyDialog->SetTargeting(true);
}

void EnemyChar::OffTarget() {
  if (TargetManager::IsValid()) TargetManager::Inst().Del(this);
  if (EnemyDialog) EnemyDialog->SetTargeting(false);
}

void EnemyChar::OnChangedHP() {
  BaseChar::OnChangedHP();
  if (UserData) UserData->HP = HP;
}

void EnemyChar::InitBlockPoint() {
  BaseChar::InitBlockPoint();
  BlockPoint = BlockPointMax;
}

// What can't walk was put where it stands on purpose, even beyond the edge of the map.
void EnemyChar::AdjustPos() {
  if (GetMobility() != 0) BaseChar::AdjustPos();
}

void EnemyChar::ResetMove() {
  BaseChar::ResetMove();
  // This takes back the row's speed that `UpdateMoveAniSpeed` has set on the same track.
  if (Anim) SetSpeed(1, AnimTrackBase());
}

void EnemyChar::StopMove() {
  BaseChar::StopMove();
  if (UserData) UserData->SetPos(Trans().Position());
}

void EnemyChar::UpdateMoveAniSpeed() {
  BaseChar::UpdateMoveAniSpeed();
  if (Anim && MonsterData) SetSpeed(MonsterData->MoveAniSpeed, AnimTrackBase());
}

void EnemyChar::PlayMoveSound() { SetVolume(MoveSound, MonsterData, 1); }

void EnemyChar::StopMoveSound() { SetVolume(MoveSound, MonsterData, StandingVolume); }
