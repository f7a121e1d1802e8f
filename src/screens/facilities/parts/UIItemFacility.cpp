#include "screens/facilities/parts/UIItemFacility.h"

#include "core/object/SceneObjects.h"
#include "data/npcs/NPCInfo.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/UiImage.h"
#include "presentation/portraits/CharRTManager.h"
#include "save/records/UserNPC.h"
#include "screens/portraits/RT_NPC.h"

COMPONENT(UIItemFacility);

void UIItemFacility::Show(const UserNPC& npc) {
  RemoveFigure();
  Util::SetActive(Picture, false);
  npc.Data()->NPCResourceType == eNPCResourceType::Prefab ? ShowPicture(npc) : ShowFigure(npc);
}

void UIItemFacility::ShowPicture(const UserNPC& npc) {
  Object* const thing = Template::Make("NPC/" + NPC_INFO::GetResource(*npc.Data(), npc.Grade), nullptr, false);
  if (!thing) return;
  if (const SpriteRenderer* const picture = thing->GetBelow<SpriteRenderer>()) {
    Picture->Sprite = picture->Sprite;
    Picture->TakeNativeSize();
    Util::SetActive(Picture, true);
  }
  thing->DestroyNow();
}

void UIItemFacility::ShowFigure(const UserNPC& npc) {
  portrait_ = ObjectPool::Spawn<RT_NPC>("RT_NPC", &CharRTManager::Inst().Host());
  if (!portrait_) return;
  portrait_->Load(true, *npc.Data(), npc.Grade, 0);
  portrait_->FillPicture();
  Figure->Picture = portrait_->GetTexture();
  Figure->Enabled(true);
}

void UIItemFacility::RemoveFigure() {
  if (RT_NPC* const portrait = std::exchange(portrait_, nullptr)) portrait->Remove();
  Figure->Picture = nullptr;
  Figure->Enabled(false);
}
