#pragma once

#include "data/enums/Maps.h"
#include "engine/scene/ComponentClass.h"
#include "save/Records.h"

class Label;
class UIControlFillButton;
class UiImage;
struct TacticalInfo;
struct UserNPC;
struct UserTacticalNPC;

// The key that calls in one kind of support. A call costs a charge, except in the citadel, where it only takes time.
class UIItemTacticalBtn : public Component {
 public:
  Ref<UIControlFillButton> FillBtn;
  Ref<UiImage> Icon;
  Ref<Label> Desc;
  Ref<UiImage> Infinity;
  FIELDS(FillBtn, Icon, Desc, Infinity)
  OPERATIONS(OnClick)

  Saved<UserNPC> UserData;                  // This is the facility, which holds the charges.
  Saved<UserTacticalNPC> UserTacticalData;  // This holds the end of the cool-down.
  const TacticalInfo* TacticalData = nullptr;
  eMapCategory MapCategory = eMapCategory::Normal;

  void Set(Saved<UserNPC> npc, const TacticalInfo& data, eMapCategory category);
  void Deactive() { Host().Active(false); }
  void UpdateFill();
  void UpdateDesc();
  void EnableBtn(bool enabled);
  bool Equals(const UserNPC& npc) const;

  float GetCoolTime() const;
  bool Confirm() const;  // If the call isn't possible now, this tells the player why.
  void OnClick();

 private:
  bool IsTooEarly() const;
  std::string Refusal() const;
};
