/*
 * Draws one skill and its selection. Both `Set` overloads note the kind of skill first and then
 * reset the look; for a skill of the tree, `UpdateColor` then derives the fading from `Level` and
 * `IsSelected`.
 */
#include "screens/squad/UIItemSkill.h"

#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/squad/SkillInfo.h"
#include "data/squad/SkillTreeInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/UiImage.h"
#include "presentation/sound/SoundManager.h"

COMPONENT(UIItemSkill);

namespace {

constexpr Color InfoColor = Color::Hex(0xF2F2F2);
constexpr float UnlearnedAlpha = 0.6f, SelectedUnlearnedAlpha = 0.8f;

}  // namespace

void UIItemSkill::OnPlace() { Btn = Get<Button>(); }

void UIItemSkill::ResetUI() {
  // This comes first because it recolours by the level of the previous skill; the lines below then
  // put back the full tints.
  SetSelect(false);
  Util::SetActive(Frame, false);
  Icon->Tint.a = 1;
  Info->Tint = InfoColor;
}

void UIItemSkill::Set(const ActiveSkillInfo& data) {
  // The flag must be set before the reset, as it makes `UpdateColor` leave an active skill alone.
  IsActiveSkill = true;
  ResetUI();
  SPRITE_INFO::SetSprite(Icon, data.ActiveSkillIcon());
  Info->Text = STRING::Get(data.ActiveSkillName());
  Util::SetActive(Frame, true);
}

// That the prior skill is missing is told only by the detail panel.
void UIItemSkill::Set(const SkillTreeInfo& data, int level, bool levelReached, bool /*priorReached*/) {
  IsActiveSkill = false;
  ResetUI();
  Level = level;
  const SkillInfo& skill = *SKILL_INFO::Get(data.SkillID());
  SPRITE_INFO::SetSprite(Icon, skill.SkillIcon());
  Util::SetActive(Frame, level > 0);
  // Level 2 of 5 reads "2/5"; while the required level 10 isn't reached, it reads "Lv. 10".
  Info->Text = levelReached ? Format("{0}/{1}", level, skill.SkillMaxLv()) : Format("Lv. {0}", data.RequireLv());
  Util::SetActive(Line, data.IsConnect);
  UpdateColor();
}

void UIItemSkill::UpdateColor() {
  if (IsActiveSkill) return;
  const bool isLearned = Level > 0;
  Line->Tint.a = Info->Tint.a = isLearned ? 1 : UnlearnedAlpha;
  // An unlearned icon is at 0.6, or 0.8 while selected; a learned one is at 1 either way.
  Icon->Tint.a = isLearned ? 1 : IsSelected ? SelectedUnlearnedAlpha : UnlearnedAlpha;
}

void UIItemSkill::SetSelect(bool selected) {
  IsSelected = selected;
  Util::SetActive(Active, selected);
  UpdateColor();
  Btn->Interactable(!selected);
}

void UIItemSkill::OnClick() {
  SoundManager::Inst().PlaySound("S_UI_BT_TAB");
  // The entry is selected before the callback runs, so the callback already finds it marked.
  SetSelect(true);
  if (Callback) Callback();
}
