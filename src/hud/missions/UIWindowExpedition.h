/*
 * Keeps the zone of the chosen place and shows its special weather through a button and an icon. A
 * derived window sets the zone first and then has the weather shown; the description comes up as a
 * notice on request.
 */
#pragma once

#include "core/object/SceneObjects.h"
#include "data/texts/SpriteInfo.h"
#include "data/zones/ZoneInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/UiImage.h"
#include "presentation/windows/NOTICE.h"
#include "presentation/windows/UIWindowSelectList.h"

// A list of places that the squad can be flown to, which warns of the weather at the chosen one.
template <class Info, class Item>
class UIWindowExpedition : public UIWindowSelectList<const Info*, Item> {
  using Base = UIWindowSelectList<const Info*, Item>;

 public:
  Ref<UiRect> WeatherBtn;
  Ref<UiImage> WeatherIcon;
  Ref<Button> StartBtn;
  FIELDS_AFTER(Base, WeatherBtn, WeatherIcon, StartBtn)
  OPERATIONS_AFTER(UIWindow, OnWeatherInfo)

  const Info* Data = nullptr;
  const ZoneInfo* ZoneData = nullptr;

  void OnWeatherInfo() {
    if (const std::string text = ZONE_INFO::GetWeatherDesc(ZoneData); !text.empty()) NOTICE::Show(text);
  }

 protected:
  // Without a zone or special weather the button is hidden and the icon is left alone, so ZoneData
  // is read only when it is set.
  void ShowWeather(bool isKnown = true) {
    const bool isShown = isKnown && ZoneData && ZoneData->IsSPWeather;
    Util::SetActive(WeatherBtn, isShown);
    if (isShown) SPRITE_INFO::SetSprite(WeatherIcon, ZoneData->SPWeatherIcon());
  }
};
