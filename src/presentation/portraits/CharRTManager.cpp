/*
 * Keeps the list of character rigs, makes them from pooled templates and queues their redraws.
 * Squad members are made from saved data, all others by an id that is looked up as a face, an NPC
 * or a monster. New rigs go through `Add`, which lists them and asks for a first frame.
 * `PlayUpdateRT` puts requests in a queue that one `Redraw` routine works off in order, switching
 * a rig on for as long as it needs to be drawn.
 */
#include "presentation/portraits/CharRTManager.h"

#include "core/object/ObjectPool.h"
#include "data/Hooks.h"
#include "data/monsters/MonsterInfo.h"
#include "data/npcs/NPCInfo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Time.h"
#include "save/facade/USER.h"

COMPONENT(CharRTManager);

namespace {

// Null for whoever is no squad member.
const ITeamRT* Member(const ICharRT* rt) { return dynamic_cast<const ITeamRT*>(rt); }

}  // namespace

template <class Kind>
Kind* CharRTManager::Spawn(std::string_view name) {
  return ObjectPool::Spawn<Kind>(name, &Host());
}

ICharRT* CharRTManager::Add(ICharRT& rt, bool force) {
  List.emplace_back(&rt);
  UpdateFrame(rt, force);
  return &rt;
}

void CharRTManager::InitTeams() {
  for (const Saved<UserChar>& data : USER::Data().CharList.All()) Create(data, false);
}

ICharRT* CharRTManager::Create(const Saved<UserChar>& data, bool isUpdate) {
  ITeamRT* const rt = data ? Spawn<ITeamRT>("RT_Team") : nullptr;
  if (!rt) return nullptr;
  rt->Load(data, NextIndex());
  return Add(*rt, !isUpdate);
}

ICharRT* CharRTManager::CreateCustom(const Saved<UserChar>& data, const std::vector<std::string>& equipments) {
  ITeamRT* const rt = data ? Spawn<ITeamRT>("RT_Team") : nullptr;
  if (!rt) return nullptr;
  rt->Load(data, NextIndex());
  rt->SetCustom(equipments);
  return Add(*rt, true);
}

ICharRT* CharRTManager::CreateByID(std::string_view id, bool forcePC) {
  // The order of the lookups matters: the mark decides for a face, and an id known as an NPC never
  // reaches the monsters.
  if (id.starts_with(IFaceRT::Mark)) {
    IFaceRT* const face = Spawn<IFaceRT>("RT_Face");
    if (face && face->Load(id.substr(IFaceRT::Mark.size()), NextIndex())) return Add(*face, Hooks::IsLowSpec());
    // The face isn't in `List` yet, so it is removed directly; the manager's own `Remove` would
    // ignore it.
    if (face) face->Remove();
    return nullptr;
  }
  if (const NPCInfo* const npc = NPC_INFO::Get(id)) {
    INPCRT* const rt = npc->NPCResourceType == eNPCResourceType::Anim ? Spawn<INPCRT>("RT_NPC") : nullptr;
    if (!rt) return nullptr;
    rt->Load(!forcePC, *npc, Hooks::NPCGrade(id, true).value_or(0), NextIndex());
    return Add(*rt, Hooks::IsLowSpec());
  }
  const MonsterInfo* const monster = MONSTER_INFO::Get(id);
  if (!monster) return nullptr;
  IMonsterRT* const rt = Spawn<IMonsterRT>(monster->MonsterCamp == eMonsterCamp::PC ? "RT_Survivor" : "RT_Monster");
  if (!rt) return nullptr;
  rt->Load(*monster, NextIndex());
  return Add(*rt, Hooks::IsLowSpec());
}

std::vector<ICharRT*> CharRTManager::Rigs() const {
  // This copy lets callers remove rigs from `List` while they loop, and it leaves out entries that
  // have become null.
  std::vector<ICharRT*> rigs;
  for (const auto& rt : List)
    if (rt) rigs.push_back(rt);
  return rigs;
}

ICharRT* CharRTManager::Get(std::string_view charID) const {
  for (ICharRT* const rt : Rigs()) {
    // While `UseCustom` is set, a squad member matches only if it is custom. Other rigs match by
    // id in either case.
    const ITeamRT* const member = UseCustom ? Member(rt) : nullptr;
    if (rt->GetCharID() == charID && (!member || member->IsCustom())) return rt;
  }
  return nullptr;
}

bool CharRTManager::GetRT(std::string_view charID, bool isUpdate, bool forcePC, ICharRT*& rt) {
  rt = Get(charID);
  // The result says that no rig was found, not that making one worked: for an unknown id it is
  // true and `rt` is null.
  const bool made = !rt;
  if (made) rt = CreateByID(charID, forcePC);
  if (rt) PlayUpdateRT(*rt, 1, Hooks::IsLowSpec(), isUpdate);
  return made;
}

void CharRTManager::UpdateRT(std::string_view charID) {
  ICharRT* const rt = Get(charID);
  if (!rt) return;
  rt->Reload();
  UpdateFrame(*rt, false);
}

void CharRTManager::UpdateAll() {
  for (ICharRT* const rt : Rigs()) UpdateFrame(*rt, false);
}

void CharRTManager::ReloadTeams() {
  for (ICharRT* const rt : Rigs()) {
    if (!Member(rt)) continue;
    rt->Reload();
    UpdateFrame(*rt, true);
  }
}

void CharRTManager::Remove(ICharRT* rt) {
  // Only a rig that is still listed is removed, so a second call for the same one does nothing.
  if (rt && std::erase(List, rt)) rt->Remove();
}

void CharRTManager::RemoveAll() {
  for (ICharRT* const rt : Rigs()) Remove(rt);
  // `Rigs` skips null entries, so they are cleared here.
  List.clear();
}

void CharRTManager::RemoveNPC() {
  for (ICharRT* const rt : Rigs())
    if (rt->ConfirmNPC()) Remove(rt);
}

void CharRTManager::RemoveCustomTeam() {
  for (ICharRT* const rt : Rigs())
    if (const ITeamRT* const member = Member(rt); member && member->IsCustom()) Remove(rt);
  // From here on `Get` finds ordinary members again.
  UseCustom = false;
}

void CharRTManager::PlayUpdateRT(ICharRT& rt, int frameCount, bool force, bool forceActive) {
  StackUpdateDatas.push_back({&rt, frameCount, force, forceActive, Time::Frame()});
  // `Redraw` takes a request off the queue after finishing it, so the size is 1 only if no routine
  // is at work. A second request makes it 2 and just waits.
  if (StackUpdateDatas.size() == 1) StartRoutine(Redraw());
}

// A rig may be removed at any time, and the pool may give it out again as somebody else: its requests are over then.
Routine CharRTManager::Redraw() {
  for (; !StackUpdateDatas.empty(); StackUpdateDatas.pop_front()) {
    const StackUpdateData data = StackUpdateDatas.front();
    if (!data.RT) continue;
    const bool wasLive = data.RT->GetSceneObject().Live();
    data.RT->GetSceneObject().Active(true);
    const bool isDrawn = wasLive && data.Since < Time::Frame();  // It drew itself while it waited for its turn.
    // The rig may vanish during any wait, so `data.RT` is tested before each one and again
    // afterwards.
    for (int i = 0; !isDrawn && i < data.FrameCount && data.RT; ++i) co_await EndOfFrame();
    // `Force` leaves the rig off. Otherwise it stays on if it was live before or `ForceActive`
    // asks for it: a hidden rig with a `FrameCount` of 1 and neither flag is on until one end of
    // frame, then hidden again.
    if (data.RT) data.RT->GetSceneObject().Active(!data.Force && (wasLive || data.ForceActive));
  }
}
