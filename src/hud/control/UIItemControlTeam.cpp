/*
 * Keeps a card in step with one squad member. Set binds the member and enters the card in the
 * shared List, and Deactive lets the member go. Bullet, shield and health are refreshed on each
 * frame, while the portrait, skill, buffs and injury wait for UpdateInfo or a call of their own.
 * OnOpenTeamInventory moves the selection across the List and reports it, and OnActiveSkill plays
 * the skill and starts the cooldown on its button.
 */
#include "hud/control/UIItemControlTeam.h"

#include "combat/rules/Fighting.h"
#include "combat/rules/Notices.h"
#include "core/object/SceneObjects.h"
#include "core/util/Collections.h"
#include "core/view/Layout.h"
#include "core/view/Tweens.h"
#include "data/GameColor.h"
#include "data/items/ItemInfo.h"
#include "data/squad/ActiveSkillInfo.h"
#include "data/stats/BuffInfo.h"
#include "data/texts/SpriteInfo.h"
#include "engine/motion/TweenAnimation.h"
#include "engine/ui/UiGroup.h"
#include "flow/world/GameTimeManager.h"
#include "hud/control/UIWindowControl.h"
#include "hud/status/UIWindowWorldMain.h"
#include "presentation/portraits/CharRTManager.h"
#include "presentation/windows/UIFillButton.h"
#include "save/combat/PlayData.h"
#include "save/facade/USER.h"
#include "screens/widgets/UIChar.h"
#include "screens/widgets/UIItemBuff.h"
#include "units/squad/TeamChar.h"
#include "world/missions/MissionManager.h"

COMPONENT(UIItemControlTeam);

namespace {

struct SelectionLook {
  float Raise, ArrowSize;
  Color ArrowColor;
};
constexpr SelectionLook Chosen{15, 25, Color::Hex(0xFFF26B)}, NotChosen{0, 20, Color::Hex(0xBCFF90)};

constexpr Vec3 WalkerFraming{-0.15f, -0.7f};
constexpr float WalkerScale = 0.7f;
constexpr Color HelpfulSign = Color::Hex(0x7DF0E6);
constexpr float FlashFadeTime = 0.5f, FlashFadesAfter = 2.5f;

}  // namespace

// Null matches no card, and so it clears the whole selection.
void UIItemControlTeam::Select(const UIItemControlTeam* card) {
  for (UIItemControlTeam* const each : List)
    if (each) each->SetSelect(each == card);
}

// `onSelect` is later called without a check, so it must not be empty.
void UIItemControlTeam::Set(TeamChar& member, SelectCallback onSelect) {
  Host().Active(true);
  SetSelect(false);
  SetHighlight(false);
  MyChar = &member;
  // This has to come before UpdateInfo, which could otherwise take what is left of the last
  // member's cooldown for the pause between skills and keep it.
  ActiveSkillBtn->ResetFill();
  onSelect_ = std::move(onSelect);
  UpdateInfo();
  Extension::AddConfirm(List, this);
  Util::SetActive(LevelUpEffects, false);
}

void UIItemControlTeam::Deactive() {
  Host().Active(false);
  SetSelect(false);
  MyChar = nullptr;
  // Without a remembered id, the card sets the bullet icon anew for its next member.
  cachedBulletID_.clear();
}

bool UIItemControlTeam::IsEqual(std::string_view charID) const { return MyChar && MyChar->CharID() == charID; }

void UIItemControlTeam::OnFrame() {
  UpdateBullet();
  UpdateShield();
  UpdateHP();
}

void UIItemControlTeam::UpdateInfo() {
  if (!MyChar) return;
  UpdatePortrait();
  Util::SetActive(RectShield, MyChar->IsEquiped(eItemType::Shield));
  UpdateActiveSkill();
  UpdateBullet();
  UpdateShield();
  UpdateHP();
  UpdateBuff();
  UpdateInjury();
}

void UIItemControlTeam::UpdatePortrait() {
  // A rider's card shows what is ridden instead of the member. The framing below applies only if
  // that picture is an INPCRT; any other stays as SetPublic leaves it.
  if (!MyChar->IsRidingGoliath()) return Char->SetPublic(MyChar->CharID());
  Char->SetPublic(MyChar->UserGoliathData->ID, false, true);
  if (auto* const walker = dynamic_cast<INPCRT*>(Char->CharRT.Get())) {
    walker->SetNode(WalkerFraming, WalkerScale);
    CharRTManager::Inst().UpdateFrame(*walker, true);
  }
}

float UIItemControlTeam::SkillCoolTimeSpared() const {
  // The two shares add up: 0.1 from the member and 0.15 from the squad take a quarter off the
  // cooldown.
  return MyChar->GetValue(eOptionType::SkillCoolTime) + PlayData::SquadInst().SkillCoolTime;
}

void UIItemControlTeam::UpdateActiveSkill() {
  const ActiveSkillInfo* const data = ACTIVE_SKILL_INFO::Get(MyChar->ActiveSkillID());
  Util::SetActive(ActiveSkillBtn->ImgIcon, data != nullptr);
  if (data) SPRITE_INFO::SetSprite(ActiveSkillBtn->ImgIcon, data->ActiveSkillIcon());
  const auto left = static_cast<float>(MyChar->ActiveSkill().EndTime - GameTimeManager::totalTime());
  // Without a skill or a cooldown of its own, the button is cleared, unless it shows the short
  // pause. A fill with more than TimeBetweenSkills left can't be that pause, so it goes too.
  if (!data || left <= 0) {
    // What may still count is the pause after somebody else's skill.
    if (data && ActiveSkillBtn->IsFilling() && ActiveSkillBtn->RemainTime() <= TimeBetweenSkills) return;
    ActiveSkillBtn->ResetFill();
    ActiveSkillBtn->SetLabel("");
    return;
  }
  // The whole length is worked out as in OnActiveSkill, so the gauge goes on where it should: 40
  // seconds with 0.25 spared make 30, and with 12 left the fill starts at 18.
  const float length = (1 - SkillCoolTimeSpared()) * static_cast<float>(data->CoolTime());
  PlayActiveSkillCooltime(length - left, length);
}

void UIItemControlTeam::PlayActiveSkillCooltime(float cur, float max) {
  ActiveSkillBtn->StartFill(max, nullptr);  // Only this form also dims the sign.
  ActiveSkillBtn->StartFill(cur, max);
}

void UIItemControlTeam::UpdateBullet() {
  if (!MyChar) return;
  Util::SetActive(RectBullet, !MyChar->IsRidingGoliath());
  const ItemData* const weapon = MyChar->MainFireData->Item.get();
  // This runs on each frame, so the icon is set only when the bullet changes. Without a weapon the
  // last icon stays.
  if (!weapon || weapon->BulletID() == cachedBulletID_) return;
  cachedBulletID_ = weapon->BulletID();
  SPRITE_INFO::SetSprite(BulletImg, ITEM_INFO::GetIcon(cachedBulletID_));
}

void UIItemControlTeam::UpdateShield() {
  if (MyChar) Shield->FillAmount = MyChar->ShieldRate();
}

void UIItemControlTeam::UpdateHP() {
  if (MyChar) HP->FillAmount = MyChar->HPRate();
}

void UIItemControlTeam::UpdateBuff() {
  if (!MyChar) return;
  Util::SetActive(Buffs, false);
  std::vector<const BuffInfo*> running;
  for (const auto& buff : USER::GetBuffs(MyChar->CharID())) running.push_back(buff->Data());
  for (const auto& buff : MyChar->Buffs)  // These are what hits have left, and come last, since they matter most.
    running.push_back(buff->Data());
  // Entries without data go before the count, or they would take slots from real ones and be
  // dereferenced below.
  std::erase(running, nullptr);
  // If there are too many, the earliest are left out, so those from hits are the last to lose
  // their place: with 7 running and 5 slots, `first` is 2 and entries 2 to 6 show.
  const size_t shown = std::min(running.size(), Buffs.size()), first = running.size() - shown;
  for (size_t i = 0; i < shown; ++i) {
    const BuffInfo& buff = *running[first + i];
    Buffs[i]->Set(&buff).Icon->Tint = buff.IsBuff ? HelpfulSign : GameColor::Debuff;
  }
}

void UIItemControlTeam::UpdateInjury() {
  if (!MyChar) return;
  Util::SetActive(Injury, MyChar->IsInjury());
  Injury->Tint = GameColor::GetInjury(MyChar->InjuryType);
}

void UIItemControlTeam::PlayLevelUp() {
  if (!MyChar) return;
  for (UiGroup* const flash : LevelUpEffects) {
    flash->Host().Active(true);
    // A second level-up may come while the flash still runs. The old fade has to end here, or its
    // last callback would hide the new flash halfway.
    Tween::StopAll(flash);
    for (TweenAnimation* const part : flash->Host().GetAllBelow<TweenAnimation>()) part->Restart();
    Extension::DOFade(flash, 0, 1, FlashFadeTime, false, [flash] {
      Extension::DOFade(flash, 1, 0, FlashFadeTime, false, [flash] {
        // The fade out is set up when the fade in ends at 0.5 seconds and waits 2 more, so it
        // starts at 2.5, and the flash is hidden at 3.
        flash->Host().Active(false);
      }).Delay(FlashFadesAfter - FlashFadeTime);
    });
  }
}

void UIItemControlTeam::SetHighlight(bool on) { Util::SetActive(Highlight, on); }

// This changes only the flag and the look. It doesn't call `onSelect_`, so Set and Deactive can
// reset a card without reporting a choice.
void UIItemControlTeam::SetSelect(bool selected) {
  Selected = selected;
  const SelectionLook& look = selected ? Chosen : NotChosen;
  Main->AnchoredPosition({0, look.Raise});
  Arrow->Area().Size({look.ArrowSize, look.ArrowSize});
  Arrow->Tint = look.ArrowColor;
  Extension::SetFlipY(Arrow->Area(), selected);
}

void UIItemControlTeam::OnOpenTeamInventory() {
  if (!MyChar) return;
  // This is read before Select changes the flag. A tap on the chosen card gives false, so every
  // card is deselected and the callback gets null.
  const bool opens = !Selected;
  Select(opens ? this : nullptr);
  onSelect_(opens, true, opens ? MyChar.Get() : nullptr);
}

void UIItemControlTeam::OnActiveSkill() {
  if (!MyChar || !MyChar->IsLive() || GameUtil::ConfirmSturn(MyChar)) return;
  // The button's fill is what blocks the skill, whether it stands for the skill's own cooldown or
  // for the pause after another one.
  if (ActiveSkillBtn->IsFilling()) return GameUtil::NoticeCoolTime(ActiveSkillBtn->RemainTime());
  // The value is taken once, so the skill and the button's cooldown work with the same reduction.
  const float spared = SkillCoolTimeSpared();
  // If the skill doesn't play, no mission count is recorded and no cooldown starts.
  if (!MyChar->PlayActiveSkill(spared)) return;

  const ActiveSkillInfo& skill = *MyChar->ActiveSkill().Data();
  MissionManager::Inst().RecordMissionCount(eMissionType::ActiveSkill);
  PlayActiveSkillCooltime(0, (1 - spared) * static_cast<float>(skill.CoolTime()));
  UIWindowControl::This()->PlayWorldCooltime();
  if (UIWindowWorldMain* const main = UIWindowWorldMain::Inst()) main->PlayActiveSkill(*MyChar, skill);
}
