/*
 * Puts an NPC on the map from its row and keeps it in step with the save. Create takes one from
 * the pool and Set dresses it: first the body, then the name, the obstacle, the scale and the
 * interaction, some of which depend on the body. UpdateResource swaps the old body for the one
 * that the row and the saved grade call for, and each loader leaves in ShadowSize how large the
 * round shadow must be. Remove takes down the body, the interaction and the minimap icon before
 * the object itself goes.
 */
#include "world/npcs/NPC.h"

#include "combat/objects/ObjectManager.h"
#include "core/object/LoadResource.h"
#include "core/object/SceneObjects.h"
#include "core/text/Format.h"
#include "core/text/STRING.h"
#include "core/view/Labels.h"
#include "data/npcs/NPCActionInfo.h"
#include "data/npcs/NPCAnimInfo.h"
#include "data/npcs/NPCInfo.h"
#include "engine/base/Text.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Obstacle.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/text/WorldText.h"
#include "hud/minimap/UIItemMinimap.h"
#include "presentation/camera/CameraAlphaObj.h"
#include "presentation/sprites/FontManager.h"
#include "save/facade/USER.h"
#include "world/interaction/InteractionManager.h"
#include "world/npcs/NPCAnim.h"
#include "world/npcs/NPCPrefab.h"
#include "world/npcs/NPCTeam.h"

COMPONENT(NPC);

// An unknown ID still returns an NPC, but one without data, body or interaction. The result is
// null if the pool gives none.
NPC* NPC::Create(std::string_view id, Vec3 pos, bool flip) {
  NPC* const npc = ObjectPool::Spawn<NPC>(pos, ObjectManager::Node(), true);
  if (npc) npc->Set(id, flip);
  return npc;
}

// Clears what an earlier use of the pooled object left behind. The interaction goes back to the
// foot, as a template may have moved it, and what the row may not want stays off until Set turns
// it on.
void NPC::Init() {
  BaseObject::Init();
  Interaction->Host().LocalPosition({});
  Data = nullptr;
  IsFlip = false;
  Extension::SetFont(Name, FontManager::CurFont());
  Util::SetActive(Name, false);
  Util::SetActive(Shadow, false);
  Col->Enabled(false);
}

void NPC::Set(std::string_view id, bool flip) {
  Init();
  Data = NPC_INFO::Get(id);
  if (!Data) return Interaction->Remove();
  // The flip must be known before UpdateResource, as the loaders pass it on to the body.
  IsFlip = flip;
  LocalTop = {0, Data->Height};
  UpdateResource();
  UpdateName();
  UpdateMoveCol();
  UpdateScale();
  // This has to follow UpdateResource, as a template can forbid its use.
  UpdateInteraction();
}

void NPC::Remove() {
  ResetResource();
  Interaction->Remove();
  if (UIItemMinimap* const minimap = UIItemMinimap::Inst()) minimap->DelIcon(*this, true);
  BaseObject::Remove();
}

// A template is loaded anew each time and so is destroyed, while the other two bodies come from a
// pool and are removed by their own method.
void NPC::ResetResource() {
  if (Prefab) Prefab->Host().DestroyNow();
  if (Char) Char->Remove();
  if (Anim) Anim->Remove();
}

void NPC::UpdateResource() {
  if (!Data) return;
  ResetResource();
  const int grade = USER::GetNPC(Data->NPCID(), true)->Grade;
  // Zero means no round shadow. It stays so for a template, for a row without a body and for a
  // body that couldn't be loaded.
  ShadowSize = 0;
  switch (Data->NPCResourceType) {
    case eNPCResourceType::Char:
      LoadChar();
      break;
    case eNPCResourceType::Anim:
      LoadAnim(grade);
      break;
    case eNPCResourceType::Prefab:
      LoadPrefab(grade);
      break;
    case eNPCResourceType::None:
      break;
  }
  Util::SetActive(Shadow, ShadowSize > 0);
  if (ShadowSize > 0) Shadow->Host().LocalScale(ShadowSize);
}

void NPC::LoadChar() {
  // The character is shown as the save has it. If the player has no such character, the NPC stands
  // there without a body.
  const auto saved = USER::GetChar(Data->NPCID());
  Char = saved ? ObjectPool::Spawn<NPCTeam>(&Trans()) : nullptr;
  if (!Char) return;
  Char->SetByData(saved);
  Char->SetFlip(IsFlip);
  Char->IsUpdate = true;
  Char->PlayRandIdle();
  ShadowSize = Char->Radius() * Char->ShadowScale();
}

void NPC::LoadAnim(int grade) {
  Anim = ObjectPool::Spawn<NPCAnim>(&Trans());
  if (!Anim) return;
  Anim->Set(*Data, grade, IsFlip, false);
  // A skeleton with a flattened copy as its shadow needs no round one as well.
  ShadowSize = Anim->UseAnimShadow ? 0 : Anim->ShadowSize;
  if (Anim->Anim) LoadGround(*Anim->Anim, Anim->AnimData->SkeletonID());
}

// What is too long for the circle around its foot has a template that says where else nobody walks, and where one is
// hidden behind it.
void NPC::LoadGround(Skeleton& body, std::string_view figure) {
  auto* const ground = Util::LoadResource<CameraAlphaObj>(Format("NPC/Ground/{0}", figure), &body.Host());
  if (!ground) return;
  // The callback holds a reference that it checks, since the skeleton may be gone when the alpha
  // changes.
  ground->ChangeAlphaAction = [body = Ref(&body)](float alpha) {
    if (body) body->Tint.a = alpha;
  };
  // The skeleton is flipped by its own scale and not by that of its object, so the ground below
  // that object has to be mirrored separately.
  if (IsFlip) ground->Host().LocalScale({-1, 1, 1});
}

void NPC::LoadPrefab(int grade) {
  Prefab = Util::LoadResource<NPCPrefab>("NPC/" + NPC_INFO::GetResource(*Data, grade), &Trans());
  if (!Prefab) return;
  // The template may say where it is used. Otherwise the interaction stays where it is.
  if (Prefab->InteractionPos) Interaction->Host().Position(Prefab->InteractionPos->Position());
  Prefab->SetFlip(IsFlip);
  Prefab->UpdateSorting();
}

void NPC::UpdateScale() {
  if (Data) SetScale(NPC_INFO::GetScale(*Data));
}

void NPC::UpdateInteraction() {
  if (!Data) return;
  // Both the row and the template, if there is one, must allow the use. One "no" is enough to turn
  // it off.
  const bool usable = Data->IsInteraction && (!Prefab || Prefab->UseInteraction);
  Util::SetActive(Interaction, usable);
  if (usable) Interaction->Init(this, eInteractionType::NPC, InteractionRadius);
  Interaction->SetEnable(usable);
  // An interaction that was usable before may still be listed with the manager, so it is taken off
  // there too.
  if (!usable) InteractionManager::Inst().Del(Interaction);
}

// Needs a row, as does UpdateMoveCol. Set calls both after it has checked for one.
void NPC::UpdateName() {
  Util::SetActive(Name, Data->ShowName);
  Name->Text = GetName();
}

void NPC::UpdateMoveCol() {
  // A radius of 0 leaves the obstacle off, so nobody is held up by it.
  Col->Enabled(Data->MoveRadius > 0);
  if (Col->Enabled()) Col->Circle(Data->MoveCenter, Data->MoveRadius);
}

void NPC::SetMission(bool isMission) { Interaction->SetMission(isMission); }

void NPC::SetEnable(bool enabled) {
  // Enabling brings back the shadow and the name if this NPC has them, and not in every case.
  Util::SetActive(Shadow, enabled && ShadowSize > 0);
  Util::SetActive(Char, enabled);
  Util::SetActive(Anim, enabled);
  Util::SetActive(Interaction, enabled);
  Util::SetActive(Name, enabled && Data && Data->ShowName);
}

std::string NPC::GetName() const { return Data ? STRING::Get(Data->NPCName()) : ""; }
std::string NPC::GetNPCID() const { return Data ? Data->NPCID() : ""; }
const NPCActionInfo* NPC::GetNPCActionData() const { return NPC_ACTION_INFO::Get(GetNPCID()); }

bool NPC::IsFishing() const {
  const NPCActionInfo* const action = GetNPCActionData();
  return action && action->IsFunction && action->Function == eFunction::Fishing;
}

bool NPC::IsHeliport() const { return Data && Data->NPCResource(1).find("HeliLanding") != std::string::npos; }

bool NPC::IsAircraftNPC() const {
  // An ID that isn't a number becomes 0, which lies outside the range: "6205" is accepted, "6211"
  // and "abc" aren't.
  const int id = ParseNumber<int>(GetNPCID()).value_or(0);
  return (id >= 6201 && id <= 6210) || id == 6399;
}
