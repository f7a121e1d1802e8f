#pragma once

#include "screens/facilities/UIWindowBaseNPC.h"
#include "screens/facilities/lists/UIItemDroneSkin.h"
#include "screens/widgets/UIChar.h"

struct DroneStatInfo;

// A drone. From its second grade on it has a further tab, where its looks are tried on, bought and worn.
class UIWindowNPC_Drone : public UIWindowBaseNPC {
 public:
  Ref<UIItemNpcMenu> ItemSkin;
  Ref<UiRect> SkinList, SkinListContent, SkinInfo, SkinInfoDescRect;
  Ref<Label> SkinInfoDesc;
  Ref<UIChar> Char;
  FIELDS_AFTER(UIWindowBaseNPC, ItemSkin, SkinList, SkinListContent, SkinInfo, SkinInfoDescRect, SkinInfoDesc, Char)

  const DroneStatInfo* Data = nullptr;
  std::vector<Ref<UIItemDroneSkin>> SkinItems;
  int SelectedSkinIndex = -1;

  std::string ItemName() const override;
  bool UseAction() const override { return false; }

  void Close() override;
  bool ShowMenu() override;
  void ResetInfo() override { ShowSkins(false); }
  void UpdateData() override;
  std::string GetNPCContents() const override;
  void UpdateMenuUpgrade() override;

  void UpdateMenuSkin();
  void OnMenuSkin();
  void OnDroneSkin(int index);
  void OnEquipDroneSkin();

 private:
  void ShowSkins(bool show);
};
