/*
 * Shows the active skill and the skill tree of a chosen character, and spends or resets skill
 * points. ShowHud lists the squad and ShowShop the characters on offer; both go through Open,
 * which fills the list and selects a row. SetInfo draws the character of that row, and UpdateTree
 * ties each entry of the tree to ShowTreeSkill, whose panel is given Learn to call. Learning and
 * resetting both change the saved character first and then redraw through OnSkillsChanged.
 */
#include "screens/squad/UIWindowSkill.h"

#include "combat/rules/Notices.h"
#include "combat/rules/Shopping.h"
#include "core/text/STRING.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/CharInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "data/trade/ShopItemInfo.h"
#include "engine/ui/Label.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/MESSAGE.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/shop/UIWindowShop.h"
#include "screens/squad/UIItemSkill.h"
#include "screens/squad/UIItemSkillInfo.h"

COMPONENT(UIWindowSkill);

namespace {

constexpr int TreeColumns = 3;
constexpr int LevelUpNoticeLayer = 1;

}  // namespace

void UIWindowSkill::ShowHud() { Open(false, USER::GetTeams(), 0); }

// A tab of the shop may hold goods among its characters, so the rows here are counted apart from those there.
void UIWindowSkill::ShowShop(const UIWindowShop& shop, int index) {
  std::vector<Saved<UserChar>> offered;
  // The position among the characters alone. If the shop's rows are goods, A, goods, B and index
  // is 3, B is found with one character already gathered, so first becomes 1. It stays 0 if the
  // row at index holds no character.
  int first = 0;
  for (int row = 0; row < std::ssize(shop.DataList); ++row) {
    const ShopItemInfo* const goods = SHOP_ITEM_INFO::Get(shop.GetData(row).ItemID);
    const Saved<UserChar> c = goods ? USER::GetChar(goods->CharUnlockID()) : nullptr;
    if (!c) continue;
    if (row == index) first = static_cast<int>(offered.size());
    offered.push_back(c);
  }
  if (!offered.empty()) Open(true, std::move(offered), first);
}

void UIWindowSkill::Open(bool isShop, std::vector<Saved<UserChar>> chars, int index) {
  Show();
  // IsShop and DataList have to be set before a row is selected, since SetInfo and UpdateSubTitle
  // go by IsShop.
  IsShop = isShop;
  DataList = std::move(chars);
  InitList(index, true, false);
  SelectItem(index);
}

void UIWindowSkill::SetInfo(const LayoutItemSkillTeam& row) {
  // This comes first because UpdateSubTitle and UpdateTree read the character from SelectedData.
  SelectedData = row.Data;
  const CharInfo& who = *SelectedData->Data();
  Title->Text = STRING::GetFormat("TXT_SKILL_TITLE", STRING::Get(who.JobName()));
  UpdateSubTitle();
  Util::SetActive(std::array{Purse, Reset, SkillInfoBottom}, !IsShop);

  const ActiveSkillInfo* const active = ACTIVE_SKILL_INFO::Get(who.ActiveSkillID());
  Util::SetActive(ActiveSkill, active != nullptr);
  if (active) ActiveSkill->Set(*active);
  ActiveSkill->SetAction([this, active] {
    SelectSkill(ActiveSkill);
    SkillInfo->Set(*active);
    RebuildLayoutGroups();
  });
  UpdateTree();
  SelectFirstSkill();
}

void UIWindowSkill::UpdateSubTitle() {
  const UserChar& c = *SelectedData;
  SubTitle->Text = IsShop ? "" : STRING::GetFormat("TXT_SKILL_SUB_TITLE", c.RemainSkillPoint(), c.TotalSkillPoint());
}

void UIWindowSkill::UpdateTree() {
  const UserChar& c = *SelectedData;
  for (int i = 0; UIItemSkill* const item : SkillTree) {
    const SkillTreeInfo* const slot =
        SKILL_TREE_INFO::Get(c.Data()->SkillID(), i % TreeColumns + 1, i / TreeColumns + 1);
    ++i;
    // Each entry needs a skill at its column and row. The fifth has i = 4, which gives column 4 %
    // 3 + 1 = 2 and row 4 / 3 + 1 = 2. A missing one stops the filling with an exception.
    if (!slot) throw std::runtime_error("The skill tree of " + c.CharID + " has a gap");
    item->Set(*slot, c.GetSkillLevel(slot->SkillID()), c.Level >= slot->RequireLv(),
              c.ConfirmSkill(slot->RequireSkillID(), slot->RequireSkillLv()));
    item->SetAction([this, item, slot] { ShowTreeSkill(item, *slot); });
  }
}

// A character page without tree entries falls back on the active skill.
void UIWindowSkill::SelectFirstSkill() { SelectSkill(SkillTree.empty() ? ActiveSkill : SkillTree.front()); }

// The actions of the entries call this again when clicked; testing IsSelected keeps a selected
// entry from being clicked once more. The former entry loses its mark first, so two never stay
// marked.
void UIWindowSkill::SelectSkill(UIItemSkill* item) {
  if (SelectedSkillItem && SelectedSkillItem != item) SelectedSkillItem->SetSelect(false);
  if (!item->IsSelected) item->OnClick();
  SelectedSkillItem = item;
}

void UIWindowSkill::ShowTreeSkill(UIItemSkill* item, const SkillTreeInfo& slot) {
  SelectSkill(item);
  // The callback keeps a reference to the table's row, not a copy, so that row must outlive it.
  SkillInfo->Set(slot, SelectedData, IsShop, [this, item, &slot] { Learn(*item, slot); });
  RebuildLayoutGroups();
}

void UIWindowSkill::Learn(UIItemSkill& item, const SkillTreeInfo& slot) {
  if (UIItemSkillInfo::Refusal(slot, *SelectedData)) return;
  SelectedData->UpSkillLevel(slot.SkillID());
  OnSkillsChanged();
  // The tree has just been filled anew, so the entry of the learnt skill is marked again.
  item.SetSelect(true);
  // The panel is refreshed before the notice, which takes its text from the panel's title.
  SkillInfo->UpdateInfo();
  NOTICE::Show(STRING::GetFormat("TXT_SKILL_LEVELUP", SkillInfo->Title->Text), 0, LevelUpNoticeLayer);
  SoundManager::Inst().PlaySound("S_UI_BT_SKILLUP");
}

void UIWindowSkill::OnSkillsChanged() {
  UpdateSubTitle();
  UpdateTree();
  UpdateItemAll();
}

void UIWindowSkill::OnResetSkill() {
  if (!SelectedData || SelectedData->UsedSkillPoint() == 0) return;
  // The character is held here, so the reset reaches the one the player was asked about even if
  // another is selected by the time the ad ends.
  const auto afterAd = Bind(this, [c = SelectedData](UIWindowSkill& window, bool watched) {
    if (watched) window.ResetSkills(*c);
  });
  MESSAGE::Show(eMessageType::AdsCancel, STRING::Get("TXT_SKILL_RESET"), STRING::Get("TXT_SKILL_RESET_MSG"),
                [afterAd](eMessageResultType result) {
                  if (result == eMessageResultType::Ads) GameUtil::ShowRewardAds(afterAd);
                });
}

void UIWindowSkill::ResetSkills(UserChar& c) {
  c.ResetSkill();
  OnSkillsChanged();
  SelectFirstSkill();
  GameUtil::Notice("TXT_SKILL_RESET_COMPLETE");
  USER::PlayAdsCooltime();
}
