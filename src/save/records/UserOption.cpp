#include "save/records/UserOption.h"

#include "core/text/STRING.h"
#include "engine/device/Device.h"

void UserOption::Awake() {
  static constexpr std::pair<std::string_view, eLanguage> languages[] = {
      {"zh", eLanguage::CHT}, {"fr", eLanguage::FRC}, {"de", eLanguage::DEU}, {"id", eLanguage::IDN},
      {"it", eLanguage::ITA}, {"ja", eLanguage::JPN}, {"ko", eLanguage::KOR}, {"pl", eLanguage::POL},
      {"pt", eLanguage::PRT}, {"ru", eLanguage::RUS}, {"es", eLanguage::ESP}, {"th", eLanguage::THA}};
  const std::string device = Device::Language();
  Language = eLanguage::ENG;
  for (const auto& [code, language] : languages)
    if (code == device) Language = language;
}

std::string UserOption::CurLanguageString() const { return STRING::Get("TXT_" + std::string(NameOf(Language))); }

void UserOption::Vibrate(eVibrationType type) const {
  if (!IsVibration) return;
  switch (type) {
    case eVibrationType::Normal:
      return Device::Vibrate({0, 400});
    case eVibrationType::Heavy:
      return Device::Vibrate({0, 80});
    case eVibrationType::Soft:
      return Device::Vibrate({0, 50});
    case eVibrationType::SmallPop3:
      return Device::Vibrate({0, 10, 40, 10, 40, 10});
    case eVibrationType::Warning:
      return Device::Vibrate({0, 50, 30});
    case eVibrationType::Error:
      return Device::Vibrate({0, 30, 50, 20});
  }
}
