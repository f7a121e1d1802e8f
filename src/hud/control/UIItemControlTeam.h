/*
 * A card is dealt to a squad member with `Set`, and the Update methods then each refresh one part
 * of what it shows. It keeps the callback it was given there for when its items are opened or
 * closed. `List` is shared by all cards, and so is the selection, because picking one card
 * deselects the others.
 */
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/motion/Tween.h"
#include "engine/scene/ComponentClass.h"

class TeamChar;
class UIChar;
class UIControlFillButton;
class UIItemBuff;
class UiGroup;
class UiImage;
class UiRect;

// The card of one member shows how he is, and has the key of his skill. A tap on it opens his items.
class UIItemControlTeam : public Component {
 public:
  // `PlayWorldCooltime` puts a count of this length on each card that has a member and less than
  // this left to wait.
  static constexpr float TimeBetweenSkills = 3;
  using SelectCallback = std::function<void(bool show, bool sound, TeamChar* member)>;

  Ref<UiRect> Main, Highlight;
  Ref<UIChar> Char;
  Ref<UiImage> BulletImg, Shield, HP, Arrow;
  Ref<UIControlFillButton> ActiveSkillBtn;
  Ref<UiImage> Injury;
  std::vector<Ref<UiGroup>> LevelUpEffects;
  Ref<UiRect> RectBullet, RectShield;
  std::vector<Ref<UIItemBuff>> Buffs;
  FIELDS(Main, Highlight, Char, BulletImg, Shield, HP, Arrow, ActiveSkillBtn, Injury, LevelUpEffects, RectBullet,
         RectShield, Buffs)
  OPERATIONS(OnOpenTeamInventory, OnActiveSkill)

  inline static std::vector<Ref<UIItemControlTeam>> List;  // These cards have had a member.
  LifeRef<TeamChar> MyChar;
  bool Selected = false;

  // The list is static and outlives the window, so the window empties it in `Init` before it deals
  // cards again.
  static void Clear() { List.clear(); }
  static void Select(const UIItemControlTeam* card);  // All others are deselected.

  void Set(TeamChar& member, SelectCallback onSelect);
  void Deactive();
  // The window asks this of all its cards when it looks for a character, including those hidden
  // for want of a member.
  bool IsEqual(std::string_view charID) const;

  void UpdateInfo();
  void UpdateBullet();
  void UpdateShield();
  void UpdateHP();
  void UpdateBuff();
  void UpdateInjury();
  void PlayLevelUp();
  void SetHighlight(bool on);
  void SetSelect(bool selected);
  void PlayActiveSkillCooltime(float cur, float max);

  void OnOpenTeamInventory();
  void OnActiveSkill();

 private:
  void OnFrame() override;
  void UpdatePortrait();
  void UpdateActiveSkill();
  float SkillCoolTimeSpared() const;

  SelectCallback onSelect_;
  std::string cachedBulletID_;
};
