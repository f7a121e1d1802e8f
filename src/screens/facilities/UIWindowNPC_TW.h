#pragma once

#include "presentation/windows/UITimers.h"
#include "screens/facilities/UIWindowBaseNPC.h"

struct TacticalInfo;

// A tactical weapon. Its charges are bought one at a time with materials, or all at once by watching an ad.
class UIWindowNPC_TW : public UIWindowBaseNPC {
 public:
  Ref<UIItemNpcMenu> ItemCharge;
  Ref<UiRect> ActionCharge;
  Ref<UIAdsButton> AdsBtn;
  Ref<Object> PaidCharge, UnpaidCharge;  // Both keys do the same, but only the first is lit.
  FIELDS_AFTER(UIWindowBaseNPC, ItemCharge, ActionCharge, AdsBtn, PaidCharge, UnpaidCharge)

  const TacticalInfo* Data = nullptr;

  std::string ItemName() const override;
  std::string NPCName() const override;
  bool UseAction() const override { return false; }

  using UIWindow::Show;
  void Show(const Saved<UserNPC>& npc) override;
  void ResetInfo() override;
  void UpdateData() override;
  std::string GetNPCContents() const override;

  void UpdateMenuCharge();
  void OnMenuCharge();
  void Charge(int count);
  void OnCharge();
  void OnChargeAds();
  OPERATIONS_AFTER(UIWindow, OnCharge, OnChargeAds)

 private:
  bool IsFull() const;
  void OnAdEnded(bool watched);
};
