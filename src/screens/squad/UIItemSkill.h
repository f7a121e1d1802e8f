#pragma once

#include <functional>

#include "engine/scene/ComponentClass.h"

class Button;
class Label;
class UiImage;
class UiRect;
struct ActiveSkillInfo;
struct SkillTreeInfo;

// One skill to choose in the skill window: a place in the tree, or the active skill above it.
class UIItemSkill : public Component {
 public:
  Ref<UiRect> Frame;   // The frame says that the skill is learned.
  Ref<UiRect> Active;  // This marks the selected entry.
  Ref<UiImage> Line;   // The line leads up to the skill that this one asks for.
  Ref<UiImage> Icon;
  Ref<Label> Info;
  FIELDS(Frame, Active, Line, Icon, Info)
  OPERATIONS(OnClick)

  Ref<Button> Btn;
  bool IsActiveSkill = false;
  std::function<void()> Callback;
  int Level = 0;
  bool IsSelected = false;

  void Set(const ActiveSkillInfo& data);
  void Set(const SkillTreeInfo& data, int level, bool levelReached, bool priorReached);
  void ResetUI();
  void UpdateColor();
  void SetAction(std::function<void()> action) { Callback = std::move(action); }
  void SetSelect(bool selected);
  void OnClick();

 protected:
  void OnPlace() override;
};
