#pragma once

#include <map>

#include "data/enums/Items.h"
#include "screens/widgets/UIItemSlot.h"

class TeamChar;
class UIChar;
struct UserChar;

// The chosen member at full length, with his level and all that he wears.
class UIItemInventoryChar : public Component {
 public:
  Ref<UIChar> Char;
  Ref<UIItemSlot> SlotHead, SlotBody, SlotArmor, SlotBackpack, SlotGloves, SlotShoes, SlotSkin, SlotShield,
      SlotCharSkin;
  Ref<Label> Level;
  Ref<UiImage> Exp;
  Ref<Label> ExpText;
  FIELDS(Char, SlotHead, SlotBody, SlotArmor, SlotBackpack, SlotGloves, SlotShoes, SlotSkin, SlotShield, SlotCharSkin,
         Level, Exp, ExpText)

  LifeRef<TeamChar> MyChar;
  Saved<UserChar> Data;
  std::map<eItemSubType, Ref<UIItemSlot>> DicSlot;

  void Set(TeamChar& member);
  void InitSlot();
  void UpdateLevel();
  void UpdateSlots();
  void UpdateSlot(const Saved<UserItemData>& item);  // What this member doesn't wear is passed over.
  void UpdateAvatar();
  Saved<UserItemData> GetUserItem(eItemSubType subType) const;

 private:
  bool IsUsable(eItemSubType subType) const;
};
