/*
 * Carries out what follows when an object in the world is used: a gathering spot is searched and
 * opened, and an NPC offers a function or a talk. `OnInteraction` picks the path by type. For
 * gathering it hands `end` on, to be called later, and in the other cases it calls `end` itself as
 * soon as the handler returns.
 */
#include "combat/rules/Interaction.h"

#include "combat/character/IChar.h"
#include "core/text/STRING.h"
#include "data/npcs/NPCActionInfo.h"
#include "save/facade/USER.h"
#include "world/finds/GatheringObject.h"
#include "world/interaction/InteractionManager.h"
#include "world/missions/MissionManager.h"
#include "world/npcs/INPC.h"

namespace {

void Talk(INPC& npc, const NPCActionInfo& action) {
  const LifeRef<Component> speaker = dynamic_cast<Component*>(&npc);
  MissionManager::Inst().ShowDialogue(
      dynamic_cast<IChar*>(&npc), action.NPCID(), action.DialogueID(), false,
      [speaker, &npc](bool heardToEnd) {
        // The speaker may be gone when the dialogue closes, so the plain reference `npc` is
        // touched only after `speaker` has proved to be alive.
        if (heardToEnd && speaker) npc.EndInteraction();
      },
      "S_UI_DIALOGUE_SELECT");
}

}  // namespace

void GameUtil::OnInteraction(InteractionObj* obj, std::function<void()> end) {
  if (!obj) return;
  BaseObject* const owner = obj->Owner;
  if (obj->Type == eInteractionType::Gathering)
    return OnInteractionGatheringObj(dynamic_cast<GatheringObject*>(owner), std::move(end));
  if (obj->Type == eInteractionType::NPC) OnInteractionNPC(dynamic_cast<INPC*>(owner));
  if (end) end();
}

void GameUtil::OnInteractionGatheringObj(GatheringObject* g, std::function<void()> end) {
  if (!g) return;
  // What has been opened before needs no second search and skips the loading time.
  if (g->IsOpened()) return g->Open(std::move(end));
  const LifeRef<GatheringObject> find(g);
  InteractionManager::Inst().Loading(
      STRING::Get("TXT_GATHERING"), g->GatheringTime(), &g->Trans(),
      [find, end = std::move(end)](bool searched) {
        // If the search was broken off or the object has vanished meanwhile, `end` still runs;
        // otherwise `Open` takes it over.
        if (searched && find)
          find->Open(end);
        else if (end)
          end();
      },
      [find] {
        if (find) find->StopAction();
      });
  g->PlayAction();
}

void GameUtil::OnInteractionNPC(INPC* npc) {
  // A null `npc` gives an empty id and so a null action, which lets the one test below cover every
  // case.
  const std::string npcID = npc ? npc->GetNPCID() : "";
  const NPCActionInfo* const action = npcID.empty() ? nullptr : npc->GetNPCActionData();
  if (!action) return;
  MissionManager::Inst().RecordMissionCount(eMissionType::NPCInteraction, npcID);
  if (action->IsFunction) {
    OnFunction(action->Function, npcID);
    if (!action->MonologueID.Empty()) MissionManager::Inst().ShowMonologue(action->MonologueID());
  } else if (!action->DialogueID.Empty()) {
    Talk(*npc, *action);
  }
  if (!action->SaveStoryStepID.Empty()) USER::SaveStoryStep(action->SaveStoryStepID(), action->SaveStoryStepState);
}
