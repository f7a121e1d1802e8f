/*
 * Shows a drone's performance and lets its skins be tried on in a portrait. OnMenuSkin builds a
 * row for each skin of this drone and selects the first, OnDroneSkin moves the selection and
 * redraws the portrait, and OnEquipDroneSkin brings the rows and the yard up to date.
 * SelectedSkinIndex is a place in SkinItems, so the two have to be read together.
 */
#include "screens/facilities/UIWindowNPC_Drone.h"

#include "core/object/ObjectPool.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "core/util/Collections.h"
#include "core/view/Layout.h"
#include "data/GameType.h"
#include "data/supports/DroneSkinInfo.h"
#include "data/supports/DroneStatInfo.h"
#include "save/records/UserNPC.h"
#include "screens/portraits/RT_NPC.h"

COMPONENT(UIWindowNPC_Drone);

namespace {
constexpr int FirstGradeWithSkins = 2;
}  // namespace

std::string UIWindowNPC_Drone::ItemName() const { return STRING::GetFormat("TXT_TITLE_PERFORMANCE", NPCName()); }

void UIWindowNPC_Drone::Close() {
  Char->ResetRT();
  UIWindowBaseNPC::Close();
}

bool UIWindowNPC_Drone::ShowMenu() {
  // A tab is chosen here only if the base reports that it opened none. The skins come back if
  // their tab is still on.
  if (!UIWindowBaseNPC::ShowMenu()) (ItemSkin->IsOn() ? ItemSkin : ItemNPC)->Open();
  return true;
}

void UIWindowNPC_Drone::ShowSkins(bool show) {
  Util::SetActive(Info, !show);
  Util::SetActive(std::array{SkinList, SkinInfo}, show);
}

void UIWindowNPC_Drone::UpdateData() { Data = DRONE_STAT_INFO::Get(UserNPCData->ID, UserNPCData->Grade); }

std::string UIWindowNPC_Drone::GetNPCContents() const { return Data ? STRING::Get(Data->DroneDECS()) : ""; }

// The skin tab is tied to this refresh because an upgrade may bring the drone to the grade where
// skins begin.
void UIWindowNPC_Drone::UpdateMenuUpgrade() {
  UIWindowBaseNPC::UpdateMenuUpgrade();
  UpdateMenuSkin();
}

void UIWindowNPC_Drone::UpdateMenuSkin() {
  if (UserNPCData->Grade < FirstGradeWithSkins) return ItemSkin->Withdraw();
  Util::SetActive(ItemSkin, true);
  ItemSkin->Set(UserNPCData->ID == GameType::NPCID_ScoutDrone ? "Icon_DroneSkin_EB1004" : "Icon_DroneSkin_BF1002",
                STRING::Get("TXT_ITEMTYPE_SKIN"), false, Bind(this, &UIWindowNPC_Drone::OnMenuSkin));
}

void UIWindowNPC_Drone::OnMenuSkin() {
  ShowSkins(true);
  for (UIItemDroneSkin* const old : std::exchange(SkinItems, {})) ObjectPool::Despawn(&old->Host());
  for (const DroneSkinInfo& skin : DRONE_SKIN_INFO::Rows()) {
    if (skin.DroneID != UserNPCData->ID) continue;
    auto* const row = ObjectPool::SpawnOriginal<UIItemDroneSkin>(&SkinListContent->Host());
    // The size is taken before the row is added, so the first row gets 0 and each number matches
    // its place in SkinItems.
    row->Set(static_cast<int>(SkinItems.size()), skin, Bind(this, &UIWindowNPC_Drone::OnDroneSkin),
             Bind(this, &UIWindowNPC_Drone::OnEquipDroneSkin));
    SkinItems.emplace_back(row);
  }
  SkinListContent->RebuildLayout();
  Extension::SetAmount(*SkinList->Host().GetBelow<ScrollView>(), 0);
  OnDroneSkin(0);
}

void UIWindowNPC_Drone::OnDroneSkin(int index) {
  // The old index may be -1 or stem from a longer list built earlier, hence the check for null.
  if (UIItemDroneSkin* const before = Extension::GetAt(SkinItems, SelectedSkinIndex)) before->SetSelect(false);
  UIItemDroneSkin* const row = Extension::GetAt(SkinItems, index);
  // A drone without skins ends here, as OnMenuSkin asks for row 0 in any case.
  if (!row) return;
  row->SetSelect(true);
  SelectedSkinIndex = index;

  Char->ResetRT();
  Char->SetPublic(UserNPCData->ID, true);
  // The skin can only be put on if the portrait is of this kind; the cast gives null otherwise.
  if (auto* const portrait = dynamic_cast<RT_NPC*>(Char->CharRT.Get())) {
    portrait->SetAnimSkin(DRONE_SKIN_INFO::GetResource(row->Data->DroneSkinID(), UserNPCData->Grade));
    portrait->FillPicture();
  }

  Util::SetActive(SkinInfoDescRect, !row->Data->SkinDECS.Empty());
  if (row->Data->SkinDECS.Empty()) return;
  SkinInfoDesc->Text = STRING::Get(row->Data->SkinDECS());
  // The box is fitted to the lines of the text, so the text has to be set first.
  UIItemNpcInfo::FitToLines(*SkinInfoDescRect, *SkinInfoDesc);
}

void UIWindowNPC_Drone::OnEquipDroneSkin() {
  // Every row is refreshed, since the skin worn before changes its state too.
  for (UIItemDroneSkin* const row : SkinItems) row->UpdateItem();
  Yard->Show(*UserNPCData);
}
