/*
 * Fills the detail panel for either a skill of the tree or an active skill. Each `Set` starts from
 * `ResetInfo`, so nothing of the other kind stays visible. For the tree, `UpdateInfo` reads the
 * level from the character's record, shows the effects and asks `Refusal` whether the skill can be
 * raised. The panel changes no level itself: `OnAction` just calls the callback.
 */
#include "screens/squad/UIItemSkillInfo.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "save/facade/USER.h"
#include "save/records/UserChar.h"

COMPONENT(UIItemSkillInfo);

namespace {

constexpr float EffectTitleHeight = 27;

// Skills for a kind of gun or for a shield ask for what the inventory calls by the same name.
bool CarriesWhatItTakes(const UserChar& c, const SkillInfo& skill) {
  // The names of the two enums are matched. A condition with no item kind of that name, or with
  // `None`, asks for nothing.
  const std::optional<eItemSubType> kind = ValueOf<eItemSubType>(NameOf(skill.ActiveCondition));
  return !kind || *kind == eItemSubType::None || USER::Inventory().GetPart(c.CharID, *kind);
}

}  // namespace

// The order of the checks decides which reason is told: a character with no points and too low a
// level hears about the points first.
std::optional<std::string> UIItemSkillInfo::Refusal(const SkillTreeInfo& data, const UserChar& c) {
  if (c.GetSkillLevel(data.SkillID()) >= SKILL_INFO::GetMaxLevel(data.SkillID()))
    return STRING::Get("TXT_SKILL_LV_MAX");
  if (c.RemainSkillPoint() <= 0) return STRING::Get("TXT_SKILL_POINT_LACK");
  if (!c.ConfirmSkill(data.RequireSkillID(), data.RequireSkillLv()))
    return STRING::GetFormat("TXT_SKILL_NEED_PRIOR_SKILL", SKILL_INFO::GetName(data.RequireSkillID()),
                             data.RequireSkillLv());
  if (c.Level < data.RequireLv()) return STRING::GetFormat("TXT_SKILL_NEED_CHAR_LV", data.RequireLv());
  return std::nullopt;
}

// Clearing the data matters as much as hiding the parts: with an active skill shown, `UpdateInfo`
// then returns at once and `OnAction` does nothing.
void UIItemSkillInfo::ResetInfo() {
  Util::SetActive(std::array{UpgradeInfo, Line, DescRect, ContentsRect}, false);
  Util::SetActive(Action, false);
  Util::SetActive(Condition, false);
  Util::SetActive(Missing, false);
  SkillTreeData = nullptr;
  UserCharData = nullptr;
  CallbackAction = nullptr;
}

void UIItemSkillInfo::Set(const SkillTreeInfo& data, Saved<UserChar> c, bool forceMax, std::function<void()> action) {
  // The reset has to come before the fields are stored, since it clears them.
  ResetInfo();
  SkillTreeData = &data;
  UserCharData = std::move(c);
  ForceMax = forceMax;
  CallbackAction = std::move(action);
  UpdateInfo();
}

void UIItemSkillInfo::Set(const ActiveSkillInfo& data) {
  ResetInfo();
  Util::SetActive(ContentsRect, true);
  Title->Text = STRING::Get(data.ActiveSkillName());
  SubTitle->Text = STRING::Get("TXT_ACTIVESKILL");
  SPRITE_INFO::SetSprite(Icon, data.ActiveSkillIcon());
  Contents->Text = STRING::Get(data.ActiveSkillDECS());
}

void UIItemSkillInfo::UpdateInfo() {
  if (!SkillTreeData) return;
  const SkillInfo& skill = *SKILL_INFO::Get(SkillTreeData->SkillID());
  const int level = UserCharData->GetSkillLevel(skill.SkillID());
  Title->Text = STRING::Get(skill.SkillName());
  SubTitle->Text = STRING::GetFormat("TXT_SKILL_LV", level, skill.SkillMaxLv());
  SPRITE_INFO::SetSprite(Icon, skill.SkillIcon());
  ShowEffects(skill, level);

  const std::optional<std::string> refusal = Refusal(*SkillTreeData, *UserCharData);
  // Key and reason exclude each other: exactly one of them is shown.
  Util::SetActive(Action, !refusal);
  Util::SetActive(Condition, refusal.has_value());
  if (refusal) Condition->Text = *refusal;
  // Missing gear only brings a warning and leaves the key in place. It isn't shown with `ForceMax`
  // or beside a refusal.
  Util::SetActive(Missing, !refusal && !ForceMax && !CarriesWhatItTakes(*UserCharData, skill));
  MissingText->Text = SKILL_INFO::GetCondition(skill);
}

void UIItemSkillInfo::ShowEffects(const SkillInfo& skill, int level) {
  const auto show = [&](Label& title, Label& desc, int shownLevel) {
    title.Text = STRING::GetFormat("TXT_SKILL_LV_EFFECT", shownLevel);
    desc.Text = SKILL_INFO::GetDesc(skill, shownLevel);
  };
  // With a highest level of 5, level 3 shows the effects of 3 and 4, and level 5 only its own.
  // Level 0 shows just level 1, or level 5 with `ForceMax`.
  const bool hasNext = level > 0 && level < skill.SkillMaxLv();
  Util::SetActive(DescRect, true);
  Util::SetActive(std::array{Line, UpgradeInfo}, hasNext);
  show(*CurTitle, *CurDesc, level > 0 ? level : ForceMax ? skill.SkillMaxLv() : 1);
  if (hasNext) show(*UpgradeTitle, *UpgradeDesc, level + 1);

  DescRect->RebuildLayout();  // How high a text is depends on the width of its column.
  // The taller column sets the height: texts of 40 and 60 give 60 + 27 = 87. The next level's text
  // counts only while it is shown.
  const float textHeight = std::max(CurDesc->PreferredHeight(), hasNext ? UpgradeDesc->PreferredHeight() : 0);
  DescSkillRect->Size({DescSkillRect->Size().x, textHeight + EffectTitleHeight});
}

void UIItemSkillInfo::OnAction() {
  if (CallbackAction) CallbackAction();
}
