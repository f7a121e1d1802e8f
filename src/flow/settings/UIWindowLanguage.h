/*
 * Lets the player choose the game's language. The operations lead to `SelectLanguge`, which stores
 * the choice and loads the game again, while `OnShow` marks the item of the present one.
 */
#pragma once

#include <vector>

#include "core/text/Language.h"
#include "flow/settings/UIItemLanguage.h"
#include "presentation/windows/UIWindow.h"

class UIWindowLanguage : public UIWindow {
 public:
  std::vector<Ref<UIItemLanguage>> Items;  // The items stand in the order of `eLanguage`.
  FIELDS_AFTER(UIWindow, Items)
  OPERATIONS_AFTER(UIWindow, OnKOR, OnENG, OnJPN, OnCHT, OnIDN, OnFRC, OnDEU, OnRUS, OnTHA, OnESP, OnPRT, OnVNM, OnPOL,
                   OnITA)

  void OnShow() override;

  // A new language needs a method here, its name among the operations, and an item at its place in
  // `eLanguage`, since `OnShow` compares positions.
  void OnKOR() { SelectLanguge(eLanguage::KOR); }
  void OnENG() { SelectLanguge(eLanguage::ENG); }
  void OnJPN() { SelectLanguge(eLanguage::JPN); }
  void OnCHT() { SelectLanguge(eLanguage::CHT); }
  void OnIDN() { SelectLanguge(eLanguage::IDN); }
  void OnFRC() { SelectLanguge(eLanguage::FRC); }
  void OnDEU() { SelectLanguge(eLanguage::DEU); }
  void OnRUS() { SelectLanguge(eLanguage::RUS); }
  void OnTHA() { SelectLanguge(eLanguage::THA); }
  void OnESP() { SelectLanguge(eLanguage::ESP); }
  void OnPRT() { SelectLanguge(eLanguage::PRT); }
  void OnVNM() { SelectLanguge(eLanguage::VNM); }
  void OnPOL() { SelectLanguge(eLanguage::POL); }
  void OnITA() { SelectLanguge(eLanguage::ITA); }
  void SelectLanguge(eLanguage language);
};
