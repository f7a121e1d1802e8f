#pragma once

#include "presentation/windows/UIWindowSelectList.h"
#include "screens/squad/LayoutItemSkillTeam.h"

class UIItemSkill;
class UIItemSkillInfo;
class UIWindowShop;
struct SkillTreeInfo;

// Where the squad spends its skill points. The shop opens it too, to show what those on offer could learn.
class UIWindowSkill : public UIWindowSelectList<Saved<UserChar>, LayoutItemSkillTeam> {
  using Base = UIWindowSelectList<Saved<UserChar>, LayoutItemSkillTeam>;

 public:
  Ref<Label> Title, SubTitle;
  Ref<UiRect> Purse;  // It holds the subtitle, and goes when that is empty.
  Ref<UiRect> Reset;
  Ref<UIItemSkill> ActiveSkill;
  std::vector<Ref<UIItemSkill>> SkillTree;  // The entries stand row by row, three in each.
  Ref<UIItemSkillInfo> SkillInfo;
  Ref<UiRect> SkillInfoBottom;
  FIELDS_AFTER(Base, Title, SubTitle, Purse, Reset, ActiveSkill, SkillTree, SkillInfo, SkillInfoBottom)
  OPERATIONS_AFTER(Base, OnResetSkill)

  Ref<UIItemSkill> SelectedSkillItem;
  Saved<UserChar> SelectedData;
  bool IsShop = false;

  void ShowHud();
  void ShowShop(const UIWindowShop& shop, int index);  // It begins with the character in that row of the shop.
  void OnItemAction(int index) override { SelectItem(index); }
  void SetInfo(const LayoutItemSkillTeam& row) override;
  void UpdateSubTitle();
  void UpdateTree();
  void SelectSkill(UIItemSkill* item);
  void OnResetSkill();

 private:
  void Open(bool isShop, std::vector<Saved<UserChar>> chars, int index);
  void SelectFirstSkill();
  void ShowTreeSkill(UIItemSkill* item, const SkillTreeInfo& slot);
  void Learn(UIItemSkill& item, const SkillTreeInfo& slot);
  void ResetSkills(UserChar& c);
  void OnSkillsChanged();
};
