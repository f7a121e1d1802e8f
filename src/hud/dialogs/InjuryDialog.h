#pragma once

#include "hud/dialogs/BaseDialog.h"

class BaseChar;
class Label;
class UiImage;

// The sign over a member who is down counts the time that is left to help him. When that runs out he is dying.
class InjuryDialog : public BaseDialog {
 public:
  static constexpr float PlayTime = 20;

  Ref<UiImage> Icon;
  Ref<Label> State;
  Ref<UiRect> Bar;
  Ref<UiImage> Fill, Gauge;
  FIELDS(Icon, State, Bar, Fill, Gauge)
  LifeRef<BaseChar> OwnerChar;
  float EndTime = 0;  // This is a time of the game clock, or 0 once the count is over.

  static InjuryDialog* Create(BaseChar& owner);

  void Set(BaseChar& owner);
  void UpdateInfo();
  void UpdateTime();

  void OnUpdate() override;
};
