#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Button;
class Label;
class UiImage;
class UiRect;
struct ActiveSkillInfo;
struct SkillInfo;
struct SkillTreeInfo;
struct UserChar;

// The side of the skill window: what the selected skill does now and at its next level, and the key that learns it.
class UIItemSkillInfo : public Component {
 public:
  Ref<Label> Title, SubTitle;
  Ref<UiImage> Icon;
  Ref<Label> CurTitle, CurDesc, UpgradeTitle, UpgradeDesc;
  Ref<Label> Contents;  // This describes an active skill, which has no levels.
  Ref<Button> Action;
  Ref<Label> Condition;  // It stands in the place of the key and tells why there is none.
  Ref<UiRect> Missing;   // It warns beside the key when the character carries nothing that the skill works with.
  Ref<Label> MissingText;
  Ref<UiRect> UpgradeInfo, Line, DescRect, DescSkillRect, ContentsRect;
  FIELDS(Title, SubTitle, Icon, CurTitle, CurDesc, UpgradeTitle, UpgradeDesc, Contents, Action, Condition, Missing,
         MissingText, UpgradeInfo, Line, DescRect, DescSkillRect, ContentsRect)
  OPERATIONS(OnAction)

  std::function<void()> CallbackAction;
  const SkillTreeInfo* SkillTreeData = nullptr;
  Saved<UserChar> UserCharData;
  bool ForceMax = false;  // A skill that isn't learned shows its highest level instead of its first.

  // The answer is the first reason why the character can't raise that skill now, or nothing if he can.
  static std::optional<std::string> Refusal(const SkillTreeInfo& data, const UserChar& c);

  void Set(const SkillTreeInfo& data, Saved<UserChar> c, bool forceMax, std::function<void()> action);
  void Set(const ActiveSkillInfo& data);
  void ResetInfo();
  void UpdateInfo();
  void OnAction();

 private:
  void ShowEffects(const SkillInfo& skill, int level);
};
