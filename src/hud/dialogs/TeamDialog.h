#pragma once

#include "hud/dialogs/BaseDialog.h"

class BaseChar;
class Label;
class UiImage;

// The plate over a member of the squad shows name, health, shield and the rounds in the magazine.
class TeamDialog : public BaseDialog {
 public:
  Ref<Label> Name, Ammo;
  Ref<UiImage> BarHP, BarShield, Reload;
  Ref<UiRect> Shield, Mag;
  FIELDS(Name, Ammo, BarHP, BarShield, Reload, Shield, Mag)
  LifeRef<BaseChar> MyChar;

  static TeamDialog* Create(BaseChar& member, bool showMag = true);

  void Set(BaseChar* member, bool showMag);
  void UpdateNameColor();
  void UpdateShield();
  void PlayReload(float seconds);  // A bar takes the place of the rounds until `EndReload`.
  void EndReload();

  void OnUpdate() override;

 private:
  void UpdateAmmo();
  void UpdateReload();

  float reloadTime_ = 0;
  double reloadEndTime_ = 0;
  bool isShield_ = false, isShowMag_ = true;
  int cachedAmmo_ = -1;
};
