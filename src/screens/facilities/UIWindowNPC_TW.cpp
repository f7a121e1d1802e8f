/*
 * Lets the player refill a tactical weapon from a tab of its facility window. UpdateMenuCharge
 * labels the tab, OnMenuCharge fills the panel behind it, and both ways of paying end in Charge,
 * which stores the new number and refreshes what shows it. UpdateData must have set Data before
 * the rest runs, since it is read without a check.
 */
#include "screens/facilities/UIWindowNPC_TW.h"

#include "combat/rules/Shopping.h"
#include "core/object/SceneObjects.h"
#include "core/text/STRING.h"
#include "data/supports/TacticalInfo.h"
#include "hud/control/UIWindowControl.h"
#include "presentation/sound/SoundManager.h"
#include "presentation/windows/NOTICE.h"
#include "save/facade/USER.h"
#include "screens/facilities/parts/Offer.h"

COMPONENT(UIWindowNPC_TW);

std::string UIWindowNPC_TW::ItemName() const { return STRING::GetFormat("TXT_TITLE_PERFORMANCE", NPCName()); }

std::string UIWindowNPC_TW::NPCName() const { return TACTICAL_INFO::GetName(Data); }

bool UIWindowNPC_TW::IsFull() const { return UserNPCData->TW_Charge() >= Data->MaxCharge(); }

void UIWindowNPC_TW::Show(const Saved<UserNPC>& npc) {
  UIWindowBaseNPC::Show(npc);
  UpdateMenuCharge();
  // If the tab is still on from an earlier visit, its panel is filled again, as it may hold
  // another weapon's numbers.
  if (ItemCharge->IsOn()) OnMenuCharge();
}

void UIWindowNPC_TW::ResetInfo() { Util::SetActive(ActionCharge, false); }

void UIWindowNPC_TW::UpdateData() { Data = TACTICAL_INFO::Get(UserNPCData->ID); }

std::string UIWindowNPC_TW::GetNPCContents() const { return TACTICAL_INFO::GetDesc(*Data, UserNPCData->Grade); }

void UIWindowNPC_TW::UpdateMenuCharge() {
  ItemCharge->Set(Data->ChargeIcon(),
                  STRING::GetFormat("TXT_TACTICAL_CHARGE_COUNT", UserNPCData->TW_Charge(), Data->MaxCharge()), false,
                  Bind(this, &UIWindowNPC_TW::OnMenuCharge));
}

void UIWindowNPC_TW::OnMenuCharge() {
  Info->Set(STRING::Get("TXT_CHARGE"),
            STRING::GetFormat("TXT_TACTICAL_CHARGE_SUB_TITLE", NPCName(), UserNPCData->TW_Charge(), Data->MaxCharge()),
            Data->ChargeIcon());
  const ItemCounts price = TACTICAL_INFO::GetChargeItems(*Data);
  Info->SetMaterial(price);
  Info->SetDesc(STRING::Get("TXT_TACTICAL_CHARGE_DESC"));
  Util::SetActive(ActionCharge, true);
  // Just one of the two keys shows. The unlit one still leads to OnCharge, which then says that
  // materials are lacking.
  Util::SetActive(PaidCharge, Offer::CanPay(price));
  Util::SetActive(UnpaidCharge, !Offer::CanPay(price));
  ActionCharge->RebuildLayout();
  AdsBtn->Play();
  for (Button* const key : ActionCharge->Host().GetAllBelow<Button>()) key->Interactable(!IsFull());
}

// The count is the new total and not an addition: with 2 charges, OnCharge passes 3.
void UIWindowNPC_TW::Charge(int count) {
  UserNPCData->TW_Charge(count);
  UpdateMenuCharge();
  ItemCharge->Open();
  if (UIWindowControl* const control = UIWindowControl::This()) control->UpdateTacticalDesc(*UserNPCData);
  SoundManager::Inst().PlaySound(Offer::WorkSound);
}

void UIWindowNPC_TW::OnCharge() {
  // This stands before the payment, so that a full weapon takes no materials.
  if (IsFull()) return;
  if (!Offer::Pay(TACTICAL_INFO::GetChargeItems(*Data))) return NOTICE::Fail(STRING::Get("TXT_NOT_ENOUGHT_MAT"));
  Charge(UserNPCData->TW_Charge() + 1);
  USER::SAVE(true);
}

void UIWindowNPC_TW::OnChargeAds() { GameUtil::ShowRewardAds(Bind(this, &UIWindowNPC_TW::OnAdEnded)); }

void UIWindowNPC_TW::OnAdEnded(bool watched) {
  if (!watched) return;
  USER::PlayAdsCooltime();  // This comes first, so that the view already shows the wait.
  Charge(Data->MaxCharge());
}
