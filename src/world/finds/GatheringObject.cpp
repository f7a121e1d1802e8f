/*
 * Shows a searchable object and carries a search from discovery to the emptied state. Set loads
 * the row, picture and blockers, then applies the opened and cleared flags of the save record.
 * After that the usual path is Find, PlayAction, Open with its popup, RemoveItem and Clear. Find,
 * Open, RemoveItem and Clear use UserData unchecked and write to the saved record, so they need
 * the Set that takes a record; the shorter one is enough for a preview.
 */
#include "world/finds/GatheringObject.h"

#include "combat/objects/ObjMinimapIcon.h"
#include "combat/registry/CharManager.h"
#include "combat/rules/Looks.h"
#include "combat/rules/Placing.h"
#include "core/math/Chance.h"
#include "core/text/STRING.h"
#include "core/view/Skeletons.h"
#include "data/SortingLayerUtil.h"
#include "data/items/ItemInfo.h"
#include "data/places/GatheringObjInfo.h"
#include "engine/draw/SortingGroup.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/text/WorldText.h"
#include "flow/world/GameTimeManager.h"
#include "hud/popups/UIPopupGathering.h"
#include "presentation/sound/Sound.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/sprites/SpriteCollectionExtension.h"
#include "presentation/windows/NOTICE.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "save/map/MapObjData.h"
#include "units/squad/TeamChar.h"
#include "world/interaction/InteractionManager.h"
#include "world/map/BgManager.h"
#include "world/missions/MissionManager.h"
#include "world/props/Blockers.h"

COMPONENT(GatheringObject);

namespace {

constexpr float DefaultGatheringTime = 3, MostGatheringSpeed = 0.9f, SoundFadeTime = 0.3f;

}  // namespace

// Speed is the share of time saved, capped so that a tenth always remains: 3 seconds become 1.5 at
// a speed of 0.5, and 0.3 at 0.9 or more.
float GatheringObject::GatheringTime() const {
  const float speed = std::min(PlayData::SquadInst().GatheringSpeed, MostGatheringSpeed);
  return (Data ? Data->GatheringTime : DefaultGatheringTime) * (1 - speed);
}

GatheringObject* GatheringObject::Create(std::string_view id, Vec3 pos, const Saved<UserSpawnGatheringObj>& record) {
  auto* const point = ObjectPool::SpawnInstantiate<GatheringObject>(pos, BgManager::Inst().Node_GatheringObj, true);
  if (point) point->Set(id, pos, record);
  return point;
}

// UseAnim must be known before SetOpen, which loads the skeleton on first use, and UpdateColor
// comes after it because it tints that skeleton. An unknown id gets its sorting but no new picture
// or blockers.
void GatheringObject::Set(std::string_view id, Vec3 pos) {
  ID = id;
  Data = GATHERING_OBJ_INFO::Get(id);
  if (Data) {
    UseAnim = !Data->Skeleton.Empty();
    LocalTop = {0, Data->Height};
    ObjData = MapObjData::Load("GO_" + Data->Resource(), false);
    SetOpen(false);
    UpdateColor();
    UpdateBlock();
  }
  SetSorting(SortingLayerUtil::OBJECT_ID(), GameUtil::CalSortingOrder(pos));
}

void GatheringObject::Set(std::string_view id, Vec3 pos, const Saved<UserSpawnGatheringObj>& record) {
  Set(id, pos);
  UserData = record;
  // The shorter Set has just drawn it closed, so the saved state is applied on top.
  SetOpen(record->Open);
  SetClear(record->Clear);
}

void GatheringObject::SetOpen(bool open) {
  if (!Data) return;
  ResetResource();
  if (UseAnim)
    Extension::Play(Anim, open ? "sv/Collect_2" : "sv/Collect_1", 0, true);
  else
    SpriteCollectionExtension::SetSprite(ObjectSprite, Data->SCName(), Data->Resource() + (open ? "_b" : "_a"));
}

// The skeleton is loaded once and reused. Later calls only stop it and clear the sprite, so that
// SetOpen can show the new state.
void GatheringObject::ResetResource() {
  if (UseAnim && !Anim) {
    Anim = GameUtil::LoadAnim(Data->Skeleton(), Data->SCName(), SG->Host(), {}, 1, {});
    Extension::SetSkin(Anim, Data->Resource());
  }
  if (Anim) Extension::Stop(Anim);
  SpriteCollectionExtension::Reset(ObjectSprite);
}

void GatheringObject::UpdateColor() {
  if (Anim) Anim->Tint = ObjData ? ObjData->GetColor() : Color();
}

// Old blockers go first, so setting the object up again doesn't double them.
void GatheringObject::UpdateBlock() {
  RemoveBlocks();
  if (ObjData) Cols = Blockers::Create(Trans(), ObjData->ColDatas);
}

void GatheringObject::RemoveBlocks() { Blockers::Remove(Cols); }

void GatheringObject::Find() {
  if (!UserData->FindFirst() || !Data->IsFindMonologue) return;
  std::vector<std::string> lines = Data->FindMonologueID;
  // Blank ids are dropped from a copy, so that none of them can be drawn and the shared row stays
  // unchanged.
  std::erase(lines, "");
  MissionManager::Inst().ShowMonologue(Util::Rand(lines));
}

void GatheringObject::PlayAction() { ActionCoroutine = StartRoutine(Search(GatheringTime())); }

Routine GatheringObject::Search(float duration) {
  const LifeRef<TeamChar> leader = CharManager::LeaderInst();
  if (!leader) co_return;
  leader->Play(eAnimClipType::Gathering_C_Loop, leader->AnimTrackPlay4(), true, 0.2f);
  ActionSound = SoundManager::Inst().PlayLoopSound("S_CHAR_COLLECTING", leader->Trans().Position(), duration);
  // StopAction compares this with the clock to see how much of the sound is left.
  EffectSoundEndTime = GameTimeManager::time + duration;
  co_await Seconds(duration);
  // The leader may be gone after the wait, hence the second check.
  if (leader) leader->Stop4();
  ActionSound = nullptr;
}

void GatheringObject::StopAction() {
  // Stopping the routine skips the rest of Search, so the leader's animation has to be ended here.
  if (ActionCoroutine.Running()) {
    ActionCoroutine.Stop();
    if (TeamChar* const leader = CharManager::LeaderInst()) leader->Stop4();
  }
  // Taking the sound out of the field keeps a second stop from fading it twice. With 0.3 seconds
  // or less to go it simply runs out: a search ending at 10 is faded when stopped at 9, but not at
  // 9.8.
  AudioSource* const sound = std::exchange(ActionSound, nullptr);
  // The sound manager fades it, since this object may be removed with its map meanwhile.
  if (sound && EffectSoundEndTime - GameTimeManager::time > SoundFadeTime)
    SoundManager::Inst().StartRoutine(Sound::FadeOut(sound, SoundFadeTime, {}, true));
}

void GatheringObject::Open(std::function<void()> endCallback) {
  // The first opening fills the record, so it must come before the popup. Later openings go
  // straight to the popup.
  if (UserData->OpenFirst(Data->GatheringObjID())) OnFirstOpened();
  InteractionManager::Inst().SetPopup(UIPopupGathering::Show(*this, std::move(endCallback)));
}

void GatheringObject::OnFirstOpened() {
  SetOpen(true);
  OnRecordGoal();
  SoundManager::Inst().PlaySound(Data->OpenSound(), Trans().Position());
  if (IsEmpty()) NOTICE::Show(STRING::Get("TXT_GATHERING_NO_ITEM"));
  // One matching item is enough, and several still give a single vibration.
  if (std::ranges::any_of(UserData->Items, ITEM_INFO::IsGatheringVibration, &RewardItemData::ID))
    USER::Option().Vibrate(eVibrationType::SmallPop3);
}

void GatheringObject::OnRecordGoal() { USER::RecordGoalCount(eGoalType::Gathering, 1, true); }

// An index outside the list is ignored. Later items move down by one, so after removing 0 the
// former 1 is the new 0.
void GatheringObject::RemoveItem(int index) {
  RewardList& items = UserData->Items;
  if (index >= 0 && index < std::ssize(items)) items.erase(items.begin() + index);
}

void GatheringObject::Clear() {
  // The flag is saved and tested in one step, so a repeated call does nothing more.
  if (std::exchange(UserData->Clear, true)) return;
  SetClear(true);
  ObjMinimapIcon::Remove(this);
}

// Without a row there is nothing to search, so the interaction is removed just as for a cleared
// object.
void GatheringObject::SetClear(bool clear) {
  ObjectName->Text.clear();
  if (clear || !Data)
    Interaction->Remove();
  else
    Interaction->Init(this, eInteractionType::Gathering, Data->InteractionRadius);
}

// BaseObject::Remove isn't called, so Removed is set here, and blockers, interaction and icon are
// released before the object is destroyed.
void GatheringObject::Remove() {
  RemoveBlocks();
  Interaction->Remove();
  ObjMinimapIcon::Remove(this);
  Removed = true;
  Trans().DestroyNow();
}

bool GatheringObject::SetActive(bool active) {
  const bool changed = BaseObject::SetActive(active);
  // The dialog follows only a real change of state.
  if (changed) Interaction->ShowDialog(active);
  return changed;
}

void GatheringObject::SetSortingLayer(int layer) { SG->SortingLayer = layer; }
void GatheringObject::SetSortingOrder(int order) { SG->SortingOrder = order; }
