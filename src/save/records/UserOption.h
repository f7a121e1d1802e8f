#pragma once

#include <string>
#include <vector>

#include "core/text/Language.h"
#include "data/enums/Firing.h"

ENUMERATION(eSpec, NONE, LOW, VERYHIGH, HIGH)
ENUMERATION(eInventorySorting, Date, Type)
ENUMERATION(eWorldMapMoreInfoType, NOTHING, PROGRESS, AREA, MAX)

// `UserOption` holds the player's settings.
struct UserOption {
  eLanguage Language = eLanguage::ENG;
  eSpec Spec = eSpec::VERYHIGH;
  bool ChooseSpec = false, IsFixJoystick = false, IsVibration = true, IsDmgDisplay = true, IsHelmetDisplay = true;
  bool IsSleep = true;  // The screen may go dark by itself.
  bool ShowHelmet = true, ShowSkin = true, IsAuto = false;
  float SoundScale = 1, MusicScale = 1;
  std::vector<std::string> FormationHotKeys;
  bool ShowLackMaterial_Production = true, ShowLackMaterial_Cooking = true, ShowLackMaterial_GoliathLab = true;
  eInventorySorting InventorySorting = eInventorySorting::Date, StorageSorting = eInventorySorting::Date;
  eWorldMapMoreInfoType WorldMapMoreInfoType = eWorldMapMoreInfoType::NOTHING;
  FIELDS(Language, Spec, ChooseSpec, IsFixJoystick, IsVibration, IsDmgDisplay, IsHelmetDisplay, IsSleep, ShowHelmet,
         ShowSkin, IsAuto, SoundScale, MusicScale, FormationHotKeys, ShowLackMaterial_Production,
         ShowLackMaterial_Cooking, ShowLackMaterial_GoliathLab, InventorySorting, StorageSorting, WorldMapMoreInfoType)

  void Awake();  // `Awake` gives a new player the language of his device.
  std::string CurLanguageString() const;
  void Vibrate(eVibrationType type) const;
};
